// The shop, the advert box and the input box, opened over the title screen, also with odd values from the server.
#include <gmock/gmock.h>

#include "account/login_fixture.h"
#include "boxes/adverts.h"
#include "boxes/input_code.h"
#include "boxes/offers.h"
#include "boxes/shop.h"
#include "frame/loading_box.h"
#include "platform/gui_reading.h"
#include "race/engine/hooks.h"
#include "world/account.h"
#include "world/events.h"
#include "zuva/championship.h"
#include "zuva/race_result.h"

namespace {

using namespace PubF;
using platform::gui::Shown;
using testing::ElementsAre;

// Makes the interface record what it draws, so that the tests can read texts and the names of
// textures from the screen.
struct Boxes : AtTheTitle {
    Boxes() {
        platform::gui::reading = true;
        start();
    }
    // The texts, ticks and crosses whose middle lies near this height of the screen, from left to right.
    static std::vector<std::string> row(float middle) {
        step();
        std::vector<std::string> found;
        for (const Shown& one : platform::gui::onShow()) {
            const bool counts = one.kind == Shown::words || one.text.starts_with("BE_bet_bar_4");
            if (counts && std::abs(one.area.y + one.area.height / 2 - middle) < 20) found.push_back(one.text);
        }
        return found;
    }
    // Compares the whole text. The name of a texture, such as "advert_film", is found in the same
    // way.
    static bool shows(std::string_view text) {
        step();
        return std::ranges::any_of(platform::gui::onShow(), [&](const Shown& one) { return one.text == text; });
    }
    static void back() {
        platform::input::pressBack();
        step(6, 100);
    }
};

TEST_F(Boxes, TheDailyGiftPageLeavesOutInvalidAmounts) {
    gUserVIP = 2;
    gUserLoginGift = 3;
    // Of these, 100 is shown, 0.5 is cut to 0 and left out, and 2.9 is cut to 2. The zeros and the
    // -4 are left out, 8 is shown, and the ninth number is beyond the places of the row.
    gVIPGift[2][1] = "100~0.5~2.9~0~-4~0~0~8~9";
    gVIPGift[6][1] = "700~";
    gFirstPay_HHCName = "Gift Horse";
    gVIPMaxRanchHorse[2] = 50;
    NewShopF::Start_NewShop(NewShopF::dailyGiftPage);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("DailyBonus_getGift_Horse", "3", "Gift Horse"));
    closeMessage();
    ASSERT_TRUE(NewShopF::gShowNewShop) << "the message has its close mark in the same place";
    EXPECT_THAT(row(224), ElementsAre("1st day", "100", "2", "8"));
    // No gifts are set for this day, so only its heading appears.
    EXPECT_THAT(row(284), ElementsAre("2nd day"));
    // Goes to the page of level 6, whose list has a single amount.
    tap(784, 125);
    EXPECT_THAT(row(224), ElementsAre("1st day", "700"));
    back();
    EXPECT_FALSE(NewShopF::gShowNewShop);

    // The message about the horse came on opening with a value of 3. With 6 the shop must open
    // without it.
    gUserLoginGift = 6;
    NewShopF::Start_NewShop();
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    tap(337, 123);
    EXPECT_THAT(row(504), ElementsAre("7th day"));
}

