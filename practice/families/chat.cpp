// The chat rooms: MSG03, MSG04, MSG05. The rivals' small talk is made up from the time. What players say is kept, with
// the answers to it.
#include <algorithm>
#include <span>

#include "dice.h"
#include "family.h"
#include "post.h"
#include "rivals.h"
#include "standings.h"

namespace practice {
namespace {

using namespace std::chrono_literals;

// The limit of 300 is shared by the lines of all rooms, while 40 is the most that one answer
// carries.
constexpr std::size_t mostKept = 300, mostSent = 40;
constexpr auto talkEvery = 50s, answerAfter = 6s;
// Turns before the current one that are still told. With 17 turns of 50 seconds in all, a line of
// small talk is gone 850 seconds after its stamp.
constexpr int talksRemembered = 16;
// Stands for all rooms in a kept line, so no entry of rooms[] may have this number.
constexpr int everyRoom = 0;

constexpr const char* racing[] = {
    "Who is riding in the next one?",
    "That favourite was never travelling.",
    "Drawn widest of all again. Just my luck.",
    "Save the whip for the last two furlongs, trust me.",
    "Did you see that finish? A nose, no more!",
    "I had the quinella and forgot to place it.",
    "The turf is riding fast today.",
    "Front runners are hard to catch at the valley.",
    "One more grade one and I am going to bed.",
    "Good evening, all. Any tips?",
    "Never back a horse for its name. I always do.",
};
constexpr const char* stableTalk[] = {
    "A carrot after a hard gallop works wonders.",
    "My mare has foaled, and he has her white blaze.",
    "Stamina from the dam and speed from the sire, I always say.",
    "Is a new saddle worth the parts?",
    "Two days of grazing and he is a different horse.",
    "Five stars from the draw at last!",
    "Do not race them tired. It only costs you the fee.",
    "I keep one sprinter, one miler and one stayer. The rest is vanity.",
};
constexpr const char* chinese[] = {"下一場有沒有心水？", "剛才那場只贏一個馬鼻！", "今天草地很快。",
                                   "又抽到外檔了。",     "我的小馬終於出生了。",   "最後四百米才好加鞭。"};
constexpr const char* japanese[] = {"次のレース、本命はどれですか？", "今のはハナ差でしたね！",
                                    "今日の芝は速いです。",           "また大外枠でした。",
                                    "うちの牝馬に仔が生まれました。", "ムチは最後の直線まで我慢です。"};
constexpr const char* englishAnswers[] = {"Well said!", "Good luck in the next one!", "Ha, just what I was thinking.",
                                          "Nice to see you here."};
constexpr const char* chineseAnswers[] = {"說得好！", "祝你好運！"};
constexpr const char* japaneseAnswers[] = {"そうですね！", "次のレースも頑張りましょう！"};

struct Room {
    int number;
    const char* title;
    int flag;
    std::span<const char*const> talk, answers;
};
// Kept lines refer to a room by its number, and the number also seeds the small talk. A room that
// gets another number loses its kept lines.
constexpr Room rooms[] = {{1, "The Grandstand", 0, racing, englishAnswers},
                          {2, "Trainers and Breeders", 4, stableTalk, englishAnswers},
                          {3, "馬迷茶座", 10, chinese, chineseAnswers},
                          {4, "競馬ラウンジ", 2, japanese, japaneseAnswers}};

struct Line {
    // All stamps are equally long, so comparing them as text puts them in order of time, then of
    // serial number.
    std::string stamp;  // "20260501193005" and a serial number: no two lines of a room have the same
    int room = everyRoom;
    // A rival or a player. With 0, or an id that owner() does not find, the line appears under the
    // name of the game.
    std::int64_t speaker = 0;
    std::string text;  // in the form that is sent

    template <class Notes>
    void keep(Notes& notes) {
        notes("stamp", stamp);
        notes("room", room);
        notes("speaker", speaker);
        notes("text", text);
    }
};

// The serial is padded to eight digits, 7 becoming "00000007", because stamps of different lengths
// would not sort by time.
std::string stampOf(PubF::DateTime time, std::int64_t serial) {
    std::string stamp = PubF::DateToStr(time);
    std::erase_if(stamp, [](char letter) { return letter < '0' || letter > '9'; });
    return stamp + PubF::Right("00000000" + PubF::CStr(serial), 8);
}

struct Said {
    static constexpr const char* name = "chat";
    std::vector<Line> lines;
    std::int64_t serial = 0;

    void add(PubF::DateTime time, int room, std::int64_t speaker, const std::string& text) {
        // Drops the line that was added first, which need not have the oldest stamp: answers are
        // added ahead of their time.
        if (lines.size() >= mostKept) lines.erase(lines.begin());
        // Counting up first makes 1 the lowest serial here. 0 is left to the small talk, so the
        // two cannot share a stamp.
        lines.push_back({stampOf(time, ++serial), room, speaker, text});
    }

