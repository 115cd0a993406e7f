// A second player gets the device of the first.
#include <regex>
#include <sstream>

#include "robot/play.h"
#include "world.h"

namespace {

// Walks from the stable through every screen that keeps something of the player, and does `look` at each. Some screens
// greet a beginner with a hint, which `closeHint` closes.
std::string everywhere(const std::string& look, const std::string& closeHint) {
    std::string walk = "LOOK";
    for (const char* door : {"@MA_btn_race", "@MA_btn_cup", "@RH_btn_buy_horse"})
        walk += std::string("tap ") + door + "\nLOOK back\nwait MainScr\n";
    walk += R"(
        tap @MA_btn_palyer_data
        HINT
        LOOK tap @PT_backButton2
        tap @MA_btn_room
        LOOK tap @RH_btn_mating
        LOOK back
        back
        tap @CH_btn_chat_room
        LOOK tap $Chat_Enter near "The Grandstand"
        LOOK tap field
        type Not sent yet
        back
        tap @MA_btn_notice
    )";
    for (const char* door : {"$News_Friend\nHINT", "@NE_notice_btn_3", "$News_Mail", "$News_Gift"})
        walk += std::string("tap ") + door + "\nLOOK tap @PT_backButton2\nwait MainScr\n";
    walk += R"(
        back
        tap @PT_backButton2
    )";
    walk = std::regex_replace(walk, std::regex("HINT"), closeHint);
    return std::regex_replace(walk, std::regex("LOOK *"), "run 1000\n" + look + '\n');
}

// What the robot's command "texts" has written, without the clocks.
std::string wordsSeen(const Played& played) {
    const std::regex told("[ 0-9]{4} [ 0-9]{3}  (.*)"), clock("[0-9]+:[0-9:]+");
    std::istringstream lines(played.said);
    std::string words;
    std::smatch match;
    for (std::string line; std::getline(lines, line);)
        if (std::regex_match(line, match, told)) words += std::regex_replace(match[1].str(), clock, "") + '\n';
    return words;
}

TEST(SecondAccount, SeesWhatItWouldSeeOnANewDevice) {
    const SharedWorld world;
    ASSERT_TRUE(world.play("Boris", "--practice settled", ""));
    const practice::Player boris = *practice::World(world.home + "/world").playerNamed("Boris");
    const std::string borisRecovers = R"(
        skip to 19:10:00
        tap @LC_btn_data_input
        tap @LG_select_language_eng
        tap @PT_btn_yes
        tap field #1
        type )" + std::to_string(boris.id) +
                                      R"(
        tap field #2
        type )" + boris.password + R"(
        tap @PT_btn_yes
    )";
    const std::string annikaPlaysAndLeaves = everywhere("", "") + R"(
        tap @PT_btn_no
        tap @PT_btn_setting
        tap $Setting_Graphic
        back
        back
        wait LoginScr
    )";
    const std::string twin = world.home + "/twin";
    std::filesystem::create_directory(twin);
    for (const char* kept : {"/world", "/clock"})
        std::filesystem::copy(world.home + kept, twin + kept, std::filesystem::copy_options::recursive);

    // Only at the first login after its start, the game leads on from the map to the stable, and asks whether to link
    // the account.
    const std::string onToTheStable = "wait ZuvaMain\ntap 350 310\n", noLink = "tap @PT_btn_no\n";
    const std::string atTheMap = "run 1000\ntexts";
    const std::string borisLooksAround = R"(
        wait MainScr
        see $News_Events1
        back
        back
        skip to 19:11:00
    )" + everywhere("texts", "run 1000\nback");
    const std::string sheGivesWay = "see $Setting_Reset\ntap @PT_btn_yes\n";
    const Played handedOn =
        world.play("Annika", "--practice veteran",
                   annikaPlaysAndLeaves + borisRecovers + sheGivesWay + onToTheStable + borisLooksAround + atTheMap);
    ASSERT_TRUE(handedOn);
    ASSERT_TRUE(play("--home " + twin + " --name Annika --practice veteran", annikaPlaysAndLeaves));
    const Played newDevice =
        play("--home " + twin + " --name Shop --practice new", borisRecovers + borisLooksAround + noLink + atTheMap);
    ASSERT_TRUE(newDevice);
    EXPECT_NE(wordsSeen(newDevice).find("Boris"), std::string::npos);
    EXPECT_EQ(wordsSeen(handedOn), wordsSeen(newDevice));
}

}  // namespace
