// A hundred thousand damaged messages, read by code that is built with the sanitizers: whatever a server or somebody
// on the way sends, the game neither crashes nor hangs nor fills the memory, and what fails a check changes nothing.
#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <set>

#include "app/game.h"
#include "attack/damage.h"
#include "frame/constants.h"
#include "frame/dates.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/random.h"
#include "frame/saved_data.h"
#include "frame/scramble.h"
#include "frame/session.h"
#include "net/race_link.h"
#include "net/requests.h"
#include "net/transport.h"
#include "platform/store.h"
#include "practice/examples.h"
#include "race/engine/course.h"
#include "race/engine/hooks.h"
#include "race/engine/race_clock.h"
#include "race/engine/rider_action.h"
#include "race/online/messages.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horses.h"

// The sanitizer runtime supplies this function, so the program links only when it is built with a
// sanitizer that has it.
extern "C" std::size_t __sanitizer_get_current_allocated_bytes();

namespace {

using PubF::fieldList;
using PubF::Fields;

// 64 MiB, or 67,108,864 bytes. It limits what is allocated at one moment, not the sum of all
// allocations.
constexpr std::size_t mostMemory = 64 << 20;

// The test parameter is the seed. It goes to the damage and to the game's own random numbers, so a
// failing seed can be run again with the same messages.
class Attack : public testing::TestWithParam<unsigned> {
  protected:
    Attack() {
        stderr = std::fopen("/dev/null", "w");  // silences the log, but not the sanitizers
        platform::setDataFolder("/dev/shm/attack" +
                                std::to_string(::getpid()));  // in memory: the tests save very often
        TxtF::Init_Language();
        PubF::repeatChance(GetParam());
        // Replies carry dates made from platform::now(), so the clock is set to the time of the
        // examples before any reply is built.
        platform::setClock(PubF::StrToDate(practice::exampleTime));
    }
    ~Attack() override { std::filesystem::remove_all(platform::dataFolder()); }
    static bool fits() { return __sanitizer_get_current_allocated_bytes() < mostMemory; }

    Damage damage{GetParam()};
};

// ---- Replies

const std::string key = "CheckKey";

// Only the code stays readable; the check key, the two dates and the data are encoded together
// behind it. A negative validSeconds gives a reply that has already expired.
std::string reply(const std::string& code, const std::string& checkKey, int validSeconds, const Fields& data) {
    const std::string validUntil = PubF::DateToStr(platform::now() + std::chrono::seconds(validSeconds));
    return code + PubF::gSep +
           PubF::EncodeStr(fieldList(checkKey, validUntil, PubF::DateToStr(platform::now())) + joined(data)) +
           PubF::gInd;
}

// The order of the members matters: message and refused are built from code and data, which must
// be initialised before them. The three refused replies have a wrong check key, a validity that
// ended a second ago, and a wrong code.
struct Good {
    std::string code;        // of the pending request
    Fields data;             // error field first
    std::string (*write)();  // builds the request, which also notes what it is about
    std::string message = reply(code, key, 60, data);
    std::vector<std::string> refused{reply(code, "Other", 60, data), reply(code, key, -1, data),
                                     reply("X" + code, key, 60, data)};
};

class ReplyAttack : public Attack {
  protected:
    ReplyAttack() {
        game::steps();  // fills the table of requests
        for (const practice::Family* family : practice::families())
            for (const practice::Row& row : family->rows)
                if (const NetProcessF::Request* request = NetProcessF::requestSentAs(row.code))
                    good.push_back({std::string(request->code), practice::exampleAnswer(row), request->write});
    }

    // The result of the search is dereferenced unchecked, so the code must be among the examples.
    // If several examples share a code, the first one is returned.
    Good& goodOne(const std::string& code) { return *std::ranges::find(good, code, &Good::code); }

    void logIn() {
        for (const char* code : {"L01", "U01", "H01"}) receive(goodOne(code), goodOne(code).message);
    }

