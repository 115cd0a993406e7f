// Labels that have little room. A text that is too wide for its place is drawn smaller, down to 60 per cent. If that is
// not enough, its end is cut off.
#include <regex>

#include "frame/frame_fixture.h"
#include "frame/message_text.h"

TEST_F(Frame, LabelsFitTheirPlaces) {
    using namespace TxtF;
    struct Place {
        const std::string& label;
        float width;
    };
    const Place places[] = {
        {Bet_Win, 57},
        {Bet_Place, 57},
        {Bet_Q, 57},
        {Bet_PQ, 57},
        {Bet_TRIO, 57},
        {Bet_ConfirmBet1, 75},
        {Bet_ConfirmBet2, 75},
        {Bet_CancelBet1, 75},
        {Bet_CancelBet2, 75},
        {Bet_QMix, 75},
        {Bet_ChangeUnit, 100},
        {Bet_MaxBet, 100},
        {Bet_EachBet, 100},
        {Breed_ConfirmBorn1, 57},
        {Breed_ConfirmBorn2, 57},
        {BuyHorse_AdvBuyHorse1, 206},
        {BuyHorse_AdvBuyHorse2, 206},
        {Chat_Enter, 98},
        {Control_SpeedUp, 191},
        {Control_SpeedDown, 191},
        {Gift_NoGift, 253},
        {Mail_NoMail, 253},
        {News_Events1, 342},
        {News_Events2, 342},
        {Pub_JockeyTutorial, 160},
        {Pub_RecordTime, 126},
        {Race_Year, 126},
        {Race_RacingReady, 254},
        {RunReady_Title, 122},
        {Setting_BackMusic, 258},
        {Setting_Sound, 258},
        {Setting_Graphic, 258},
        {User_InviteCode, 169},
        {ZuvaMain_Enter, 248},
        {Shop_DailyJetso, 105},
        {Race_RegisterMessage[11], 112 * 26 / 23.f},
        {Weather_Str[2], 120},
        {Weather_Str[4], 120},
    };
    open(960, 640, [] {});
    for (const int language : {1, 2, 3, 5}) {
        PubF::gLang = language;
        Init_Language();
        platform::gui::setSkin(&PubF::MainSkin[language]);
        const float narrower = PubF::chineseText() ? 1 : 0.9f;
        for (const auto& [label, width] : places)
            EXPECT_LE(platform::gui::labelSize(label).x * narrower * 0.6f, width) << label << " in " << language;
        if (language == 5) continue;  // in Japanese, the next label needs two lines
        EXPECT_LE(platform::gui::labelSize(BetTotalTBet).x * narrower * 0.6f, 100) << language;
    }
}

// Chinese and Japanese lines break after any character. So a line that is a little too long would leave a single
// character on the next line.
TEST_F(Frame, ChineseAndJapaneseLinesFitTheMessageBox) {
    const char* const keys[] = {
#define MESSAGE(key, fields) #key,
#include "text/messages.inc"
    };
    const std::regex paragraphs("NewUser_Finish\\d|Record_JockeyHint|RaceCard_WorldRaceSpecialHorse");  // in Japanese
    open(960, 640, [] {});
    for (const int language : {1, 3, 5}) {
        PubF::gLang = language;
        TxtF::Init_Language();
        platform::gui::setSkin(&PubF::MainSkin[language]);
        for (const char* key : keys) {
            if (language == 5 && std::regex_match(key, paragraphs)) continue;
            for (const std::string& line : MsgBoxF::StrToArr(TxtF::getMsg(key, "1234", "1234", "1234")))
                EXPECT_LE(MsgBoxF::layOutText({line}).lines, 1) << key << ": " << line;
        }
    }
}
