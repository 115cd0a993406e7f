/*
 * Shows how a race ended, as a table with one row for each runner in finishing order, and lists
 * the dividends beside it on request. Building the scene first lets tidyResult settle order,
 * margins and times in RunV, then copies the order for the table; the cells read RunV and the
 * gRAC_ arrays again whenever they are drawn. The view in gRaceResultInfo is shared with the
 * replay and dividend code, so an answer from the server can switch an open scene to the
 * dividends. Runners and places count from 1, and entry 0 of the arrays is only filler.
 */
#include "race/card/result.h"

#include <algorithm>
#include <climits>
#include <numeric>

#include "boxes/adverts.h"
#include "boxes/profile_pictures.h"
#include "frame/button.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/number_fonts.h"
#include "race/card/card.h"
#include "race/card/runner_columns.h"
#include "race/engine/race_times.h"
#include "social/friends.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/meeting_clock.h"
#include "world/race_cells.h"
#include "world/race_kind.h"
#include "world/runner_pictures.h"
#include "world/runners.h"
#include "world/top_bar.h"

namespace RaceResultF {
namespace {

using namespace DrawF;
using namespace PubF;
using namespace RaceCardF;
using namespace RaceF;
using platform::Picture;

// The table has four pages. The page button turns through the first three, and the fourth appears
// only while the dividends are shown.
constexpr int orderPages = 3, dividendPage = 4;
constexpr Area lRaceScrollDispArea{0, 90, 876, 484};

// A card that was fetched before its race holds no places. Then the order stays as the race scene has left it.
void takeOrderFromCard() {
    if (std::none_of(gRAC_Result.begin() + 1, gRAC_Result.end(), [](int place) { return place > 0; })) return;
    // The list starts again in runner order, so the stable sort leaves runners with equal places
    // by number, and those without a place go last. Places 2, 0 and 1 for runners 1 to 3 give the
    // order 3, 1, 2.
    std::iota(RunV.gRacRunResult.begin(), RunV.gRacRunResult.end(), 0);
    std::ranges::stable_sort(RunV.gRacRunResult.begin() + 1, RunV.gRacRunResult.end(), {},
                             [](int runner) { return gRAC_Result[runner] > 0 ? gRAC_Result[runner] : INT_MAX; });
    // Margins are indexed by runner, not by place, so the sort above does not affect them.
    for (int runner = 1; runner <= gNoofRacingHorse; ++runner)
        RunV.gRacRunWinDistance[runner] = ValInt64(CStr(gRAC_WinDistance[runner]));
}

// No horse may have a shorter time than the one that finished before it. The time of a horse that has not finished is 0
// or less.
void fitTimesToOrder() {
    // Going from the front passes each correction on: 5000, 4990 and 4995 become 5000, 5001 and
    // 5002. Equal times stay equal.
    for (int place = 1; place < gNoofRacingHorse; ++place) {
        const std::int64_t ahead = RunV.gRacRunTime[RunV.gRacRunResult[place]];
        std::int64_t& time = RunV.gRacRunTime[RunV.gRacRunResult[place + 1]];
        if (time >= 1 && time < ahead) time = ahead + 1;
    }
}

// After a race that has just been run, this also leaves the race scene and the race card.
void Back_Process() {
    // Otherwise the result of the next race that is run would be taken from the card, as after a
    // replay.
    gResultReplayMode = false;
    LoadingBoxF::BackScene(gRacingHaveResult ? 1 : 3);
}

// ---- The cells. A row of the table is a runner, and its position the place.

void drawPlace(const Cell& at) {
    const Texture medal = placeIcon(at.position);
    medal ? at.icon(medal) : at.text(CStr(at.position), cell::text, Align::centre);
}

void drawRider(const Cell& at) {
    DrawSimpleTexture(FacebookF::getFacebookPic(gRAC_FBID[at.row]), {at.area.x + 4, at.area.y + 5, 50, 50});
    drawInCell(riderName(at.row), {at.area.x + 54, at.area.y, at.area.width - 54, at.area.height}, cell::text);
}

// The gap between two horses is stored under the one in front, so third place reads the entry of
// the second horse. The winner has nobody ahead and its cell stays empty.
void drawMargin(const Cell& at) {
    if (at.position == 1) return;
    const std::int64_t behind = RunV.gRacRunWinDistance[RunV.gRacRunResult[at.position - 1]];
    DrawTextScroll(RunF::getWinDistance(static_cast<float>(behind)), at.area.inset(4, 0), gFontSize, Align::centre);
}

void drawTime(const Cell& at) {
    const std::int64_t time = RunV.gRacRunTime[at.row];
    if (time > 0) at.text(RunF::DispRacTime(time, 2), cell::number);
}

// The buttons and columns keep this, pointers to the textures and the address of order, so a scene
// must stay where it was built and must not be copied or moved.
struct Scene : SceneScript {
    Scene();

