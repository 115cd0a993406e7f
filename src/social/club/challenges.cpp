// Challenges between clubs: the list of open challenges, the boxes in which the leader sets the stake and picks six
// members, and the points in the challenge of the player's own club.
#include <algorithm>

#include "social/club/championship_requests.h"
#include "social/club/club_requests.h"
#include "social/club/page.h"
#include "world/meeting_clock.h"

namespace UserGroupF {
namespace {

using namespace PubF;
using namespace DrawF;
using namespace TxtF;
using MsgBoxF::tell;
using RaceF::gRAICount;

// A challenge blocks the club through its own meeting: at meeting 120 a club booked for 119 is
// free again, while one booked for 120 or later is not. A count of 0, for no challenge, is free as
// well.
bool clubIsFree() {
    return gGroupInfo_ChampFight_Count < gRAICount;
}

// The one way into the member picker, for taking up a challenge and for making one. The mode set
// here decides which request MemberPicker::confirm() sends; the other two flags put the picker in
// place of the stake box.
void pickMembers(bool accepting) {
    gGroupChampFightAcceptMode = accepting;
    gGroupChampFightCreditsCoin = false;
    gGroupChampFightSelectMember = true;
    PrepareMemberList();
}

// The list of open challenges. Each row offers a button to take it up, and the buttons beside the
// table lead to the player's own challenge, to making a new one and to the help.
struct Challenges : TablePage {
    explicit Challenges(Visit& visit) : TablePage(visit) {
        const auto fight = [this](const Cell& at) {
            // While the club is booked the cell stays empty, so no challenge can be taken up from
            // the list.
            if (!clubIsFree()) return;
            at.button(*picture("UG_btn_challenge_w53"), 4, 4, [this](int row) { takeUp(row); });
        };
        table.columns = {
            {TexPT_UserGroup_icon, 253, gGroupChampFight_GRP_Name1, {}, Tone::green},
            {Group_ChampFightStartTime, 253, {gGroupChampFight_RaceCountStr, cell::number}, {}, Tone::green},
            {TexPT_Credits_icon, 121, {gGroupChampFight_Credits, cell::yellowNumber}},
            {TexPT_Coin_icon, 121, {gGroupChampFight_Coin, cell::yellowNumber}},
            {"", 61, fight}};
        table.marked = [](int row) { return gGroupChampFight_GRP_ID1[row] == gGRPID; };
    }

    void Draw() override {
        // Stays after the challenge is over, so that its result can be looked at; only a club with
        // no challenge on record lacks the button.
        ButChampFightDetail.shown = gGroupInfo_ChampFight_Count != 0;
        ButChampFightAdd.shown = playerLeads() && clubIsFree();
        // Drawn with a different pulse while a challenge is still ahead or under way.
        ButChampFightDetail.draw(clubIsFree() ? Pulse{} : Pulse{1, 1});
        drawButtons({&ButChampFightAdd, &ButChampFightHelp});
        DrawHeader(Group_ChampFightTitle);
        drawRowsOr(Group_ChampFightNone, gGroupChampFights.rows());
    }
    void Touch(const ControlF::Press& press) override {
        if (!touchButtons(press, {&ButChampFightAdd, &ButChampFightHelp, &ButChampFightDetail})) table.touch(press);
    }

    // Checks the leader, then the cup, then the funds, and changes nothing until all three have
    // passed. A club cannot take up a challenge at the meeting of its own cup.
    void takeUp(int row) {
        if (!playerLeads()) return tell("Group_LeaderRegisterChampFight");
        if (gGroupChampFight_RaceCount[row] == gGroupInfo_ChampIn_Count) return tell("Group_ChampInSetAlready");
        if (!fundsCover(gGroupChampFight_Credits[row], gGroupChampFight_Coin[row])) return;
        // The request and its result read these values later. The stake is written into the input
        // texts, though nobody types it here, because Result_GroupChampFightAccept() takes the
        // amounts from there.
        gGroupTempChampFight_Count = gGroupChampFight_RaceCount[row];
        gGroupTempChampFight_GRP_ID = gGroupChampFight_GRP_ID1[row];
        gInputChampFight_Credits = CStr(gGroupChampFight_Credits[row]);
        gInputChampFight_Coin = CStr(gGroupChampFight_Coin[row]);
        visit.lTempSelectGroupName = gGroupChampFight_GRP_Name1[row];
        pickMembers(true);
    }