// Tries every language. A player at the highest VIP level is not advised to reach the next one.
TEST_F(Boxes, AMessageThatAPlaceIsFullSaysHowToMakeRoom) {
    using namespace NewShopF;
    // The text is split at its first empty line, so each translation has to keep that form.
    for (const int language : {1, 2, 3, 5}) {
        gLang = language;
        for (const auto& [quarters, key] : {std::pair{&ranch, "Ranch_FullAddSpace"},
                                            {&ranch, "Ranch_RoomLeft"},
                                            {&ranch, "Register_HorseAddSpace"},
                                            {&stable, "Horse_FullAddSpace"},
                                            {&farm, "Breed_FullAddSpace"}}) {
            const std::string text = TxtF::getMsg(key, "0", "30"), ways = TxtF::getMsg(quarters->waysToMakeRoom);
            // One of the two line breaks stays at the front of rise. The expected message
            // therefore has an empty line before the ways to make room, but a single break between
            // them and the advice.
            const std::string full = text.substr(0, text.find("\r\r")), rise = text.substr(full.size() + 1);
            // Each level has one place more than the level below it, so at level 5 the next one
            // does help.
            for (int level = 0; level <= 6; ++level) gVIPMaxRanchHorse[level] = gVIPMaxHorse[level] = 10 + level;
            gVIPMaxBornHorse = gVIPMaxHorse;
            gUserVIP = 5;
            tellFull(*quarters, text);
            EXPECT_EQ(MsgBoxF::gMessage, full + "\r\r" + ways + rise) << key;
            MsgBoxF::CloseMsgBox();
            gUserVIP = 6;
            tellFull(*quarters, text);
            EXPECT_EQ(MsgBoxF::gMessage, full + "\r\r" + ways) << key;
            MsgBoxF::CloseMsgBox();
        }
    }
}

TEST_F(Boxes, NobodyIsAdvisedToRaiseAVipLevelThatWouldNotHelp) {
    using namespace NewShopF;
    // The limits grow with every level, so at level 5 the advice is useful and at level 6 there is
    // no level left to reach.
    gVIPMaxCredits = {10, 20, 30, 40, 50, 60, 70};
    gVIPMaxCoin = {1, 2, 3, 4, 5, 6, 7};
    const auto tells = [](const std::string& key, bool withAdvice) {
        const std::string text = TxtF::getMsg(key, CStr(gUserVIP));
        // Without the advice the text ends after the first of the two line breaks, which is why 1
        // is added.
        EXPECT_EQ(MsgBoxF::gMessage, withAdvice ? text : text.substr(0, text.find("\r\r") + 1));
        MsgBoxF::CloseMsgBox();
    };
    for (const int language : {1, 2, 3, 5}) {
        gLang = language;
        for (gUserVIP = 5; gUserVIP <= 6; ++gUserVIP) {
            tellNoRoomForCoins();
            tells("Gift_CreditsError", gUserVIP < 6);
            tellNoRoomForDiamonds();
            tells("Gift_CoinError", gUserVIP < 6);
            for (const std::string key :
                 {"Group_CreateGroupNotOpen", "RanchTransfer_NotOpen", "RanchTransfer_NotCombine",
                  "User_ChangePasswordNotOpen", "User_ChangeShirtNotOpen"}) {
                // One value for each level from 0 to 6, where -1 means closed. Only level 6 is
                // open here, so a player at level 5 is told to rise.
                tellClosedAtThisLevel(key, {-1, -1, -1, -1, -1, -1, 0});
                tells(key, gUserVIP < 6);
                // Now no level is open, and the advice must be missing at level 5 too.
                tellClosedAtThisLevel(key, {-1, -1, -1, -1, -1, -1, -1});
                tells(key, false);
            }
        }
    }
}

TEST_F(Boxes, TheVipTableComparesALevelWithTheNext) {
    // The odd -1 is a storage limit here and must be printed as it is, while for the features
    // below it means that they are closed.
    gVIPMaxCoin[0] = -1, gVIPMaxCoin[1] = 40, gVIPMaxCoin[6] = 99;
    gVIPBuy6Horse[1] = 10;
    gVIPRaceChangeRM[0] = gVIPChangeShirt[0] = -1;
    NewShopF::Start_NewShop();
    tap(600, 123);
    EXPECT_THAT(row(224), ElementsAre("Diamonds storage", "-1 Diamonds", "40 Diamonds"));
    EXPECT_THAT(row(344), ElementsAre(testing::_, "-", "+10%"));
    // The highest level has no next one, so the row has one value instead of two.
    tap(784, 125);
    EXPECT_THAT(row(224), ElementsAre("Diamonds storage", "99 Diamonds"));
    tap(484, 125);

    // Drags in eleven small moves with frames between them, from 530 up to 530 less the distance.
    // With 330 a drag ends at 200, so the way to the last rows is split into two.
    const auto scroll = [](float by) {
        platform::input::press({400, 530});
        for (int part = 0; part <= 10; ++part, step(2)) platform::input::moveTo({400, 530 - by * float(part) / 10});
        platform::input::letGo();
        step(3);
    };
    scroll(330);
    scroll(330);
    // The cross stands for the -1 of level 0, the tick for level 1.
    EXPECT_THAT(row(504), ElementsAre("Change jockey silks", "BE_bet_bar_4_cross", "BE_bet_bar_4_tick"));
}

