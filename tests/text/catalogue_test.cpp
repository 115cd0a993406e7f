/*
 * Checks the labels and messages of languages 1, 2, 3 and 5, both in the tables and as the game
 * hands them out. The two .inc lists are expanded into a list of keys and a map of labels, so the
 * tests that loop over them also cover entries added later. Most tests choose a language with
 * use(), which changes global state: gLang, the shown labels and the colour markers. The fixture
 * does not put that state back, so a test that expects labels or markers to be unset needs a
 * process in which no language was set before.
 */
#include "text/catalogue.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <map>
#include <regex>

#include "frame/session.h"
#include "frame/utf8_hex.h"
#include "text/tables.h"

using namespace TxtF;
using testing::EndsWith;
using testing::HasSubstr;
using testing::Not;
using testing::StartsWith;

namespace {

// In the texts below, \0372 and \0373 begin a blue or red part, \0371 ends it.
constexpr int languages[] = {1, 2, 3, 5};

// A message key with the number of the last field that its text takes. Fields count from 1, and 0
// stands for a message without fields.
struct Key {
    std::string_view name;
    int lastField;
};
constexpr Key keys[] = {
#define MESSAGE(key, fields) {#key, fields},
#include "text/messages.inc"
};

// Every text that a language gives to a label, by name; "Horse_Item 2" is an entry of a list.
struct LabelWords : std::map<std::string, const char*> {
    // The list is included inside the body, so each of its entries becomes a call of add or
    // addList on this map. EMPTY_LABEL expands to nothing, so such labels are not in the map and
    // no test here visits them.
    explicit LabelWords(const LabelTable& table) {
#define LABEL(name) add(#name, table.name);
#define LABELS(name, first, last) addList(#name, first, last, table.name);
#define EMPTY_LABEL(name)
#include "text/labels.inc"
    }

    void add(std::string_view name, Text text) {
        // The words may be null, which means that the language has no entry for the label. That
        // differs from an empty text, so the pointer is kept as it is.
        emplace(name, text.words);
    }
    // The array starts at 0 but the names start at first. With first = 2, the entry "name 4" is
    // read from texts[2].
    void addList(const char* name, int first, int last, const Text* texts) {
        for (int entry = first; entry <= last; ++entry)
            add(std::string(name) + " " + std::to_string(entry), texts[entry - first]);
    }
};

struct Catalogue : testing::Test {
    // gLang must be set first, because Init_Language takes the language from it. Setting gLang
    // alone already changes what getMsg returns, but not the labels or the colour markers.
    void use(int language) {
        PubF::gLang = language;
        Init_Language();
    }
};

// Passes the fields as one list, for tests that build them in a loop or leave some empty. Without
// a list, each field of the text becomes empty.
std::string message(std::string_view key, const PubF::Fields& fields = {}) {
    return getMsg(key, fields);
}

}  // namespace

TEST_F(Catalogue, EveryLanguageHasEveryLabel) {
    // These labels may be empty: some languages put words around a number and others do not, and only a club's
    // members, officers and leaders have names for their grades.
    const std::string everywhere = "Horse_(Training|Feed)|RaceList_ClassicWorld_Detail2|Group_Grade [1-7]|";
    // Like the pattern above, this ends with a bar so that the names for one language can be
    // joined to it. The joined pattern must match a whole name.
    const std::string secondLines = "Chat_AllowSpeak1|BuyHorse_Guide(11|211|221)|";
    const std::map<int, std::string> emptyIn = {
        {1, secondLines + "Facebook_RaceText2"},
        {2,
         "Pub_(RunNo2?|Time|HorseQty|ItemQty|Race)|RunReady_Detail1|RaceList_HorseWT1|ZuvaRace_Mission7_down2|"
         "BuyHorse_RetrictPCS"},
        {3, secondLines + "Facebook_RaceText2"},
        {5, secondLines + "Facebook_RaceText3|RaceList_HorseWT1"},
    };
    for (int language : languages) {
        const std::regex empty(everywhere + emptyIn.at(language));
        // Reads the table directly and does not call use(), so the labels on show play no part
        // here.
        for (const auto& [name, words] : LabelWords(languageOf(language)->labels)) {
            if (name == "BuyHorse_6StarChance") continue;  // no screen shows it
            // Stops the test at a null, because the next checks read through the pointer.
            ASSERT_NE(words, nullptr) << name << " in language " << language;
            // Compares both ways: a text that is missing fails, and so does a text in a label that
            // is listed as empty. A label that gets words must therefore leave the pattern.
            EXPECT_EQ(*words == 0, std::regex_match(name, empty)) << name << " in language " << language;
            // \x1f is the same character as \037, the start of a colour marker. Labels are shown
            // as they stand, without fields, so braces have no place in them either.
            EXPECT_EQ(std::string_view(words).find_first_of("\r\n\x1f{}"), std::string_view::npos) << name;
        }
    }
}

