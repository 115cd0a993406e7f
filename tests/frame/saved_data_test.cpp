/*
 * Checks that settings, bets, race results and mail are found again after saving, and that a
 * damaged record is kept as a copy. Two stores are in play, platform::preferences() and
 * platform::savedFile(), and PubF::gNewSave tells which one is in use. CheckNewSave() sets that
 * flag from what it finds, so the tests either call it first or set the flag themselves. The
 * values travel through globals in PubF and MailF, which outlive a single test.
 */
#include "frame/saved_data.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "frame/session.h"
#include "frame/text_helpers.h"
#include "platform/store.h"
#include "world/mail_store.h"

namespace {

// Gives every test an empty data folder of its own, so that nothing saved by one test is found by
// the next.
struct SavedData : testing::Test {
    SavedData() {
        // mkdtemp replaces the six X in place to make the name unique, so it needs a text that it
        // may write to.
        std::string name = testing::TempDir() + "/savedXXXXXX";
        folder = ::mkdtemp(name.data());
        platform::setDataFolder(folder);
    }
    ~SavedData() override { std::filesystem::remove_all(folder); }
    std::string folder;
};

}  // namespace

TEST_F(SavedData, SettingsStayInTheStoreThatTheyWereReadFrom) {
    EXPECT_TRUE(SaveDataF::CheckNewSave().empty());
    EXPECT_TRUE(PubF::gNewSave);

    PubF::gNewSave = false;
    // This is 2^53 + 1, the first whole number that a double cannot hold. It would come back
    // changed if the id passed through one on its way.
    PubF::gUserID = 9007199254740993;
    PubF::gPWD = "secret";
    SaveDataF::SaveSetting();
    const PubF::Fields record = SaveDataF::CheckNewSave();
    EXPECT_FALSE(PubF::gNewSave);
    ASSERT_EQ(record.size(), 15u);
    EXPECT_EQ(record[6], "9007199254740993");
    EXPECT_EQ(record[8], "secret");
    // While gNewSave is false a key goes to the preferences, and the saved file must not receive
    // it as well.
    SaveDataF::SaveKey("RoomNo", "7");
    EXPECT_NE(platform::preferences().read("RoomNo"), "");
    EXPECT_EQ(platform::savedFile().read("RoomNo"), "");

    SaveDataF::DeleteAll();
    EXPECT_TRUE(SaveDataF::CheckNewSave().empty());
    EXPECT_TRUE(PubF::gNewSave);
}

TEST_F(SavedData, UnreadableSettingsAreCopiedBeforeTheyAreReplaced) {
    // The folder is empty, so this sets gNewSave to true, and the settings below go to the saved
    // file that the test damages.
    SaveDataF::CheckNewSave();
    PubF::gUserID = 7;
    PubF::gPWD = "secret";
    const auto save = [] {
        SaveDataF::SaveSetting();
        ASSERT_TRUE(SaveDataF::DataSave());
    };
    // Replacing a readable record must leave no copy behind, so it is saved twice before the
    // check.
    save();
    save();
    EXPECT_FALSE(std::filesystem::exists(folder + "/saved.damaged"));

    // The second round damages the record again. Its copy needs a new name, or it would replace
    // the first one.
    for (const std::string copy : {"saved.damaged", "saved.damaged.2"}) {
        std::string record = platform::savedFile().read("Plo2Data");
        // Flipping one bit of one character is enough to make the record unreadable, and
        // CheckNewSave then returns nothing.
        record[5] ^= 1;
        platform::savedFile().write("Plo2Data", record);
        platform::savedFile().save();
        ASSERT_TRUE(SaveDataF::CheckNewSave().empty());
        if (copy.ends_with('2')) SaveDataF::DeleteAll();  // as a recovery does
        save();
        // The copy holds the damaged text unchanged, under the same key.
        EXPECT_EQ(platform::TextStore(copy).read("Plo2Data"), record);
    }
}

TEST_F(SavedData, BetsAndRaceResultsAreFoundAgain) {
    SaveDataF::CheckNewSave();
    EXPECT_EQ(SaveDataF::betKey(9, 7), "9B7");
    // The key 19B7 ends in 9B7. Saved first, it shows that the shorter key is still entered in the
    // list and not taken as already there.
    SaveDataF::SaveBetting(19, 7, 3, 5, {"a"});
    SaveDataF::SaveBetting(9, 7, 3, 5, {"a", "", "c", "", ""});
    // The same four numbers replace the bet, so "a" becomes "b" and the key is not listed twice.
    SaveDataF::SaveBetting(9, 7, 3, 5, {"b", "", "c", "", ""});
    EXPECT_EQ(SaveDataF::getKey("BET"),
              "19B7\x1f"
              "9B7\x1f");
    EXPECT_EQ(SaveDataF::getBetting(9, 7, 3, 5),
              "b\x1f\x1f"
              "c\x1f\x1f\x1f");
    // A bet is found when the last number matches too: 6 instead of 5 gives an empty text.
    EXPECT_EQ(SaveDataF::getBetting(9, 7, 3, 6), "");

    EXPECT_EQ(SaveDataF::getRaceServerNo(9, 7), 0);
    SaveDataF::SaveRaceServerNo(9, 7, 4);
    EXPECT_EQ(SaveDataF::getRaceServerNo(9, 7), 4);
    SaveDataF::SaveRaceResult(9, 7, "2\x1f");
    SaveDataF::SaveRaceResult(9, 7, "2\x1f");
    EXPECT_EQ(SaveDataF::getRaceResult(9, 7), "2\x1f");
    // Unlike BET, this list holds the same key twice after these saves.
    EXPECT_EQ(SaveDataF::getKey("RRI"),
              "9R7\x1f"
              "9R7\x1f");
}

