// The page of the player's own club, and the box with all its cups.
#include "records/records.h"
#include "social/club/board_requests.h"
#include "social/club/championship_requests.h"
#include "social/club/club_requests.h"
#include "social/club/page.h"
#include "social/player_columns.h"
#include "social/players_words.h"

namespace UserGroupF {
namespace {

using namespace PubF;
using namespace DrawF;
using namespace TxtF;
using MsgBoxF::tell;
using NetProcessF::startRequest;

// Places cups from left to right, fourteen to a row, with the column from the remainder and the
// row from the quotient. The sixteenth cup has place 15, so it lands in row 1, column 1: 52 to the
// right of and 80 below the first cup.
void Draw_TopCup(int lLeft, int lTop, bool lShort) {
    constexpr int inRow = 14;
    int place = 0;
    // The limit keeps the cups inside their space: four fit in the bar on the home page, and 5 *
    // 14 = 70 fill the five shelves of the box.
    for (const int kind : cupsWon(lShort ? 4 : 5 * inRow)) {
        DrawSimpleTexture(TexPT_Cup[kind], lLeft + 52 * (place % inRow), lTop + 80 * (place / inRow));
        ++place;
    }
}

// The text goes into the shared state first, because startRequest is given nothing but the code of
// the request.
void PrepareChangeInfo(const std::string& notice) {
    gGroupChangeInfo_PrivateNotice = notice;
    startRequest("N06");
}

// The callback is set before the box opens, so that the finished text goes to PrepareChangeInfo.
// The box starts with the present notice, which the player can then edit.
void writeNotice() {
    gGroupChangeInfo_Type = 1;
    MsgBoxF::noticeWritten = PrepareChangeInfo;
    MsgBoxF::Start_InputBox(MsgBoxF::clubNotice, 0, gGroupInfo_PrivateNotice);
}

void readNotice() {
    MsgBoxF::tellInTurn(MsgBoxF::StrAddEnter(playersLetter(gGroupInfo_PrivateNotice)));
}

void openBoard() {
    gUserGroupInfo = boardScreen;
    PrepareMessageGet();
}

// Without a loaded list this starts the request and leaves the screen as it is. The screen changes
// here when the flag is already set; forgetPeople clears that flag, so the list is then asked for
// again.
void PrepareGroupRequestList() {
    if (!gGroupInfo_InviteMemberRefresh) return startRequest("N04");
    gUserGroupInfo = requestsScreen;
}

// Draw sets the visibility of the buttons that depend on the player's position, so a change of
// position takes effect at the next draw. The lambdas capture `this`, which is possible because a
// Page can't be copied.
struct Home : Page {
    using Page::Page;

    void Draw() override;
    void Touch(const ControlF::Press& press) override {
        touchButtons(press, {&ButQuitMember, &ButChat, &ButRequestList, &ButPrivateNoticeWrite, &ButPrivateNoticeRead,
                             &ButGroupMember, &ButTopCup, &ButWorldRank, &ButTopGroup, &ButClubCup, &ButClubClash});
    }

    void Draw_GroupInfo();
    void drawBestClub();
    void Draw_Record();
    void leave();

