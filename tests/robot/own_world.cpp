/*
 * Runs the practice servers in a forked process and gives the game connections that reach them
 * through a socket pair, with losses and delays on demand. The game's side puts one question at a
 * time: ask() sends a Word and reads the words that come back until over, while serve() passes
 * each question to Servers::take(). Texts for the game wait in onTheWay until they are due, then
 * in received until Connection::take() fetches them. open() must come before any question, step()
 * has to be called repeatedly to deliver what is due, and close() ends the server process.
 */
#include "robot/own_world.h"

#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <deque>
#include <map>
#include <random>
#include <utility>

#include "answers.h"
#include "families/ranch.h"
#include "family.h"
#include "frame/build_config.h"
#include "frame/constants.h"
#include "net/connection.h"
#include "platform/download.h"
#include "platform/log.h"
#include "players.h"
#include "race_server.h"
#include "robot/trouble.h"
#include "web.h"

namespace robot::world {
namespace {

// ---- What the two processes tell each other

struct Word {
    // over: this process has said everything, and the other one may speak
    enum Kind { text, datagram, hangUp, account, web, flaw, granted, refused, change, retirement, over };
    struct Head {
        Kind kind;
        int connection = 0;  // numbered as the game has opened them
        int port = 0;
        // The server sets its clock by this before it handles a word, so its time moves only when
        // the game's side speaks. The game's side ignores the time in the words it hears.
        PubF::DateTime time = platform::now() + aheadOfGame;
        std::size_t size = 0;
    } head;
    std::string body{};
};

int wire = -1;
const practice::Address address;

// The head travels as raw bytes, which works because both processes are forks of one program and
// share its layout. MSG_NOSIGNAL turns a closed wire into Trouble; otherwise SIGPIPE would end the
// process.
void say(Word word) {
    word.head.size = word.body.size();
    const std::string bytes = std::string(reinterpret_cast<const char*>(&word.head), sizeof word.head) + word.body;
    if (send(wire, bytes.data(), bytes.size(), MSG_NOSIGNAL) < 0) throw Trouble("the practice server has ended");
}

// A stream keeps no borders between words, so the fixed head comes first and tells how long the
// body is. MSG_WAITALL keeps a long body from arriving in part, and a closed wire gives 0 bytes,
// hence Trouble.
Word hear() {
    const auto fill = [](void* bytes, std::size_t size) {
        if (size > 0 && recv(wire, bytes, size, MSG_WAITALL) != static_cast<ssize_t>(size))
            throw Trouble("the practice server has ended");
    };
    Word word{{Word::over}};
    fill(&word.head, sizeof word.head);
    word.body.resize(word.head.size);
    fill(word.body.data(), word.body.size());
    return word;
}

// ---- The servers' side

class Servers {
  public:
    explicit Servers(const std::string& folder) : world(folder) {}

    void take(const Word& word) {
        if (!world.trouble().empty()) return platform::flaw(world.trouble());
        world.holdClock(word.head.time);
        // Comes before the word itself, so that the races have caught up with the clock when it is
        // handled. A question of kind over does nothing but this.
        raceServer.step();
        if (word.head.kind == Word::text) takeText(word.head.connection, word.head.port, word.body);
        if (word.head.kind == Word::datagram) raceServer.receiveAction(word.body);
        if (word.head.kind == Word::account) tellAccount(word.body, word.head.port != 0);
        if (word.head.kind == Word::web) say({{Word::web}, practice::webFile(word.body)});
        if (word.head.kind == Word::hangUp) {
            if (const auto guest = guests.extract(word.head.connection)) raceServer.leave(guest.mapped());
        }
    }

