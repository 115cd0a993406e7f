// An owner looks round the stable: the pages of a horse, the list of all horses, the events.
#include <gtest/gtest.h>

#include "robot/play.h"

namespace {

// Walks through the stable with a script of taps, drags and expected words, run by play on a
// practice account. The first walk goes from the pages of one horse to the sorted list and on to
// the notice board with its events, and takes pictures on the way. Each step starts where the one
// before it ended, so moving or dropping a line changes what the later ones find. The second walk
// repeats the taps in several languages.
TEST(StableWalk, AVeteranLooksAtHisHorsesAndTheEvents) {
    // The distance heading is tapped twice to turn its order round: horses that run up to 2400
    // come to the top, and 1200 is no longer in view.
    EXPECT_TRUE(play("--practice veteran", R"(
        see "Upland Riddle"
        see "1000-1400"
        shot stable_1_profile
        tap @UG_btn_edit
        run 700
        shot stable_1_comment
        back
        drag 200 480 200 100
        see $Horse_Mother
        shot stable_1_abilities
        tap @MA_btn_help
        see $TrainTips_RMPos
        run 600
        shot stable_1_alignment
        back
        tap 162 540
        see $Horse_WinAmount
        shot stable_1_record
        tap 270 540
        see "8" near @PT_tag_A
        shot stable_1_trophies
        tap @MA_memu_table_btn_P1
        run 400
        gone @PT_tag_A

        tap @MA_menu_show_btn
        tap $Horse_ShortDistance
        tap $Horse_ShortDistance
        see "2400"
        gone "1200"
        tap "Silent Lantern"
        shot stable_2_stayers_first
        tap @MA_memu_table_btn_P1_blank
        see $Horse_Weight
        shot stable_2_page_2
        tap @MA_memu_table_btn_P1_blank
        see $Training_LongTime
        shot stable_2_page_3
        tap @MA_memu_table_btn_1
        see $RaceList_CurRecord
        shot stable_2_races
        tap @MA_menu_show_close_btn
        see "Silent Lantern"
        tap @MA_memu_table_btn_P1
        tap 54 540
        see "2400"

        tap @MA_btn_notice
        shot stable_3_news
        tap $News_Events
        see $News_Events_DoubleItem
        tap $News_Events2
        drag 300 520 300 230
        see "Race Schedule [C] on"
        shot stable_3_missions
        back
        see $News_Bag
        tap 815 58
        gone $News_Bag

        skip to 20:10:00
        see $News_Events2
    )"));
}

// The script expects no words, since they differ with the language; its taps lead through the
// pages. Each language is a run of its own, and its number is added to a failure.
TEST(StableWalk, EveryPageFitsInEveryLanguage) {
    for (const std::string language : {"1", "2", "3", "5"}) {
        EXPECT_TRUE(play("--practice veteran --language " + language, R"(
            tap 162 540
            tap 270 540
            tap @MA_menu_show_btn
            tap @MA_memu_table_btn_P1_blank
            tap @MA_memu_table_btn_P1_blank
            tap @MA_memu_table_btn_P2
            tap @MA_memu_table_btn_P3
            tap @MA_memu_table_btn_1
            tap @MA_btn_notice
            tap $News_Events
            tap $News_Events2
            drag 300 520 300 230
            drag 300 520 300 230
        )")) << language;
    }
}

}  // namespace
