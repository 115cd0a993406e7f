// Which screens call the player to a race, and what becomes of the pop-ups that are open then.
#include "boxes/adverts.h"
#include "boxes/bag.h"
#include "boxes/buy_item.h"
#include "boxes/shop.h"
#include "breeding/pedigree.h"
#include "breeding/pedigree_book.h"
#include "frame/frame_fixture.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "net/replies.h"
#include "race/calendar/all_rankings.h"
#include "race/calendar/king_entry.h"
#include "race/calendar/king_score.h"
#include "race/calendar/series.h"
#include "social/chat_rooms.h"
#include "world/events.h"
#include "world/meeting_clock.h"
#include "world/race_calendar.h"
#include "world/race_reminder.h"
#include "world/top_bar.h"
#include "zuva/horse_picker.h"

namespace {

using Reminder = Frame;

// A race is made due before each scene is loaded, and RunReadyF::gShowRunReady then tells whether
// that scene called the player. The last loop checks the way through a race card, which puts an
// open reminder away for a time.
TEST_F(Reminder, ComesOnEveryScreenButTheTitleAndThoseOfARace) {
    open(960, 640, game::steps());
    step();
    const auto remindsOn = [](const std::string& scene) {
        // Cleared first, so that a reminder raised by the scene before does not count for this
        // one.
        RunReadyF::gShowRunReady = false;
        ++RaceF::gRAICount;  // the game reminds the player of each race only once
        RaceF::gRaceCurRegisterHORNo = 1;
        PubF::gRaceRemindSec = 30;
        scenes::load(scene);
        scenes::update();
        // If the update led on to another scene, the result would describe that one instead.
        EXPECT_EQ(scenes::current(), scene);
        return RunReadyF::gShowRunReady;
    };
    for (const char* scene : {"Setting", "Ranch", "Record", "Mail", "MainScr", "Gift", "ZuvaMain", "Breed", "BuyHorse",
                              "CoinChamp", "Friend", "UserGroup", "UserInfo", "RaceList"})
        EXPECT_TRUE(remindsOn(scene)) << scene;
    for (const char* scene : {"LoginScr", "RaceCard", "RaceResult", "ZuvaRaceCard", "ZuvaRaceResult"})
        EXPECT_FALSE(remindsOn(scene)) << scene;

    for (const char* card : {"RaceCard", "ZuvaRaceCard"}) {
        // This leaves the reminder open on Setting. The card must hide it, and Setting must show
        // it again although gRAICount has not moved since.
        ASSERT_TRUE(remindsOn("Setting"));
        scenes::load(card);
        scenes::update();
        EXPECT_FALSE(RunReadyF::gShowRunReady) << "it opened on the way to " << card;
        scenes::load("Setting");
        scenes::update();
        EXPECT_TRUE(RunReadyF::gShowRunReady) << "back from " << card;
    }
}

TEST_F(Reminder, KeepsPopUpsOpenUnlessThePlayerGoesToTheRace) {
    using Names = std::vector<std::string>;
    // The names stand in the order in which the pop-ups are opened, because the whole list is
    // compared with the stack.
    const std::pair<Names, void (*)()> cases[] = {
        {{"Chat"}, ChatF::showRooms},
        {{"BreedInfo"}, [] { BreedInfoF::Start_BreedInfo(BreedInfoF::fromRanch, 7, "Kestrel", 0, ""); }},
        {{"Series"}, [] { RaceSeriesF::Start_Series(1); }},
        {{"AdvView"}, [] { AdvViewF::Start_AdvView(AdvViewF::forGift); }},
        {{"ItemList", "BuyItem", "NewShop"},
         [] {
             ItemListF::Start_ItemList();
             BuyItemF::Start_BuyItem(1);
             NewShopF::Start_NewShop();
         }},
        {{"KingRegister"}, KingRegisterF::Start_KingRegister},
        {{"KingScore"}, KingScoreF::Start_KingScore},
        {{"HorseList"}, [] { HorseListF::Start_HorseList(HorseListF::forOnlineRace); }},
        {{"AllRanking"}, AllRankingF::showPositions},
    };
    open(960, 640, game::steps("MainScr"));
    // The table is left with one scene, and its MainScr is an Elsewhere.
    static constexpr std::array table{scenes::Row{"MainScr", scenes::make<Elsewhere>}};
    scenes::setTable(table);
    step();
    RaceF::getRaceList();
    NetProcessF::gNetStartWaitTime = 1'000'000'000;  // keeps requests from being sent
    // The new pedigree gets number 7, the one that the BreedInfo case asks for.
    BreedInfoF::gBreedInfo_HHCNo[BreedInfoF::gPedigrees.append()] = 7;
    PubF::gAdvGift = "1~1~1~1~1~1~1~1~1~1~1~1~1~1~1~";

    // The first entry is left out, so an empty result means that no pop-up lies above it.
    const auto onStack = [] { return Names(PubF::gDisplayBoxArr.begin() + 1, PubF::gDisplayBoxArr.end()); };
    // Raising gRAICount makes this a new race, so a second call within one case reminds the player
    // again.
    const auto remindAndTap = [](float x, float y) {
        ++RaceF::gRAICount;
        RaceF::gRaceCurRegisterHORNo = 1;
        PubF::gRaceRemindSec = 30;
        RunReadyF::Check_RunReady();
        step(5, 100);
        tap(x, y);
        step(3);
    };
    for (const auto& [names, openThem] : cases) {
        SCOPED_TRACE(names.front());
        openThem();
        step(2);
        // A tap here leaves the race alone, and the stack must come out as it went in.
        remindAndTap(670, 80);
        EXPECT_EQ(onStack(), names);

        // The same pop-ups are still open. This tap goes to the race: it sends for R02 and clears
        // the stack.
        remindAndTap(430, 255);
        EXPECT_EQ(pending(), "R02");
        EXPECT_EQ(onStack(), Names{});
        // Ends the request by hand, as no answer will come, so that the next case starts with
        // nothing pending.
        NetProcessF::gNetProcessStart = false;
        step();
        EXPECT_FALSE(PubF::gSystemProcessing);
    }

    AdvViewF::Start_AdvView(AdvViewF::forGift);
    New_ResultLogger::gRewardStatus = New_ResultLogger::rewardEarned;
    remindAndTap(430, 255);
    // R02 comes first here too. Only when it is out of the way can the reward's own request show
    // up as pending.
    NetProcessF::gNetProcessStart = false;
    step();
    EXPECT_EQ(pending(), "U08") << "a film that was watched is paid for all the same";
}

}  // namespace