TEST_F(Catalogue, ShowsEnglishLabelsOnceTheLanguageIsSet) {
    // Holds only while no language has been set in this process.
    EXPECT_EQ(Bet_Win + Weather_Str[1], "");
    use(2);
    EXPECT_EQ(Bet_Win, "Win");
    EXPECT_EQ(Pub_Prize, " Prize");
    EXPECT_EQ(Race_RegisterMessage[4], "Min. 115 ");
    EXPECT_EQ(Race_RegisterMessage[5], "Min. 105");
    EXPECT_EQ(Group_Grade[0], "Members");
    EXPECT_EQ(Group_Grade[9], "Leader");
    EXPECT_EQ(Horse_Color[13], "");
    EXPECT_EQ(Horse_Color[14], "Zebra");
    EXPECT_EQ(Horse_Color[25], "Bat");
    // An index without a text gives an empty string, even when it is negative.
    EXPECT_EQ(Weather_Str[0] + Weather_Str[7] + Weather_Str[-1], "");
    EXPECT_EQ(Series_Condition[4], "Horse to win below 2 races within one season");
}

TEST_F(Catalogue, UnknownLanguageKeepsTheLabels) {
    use(2);
    for (int language : {4, 0, 6, -1}) {
        // The marker is cleared to show that Init_Language sets it even for an unknown language,
        // while the English labels from before stay. Messages are looked up by gLang and so become
        // empty.
        gCBlue.clear();
        use(language);
        EXPECT_EQ(Bet_Win, "Win");
        EXPECT_EQ(gCBlue, "\0372");
        EXPECT_EQ(getMsg("Sys_QuitGame"), "");
    }
}

// A text that mentions a field too many would show a gap. A text that mentions one too few would leave out a name or an
// amount.
TEST_F(Catalogue, EveryMessageShowsItsFields) {
    PubF::Fields fields;
    // The fields are 7701 to 7715, so a number found in the text tells which field it came from:
    // 7703 is field 3. The highest one found must be the last field that the list declares for the
    // key.
    for (int field = 1; field <= 15; ++field) fields.push_back(std::to_string(7700 + field));
    for (int language : languages) {
        use(language);
        for (const auto& [key, lastField] : keys) {
            const std::string text = message(key, fields);
            if (text.empty() || (key == "RanchMix_ConfirmMix" && language == 2)) continue;  // says "this horse"
            int highest = 0;
            const std::regex field("77(\\d\\d)");
            for (std::sregex_iterator found(text.begin(), text.end(), field), end; found != end; ++found)
                highest = std::max(highest, std::stoi((*found)[1]));
            // The last field of these two is not shown: it only chooses words.
            const bool choosesWords = key == "BuyHorseEvent_Detail" || key == "CoinChamp_HorsesRetired";
            // For these two, the last visible field is the one before the last. In
            // BuyHorseEvent_Detail a horse takes two fields, its name and its kind, and the kind
            // appears only as a word such as "Mare".
            EXPECT_EQ(highest, choosesWords ? lastField - 1 : lastField)
                << key << " in language " << language << ": " << text;
            EXPECT_EQ(text.find_first_of("{}|\n"), std::string::npos) << key << ": " << text;
        }
    }
}