    template <class Notes>
    void keep(Notes& notes) {
        notes("line", lines);
        notes("serial", serial);
    }
};

// Null if no room has the number. That includes everyRoom, so a request cannot speak to all rooms
// at once.
const Room* roomOf(const Request& request) {
    const auto room = std::ranges::find(rooms, request.number("room"), &Room::number);
    return room == std::end(rooms) ? nullptr : room;
}

// The phrases take turns, so that none comes twice in a row.
std::vector<Line> smallTalk(const Room& room, PubF::DateTime now) {
    std::vector<Line> lines;
    // Whole turns since the epoch: 1024 seconds after it, this is turn 20, which began at 1000.
    const std::int64_t latest = now.time_since_epoch() / talkEvery;
    for (std::int64_t turn = latest - talksRemembered; turn <= latest; ++turn) {
        // Nothing of the small talk is stored. The same room and turn give the same dice, so each
        // request finds the same speaker, words and stamp again.
        Dice dice("small talk", room.number, turn);
        if (!dice.chance(45)) continue;
        // Turn 25 takes phrase 25 % 11 = 3 in the first room, but 25 % 6 = 1 in the third. A
        // silent turn uses up its phrase.
        const char* words = room.talk[std::size_t(turn) % room.talk.size()];
        lines.push_back(
            {stampOf(PubF::DateTime(turn * talkEvery), 0), room.number, dice.one(rivals()).id, PubF::utf8Hex(words)});
    }
    return lines;
}

std::string listRooms(Request&) {
    FieldList fields;
    for (const Room& room : rooms) fields.add(room.number, PubF::gStrToUTF8(room.title), room.flag, 0);
    return success(std::size(rooms)) + fields.list;
}

std::string linesSince(Request& request) {
    World& world = request.world;
    const Room* room = roomOf(request);
    if (!room) return refusal(1);
    std::vector<Line> lines = smallTalk(*room, world.now());
    for (const Line& line : world.kept<Said>().lines)
        if (line.room == room->number || line.room == everyRoom) lines.push_back(line);
    // The bound is the start of the next second. At 19:30:05, lines of that second pass whatever
    // their serial, but an answer stamped 19:30:11 stays hidden until then. If `held` is empty, no
    // line counts as known.
    const std::string held = request.text("newest"), future = stampOf(world.now() + 1s, 0);
    std::erase_if(lines, [&](const Line& line) { return line.stamp <= held || line.stamp >= future; });
    // Small talk and kept lines were only joined end to end, and last() below must find the newest
    // at the back.
    std::ranges::sort(lines, {}, &Line::stamp);

    // Static and const, so that `speaker` can refer to it without a copy.
    static const Owner theGame{.name = "Kestrova", .seriesWon = {}, .racesWon = {}, .stable = {}};
    FieldList fields;
    for (const Line& line : std::span(lines).last(std::min(lines.size(), mostSent))) {
        // Looked up when the line is sent, so old lines, too, show the speaker's present name and
        // titles.
        const Owner* known = owner(world, line.speaker);
        const Owner& speaker = known ? *known : theGame;
        fields.add(line.stamp, line.speaker, 0, PubF::gStrToUTF8(speaker.name), speaker.topTrainer, speaker.topHorse,
                   speaker.winsG1, line.text);
    }
    return success() + fields.list;
}

// The request also names the player's name and titles. They are ignored, because the world knows the right ones.
std::string say(Request& request) {
    World& world = request.world;
    const Room* room = roomOf(request);
    const Player* player = world.player(request.number("user"));
    // Shortened before it is encoded, so that the cut cannot fall inside an encoded character.
    const std::string words = PubF::Left(request.text("words"), 100);
    if (!room || !player || words.empty()) return refusal(1);
    Said& said = world.kept<Said>();
    said.add(world.now(), room->number, player->id, PubF::utf8Hex(words));
    // The serial has just been raised by add(), so each line that is said gets dice of its own.
    Dice dice("answer in the chat", said.serial);
    const std::int64_t listener = dice.one(rivals()).id;
    // The answer is stored at once with a later stamp. No timer is needed, because linesSince()
    // holds it back until its time has come.
    if (dice.chance(70))
        said.add(world.now() + answerAfter, room->number, listener, PubF::utf8Hex(dice.one(room->answers)));
    // Reads "room" and "newest" from this same request, so the row of MSG04 must name both. The
    // reply brings the player's own words back to him.
    return linesSince(request);
}

// Only a veteran's world starts with news in the chat. It is dated three minutes back, so that it
// stands above whatever is said from now on.
void furnish(World& world, Player&, Standing standing) {
    if (standing != Standing::veteran) return;
    for (const Ranked& best : pastWinners(world, competition::bestOwner, 0, 1))
        world.kept<Said>().add(world.now() - 3min, everyRoom, 0,
                               notice("UserTopTrainerCur_Chatroom", best.owner->name));
}

const Enrolled family({
    .name = "talk",  // furnish() needs the data of "standings", and families are furnished in alphabetical order
    .rows =
        {
            {"MSG03", Service::message, "", listRooms},
            {"MSG04", Service::message, "room newest user name top_trainer top_horse wins_g1 words", say},
            {"MSG05", Service::message, "room newest", linesSince},
        },
    .furnish = furnish,
});

}  // namespace

// One stored line serves all rooms. The notice is kept as it comes, without the encoding that
// players' words need.
void announce(World& world, const std::string& notice) {
    world.kept<Said>().add(world.now(), everyRoom, 0, notice);
}

}  // namespace practice
