/*
 * Works the profile's screen by taps and checks which view is open, which message shows and which
 * request is started. No server answers: takeRequest() takes the start flag back and returns the
 * request's code. Boxes slide in and taps need frames to take effect, so tap, answer and back have
 * to follow in that order. The later tests save races on the device, then list, delete and replay
 * them.
 */
#include "social/profile/profile.h"

#include "boxes/input_code.h"
#include "records/records.h"
#include "social/profile/profile_fixture.h"
#include "social/profile/saved_races.h"
#include "world/race_kind.h"
#include "zuva/level_records.h"
#include "zuva/levels/levels.h"

namespace {

using ZuvaMainF::gSelectZuvaLevel;

TEST_F(Profile, RemindsOfThePasswordOnceAndOnlyWhereOneCanBeSet) {
    gUserSetPassword = 0;
    gOpenAllFunc = false;
    start();
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    gOpenAllFunc = true;
    step(2);
    expectMessage("User_SetPassword");
    back();
    // The reminder has been given, so a second visit stays quiet although there is still no
    // password.
    comeAgain();
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
}

TEST_F(Profile, WithoutThePasswordRowTheRanchMovesUp) {
    gOpenAllFunc = false;
    start();
    // Elsewhere this spot opens the password; with that row gone, the ranch lies here.
    tapForRequest(405, 180);
    EXPECT_EQ(takeRequest(), "C01");
}

TEST_F(Profile, SendsOnlyAPasswordThatIsValidAndRepeated) {
    gUserSetPassword = 0;
    // Counts as reminded already, so that no box covers the first tap.
    gWarningSetPassword = true;
    start();
    tap(405, 180);
    // Too short, then a space in the repeated one only, then a repeat that differs just in its
    // first letter's case.
    for (const auto& [first, second, message] : {std::array{"short", "short", "User_InputPasswordError"},
                                                 std::array{"Furlong88", "Furlong 8", "User_InputPasswordError"},
                                                 std::array{"Furlong88", "furlong88", "User_PasswordNotMatch"}}) {
        gUserNewPassword = first;
        gUserNewPassword2 = second;
        tap(670, 280);
        expectMessage(message);
        back();
        EXPECT_EQ(gUserInfoScreen, passwordView);
        EXPECT_EQ(gUserNewPassword2, second);
    }
    gUserNewPassword2 = "Furlong88";
    tapForRequest(670, 280);
    EXPECT_EQ(takeRequest(), "U03");
    // Leaving the view must clear what was typed.
    back();
    EXPECT_EQ(gUserInfoScreen, mainView);
    EXPECT_EQ(gUserNewPassword, "");
}

TEST_F(Profile, AsksForTheOldPasswordFirstUnlessTheLevelForbidsAChange) {
    start();
    tap(405, 180);
    EXPECT_TRUE(InputCodeF::gShowInputCode);
    back();
    EXPECT_EQ(gUserInfoScreen, mainView);

    tap(405, 180);
    step(6, 100);
    // Stands in for typing into the box, which needs the frames above to slide in.
    InputCodeF::gShowInputResult = "Paddock12";
    tap(670, 280);
    EXPECT_EQ(gUserInfoScreen, passwordView);
    EXPECT_EQ(gUserOldPassword, "Paddock12");
    back();

    // -1 closes the change for level 0, the level that the message names.
    gVIPChangePassword[0] = -1;
    tap(405, 180);
    expectMessage("User_ChangePasswordNotOpen", "0");
    EXPECT_FALSE(InputCodeF::gShowInputCode);
}

TEST_F(Profile, OpensAgainOnCupsOrRacesButNotOnSilksOrPassword) {
    start();
    for (const auto& [left, found] : {std::pair{shirtView, mainView}, std::pair{passwordView, mainView},
                                      std::pair{savedRacesView, savedRacesView}, std::pair{cupsView, cupsView}}) {
        gUserInfoScreen = left;
        comeAgain();
        EXPECT_EQ(gUserInfoScreen, found);
    }
}

TEST_F(Profile, ItsHonoursLeadToTheirLists) {
    start();
    for (const auto& [y, type, list] : {std::tuple{130.f, 1, "UserNoofG1"}, std::tuple{180.f, 1, "FullWin"},
                                        std::tuple{230.f, 1, "UserTopTrainerCur"},
                                        std::tuple{280.f, 2, "HorseTopHorseCur"}, std::tuple{330.f, 1, "UserSeries"}}) {
        platform::input::press(onScreen(830, y));
        step(2);
        platform::input::letGo();
        // Just one frame after letting go, so the values are read as the profile has set them.
        step();
        EXPECT_EQ(RecordF::gRecordType, type);
        EXPECT_EQ(RecordF::gRecordSubType, list);
        EXPECT_TRUE(RecordF::gAutoLoad && RecordF::gBackFirst);
        CloseAllSystemProcess();
        comeAgain();
    }
}

struct KeptRaces : Profile {
    static void keep(int level, const std::string& stamp) {
        // The 4 is the runner and the 1 marks a personal best, as the replay test reads them back.
        // The stamp is the date of the runners, to be compared with the level's present one.
        SaveDataF::SaveZuvaRaceRecord({level, 4, "seed~0~0~0~-1~", 1, 0, stamp});
    }
    static std::vector<int> levels() {
        std::vector<int> levels;
        for (const SavedRace& race : getSaveRecordData()) levels.push_back(race.level);
        return levels;
    }
    static void openList() { tap(915, 320); }
    static constexpr float replay = 680, remove = 770;
    // The rows are 60 apart: row 1 lies at 187 and row 2 at 247.
    static float row(int number) { return static_cast<float>(127 + 60 * number); }
};

TEST_F(KeptRaces, AreListedNewestFirstAndDeletedAfterAYes) {
    start();
    for (int level = 1; level <= 5; ++level) keep(level, "");
    openList();
    tap(remove, row(2));
    answer(no);
    EXPECT_EQ(levels().size(), 5u);
    // The list reads 5, 4, 3, 2, 1. Row 2 removes level 4, the rest moves up, and row 3 is then
    // level 2.
    for (const int number : {2, 3}) {
        tap(remove, row(number));
        expectMessage("SaveData_ConfirmDelete");
        answer(yes);
    }
    EXPECT_EQ(levels(), (std::vector{5, 3, 1}));
    tap(remove, row(4));
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    keep(9, "");
    // Keys are not used again: after five races and two deletions, the next one is the sixth.
    EXPECT_EQ(getSaveRecordData().front().key, "GR6");
}

TEST_F(KeptRaces, ARaceWithOutdatedRunnersIsReplayedOnlyAfterAYes) {
    start();
    keep(12, "2001/01/01 00:00:00");
    gStoreSelectZuvaLevel = gSelectZuvaLevel = 3;
    ZuvaMainF::gZuvaChampMode = true;
    openList();
    tap(replay, row(1));
    expectMessage("SaveData_UpdateTimeNotMatch");
    answer(no);
    // Until the player agrees, the level he had chosen must stay untouched.
    EXPECT_EQ(gSelectZuvaLevel, 3);

    tap(replay, row(1));
    answer(yes);
    EXPECT_EQ(takeRequest(), "Y01");
    EXPECT_EQ(gSelectZuvaLevel, 12);
    EXPECT_EQ(ZuvaMainF::replayedRide().runner, 4);
    EXPECT_EQ(ZuvaMainF::replayedRide().personalBest, 1);
    EXPECT_FALSE(ZuvaMainF::gZuvaChampMode);

    back();
    step(6, 100);
    platform::input::pressBack();
    step();
    // The replay only borrows the choice of level; the one from before is back afterwards.
    EXPECT_EQ(gSelectZuvaLevel, 3);
}

TEST_F(KeptRaces, TheListKeepsItsPlaceAfterAReplay) {
    start();
    ZuvaRaceF::getZuva_RaceList();
    // Loaded just above, the level's own date makes each race up to date, so no question comes
    // before the replay.
    for (int level = 5; level <= 100; level += 5) keep(level, ZuvaRaceF::gZRA_UpdateDateTime[level]);
    gUserInfoScreen = savedRacesView;
    gScrolly = 120;
    comeAgain();
    screenshot("screenshots/profile_saved_races");
    // The list took over its place when it opened, so this zero must not move it; starting the
    // replay writes 120 back.
    gScrolly = 0;
    // Scrolled by 120, row 2 lies at 127, so without the heading this tap would hit it.
    tap(replay, 150);  // the row that has scrolled under the heading
    tapForRequest(replay, row(1));
    EXPECT_EQ(takeRequest(), "Y01");
    // 120 is two rows: of 100, 95 and 90, the third now stands in the place of the first.
    EXPECT_EQ(gSelectZuvaLevel, 90);
    EXPECT_EQ(gScrolly, 120);
}

}  // namespace
