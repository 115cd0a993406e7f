// A player who is logged in, without a screen. The tests write the server's replies themselves.
#pragma once

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>

#include "app/game.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/saved_data.h"
#include "frame/told.h"
#include "net/replies.h"
#include "platform/store.h"
#include "text/catalogue.h"
#include "world/account.h"

struct LoggedIn : testing::Test {
    LoggedIn() {
        platform::setDataFolder(device);
        platform::setClock(PubF::StrToDate("2026/05/01 12:00:00"));
        SaveDataF::CheckNewSave();
        game::steps();  // fills the table of requests
        PubF::gLang = 2;
        TxtF::Init_Language();
        PubF::gUserID = 77;
        PubF::gUserName = "Robin";
    }
    ~LoggedIn() override { std::filesystem::remove_all(device); }

    // What the message box shows; it is closed afterwards.
    static std::string takeMessage() {
        const std::string message = messageOnShow();
        MsgBoxF::CloseMsgBox();
        return message;
    }
    static bool opened(const std::string& scene) {
        const auto scenes = std::exchange(LoadingBoxF::gLoadingSceneArr, {});
        return !scenes.empty() && scenes.back() == scene;
    }
    static PubF::Fields fieldsSent(std::string_view wireCode) {
        return PubF::getData2(NetProcessF::requestSentAs(wireCode)->write(), PubF::gSep);
    }

    std::string device = testing::TempDir() + "/social" + std::to_string(::getpid());
};