    Button ButChampFightDetail{gLButton2, picture("UG_btn_civil_war_opposition"), PrepareChampFightDetail};
    Button ButChampFightAdd{gLButton3, picture("UG_btn_civil_war_opposition_timer"),
                            [] { gGroupChampSelectTime = forChallenge; }};
    Button ButChampFightHelp{gLButton8, &TexPT_btn_help, [] { tell("Group_ChampFightHelp"); }};
};

// Lets the leader set the stake of a new challenge; the meeting has been chosen before. The
// amounts stay in the two input texts until the request is written.
struct StakeBox : AmountsBox {
    using AmountsBox::AmountsBox;

    void Draw() override {
        draw(Group_ChampFightAddCreditsCoin, {Group_ChampFightAddCredits, gInputChampFight_Credits},
             {Group_ChampFightAddCoin, gInputChampFight_Coin}, yellow);
        // Runs after each drawing of the fields, so a letter or a minus sign is gone before the
        // text is turned into a number.
        for (std::string* typed : {&gInputChampFight_Credits, &gInputChampFight_Coin})
            std::erase_if(*typed, [](char letter) { return letter < '0' || letter > '9'; });
    }
    // Only the credits have a least amount: 999 is refused and 1000 passes, while the coins may be
    // left at nothing. The funds are looked at after that, and the picker opens only if they cover
    // both.
    void confirm() override {
        constexpr int leastStake = 1000;
        if (ValInt(gInputChampFight_Credits) < leastStake) return tell("Group_ChampFightCreditsNotEnough");
        if (fundsCover(ValInt(gInputChampFight_Credits), ValInt(gInputChampFight_Coin))) pickMembers(false);
    }
    void close() override { closePickers(); }
};

// The list of members with a tick for each one picked. The picks are stored in
// gGroupMember_Select, by row of the member table and not by place on the screen, so sorting does
// not move them.
struct MemberPicker : Page {
    explicit MemberPicker(Visit& visit) : Page(visit) {
        const auto tick = [this](int row) {
            return *picture(gGroupMember_Select[row] ? "UG_btn_white_frame_tick" : "UG_btn_white_frame");
        };
        table.columns = playerColumns(gGroupMember_FBID, gGroupMember_UserName);
        table.pages = {{rankColumn(),
                        {TexPT_icon_GI, 99, {gGroupMember_G1_G1, cell::yellowNumber}},
                        {TexPT_icon_GII, 99, gGroupMember_G2_G1},
                        {TexPT_icon_GIII, 99, gGroupMember_G3_G1},
                        {"", 99, tick}}};
        // The table sorts through this list of row numbers; CheckSelectMember() goes through the
        // members by position as well.
        table.sorting.order = &gGroupMember_SortNo;
        table.marked = isPlayerIn(gGroupMember_UserID);
    }

    void Draw() override {
        DrawHeader(Group_ChampFightSelectMember);
        table.draw(gGroupMembers.rows());
        drawButtons({&ButConfirm, &ButClose});
    }
    void Touch(const ControlF::Press& press) override {
        const ColumnTable::Tap tap = table.touch(press);
        // The table sees the press first, but its tap is dropped if a button took the press or no
        // row was hit.
        if (touchButtons(press, {&ButClose, &ButConfirm}) || !tap) return;
        SoundF::effect(SoundF::AudClose);
        bool& picked = gGroupMember_Select[tap.row];
        // Only adding is limited, so a member can be taken out even when six are picked. The count
        // is taken before the change: with five picked the sixth passes, and the next one is
        // refused.
        if (!picked && CheckSelectMember() >= teamSize) return tell("Group_ChampFightRegister6Member");
        picked = !picked;
    }

    void confirm() {
        // This call also writes the list of members for the request. It must not be left out: the
        // call in Touch() runs before the tick changes, so after the sixth pick its list still has
        // five members.
        if (CheckSelectMember() != teamSize) return tell("Group_ChampFightRegister6Member");
        if (gGroupChampFightAcceptMode) return askBefore("N21", "Group_AcceptChampFight", visit.lTempSelectGroupName);
        askBefore("N19", "Group_ConfirmChampFight");
    }

    ColumnTable table{{30, 132, 831, 370}};
    Button ButConfirm{{630, 510, 78, 53}, &TexPT_btn_yes, [this] { confirm(); }};
    Button ButClose{{750, 510, 78, 53}, &TexPT_btn_no, closePickers};
};

// Shows both clubs side by side with the stake between them, and below each club its riders, their
// figures and the sums. It only draws what Result_GroupChampFightDetail() has stored.
struct Challenge : Page {
    using Page::Page;
    using Figures = std::array<std::int64_t, 4>;  // points, and the wins in races of grade I, II and III

