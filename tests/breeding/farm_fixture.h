// The farm on show, with horses made by hand and no server: a test reads the request and writes the reply.
#pragma once

#include "breeding/farm.h"
#include "breeding/farm_list.h"
#include "breeding/farm_requests.h"
#include "breeding/pedigree_book.h"
#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/popups.h"
#include "frame/told.h"
#include "net/replies.h"
#include "world/account.h"
#include "world/horses.h"

using namespace BreedF;
using namespace BreedInfoF;
using namespace NetProcessF;
using namespace PubF;

using Ids = std::vector<std::int64_t>;

// A horse of the farm. Its name is "Horse" and its id. In the pedigree book, its number is its id plus 1000.
struct Resident {
    int id, type = recoveryHorse, readiness = 0, foals = 0;
    int international = 0, g1 = 0;
    std::string series{};
    int grade = 3, shortest = 1200, longest = 1600, turf = 2;

    std::string record() const {
        return fieldList(id, "Horse " + CStr(id), 7, type == mare ? "F" : "M", readiness, shortest, longest, "12", turf,
                         1, 0, 4, 5, 1000 + id, grade, 0, international, g1, series, "", "", "", type, foals);
    }
};

struct Farm : Frame {
    Farm() {
        open(960, 640, game::steps("Breed"));
        gUserID = 77, gPWD = "secret", gLoginCode = "login";
    }

    static void settle(std::initializer_list<Resident> horses) {
        for (const Resident& horse : horses) ChangeBornHorseInfo(getData2(horse.record(), gSep), 0);
        gBornHorseListConnected = true;
        HighlightBreedNo(1);
        step(3);
    }
    static Ids shown() {
        Ids ids;
        for (const int row : gBHO_SortNo)
            if (row != 0) ids.push_back(gBHO_ID[row]);
        return ids;
    }
    static int readiness(int id) { return gBHO_BornFlag[gBHO_ID.rowOf(id)]; }

    // The fields of a request, with a space after each. `noise` lists the places of the random fields: they become "~".
    static std::string sent(std::string_view code, std::initializer_list<std::size_t> noise = {0}) {
        gTranNo = 5;
        Fields fields = getData2(requestSentAs(code)->write(), gSep);
        for (const std::size_t place : noise) fields.at(place) = "~";
        std::string line;
        for (const std::string& field : fields) line += field + ' ';
        return line;
    }
    static std::string client() { return CStr(gVersion) + " 2 " + CStr(gDeviceType) + ' '; }
    static std::string signedBy() { return "~ " + client() + "77 secret login "; }

    // Taps, stops the request that the tap has started before it is sent, and returns its code.
    static std::string tapAndCatch(float x, float y) {
        gNetStartWaitTime = 1'000'000;
        tap(x, y);
        return std::exchange(gNetProcessStart, false) ? gConnectType : "";
    }
    static void tapRow(int position) { tap(400, float(102 + 60 * position)); }
    static std::string sayYes() {
        step(6, 100);  // the box slides in
        return tapAndCatch(540, 510);
    }
    static testing::AssertionResult told(std::string_view key, std::string_view first = {},
                                         std::string_view second = {}) {
        const testing::AssertionResult result = ::told(key, first, second);
        step(2);  // the game reacts to the closed box
        return result;
    }
    static void visitAgain() {
        scenes::load("Breed");
        step(3);
    }
};
