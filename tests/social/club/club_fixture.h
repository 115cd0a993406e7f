// Opens the club's screen. The tests write the server's replies themselves.
#pragma once

#include "frame/constants.h"
#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "frame/told.h"
#include "net/replies.h"
#include "net/transport.h"
#include "platform/log.h"
#include "social/club/club_requests.h"
#include "world/meeting_clock.h"

using namespace PubF;
using namespace UserGroupF;
using namespace NetProcessF;

// Tests act through taps or startRequest, answer the pending request with grant or refuse, and
// then read the game's global variables. Times in the replies are weighed against the clock set
// here, 19:00 on 1 May 2026, not against the real date.
struct InClub : Frame {
    static constexpr int me = 77, ourClub = 500;

    InClub() {
        platform::setClock(StrToDate("2026/05/01 19:00:00"));
        // Globals outlive a test in the same process, so these times are cleared before the scene
        // opens.
        RaceF::gLastGetRaceNoDate = gInputWaitTime = {};
        open(960, 640, game::steps("MainScr"));
        static constexpr std::array table{scenes::Row{"MainScr", scenes::make<Elsewhere>},
                                          scenes::Row{"UserGroup", UserGroupF::makeScene}};
        scenes::setTable(table);
        platform::onFlaw = [](std::string_view what) { ADD_FAILURE() << what; };
        step();
        gLang = 2;
        TxtF::Init_Language();
        RaceF::getRaceList();
        RaceF::getCurRaceInfo();
        LoadingBoxF::gLoadingSceneArr = {"LoginScr", "MainScr"};
        gUserID = me;
        gUserName = "Rosalind";
        gPWD = "secret";
        gLoginCode = "login";
        gDeviceType = 9;
        gNetStartWaitTime = 1'000'000'000;  // nothing leaves the device
    }

    // Builds the 47 fields of a club's record, each "0" unless set below. Field 32 is the notice,
    // 33 the coins and 34 the diamonds, so a club has 20 diamonds by default.
    static std::string record(int club, int rank, int members = 8, int coins = 5000) {
        Fields fields(47, "0");
        fields[0] = CStr(club), fields[1] = CStr(rank), fields[3] = "Rosalind", fields[4] = "Mudlarks";
        fields[5] = CStr(members), fields[32] = "", fields[33] = CStr(coins), fields[34] = "20";
        return joined(fields);
    }
    // A reply with the club's members. Rosalind comes first and is the leader, the others have the player numbers 102
    // and up. Each has as many grade-one wins as the number of his row.
    static std::string members(int count) {
        std::string rows = fieldList(count);
        for (int row = 1; row <= count; ++row) {
            Fields fields(55, "1");
            fields[0] = CStr(row == 1 ? me : 100 + row), fields[1] = "";
            fields[2] = row == 1 ? "Rosalind" : "Member " + CStr(row), fields[3] = row == 1 ? "9" : "0";
            fields[17] = fields[43] = CStr(row);
            rows += joined(fields);
        }
        return rows;
    }
    static std::string joined(const Fields& fields) {
        std::string text;
        for (const std::string& field : fields) text += field + gSep;
        return text;
    }

    // A wrong code fails the test before anything is delivered. ASSERT_EQ leaves this helper
    // alone, so the caller still runs on.
    static void reply(const std::string& code, const std::string& data) {
        ASSERT_EQ(pending(), code);
        // Cleared before the delivery, so that a request started while the reply is handled stays
        // pending for the next check.
        gNetProcessStart = false;
        deliver(code, data);
        settle();
    }
    // An empty first field means success, where refuse sends "E" and the number of the reason.
    static void grant(const std::string& code, const std::string& fields = {}) { reply(code, gSep + fields); }
    static void refuse(const std::string& code, int reason, const std::string& fields = {}) {
        reply(code, fieldList("E", reason) + fields);
    }
    // gGroupAction makes openClub ask for N01 even while the club is fresh, so a test can enter
    // again. The fields are a club's number and record, or 0 and a list of clubs.
    static void enter(const std::string& fields = fieldList(ourClub) + record(ourClub, leader)) {
        gGroupAction = 1;
        openClub();
        grant("N01", fields);
        step(10, 100);
        ASSERT_EQ(scenes::current(), "UserGroup");
    }

    static void settle() { step(6, 100); }
    static void button(int place) {
        settle();
        // Place 1 lies at y 40 and place 4 at y 250.
        tap(920, float(70 * place - 30));
    }
    static void back() { button(1); }
    // Row 1 lies at y 162 and row 2 at y 222; x picks the button or column within the row.
    static void tapRow(int position, float x) { tap(x, float(102 + 60 * position)); }
    static void write(float x, float y, std::string_view text) {
        settle();
        tap(x, y);
        platform::input::edit(platform::input::EditKey::selectAll);
        // An empty text cannot overwrite the selection, so the old text is deleted instead.
        text.empty() ? platform::input::edit(platform::input::EditKey::backspace) : platform::input::type(text);
        step(2);
    }
    // Whether the message box shows this text. If it is open, it is then closed, or answered with yes.
    static testing::AssertionResult told(std::string_view key, std::string_view field = {}, bool yes = false) {
        // Taken before the taps below, which close the box. Without a box there is no tap, as it
        // would hit the screen behind.
        const testing::AssertionResult result = boxHolds(key, field);
        const bool shown = MsgBoxF::gShowMsgBox;
        settle();
        if (shown) yes ? tap(540, 510) : tap(815, 58);
        settle();
        return result;
    }
    static testing::AssertionResult agreed(std::string_view key, std::string_view field = {}) {
        return told(key, field, true);
    }
};
