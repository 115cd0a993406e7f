// Opens the hub or the result of a ride. The tests write the servers' replies, and empty screens stand in for the race
// card and the course.
#pragma once

#include "frame/constants.h"
#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/popups.h"
#include "frame/told.h"
#include "net/requests.h"
#include "platform/log.h"
#include "world/account.h"
#include "zuva/hub.h"
#include "zuva/levels/levels.h"
#include "zuva/race_result.h"

// Each test gets a frame that already holds a logged-in player on level 5 with the usual obstacles
// turned off. Tests then alternate between a tap and answer(), which plays the servers' part.
// Nothing is replied by itself, so a request stays open until a test answers it.
struct AtTheHub : Frame {
    AtTheHub() {
        open(960, 640, game::steps("MainScr"));
        // Static, so that the table outlives the constructor that registers it.
        static constexpr std::array table{scenes::Row{"ZuvaMain", ZuvaMainF::makeScene},
                                          scenes::Row{"ZuvaRaceResult", ZuvaRaceResultF::makeScene},
                                          scenes::Row{"MainScr", scenes::make<Elsewhere>},
                                          scenes::Row{"Ranch", scenes::make<Elsewhere>},
                                          scenes::Row{"Record", scenes::make<Elsewhere>},
                                          scenes::Row{"ZuvaRaceCard", scenes::make<Elsewhere>},
                                          scenes::Row{"PlayGround_HK_SaiTin", scenes::make<Elsewhere>}};
        static constexpr std::array popUps{PubF::PopUp{"", &MsgBoxF::gShowMsgBox, MsgBoxF::Draw_MessageBox},
                                           PubF::PopUp{"", &LoadingBoxF::gShowLoadingBox, LoadingBoxF::DrawLoadingBox}};
        scenes::setTable(table);
        PubF::setPopUps(popUps);
        // Turns a flaw reported by the platform into a failure of the running test, even if no
        // check looks for it.
        platform::onFlaw = [](std::string_view what) { ADD_FAILURE() << what; };
        platform::setClock(platform::now());
        step();
        speak(2);
        PubF::gUserID = 77;
        PubF::gUserName = "Rosalind";
        PubF::gUserZuvaLevel = 5;
        // A day ahead, so that the hub does not ask for a new login in the middle of a test. Tests
        // of that question set it to the present.
        PubF::gRestartTime = platform::now() + std::chrono::days(1);
        // No level is closed with this value; a test of closed levels lowers it.
        ZuvaRaceF::gZuva_OpenRace = 100;
        ZuvaMainF::gFirstLoad = ZuvaMainF::gFirstMainScr = ZuvaMainF::gFBRegisterRemind = false;
    }
    // The language has to be set before the texts are initialised, and the list of levels is read
    // after them.
    static void speak(int language) {
        PubF::gLang = language;
        TxtF::Init_Language();
        ZuvaRaceF::getZuva_RaceList();
    }

    // Eight long frames let a change of scene or box finish before the next check.
    static void settle() { step(8, 100); }
    static void enter(std::string_view scene = "ZuvaMain") {
        LoadingBoxF::GoScene(scene);
        settle();
    }
    static void back() {
        platform::input::pressBack();
        step(2);
        settle();
    }
    static void choose(float x, float y) {
        tap(x, y);
        settle();
    }
    static void start() { choose(580, 480); }
    static void closeMessage() { choose(815, 58); }

    static std::string asked() { return NetProcessF::gNetProcessStart ? NetProcessF::gConnectType : ""; }
    // Needs a running request, because it looks up the one that asked() names.
    static PubF::Fields sent() { return PubF::getData2(NetProcessF::requestSentAs(asked())->write(), PubF::gSep); }

    // Answers the running request. In `fields`, each field ends with "|". Returns the request that the game sends next.
    static std::string answer(std::string_view code, const std::string& fields, const std::string& error = "") {
        using namespace NetProcessF;
        EXPECT_EQ(asked(), code);
        const Request& request = *requestSentAs(code);
        // Tests write "|" for readability, so a field in a test's reply cannot contain that
        // character itself.
        const std::string text = PubF::replaceAll(fields, "|", PubF::gSep);
        // No error leads to done, "E" to refused, and any other text, such as "C", to failed. A
        // request without the matching handler is passed over.
        if (const auto take = error.empty() ? request.done : error == "E" ? request.refused : request.failed)
            take({error, text, PubF::getData2(text, PubF::gSep)});
        // A request that a handler started is taken over as the running one. If there was none,
        // the flag becomes false and asked() returns an empty string.
        gNetProcessStart = std::exchange(gNetProcessStartAgain, false);
        settle();
        return asked();
    }

    // Opens the first level of the page. The servers answer that they have no times for it.
    static void openLevel() {
        choose(170, 160);
        // Answers only what was asked, since times that are still fresh are not requested again.
        if (asked() == "Y09") answer("Y09", "|0|0|N|");
        if (asked() == "F07") answer("F07", "Y|0|N|");
    }
};