  private:
    void takeText(int connection, int port, const std::string& text) {
        for (const std::string& message : PubF::getData2(text, PubF::gInd)) {
            if (port >= address.raceRiders()) {
                guest(connection)->online = port == address.onlineRiders();
                raceServer.receive(guest(connection), port != address.raceViewers(), message);
            } else {
                // The ten ports from portBase to portBase + 9 all give service 0; portBase + 10
                // gives 1, and so on up to the race ports.
                const auto service = static_cast<practice::Service>(std::max(port - address.portBase - 9, 0));
                takeRequest(connection, service, message);
            }
        }
    }

    void takeRequest(int connection, practice::Service service, const std::string& message) {
        // Both must be taken before answer(), which may change the world.
        const std::string before = belongings();
        const auto lentBefore = coinHorses();
        const practice::Answer given = answer(world, address, service, message);
        say({{Word::text, connection}, reply(given, world.now())});
        say({{given.data.starts_with(PubF::gSep) ? Word::granted : Word::refused}, given.code});
        // A repeated request may change nothing the second time, yet it gets the answer to the
        // change again, so it counts as one as well.
        if (belongings() != before || given.data == lastChange) say({{Word::change}, lastChange = given.data});
        if (coinHorses() < lentBefore) say({{Word::retirement}});
    }

    // Counts stable and ranch together, so that a horse moving between the two does not look like
    // a retirement.
    std::ptrdiff_t coinHorses() {
        const auto lent = [](const auto& horse) { return horse.coinChampionship != 0; };
        std::ptrdiff_t count = 0;
        for (const practice::Player& player : world.players())
            count += std::ranges::count_if(player.stable, lent) +
                     std::ranges::count_if(player.kept<practice::Ranch>().horses, lent);
        return count;
    }

    // A text to compare before and after a request. It covers all players, with the horses of the
    // stable by id but those of ranch and farm only by number.
    std::string belongings() {
        practice::FieldList all;
        for (practice::Player& player : world.players()) {
            const practice::Summary sum = summary(world, player);
            all.add(player.coins, player.diamonds, player.jockeyTickets, player.specialPoints, player.zuvaLevel,
                    sum.ranchHorses, sum.farmHorses);
            all.addAll(player.foods);
            all.addAll(player.items);
            for (const practice::Horse& horse : player.stable) all.add(horse.id);
        }
        return all.list;
    }

    const std::shared_ptr<practice::Guest>& guest(int connection) {
        auto& guest = guests[connection];
        if (!guest) guest = std::make_shared<practice::Guest>();
        // The race server may send to any guest while another connection's word is handled, so
        // each message carries the number of its own connection.
        guest->send = [connection](const std::string& message) { say({{Word::text, connection}, message}); };
        return guest;
    }

    void tellAccount(const std::string& name, bool veteran) {
        const practice::Player* player = world.playerNamed(name);
        // The kind of player matters only for a new name; a known one is returned as it is.
        if (!player) player = veteran ? &veteranPlayer(world, name) : &settledPlayer(world, name);
        world.save();
        say({{Word::account}, PubF::fieldList(player->id, player->password)});
    }

