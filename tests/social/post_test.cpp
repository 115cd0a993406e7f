// Mail and gifts: how the game reads the server's replies, and what it keeps on the device.
#include <gmock/gmock.h>
#include <sys/wait.h>

#include <csignal>

#include "frame/frame_fixture.h"
#include "frame/utf8_hex.h"
#include "social/gift_list.h"
#include "social/mail.h"
#include "social/social_fixture.h"
#include "world/mail_store.h"

namespace {

using namespace GiftF;
using namespace MailF;
using namespace PubF;
using TxtF::getMsg;

// The age is in seconds before the server's present time and goes out as a negative number: 7200
// is a mail two hours old.
std::string mail(int id, int kind, const std::string& title, int age = 0, int hasText = 0) {
    return fieldList(id, -age, kind, title, hasText, 5, "Ida");
}

struct Mail : LoggedIn {
    // True means that the reply makes the game ask for a further page.
    static bool fetch(int more, int mails, const std::string& rows = {}) {
        return receive("M01", fieldList("", more, 0, 0, 0, mails) + rows);
    }
    static void read(int row, const std::string& text) {
        // The reply holds nothing but the text, so this row number decides which mail gets it.
        gMailSystemArrNo = row;
        fieldsSent("M02A");
        receive("M02", fieldList("", text));
    }
};

TEST_F(Mail, IsMergedByItsNumberAndKeptOnTheDevice) {
    NetProcessF::gServerDiffSec = 8 * 3600;
    // Mail 4 is the system's, and its title ends in \r: such words are the key of a message, which
    // the game looks up. Mail 9 is from a player.
    EXPECT_TRUE(fetch(1, 2, mail(4, 1, "Welcome_Email_Title\r", 7200, 1) + mail(9, 2, "Hello", 60)));
    read(1, "Welcome_Email_Detail\r");
    EXPECT_EQ(MsgBoxF::gMessageMode, MsgBoxF::socialPage);
    EXPECT_EQ(gMASStatus[1], 1);
    // Mail 4 comes a second time and must replace its row, while mail 3 is new; hence three rows
    // below and not four.
    EXPECT_FALSE(fetch(0, 2, mail(4, 1, "Again", 7200, 1) + mail(3, 3, "Club", 60)));
    EXPECT_TRUE(opened("Mail"));

    // Zeroed so that the right numbers can only come from the mails loaded from the device.
    gLastMailSysNo = gLastMailUserNo = gLastMailGroupNo = 0;
    LoadMailFromPP();
    ASSERT_EQ(gMail.rows(), 3);
    EXPECT_EQ(std::tuple(gLastMailSysNo, gLastMailUserNo, gLastMailGroupNo), std::tuple(4, 9, 3));
    // Newest first: rows 2 and 3 are both 60 seconds old and keep their order, and row 1 is two
    // hours old.
    EXPECT_EQ(std::tuple(gMASSortNo[1], gMASSortNo[2], gMASSortNo[3]), std::tuple(2, 3, 1));
    // The new title makes the mail unread again, but the text fetched earlier stays.
    EXPECT_EQ(std::tuple(gMASTitle[1], gMASStatus[1]), std::tuple("Again", 0));
    EXPECT_EQ(gMASText[1], getMsg("Welcome_Email_Detail"));
    EXPECT_EQ(TimeToRemindTime(gMASDateTime[1]), "2hr.");
}

TEST_F(Mail, KeepsItsColoursOnTheDevice) {
    fetch(0, 1, mail(1, 1, "GroupPaidCoin\r500\r", 0, 1));
    read(1, "Gift_Coin\r500\r");
    const std::pair words{gMASTitle[1], gMASText[1]};
    // The text holds the separator itself, so a store that simply split at it would cut the mail.
    // Without one in it, the comparison below would show little.
    ASSERT_THAT(words.second, testing::HasSubstr(gSep));
    LoadMailFromPP();
    EXPECT_EQ(std::pair(gMASTitle[1], gMASText[1]), words);
}

// One start of the game, in a process of its own. It ends at once, with 1, when a mail is missing that the server will
// not send again. Otherwise it fetches page after page until it is killed. After the first page, it writes to the pipe
// how many mails it had at its start.
[[noreturn]] void fetchUntilKilled(const std::string& device, int pipe) {
    // The folder is set first, so that the save opened next is the one left by the start before.
    platform::setDataFolder(device);
    SaveDataF::CheckNewSave();
    game::steps();
    LoadMailFromPP();
    // The server goes on after the last number, so each mail up to it has to be on the device.
    for (int id = 1; id <= gLastMailUserNo; ++id)
        if (gMASTitle[gMASID.rowOf(id)] != "Letter " + CStr(id)) _exit(1);
    // The numbers run from 1 without a gap, so the last one is also the count. It stays fixed
    // while the pages raise gLastMailUserNo: with 10 held, the pipe is written at 15 and not at
    // 20.
    for (const int held = int(gLastMailUserNo);;) {
        std::string rows;
        for (int id = int(gLastMailUserNo) + 1; id <= gLastMailUserNo + 5; ++id)
            rows += mail(id, 2, "Letter " + CStr(id));
        Mail::fetch(1, 5, rows);
        if (gLastMailUserNo == held + 5 && write(pipe, &held, sizeof held) < 0) _exit(2);
    }
}

TEST(KilledWhileFetching, NoMailIsLost) {
    const std::string device = testing::TempDir() + "/killed_mail" + std::to_string(::getpid());
    // Starting at -1 lets the first start pass with 0 mails.
    for (int start = 0, before = -1; start < 25; ++start) {
        int ends[2], held = 0;
        ASSERT_EQ(pipe(ends), 0);
        const pid_t game = fork();
        if (game == 0) fetchUntilKilled(device, ends[1]);
        // With this end left open, read() would wait for ever if the game ended without writing.
        close(ends[1]);
        const bool whole = read(ends[0], &held, sizeof held) > 0;
        // From 0 to about 4 milliseconds, so that the kills fall at different moments of the later
        // pages.
        usleep(unsigned(start) * 170);
        kill(game, SIGKILL);
        // Waits until the process is really gone, as the next one uses the same folder.
        waitpid(game, nullptr, 0);
        close(ends[0]);
        ASSERT_TRUE(whole) << "at start " << start;
        // The pipe is written after a whole page was taken in, so the next start must hold at
        // least 5 more mails.
        ASSERT_GT(held, before) << "the page that came before the kill is gone";
        before = held;
    }
    std::filesystem::remove_all(device);
}

TEST_F(Mail, AnEmptyPageThatPromisesMoreIsFollowedUpOnlyOnce) {
    EXPECT_TRUE(fetch(1, 0));
    EXPECT_TRUE(fetch(1, 1, mail(4, 1, "News")));
    EXPECT_TRUE(fetch(1, 1, mail(4, 1, "News")));
    EXPECT_FALSE(opened("Mail"));
    // The first empty page has used up the one follow-up, and the pages with mail in between do
    // not renew it.
    EXPECT_FALSE(fetch(1, 0));
    EXPECT_TRUE(opened("Mail"));
}

TEST_F(Mail, FromAPlayerIsShownAsPlainText) {
    const std::string forged = "GroupPaidCoin\r500\r";
    fetch(0, 2, mail(1, 2, forged, 0, 1) + mail(2, 2, utf8Hex("\r" + TxtF::gCRed + "Prize")));
    // In a system mail these words would be looked up as a message and its amount; from a player
    // they stay as typed.
    EXPECT_EQ(gMASTitle[1], forged);
    // Of the line break and the colour before the word, only a plain 3 is left.
    EXPECT_EQ(gMASTitle[2], "3Prize");
    read(1, forged);
    EXPECT_EQ(MsgBoxF::gMessageMode, MsgBoxF::information);
    EXPECT_EQ(takeMessage(), forged);
}

TEST_F(Mail, DeletingAllRemovesOnlyReadMailOfTheOpenTab) {
    fetch(0, 4, mail(1, 1, "a") + mail(2, 2, "b") + mail(3, 2, "c") + mail(4, 2, "d"));
    gMailScreen = playerTab;
    // Mail 1 is read but lies under another tab, so there is nothing to delete yet.
    markRead(1);
    DeleteSystemMessage(0);
    EXPECT_EQ(takeMessage(), getMsg("Mail_NoReadMail"));
    markRead(2), markRead(4);
    DeleteSystemMessage(0);
    LoadMailFromPP();
    // The last number stays 4 although mail 4 is deleted, or the server would send it again.
    EXPECT_EQ(std::tuple(gMail.rows(), gMASID[1], gMASID[2], gLastMailUserNo), std::tuple(2, 1, 3, 4));
    EXPECT_EQ(SaveDataF::getKey("MD4"), "");
}

struct MailOnShow : Frame {};

TEST_F(MailOnShow, IsNoLongerCountedAsNew) {
    for (const auto& [tab, mails, count] : {std::tuple{systemTab, &gMailQty, &gNewMail},
                                            {playerTab, &gMailUserQty, &gNewUserMail},
                                            {clubTab, &gMailGroupQty, &gNewGroupMail}}) {
        gMailScreen = tab;
        *mails = *count = 3;
        MailF::makeScene();
        // The sum also shows that the tabs opened in earlier rounds stay at zero.
        EXPECT_EQ(gNewMail + gNewUserMail + gNewGroupMail, 0) << tab;
    }
}

TEST_F(Mail, ADraftStaysOpenUntilTheServerHasAnswered) {
    // Of these four, only the failed transfer keeps the box open, so what the player wrote is
    // still there to send again.
    for (const auto& [reply, key, stays] : {std::tuple{fieldList("C"), "Sys_DataTransferError", true},
                                            {fieldList(""), "Mail_SendSuccess", false},
                                            {fieldList("E", 1), "Mail_BoxFull", false},
                                            {fieldList("E", 2), "Sys_AccountErrorRelogin", false}}) {
        MsgBoxF::Start_InputBox(MsgBoxF::mailToPlayer, 5, "Ida");
        receive("M03", reply);
        EXPECT_EQ(takeMessage(), getMsg(key));
        EXPECT_EQ(MsgBoxF::gShowInputBox, stays) << key;
    }
}

using Gifts = LoggedIn;

TEST_F(Gifts, AreDatedByTheServersClockAndShownInTheDevicesTime) {
    NetProcessF::gServerDiffSec = -5 * 3600;
    gNewGift = 3;
    receive("G01", fieldList("", 0));
    EXPECT_TRUE(opened("Gift"));
    EXPECT_EQ(gNewGift, 3);
    // The count is far too high, yet only the one gift that is there may become a row.
    receive("G01", fieldList("", 1'000'000, 11, -120, 3600, 1, 0, 0, 500));
    EXPECT_EQ(std::tuple(gGifts.rows(), gNewGift), std::tuple(1, 0));
    EXPECT_EQ(TimeToRemindTime(gUGT_Date[1]), "2min.");
    // The gift runs out in 3600 seconds, an hour after the device's noon, although the server's
    // clock is five hours apart.
    EXPECT_EQ(ServerToClientDate(gUGT_ExpiredDate[1]), "2026/05/01 13:00:00");
    SettingF::Reset_Variable();
    EXPECT_FALSE(gUserGiftConnected);
}

TEST_F(Gifts, AreTakenOrRefused) {
    gVIPMaxCredits[1] = gVIPMaxCoin[1] = 5000;
    // One field short of a whole reply. The numbers differ, so a field read from a neighbouring
    // place would show up below.
    const std::string balances = fieldList("", 900, 80, 7, 6, 1, 15, 16, 17, 18, 21, 22, 23, 24);
    // The success comes last because it fills gCredits, which the other cases expect to be 0.
    for (const auto& [reply, message, taken, coins] :
         {std::tuple{fieldList("E", 1), getMsg("Gift_Expired"), 0, 0},
          {fieldList("E", 2), getMsg("Gift_Get"), 1, 0},
          {fieldList("E", 5), getMsg("Gift_CreditsError"), 0, 0},
          {fieldList("E", 6), getMsg("Gift_CoinError"), 0, 0},
          {balances, "", 0, 0},  // one field is missing
          {balances + fieldList(9), getMsg("Gift_HorseItem", "Rein part", "4"), 1, 900}}) {
        // A fresh list each round, which makes the gift untaken again after the case that marks
        // it.
        receive("G01", fieldList("", 1, 11, 0, 60, horseItem + 0, 2, 0, 4));
        gCurUGTArrNo = 1;
        // The request names the gift by the server's number, 11, and not by its row, 1.
        EXPECT_EQ(fieldsSent("G02")[8], "11");
        receive("G02", reply);
        EXPECT_EQ(std::tuple(takeMessage(), gUGT_Status[1], gCredits), std::tuple(message, taken, coins));
    }
    EXPECT_EQ(std::tuple(gCoin, gActionCount, gActionRacNo, gUserFood18, gUserItem[4], gUserJockeyCoupon),
              std::tuple(80, 7, 6, 18, 24, 9));
}

}  // namespace
