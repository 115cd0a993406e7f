// How players get into the game: first start, names, account recovery, unreachable servers.
#include "account/login.h"

#include <SDL.h>

#include <fstream>

#include "account/login_fixture.h"
#include "account/login_requests.h"
#include "net/race_link.h"
#include "net/replies.h"
#include "platform/files.h"
#include "platform/store.h"
#include "race/online/messages.h"
#include "request.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/meeting_clock.h"

namespace {

using namespace LoginScrF;

struct Login : AtTheTitle {};

// Follows a first start through its boxes: title, language, question, name, question, and back to
// the title with an account that is in memory and saved alike.
TEST_F(Login, ANewPlayerGetsThreeHorses) {
    serve();
    start();
    screenshot("screenshots/title");
    tapTitle();
    EXPECT_EQ(gLoginScreen, languageBox);
    // Comes at once, while the language box is still on its way, and must not choose a language
    // that happens to pass under the finger.
    tapAtOnce(480, 460);  // the second half of a double tap
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    settle();
    screenshot("screenshots/login_language");
    tap(480, 206);
    EXPECT_TRUE(asks("Sys_ConfirmLang"));
    settle();
    screenshot("screenshots/login_language_question");
    answer(yes);
    EXPECT_EQ(gLoginScreen, nameBox);
    settle();
    screenshot("screenshots/login_name");
    confirmName("Rosalind");
    EXPECT_TRUE(asks("Sys_ConfirmInputName"));
    settle();
    screenshot("screenshots/login_name_question");
    answer(yes);
    wait();
    EXPECT_EQ(gLoginScreen, title);
    EXPECT_EQ(PubF::gUserName, "Rosalind");
    EXPECT_EQ(PubF::gStable.rows(), 3);
    EXPECT_EQ(PubF::gHORName[1], "Morning Post");
    // Horses count from 1, so this is the last of the three, and its picture must be there as
    // well.
    EXPECT_TRUE(PubF::gHORTexture[3]);
    EXPECT_EQ(MainScrF::gSelectHorseNo, 1);
    // The saved number and password must be those in memory, or the next start would log in as
    // somebody else.
    const PubF::Fields saved = SaveDataF::CheckNewSave();
    EXPECT_EQ(saved[6], PubF::CStr(PubF::gUserID));
    EXPECT_EQ(saved[8], PubF::gPWD);
    screenshot("screenshots/after_login");
}

// Each round changes the device's language, reloads the title and creates a new account in that
// language. The pictures are taken before the answer, so that each box can be looked at in each
// language.
TEST_F(Login, SpeaksTheLanguageOfTheDevice) {
    struct Device {
        const char* language;
        int speaks;
        float choice;  // where the player finds the language in the box
    };
    // Both Chinese devices begin with language 1. The player then picks a row of the box, and the
    // row at 366 leads to language 3.
    const Device devices[] = {{"ja_JP.UTF-8", 5, 446}, {"zh_TW.UTF-8", 1, 286}, {"zh_CN.UTF-8", 1, 366}};
    serve();
    start("fr_FR.UTF-8");
    // French is not offered, so the game falls back on 2, which is also what choosing English
    // gives.
    EXPECT_EQ(PubF::gLang, 2);
    for (const Device& device : devices) {
        SDL_setenv("LANG", device.language, 1);
        // The title is set by hand because the screen shown last is a global, which outlives the
        // scene.
        gLoginScreen = title;
        scenes::load("LoginScr");
        step(3);
        EXPECT_EQ(PubF::gLang, device.speaks);
        const std::string picture = "screenshots/login_" + std::string(device.language).substr(0, 5);
        tapTitle();
        settle();
        tap(480, device.choice);
        settle();
        screenshot(picture + "_question");
        answer(yes);
        settle();
        screenshot(picture + "_name");
        if (PubF::chineseText()) {
            // Chinese players are offered a name of three characters, and the button beside it
            // offers another one.
            EXPECT_EQ(PubF::Len(PubF::gUserName), 3);
            const std::string first = PubF::gUserName;
            // Chance may offer the same name again, hence several throws before the test gives up.
            for (int throws = 0; throws < 9 && PubF::gUserName == first; ++throws) tap(690, 190);
            EXPECT_NE(PubF::gUserName, first);
        } else {
            EXPECT_EQ(PubF::gUserName, "");
            // The other languages offer no name. This one is set directly, without going through
            // the input field.
            PubF::gUserName = "太郎さん";
        }
        tap(670, 278);
        answer(yes);
        wait();
        EXPECT_EQ(PubF::gStable.rows(), 3) << device.language;
        // Japanese stays 5. For Chinese, the row at 286 keeps 1 and the row at 366 gives 3.
        EXPECT_EQ(PubF::gLang, device.speaks == 1 && device.choice > 300 ? 3 : device.speaks);
        LoadingBoxF::BackScene(0);
        wait();
        // Without this, the next device would find an account and its tap on the title would log
        // in, with no language box. The scene has to be left first, as wait() does here.
        SaveDataF::DeleteAllNow();
    }
}

TEST_F(Login, ReadsTheSavedSettings) {
    platform::setDataFolder(device);
    // Puts the values into the game's own globals and saves them from there, so the next load of
    // the scene reads a file the game wrote itself.
    const auto save = [](int displayLevel, int background, const char* password) {
        PubF::gLang = 3;
        PubF::gDisplayLevel = displayLevel;
        PubF::gBGNo = background;
        PubF::gUserID = 123456789;
        PubF::gPWD = password;
        SaveDataF::SaveSetting();
    };
    start();
    save(1, 3, "secret");
    scenes::load("LoginScr");
    step(2);
    EXPECT_EQ(PubF::gLang, 3);
    EXPECT_EQ(PubF::gHorseTexWidth, 128);
    EXPECT_EQ(PubF::gBGNo, 1);
    save(0, 2, "");
    // Differs from the 0 just saved. Finding 2 after the load shows that the saved 0 did not
    // replace it.
    PubF::gDisplayLevel = 2;
    scenes::load("LoginScr");
    step(2);
    EXPECT_EQ(PubF::gDisplayLevel, 2);
    EXPECT_EQ(PubF::gHorseTexWidth, 256);
    EXPECT_EQ(PubF::gUserID, 0);  // without a password there is no account
    // Language 3 was saved, but without an account the device's English counts.
    EXPECT_EQ(PubF::gLang, 2);
    tapTitle();
    EXPECT_EQ(gLoginScreen, languageBox);
}

// Rosalind is registered first, then the device forgets her while the server does not. Bad
// characters are refused before anything is sent, a taken name only by the server's answer.
TEST_F(Login, SaysWhatIsWrongWithAName) {
    serve();
    start();
    becomePlayer("Rosalind");
    LoadingBoxF::BackScene(0);
    wait();
    SaveDataF::DeleteAllNow();
    tapTitle();
    chooseEnglish();
    // Too short, a backslash, a quotation mark, and a letter outside ASCII. They share one
    // message.
    for (const char* name : {"Ros", "Rosa\\lind", "Rosa\"lind", "R\xC3\xB6schen"}) {
        confirmName(name);
        EXPECT_TRUE(asks("Login_UserNameTooLong")) << name;
        closeMessage();
    }
    confirmName("Rosalind");
    answer(yes);
    wait();
    EXPECT_TRUE(asks("Login_UserNameExists"));
    closeMessage();
    EXPECT_EQ(gLoginScreen, nameBox);
    // The refused name stays in the box, so the player can alter it instead of typing it afresh.
    EXPECT_EQ(PubF::gUserName, "Rosalind");
    screenshot("screenshots/login_name_taken");
    confirmName("Orlando");
    // A no to the question about the name leads back to the title, not to the name box.
    answer(no);
    EXPECT_EQ(gLoginScreen, title);
    becomePlayer("Orlando");
    EXPECT_EQ(PubF::gUserName, "Orlando");
    EXPECT_EQ(PubF::gStable.rows(), 3);
}

TEST_F(Login, RecognisesAReturningPlayer) {
    serve();
    start();
    becomePlayer("Rosalind");
    const std::int64_t id = PubF::gUserID;
    LoadingBoxF::BackScene(0);
    wait();
    EXPECT_EQ(scenes::current(), "LoginScr");
    EXPECT_EQ(PubF::gUserID, id);
    // Leaving the game empties the stable but keeps the account, so the login below has to fetch
    // the horses again.
    EXPECT_EQ(PubF::gStable.rows(), 0);
    screenshot("screenshots/title_of_a_player");
    // Cleared so that the name found after the login can only have come with it.
    PubF::gUserName.clear();
    tapTitle();
    wait();
    EXPECT_EQ(PubF::gUserName, "Rosalind");
    EXPECT_EQ(PubF::gStable.rows(), 3);
    EXPECT_EQ(scenes::current(), "ZuvaMain");  // only the first login after the game's start leads on to the stable
    // Some more frames, in case a change of scene is still to come.
    step(20);
    EXPECT_EQ(scenes::current(), "ZuvaMain");
}

// Goes through the refusals from the cheapest to the last: number and password are first checked
// on the device, which answers without wait(), and then by the server.
TEST_F(Login, RecoversAnAccountWithNumberAndPassword) {
    serve();
    start();
    becomePlayer("Rosalind");
    // Noted now, because deleting the saved data takes both away.
    const std::string id = PubF::CStr(PubF::gUserID);
    const std::string password = PubF::gPWD;
    LoadingBoxF::BackScene(0);
    wait();
    SaveDataF::DeleteAllNow();
    scenes::load("LoginScr");
    step(3);

    tap(905, 45);
    chooseEnglish();
    EXPECT_EQ(gLoginScreen, recoveryBox);
    tap(630, 328);
    EXPECT_TRUE(asks("User_IDError"));
    closeMessage();
    // One letter among the digits makes the number invalid.
    write(500, 200, "12345678a");
    tap(630, 328);
    EXPECT_TRUE(asks("User_IDError"));
    closeMessage();
    write(500, 200, id);
    // Seven characters are too few, so nothing is sent.
    write(500, 267, "1234567");
    tap(630, 328);
    EXPECT_TRUE(asks("User_InputPasswordError"));
    closeMessage();
    write(500, 267, "Wrong12345");
    screenshot("screenshots/login_recovery");
    tap(630, 328);
    wait();
    EXPECT_TRUE(asks("User_PasswordNotMatch"));
    closeMessage();
    // After a wrong password the number is still in its field, and only the password is written
    // again below.
    EXPECT_EQ(gRecoverUserID, id);
    write(500, 267, password);
    tap(630, 328);
    wait();
    EXPECT_EQ(PubF::gUserName, "Rosalind");
    const PubF::Fields saved = SaveDataF::CheckNewSave();
    EXPECT_EQ(saved[6], id);
    // Two texts put together, so both entries have to be "1".
    EXPECT_EQ(saved[3] + saved[4], "11");  // with music and sound, as for every new player
    EXPECT_EQ(gRecoverUserPWD, "");
}

// On the owner's device, somebody recovers a friend's account, or the owner his own one.
TEST_F(Login, RecoveryReplacesTheSavedAccountOnlyAfterAYes) {
    const std::string home = testing::TempDir() + "/world" + std::to_string(::getpid());
    // The world is kept in a folder, so the server can be stopped in one of the stories and come
    // back with the same players.
    serve({}, home);
    start();
    const auto newAccount = [&](const char* name) {
        SaveDataF::DeleteAllNow();
        becomePlayer(name);
        LoadingBoxF::BackScene(0);
        wait();
        return SaveDataF::CheckNewSave();
    };
    // The order matters: the account made last is the one left on the device, which makes Rosalind
    // its owner.
    const PubF::Fields guest = newAccount("Orlando"), owner = newAccount("Rosalind");
    // Bets saved under the owner's number show whether her data survived. They must be gone
    // exactly when the account was replaced.
    const auto keptBets = [&] { return SaveDataF::getBetting(1500, 7, 1, PubF::ValInt64(owner[6])); };
    const struct {
        const char* name;
        const PubF::Fields& account;
        const char* wrongPassword;
        std::vector<float> answers;  // whether to replace the account, and then whether to connect again
        bool changes;
    } stories[] = {
        {"a wrong password", guest, "Wrong12345", {}, false},
        {"a no", guest, nullptr, {no}, false},
        {"a yes, but the connection is lost", guest, nullptr, {yes, no}, false},
        {"the owner's own account", owner, nullptr, {}, false},
        {"a yes", guest, nullptr, {yes}, true},
    };
    for (const auto& [name, account, wrongPassword, answers, changes] : stories) {
        SCOPED_TRACE(name);
        SaveDataF::SaveBetting(1500, 7, 1, PubF::ValInt64(owner[6]), {"N05"});
        SaveDataF::SaveKey("NDTE", "seen");
        tap(905, 45);
        chooseEnglish();
        write(500, 200, account[6]);
        write(500, 267, wrongPassword ? wrongPassword : account[8]);
        tap(630, 328);
        wait();
        // The question appears only when the password was right and the account is not the one
        // already saved.
        EXPECT_EQ(asks("Setting_Reset"), !answers.empty());
        // Stops the server while the question is open, so the yes that follows meets a lost
        // connection.
        if (answers.size() > 1) server.reset();
        for (const float given : answers) {
            answer(given);
            wait();
        }
        if (!server) serve({}, home);
        EXPECT_EQ(SaveDataF::CheckNewSave()[6], changes ? guest[6] : owner[6]);
        EXPECT_EQ(keptBets().empty(), changes);

        // The stories end in different places: with a message, in the recovery box, on the title
        // or in the game. These steps lead each of them into the game, so that the name and the
        // news date can be compared.
        if (MsgBoxF::gShowMsgBox) closeMessage();
        if (gLoginScreen == recoveryBox) tap(754, 97);
        if (scenes::current() == "LoginScr") tapTitle();
        wait();
        EXPECT_EQ(PubF::gUserName, changes ? "Orlando" : "Rosalind");
        EXPECT_EQ(PubF::gLastNewsDate, changes ? "" : "seen");
        LoadingBoxF::BackScene(0);
        wait();
    }
    // This folder lies outside the device's folder, which is the one the fixture removes.
    std::filesystem::remove_all(home);
}

// Tries both answers to the failed connection: no leads back to the title, and yes, once the
// server is back, finishes the login with the account as it was.
TEST_F(Login, AnUnreachableServerDoesNotCostTheAccount) {
    const std::string home = testing::TempDir() + "/world" + std::to_string(::getpid());
    serve({}, home);
    start();
    becomePlayer("Rosalind");
    const std::int64_t id = PubF::gUserID;
    LoadingBoxF::BackScene(0);
    wait();

    server.reset();
    tapTitle();
    wait();
    EXPECT_TRUE(asks("Sys_DataTransferError"));
    settle();
    screenshot("screenshots/login_no_server");
    answer(no);
    EXPECT_EQ(gLoginScreen, title);
    tapTitle();
    wait();
    // The server returns while the question is still open, so the yes below repeats the request
    // that failed.
    serve({}, home);
    answer(yes);
    wait();
    EXPECT_EQ(PubF::gUserID, id);
    EXPECT_EQ(PubF::gStable.rows(), 3);
    std::filesystem::remove_all(home);
}

// Whatever arrives instead of the right answer, trying again leads to one and the same account.
TEST_F(Login, DamagedAnswersNeverCostTheAccount) {
    // Disturbs several steps of the login, so that one attempt after another fails before the
    // horses arrive.
    serve({"cut:U01:3", "garbage:H01:2", "drop:L01:1", "huge-count:H01:1"});
    start();
    tapTitle();
    chooseEnglish();
    confirmName("Rosalind");
    answer(yes);
    wait();
    // Ten tries are the limit, so a login that never succeeds ends in the assertion below and not
    // in an endless loop.
    for (int tries = 0; PubF::gStable.rows() == 0 && tries < 10; ++tries) {
        EXPECT_TRUE(asks("Sys_DataTransferError"));
        const PubF::Fields saved = SaveDataF::CheckNewSave();
        // A number saved without its password would be useless, since the game treats that as no
        // account.
        EXPECT_TRUE(saved.empty() || !saved[8].empty());
        answer(yes);
        wait();
    }
    ASSERT_EQ(PubF::gStable.rows(), 3);
    EXPECT_EQ(SaveDataF::CheckNewSave()[6], PubF::CStr(PubF::gUserID));
}

// The lists are part of the login: when their answer is lost, the player stays on the title
// without horses. The next tap starts again and gets both.
TEST_F(Login, FailsWhenTheRaceListsDoNotArrive) {
    serve({"drop:U09:1"});
    start();
    becomePlayer("Rosalind");
    EXPECT_TRUE(asks("Sys_DataTransferError"));
    answer(no);
    EXPECT_EQ(scenes::current(), "LoginScr");
    EXPECT_EQ(PubF::gStable.rows(), 0);
    tapTitle();
    wait();
    EXPECT_EQ(PubF::gStable.rows(), 3);
    EXPECT_GT(RaceF::gGroupSchedule.rows(), 0);
}

// Answers are handed in directly, with no server. An E in reply to U09 is accepted and the login
// moves on to H01, but the same reply to H01 ends it.
TEST_F(Login, GoesOnWhenTheServerHasNoRaceLists) {
    start();
    NetProcessF::startLogin("U09");
    EXPECT_TRUE(receive("U09", PubF::fieldList("E", 1)));
    EXPECT_EQ(NetProcessF::gConnectType, "H01");
    EXPECT_FALSE(receive("H01", PubF::fieldList("E", 1)));
    EXPECT_EQ(scenes::current(), "LoginScr");
}

TEST_F(Login, OffersANewStartWhenTheAccountIsGone) {
    serve();
    start();
    becomePlayer("Rosalind");
    LoadingBoxF::BackScene(0);
    wait();
    serve();  // a new server, which does not know the player
    tapTitle();
    wait();
    EXPECT_TRUE(asks("User_AccountNotFound"));
    // A no must keep the account on the device, for the server may know it again later.
    answer(no);
    step(5);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    EXPECT_EQ(SaveDataF::CheckNewSave()[6], PubF::CStr(PubF::gUserID));
    tapTitle();
    wait();
    // Deleting takes two answers: this yes only opens a second question, and the yes to that one
    // removes the saved data.
    answer(yes);
    EXPECT_TRUE(asks("Setting_SelectReset"));
    answer(yes);
    EXPECT_TRUE(asks("Setting_DeleteAllSuccess"));
    closeMessage();
    EXPECT_TRUE(SaveDataF::CheckNewSave().empty());
    becomePlayer("Orlando");
    EXPECT_EQ(PubF::gStable.rows(), 3);
}

// A folder that has the name of the new file makes saving fail, even for root.
TEST_F(Login, MakesNoAccountThatCannotBeSaved) {
    serve();
    start();
    std::filesystem::create_directories(device + "/saved.new");
    becomePlayer("Rosalind");
    EXPECT_TRUE(asks("Login_CannotSave"));
    // No number was given, so no account was made.
    EXPECT_EQ(PubF::gUserID, 0);
    closeMessage();
    step(20);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);

