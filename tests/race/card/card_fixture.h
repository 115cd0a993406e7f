// The card of race 7 of meeting 1500, without a window; replies are written by hand.
#pragma once

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>

#include "frame/constants.h"
#include "frame/message_box.h"
#include "frame/told.h"
#include "net/replies.h"
#include "net/requests.h"
#include "net/transport.h"
#include "platform/store.h"
#include "race/card/bets.h"
#include "race/card/card.h"
#include "race/card/card_requests.h"
#include "stable/watch.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/runners.h"

struct Card : testing::Test {
    Card() {
        platform::setDataFolder(testing::TempDir() + "/card" + std::to_string(::getpid()));
        PubF::gLang = 2;
        TxtF::Init_Language();
        NetProcessF::addRaceCardRequests();
        NetProcessF::addBetRequests();
        NetProcessF::addWatchRequests();
        PubF::gUserID = 42;
        PubF::gCredits = 1000;
        RaceCardF::gRaceCardCount = 1500;
        RaceCardF::gRaceCardRacNo = 7;
        RaceCardF::gRaceCardServerNo = 5'000'000'000;
        RaceF::gRaceTierceOpen = 1;
        slip.lBetOpen = true;
    }
    ~Card() override { std::filesystem::remove_all(platform::dataFolder()); }

    // True when the game then sends another request, or the same one again.
    static bool receive(const std::string& code, const std::string& data) {
        NetProcessF::gNetProcessStart = false;
        return ::receive(code, data);
    }

    RaceCardF::BetSlip slip;
};
