// The mailbox: M01, M02, M03. The game keeps the mails that it has fetched. So it only names its highest mail number of
// each kind, and gets the newer ones.
#include <algorithm>
#include <span>

#include "account.h"
#include "dice.h"
#include "family.h"
#include "friends.h"
#include "post.h"
#include "rivals.h"
#include "standings.h"

namespace practice {
namespace {

using namespace std::chrono_literals;

enum Kind { fromGame = 1, fromPlayer, fromClub };
constexpr int mailsOnPage = 10;
constexpr int mostUnfetched = 50;      // from players; with so many, the box is full
constexpr std::size_t mostKept = 100;  // a new mail then replaces the oldest, read or not

struct Mail {
    std::int64_t id = 0;
    int kind = fromGame;
    std::string sent;
    std::string title, text;  // in the form that is sent
    std::int64_t sender = 0;
    int fetched = 0;

    template <class Notes>
    void keep(Notes& notes) {
        notes("id", id);
        notes("kind", kind);
        notes("sent", sent);
        notes("title", title);
        notes("text", text);
        notes("sender", sender);
        notes("fetched", fetched);
    }
};

struct Mailbox {
    static constexpr const char* name = "mailbox";
    std::vector<Mail> mails;
    std::string lastDay;  // the last day on which a friend may have written

    int unfetched(int kind) const {
        return int(std::ranges::count_if(mails, [&](const Mail& mail) { return mail.kind == kind && !mail.fetched; }));
    }

    template <class Notes>
    void keep(Notes& notes) {
        notes("mail", mails);
        notes("last_day", lastDay);
    }
};

struct PostOffice {
    static constexpr const char* name = "post_office";
    std::int64_t lastMail = 0;