    std::filesystem::remove(device + "/saved.new");
    // The name box is still open, so confirming again is enough once the folder is out of the way.
    confirmName("Rosalind");
    answer(yes);
    wait();
    EXPECT_EQ(PubF::gStable.rows(), 3);
}

TEST_F(Login, ReportsAFailedSaveAndTriesAgain) {
    serve();
    start();
    tapTitle();
    chooseEnglish();
    confirmName("Rosalind");
    answer(yes);
    // Placed after the yes and before the answer arrives. The earlier attempt to save has
    // succeeded by then, so the login goes through and a later save is the one that fails.
    std::filesystem::create_directories(device + "/saved.new");
    wait();
    closeDailyGift();
    step(30);
    EXPECT_TRUE(asks("Sys_SaveFailed"));
    closeMessage();
    // The player is told once. While saving keeps failing, the message must not come back.
    step(110, 100);
    EXPECT_FALSE(asks("Sys_SaveFailed"));
    // A store opened anew reads the file itself and not what the game holds in memory.
    EXPECT_EQ(platform::TextStore("saved").read("Plo2Data"), "");

    std::filesystem::remove(device + "/saved.new");
    // Nobody taps anything here: the game saves by itself once it can.
    step(60, 100);
    EXPECT_NE(platform::TextStore("saved").read("Plo2Data"), "");
}

