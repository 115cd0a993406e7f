// The way into the game as players walk it: first start, names, recovery, servers that are away.
#include "account/login.h"

#include "account/login_fixture.h"
#include "world/account.h"
#include "world/horses.h"

namespace {

using namespace LoginScrF;

struct Login : AtTheTitle {};

TEST_F(Login, ANewPlayerComesToThreeHorses) {
    serve();
    start();
    screenshot("screenshots/title");
    tapTitle();
    EXPECT_EQ(gLoginScreen, languageBox);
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
    EXPECT_TRUE(PubF::gHORTexture[3]);
    EXPECT_EQ(MainScrF::gSelectHorseNo, 1);
    const PubF::Fields saved = SaveDataF::CheckNewSave();
    EXPECT_EQ(saved[6], PubF::CStr(PubF::gUserID));
    EXPECT_EQ(saved[8], PubF::gPWD);
    screenshot("screenshots/after_login");
}

}  // namespace