// Starts with four gifts still hidden and the second one taken, and with a film already requested.
struct Adverts : Boxes {
    Adverts() {
        gAdvGift = "16~1~1~17~2~0~18~1~1~201~1~1~204~1~1~";
        AdmobF::gAdmobRewardID = "films";
        AdmobF::Admob_RequestRewardVideo();
    }
    // An ASSERT leaves only this function, not the test that calls it.
    static void watchToTheEnd() {
        ASSERT_TRUE(shows("advert_film"));
        const DateTime began = platform::now();
        while (platform::adverts::playing()) step(1, 100);
        // The film must have run its time, at least 10 seconds, and not have ended at once.
        EXPECT_GE(DateBetweenToSecond(began, platform::now()), 10);
        step();
    }
};

TEST_F(Adverts, AreNotOfferedWithoutFiveGiftsOfWhichOneIsHidden) {
    // In order: no list, five gifts all taken, a third gift whose first number is 0, and a fifth
    // gift whose second number is 0.
    for (const char* list :
         {"", "1~1~0~1~1~0~1~1~0~1~1~0~1~1~0~", "1~1~1~1~1~1~0~1~1~1~1~1~1~1~1~", "1~1~1~1~1~1~1~1~1~1~1~1~1~0~1~"}) {
        gAdvGift = list;
        for (const int reward : {AdvViewF::forGift, AdvViewF::forSavedRace, AdvViewF::forAnotherHorse}) {
            AdvViewF::Start_AdvView(reward);
            step();
            EXPECT_FALSE(AdvViewF::gShowAdvView) << list;
        }
    }
}

TEST_F(Adverts, AFilmThatIsClosedEarlyEarnsNothing) {
    AdvViewF::Start_AdvView(AdvViewF::forGift);
    // The gifts stand 129 apart. This is the second one, whose third number is 0.
    tap(309, 396);
    EXPECT_FALSE(platform::adverts::playing()) << "that gift is taken";
    tap(438, 396);
    step(20, 100);
    // Taps while the film is running. The tap must neither end the film nor reach the box behind
    // it.
    tap(754, 97);
    EXPECT_TRUE(platform::adverts::playing());
    // The key ends the film early. The box stays open and no request may be sent, since the gift
    // was not earned.
    back();
    EXPECT_TRUE(AdvViewF::gShowAdvView) << "neither tap nor key was meant for the box";
    EXPECT_FALSE(NetProcessF::gNetProcessStart);

    // The fourth gift, 129 to the right of the third, hence the position 4 below. Only a film seen
    // to its end sends U08.
    tap(567, 396);
    watchToTheEnd();
    EXPECT_EQ(NetProcessF::gConnectType, "U08");
    EXPECT_EQ(AdvViewF::gAdvItemPos, 4);
}

TEST_F(Adverts, EarnAnotherHorseEachTimeAndSaveARideOnce) {
    ZuvaRaceCardF::gViewAdvTime = 2;
    ZuvaRaceCardF::offerAnotherHorse();
    screenshot("screenshots/advert_offer");
    // After the first film one more is left and the box stays open. After the second none is left
    // and it closes.
    for (int left : {1, 0}) {
        tap(438, 256);
        watchToTheEnd();
        EXPECT_EQ(ZuvaRaceCardF::gViewAdvTime, left);
        EXPECT_EQ(AdvViewF::gShowAdvView, left > 0);
    }

    ZuvaMainF::gSelectZuvaLevel = 7;
    // Here the film pays for saving the ride, so a single one closes the box.
    ZuvaRaceResultF::SaveRecord();
    tap(438, 256);
    watchToTheEnd();
    EXPECT_TRUE(asks("SaveRecord_Success"));
    EXPECT_FALSE(AdvViewF::gShowAdvView);
    step(5);
    // The saved entry begins with the level. The second place must stay empty, because one film
    // saves the ride once.
    EXPECT_TRUE(SaveDataF::getKey("GR1").starts_with(fieldList(7)));
    EXPECT_EQ(SaveDataF::getKey("GR2"), "");
}