    void Update() override;
    void Draw() override;
    void Touch(const ControlF::Press& press) override;

    void drawHorse(const Cell& at);
    void drawDividends() const;
    void askToBefriend(int runner);
    void nextPage();

    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Texture TexRA_btn_bet = Picture::load("RA_btn_bet");
    Texture TexRR_result_bar_payount_1 = Picture::load("RR_result_bar_payount_1");
    Texture TexRR_result_bar_payount_2 = Picture::load("RR_result_bar_payount_2");
    platform::SoundClip AudBGMusic = platform::loadSound("result01_22050_stereo");

    Button ButBack{gLButton1, &TexPT_backButton2, Back_Process, &SoundF::AudClose, true};
    Button ButRaceResult{gLButton2, &TexPT_btn_Detail, [this] { nextPage(); }};
    Button ButBet{gLButton3, &TexRA_btn_bet, PrepareBetResult};
    Button ButReplay{gLButton4, &TexPT_btn_replay, PrepareReplay, &SoundF::AudClose};

    ColumnTable table{lRaceScrollDispArea};
    // order[1] is the winner's number. The table sorts its rows by this list through a pointer.
    std::vector<int> order;
    MsgBoxF::Question question;
    // Stays as it is while the dividends are shown, so that leaving them returns to the same page.
    int lRaceResultPage = 1;
};

Scene::Scene() {
    AdmobF::Admob_showBanner();
    SoundF::Prepare_AudioChannel();
    // An earlier visit may have left the dividend view on.
    gRaceResultInfo = orderView;
    // Must come before the copy below, which does not follow later changes to RunV.
    tidyResult();
    order.assign(RunV.gRacRunResult.begin(), RunV.gRacRunResult.end());
    // Dividends are asked for by the card's meeting, race and server number, so the button needs a
    // card that has been loaded in full.
    ButBet.shown = gAllowBet && gRaceCardRaceType == 1;

    const TableColumn rider{TexPT_Jockey_icon, 248, drawRider};
    table.sorting.order = &order;
    table.columns = {{TxtF::Race_ResultNo, 86, drawPlace},
                     numberColumn(),
                     {TexPT_Horse_icon, 197, [this](const Cell& at) { drawHorse(at); }, {}, Tone::none}};
    // On the last page the columns up to the rider take 86 + 43 + 197 + 227 = 553, which is where
    // drawDividends begins. The column of 320 after them has no content and only keeps the room
    // free.
    table.pages = {
        {rider, {TxtF::Race_LBW, 146, drawMargin}, {TxtF::Race_FinishTime, 146, drawTime}},
        {rider,
         {TxtF::Race_DrawNo, 52, [](int n) { return gRAC_DrawNo[n]; }},
         runStyleColumn(),
         {TexPT_friend_bar_icon_trainer, 66, [](int n) { return gRAC_USR_NoofTopTrainer[n]; }},
         {TexPT_icon_GI, 66, [](int n) { return gRAC_USR_G1[n]; }}},
        {clubColumn(248, Align::centre), clubRankColumn(248, Align::centre)},
        {{TexPT_Jockey_icon, 227, riderName}, {TxtF::Bet_Pay, 320}},
    };
}

void Scene::Update() {
    SoundF::SoundPlay(1, AudBGMusic, SoundF::gBGMusicVolume, true);
    FacebookF::PrepareFacebookPhoto();
}

void Scene::Draw() {
    DrawSimpleTexture(TexPT_BG, 0, 0);
    if (gRaceCardRaceType == 1) Draw_TopBar(raceBar, {gRaceCardCount, gRaceCardRacNo});
    DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    drawButtons({&ButBack, &ButRaceResult, &ButBet, &ButReplay});
    DrawNumber(CStr(lRaceResultPage) + '/' + CStr(orderPages), ButRaceResult.area.moved(0, 9));
    table.page = gRaceResultInfo == dividendView ? dividendPage : lRaceResultPage;
    table.draw(gNoofRacingHorse);
    // Drawn after the table, so that it lies on top of the empty column.
    if (gRaceResultInfo == dividendView) drawDividends();
}

void Scene::drawHorse(const Cell& at) {
    const std::int64_t owner = gRAC_USR_ID[at.row];
    // Only the first three can be invited, and only if they have an owner who is not the player.
    // The name then shrinks from 187 to 150, because the button stands at 155.
    const bool invites = at.position <= 3 && owner >= 1 && owner != gUserID;
    drawGround(ownerTone(at.row), at.area);
    DrawTextScroll(gRAC_HOR_Name[at.row], {at.area.x + 5, at.area.y, invites ? 150 : 187, 60}, std::min(gFontSize, 23),
                   Align::left, white, Fit::wrapAndCut);
    if (invites)
        at.button(
            TexPT_icon_friend, 155, 10, [this](int n) { askToBefriend(n); }, &SoundF::AudClick);
}

void Scene::drawDividends() const {
    constexpr int line = 41;
    constexpr Font digits{0.9f, 0.9f, 1};
    const int first = order[1], second = order[2], third = order[3];
    // The order of the two does not matter for such a bet, so the smaller number comes first: 7
    // and 3 are shown as 3 and 7.
    const auto pair = [](int one, int other) { return std::vector{std::min(one, other), std::max(one, other)}; };
    int top = 90;
    // Draws the name and its bar at the current line without moving on. As many calls of pays must
    // follow as the pool has lines, or the next bar would overlap or leave a gap.
    const auto pool = [&](const std::string& name, int lines) {
        DrawSimpleTexture(lines == 1 ? TexRR_result_bar_payount_1 : TexRR_result_bar_payount_2, 553, top);
        DrawText(name, {556, top, 77, line * lines}, Align::centre, white, 0.9f);
    };
    // Writes one line and moves top to the next. The numbers are 40 apart and centred on 702: a
    // single one starts at 682, three start at 642, 682 and 722.
    const auto pays = [&](const std::vector<int>& runners, const std::string& dividend, Color color = yellow) {
        int left = 702 - 20 * static_cast<int>(runners.size());
        for (const int runner : runners) Draw_HorseNo(std::exchange(left, left + 40), top + 4, runner);
        DrawText(dividend, {762, top, 108, line}, Align::centre, color, digits);
        top += line;
    };

    pool(TxtF::Bet_Type, 1);
    DrawText(TxtF::Bet_ResultNo, {637, top, 121, line}, Align::centre, white, 0.9f);
    DrawText(TxtF::Bet_Pay, {767, top, 70, line}, Align::centre, white, 0.9f);
    DrawSimpleTexture(TexPT_Credits_icon, 837, top + 5);
    top += line;

    pool(TxtF::Bet_Win, 1);
    pays({first}, CStr(gBetWinResult));
    pool(TxtF::Bet_Place, 3);
    pays({first}, CStr(gBetPlace1Result));
    pays({second}, CStr(gBetPlace2Result));
    pays({third}, CStr(gBetPlace3Result));
    pool(TxtF::Bet_Q, 1);
    pays({first, second}, CStr(gBetQResult));
    pool(TxtF::Bet_PQ, 3);
    pays(pair(first, second), CStr(gBetPQ1Result));
    pays(pair(first, third), CStr(gBetPQ2Result));
    pays(pair(second, third), CStr(gBetPQ3Result));

    // Without a Tierce the last row still gets its bar, but no text.
    if (gRaceTierceOpen != 1) return pool("", 1);
    const bool won = gResult_TPay != 0 || gBetTResult > 0;  // gResult_TPay is 0 if the card was fetched before the race
    pool(TxtF::Bet_T, 1);
    pays({first, second, third}, won ? CStr(gBetTResult) : TxtF::Bet_NoBodyWinT, won ? yellow : red);
}

void Scene::Touch(const ControlF::Press& press) {
    // The table gets a press only if none of the buttons took it.
    if (!touchButtons(press, {&ButBack, &ButRaceResult, &ButBet, &ButReplay})) table.touch(press);
}

void Scene::nextPage() {
    // From the dividends, the first press only returns to the page seen before. In the order view
    // it turns the page, and 3 % 3 + 1 leads from the last one back to 1.
    if (std::exchange(gRaceResultInfo, orderView) == orderView) lRaceResultPage = lRaceResultPage % orderPages + 1;
}

void Scene::askToBefriend(int runner) {
    // Prepare_FriendRequest takes no argument, so the chosen owner is stored before the question
    // is asked.
    FriendF::gAddFriend_UserID = CStr(gRAC_USR_ID[runner]);
    question.ask(TxtF::getMsg("RaceResult_AddFriend", gRAC_USR_Name[runner]), [](bool yes) {
        if (yes) FriendF::Prepare_FriendRequest();
    });
}

}  // namespace

// Changes RunV in place. After a replay the card decides the order; after a race just run, the
// order of the race scene stands and only times that contradict it are raised.
void tidyResult() {
    gResultReplayMode ? takeOrderFromCard() : fitTimesToOrder();
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace RaceResultF
