// The cup within the club, and the box in which the leader picks a meeting for a cup or for a challenge.
#include "social/club/championship_requests.h"
#include "social/club/page.h"
#include "world/meeting_clock.h"

namespace UserGroupF {
namespace {

using namespace PubF;
using namespace DrawF;
using namespace TxtF;
using MsgBoxF::tell;
using NetProcessF::startRequest;
using RaceF::gRAICount;

// Compares the meeting of the cup with the current one. With the cup at 120, a current meeting of
// 119 gives the countdown; from 120 on the cup counts as running until its result has been loaded.
// Zero means no cup and has to be tested first, or it would pass for one that has begun.
std::string title() {
    if (gGroupInfo_ChampIn_Count == 0) return Group_ChampInTitle;
    if (gGroupInfo_ChampIn_Count > gRAICount) return Group_ChampInTitleStart + timeUntil(gGroupInfo_ChampIn_StartTime);
    return gGroupChampIn_Refresh.isResultOf(gGroupInfo_ChampIn_Count) ? Group_ChampInTitleEnd : Group_ChampInTitleRun;
}

struct Standings : TablePage {
    explicit Standings(Visit& visit) : TablePage(visit) {
        table.columns = playerColumns(gGroupChampIn_FBID, gGroupChampIn_UserName);
        table.pages = {{{Group_CurPoint, 124, {gGroupChampIn_Point, cell::yellowNumber}},
                        {TexPT_icon_GI, 124, gGroupChampIn_G1},
                        {TexPT_icon_GII, 124, gGroupChampIn_G2},
                        {TexPT_icon_GIII, 124, gGroupChampIn_G3}},
                       {{TexPT_icon_First, 99, {gGroupChampIn_First, cell::yellowNumber}},
                        {TexPT_icon_Second, 99, gGroupChampIn_Second},
                        {TexPT_icon_Third, 99, gGroupChampIn_Third},
                        {TexPT_icon_Fourth, 99, gGroupChampIn_Fourth},
                        {TexPT_icon_Lost, 99, gGroupChampIn_Lost}}};
        table.marked = isPlayerIn(gGroupChampIn_UserID);
    }

    void Draw() override {
        // Hidden while the cup's meeting is the current one: it is then too late to withdraw, and
        // no new cup can be chosen yet.
        ButChampInAdd.shown = playerLeads() && gGroupInfo_ChampIn_Count != gRAICount;
        // Chosen anew at each draw, because an upcoming cup stops being one when gRAICount reaches
        // it. The button has no picture until this line has run.
        ButChampInAdd.picture = picture(upcoming() ? "UG_btn_civil_war_cancel" : "UG_btn_civil_war_timer");
        drawPageButton();
        drawButtons({&ButChampInAdd, &ButChampInHelp});
        DrawHeader(title(), table.page, table.pageCount());
        // Standings of another cup count as no rows, so the explanation appears in their place.
        drawRowsOr(Group_ChampInAbout, standingsAreOfThisCup() ? gGroupChampIn.rows() : 0);
    }
    void Touch(const ControlF::Press& press) override {
        if (!touchButtons(press, {&ButPage, &ButChampInAdd, &ButChampInHelp})) table.touch(press);
    }

    static bool upcoming() { return gGroupInfo_ChampIn_Count > gRAICount; }
    // Uses the same test as the picture, so the press does what the button shows. Setting forEntry
    // is enough to open the time picker, since boxOnShow looks at that value.
    void enterOrWithdraw() {
        if (upcoming()) return askBefore("N17", "Horse_ConfirmChampInDelete");
        gGroupChampSelectTime = forEntry;
    }