    // Must stay above the buttons: members are initialised in the order of declaration, and
    // several buttons below copy this pointer.
    const Texture* detail = picture("UR_btn_detail");
    Button ButQuitMember{gLButton2, picture("ST_btn_exit"), [this] { leave(); }};
    Button ButChat{gLButton3, picture("UG_btn_chat_room"), openBoard};
    Button ButRequestList{gLButton4, picture("UG_btn_organization_join_request"), PrepareGroupRequestList};
    Button ButClubCup{gLButton5, picture("UG_btn_civil_war"), PrepareChampInList};
    Button ButClubClash{gLButton6, picture("UG_btn_civil_war_opposition"), PrepareChampFightList};
    Button ButGroupMember{{387, 207, 40, 50}, detail, PrepareMemberList};
    // Shares its area with ButPrivateNoticeRead. Draw shows at most one of the two, and that rule
    // must hold if the conditions there change.
    Button ButPrivateNoticeWrite{{387, 257, 40, 50}, picture("UG_btn_edit"), writeNotice};
    Button ButPrivateNoticeRead{{387, 257, 40, 50}, detail, readNotice};
    Button ButTopCup{{809, 57, 40, 50}, detail, [] { gUserGroupInfo = cupsScreen; }};
    Button ButWorldRank{{809, 107, 40, 50}, detail, [] { RecordF::openRecordList("GroupNoofG1"); }};
    Button ButTopGroup{{809, 157, 40, 50}, detail, [] { RecordF::openRecordList("GroupTopGroupCur"); }};
};

void Home::Draw() {
    ButRequestList.shown = playerLeads();
    ButPrivateNoticeWrite.shown = playerLeads() || gGRPPosition == officer;
    // A player who may edit sees the text in the input box, so the read button is for the others,
    // and just when there is a notice to read.
    ButPrivateNoticeRead.shown = !ButPrivateNoticeWrite.shown && !gGroupInfo_PrivateNotice.empty();

    drawButtons({&ButQuitMember, &ButChat, &ButRequestList, &ButClubCup, &ButClubClash});
    DrawQty(gGroupMsg, ButChat.area.left(), ButChat.area.top());
    // The number of waiting requests belongs to a button that is shown to the leader alone, so it
    // has the same condition.
    if (playerLeads()) DrawQty(gGroupInfo_InviteMember, ButRequestList.area.left(), ButRequestList.area.top());
    Draw_GroupInfo();
    Draw_Record();
}

// Fills two columns of bars, at 24 and at 446, with rows 50 apart. Each call of `bar` draws the
// label and hands back the area in which the value is then written.
void Home::Draw_GroupInfo() {
    // Draws a bar with its label, and returns the place for the value.
    const auto bar = [this](int left, int top, const std::string& label, int room = 120, Color color = white) {
        DrawSimpleTexture(*picture("UR_use_data_bar"), left, top);
        DrawText(label, {left + 12, top, room, 50}, Align::left, color, 0.9f);
        return Area{left + 156, top, 229, 50};
    };
    const auto words = [](const std::string& text, Area area, int width = 229) {
        DrawText(text, {area.x, area.y, width, area.height}, Align::left, white, {0.9f, 0.9f, 1}, Fit::cut);
    };
    const auto figure = [](std::int64_t number, Area area) { DrawNumber(CStr(number), area, Align::left, yellow); };

    words(gGroupInfo_Name, bar(24, 57, Group_Name));
    words(gGroupInfo_UserName, bar(24, 107, Group_Leader));
    words(Group_Grade[gGRPPosition], bar(24, 157, Group_MemberGrade));
    DrawNumber(CStr(gGroupInfo_Member) + '/' + CStr(gMaxMember), bar(24, 207, Group_Member), Align::left);
    // The narrower width keeps the notice clear of its button: the value starts at 24 + 156 = 180
    // and ends at 382, while the button starts at 387. The usual 229 would reach 409.
    words(playersLine(gGroupInfo_PrivateNotice), bar(24, 257, Group_PrivateNotice), 202);

    bar(446, 57, User_TopCup, 120, yellow);
    Draw_TopCup(593, 61, true);
    const Area rank = bar(446, 107, Group_WorldRank);
    // A rank below 1 leaves the bar without a figure.
    if (gGroupInfo_WorldRank >= 1) figure(gGroupInfo_WorldRank, rank);
    bar(446, 157, Group_TopOfGroup);
    drawBestClub();
    figure(gGroupInfo_CurPoint, bar(446, 207, RaceList_CurPoint));
    // The label gets less room here because of the icon: it starts at 458 and ends at 552, just
    // before the icon at 554. The coin row below does the same.
    figure(gGroupInfo_Credits, bar(446, 257, Group_Credits, 94));
    DrawSimpleTexture(TexPT_Credits_icon, 554, 265);
    figure(gGroupInfo_Coin, bar(446, 307, Group_Coin, 94));
    DrawSimpleTexture(TexPT_Coin_icon, 554, 315);

    // These are drawn after the bars they lie on. DrawButtonDown gets just a picture and a
    // position, so the test of `shown` has to be made here. The 6 moves the picture down, not the
    // area.
    for (const Button* button :
         {&ButGroupMember, &ButPrivateNoticeWrite, &ButPrivateNoticeRead, &ButTopCup, &ButWorldRank, &ButTopGroup})
        if (button->shown)
            DrawButtonDown(*button->picture, button->area.left(), button->area.top() + 6, button->pressed);
}

// One to three titles are drawn as that many icons, at 593, 645 and 697. Any other number gives
// one icon and a figure beside it, so 5 is shown as x5 and 0 as x0.
void Home::drawBestClub() {
    const int titles = gGroupInfo_NoofTopGroup;
    const bool oneEach = titles >= 1 && titles <= 3;
    for (int i = 0; i < (oneEach ? titles : 1); ++i)
        DrawSimpleTexture(*picture("PT_friend_bar_icon_organization"), 593 + 52 * i, 161);
    if (!oneEach) DrawText('x' + CStr(titles), {648, 164, 113, 38}, Align::left, yellow, {1, 1, 1});
}

// Both lists have the same nine places in the same order, so that a figure and its Cur counterpart
// match. A change in one list needs the same change in the other.
void Home::Draw_Record() {
    drawRecord(*picture("UR_use_data_box_bottom"),
               {gGroupInfo_INT, gGroupInfo_G1, gGroupInfo_G2, gGroupInfo_G3, gGroupInfo_First, gGroupInfo_Second,
                gGroupInfo_Third, gGroupInfo_Fourth, gGroupInfo_Lost},
               {gGroupInfo_CurINT, gGroupInfo_CurG1, gGroupInfo_CurG2, gGroupInfo_CurG3, gGroupInfo_CurFirst,
                gGroupInfo_CurSecond, gGroupInfo_CurThird, gGroupInfo_CurFourth, gGroupInfo_CurLost});
}

// A leader with other members in the club is turned away with a message; with a member count of 1
// the question is asked. Leaders and members send the same request, and just the wording of the
// question differs.
void Home::leave() {
    if (playerLeads() && gGroupInfo_Member > 1) return tell("Group_LeaderQuitMemberFirst");
    askBefore("N11", playerLeads() ? "Group_LeaderQuit" : "Group_MemberQuit");
}

struct Cups : Page {
    using Page::Page;

    void Draw() override {
        Draw_Box(BoxSize::large, User_TopCup);
        // The shelves use the same step of 80 as the rows in Draw_TopCup. The first shelf is at
        // 170 and the first row of cups at 130, so each shelf stays 40 below the top of its cups.
        for (int row = 0; row < 5; ++row) DrawSimpleTexture(*picture("UR_cup_shelf"), 68, 170 + 80 * row);
        Draw_TopCup(73, 130, false);
    }
    void Touch(const ControlF::Press& press) override { touchButtons(press, {&ButTopCupClose}); }

    Button ButTopCupClose{{775, 18, 80, 80}, nullptr, [] { gUserGroupInfo = homeScreen; }};
};

}  // namespace

std::unique_ptr<Page> makeHome(Visit& visit) {
    return std::make_unique<Home>(visit);
}

std::unique_ptr<Page> makeCups(Visit& visit) {
    return std::make_unique<Cups>(visit);
}

}  // namespace UserGroupF