TEST_F(Login, FindsTheSavedAccountWhenItsDriveAppearsLate) {
    serve();
    start();
    becomePlayer("Rosalind");
    const std::int64_t id = PubF::gUserID;
    // The game starts again while its data folder is missing: a file has the folder's name.
    std::filesystem::rename(device, device + ".away");
    // With a file in its place, the folder can be neither read nor created.
    std::ofstream(device) << "in the way";
    // Opens the store afresh, as a new start would, and so finds nothing saved.
    platform::savedFile() = platform::TextStore("saved");
    LoadingBoxF::BackScene(0);
    wait();
    becomePlayer("Orlando");
    EXPECT_TRUE(asks("Login_CannotSave"));
    closeMessage();

    // The file has to go first, because a folder cannot be renamed to the name of an existing
    // file.
    std::filesystem::remove(device);
    std::filesystem::rename(device + ".away", device);
    const auto file = platform::readFile(device + "/saved");
    step(60, 100);
    // The game still has unsaved data from the time without the folder. Writing it now would
    // destroy Rosalind's account.
    EXPECT_EQ(platform::readFile(device + "/saved"), file);
    confirmName("Orlando");
    answer(yes);
    wait();
    // The player asked for Orlando, but the saved account is found and used in place of a new one.
    EXPECT_EQ(PubF::gUserID, id);
    EXPECT_EQ(PubF::gUserName, "Rosalind");
    step(60, 100);
    EXPECT_FALSE(SaveDataF::gSaveFailed);
}

