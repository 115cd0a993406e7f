// The clocks of the player's device and of the servers show different times. The screens must show the device's time.
#include <gtest/gtest.h>

#include "robot/play.h"

namespace {

const std::string onTheLastDayOfTheWeek = "--practice veteran --ahead 8 --at '2026/05/03 09:05:00' ";

TEST(Abroad, ChatAndEventsShowTheDevicesTime) {
    EXPECT_TRUE(play(onTheLastDayOfTheWeek, R"(
        tap @CH_btn_chat_room
        tap $Chat_Enter near "The Grandstand"
        see "05/03 08:58"
        shot abroad_1_chat
        back
        tap @MA_btn_notice
        tap $News_Events
        tap $News_Events2
        drag 400 500 400 250
        see "05/03 19:57"
        shot abroad_2_events
        back
        tap @NE_notice_btn_3
        wait UserGroup
        tap @UG_btn_chat_room
        see "05/03 08:58"
        back
        tap @UG_btn_civil_war_opposition
        see "2026/05/03 19:57"
        shot abroad_3_clashes
    )"));
}

TEST(Abroad, TheWeeksRacesAreMarkedUntilTheServersWeekEnds) {
    EXPECT_TRUE(play(onTheLastDayOfTheWeek + "--scene RaceList", "see @PT_Horse_icon"));
}

}  // namespace
