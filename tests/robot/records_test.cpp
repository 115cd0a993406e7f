// Reading the records. The first test saves every page of every view in build/screenshots/records_sheet_N.png.
#include <gtest/gtest.h>

#include "records/views/views.h"
#include "robot/contact_sheet.h"
#include "robot/play.h"

namespace {

// Writes one long robot script that opens the views of the record menu and those linked from them.
// The constructor does all the work, so script and visited are complete as soon as the object
// exists, while the picture files appear only when the script is played.
class Tour {
  public:
    explicit Tour(bool takesShots) : takesShots(takesShots) {
        // The order of the names must be that of the rows in the game's menu, because a row is
        // tapped by its position and not by its text.
        const std::pair<const char*, std::vector<const char*>> menus[] = {
            {"MA_btn_palyer_data",
             {"CoinChamp", "UserG1Champ", "UserG2Champ", "UserChamp", "UserTopTrainerCur", "UserNoofG1",
              "UserFullWin"}},
            {"PT_btn_horse_data", {"HorseChamp", "HorseKing", "HorseTopHorseCur", "HorseRaceSeries"}},
            {"PT_btn_organization", {"GroupG1Champ", "GroupChamp", "GroupTopGroupCur", "GroupNoofG1"}},
            {"RA_btn_bet", {"UserBet", "UserAccBet", "CurBet"}},
            {"RD_btn_Zuva_racing", {"ZuvaChamp", "ZuvaOnlineChamp", "UserZuvaLevel", "ZuvaFriend", "ZuvaRecordTime"}}};
        for (const auto& [button, lists] : menus) {
            script += std::string("tap @") + button + '\n';
            shot();
            for (int entry = 0; const char* list : lists) {
                // Five rows fit on the screen. The drag is made once, before the sixth, and the
                // seventh relies on the menu keeping its position when a view is left.
                if (entry == 5) script += "drag 400 500 400 200\nrun 1000\n";
                // Rows are 88 apart and start at 132, so the fifth lies at 484. After the drag the
                // list stands 138 higher: the sixth row is at 132 + 440 - 138 = 434 and the
                // seventh at 522.
                visit("780 " + std::to_string(132 + 88 * entry - (entry >= 5 ? 138 : 0)), list);
                ++entry;
            }
        }
    }

    // Call it after the script has been played, since it reads the pictures by name. With 20
    // pictures, sheet 1 takes numbers 0 to 15 and sheet 2 takes 16 to 19.
    void leaveSheets() const {
        constexpr int perSheet = 16;
        for (int first = 0; first < shots; first += perSheet) {
            std::vector<std::string> pages;
            for (int i = first; i < std::min(first + perSheet, shots); ++i) pages.push_back(file(i));
            leaveContactSheet(
                pages, 4, BUILD_FOLDER "/screenshots/records_sheet_" + std::to_string(first / perSheet + 1) + ".png");
        }
    }

    std::string script;
    // Counts visits, so a view that is linked from two others counts twice.
    int visited = 0;

  private:
    static std::string file(int number) {
        return BUILD_FOLDER "/screenshots/records_page_" + std::to_string(number) + ".png";
    }
    void shot() {
        if (takesShots) script += "shot " + file(shots++) + '\n';
    }
    // Each visit ends with the back button, so the script stands again on the view it came from
    // and can go on with the next link. An empty name means no link and ends the recursion; links
    // that form a circle would never end it. Any other name must be known to viewNamed, because
    // its result is used unchecked.
    void visit(const std::string& button, std::string_view name) {
        if (name.empty()) return;
        const RecordF::View& view = *RecordF::viewNamed(name);
        const std::string pages = std::to_string(view.pages.size());
        script += "tap " + button + "\nsee @BR_heading_w253\n";
        for (std::size_t page = 1; page <= view.pages.size(); ++page) {
            shot();
            // The page label is check and button in one: with three pages the taps go to 1/3, 2/3
            // and 3/3, and a tap fails if the game shows another page.
            if (pages != "1") script += "tap \"" + std::to_string(page) + '/' + pages + "\" near @PT_btn_Detail\n";
        }
        ++visited;
        visit("@RD_btn_history", view.history);
        visit("@RD_btn_history_cup", view.noofTop);
        visit("@RD_btn_img_magnifier", view.previous);
        script += "tap @PT_backButton2\n";
    }

    bool takesShots;
    int shots = 0;
};

TEST(Records, EveryViewOfTheMenuShowsEveryPage) {
    const Tour tour(true);
    EXPECT_EQ(tour.visited, 43);  // other screens open the other four: two of the world tour, two of the player
    ASSERT_TRUE(play("--practice veteran --scene Record", tour.script + "back\nwait MainScr\n"));
    tour.leaveSheets();
}

TEST(Records, TheWordsFitInChineseAndJapanese) {
    // No pictures are needed here, because a flaw that the game reports, such as a missing glyph,
    // makes the play itself fail.
    for (const std::string language : {"1", "5"})
        EXPECT_TRUE(play("--practice settled --scene Record --language " + language, Tour(false).script));
}

TEST(Records, ALongListLoadsMoreAndAFreshOneAsksForNothing) {
    // The second visit happens while requests are lost, so Robin can appear only from what the
    // game kept of the first.
    EXPECT_TRUE(play("--practice settled --scene Record", R"(
        tap @RD_btn_img_magnifier near "GI Championship"
        see "Robin"
        drag 500 540 500 150
        drag 500 540 500 150
        drag 500 540 500 150
        run 1000
        shot records_continue
        tap $Record_PressReload
        see "26"
        back

        lose requests
        tap @RD_btn_img_magnifier near "GI Championship"
        see "Robin"
    )"));
}

TEST(Records, AFirstPageThatWasLostCanBeAskedForAgain) {
    // Declining the repeat leaves a view without rows, which must still offer the reload.
    EXPECT_TRUE(play("--practice settled --scene Record", R"(
        lose requests
        tap @RD_btn_img_magnifier near "GI Championship"
        tap @PT_btn_no
        lose nothing
        tap $Record_PressReload
        see "Robin"
    )"));
}

TEST(Records, ALevelsRecordIsReplayedAndTheListComesBackAtThatLevel) {
    // The fourth replay button belongs to level 4. After the way back, the missing 3 shows that
    // the list does not simply start at its top again.
    EXPECT_TRUE(play("--practice settled --scene Record", R"(
        tap @RD_btn_Zuva_racing
        tap @RD_btn_img_magnifier #5
        tap @PT_btn_replay #4
        wait ZuvaRaceCard
        back
        wait Record
        see "4" near "Lv"
        gone "3"
        shot records_after_replay
    )"));
}

}  // namespace