// The message box shows a line only if it ends with a line break. Labels and chat lines must have none, because they
// would show it.
TEST_F(Catalogue, OnlyMessagesForTheMessageBoxEndWithALineBreak) {
    const std::regex singleLine(
        "Register_Message1[2-4]_\\d|Register_Message15|Register_Notice|TrainTips(1\\d|20)|.*_Short|.*_Chatroom|"
        "BetWinnerPaidAll_Title");
    int singleLines = 0;
    for (int language : languages) {
        use(language);
        for (const auto& [key, lastField] : keys) {
            const std::string text = message(key);
            if (text.empty()) continue;
            // The key is a string_view, which regex_match does not accept directly, hence the two
            // iterators. The two bet titles are single lines in each language except English.
            const bool single = std::regex_match(key.begin(), key.end(), singleLine) ||
                                (language != 2 && (key == "UserBet_Title" || key == "UserAccBet_Title"));
            singleLines += single && language == 2;
            EXPECT_EQ(text.ends_with('\r'), !single) << key << " in language " << language;
            EXPECT_FALSE(text.starts_with('\r')) << key;
        }
    }
    // Counts the English texts that the pattern picks. A new single-line message must be added to
    // this number, and a pattern that suddenly takes in more or fewer keys is noticed.
    EXPECT_EQ(singleLines, 52);
}

TEST_F(Catalogue, EveryLanguageHasEveryMessage) {
    for (int language : languages) {
        use(language);
        for (const auto& [key, lastField] : keys) {
            // No screen asks for these two.
            const bool lacking = (key == "RaceCard_WorldRaceSpecialHorse" && language != 5) ||
                                 (key == "Group_Create3GI" && language != 2);
            // Compares both ways, so a text that is added for one of the two lacking keys fails
            // here until the condition is changed.
            EXPECT_EQ(message(key).empty(), lacking) << key << " in " << language;
        }
    }
}

// Finds texts that are still in English, or that were copied from another language's table.
TEST_F(Catalogue, EveryLanguageIsInItsOwnScript) {
    // These words may stay in Latin letters and are removed before the search. After that, three
    // Latin letters in a row count as English: "Win" fails, while a unit of two letters such as
    // "kg" passes.
    const std::regex latinWords("Kestrova|Facebook|Zuva|Level|VIP|GII?|Good|AUTO|PWR|BGM|lbs");
    const std::regex english("[A-Za-z]{3}");
    // For each language, characters that its own texts do not use. The question mark is checked
    // too: Chinese texts must not have the wide one, and Japanese lines must not end with the
    // narrow one. English has no entry and is not checked.
    const std::map<int, std::vector<std::string>> foreign = {
        {1, {"马", "赛", "骑", "场", "请", "奖", "组", "币", "の", "を", "ー", "？"}},
        {3, {"馬", "賽", "騎", "場", "請", "獎", "組", "幣", "の", "を", "ー", "？"}},
        {5, {"马", "賽", "赛", "們", "這", "獎", "幣", "經", "?\r"}},
    };
    for (const auto& [language, characters] : foreign) {
        use(language);
        std::vector<std::string> texts;
        // Labels come from the table, because a label on show may still hold the words of the
        // language before. A null becomes an empty text, since a string cannot be built from a
        // null pointer.
        for (const auto& [name, words] : LabelWords(languageOf(language)->labels)) texts.push_back(words ? words : "");
        for (const Key& key : keys) texts.push_back(message(key.name));
        for (const std::string& text : texts) {
            EXPECT_FALSE(std::regex_search(std::regex_replace(text, latinWords, ""), english)) << text;
            for (const std::string& character : characters) EXPECT_THAT(text, Not(HasSubstr(character))) << language;
        }
    }
}

// Both tables use the words of Hong Kong, so the simplified one follows the traditional one character for character.
TEST_F(Catalogue, BothChineseTablesSayTheSame) {
    const std::regex wordedApart(
        "ZuvaRace_DistanceNotMatch|Ranch_FullAddSpace|Ranch_BuyHorseRecordEvents|NewUser_Finish1");
    for (const auto& [key, lastField] : keys) {
        use(1);
        const std::string traditional = message(key);
        use(3);
        const std::string simplified = message(key);
        if (std::regex_match(std::string(key), wordedApart)) continue;
        // Sizes are in bytes. A simplified character normally takes as many bytes in UTF-8 as its
        // traditional form, so only an added or dropped character changes the size.
        EXPECT_EQ(simplified.size(), traditional.size()) << key;
        // The game's own account is 戶口; 帳號 is the one at the social network.
        EXPECT_EQ(simplified.find("户口"), traditional.find("戶口")) << key;
        if (traditional.find("帳號") != std::string::npos) {
            EXPECT_THAT(traditional, HasSubstr("Facebook")) << key;
        }
    }
}

