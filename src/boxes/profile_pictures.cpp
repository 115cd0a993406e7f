/*
 * Fetches players' pictures and keeps them in 500 slots that are used in a ring. Asking for a
 * picture finds or queues its slot and returns at once, with the default photo if need be.
 * PrepareFacebookPhoto then moves the slots from queued through downloading to ready or failed, so
 * without its calls a queued picture does not arrive. gFB_StartGetPic spares it the walk through
 * the slots when nothing is pending.
 */
#include "boxes/profile_pictures.h"

#include <utility>

#include "frame/build_config.h"
#include "frame/draw.h"
#include "frame/textures.h"
#include "platform/download.h"
#include "platform/social.h"
#include "world/account.h"

namespace FacebookF {
namespace {

constexpr int slots = 500;
constexpr int smallest = 30;  // pixels; for a picture that it may not show, the network sends a tiny one
constexpr int mostPixels = 512 * 512;

enum Status { unused, queued, downloading, ready, failed };

// Slot 0 stands for an empty id. Nothing is stored in it, so it leads to the default photo.
Slots<std::string, slots + 1> gFB_FBID;
Slots<platform::PictureDownload, slots + 1> gFB_WWW;
Slots<platform::Texture, slots + 1> gFB_Tex;
Slots<Status, slots + 1> gFB_GetPicStatus;
int gFB_CurPoint = 1;  // the oldest slot, which the next picture takes
bool gFB_StartGetPic = false;

void advance(int slot) {
    Status& status = gFB_GetPicStatus[slot];
    if (status == queued) {
        const std::string address = platform::social::pictureAddress(LangF::socialNetwork, gFB_FBID[slot]);
        if (!address.empty()) gFB_WWW[slot] = platform::PictureDownload(address, mostPixels);
        status = downloading;
    } else if (status == downloading && gFB_WWW[slot].finished()) {
        // Taking the download out of its slot leaves an empty one behind, so it is not held on to
        // after the picture is there.
        gFB_Tex[slot] = std::exchange(gFB_WWW[slot], {}).picture();
        status = gFB_Tex[slot] ? ready : failed;
    }
    // Asks for another look in the next frame. Slots that are ready or failed do not, so a failed
    // picture is not tried again while it keeps its slot.
    if (status == downloading) gFB_StartGetPic = true;
}

}  // namespace

platform::Texture getFacebookPic(const std::string& lFBID) {
    const platform::Texture& picture = gFB_Tex[AddFacebookIDToList(lFBID)];
    const bool usable = picture && picture->pixelWidth() >= smallest && picture->pixelHeight() >= smallest;
    return usable ? picture : PubF::TexFB_Photo;
}

int AddFacebookIDToList(const std::string& lFBID) {
    if (lFBID.empty()) return 0;
    for (int slot = 1; slot <= slots; ++slot)
        if (gFB_FBID[slot] == lFBID) return slot;
    // Moves round the ring: after 499 comes 500, and after 500 comes 500 % 500 + 1 = 1. The oldest
    // is the one added first, however recently it was shown.
    const int slot = std::exchange(gFB_CurPoint, gFB_CurPoint % slots + 1);
    gFB_FBID[slot] = lFBID;
    // The former owner's download and picture must go, or they would appear under the new id.
    gFB_WWW[slot] = {};
    gFB_Tex[slot] = {};
    gFB_GetPicStatus[slot] = queued;
    gFB_StartGetPic = true;
    return slot;
}

void PrepareFacebookPhoto() {
    // The flag is cleared before the loop, because advance raises it again for downloads still
    // under way.
    if (!std::exchange(gFB_StartGetPic, false)) return;
    for (int slot = 1; slot <= slots; ++slot) advance(slot);
}

platform::Texture photoOf(std::int64_t player, const std::string& socialId) {
    return getFacebookPic(player == PubF::gUserID ? gFBMeID : socialId);
}

void drawPortrait(const std::string& socialId, int left, int rowTop) {
    DrawF::DrawSimpleTexture(getFacebookPic(socialId), {left, rowTop + 2, 56, 56});
}

}  // namespace FacebookF