    Button ButChampInAdd{gLButton3, nullptr, [this] { enterOrWithdraw(); }};
    Button ButChampInHelp{gLButton8, &TexPT_btn_help, [] { tell("Group_ChampInHelp"); }};
};

// The first meeting offered for a challenge is one later than for a cup, so that another club has time to accept.
std::int64_t meetingOffered(int choice) {
    // With the current meeting at 100, choice 1 means 101 for a cup and 102 for a challenge. The
    // current meeting itself is never offered.
    return gRAICount + choice + (gGroupChampSelectTime == forChallenge ? 1 : 0);
}

// A club can't have its cup and its challenge at the same meeting. `pick` makes the opposite check
// when the meeting is for a challenge.
void PrepareChampInAdd() {
    if (gGroupTempChampIn_Count == gGroupInfo_ChampFight_Count) return tell("Group_ChampFightSetAlready");
    startRequest("N15");
}

// Anything other than forEntry is handled as a challenge. A cup goes straight to its request,
// while a challenge still needs a stake and so leads to the next box.
void pick(int choice) {
    if (gGroupChampSelectTime == forEntry) {
        gGroupTempChampIn_Count = meetingOffered(choice);
        return PrepareChampInAdd();
    }
    gGroupTempChampFight_Count = meetingOffered(choice);
    // Returns before the picker is closed, so the player can choose another meeting after the
    // message.
    if (gGroupTempChampFight_Count == gGroupInfo_ChampIn_Count) return tell("Group_ChampInSetAlready");
    // Must be reset for the stake box to appear, because boxOnShow tests the time picker first.
    // The stakes are emptied so that the box doesn't start with earlier amounts.
    gGroupChampSelectTime = noTime;
    gInputChampFight_Credits = gInputChampFight_Coin = "";
    gGroupChampFightCreditsCoin = true;
}

// The choices count from 1, hence one slot more than there are choices. Each button keeps its own
// copy of its number, which `pick` turns into a meeting at the moment of the press.
struct TimePicker : Page {
    explicit TimePicker(Visit& visit) : Page(visit) {
        for (int choice = 1; choice <= choices; ++choice)
            ButChampSelectTime[choice] = {{652, 89 + 60 * choice, 78, 53}, &TexPT_btn_yes, [choice] { pick(choice); }};
    }

    void Draw() override {
        Draw_Box(BoxSize::medium, gGroupChampSelectTime == forEntry ? Group_ChampInAddTitle : Group_ChampFightAddTitle);
        for (int choice = 1; choice <= choices; ++choice) Draw_ChampSelectTime_Detail(choice);
    }
    // Takes the meeting from the same function as `pick`, so the time shown and the meeting chosen
    // agree. It is worked out at each draw and moves on with gRAICount. Rows start at 85 + 60 *
    // lNo, so the first is at 145 and the last at 445, each with its button 4 lower.
    void Draw_ChampSelectTime_Detail(int lNo) {
        const DateTime start = RaceF::getDateTimeFromRacCount(meetingOffered(lNo));
        const Area date{140, 85 + 60 * lNo, 253, 60}, countdown = date.moved(253, 0);
        drawGround(Tone::dark, date);
        drawGround(Tone::green, countdown);
        drawGround(Tone::blue, {646, date.y, 88, 60});
        DrawNumber(Left(ServerToClientDate(DateToStr(start)), 16), date.inset(6, 0));
        DrawText(timeUntil(start), countdown, Align::centre, yellow, 0.9f);
        ButChampSelectTime[lNo].draw();
    }
    void Touch(const ControlF::Press& press) override {
        // Stops at the first button that takes the press, so one press can't both close the box
        // and choose a meeting.
        if (touchButtons(press, {&ButChampInAdd_Back})) return;
        for (Button& button : ButChampSelectTime)
            if (touchButtons(press, {&button})) return;
    }

    static constexpr int choices = 6;
    Slots<Button, choices + 1> ButChampSelectTime;
    Button ButChampInAdd_Back{{714, 57, 80, 80}, nullptr, [] { gGroupChampSelectTime = noTime; }};
};

}  // namespace

std::unique_ptr<Page> makeStandings(Visit& visit) {
    return std::make_unique<Standings>(visit);
}

std::unique_ptr<Page> makeTimePicker(Visit& visit) {
    return std::make_unique<TimePicker>(visit);
}

}  // namespace UserGroupF
