// The clubs' message boards: MSG01, MSG02A. The message server asks for no login, but only members read and write.
#include <algorithm>

#include "club_affairs.h"
#include "frame/utf8_hex.h"
#include "rivals.h"

namespace practice {
namespace {

using namespace std::chrono_literals;
using PubF::DateToStr, PubF::StrToDate;

constexpr std::size_t postsKept = 100;
constexpr const char* smallTalk[] = {
    "Good luck tonight, everyone!",
    "Anyone running in the next big one?",
    "My filly loved the rain. Who would have thought?",
    "Beaten by a nose. Again.",
    "Rest them after a race, or they lose their edge.",
    "Two more wins and we climb a place in the ranking.",
    "Keep something in hand for the last 400 metres.",
    "New foal at the farm, all legs and no manners.",
    "The inside rail is quick today.",
    "Thanks for the tip, it paid for a month of oats.",
    "Who trained that grey? What a finish!",
};

struct Post {
    std::string time;
    std::int64_t writer = 0;
    std::string text;

    template <class Notes>
    void keep(Notes& notes) {
        notes("time", time);
        notes("writer", writer);
        notes("text", text);
    }
};

struct Board {
    static constexpr const char* name = "board";
    std::deque<Post> posts;  // the newest first
    std::string nextTalk;
    int talks = 0;

    // A game asks for the posts after its newest one, so no two posts may have the same second.
    void add(PubF::DateTime time, std::int64_t writer, const std::string& text) {
        if (!posts.empty()) time = std::max(time, StrToDate(posts.front().time) + 1s);
        posts.push_front({DateToStr(time), writer, text});
        if (posts.size() > postsKept) posts.pop_back();
    }
    template <class Notes>
    void keep(Notes& notes) {
        notes("post", posts);
        notes("next_talk", nextTalk);
        notes("talks", talks);
    }
};

struct BoardRead {
    static constexpr const char* name = "board_read";
    std::string until;

    template <class Notes>
    void keep(Notes& notes) {
        notes("until", until);
    }
};

// Returns the club's board, and first adds what the rivals in the club have written since the last time, but at most
// two hours ago.
Board& boardOf(World& world, const Club& club) {
    Board& board = club.kept<Board>();
    std::vector<std::int64_t> talkers;
    for (const Member& member : club.members)
        if (rival(member.owner)) talkers.push_back(member.owner);
    PubF::DateTime next = StrToDate(std::max(board.nextTalk, DateToStr(world.now() - 2h)));
    while (next <= world.now()) {
        Dice dice("small talk", club.id, ++board.talks);
        if (!talkers.empty())
            board.add(next, dice.one(talkers), smallTalk[(club.id + 4 * board.talks) % std::ssize(smallTalk)]);
        next += std::chrono::minutes(dice.between(10, 45));
    }
    board.nextTalk = DateToStr(next);
    return board;
}

std::string readAndWrite(Request& request) {
    World& world = request.world;
    const Player* player = world.player(request.number("user"));
    const Club* club = player ? clubOf(world, player->id) : nullptr;
    if (!club || club->id != request.number("club")) return refusal(1);
    Board& board = boardOf(world, *club);
    if (const std::string text = PubF::Left(request.text("text"), 68); !text.empty())
        board.add(world.now(), player->id, text);

    FieldList fields;
    int count = 0;
    for (const Post& post : board.posts) {
        if (post.time <= request.text("newest")) break;
        fields.add(post.time, club->id, post.writer, PubF::gStrToUTF8(owner(world, post.writer)->name),
                   PubF::utf8Hex(post.text));  // in hex, so that the game cannot take it for a notice
        ++count;
    }
    if (!board.posts.empty()) player->kept<BoardRead>().until = board.posts.front().time;
    return success(count) + fields.list;
}

void sumUp(World& world, Player& player, Summary& summary) {
    const auto unread = [&](const Post& post) { return post.time > player.kept<BoardRead>().until; };
    if (const Club* club = clubOf(world, player.id))
        summary.clubMessages = int(std::ranges::count_if(boardOf(world, *club).posts, unread));
}

const Enrolled family({
    .name = "club board",
    .rows =
        {
            {"MSG01", Service::message, "club user name text newest", readAndWrite, asMember},
            {"MSG02A", Service::message, "club user newest", readAndWrite, asMember},
        },
    .sumUp = sumUp,
});

}  // namespace
}  // namespace practice