    practice::World world;
    practice::RaceServer raceServer{world};
    std::map<int, std::shared_ptr<practice::Guest>> guests;
    std::string lastChange;  // the answer to the latest change; a repeated request gets it again
};

[[noreturn]] void serve(const std::string& folder) {
    platform::onFlaw = [](std::string_view what) { say({{Word::flaw}, "practice server: " + std::string(what)}); };
    try {
        // The loop ends only by Trouble, when the wire is closed. Each pass finishes with over,
        // without which ask() would wait forever.
        for (Servers servers(folder);; say({{Word::over}})) {
            const Word word = hear();
            platform::setClock(word.head.time);
            servers.take(word);
        }
    } catch (const Trouble&) {  // the robot has left
    }
    // Skips the exit handlers and static destructors that this process has copied from the robot.
    _exit(0);
}

// ---- The game's side

pid_t process = -1;
std::map<int, std::string> received;  // texts for the game, by open connection

struct OnTheWay {
    PubF::DateTime due;
    std::function<void()> arrive;
};
std::deque<OnTheWay> onTheWay;  // in both directions, the next to arrive first

void arrive() {
    while (!onTheWay.empty() && onTheWay.front().due <= platform::now()) {
        // Taken out of the queue before it is called, because the call may dispatch something new
        // and so move the elements.
        const auto arrived = std::move(onTheWay.front().arrive);
        onTheWay.pop_front();
        arrived();
    }
}

void dispatch(std::function<void()> arrive, std::chrono::milliseconds time = wayThere) {
    if (time.count() == 0) return arrive();
    const PubF::DateTime due = platform::now() + time;
    // upper_bound puts it behind others due at the same moment, so texts sent in one order arrive
    // in that order.
    onTheWay.insert(std::ranges::upper_bound(onTheWay, due, {}, &OnTheWay::due), {due, std::move(arrive)});
}

std::string ask(Word question) {
    say(std::move(question));
    std::string answer;
    for (Word word = hear(); word.head.kind != Word::over; word = hear()) {
        if (word.head.kind == Word::flaw) platform::flaw(word.body);
        if (word.head.kind == Word::granted || word.head.kind == Word::refused)
            answered.push_back({word.body, word.head.kind == Word::granted});
        if (word.head.kind == Word::change) changeUnheard = true;
        if (word.head.kind == Word::retirement) coinHorsesRetired = true;
        if (word.head.kind == Word::account || word.head.kind == Word::web) answer = word.body;
        if (word.head.kind == Word::text) {
            dispatch([connection = word.head.connection, text = word.body] {
                // A reply that arrives after the game has closed the connection is dropped.
                if (received.contains(connection)) received[connection] += text;
            });
        }
    }
    return answer;
}

// After a lost request or reply the connection ends; with silence it stays open but gives nothing.
// Late holds replies back until due, and cut passes on only the beginning of one. The order
// matters to nextMishap(), which casts a number to this type.
enum class Mishap { none, refused, requestLost, replyLost, silence, late, cut };

// Starts from the default seed, so the same course of play meets the same mishaps.
std::mt19937 chance;

Mishap nextMishap() {
    if (network == Network::losesConnections) return Mishap::refused;
    if (network != Network::losesSome) return Mishap::none;
    // The game repeats a lost request a few times before it asks the player. So most tries after a lost change must
    // fail too, or it would never ask.
    if (changeUnheard && chance() % 6 != 0) return Mishap::replyLost;
    // Draws 1 to 6 are the six mishaps, each one time in 30; 0 and 7 to 29 mean none.
    const auto draw = chance() % 30;
    return draw > static_cast<unsigned>(Mishap::cut) ? Mishap::none : static_cast<Mishap>(draw);
}

class Connection : public net::Connection {
  public:
    explicit Connection(int port) : port(port) { received[number]; }

