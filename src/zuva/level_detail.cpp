/*
 * Shows the selected level in a box over the map and starts it or replays its record. A tap on the
 * start button goes through start(), which first asks for the player's progress if that is lost,
 * and then to startLevel(), which refuses, opens another box or prepares the race. Both
 * startLevel() and replayRecord() must call chooseRace() before their Prepare call, because the
 * race card reads the mode that it sets.
 */
#include "zuva/level_detail.h"

#include "boxes/profile_pictures.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/tell.h"
#include "race/engine/race_times.h"
#include "world/account.h"
#include "world/race_kind.h"
#include "world/tutorial.h"
#include "zuva/friends_panel.h"
#include "zuva/hearts.h"
#include "zuva/hub.h"
#include "zuva/level_facts.h"
#include "zuva/level_records.h"
#include "zuva/level_start.h"

namespace ZuvaMainF {
namespace {

using namespace DrawF;
using namespace PubF;
using platform::Picture;

// The tests run in this order: the level must be open, its waiting time must be over, and a heart
// must be there. The lesson moves on only when all three let the player through, so a refused
// start leaves it at the same step.
void startLevel() {
    if (gSelectZuvaLevel > ZuvaRaceF::gZuva_OpenRace) {
        MsgBoxF::tell("ZuvaRace_LevelClose", CStr(gSelectZuvaLevel));
    } else if (gSelectZuvaLevel == gUserZuvaLevel && gNext10Date > DateToStr(serverNow())) {
        // Both dates are compared as texts, which needs a format that sorts in the order of time.
        // An empty gNext10Date sorts first and causes no wait.
        gZuvaMainScreen = nextTenScreen;
    } else if (hasHeartFor(levelRace)) {
        if (gNewUser == lesson::startLevel) gNewUser = lesson::readCard;
        chooseRace(RaceKind::level);
        PrepareStartRace(false);
    }
}

void replayRecord() {
    chooseRace(RaceKind::record);
    PrepareRecordTimeDetail();
}

struct LevelDetail : Panel {
    void Draw() override;
    void CheckMsgBoxResult() override;
    void Touch(const ControlF::Press& press) override;
    void Drag(const ControlF::Press& press) override { friends.Drag(press); }

    void Draw_RaceDetail();
    void drawRecord(int left);
    void start();

    Texture TexZVM_race_info_box = Picture::load("ZVM_race_info_box");
    Texture TexZVM_race_info_box_bar_3 = Picture::load("ZVM_race_info_box_bar_3");
    Texture TexZVM_race_info_start_btn = Picture::load("ZVM_race_info_start_btn");

    Button ButRaceDetailClose = closeButton({790, 51, 86, 80}, &SoundF::AudClose);
    // The handler keeps `this`, so the panel must not move; makeLevelDetail() hands out only a
    // pointer to it.
    Button ButStartRace{kStartRace, nullptr, [this] { start(); }};
    Button ButRecordTimeReplay{{765, 372, 78, 53}, nullptr, replayRecord};

    Album album;
    FriendsPanel friends;
    Moving lRaceInfoVec{0, 61, 0};
    bool startsAfterProgress = false;
};

void LevelDetail::Draw() {
    Draw_Dark_BG();
    friends.Draw_ZuvaFriendList();
    Draw_RaceDetail();
}

// All parts are placed from the moving x, so they slide in with the box, while the touch areas
// stay fixed. The two meet at x = 293: 293 + 216 = 509 is the left edge of kStartRace.
void LevelDetail::Draw_RaceDetail() {
    const Tint fadingIn(gDefaultColor);
    lRaceInfoVec = DrawTextureMoveIn(TexZVM_race_info_box, 293, 61, From::right, lRaceInfoVec, 200);
    const int x = int(lRaceInfoVec.x);
    DrawZuvaRaceNo(x + 310, 36, gSelectZuvaLevel, false);
    drawLevelStars(x + 36);
    Draw_RaceInfo(album, x, 170, gSelectZuvaLevel);
    drawRecord(x + 27);
    DrawButtonDown(TexZVM_race_info_start_btn, x + 216, 454, ButStartRace.pressed,
                   gNewUser == lesson::startLevel ? Pulse{1, 6} : Pulse{});
}

void LevelDetail::drawRecord(int left) {
    const int level = gSelectZuvaLevel;
    DrawSimpleTexture(TexZVM_race_info_box_bar_3, left, 356);
    DrawText(TxtF::Pub_RecordTime, {left + 4, 356, 118, 84}, Align::centre, yellow);
    // A time of 0 means that there is no record: the replay button is hidden and only the bar and
    // its label are drawn.
    ButRecordTimeReplay.shown = gZRT_RaceTime[level] > 0;
    if (!ButRecordTimeReplay.shown) return;
    DrawZuvaNumber(RunF::DispRacTime(gZRT_RaceTime[level], 2), {left + 128, 357, 310, 42}, Align::centre, yellow);
    DrawSimpleTexture(FacebookF::photoOf(gZRT_USR_ID[level], gZRT_FBID[level]), {left + 128, 399, 42, 42});
    DrawText(gZRT_USR_Name[level], {left + 174, 400, 218, 42}, Align::centre, yellow, 1.1f, Fit::cut);
    DrawButtonDown(TexPT_btn_replay, left + 445, 372, ButRecordTimeReplay.pressed);
}

void LevelDetail::start() {
    startsAfterProgress = progressLost;
    progressLost ? NetProcessF::startRequest("U12") : startLevel();
}

// While a request runs, the first test fails and the wish to start is kept. Afterwards exchange()
// clears it even if the progress is still lost, so the player has to tap again.
void LevelDetail::CheckMsgBoxResult() {
    friends.CheckMsgBoxResult();
    if (!NetProcessF::gNetProcessStart && std::exchange(startsAfterProgress, false) && !progressLost) startLevel();
}

void LevelDetail::Touch(const ControlF::Press& press) {
    if (!touchButtons(press, {&ButRaceDetailClose, &ButStartRace, &ButRecordTimeReplay})) friends.Touch(press);
}

}  // namespace

std::unique_ptr<Panel> makeLevelDetail() {
    return std::make_unique<LevelDetail>();
}

void drawLevelStars(int left) {
    const int stars = getZuvaLevelStar(gSelectZuvaLevel);
    // With 3 stars and left = 329, full stars stand at 329, 372 and 415, and blank ones from 458
    // on.
    for (int star = 0; star < RaceF::gNoofRacingHorse; ++star)
        DrawSimpleTexture(star < stars ? TexZVM_race_info_box_star : TexZVM_race_info_box_star_blank, left + 43 * star,
                          116);
}

}  // namespace ZuvaMainF