// A colour that does not end would colour the rest of the message box.
TEST_F(Catalogue, ColoursEndWithinTheirLine) {
    // Matches a colour that meets a line break, the end of the text or another colour before its
    // end marker. "\0372Tom\r" matches. "\0372Tom\0371\r" does not, because the middle part cannot
    // pass the next \037.
    const std::regex unclosed("\037[23][^\037]*(\r|$|\037[23])");
    for (int language : languages) {
        use(language);
        for (const Key& key : keys)
            EXPECT_FALSE(std::regex_search(message(key.name, PubF::Fields(15, "1")), unclosed))
                << key.name << " in " << language;
    }
}

// A message that sends the player to a button, a food or a competition must use the same name as the screen.
TEST_F(Catalogue, MessagesNameThingsAsTheScreensDo) {
    for (int language : {1, 3, 5}) {
        use(language);
        // Built anew after each use(), because the strings are copies of the labels in the current
        // language.
        const std::pair<const char*, std::string> mentions[] = {
            {"Sys_SystemError", User_Recover},
            {"Sys_SystemError_Login", User_Recover},
            {"Sys_SystemError_Login", Setting_ResetAccount},
            {"Register_Condition7", RaceList_RaceCondition},
            {"Register_Message16", Training_Food[16]},
            {"NewUser_StableIntro", Training_Food[7]},
            {"CoinChamp_Help", User_Ranch},
            {"CoinChamp_RegisterSuccess", User_Ranch},
            {"NewUser_BuyHorse", BuyHorse_BuyTenHorse},
            {"CoinChamp_Help", CoinChamp_Title},
            {"Group_ChampInHelp", Group_ChampInTitle},
            {"Group_ChampFightHelp", Group_ChampFightTitle},
            {"Ranch_BuyHorseRecordEvents", BuyHorse_BuyHorseRecordTitle},
            {"Gift_Coin", User_Coin},
            {"User_NoCoin", User_Coin},
            {"GroupMemberPayment_Coin", User_Coin},
            {"Gift_Credits", User_Credits},
            {"User_NoCredits", User_Credits},
            {"GroupMemberPayment_Credits", User_Credits},
        };
        for (const auto& [key, word] : mentions) EXPECT_THAT(getMsg(key), HasSubstr(word)) << key;

        // Each row is a tip and the two entries of Training_Food that its short text must name.
        // For instance, TrainTips10_Short names entries 2 and 16. The trainer's tests expect the
        // same numbers from adviceFor, so a change there needs a change here.
        constexpr int advice[][3] = {{10, 2, 16}, {11, 3, 17}, {13, 5, 15}, {14, 13, 15}, {15, 14, 18},
                                     {16, 4, 15}, {17, 4, 15}, {18, 4, 18}, {19, 7, 16},  {20, 12, 17}};
        for (const auto& [tip, first, second] : advice)
            for (int food : {first, second})
                EXPECT_THAT(getMsg("TrainTips" + std::to_string(tip) + "_Short"),
                            HasSubstr("【" + Training_Food[food] + "】"));

        // The order matters: the place in this list, counted from 1, is the number in the key and
        // in the title. The third name must appear in SchMessage_Event_Title3 as "【3.", the name
        // and "】".
        const std::vector<std::string> competitions = {Record_User_Champ,
                                                       Record_User_G1Champ,
                                                       Record_UserWorld,
                                                       Record_Horse_Champ,
                                                       Record_Group_G1Champ,
                                                       Record_Group_Champ,
                                                       Record_UserBet,
                                                       Record_UserAccBet,
                                                       Record_Horse_King,
                                                       Record_User_TopTrainerChamp,
                                                       Record_Horse_TopofHorseChamp,
                                                       Record_Group_TopofGroupChamp,
                                                       "Zuva " + ZuvaChamp_Title,
                                                       ZuvaOnlineChamp_Title,
                                                       Record_User_G2Champ};
        int count = 0;
        for (const std::string& name : competitions) {
            const std::string number = std::to_string(++count);
            // Each name may occur once only, or players could not tell two competitions apart.
            EXPECT_EQ(std::ranges::count(competitions, name), 1) << name;
            EXPECT_THAT(getMsg("SchMessage_Event_Title" + number), HasSubstr("【" + number + "." + name + "】"));
        }
    }
}

