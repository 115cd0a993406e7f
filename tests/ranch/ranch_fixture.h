// The ranch and the buying scene, without a server: the test writes its replies.
#pragma once

#include <algorithm>
#include <cctype>

#include "boxes/shop.h"
#include "frame/constants.h"
#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "frame/told.h"
#include "net/replies.h"
#include "net/requests.h"
#include "net/transport.h"
#include "ranch/ranch_list.h"
#include "ranch/ranch_requests.h"
#include "world/account.h"
#include "world/race_calendar.h"

using namespace PubF;
using namespace RanchF;

// Opens a scene at a fixed time with known limits and diamonds, and stands in for the server.
// Requests stay pending because the network wait is set very long; a test looks at one with sent
// and answers it with receive, which also reports whether the game wants to ask again. Message
// boxes are checked and closed by told, so the next tap reaches the scene behind them. Nearly
// everything lives in the game's globals, so values set by one step remain for the next unless a
// helper clears them.
struct OnTheRanch : Frame {
    struct Horse {
        int id;
        int grade = 3, percent = 0, type = 0, championship = 0, status = 0, turf = 2, shortest = 1000, longest = 1600;

        // The 23 fields stand in the order in which the game reads a C01 or C02 record. Type 1
        // makes a mare, and the others are written as "M".
        std::string record() const {
            return fieldList(id, id + 500, "Horse " + CStr(id), grade, percent, type == 1 ? "F" : "M", shortest,
                             longest, "13", turf, 1, 0, "Sire", "Dam", 10, type, championship, 4, 5, "", 0, 0, status);
        }
    };
    static std::string records(const std::vector<Horse>& horses) {
        std::string all;
        for (const Horse& horse : horses) all += horse.record();
        return all;
    }

    // Values assigned here overwrite what a test set earlier, so other limits or diamonds belong
    // after this call, while gNewUser or gNewHorse must be set before it for the scene to open
    // with them. The horses arrive as one complete page, since total and page count are equal.
    void start(std::string_view scene, const std::vector<Horse>& horses = {}) {
        platform::setClock(StrToDate("2026/05/01 12:00:30"));
        gInputWaitTime = {};
        open(960, 640, game::steps(scene));
        RaceF::getRaceList();
        gLangStr = "_Eng";
        gUserID = 100'000'001;
        gCoin = 30;
        gVIPMaxRanchHorse[0] = 30, gVIPMaxHorse[0] = 10, gVIPMaxBornHorse[0] = 5, gVIPTransferHorse[0] = 8;
        LoadingBoxF::gLoadingSceneArr = {"LoginScr", "Ranch"};
        NetProcessF::gNetStartWaitTime = 1'000'000'000;  // keeps requests from being sent
        step(2);
        if (!horses.empty()) receive("C01", fieldList("", horses.size(), horses.size(), 0) + records(horses));
    }

    // The fields of this request. "*" stands for each field of letters only, because these are random.
    static std::string sent(std::string_view wireCode) {
        std::string line;
        for (const std::string& field : getData2(NetProcessF::requestSentAs(wireCode)->write(), gSep)) {
            // An empty field must be ruled out first, because all_of is true for it. Values a test
            // wants to see need a character that is no letter, as in "p1" or "Red Kite".
            const bool noise = !field.empty() && std::ranges::all_of(field, [](char c) { return std::isalpha(c); });
            line += (noise ? "*" : field) + ' ';
        }
        return line;
    }

    // True when the game at once sends another request.
    static bool receive(const std::string& code, const std::string& data) {
        if (const NetProcessF::Request* request = NetProcessF::requestSentAs(code)) request->write();
        NetProcessF::gNetProcessStart = false;
        ::receive(code, data);
        // Clearing the flag makes each call report on its own reply and not on an earlier one.
        return std::exchange(NetProcessF::gNetProcessStartAgain, false);
    }

    // Whether the box shows this message. Closes the box and the shop; `shop` then says whether the shop was open.
    testing::AssertionResult told(std::string_view key, std::string_view first = {}, std::string_view second = {}) {
        // The result is taken before anything is closed. The qualified name calls the free
        // function; without the colons this method would call itself.
        const testing::AssertionResult result = ::told(key, first, second);
        shop = std::exchange(NewShopF::gShowNewShop, false);
        RemoveDisplayBoxArr("NewShop");
        MsgBoxF::gMessageResult = 0;
        step(2, 200);
        return result;
    }
    bool shop = false;

    static void sayYes() {
        step(6, 100);
        tap(540, 510);
        step(2, 200);
    }
    static void backKey() {
        step(1, 600);
        platform::input::pressBack();
        step(2);
    }

    static std::vector<int> shown() {
        std::vector<int> ids;
        // Position 0 is unused. gRanchSortNo turns a position on the screen into a row, and the
        // row gives the id.
        for (std::size_t position = 1; position < gRanchSortNo.size(); ++position)
            ids.push_back(int(gRanchID[gRanchSortNo[position]]));
        return ids;
    }
};