// Damages the saved file in two ways and expects a copy of each, with the message naming the copy.
// A new account can then be made without touching them.
TEST_F(Login, SaysWhereTheCopyOfAnUnreadableAccountIs) {
    platform::setDataFolder(device);
    const std::string copy = device + "/saved.damaged";
    platform::TextStore scrambledOtherwise("saved");
    // The store itself is intact, but the game cannot make sense of this entry.
    scrambledOtherwise.write("Plo2Data", "M nonsense");
    scrambledOtherwise.save();
    const std::string whole = platform::readFile(device + "/saved").value();
    serve();
    start();
    EXPECT_TRUE(asks("Login_Unreadable", copy));
    EXPECT_EQ(platform::readFile(copy), whole);
    settle();
    screenshot("screenshots/login_unreadable");
    closeMessage();

    // Now the file itself is damaged, by losing its last three characters. Its content differs
    // from the first copy, so it gets a copy of its own, ending in .2.
    const std::string cut = whole.substr(0, whole.size() - 3);
    platform::replaceFile(device + "/saved", cut);
    for (int visit = 0; visit < 2; ++visit) {  // the second visit makes no further copy
        scenes::load("LoginScr");
        step(3);
        EXPECT_TRUE(asks("Login_Unreadable", copy + ".2"));
        closeMessage();
    }
    becomePlayer("Rosalind");
    LoadingBoxF::BackScene(0);
    wait();
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    // The new account has been saved over the damaged file, but the copy still holds what was
    // there before.
    EXPECT_EQ(platform::readFile(copy + ".2"), cut);
}

