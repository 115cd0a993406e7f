// Opens the profile's screen, without a server.
#pragma once

#include "account/account_requests.h"
#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/saved_data.h"
#include "frame/scenes.h"
#include "social/profile/profile.h"
#include "world/account.h"

using namespace PubF;
using namespace UserInfoF;

struct Profile : Frame {
    Profile() {
        platform::setClock(platform::now());  // from now on, the clock advances with the frames
        gUserSetPassword = 1;
        gCoin = 20;
    }

    void start() {
        open(960, 640, game::steps("UserInfo"));
        SaveDataF::CheckNewSave();
        LoadingBoxF::gLoadingSceneArr = {"LoginScr", "ZuvaMain", "UserInfo"};
        step(3);
    }
    static void comeAgain() {
        scenes::load("UserInfo");
        step(4);
    }
    static void back() {
        step(6, 100);
        platform::input::pressBack();
        step(3);
    }
    // Stops after the frame in which the answer takes effect. So a request has been started, but is not sent yet.
    static void answer(float x) {
        step(6, 100);  // the box slides in
        tapForRequest(x, 510);
    }
    static void tapForRequest(float x, float y) {
        platform::input::press(onScreen(x, y));
        step(2);
        platform::input::letGo();
        for (int frame = 0; frame < 3 && !NetProcessF::gNetProcessStart; ++frame) step();
    }
    static std::string takeRequest() {
        return std::exchange(NetProcessF::gNetProcessStart, false) ? std::string(NetProcessF::gConnectType) : "";
    }
    static void expectMessage(const std::string& key, const std::string& field = {}) {
        EXPECT_TRUE(MsgBoxF::gShowMsgBox) << key;
        EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg(key, field));
    }
    static constexpr float yes = 540;
    static constexpr float no = 670;
};
