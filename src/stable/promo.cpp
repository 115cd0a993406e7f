#include "stable/promo.h"

#include <utility>

#include "frame/button.h"
#include "frame/links.h"
#include "frame/popups.h"
#include "platform/download.h"
#include "platform/log.h"
#include "stable/stable.h"
#include "world/account.h"
#include "world/events.h"

namespace MainScrF {
namespace {

using namespace PubF;

enum Status { toFetch = 1, fetching = 2, held = 3, failed = 4 };

Slots<platform::PictureDownload, 3> gAdvWWW;

void setStatus(int slot, Status status) {
    gAdvGetPicStatus[slot] = status;
    platform::log("PubF.gAdvGetPicStatus[x]", CStr(int(status)));
}

void fetch(int slot) {
    if (gAdvGetPicStatus[slot] == toFetch) {
        gAdvWWW[slot] = platform::PictureDownload(gAdvLink[slot]);
        setStatus(slot, fetching);
    } else if (gAdvGetPicStatus[slot] == fetching && gAdvWWW[slot].finished()) {
        gAdvTex[slot] = std::exchange(gAdvWWW[slot], {}).picture();
        if (gAdvTex[slot]) gDispAdv = true;
        setStatus(slot, gAdvTex[slot] ? held : failed);
    }
    if (gAdvGetPicStatus[slot] == fetching) gAdvStartGetPic = true;
}

// The link for the first picture is the second one that the servers send.
void followLink() {
    if (!gAdvLinkCall[2].empty()) EtceteraF::ShowWeb(gAdvLinkCall[2]);
}

struct Promo : Panel {
    void Draw() override {
        if (gNewUser != 0 || !gAdvTex[1]) {
            gMainScreen = noScreen;
            return;
        }
        DrawF::Draw_Dark_BG();
        DrawF::DrawSimpleTexture(gAdvTex[1], ButAdvClick.area);
        DrawF::DrawSimpleTexture(cross, 776, 36);  // only a sign: any tap beside the picture closes it
    }
    bool Touch(const ControlF::Press& press) override { return touchButtons(press, {&ButAdvClick, &ButAdvClose}); }

    platform::Texture cross = platform::Picture::load("advert_close");
    Button ButAdvClick{{180, 80, 600, 400}, nullptr, followLink};
    Button ButAdvClose{{0, 0, 960, 640}, nullptr, [] { gMainScreen = noScreen; }, &SoundF::AudClose};
};

}  // namespace

void PrepareAdvGraph() {
    if (gNewUser == 0 && std::exchange(gAdvStartGetPic, false))
        for (const int slot : {1, 2}) fetch(slot);
    // Not while a request runs: its reply may open a panel, which would replace the picture before the player sees it.
    if (gMainScreen == noScreen && !gSystemProcessing && std::exchange(gDispAdv, false)) gMainScreen = promoScreen;
}

std::unique_ptr<Panel> makePromo() {
    return std::make_unique<Promo>();
}

void forgetPromo() {
    gAdvWWW = {};
    gDispAdv = false;
}

}  // namespace MainScrF