TEST_F(Catalogue, AChangeOfLanguageReplacesTheLabels) {
    // The order is needed below: Chinese in traditional characters comes just before simplified,
    // so that a label missing from the simplified table still shows the traditional words.
    for (const auto& [language, name] : {std::pair{2, "English"}, {1, "繁體中文"}, {3, "简体中文"}}) {
        use(language);
        EXPECT_THAT(getMsg("Sys_ConfirmLang"), HasSubstr(name));
    }
    EXPECT_EQ(Bet_Win, "独赢");
    EXPECT_EQ(BuyHorse_6StarChance, "六星馬機率");  // a label that the new language does not have stays
    EXPECT_EQ(RaceList_HorseWT1, "负");
    use(5);
    EXPECT_THAT(getMsg("Sys_ConfirmLang"), HasSubstr("日本語"));
    EXPECT_EQ(RaceList_HorseWT1, "");  // a label that is empty in the new language becomes empty
    // The number stands between two labels. The first is empty in Japanese, so the line starts
    // with the number.
    EXPECT_EQ(Chat_AllowSpeak1 + "12" + Chat_AllowSpeak2, "12 秒後に発言できます");
}

TEST_F(Catalogue, ChineseMessagesShowOnlyTheLinesThatTheirFieldsNeed) {
    use(1);
    // An amount of "0" or an empty one drops its prize line, but the heading above it stays.
    EXPECT_EQ(getMsg("Record_TopTrainer_Title1", "0", "0"), "恭喜您，成為本季最佳騎師\r\r最佳騎師獎勵\r");
    EXPECT_THAT(getMsg("Record_TopHorse_Title3", "", "5"), EndsWith("獎勵\r-鑽石\03725粒\0371\r"));
    // Here a prize of 0 coins is shown all the same. The text has the marker \0372, then the
    // amount 0, then the end marker.
    EXPECT_THAT(getMsg("Record_WinCoinChamp_Final", "0", "7", "2"), HasSubstr("第2名\r\r獎勵\r-金幣\03720\0371枚\r"));
    // Horses come in pairs of name and stars. The first pair has no name, so it gives no line
    // although it has 6 stars.
    EXPECT_EQ(message("SchMessage_Event_Title_Horse", {"", "6", "彗星", "5"}),
              "勝出可獲得以下馬匹\r-\0372彗星\0371 【5星】\r");
    // After the first three fields, horses come as name and kind. The pair without a name is
    // skipped, and the last horse, whose kind is left out, is called a racehorse.
    EXPECT_EQ(message("BuyHorseEvent_Detail", {"", "A", "B", "", "1", "彗星", "2", "閃電"}),
              "經典馬王登場時間\r由\0372A\0371至\0372B\0371\r有機會出現以下經典馬王\r"
              "-\0372彗星\0371 【種馬】\r-\0372閃電\0371 【競賽馬】\r詳情可上Facebook專頁\r");
}

TEST_F(Catalogue, MessagesPutTheirFieldsIntoTheText) {
    PubF::gLang = 2;
    // The markers are still empty here, which needs a process where Init_Language has not run.
    EXPECT_EQ(getMsg("Friend_AlreadyFriend", "Tom"), "Tom is already your friend\r");  // without colour markers
    use(2);
    EXPECT_EQ(getMsg("Friend_AlreadyFriend", "Tom"), "\0372Tom\0371 is already your friend\r");
    EXPECT_EQ(getMsg("Friend_AlreadyFriend"), "\0372\0371 is already your friend\r");
    // A field is put in as it is and not searched for further fields, so a player's name with
    // braces cannot pull in another field.
    EXPECT_EQ(getMsg("Friend_Full", "{2}", "50"), "You cannot add more friends\rMaximum {2} friends\r");
    // Keys must match exactly, in case and without extra spaces. Anything else gives an empty
    // text.
    EXPECT_EQ(getMsg("friend_full") + getMsg("Friend_Full ") + getMsg("") + getMsg("Register_Message12"), "");
    EXPECT_THAT(getMsg("TrainTips_RMPos"), HasSubstr("Push forward, Ease to rear"));
    EXPECT_EQ(getMsg("DailyBonus_getGift_Horse", "7", "Comet"),
              "Welcome back\r\rConsecutive login for 7 days!\r\rGift: 5-star horse \0372Comet\0371\r"
              "Horse has been sent to your ranch\r");
}

