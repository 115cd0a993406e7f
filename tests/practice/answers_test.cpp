// Requests as the game sends them, answered without a network.
#include "answers.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <set>

#include "frame/constants.h"
#include "frame/scramble.h"
#include "frame/utf8_hex.h"
#include "notes.h"
#include "players.h"
#include "web.h"

namespace {

using namespace practice;
using PubF::Fields;

constexpr char requestTime[] = "2026/05/01 10:00:00";

// What comes back: reply code, error field and data.
struct Came {
    // The first four come from the head of a reply. An unencoded reply has only the code, so the
    // other three stay empty.
    std::string code, checkKey, validUntil, serverTime, error;
    Fields data;

    // The index counts the data fields from 0, after the error field.
    std::int64_t number(int field) const { return PubF::ArrayInt64(data, field); }
    std::string text(int field) const { return PubF::gUTF8ToStr(PubF::ArrayStr(data, field)); }
};

// Takes a reply apart from the front: the code up to the first separator, then a body that is
// either plain, marked by "N ", or encoded. Only the encoded one begins with check key, end of
// validity and server time. Error and data follow in both.
Came readReply(const std::string& message) {
    EXPECT_EQ(message.back(), '\x04');
    Came came;
    const auto [code, body] = PubF::getData(message.substr(0, message.size() - 1), PubF::gSep);
    came.code = code;
    // Skips the mark of a plain body. This runs for encoded bodies, too, where the result is
    // replaced below; a body of fewer than two bytes would throw here.
    std::string rest = body.substr(2);
    if (!body.starts_with("N ")) {
        rest = PubF::DecodeStr(body);
        // The order of these pointers is the order of the fields in the reply.
        for (std::string* field : {&came.checkKey, &came.validUntil, &came.serverTime}) {
            const auto [first, after] = PubF::getData(rest, PubF::gSep);
            *field = first;
            rest = std::string(after);
        }
    }
    came.error = PubF::getLeft(rest, PubF::gSep);
    came.data = PubF::getData2(PubF::getRight(rest, PubF::gSep), PubF::gSep);
    return came;
}

// Each request is built as text, given to answer(), packed by reply() and read back by
// readReply(), so encoding and decoding are tested along with the answers. Sessions are the
// replies to a login, whose fields later requests send back.
class Servers : public ::testing::Test {
  protected:
    // This switch is global. Setting it for every test keeps the one test that turns it off from
    // changing the others.
    Servers() { skipTutorial = true; }

    World world;
    Address address;

    Came ask(World& where, Service service, const std::string& code, const std::string& fields) {
        // The code stands twice, readable in front and again inside the encoded part. "KeyKey"
        // follows the fields directly, so these have to end with a separator of their own, unless
        // they are empty.
        const std::string payload = code + PubF::gSep + fields + "KeyKey" + PubF::gSep + requestTime + PubF::gSep;
        return readReply(
            reply(answer(where, address, service, code + PubF::gSep + PubF::EncodeStr(payload)), where.now()));
    }
    Came ask(Service service, const std::string& code, const std::string& fields) {
        return ask(world, service, code, fields);
    }

