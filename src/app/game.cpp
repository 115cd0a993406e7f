/*
 * Connects the screens, pop-ups and request families to the frame loop. steps() hands the tables
 * and a few callbacks to the scene, pop-up, settings and network code, registers the requests and
 * returns the functions for the platform to call at the start and in the frames. Later, control
 * comes back through these hooks: raceOnScreen and mustStay answer questions about the moment, and
 * the tables of reset functions clear the lists at a login and the player's data when he leaves.
 * Both answers rest on the scene that is being loaded, if there is one, so a race counts from the
 * start of its loading.
 */
#include "app/game.h"

#include <array>
#include <mutex>
#include <string>

#include "account/account_requests.h"
#include "account/login.h"
#include "account/login_reply.h"
#include "account/login_requests.h"
#include "account/save_watch.h"
#include "account/social_login.h"
#include "boxes/adverts.h"
#include "boxes/bag.h"
#include "boxes/buy_item.h"
#include "boxes/input_code.h"
#include "boxes/shop.h"
#include "breeding/farm.h"
#include "breeding/farm_requests.h"
#include "breeding/pedigree_book.h"
#include "frame/device_setup.h"
#include "frame/grid.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "frame/sound.h"
#include "frame/textures.h"
#include "net/race_link.h"
#include "net/requests.h"
#include "race/calendar/all_rankings.h"
#include "race/calendar/coin_championship.h"
#include "race/calendar/events_requests.h"
#include "race/calendar/king_entry.h"
#include "race/calendar/king_score.h"
#include "race/calendar/race_list.h"
#include "race/calendar/series.h"
#include "race/calendar/tournament_requests.h"
#include "race/card/bets.h"
#include "race/card/card.h"
#include "race/card/card_requests.h"
#include "race/card/open_card.h"
#include "race/card/result.h"
#include "race/online/messages.h"
#include "race/scene/control_mode.h"
#include "race/scene/race_scene.h"
#include "ranch/buy_horse.h"
#include "ranch/buying_requests.h"
#include "ranch/contest.h"
#include "ranch/ranch.h"
#include "ranch/ranch_requests.h"
#include "records/lists.h"
#include "records/records.h"
#include "settings/settings.h"
#include "social/chat.h"
#include "social/club/club.h"
#include "social/friends.h"
#include "social/gifts.h"
#include "social/mail.h"
#include "social/profile/profile.h"
#include "social/requests.h"
#include "stable/stable.h"
#include "stable/watch.h"
#include "training/run.h"
#include "training/training_requests.h"
#include "world/account.h"
#include "world/horse_requests.h"
#include "world/horses.h"
#include "world/player_record.h"
#include "world/race_events.h"
#include "world/race_reminder.h"
#include "world/world_tour.h"
#include "zuva/horse_picker.h"
#include "zuva/hub.h"
#include "zuva/race_card.h"
#include "zuva/race_result.h"
#include "zuva/requests.h"