TEST_F(Adverts, AreShownOnlyWhenTheServerHasNamedAUnit) {
    // With an empty name neither the request nor the call to show may start a film, and the reward
    // status must stay idle.
    AdmobF::gAdmobRewardID.clear();
    AdmobF::Admob_RequestRewardVideo();
    AdmobF::Admob_ShowRewardVideo();
    EXPECT_FALSE(platform::adverts::playing());
    EXPECT_EQ(New_ResultLogger::gRewardStatus, New_ResultLogger::rewardIdle);
    // The empty name comes first, so that no banner of the other case can be on the screen yet.
    for (const std::string unit : {"", "banners"}) {
        AdmobF::gAdmobBannerID = unit;
        AdmobF::Admob_createBanner();
        AdmobF::Admob_showBanner();
        EXPECT_EQ(shows("advert_banner"), !unit.empty());
    }
    SettingF::Reset_Variable();  // the title shows no banner
    EXPECT_FALSE(shows("advert_banner"));
}

TEST_F(Boxes, TheInputBoxClosesOnlyWithAGoodText) {
    using namespace InputCodeF;
    // The player's own number, which the cases below refuse as a receiver although its form is
    // right.
    gUserID = 123456789;
    // A case without a message is a text that the box accepts. The two comments in Latin letters
    // have 15 and 16 characters, on either side of the limit.
    const struct {
        Type type;
        const char* text;
        const char* message = nullptr;
    } cases[] = {
        {playerNumber, "", "InputCode_notNull"},
        {playerNumber, "12345678", "User_IDError"},
        {playerNumber, "12345678x", "User_IDError"},
        {playerNumber, "123456789", "User_InputTransferUser"},
        {playerNumber, "123456780"},
        {password, "", "User_InputPasswordError"},
        {password, "Furlong 8", "User_InputPasswordError"},
        {password, "Furlong8"},
        {comment, ""},
        {comment, "Fifteen letters"},
        {comment, "Sixteen letters!", "Comment_TooLog"},
        {comment, "好馬", "Comment_EnglishOnly"},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.text);
        Start_InputCode("Title", "Field", one.text, one.type);
        settle();
        // A password must not be readable on the screen. The empty one is left out, as there is
        // nothing to look for.
        if (one.type == password && *one.text) {
            EXPECT_FALSE(shows(one.text));
        }
        tap(673, 278);
        EXPECT_EQ(gShowInputCode, one.message != nullptr);
        // The text is kept even when it is refused, so the player can correct it.
        EXPECT_EQ(gShowInputResult, one.text);
        // Only an accepted comment sets this flag. Numbers and passwords leave it unset.
        EXPECT_EQ(gInputChange, one.type == comment && !one.message);
        if (!one.message) continue;
        EXPECT_TRUE(asks(one.message, "Field"));
        closeMessage();
        // Leaving with the back key drops the refused text, so nothing of it remains as a result.
        back();
        EXPECT_FALSE(gShowInputCode || gInputChange);
        EXPECT_EQ(gShowInputResult, "");
    }
}

// The player does not have to wait for a request "in passing". If it fails, its error waits until no box is open. So
// the box must not wait for the request.
TEST_F(Boxes, TheInputBoxClosesWhileARequestRunsInPassing) {
    InputCodeF::Start_InputCode("Title", "Field", "123456780", InputCodeF::playerNumber);
    step();
    NetProcessF::askInPassing("E03");
    settle();
    // Makes sure that the request is still running at the tap, as the test would show nothing
    // otherwise.
    EXPECT_TRUE(NetProcessF::gNetProcessStart);
    tap(673, 278);
    EXPECT_FALSE(InputCodeF::gShowInputCode);
}

}  // namespace