    State state() const override {
        if (port < address.portBase || port > address.onlineRiders() || mishap() == Mishap::refused) return failed;
        if (platform::now() < connected) return connecting;
        const bool lost = mishap() == Mishap::requestLost || mishap() == Mishap::replyLost || cutOff;
        return spoken && lost ? ended : open;
    }
    void send(std::string text) override {
        spoken = true;
        code = text.substr(0, 3);
        if (mishap() == Mishap::requestLost) return;
        // Copies the members instead of using this, because the connection may be gone when the
        // request arrives. Whether the reply will be heard is settled now, at sending.
        dispatch([=, number = number, port = port, code = code, heard = mishap() == Mishap::none] {
            ask({{Word::text, number, port}, text});
            // Must follow ask(), which sets the flag if the request changed something. After a
            // lost, silent, late or cut reply it stays set until a request goes through without
            // mishap.
            if (heard) changeUnheard = false;
            if (onCarriedOut) onCarriedOut(code);
        });
    }
    std::string take() override {
        // Returns before the exchange below, so the text stays in received until it is due.
        if (mishap() == Mishap::late && platform::now() < due) return "";
        std::string text = std::exchange(received[number], {});
        if (mishap() == Mishap::replyLost || mishap() == Mishap::silence || cutOff) return "";
        if (mishap() == Mishap::cut && !text.empty() && (port < address.raceRiders() || platform::now() > due)) {
            // Loses at least one character: of 10, between 0 and 9 remain.
            text.resize(chance() % text.size());
            cutOff = true;
        }
        return text;
    }
    void sendDatagram(std::string, int toPort, std::string text) override {
        if (toPort == address.riderActions()) dispatch([text] { ask({{Word::datagram}, text}); });
    }
    void close() override {
        // A second close finds nothing to erase and does nothing. Below the race ports the server
        // keeps no guest, so it need not hear of the end.
        if (received.erase(number) == 0 || port < address.raceRiders()) return;
        constexpr std::chrono::seconds unnoticed{5};  // the race server notices a broken link later than the game
        const auto hangUp = [number = number] {
            // The queue may outlast close(), which sets wire to -1.
            if (wire >= 0) ask({{Word::hangUp, number}});
        };
        dispatch(hangUp, mishap() == Mishap::none ? wayThere : unnoticed);
    }

  private:
    // Except for drawn mishaps, this follows the network and onlyCode of the moment, so it can
    // change while the connection is open. Before the first send the code is empty and does not
    // match an onlyCode that names a request.
    Mishap mishap() const {
        if (network == Network::losesSome || drawn == Mishap::refused) return drawn;
        if (!code.starts_with(onlyCode)) return Mishap::none;
        return network == Network::losesReplies    ? Mishap::replyLost
               : network == Network::losesRequests ? Mishap::requestLost
               : network == Network::losesPatience ? Mishap::silence
                                                   : Mishap::none;
    }

    static inline int connections = 0;
    const int number = ++connections;
    const int port;
    const Mishap drawn = nextMishap();
    // When a late reply arrives, which may be after the game has given up, and when a live race is cut off.
    const PubF::DateTime due = platform::now() + std::chrono::seconds(chance() % 40);
    // There and back once, as for a handshake.
    const PubF::DateTime connected = platform::now() + 2 * wayThere;
    std::string code;
    bool spoken = false;
    bool cutOff = false;
};

}  // namespace

void open(const std::string& folder) {
    int ends[2];
    if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, ends) != 0 || (process = fork()) < 0)
        throw Trouble("cannot start the practice server");
    // The robot keeps end 0 and the server end 1. Each closes its copy of the other end, or the
    // server would not notice when the robot leaves.
    wire = ends[process == 0];
    ::close(ends[process != 0]);
    if (process == 0) serve(folder);
    LangF::gDefaultStartPort = address.portBase;
    LangF::gDefaultEndPort = address.portBase + 9;
    static const std::string site = "http://practice";
    LangF::socialNetwork = site + practice::socialPath;
    platform::webShortcut = [](const std::string& at) { return ask({{Word::web}, PubF::getRight(at, site)}); };
    net::shortcut = [](int port) -> std::shared_ptr<net::Connection> { return std::make_shared<Connection>(port); };
}

void close() {
    if (wire < 0) return;
    ::close(std::exchange(wire, -1));
    // Waits only after the wire is closed, since that is what makes the server leave its loop.
    waitpid(process, nullptr, 0);
}

Account account(const std::string& name, bool veteran) {
    const PubF::Fields fields = PubF::getData2(ask({{Word::account, 0, veteran}, name}), PubF::gSep);
    return {PubF::ArrayInt64(fields, 0), PubF::ArrayStr(fields, 1)};
}

void step() {
    arrive();
    // Gives the race server its turn even when the game sends nothing, but only while a connection
    // is open.
    if (!received.empty()) ask({{Word::over}});
}

}  // namespace robot::world
