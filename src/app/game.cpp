#include "app/game.h"

#include <array>
#include <string>

#include "account/login.h"
#include "account/login_requests.h"
#include "frame/device_setup.h"
#include "frame/grid.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "frame/session.h"
#include "frame/sound.h"
#include "frame/textures.h"
#include "net/requests.h"
#include "race/online/messages.h"
#include "settings/settings.h"
#include "stable/stable.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horse_requests.h"
#include "world/horses.h"
#include "world/mail_store.h"
#include "world/race_events.h"
#include "world/race_reminder.h"
#include "world/records_entry.h"
#include "zuva/hub.h"
#include "zuva/level_requests.h"

namespace game {
namespace {

constexpr std::array sceneTable{
    scenes::Row{"LoginScr", LoginScrF::makeScene},
    scenes::Row{"MainScr", MainScrF::makeScene, true},
    scenes::Row{"Setting", SettingF::makeScene},
    scenes::Row{"ZuvaMain", ZuvaMainF::makeScene},
};

// In the order of drawing: what comes later lies on top. Rows without a name are drawn whenever they are shown.
constexpr std::array popUpTable{
    PubF::PopUp{"RunReady", &RunReadyF::gShowRunReady, RunReadyF::Draw_RunReady},
    PubF::PopUp{"", &MsgBoxF::gShowInputBox, MsgBoxF::Draw_InputBox},
    PubF::PopUp{"", &MsgBoxF::gShowMsgBox, MsgBoxF::Draw_MessageBox},
    PubF::PopUp{"", nullptr, NetProcessF::NetProcess},
    PubF::PopUp{"", nullptr, ONetProcessF::ONetProcess},
    PubF::PopUp{"", &LoadingBoxF::gShowLoadingBox, LoadingBoxF::DrawLoadingBox},
};

// What is dropped when the player leaves, so that the next one starts clean.
constexpr void (*forgetTable[])() = {
    MainScrF::ClearHorseInfo,
    [] { MainScrF::gMainScreen = 0; },
    PubF::forgetLists,
    MailF::ClearMailSystem,
    RecordF::InitRaceEvents,
    ZuvaMainF::forgetLevels,
    [] { PubF::gEventRacCount = 0; },
    [] { RecordF::gBackFirst = false; },
};

}  // namespace

platform::AppSteps steps(std::string_view firstScene) {
    scenes::setTable(sceneTable);
    PubF::setPopUps(popUpTable);
    SettingF::forgetPlayer = forgetTable;
    NetProcessF::addLoginRequests();
    NetProcessF::addHorseRequests();
    NetProcessF::addZuvaLevelRequests();
    platform::AppSteps steps;
    steps.start = [first = std::string(firstScene)] {
        PubF::PlatformSetup();
        PubF::LoadPublicTexture();
        SoundF::Prepare_PubSound();
        scenes::load(first);
    };
    steps.update = [] {
        PubF::fitScreen(platform::screenSize());  // a window may change its size
        scenes::update();
    };
    steps.gui = scenes::gui;
    steps.background = scenes::background;
    return steps;
}

}  // namespace game
