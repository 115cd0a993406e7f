/*
 * Shows the waiting gifts as a list from which a tap takes one, and over it a box for an
 * invitation code. The scene keeps no copy of the gifts: it reads the shared table at every draw,
 * so a status that a reply changes shows at once. A tap stores its row in gCurUGTArrNo and then
 * starts G02, which looks up the id in that row. gGiftScreen decides whether the list or the box
 * gets the touches.
 */
#include "social/gifts.h"

#include "boxes/bag.h"
#include "boxes/entry_box.h"
#include "frame/album.h"
#include "frame/list.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/table_widgets.h"
#include "frame/tell.h"
#include "social/gift_list.h"
#include "social/post_screen.h"
#include "world/account.h"

namespace GiftF {
namespace {

using namespace PubF;

// listScreen must stay 0, the value with which gGiftScreen starts.
enum Screen { listScreen, codeScreen };
constexpr int codeLength = 10;

// An empty code passes and is sent, too. Any other code must have exactly ten characters, or the
// user is told and no request starts.
void ConfirmInviteCode() {
    if (!gInviteCode.empty() && Len(gInviteCode) != codeLength) return MsgBoxF::tell("Login_InviteCodeError");
    NetProcessF::startRequest("U07");
}

// A player can hold only gMaxActionPoint action points. If a gift would bring more, the rest would be lost.
bool hasRoom(int row) {
    // A gift counts for at most the maximum, or a larger one could never be taken. With a maximum
    // of 100, a gift of 30 fits up to 70 points, and a gift of 150 counts as 100 and fits at 0
    // points.
    return gUGT_Type[row] != actionPoints ||
           getCurActionPoint() + std::min(gUGT_Qty[row], gMaxActionPoint) <= gMaxActionPoint;
}

struct Scene : PostScreen {
    // The base class is built first, so fromZuva is already known here.
    Scene() {
        ButBag.shown = !fromZuva;
        ButInviteCode.shown = !fromZuva && gOpenAllFunc;
    }

    void Draw() override;
    void Touch(const ControlF::Press& press) override;

    void drawGift(const List::Row& line);
    void askForCode();

    // Declared before the buttons, because they take the addresses of its pictures while they are
    // built.
    Album pictures;
    Button ButBag{gLButton2, &pictures["PT_btn_item_list_pack"], ItemListF::Start_ItemList};
    Button ButInviteCode{gLButton3, &pictures["GF_btn_invitation_code"], [this] { askForCode(); }};
    // The last rectangle is the place in a row that takes taps. It lies over the button that
    // drawGift puts at 728, so the two belong together.
    List list{{30, 88, 831, 478}, rowHeight, {{728, 13, 70, 64}}};
    EntryBox codeBox{ConfirmInviteCode, [] { gGiftScreen = listScreen; }};
};

struct Contents {
    platform::Texture icon;
    std::string name;
};

// The item number is an index for food and horse items alone. Jockey coupons use the default, and
// a surprise does not get here, because drawGift returns before.
Contents contentsOf(int row) {
    const int item = gUGT_ItemNo[row];
    switch (gUGT_Type[row]) {
        case coins:
            return {TexPT_Credits_icon, TxtF::User_Credits};
        case diamonds:
            return {TexPT_Coin_icon, TxtF::User_Coin};
        case actionPoints:
            return {TexPT_ActionPoint_icon, TxtF::User_ActionPoint};
        case food:
            return {TexMA_TrainingIcon[item], TxtF::Training_Food[item]};
        case horseItem:
            return {TexIT_icon_equipment[item], TxtF::Horse_Item[item]};
        default:
            return {TexPT_icon_ticket, TxtF::User_JockeyCoupon};
    }
}

void Scene::Draw() {
    Draw_BG();
    DrawHeader(TxtF::Gift_Title);
    drawButtons({&ButBack, &ButBag, &ButInviteCode});
    if (gGifts.rows() == 0) {
        drawEmpty(TxtF::Gift_NoGift, 110);
    } else {
        DrawNumber(CStr(gGifts.rows()), {790, 44, 46, 40});
    }
    list.draw(gGifts.rows(), [this](const List::Row& line) { drawGift(line); });
    // Drawn last, so that the box lies over the list.
    if (gGiftScreen == codeScreen)
        codeBox.draw(TxtF::Login_InputInviteCode, TxtF::User_InviteCode, gInviteCode, 280, codeLength);
}

void Scene::drawGift(const List::Row& line) {
    using DrawF::DrawTextScroll;
    constexpr platform::Color pink{1, 0.7f, 0.7f, 1};
    const int row = line.number;
    const int top = line.top;
    const int kind = gUGT_Type[row];
    drawBar(row, top);
    // A kind outside 1 to 7 has no name or picture here, so its row stays an empty bar.
    if (kind < coins || kind > surprise) return;

    DrawF::DrawSimpleTexture(pictures["ML_box_pic_" + CStr(kind)], 48, top + 11);
    DrawTextScroll(TxtF::Gift_Desc, {148, top + 6, 60, 40}, 23);
    DrawTextScroll(TxtF::Gift_Date + " : " + TimeToRemindTime(gUGT_Date[row]), {148, top + 42, 360, 40}, 23);
    DrawTextScroll(TxtF::Gift_ExpiredDate, {530, top + 11, 190, 36}, 20, Align::left, pink);
    DrawTextScroll(Left(ServerToClientDate(gUGT_ExpiredDate[row]), 16), {530, top + 39, 190, 36}, 20, Align::left,
                   pink);
    const bool taken = gUGT_Status[row] != 0;
    DrawF::DrawButtonDown(pictures[taken ? "GF_btn_get_light" : "PT_into_pack_btn"], 728, top + 11,
                          !taken && line.pressed());
    // The contents of a surprise stay hidden. The return comes after the button, so it can still
    // be taken.
    if (kind == surprise) return;

    const Contents contents = contentsOf(row);
    DrawF::DrawTextureCentred(contents.icon, {206, top + 6, 48, 40});
    // The text ends at 258 + 266 = 524, just before the expiry date at 530.
    DrawTextScroll(contents.name + " x " + CStr(gUGT_Qty[row]), {258, top + 6, 266, 40}, 23, Align::left, DrawF::white,
                   Fit::cut);
}

void Scene::Touch(const ControlF::Press& press) {
    // While the box is open, the list and the buttons behind it get no touches.
    if (gGiftScreen == codeScreen) {
        touchButtons(press, {&codeBox.ButYes, &codeBox.ButClose});
        return;
    }
    if (touchButtons(press, {&ButBack, &ButBag, &ButInviteCode})) return;
    const List::Tap tap = list.touch(press);
    if (!tap || gUGT_Status[tap.row] != 0) return;
    SoundF::effect(SoundF::AudClose);
    if (!hasRoom(tap.row)) return MsgBoxF::tell("Gift_ActionPointError", CStr(gMaxActionPoint));
    // Must be set before the request starts, because GiftGet reads the id from this row.
    gCurUGTArrNo = tap.row;
    NetProcessF::startRequest("G02");
}

void Scene::askForCode() {
    gGiftScreen = codeScreen;
    codeBox.again();
}

}  // namespace

// If the list is already here, the scene opens without a request. Otherwise the reply to G01 opens
// it.
void openGifts() {
    LoadingBoxF::fetchAndGo("Gift", "G01", !gUserGiftConnected);
}

// The screen is reset too, so that the next visit does not begin in the code box.
void forgetGifts() {
    ClearUserGift();
    gUserGiftConnected = false;
    gGiftScreen = listScreen;
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace GiftF
