/*
 * Draws the friends' list of the selected level and turns taps on it into replays, additions and
 * removals. Rows are numbered by position, and slotAtPosition finds the friend behind each one,
 * both for drawing and for touch. The scroll position is shared with the sorting, which moves it
 * to the player's row. Adding takes two steps: the button opens the input box, and
 * CheckMsgBoxResult picks up the number once the box is closed. Removing has its own mode, in
 * which friends are marked before F09 is sent.
 */
#include "zuva/friends_panel.h"

#include "boxes/input_code.h"
#include "boxes/profile_pictures.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "race/engine/hooks.h"
#include "race/engine/race_times.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "zuva/friends.h"
#include "zuva/level_start.h"

namespace ZuvaMainF {
namespace {

using namespace DrawF;
using namespace PubF;

// The order must match the two rectangles given to the list in the constructor, since a tap
// reports its place by this number.
enum { replayPlace, deletePlace };

bool hasTime(int slot) {
    return gZuvaFriend_RaceTime[gSelectZuvaLevel][slot] > 0;
}

// Used for drawing as well as for touch, so a button that is not drawn cannot be tapped. The
// player cannot remove himself, and a marked friend cannot be marked twice.
bool canBeMarked(int slot) {
    return gZuvaMainConfirmDelete && !gZuvaFriend_Deleted[slot] && gZuvaFriend_USR_ID[slot] != gUserID;
}

}  // namespace

// The delete button only enters the marking mode. There, Yes sends the marked ids, and the marks
// stay until the server accepts; No drops them at once.
FriendsPanel::FriendsPanel()
    : list({5, 32, 304, 459}, kFriendRowHeight, {{207, 36, 60, 60}, {1, 1, 60, 60}}),
      ButZuvaFriend_Add{{25, 497, 104, 53},
                        &album["ZVM_fb_box_btn_add_fd"],
                        [this] {
                            // Remembers that this panel opened the input box, so that
                            // CheckMsgBoxResult takes the result as a friend's number.
                            lConfirmAddZuvaFriend = true;
                            InputCodeF::Start_InputCode(TxtF::ZuvaRace_FriendZuvaAdd_Title, TxtF::User_ID, "",
                                                        InputCodeF::playerNumber);
                        }},
      ButZuvaFriend_SelectDelete{
          {164, 497, 104, 53}, &album["ZVM_fb_box_btn_delete_fd"], [] { gZuvaMainConfirmDelete = true; }},
      ButConfirmDeleteYes{{25, 497, 78, 53}, &TexPT_btn_yes, [] { NetProcessF::startRequest("F09"); }},
      ButConfirmDeleteNo{{188, 497, 78, 53}, &TexPT_btn_no, unmarkFriends} {}

void FriendsPanel::Draw_ZuvaFriendList() {
    constexpr int rowsInSight = 4;
    DrawSimpleTexture(album["ZVM_fb_box_1"], 5, 9);
    // The position is copied in before drawing and back afterwards, because sorting may have
    // changed it and the list may change it too.
    list.position = lFBScrollPos;
    // The greatest position equals the number of filled slots. With two friends and the player
    // there are three, and a fourth, empty row fills the view.
    list.draw(std::max(std::ranges::max(gZuvaFriend_Count[gSelectZuvaLevel]), rowsInSight),
              [this](const List::Row& row) { drawRow(row); });
    lFBScrollPos = list.position;
    DrawSimpleTexture(album["ZVM_fb_box_3"], 5, 491);

    // The count includes the player, so 20 means a full list and 1 means that there is nobody to
    // remove. Yes appears only after the first mark.
    ButZuvaFriend_Add.shown = !gZuvaMainConfirmDelete && gZuvaFriend_NoofFriend < gMaxZuvaFriend;
    ButZuvaFriend_SelectDelete.shown = !gZuvaMainConfirmDelete && gZuvaFriend_NoofFriend > 1;
    ButConfirmDeleteYes.shown = gZuvaMainConfirmDelete && !gZuvaFriend_DeleteFriendListStr.empty();
    ButConfirmDeleteNo.shown = gZuvaMainConfirmDelete;
    drawButtons({&ButZuvaFriend_Add, &ButZuvaFriend_SelectDelete, &ButConfirmDeleteYes, &ButConfirmDeleteNo});
}

void FriendsPanel::drawRow(const List::Row& row) {
    const int level = gSelectZuvaLevel, slot = slotAtPosition(row.number), top = row.top;
    DrawSimpleTexture(album["ZVM_fb_box_2"], 0, top);
    // A row beyond the last friend keeps just its background.
    if (slot == kNoSlot) return;

    const bool own = gZuvaFriend_USR_ID[slot] == gUserID;
    const Tint leaving(gZuvaFriend_Deleted[slot] ? Color{1, 1, 1, 0.3f} : gDefaultColor);
    DrawSimpleTexture(album["ZVM_fb_box_photo_bar"], {75, top + 6, 198, 64});
    DrawSimpleTexture(FacebookF::photoOf(gZuvaFriend_USR_ID[slot], gZuvaFriend_FBID[slot]), {20, top + 9, 55, 55});
    DrawSimpleTexture(album["ZVM_fb_box_photo_frame"], 15, top + 7);
    // Six stars to a line. The eighth star has index 7, so it stands second in the second line, at
    // 85 + 17 = 102 across and top + 36 + 16 = top + 52 down.
    for (int star = 0; star < std::min(gZuvaFriend_ZuvaLevelStar[level][slot], RaceF::gNoofRacingHorse); ++star)
        DrawSimpleTexture(album["ZVM_fb_box_star"], 85 + 17 * (star % 6), top + 36 + 16 * (star / 6));

    DrawZuvaNumber(CStr(row.number), {15, top + 70, 50, 42}, Align::centre,
                   own ? Color{1, 0.5f, 0.5f, 1} : Color{0.5f, 0.5f, 1, 1});
    DrawTextScroll(gZuvaFriend_USR_Name[slot], {68, top + 71, 150, 42}, 21, Align::left,
                   own ? Color{0.5f, 0, 0, 1} : Color{0, 0, 0.5f, 1}, Fit::cut);
    DrawTextScroll("Lv" + CStr(gZuvaFriend_ZuvaLevel[slot]), {210, top + 72, 60, 42}, 17, Align::right, black,
                   Fit::cut);
    if (hasTime(slot)) {
        DrawZuvaNumber(RunF::DispRacTime(gZuvaFriend_RaceTime[level][slot], 2), {84, top + 3, 168, 36}, Align::centre,
                       yellow);
        DrawButtonDown(album["ZVM_fb_box_btn_replay"], 207, top + 36, row.pressed(replayPlace));
    }
    if (canBeMarked(slot)) DrawButtonDown(album["ZVM_fb_box_photo_btn_delete"], 0, top, row.pressed(deletePlace));
}

void FriendsPanel::CheckMsgBoxResult() {
    // The order of the tests matters: while the box is open the flag is left alone, and once it is
    // closed the exchange clears it, so each input is handled once.
    if (InputCodeF::gShowInputCode || !std::exchange(lConfirmAddZuvaFriend, false)) return;
    gZuvaFriend_ZuvaFriendAdd_USR_ID = ValInt64(InputCodeF::gShowInputResult);
    // The number 0 starts nothing, since 0 stands for an empty slot.
    if (gZuvaFriend_ZuvaFriendAdd_USR_ID != 0) Prepare_ZuvaFriendAdd();
}

List::Tap FriendsPanel::Drag(const ControlF::Press& press) {
    const List::Tap tap = list.touch(press);
    // Without this copy the next drawing would put the list back to where it was before the drag.
    lFBScrollPos = list.position;
    return tap;
}

void FriendsPanel::Touch(const ControlF::Press& press) {
    const List::Tap tap = Drag(press);
    const int slot = tap ? slotAtPosition(tap.row) : kNoSlot;
    // The buttons get the touch only if no friend's row was tapped. A tap on a friend's row
    // outside both places does nothing.
    if (slot == kNoSlot) {
        touchButtons(press,
                     {&ButConfirmDeleteYes, &ButConfirmDeleteNo, &ButZuvaFriend_Add, &ButZuvaFriend_SelectDelete});
    } else if (tap.place == replayPlace && hasTime(slot)) {
        SoundF::effect(SoundF::AudSelect);
        // The kind of race is chosen before the friend's ride is prepared.
        chooseRace(RaceKind::friendsRide);
        PrepareUserRecordTimeStr(slot);
    } else if (tap.place == deletePlace && canBeMarked(slot)) {
        SoundF::effect(SoundF::AudSelect);
        markFriend(slot);
    }
}

}  // namespace ZuvaMainF