    // An id of 0 with a name asks for a new account; an existing one is entered with its number
    // and password and an empty name.
    Came login(World& where, std::int64_t id, const std::string& password, const std::string& name, int language = 2,
               const std::string& invitation = "") {
        return ask(where, Service::general, "U01F",
                   PubF::fieldList("ab", "1.55", "cd", language, "English", id, password, name, invitation, 2,
                                   "Android", "device", "ef"));
    }
    Came login(const std::string& name, int language = 2, const std::string& invitation = "") {
        return login(world, 0, "", name, language, invitation);
    }
    // Fields 13 and 14 of a login are the account's number and password. They return here together
    // with field 15 at the start of later requests.
    static std::string head(const Came& session) {
        return PubF::fieldList("1.55", 2, 2, session.text(13), session.text(14), session.text(15));
    }
    // The cursor is the index of the first horse wanted, and the budget limits how much one page
    // may hold.
    Came stable(World& where, const Came& session, int cursor = 0, int budget = 4000) {
        return ask(where, Service::general, "H01", head(session) + PubF::fieldList("ab", cursor, budget));
    }
    // The head is written out here because this request has one more field in the middle of it.
    // The transaction number lets the server tell a repeated request from a new one.
    Came retire(const Came& session, int transaction, std::int64_t horse) {
        return ask(Service::other, "H03",
                   PubF::fieldList("1.55", 2, 2, "ab", session.text(13), session.text(14), session.text(15),
                                   transaction, horse));
    }
};

TEST_F(Servers, LeadANewPlayerFromTheTitleToThreeHorses) {
    const Came server = ask(Service::system, "L01", PubF::fieldList("ab", "1.55", 2, 2, "cd"));
    EXPECT_EQ(server.code, "L01");
    EXPECT_EQ(server.checkKey, "KeyKey");
    // Two minutes after the time in the request.
    EXPECT_EQ(server.validUntil, "2026/05/01 10:02:00");
    EXPECT_EQ(server.error, "");
    EXPECT_EQ(server.text(0), "127.0.0.1");
    EXPECT_EQ(server.number(1), 9010);

    const Came session = login("Rosalind");
    EXPECT_EQ(session.error, "");
    ASSERT_EQ(session.data.size(), 347u);
    EXPECT_EQ(session.text(0), "");  // no tutorial
    EXPECT_EQ(session.number(7), address.port(Service::race));
    EXPECT_EQ(session.text(13).size(), 9u);
    EXPECT_EQ(session.text(14).size(), 10u);
    EXPECT_EQ(session.text(16), "Rosalind");
    EXPECT_EQ(session.number(17), 1);
    EXPECT_EQ(session.number(18), 1);
    EXPECT_EQ(session.number(30), 3);
    EXPECT_EQ(session.number(39), 22);  // shirt
    EXPECT_EQ(session.text(103), "practice-banner");
    EXPECT_EQ(session.number(110), 5);
    EXPECT_EQ(session.text(140).substr(0, 6), "100~0~");
    EXPECT_EQ(session.text(188).substr(0, 5), "4900~");
    EXPECT_LE(session.number(193), 0);  // a horse championship has begun
    EXPECT_GE(session.number(209), 0);
    EXPECT_EQ(session.number(280), 10);  // places in the stable
    EXPECT_EQ(session.number(342), 40);

    const Came page = stable(world, session);
    EXPECT_EQ(page.number(0), 3);
    EXPECT_EQ(page.number(1), 3);
    EXPECT_EQ(page.number(2), 0);
    // A page has three fields of its own, namely the horses in all, the horses on this page and
    // whether more follow, and then 113 for each horse. Field f of horse i is therefore at 3 + 113
    // * i + f; the best distance of the second horse is at 3 + 113 + 27 = 143.
    ASSERT_EQ(page.data.size(), 3u + 3 * 113);
    EXPECT_EQ(page.text(4), "Morning Post");
    EXPECT_EQ(page.number(3 + 113 + 27), 1800);  // best distance of the second one
    EXPECT_EQ(page.text(3 + 105), "32434");
    // A horse's number stands in its first field and again in field 108.
    EXPECT_EQ(page.number(3 + 108), page.number(3));

    const Came progress = ask(Service::general, "U12", "ab" + std::string(PubF::gSep) + head(session) + "5\x1f");
    EXPECT_EQ(progress.number(1), 100);
    EXPECT_EQ(progress.number(2), 0);
    EXPECT_EQ(progress.text(3).size(), 100u);
}

TEST_F(Servers, StartTheTutorialOnlyForANewAccount) {
    skipTutorial = false;
    login("Rosalind");  // this answer is lost
    // The same name is accepted again because nobody has used the account yet, and the tutorial is
    // still offered.
    const Came session = login("Rosalind");
    EXPECT_EQ(session.text(0), "N");
    EXPECT_EQ(session.number(120), 3);  // the horses that wait at the ranch
    EXPECT_EQ(stable(world, session).number(0), 0);

    // Entering with number and password skips the tutorial, but the three horses go on waiting.
    const Came again = login(world, session.number(13), session.text(14), "");
    EXPECT_EQ(again.text(0), "");
    EXPECT_EQ(again.number(120), 3);
}

TEST_F(Servers, AskForANewLoginAtMidnight) {
    // Half a minute before midnight 30 seconds are left; at midnight itself it is a whole day and
    // not 0.
    for (const auto& [now, seconds] : {std::pair{"2026/05/03 23:59:30", 30}, {"2026/05/04 00:00:00", 24 * 3600}}) {
        world.holdClock(PubF::StrToDate(now));
        EXPECT_EQ(login("Rosalind").number(137), seconds);
    }
}

TEST_F(Servers, SendAdvertPicturesInThePlayersLanguage) {
    address.hasWeb = true;
    const Came session = login("Rosalind");
    std::set<std::string> pictures;
    for (const int language : {1, 2, 3, 5}) {
        const std::string link = login(world, session.number(13), session.text(14), "", language).text(343);
        // Only the last part of the link, with its slash, is looked up, so no web server has to
        // run.
        const std::string picture = webFile(link.substr(link.rfind('/')));
        EXPECT_TRUE(picture.starts_with("\x89PNG")) << link;
        pictures.insert(picture);
    }
    // A set drops equal pictures, so four entries mean that no two languages share one.
    EXPECT_EQ(pictures.size(), 4u);
}

TEST_F(Servers, SendAStableInPages) {
    const Came session = login("Rosalind");
    // 600 is enough for one horse. The page says that more follow, while the one from cursor 2,
    // the third and last horse, does not.
    const Came first = stable(world, session, 0, 600);
    EXPECT_EQ(first.number(1), 1);
    EXPECT_EQ(first.number(2), 1);
    const Came last = stable(world, session, 2, 600);
    EXPECT_EQ(last.number(1), 1);
    EXPECT_EQ(last.number(2), 0);
    EXPECT_EQ(last.text(4), "Late Extra");
}

TEST_F(Servers, RefuseInvalidNamesAndWrongPasswords) {
    // Refusals come as a number in the first data field. Three Latin letters are too short and get
    // 1, as do six Chinese characters below, which are too long; a character that the language
    // does not allow gets 20.
    EXPECT_EQ(login("Bob").text(0), "1");
    EXPECT_EQ(login("B\"bby").text(0), "20");
    EXPECT_EQ(login(PubF::gStrToUTF8("高原"), 2).text(0), "20");
    EXPECT_EQ(login(PubF::gStrToUTF8("高原高原高原"), 1).text(0), "1");
    EXPECT_EQ(login("Rosalind", 4).text(0), "7");
    EXPECT_EQ(login("Rosalind", 2, "ABCDEFGHIJ").text(0), "5");
    // Two Chinese characters are enough, although three Latin letters are not.
    const Came chinese = login(PubF::gStrToUTF8("高原"), 1);
    EXPECT_EQ(chinese.text(16), "高原");
    EXPECT_EQ(login(PubF::gStrToUTF8("高原"), 3).text(13), chinese.text(13));  // the answer may have been lost
    // Entering with the password and asking for the stable shows that the player has the account.
    // From then on the name is taken, and the next try gets 3.
    stable(world, login(world, chinese.number(13), chinese.text(14), ""));
    EXPECT_EQ(login(PubF::gStrToUTF8("高原"), 3).text(0), "3");

    EXPECT_EQ(login(world, 123456789, "x", "").text(0), "9");
    // A wrong password is reported in the error field, unlike the unknown number before it, which
    // comes as data.
    EXPECT_EQ(login(world, chinese.number(13), "wrong", "").error, "P");
    const Came again = login(world, chinese.number(13), chinese.text(14), "");
    EXPECT_EQ(stable(world, chinese).error, "D");  // a later login has replaced this one
    EXPECT_EQ(stable(world, again).error, "");
}

TEST_F(Servers, RecoverAnAccount) {
    const Came session = login("Rosalind");
    const auto recover = [&](const std::string& id, const std::string& password, const std::string& social) {
        return ask(Service::general, "U02", PubF::fieldList("a", "b", "1.55", 2, 2, "c", id, password, social));
    };
    // Number and password together give the password back. A known number with a wrong password
    // gets 1, an unknown or empty one 4.
    EXPECT_EQ(recover(session.text(13), session.text(14), "").text(1), session.text(14));
    EXPECT_EQ(recover(session.text(13), "nonsense", "").text(0), "1");
    EXPECT_EQ(recover("999999999", "nonsense", "").text(0), "4");
    EXPECT_EQ(recover("", "", "").text(0), "4");
    EXPECT_EQ(recover("", "", "someone").text(0), "6");
}

TEST_F(Servers, CarryOutARepeatedRequestOnlyOnce) {
    const Came session = login("Rosalind");
    const std::int64_t horse = stable(world, session).number(3);
    // Transaction 17 leaves two of the three horses. Its repetition gets the same answer without
    // retiring another, while 18 is new and fails because the horse has gone.
    EXPECT_EQ(retire(session, 17, horse).number(0), 2);
    stable(world, session);
    EXPECT_EQ(retire(session, 17, horse).number(0), 2);  // the answer was lost, and another request came in between
    EXPECT_EQ(retire(session, 18, horse).error, "H2");
    EXPECT_EQ(stable(world, session).number(0), 2);

    // The entry is written straight into the world instead of being requested. A horse with an
    // entry cannot retire, and the refusal names the race: "1", "40000" and "12" joined give
    // 14000012.
    Horse& entered = world.player(session.number(13))->stable.front();
    entered.entryMeeting = 40000;
    entered.entryRace = 12;
    const Came refused = retire(session, 19, entered.id);
    EXPECT_EQ(refused.error, "E");
    EXPECT_EQ(refused.text(0) + refused.text(1) + refused.text(2), "14000012");
}

TEST_F(Servers, AnswerUnknownAndDamagedRequestsWithAnError) {
    EXPECT_EQ(ask(Service::general, "Z99", "").error, "E");
    EXPECT_EQ(ask(Service::race, "H01", PubF::fieldList(1, 2, 3, 4, 5, 6, 7, 8, 9)).error, "S");
    // A request with fields missing is refused, not read beyond its end.
    EXPECT_EQ(ask(Service::general, "H01", "too few\x1f").error, "S");
    // Goes round ask(), which would encode the body properly. The code can still be answered
    // because it stands in front of the damaged part.
    const Came damaged = readReply(reply(answer(world, address, Service::general, "H01\x1fM nonsense"), world.now()));
    EXPECT_EQ(damaged.code, "H01");
    EXPECT_EQ(damaged.error, "C");
}

TEST_F(Servers, KeepTheWorldAcrossARestart) {
    // The process number keeps test runs at the same time out of each other's folder; remains of
    // an earlier run with the same number are removed next.
    const std::string folder = std::filesystem::temp_directory_path() / ("kestrova_world_" + PubF::CStr(getpid()));
    std::filesystem::remove_all(folder);
    Came session;
    {
        // The block ends the life of this world before the next one opens the folder, which only
        // one may hold at a time.
        World kept(folder);
        ASSERT_EQ(kept.trouble(), "");
        EXPECT_NE(World(folder).trouble(), "");  // one server at a time
        // The name holds a space and a backslash followed by n, not a line break. It has to come
        // back unchanged from a file in which such characters could have a meaning of their own.
        session = login(kept, 0, "", PubF::gStrToUTF8("高 \\n原"), 1);
        ASSERT_EQ(session.error, "");
        const std::int64_t horse = stable(kept, session).number(3);
        ask(kept, Service::other, "H06", PubF::fieldList("1.55", 2, 2, horse, "fast\\but lazy"));
    }
    // A kill while the file was written leaves a torn new file beside the good one.
    std::ofstream(folder + "/world.txt.new") << "kestrova";
    {
        World kept(folder);
        // The session from before the restart is still valid, so players need not log in again.
        const Came page = stable(kept, session);
        EXPECT_EQ(page.number(0), 3);
        EXPECT_EQ(page.text(3 + 66), "fast\\but lazy");
        EXPECT_EQ(page.text(3 + 30), "1683853");
        EXPECT_EQ(kept.player(session.number(13))->name, "高 \\n原");
    }
    std::filesystem::remove_all(folder);
}

}  // namespace