    // What must stay the same when a reply fails a check.
    static std::string belongings() {
        // Joins values in memory with the saved "Plo2Data", so comparing two of these texts shows
        // a change in either place. The horses' ids are included because the number of rows alone
        // would miss an exchanged horse.
        std::string all = fieldList(PubF::gCredits, PubF::gCoin, PubF::gUserID, PubF::gPWD, PubF::gStable.rows());
        for (int row = 1; row <= PubF::gStable.rows(); ++row) all += PubF::CStr(PubF::gHORID[row]) + ' ';
        return all + SaveDataF::getKey("Plo2Data");
    }

    // Plays one whole exchange without a network: the request is built, the reply is put where the
    // transport would leave it, and the game processes it. The check key is set after write(), so
    // the key that the replies carry is the one that counts.
    static void receive(const Good& asked, const std::string& message) {
        NetProcessF::gConnectType = asked.code;
        asked.write();
        NetProcessF::gConnectCheckKey = key;
        NetF::gNetReceiveStr = message;
        NetProcessF::ReceiveProcess(NetF::none);
        // Clears what a reply may leave behind, such as a retry, a message box or a loading box,
        // so that the next message does not start in the middle of it.
        NetProcessF::gNetProcessStartAgain = NetProcessF::gConnectRetry = false;
        MsgBoxF::CloseMsgBox();
        LoadingBoxF::gLoadingSceneArr.clear();
        LoadingBoxF::gShowLoadingBox = false;
    }

    std::vector<Good> good;
};

TEST_P(ReplyAttack, RepliesThatFailACheckChangeNothing) {
    logIn();
    ASSERT_NE(PubF::gUserID, 0);
    ASSERT_GT(PubF::gStable.rows(), 3);
    std::set<std::string> codes;
    for (const Good& one : good) {
        EXPECT_EQ(PubF::ArrayStr(one.data, 0), "") << one.code << " is refused, so no damage reaches its parser";
        codes.insert(one.code);
        receive(one, one.message);
    }
    // Each code that the game can send needs an example. Without this check, a request with no
    // example would go untested unnoticed.
    EXPECT_EQ(codes.size(), NetProcessF::wireCodes().size());
    Good& login = goodOne("U01");  // also refused when it ends before the player's number
    login.refused.push_back(reply("U01", key, 60, Fields(login.data.begin(), login.data.begin() + 13)));
    for (int count = 0; count < 10000; ++count) {
        if (count % 200 == 0) logIn();  // so that the replies' horses exist
        const Good& one = good[damage.below(good.size())];
        const std::string before = belongings();
        std::string message;
        // Stays true only for messages that are certain to fail a check; the others may rightly
        // change the belongings.
        bool mustFail = true;
        switch (damage.below(5)) {
            case 0:
                message = one.refused[damage.below(one.refused.size())];
                break;
            case 1: {
                message = damage.ofText(one.message);
                const std::string body = PubF::getRight(PubF::getLeft(message, PubF::gInd), PubF::gSep);
                // Damage to the text can miss the encoded body, for example when only the code is
                // hit. Failure is demanded only if the body decodes to nothing and does not start
                // with "N ".
                mustFail = !body.starts_with("N ") && PubF::DecodeStr(body).empty();
                break;
            }
            case 2: {  // a refusal, with random fields after its reason
                Fields data = damage.ofFields(one.data);
                data.insert(data.begin(), {"E", PubF::CStr(damage.below(24))});
                message = reply(one.code, key, 60, data);
                mustFail = false;
                break;
            }
            default:
                // The fields are damaged before reply() encodes them, so key, date and code still
                // fit and the damage gets as far as the parser. Cases 3 and 4 both end here, two
                // messages in five.
                message = reply(one.code, key, 60, damage.ofFields(one.data));
                mustFail = false;
        }
        receive(one, message);
        if (mustFail) {
            ASSERT_EQ(belongings(), before) << "message " << count;
        }
        ASSERT_TRUE(fits()) << "message " << count;
    }
}

// ---- The connection of a live race

class LinkAttack : public Attack {
  protected:
    LinkAttack() {
        std::string runners;
        for (int r = 1; r <= 12; ++r)
            runners += fieldList(r % 2 ? "A100~S12~SSSS13~" : "10~SSSSSSS", "3~SS-2~SSSS", 70.5f, r, "123");
        std::string result = fieldList(98000, 1000, 2000, 3000, 4000, 5000, 6000);
        // Runner 1 gets the fields 12, 98001, 10 and runner 12 gets 1, 98012, 120, so no two
        // runners share a value in the same column.
        for (int r = 1; r <= 12; ++r) result += fieldList(13 - r, 98000 + r, 10 * r);
        for (const auto& [code, text] : std::vector<std::pair<std::string, std::string>>{
                 {"OR01", fieldList("", 12)},
                 {"OR01", fieldList("E", 1)},
                 {"OR02", fieldList(3, 90, 130, 70.5f, 2, 80, 85, 90, 95, 5000, 4000, 300, 200, 60, 70, 4711)},
                 {"OR03", fieldList(0)},
                 {"OR04", fieldList(4000, 250) + runners},
                 {"OR04", fieldList(2) + runners + runners},
                 {"OR05", result}})
            good.emplace_back(code, PubF::getData2(text, PubF::gSep));
    }