TEST_F(Login, StaysWithItsServerWhenAReplyIsLost) {
    serve({"drop:L01:1"});
    // Another name for the same machine, set after serve(), which writes its own address. If the
    // game changed servers, the name would change as well.
    LangF::gSysIPAddress = "localhost";
    start();
    becomePlayer("Rosalind");
    EXPECT_EQ(PubF::gStable.rows(), 3);
    EXPECT_EQ(LangF::gSysIPAddress, "localhost");
}

TEST_F(Login, UsesTheFallbackServerWhenTheFirstOneIsDown) {
    const std::string first = "127.0.0.2", fallback = "127.0.0.1";
    serve();
    // Nothing answers at this address yet, while the practice server can be reached at the
    // fallback.
    LangF::gSysIPAddress = LangF::fallbackServerChinese = first;
    LangF::fallbackServer = fallback;
    start();
    becomePlayer("Rosalind");
    EXPECT_EQ(PubF::gStable.rows(), 3) << "and nobody had to be asked";
    EXPECT_EQ(LangF::gSysIPAddress, fallback);

    practice::Options elsewhere;
    elsewhere.listen = first;
    server.reset();
    // Made by hand, because serve() has no choice of address. The server now listens only where
    // the first one was missing.
    server = std::make_unique<practice::RunningServer>(elsewhere);
    useServer();
    LoadingBoxF::BackScene(0);
    wait();
    tapTitle();
    wait();
    ASSERT_TRUE(asks("Sys_DataTransferError"));
    answer(yes);
    wait();
    // The change works in both directions: the fallback is down now, and after the yes the game is
    // back at the first address.
    EXPECT_EQ(LangF::gSysIPAddress, first);
    EXPECT_TRUE(asks("User_AccountNotFound")) << "in its new world";
}