TEST_F(Catalogue, EnglishMessagesShowOnlyTheLinesThatTheirFieldsNeed) {
    use(2);
    const std::string won = "Congratulations, you won the\r\rBest Trainer for this season\r";
    // An octal escape takes three digits at most, so "\037225" is \037, the 2 for blue and the
    // amount 25.
    EXPECT_EQ(getMsg("Record_TopTrainer_Title1", "0", "25"), won + "- \037225\0371 diamonds\r");
    // Amounts that are no number or are negative drop their line, just as 0 does.
    EXPECT_EQ(getMsg("Record_TopTrainer_Title1", "abc", "-5"), won);

    EXPECT_EQ(message("SchMessage_Event_Title_Horse", {"", "", "Comet", "5", "", "6"}),
              "Winner gifts\r-\0372Comet\0371 (5 Star)\r");

    // The first field is the rise in the rate, and "0" selects the other opening line. Then come
    // the two days and five pairs of name and kind: 1 is a mare, 2 a stallion, and both an empty
    // kind and 3 give a racehorse. The fourth pair has no name and is left out.
    const PubF::Fields event = {"0", "Monday", "Friday", "Comet", "1", "Bolt", "2", "Ace", "", "", "1", "Duke", "3"};
    const std::string detail = message("BuyHorseEvent_Detail", event);
    EXPECT_THAT(detail, StartsWith("LIMITED TIME horses recruit!\r"));
    for (const char* line : {"Comet\0371  【Mare】\r", "Bolt\0371  【Stallion】\r", "Ace\0371  【Racehorse】\r",
                             "Duke\0371  【Racehorse】\rCheck our Facebook page"})
        EXPECT_THAT(detail, HasSubstr(line));
    EXPECT_THAT(message("BuyHorseEvent_Detail", {"5"}),
                StartsWith("6-star horses RECRUIT RATE UP by \03725%!\0371\r\r"));
}

TEST_F(Catalogue, KeysFromTheServerBecomeMessages) {
    use(2);
    const std::string name = "Zoé";
    EXPECT_EQ(ChangeSystemMessage(""), "");
    // Without a line break the text is no key. It is shown as it is, or decoded if it came from
    // gStrToUTF8.
    EXPECT_EQ(ChangeSystemMessage("hello"), "hello");
    EXPECT_EQ(ChangeSystemMessage(PubF::gStrToUTF8(name)), name);
    EXPECT_EQ(ChangeSystemMessage("Sys_QuitGame\r"), "Quit game?\r");
    EXPECT_EQ(ChangeSystemMessage("GroupPaidCoin\r" + PubF::gStrToUTF8(name) + "\r"),
              "Club leader sent Zoé diamonds\r");
    // Each field must end with a line break. "not ended" has none, so it is dropped and the second
    // field stays empty.
    EXPECT_EQ(ChangeSystemMessage("Race_Run\rA\rnot ended"), "Race Schedule A on \r");
    // An unknown key shows what the server sent.
    EXPECT_EQ(ChangeSystemMessage("New_Key\r"), "New_Key\r");
    // With an unknown key, the rest is kept too: encoded parts are decoded, while empty lines and
    // an unended last part stay in place.
    EXPECT_EQ(ChangeSystemMessage("New_Key\r" + PubF::gStrToUTF8(name) + "\r\rend"), "New_Key\rZoé\r\rend");
    EXPECT_EQ(ChangeSystemMessage("\r"), "\r");
}

TEST_F(Catalogue, PunditsCommentInFourChineseCharacters) {
    PubF::gLang = 1;
    // The first argument is the group, from 1 to 15, and the second a draw from 0 to 1 that picks
    // among its words. Both ends of the draw must give a comment, and a group outside the range
    // gives an empty text.
    EXPECT_EQ(getCommentStr(1, 0.5f), "進度未足");
    EXPECT_EQ(getCommentStr(12, 0.999f), "失準冷敲");
    EXPECT_EQ(getCommentStr(12, 0.001f), "試準冷敲");
    EXPECT_EQ(getCommentStr(15, 1), "熱身居多");
    EXPECT_EQ(getCommentStr(0, 0.5f) + getCommentStr(16, 0.5f), "");
    PubF::gLang = 3;
    EXPECT_EQ(getCommentStr(9, 0.001f), "赢面高唱");
    for (int group = 1; group <= 15; ++group)
        for (float draw : {0.f, 0.3f, 0.7f, 1.f}) EXPECT_EQ(PubF::Len(getCommentStr(group, draw)), 4) << group;
    PubF::gLang = 2;
    EXPECT_EQ(getCommentStr(1, 0.5f), "");
}
