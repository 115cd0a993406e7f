// The real game on its title screen, with a practice server of its own.
#pragma once

#include <chrono>
#include <filesystem>
#include <thread>

#include "account/login.h"
#include "frame/build_config.h"
#include "frame/dates.h"
#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/saved_data.h"
#include "frame/scenes.h"
#include "players.h"
#include "running_server.h"

// Tests that need a server call serve() first and start() second, then drive the game by taps at
// fixed screen positions and read its globals.
struct AtTheTitle : Frame {
    AtTheTitle() { practice::skipTutorial = true; }
    // The folder's name depends only on the process, so a saved account left here would greet the
    // next test of the same run.
    ~AtTheTitle() override { std::filesystem::remove_all(device); }

    void serve(std::vector<std::string> faults = {}, const std::string& home = {}) {
        // The old server is gone before its successor starts. Passing the same home again brings
        // the known players back, while an empty one starts a world without them.
        server.reset();
        practice::Options options;
        options.home = home;
        for (const std::string& fault : faults) practice::readFault(fault, options.faults.emplace_back());
        server = std::make_unique<practice::RunningServer>(options);
        ASSERT_NE(server->portBase(), 0);
        useServer();
    }
    void useServer() {
        LangF::gSysIPAddress = "127.0.0.1";
        LangF::gDefaultStartPort = server->portBase();
        LangF::gDefaultEndPort = server->portBase() + 9;
    }

    void start(const char* deviceLanguage = "en_GB.UTF-8") {
        // A video or audio driver chosen in the environment is kept (0), but the language is
        // replaced (1).
        setenv("SDL_VIDEODRIVER", "offscreen", 0);
        setenv("SDL_AUDIODRIVER", "dummy", 0);
        setenv("LANG", deviceLanguage, 1);
        unsetenv("LANGUAGE");
        platform::setClock(platform::now());  // from here on the clock only advances with the frames
        platform::setDataFolder(device);
        platform::AppOptions options;
        options.hidden = true;
        ASSERT_TRUE(platform::openApp(options, game::steps()));
        step(3);
    }

    // Runs frames until the server has answered and a new scene has been loaded.
    static void wait() {
        // At least one frame runs before the first look, so a request begun by the last tap is
        // seen. The real sleep gives the server's thread time, because the game's clock is not
        // real time.
        for (int frames = 0; frames < 3000; ++frames) {
            step(1, 20);
            if (!NetProcessF::gNetProcessStart && !LoadingBoxF::gShowLoadingBox) return;
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        // This ends wait() but not the test, which goes on to its next expectation.
        FAIL() << "still waiting for " << NetProcessF::gConnectType;
    }
    static void settle() { step(6, 100); }  // boxes slide in

    static void answer(float x) {
        settle();
        EXPECT_TRUE(MsgBoxF::gShowMsgBox);
        tap(x, 510);
    }
    static constexpr float yes = 540;
    static constexpr float no = 670;
    static void closeMessage() {
        settle();
        EXPECT_TRUE(MsgBoxF::gShowMsgBox);
        tap(815, 58);
    }
    static void closeDailyGift() {  // opened by the first login of the day
        closeMessage();
        tap(815, 58);
        wait();
    }
    // The text is looked up at the time of the call, so it follows the language the game has then.
    static bool asks(std::string_view message, std::string_view field = {}) {
        return MsgBoxF::gShowMsgBox && MsgBoxF::gMessage == TxtF::getMsg(message, field);
    }

    static void tapTitle() { tap(480, 460); }
    static void write(float x, float y, std::string_view text) {
        tap(x, y);
        // Typing replaces the selected text. An empty text types nothing and leaves the old one
        // selected.
        platform::input::edit(platform::input::EditKey::selectAll);
        platform::input::type(text);
        step(2);
    }
    static void chooseEnglish() {
        settle();
        tap(480, 206);
        answer(yes);
        settle();
    }
    static void confirmName(std::string_view name) {
        write(500, 190, name);
        tap(670, 278);
    }
    void becomePlayer(std::string_view name) {
        tapTitle();
        chooseEnglish();
        confirmName(name);
        answer(yes);
        wait();
    }

    std::string device = testing::TempDir() + "/device" + std::to_string(::getpid());
    std::unique_ptr<practice::RunningServer> server;
};