// The device is Japanese and the player has chosen English. Returning to the scene must not take
// the device's language again.
TEST_F(Login, APlayerSentBackToTheNameBoxKeepsLanguageAndSound) {
    start("ja_JP.UTF-8");
    tapTitle();
    chooseEnglish();
    LoadingBoxF::BackScene(0);  // as after a server's error
    wait();
    EXPECT_EQ(gLoginScreen, nameBox);
    EXPECT_EQ(PubF::gLang, 2);
    EXPECT_EQ(SoundF::gBGMusic, 1);
    EXPECT_EQ(SoundF::gSoundOpen, 1);
}

TEST_F(Login, ClosesTheConnectionToARaceThatWasLeft) {
    serve();
    start();
    ONetProcessF::ONetConnect("127.0.0.1", practice::Address{"", server->portBase()}.raceRiders(), false);
    ONetF::gOnlineReceiveStr = "OR02";
    // There is no wait() after this: the connection must be closed and the received text dropped
    // by the time the call returns. A leftover message could otherwise be taken for part of the
    // next race.
    LoadingBoxF::BackScene(0);
    EXPECT_EQ(ONetF::gOnlineStatus, ONetF::closed);
    EXPECT_EQ(ONetF::gOnlineReceiveStr, "");
}

TEST_F(Login, APlayerWithAWrongSavedPasswordCanUseTheRecovery) {
    serve();
    start();
    becomePlayer("Rosalind");
    // Changes the password on the device only, so the server refuses the login that follows.
    PubF::gPWD = "Another123";
    SaveDataF::SaveSetting();
    LoadingBoxF::BackScene(0);
    wait();
    tapTitle();
    wait();
    EXPECT_TRUE(asks("Sys_SystemError_Login"));
    closeMessage();
    // Closing the first message leads on to an offer to reset, and a no must leave the saved
    // account as it is.
    EXPECT_TRUE(asks("Setting_SelectReset"));
    answer(no);
    EXPECT_EQ(SaveDataF::CheckNewSave()[8], "Another123");
    tap(905, 45);
    EXPECT_EQ(gLoginScreen, languageBox);
}