namespace game {
namespace {

// The tables keep one row to a line.
// clang-format off

constexpr std::array sceneTable{
    scenes::Row{"Breed", BreedF::makeScene},
    scenes::Row{"LoginScr", LoginScrF::makeScene},
    scenes::Row{"MainScr", MainScrF::makeScene, true},
    scenes::Row{"RaceCard", RaceCardF::makeScene},
    scenes::Row{MainF::kShaTinScene, MainF::makeScene, true},
    scenes::Row{MainF::kHappyValleyScene, MainF::makeScene, true},
    scenes::Row{"RaceList", RaceListF::makeScene},
    scenes::Row{"CoinChamp", CoinChampF::makeScene},
    scenes::Row{"RaceResult", RaceResultF::makeScene},
    scenes::Row{"BuyHorse", BuyHorseF::makeScene, true},
    scenes::Row{"Ranch", RanchF::makeScene},
    scenes::Row{"Record", RecordF::makeScene},
    scenes::Row{"Friend", FriendF::makeScene},
    scenes::Row{"Mail", MailF::makeScene},
    scenes::Row{"Gift", GiftF::makeScene},
    scenes::Row{"Setting", SettingF::makeScene},
    scenes::Row{"UserInfo", UserInfoF::makeScene},
    scenes::Row{"UserGroup", UserGroupF::makeScene},
    scenes::Row{"ZuvaMain", ZuvaMainF::makeScene},
    scenes::Row{"ZuvaRaceCard", ZuvaRaceCardF::makeScene},
    scenes::Row{"ZuvaRaceResult", ZuvaRaceResultF::makeScene},
};

// In the order of drawing: what comes later lies on top. Boxes with a name are on the stack of pop-ups, of which only
// the top one is drawn.
constexpr std::array popUpTable{
    PubF::PopUp{"Chat", &ChatF::gShowChat, ChatF::Draw_Chat},
    PubF::PopUp{"RunReady", &RunReadyF::gShowRunReady, RunReadyF::Draw_RunReady},
    PubF::PopUp{"BreedInfo", &BreedInfoF::gShowBreedInfo, BreedInfoF::Draw_BreedInfo},
    PubF::PopUp{"Series", &RaceSeriesF::gShowSeries, RaceSeriesF::Draw_Series},
    PubF::PopUp{"", &InputCodeF::gShowInputCode, InputCodeF::Draw_InputCode},
    PubF::PopUp{"AdvView", &AdvViewF::gShowAdvView, AdvViewF::Draw_AdvView},
    PubF::PopUp{"ControlMode", &ControlModeF::gShowControlMode, ControlModeF::Draw_ControlMode},
    PubF::PopUp{"ItemList", &ItemListF::gShowItemList, ItemListF::Draw_ItemList},
    PubF::PopUp{"BuyItem", &BuyItemF::gShowBuyItem, BuyItemF::Draw_BuyItem},
    PubF::PopUp{"KingRegister", &KingRegisterF::gShowKingRegister, KingRegisterF::Draw_KingRegister},
    PubF::PopUp{"KingScore", &KingScoreF::gShowKingScore, KingScoreF::Draw_KingScore},
    PubF::PopUp{"HorseList", &HorseListF::gShowHorseList, HorseListF::Draw_HorseList},
    PubF::PopUp{"NewShop", &NewShopF::gShowNewShop, NewShopF::Draw_NewShop},
    PubF::PopUp{"AllRanking", &AllRankingF::gShowAllRanking, AllRankingF::Draw_AllRanking},
    PubF::PopUp{"", &MsgBoxF::gShowInputBox, MsgBoxF::Draw_InputBox},
    PubF::PopUp{"", nullptr, SaveDataF::watchSaving},
    PubF::PopUp{"", &MsgBoxF::gShowMsgBox, MsgBoxF::Draw_MessageBox},
    PubF::PopUp{"", nullptr, NetProcessF::NetProcess},
    PubF::PopUp{"", nullptr, ONetProcessF::ONetProcess},
    PubF::PopUp{"", &LoadingBoxF::gShowLoadingBox, LoadingBoxF::DrawLoadingBox},
};

// What starts anew at a login. It is called after the whole reply has been read, because the list of friends then fills
// its first row with the player's new values.
constexpr void (*listTable[])() = {
    FriendF::forgetFriends,
    RanchF::forgetRanch,
    BreedF::forgetFarm,
    MainScrF::ClearHorseInfo,
    PubF::forgetLists,
    RecordF::noticeWhoLoggedIn,
    RunReadyF::remindAgain,
    UserGroupF::forgetClub,
};

// What is dropped when the player leaves, so that the next one starts clean.
constexpr void (*forgetTable[])() = {
    ONetProcessF::leaveRace,
    AdmobF::Admob_HideBanner,
    UserInfoF::forgetPasswords,
    PubF::forgetLists,
    PubF::forgetRecord,
    MainScrF::ClearHorseInfo,
    MainScrF::forgetStable,
    MainScrF::forgetTraining,
    RanchF::forgetRanch,
    BuyHorseF::forgetBuying,
    BreedF::forgetFarm,
    RaceCardF::forgetCard,
    RaceListF::forgetEvents,
    RaceF::forgetWorldTour,
    CoinChampF::forgetCoinChampionship,
    AllRankingF::forgetAllRankings,
    RecordF::forgetRaceEvents,
    RecordF::forgetRecordLists,
    ZuvaMainF::forgetLevels,
    FriendF::forgetFriends,
    UserGroupF::forgetClub,
    ChatF::forgetChat,
    MailF::forgetMail,
    GiftF::forgetGifts,
};

// A row for each family of requests.
constexpr void (*requestTable[])() = {
    NetProcessF::addLoginRequests,
    NetProcessF::addAccountRequests,
    NetProcessF::addHorseRequests,
    NetProcessF::addFarmRequests,
    NetProcessF::addPedigreeRequests,
    NetProcessF::addTrainingRequests,
    NetProcessF::addRanchRequests,
    NetProcessF::addBuyingRequests,
    NetProcessF::addContestRequest,
    NetProcessF::addRaceCardRequests,
    NetProcessF::addEventsRequests,
    NetProcessF::addRaceEntryRequests,
    NetProcessF::addRaceEventRequests,
    NetProcessF::addTournamentRequests,
    NetProcessF::addBetRequests,
    NetProcessF::addWatchRequests,
    NetProcessF::addRecordRequests,
    NetProcessF::addFriendRequests,
    NetProcessF::addChatRequests,
    NetProcessF::addMailRequests,
    NetProcessF::addGiftRequests,
    NetProcessF::addProfileRequests,
    NetProcessF::addClubRequests,
    NetProcessF::addClubBoardRequests,
    NetProcessF::addClubChampionshipRequests,
    NetProcessF::addRaceResultRequests,
    NetProcessF::addZuvaLevelRequests,
    NetProcessF::addZuvaHeartRequests,
    NetProcessF::addZuvaRecordRequests,
    NetProcessF::addZuvaFriendRequests,
    NetProcessF::addZuvaChampionshipRequests,
};

// clang-format on

std::string sceneAhead() {  // the scene on show, or the one that is about to replace it
    // The last entry is the destination: if the list holds "RaceCard" and then kShaTinScene, the
    // answer is already kShaTinScene. An empty list gives an empty text, which equals none of the
    // names compared below.
    const auto& way = LoadingBoxF::gLoadingSceneArr;
    return way.empty() ? "" : way.back();
}

bool raceOnScreen() {
    // Both race courses have to be named here. SaveDataF::watchSaving asks this through
    // NetProcessF::raceOnScreen and holds its warning back during a race, so a course that is
    // missing here would let the message appear in the middle of one.
    return sceneAhead() == MainF::kShaTinScene || sceneAhead() == MainF::kHappyValleyScene;
}

// Whether the player must not be sent to the title just now. The tutorial could not be continued after that, and a race
// lasts from the call to the race server until the player leaves its result.
bool mustStay() {
    // The last three conditions follow each other through a race and leave no gap: joinsRace
    // covers the time before the course is loaded, raceOnScreen the race itself, and the scene
    // name the result. On the result screen, for example, raceOnScreen is already false, but the
    // player still has to stay.
    return PubF::gNewUser != 0 || ONetProcessF::joinsRace() || raceOnScreen() || sceneAhead() == "RaceResult";
}

}  // namespace

// What stands outside the lambdas runs at once, while main prepares the argument for
// platform::openApp, so the hooks are in place before that call begins. Work that needs the opened
// app, such as loading textures, belongs in steps.start.
platform::AppSteps steps(std::string_view firstScene) {
    // The tables have static storage, so a pointer or view of them stays valid after this function
    // has returned.
    scenes::setTable(sceneTable);
    PubF::setPopUps(popUpTable);
    SettingF::forgetPlayer = forgetTable;
    NetProcessF::startLists = listTable;
    NetProcessF::raceOnScreen = raceOnScreen;
    NetProcessF::mustStay = mustStay;
    static std::once_flag once;
    // A second call of steps() only assigns the same hooks again, but the requests must not be
    // added twice. If one of the functions throws, the flag stays unset and the next call starts
    // again with the first row.
    std::call_once(once, [] {
        for (void (*const add)() : requestTable) add();
    });
    RunReadyF::openRaceCard = RaceCardF::openRaceCard;
    // Without this listener, gRewardStatus would stay at rewardShowing after a film, and
    // takeReward would not report a reward.
    platform::adverts::listener = New_AdMobAndroidEventListener;
    platform::AppSteps steps;
    // The name is copied into a string that the lambda owns. A string_view could point to a text
    // that is gone by the time the platform calls start, for example when the caller passed a
    // temporary string.
    steps.start = [first = std::string(firstScene)] {
        PubF::PlatformSetup();
        PubF::LoadPublicTexture();
        SoundF::Prepare_PubSound();
        // The first scene comes last, so that the shared textures and sounds are there when it is
        // made.
        scenes::load(first);
    };
    steps.update = [] {
        PubF::fitScreen(platform::screenSize());  // a window may change its size
        // One call takes one step. After a screen has set initWanted, the next frame starts the
        // initialising, and the login itself follows in a later frame, once OnInitComplete has set
        // loginWanted.
        NewFBF::Update();
        scenes::update();
    };
    steps.gui = scenes::gui;
    steps.background = scenes::background;
    return steps;
}

}  // namespace game