    // A race of the race card, which the player rides or only watches.
    void startRace(bool ridden) {
        // Everything from the last race is dropped first. The distance and the land are set before
        // PrepareDistance, which takes no arguments.
        RunV = {};
        RunV.gRacDistance = 1600;
        RunV.gRacLand = 1 + static_cast<int>(damage.below(3));
        RunF::PrepareDistance();
        RunV.gRacUserControlHorse = ridden ? 3 : 0;
        RunV.gRacStatus = kRaceRunning;
        MainF::gRacingMode = 1 + static_cast<int>(damage.below(2));
        ZuvaMainF::gZuvaOnlineMode = true;
        MainF::gOnlineDataSendCompleted = false;
        clock = {};
    }

    std::vector<std::pair<std::string, Fields>> good;  // codes and fields
    RaceClock clock;
};

TEST_P(LinkAttack, DamagedMessagesDoNotStopTheRace) {
    for (int count = 0; count < 15000; ++count) {
        // A race lasts for 50 messages, so later ones meet a state that earlier ones have already
        // disturbed. That makes 300 races for each seed.
        if (count % 50 == 0) startRace(damage.below(2) == 0);
        const auto& [code, fields] = good[damage.below(good.size())];
        std::string message = code + PubF::gSep + joined(damage.ofFields(fields)) + PubF::gInd;
        // In a quarter of the rounds the finished text is damaged too, which can also hit the
        // code, the separators and the end mark.
        if (damage.below(4) == 0) message = damage.ofText(message);
        ONetF::gOnlineStatus = ONetF::streaming;
        // The text is appended, so a message that has lost its end mark stays in the buffer and
        // runs into the next one. The loop below ends only if each call uses up an end mark.
        ONetF::gOnlineReceiveStr += message;
        while (ONetF::gOnlineReceiveStr.find(PubF::gInd) != std::string::npos) ONetProcessF::OReceiveProcess();
        MsgBoxF::CloseMsgBox();
        MainF::UDPSendActionToServer("1");
        // Four frames are calculated after each message, so that values which were merely stored
        // by the parser are also used by the race.
        RunV.gTimeElapsed = 50;
        for (int frame = 0; frame < 4; ++frame) MainF::CalHorsePos(clock);
        ASSERT_TRUE(fits()) << "message " << count;
    }
}

INSTANTIATE_TEST_SUITE_P(Seed, ReplyAttack, testing::Values(1, 2, 3, 4));
// Four seeds with 10,000 replies and 15,000 race messages each make the hundred thousand.
INSTANTIATE_TEST_SUITE_P(Seed, LinkAttack, testing::Values(1, 2, 3, 4));

}  // namespace