// A recovery first finds the account and then logs in. In between, its password may change, or it may be deleted.
TEST_F(Login, AFailedRecoveryDoesNotOfferToResetTheSavedAccount) {
    serve();
    start();
    becomePlayer("Rosalind");
    LoadingBoxF::BackScene(0);
    wait();
    const struct {
        std::int64_t account;
        const char* message;
    } refusals[] = {{PubF::gUserID, "Sys_SystemError_Login"}, {999'999'999, "User_UserIDNotFound"}};
    // Sets by hand what a successful search would have left behind, then sends the login itself.
    // The first account exists but its password is wrong, and the second does not exist.
    for (const auto& [account, message] : refusals) {
        gRecoverProcess = true;
        gFoundUserID = account;
        gFoundPWD = "Another123";
        NetProcessF::startRequest("U01");
        wait();
        EXPECT_TRUE(asks(message));
        closeMessage();
        step(5);
        // An ordinary login would now offer to reset. Here the refused account is not the saved
        // one, so no such question may follow.
        EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    }
    tapTitle();
    wait();
    EXPECT_EQ(PubF::gUserName, "Rosalind");
}

TEST_F(Login, AWrongInvitationCodeCanBeCorrectedOrLeftOut) {
    serve();
    start();
    tapTitle();
    chooseEnglish();
    // Set directly, as this way through the boxes does not pass the one for the code. The server
    // finds nobody with it and the player lands there.
    PubF::gInviteCode = "Nobody5678";
    confirmName("Rosalind");
    answer(yes);
    wait();
    EXPECT_TRUE(asks("Login_InviteCodeNotExist"));
    closeMessage();
    EXPECT_EQ(gLoginScreen, invitationBox);
    settle();
    screenshot("screenshots/login_invitation");
    // Refused on the device because of its length, without asking the server.
    write(500, 190, "short");
    tap(670, 278);
    EXPECT_TRUE(asks("Login_InviteCodeError"));
    closeMessage();
    write(500, 190, "");
    // write() with an empty text only selects the old code, and this key removes it. An empty code
    // is then accepted as none.
    platform::input::edit(platform::input::EditKey::remove);
    step(2);
    tap(670, 278);
    wait();
    EXPECT_EQ(PubF::gStable.rows(), 3);
}

// In an open box the key leads back to the title. On the title it asks, and after a no the same
// question can be asked again.
TEST_F(Login, TheBackKeyClosesBoxesAndAsksBeforeItQuits) {
    start();
    const auto back = [] {
        step(30);
        platform::input::pressBack();
        step(3);
    };
    tapTitle();
    back();
    EXPECT_EQ(gLoginScreen, title);
    back();
    EXPECT_TRUE(asks("Sys_QuitGame"));
    answer(no);
    EXPECT_FALSE(platform::quitting());
    back();
    answer(yes);
    EXPECT_TRUE(platform::quitting());
}

}  // namespace
