// Pages for a player without a club: the clubs that take members, and a box to found one.
#include "boxes/offers.h"
#include "boxes/profile_pictures.h"
#include "frame/name_rules.h"
#include "social/club/club_requests.h"
#include "social/club/page.h"
#include "world/player_record.h"

namespace UserGroupF {
namespace {

using namespace PubF;
using namespace DrawF;
using namespace TxtF;
using MsgBoxF::tell;
using NetProcessF::startRequest;

// The club's id is kept, not the row. N03 sends it, and strikeClub() needs it again after the
// reply, when the rows may have changed.
void PrepareAddRequest(int row) {
    gGroupAddRequestID = gGroupList_ID[row];
    startRequest("N03");
}

void PrepareInputGroupName() {
    const int winsNeeded = gVIPCreateGroup[gUserVIP];
    // This test has to come first: no number of wins is below -1, so the next line would let a
    // closed level through.
    if (winsNeeded == -1) return NewShopF::tellClosedAtThisLevel("Group_CreateGroupNotOpen", gVIPCreateGroup);
    // Reaching the number is enough. If 3 wins are needed, a player with 2 is turned away and one
    // with 3 gets the box.
    if (gUserG1 < winsNeeded) return tell("Group_Create3G1", CStr(winsNeeded));
    gInputGroupName.clear();
    gUserGroupScreen = nameBox;
}

// A bad name returns before the box is closed, so the player can correct it. gInputGroupName must
// keep its value after that, because GroupCreate() sends it and Result_GroupCreate() takes it as
// the club's name.
void PrepareCreate() {
    if (!CheckInvalidChar(gInputGroupName)) return tell("InputCode_Invalid");
    if (UserNameCheckValid(gInputGroupName) != 0) return tell("Group_NameTooLong");
    gUserGroupScreen = noBox;
    startRequest("N02");
}

void drawLeader(const Cell& at) {
    drawInCell(gGroupList_UserName[at.row], {at.area.x, at.area.y, 196, 60}, cell::text);
    // The portrait begins where the 196 of the name end, which leaves it 57 of the column's 253.
    FacebookF::drawPortrait(gGroupList_FBID[at.row], at.area.left() + 196, at.area.top());
}

struct ClubList : TablePage {
    explicit ClubList(Visit& visit) : TablePage(visit) {
        const auto join = [](const Cell& at) { at.button(TexPT_btn_yes, 21, 4, PrepareAddRequest); };
        table.whenEmpty = nothingYet;
        table.columns = {{"", 61, showPosition, {}, Tone::green},
                         {TexPT_UserGroup_icon, 253, gGroupList_Name, {}, Tone::green}};
        // The widths of the two pages add up to 495 and 496, beside 314 for the two columns above.
        // A change to one width needs a matching change in its page, or the table changes its size
        // when the page is turned.
        table.pages = {{{TexPT_User_icon, 253, drawLeader, {}, Tone::green},
                        {Group_Member, 121, gGroupList_Member},
                        {Group_InviteRequest, 121, join}},
                       {{TexPT_icon_GIint, 124, {gGroupList_INT, cell::yellowNumber}},
                        {TexPT_icon_GI, 124, gGroupList_G1},
                        {TexPT_icon_GII, 124, gGroupList_G2},
                        {TexPT_icon_GIII, 124, gGroupList_G3}}};
    }

    void Draw() override {
        drawPageButton();
        ButCreate.draw();
        DrawHeader(Group_List, table.page, table.pageCount());
        table.draw(gGroupList.rows());
    }
    void Touch(const ControlF::Press& press) override {
        // The table gets the press only if neither button has taken it.
        if (!touchButtons(press, {&ButPage, &ButCreate})) table.touch(press);
    }

    Button ButCreate{gLButton3, picture("UG_btn_organization_establish"), PrepareInputGroupName};
};

struct NameBox : PricedBox {
    explicit NameBox(Visit& visit) : PricedBox(visit, gCreateGroupCoin) {}
    void Draw() override { draw(Group_InputName, Group_Name, gInputGroupName, 30); }
    void confirm() override { PrepareCreate(); }
};

}  // namespace

std::unique_ptr<Page> makeClubList(Visit& visit) {
    return std::make_unique<ClubList>(visit);
}

std::unique_ptr<Page> makeNameBox(Visit& visit) {
    return std::make_unique<NameBox>(visit);
}

}  // namespace UserGroupF