TEST_F(SavedData, ZuvaRecordsKeepTheirNumbers) {
    SaveDataF::CheckNewSave();
    for (int level = 1; level <= 3; ++level) SaveDataF::SaveZuvaRaceRecord({.level = level, .race = "1~2~"});
    SaveDataF::DeleteKey("GR2");
    // The fourth race is numbered 4 by the counter in OR and does not fill the gap that GR2 has
    // left.
    SaveDataF::SaveZuvaRaceRecord({.level = 4});
    EXPECT_EQ(SaveDataF::getKey("OR"), "4");
    EXPECT_EQ(SaveDataF::getKey("GR2"), "");
    EXPECT_EQ(SaveDataF::getKey("GR3"),
              "3\x1f"
              "0\x1f"
              "1~2~\x1f"
              "0\x1f"
              "0\x1f\x1f");
    // Even if the counter is lost, no saved race is overwritten.
    SaveDataF::DeleteKey("OR");
    const std::string first = SaveDataF::getKey("GR1");
    SaveDataF::SaveZuvaRaceRecord({.level = 5});
    EXPECT_EQ(SaveDataF::getKey("GR1"), first);
}

TEST_F(SavedData, TheNewestMailComesFirst) {
    // No test step calls CheckNewSave here, so the store is chosen by hand.
    PubF::gNewSave = true;
    for (const char* date : {"2026/05/01 12:00:00", "2026/05/03 12:00:00", "2026/05/01 12:00:00"}) {
        const int row = MailF::gMail.append();
        MailF::gMASID[row] = 10 + row;
        MailF::gMASDateTime[row] = date;
        SaveDataF::SaveMailSystemDetail(row);
    }
    SaveDataF::SaveMailSystemList();
    MailF::LoadMailFromPP();
    ASSERT_EQ(MailF::gMail.rows(), 3);
    // Row 2 has the latest date and comes first. Rows 1 and 3 have the same date and keep their
    // order, which gives 2, 1, 3.
    EXPECT_EQ(MailF::gMASSortNo[1], 2);
    EXPECT_EQ(MailF::gMASSortNo[2], 1);
    EXPECT_EQ(MailF::gMASSortNo[3], 3);
}

TEST_F(SavedData, MailComesBackAsItWas) {
    // The mail must survive in both stores, and the flag chooses between them.
    for (const bool newSave : {true, false}) {
        PubF::gNewSave = newSave;
        // The mail table is global and still holds the row of the previous round.
        MailF::ClearMailSystem();
        const int row = MailF::gMail.append();
        MailF::gMASID[row] = 77;
        // The title contains separators and a line end, which must not split the saved record. The
        // literal is in parts because a digit straight after \x1f would be read as part of the
        // escape.
        MailF::gMASTitle[row] =
            "Season Champion \x1f"
            "3"
            "25\x1f"
            "1 diamonds\r";
        MailF::gMASText[row] = "two\rlines";
        MailF::gMASFromUserName[row] = "沙田";
        MailF::gMASStatus[row] = 1;
        PubF::gLastMailUserNo = 12;
        const std::string title = MailF::gMASTitle[row];
        SaveDataF::SaveMailSystemList();
        SaveDataF::SaveMailSystemDetail(row);

        // Cleared so that the 12 below can come from nowhere but the store.
        PubF::gLastMailUserNo = 0;
        SaveDataF::getMailSystemList();
        ASSERT_EQ(MailF::gMail.rows(), 1);
        EXPECT_EQ(PubF::gLastMailUserNo, 12);
        SaveDataF::getMailSystemDetail(1);
        EXPECT_EQ(MailF::gMASTitle[1], title);
        EXPECT_EQ(MailF::gMASText[1], "two\rlines");
        EXPECT_EQ(MailF::gMASFromUserName[1], "沙田");
        EXPECT_EQ(MailF::gMASStatus[1], 1);

        // The list names one mail, 77, and the huge number before it must not create more rows
        // than that.
        SaveDataF::SaveKey("MList",
                           "M\x1f"
                           "2000000000\x1f"
                           "77\x1f");
        SaveDataF::getMailSystemList();
        EXPECT_EQ(MailF::gMail.rows(), 1);
    }
}