    template <class Notes>
    void keep(Notes& notes) {
        notes("last_mail", lastMail);
    }
};

// What rivals write is kept in English, and each reader gets it in their own language.
struct Phrase {
    const char *english, *traditional, *simplified, *japanese;
};
constexpr Phrase phrases[] = {
    {"Your colours looked well in the paddock today. Good luck this week!", "您的彩衣今天在沙圈很搶眼。祝您本週好運！",
     "您的彩衣今天在沙圈很抢眼。祝您本周好运！", "今日のパドックで勝負服が映えていました。今週も幸運を！"},
    {"The going is soft at the valley. Bring a horse that likes the rain.", "谷地的草地很軟，帶匹愛雨天的馬來吧。",
     "谷地的草地很软，带匹爱雨天的马来吧。", "谷の芝は重いですよ。雨が好きな馬を連れてきてください。"},
    {"I have a young one for the mile. You had better keep training!", "我有匹跑一哩的新馬，您要加緊操練了！",
     "我有匹跑一英里的新马，您要加紧操练了！", "マイル向きの若駒がいます。調教を怠らないでくださいね！"},
    {"Beaten by a nose again. Tea and carrots at my yard, if you care to come.",
     "又輸了一個馬鼻。有空來我的馬房喝茶吃蘿蔔吧。", "又输了一个马鼻。有空来我的马房喝茶吃萝卜吧。",
     "またハナ差で負けました。よければ厩舎へお茶とニンジンをどうぞ。"},
    {"A tip between friends: rest a tired horse, and he will pay you back.",
     "朋友間的貼士：讓疲倦的馬休息，牠會報答您。", "朋友间的贴士：让疲倦的马休息，它会报答您。",
     "ここだけの話、疲れた馬は休ませれば恩返しをしてくれます。"},

    {"Good to hear from you! See you at the races.", "收到您的信真高興！馬場見。", "收到您的信真高兴！马场见。",
     "お便りうれしいです！競馬場でお会いしましょう。"},
    {"Thank you for writing. I am off to morning gallops, more later!", "謝謝來信。我要去看晨操，遲些再談！",
     "谢谢来信。我要去看晨操，迟些再谈！", "お手紙ありがとう。朝の調教に行くので、また後で！"},
    {"Kind of you. May the best horse win, as long as it is mine.", "您真客氣。願最好的馬勝出，只要是我的！",
     "您真客气。愿最好的马胜出，只要是我的！", "ご親切に。一番強い馬が勝ちますように。うちの馬ならね。"},

    {"Delighted to be friends! Let us see whose horses are the faster.", "很高興和您做朋友！看看誰的馬跑得快。",
     "很高兴和您做朋友！看看谁的马跑得快。", "フレンドになれてうれしいです！どちらの馬が速いか勝負です。"},
};
constexpr std::span greetings(phrases, 5), answers(phrases + 5, 3);
constexpr const Phrase& toNewFriend = phrases[8];

Mail& deliver(World& world, Mailbox& box, Mail mail) {
    mail.id = ++world.kept<PostOffice>().lastMail;
    mail.sent = PubF::DateToStr(world.now());
    while (box.mails.size() >= mostKept) box.mails.erase(box.mails.begin());
    return box.mails.emplace_back(std::move(mail));
}

Mail letter(std::int64_t sender, const std::string& words) {
    return {0, fromPlayer, {}, PubF::utf8Hex(words), {}, sender};
}

std::string titleIn(std::int64_t language, const Mail& mail) {
    const auto phrase = std::ranges::find(phrases, PubF::gUTF8ToStr(mail.title), &Phrase::english);
    if (!rival(mail.sender) || phrase == std::end(phrases)) return mail.title;
    return PubF::utf8Hex(language == 1   ? phrase->traditional
                         : language == 3 ? phrase->simplified
                         : language == 5 ? phrase->japanese
                                         : phrase->english);
}

// The player's mailbox. A new one gets the mails of welcome. Later, a rival among the player's friends writes on about
// every second day. He stops while a whole page of letters is unread, so that players still find room.
Mailbox& mailbox(World& world, Player& player) {
    Mailbox& box = player.kept<Mailbox>();
    const std::string before = std::exchange(box.lastDay, PubF::DateToStr(world.now()).substr(0, 10));
    if (before.empty()) {
        deliver(world, box, {0, fromGame, {}, notice("Welcome_Email_Title"), notice("Welcome_Email_Detail")});
        deliver(world, box, {0, fromGame, {}, notice("Welcome_InviteCode", welcomeCode), {}});
    } else if (before != box.lastDay && !friendsOf(player).empty()) {
        Dice dice("letter of " + box.lastDay, player.id);
        const Owner* writer = rival(dice.one(friendsOf(player)));
        const bool writes = writer && dice.chance(60) && box.unfetched(fromPlayer) < mailsOnPage;
        if (writes) deliver(world, box, letter(writer->id, dice.one(greetings).english));
    }
    return box;
}

void sendLetter(World& world, Player& to, const Owner& from, const std::string& words) {
    deliver(world, mailbox(world, to), letter(from.id, words));
}

std::string fetchMail(Request& request) {
    World& world = request.world;
    Mailbox& box = mailbox(world, *request.player);
    const std::int64_t held[] = {0, request.number("last_system"), request.number("last_player"),
                                 request.number("last_club")};
    // The game has one tab for its own mails and one for those of players, and opens on one that has news. It needs the
    // counts only if the other tab has news, too.
    const bool onBothTabs = box.unfetched(fromGame) > 0 && box.unfetched(fromPlayer) > 0;
    const std::array counts{onBothTabs ? box.unfetched(fromGame) : 0, onBothTabs ? box.unfetched(fromPlayer) : 0, 0};
    FieldList rows;
    int found = 0;
    for (Mail& mail : box.mails) {
        const bool wanted = mail.id > held[std::clamp<int>(mail.kind, fromGame, fromClub)];
        if (wanted && ++found > mailsOnPage) continue;
        mail.fetched = 1;
        if (!wanted) continue;
        const Owner* sender = owner(world, mail.sender);
        rows.add(mail.id, PubF::DateBetweenToSecond(world.now(), PubF::StrToDate(mail.sent)), mail.kind,
                 titleIn(request.number("language"), mail), mail.text.empty() ? 0 : 1, mail.sender,
                 PubF::gStrToUTF8(sender ? sender->name : ""));
    }
    return success(found > mailsOnPage ? 1 : 0, counts[0], counts[1], counts[2], std::min(found, mailsOnPage)) +
           rows.list;
}

// The request does not say who asks, so anybody could read these texts. That is why only mails from the game have one.
std::string longText(Request& request) {
    for (Player& player : request.world.players())
        for (const Mail& mail : player.kept<Mailbox>().mails)
            if (mail.id == request.number("mail") && !mail.text.empty()) return success(mail.text);
    return refusal(1);
}

std::string sendToPlayer(Request& request) {
    World& world = request.world;
    if (const Owner* reader = rival(request.number("receiver"))) {
        Dice dice("answer", reader->id, world.kept<PostOffice>().lastMail);
        sendLetter(world, *request.player, *reader, dice.one(answers).english);
        return success();
    }
    Player* receiver = world.player(request.number("receiver"));
    if (!receiver) return refusal(2);
    if (mailbox(world, *receiver).unfetched(fromPlayer) >= mostUnfetched) return refusal(1);
    sendLetter(world, *receiver, *request.player, PubF::Left(request.text("words"), 102));
    return success();
}

void sumUp(World& world, Player& player, Summary& sum) {
    const Mailbox& box = mailbox(world, player);
    sum.newMails = box.unfetched(fromGame);
    sum.newPlayerMails = box.unfetched(fromPlayer);
    sum.newClubMails = box.unfetched(fromClub);
}

void furnish(World& world, Player& player, Standing standing) {
    if (standing != Standing::veteran) return;
    for (int number = 0; number < std::ssize(greetings); ++number)
        sendLetter(world, player, rivals()[std::size_t(number * 2)], greetings[std::size_t(number)].english);
    sendPrize(world, player, notice("UserG1Champ_Title", 3), competition::g1, 3);
    std::vector<Mail>& mails = mailbox(world, player).mails;
    auto age = 7h * std::ssize(mails);
    for (Mail& mail : mails) mail.sent = PubF::DateToStr(world.now() - (age -= 7h) - 25min);
}

void firstMail(Example& example) {
    example.set("mail", mailbox(example.world, example.player).mails.front().id);
}

const Enrolled family({
    .name = "mail",
    .rows =
        {
            {"M01A", Service::other,
             "noise version language device noise user password login last_system last_player last_club", fetchMail},
            {"M02A", Service::other, "version noise noise noise language device mail", longText, firstMail},
            {"M03A", Service::other, "version language device user password login receiver words", sendToPlayer,
             [](Example& example) { example.set("receiver", rivals().front().id); }},
        },
    .furnish = furnish,
    .sumUp = sumUp,
});

}  // namespace

void sendMail(World& world, Player& to, const std::string& title, const std::string& text) {
    deliver(world, mailbox(world, to), {0, fromGame, {}, title, text});
}

void sendClubMail(World& world, Player& to, const std::string& title) {
    deliver(world, mailbox(world, to), {0, fromClub, {}, title, {}});
}

void sendFriendsLetter(World& world, Player& to, const Owner& from) {
    sendLetter(world, to, from, toNewFriend.english);
}

}  // namespace practice