    void Draw() override {
        // Three cases in order: a meeting still to come shows the time left, a stored result shows
        // the title for the end, and anything else counts as running.
        DrawHeader(gGroupInfo_ChampFight_Count > gRAICount
                       ? Group_ChampFightDetailTitleStart + timeUntil(gGroupInfo_ChampFight_StartTime)
                   : gGroupChampFightDetail_Refresh.isResultOf(gGroupInfo_ChampFight_Count)
                       ? Group_ChampFightDetailTitleEnd
                       : Group_ChampFightDetailTitleRun);
        // The names are 316 wide, from 21 to 337 and from 533 to 849. That leaves the middle for
        // the bar with the stake, which starts at 336 and is 197 wide.
        drawSide(gChampFightDetail[0], 21, 21, Tone::blue);
        drawSide(gChampFightDetail[1], 435, 533, Tone::green);
        DrawSimpleTexture(TexBR_bar_w197_grand, 336, 88);
        DrawSimpleTexture(TexPT_Credits_icon, {366, 91, 26, 26});
        DrawSimpleTexture(TexPT_Coin_icon, {366, 118, 26, 26});
        DrawNumber(CStr(gChampFightDetail_Credits), {406, 90, 120, 30}, Align::left, yellow);
        DrawNumber(CStr(gChampFightDetail_Coin), {406, 117, 120, 30}, Align::left, yellow);
    }

    // The columns must add up to the width of the heading: 197 for the name, 61 for the points and
    // three times 52 for the wins make 414.
    void drawSide(const ChallengeSide& side, int left, int nameLeft, Tone tone) {
        drawGround(tone, {left, 88, 414, 60});
        DrawText(side.GRP_Name, {nameLeft, 88, 316, 60}, Align::centre, yellow, {}, Fit::cut);
        int x = DrawSimpleHeader(*picture("BR_heading_w197"), left, 152, "", TexPT_User_icon);
        x = DrawSimpleHeader(TexBR_heading_w61, x, 152, Group_CurPoint);
        for (const Texture& grade : {TexPT_icon_GI, TexPT_icon_GII, TexPT_icon_GIII})
            x = DrawSimpleHeader(*picture("BR_heading_w52"), x, 152, "", grade);

        Figures sums{};
        // Draws six rows even if fewer riders came. A missing one gets an empty rider, whose name
        // and figures stay blank while the ground is still drawn.
        for (int slot = 0; slot < teamSize; ++slot) {
            const auto rider = slot < std::ssize(side.riders) ? side.riders[std::size_t(slot)] : ChallengeSide::Rider{};
            // The last row begins at 202 + 5 * 50 = 452 and ends at 502, just above the sums at
            // 507.
            const int top = 202 + 50 * slot;
            // The points are limited to the range of 32 bits before they are added, so the sum is
            // that of the figures on the screen. The sum itself has 64 bits and cannot overflow
            // with six such values.
            const Figures figures{std::clamp<std::int64_t>(rider.Point, INT32_MIN, INT32_MAX), rider.G1, rider.G2,
                                  rider.G3};
            drawGround(tone, {left, top, 197, 50});
            DrawText(rider.USR_Name, {left + 10, top, 183, 50}, Align::left, white, 0.9f, Fit::cut);
            drawFigures(figures, {left + 197, top, 61, 50}, rider.USR_ID > 0);
            // Adds figure by figure into the sums themselves, so the order of the four is the same
            // in a row and in the total.
            std::ranges::transform(sums, figures, sums.begin(), std::plus());
        }
        drawFigures(sums, {left + 197, 507, 61, 60}, side.GRP_ID > 0);
    }

    // The area is a copy that moves to the right after each figure. On the left side the points
    // start at 218, and the wins at 279, 331 and 383. With shown false the grounds are still
    // drawn, which keeps the grid whole.
    static void drawFigures(const Figures& figures, Area area, bool shown) {
        for (std::size_t i = 0; i < figures.size(); ++i) {
            drawGround(i == 0 ? Tone::red : Tone::black, area);
            if (shown) DrawNumber(CStr(figures[i]), area, Align::centre, i == 0 ? yellow : white);
            area = {area.right(), area.y, 52, area.height};
        }
    }
};

}  // namespace

std::unique_ptr<Page> makeChallenges(Visit& visit) {
    return std::make_unique<Challenges>(visit);
}

std::unique_ptr<Page> makeStakeBox(Visit& visit) {
    return std::make_unique<StakeBox>(visit);
}

std::unique_ptr<Page> makeMemberPicker(Visit& visit) {
    return std::make_unique<MemberPicker>(visit);
}

std::unique_ptr<Page> makeChallenge(Visit& visit) {
    return std::make_unique<Challenge>(visit);
}

}  // namespace UserGroupF
