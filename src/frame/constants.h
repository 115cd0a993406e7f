// The fixed values of the game: version, markers, prices and limits. The servers decide what anything really costs. The
// game needs these prices to show them, and to offer nothing that the player cannot pay.
#pragma once

#include <string>

#include "frame/build_config.h"
#include "frame/table.h"
#include "platform/types.h"

namespace PubF {

inline constexpr char gVersion[] = "1.55";

inline constexpr char gSep[] = "\x1f";   // ends every field of a message or record
inline constexpr char gInd[] = "\x04";   // ends every message
inline constexpr char gUTF8[] = "\x1d";  // ends a text in the UTF-8 hex form

// Prices. In these names, "Coin" means diamonds and "Credits" means coins.
inline constexpr int gBuyHorseCoin = 3;
inline constexpr int gBuyTenHorseCoin = 30;
inline constexpr int gCombineHorseCoin = 3;
inline constexpr int gRecoverHorseCoin = 3;
inline constexpr int gCreateGroupCoin = 3;
inline constexpr int gGroupLeaderInviteCoin = 1;
inline constexpr int gCoinToHeart = 5;
inline constexpr int gCoinToRetry = 2;
inline constexpr int gCoinToNext10 = 10;
inline constexpr int gItemChangeColorCredits = 5;
inline constexpr int gCoinToActionPoint_Coin = 5;
inline constexpr int gCoinToActionPoint_AP = 60;  // the points that this buys
inline int gCoinChampRegisterCoin = 5;            // until the server names the fee

inline constexpr int gBuyFoodCoin1_x1 = 25, gBuyFoodCoin1_x3 = 50, gBuyFoodCoin1_x10 = 125;
inline constexpr int gBuyFoodCoin15_x1 = 5, gBuyFoodCoin15_x3 = 10, gBuyFoodCoin15_x10 = 25;
inline constexpr int gBuyFoodCoin16_x1 = 3, gBuyFoodCoin16_x3 = 6, gBuyFoodCoin16_x10 = 15;
inline constexpr int gBuyFoodCoin17_x1 = 3, gBuyFoodCoin17_x3 = 6, gBuyFoodCoin17_x10 = 15;
inline constexpr int gBuyFoodCoin18_x1 = 3, gBuyFoodCoin18_x3 = 6, gBuyFoodCoin18_x10 = 15;
inline constexpr int gBuyItemCoin1_x5 = 15, gBuyItemCoin1_x20 = 40, gBuyItemCoin1_x50 = 75;
inline constexpr int gBuyItemCoin2_x5 = 15, gBuyItemCoin2_x20 = 40, gBuyItemCoin2_x50 = 75;
inline constexpr int gBuyItemCoin3_x5 = 15, gBuyItemCoin3_x20 = 40, gBuyItemCoin3_x50 = 75;
inline constexpr int gBuyItemCoin4_x5 = 15, gBuyItemCoin4_x20 = 40, gBuyItemCoin4_x50 = 75;
inline constexpr int gBuyJocCouCoin_x1 = 10, gBuyJocCouCoin_x3 = 20, gBuyJocCouCoin_x10 = 50;  // jockey tickets

// Prizes and limits.
inline constexpr int gFullWinCredits = 5000;
inline constexpr int gFullWinCoin = 300;
inline constexpr int gAddFriendBonusCoin = 10;
inline constexpr int gViewRacingActionPoint = 1;  // to open the card of a race that is not the current one
inline constexpr int gMaxMember = 12;             // of a club
inline constexpr int gMaxHeart = 5;
inline int gUserMaxFriend = 50;  // until the server names the limit

// Special coats, which have icons of their own.
inline constexpr int gMinSpecialHR = 14;
inline constexpr int gMaxSpecialHR = 25;

// Race series 1 to 9.
inline constexpr Slots<int, 10> gSeriesCredits{0, 1000, 1200, 1000, 300, 500, 0, 1200, 0, 1000};
inline constexpr Slots<int, 10> gSeriesCoin{0, 50, 60, 50, 0, 20, 30, 60, 30, 50};
inline constexpr Slots<int, 10> gSeriesType{0, 1, 1, 1, 1, 1, 1, 1, 1, 1};

// How many parts raise a horse item to level 2, 3, 4 or 5; the colour codes, in the order in which the player unlocks
// them; and how many colours an item of level 0 to 5 offers.
inline constexpr int gItemLevelUp2 = 1, gItemLevelUp3 = 3, gItemLevelUp4 = 10, gItemLevelUp5 = 20;
inline constexpr Slots<int, 17> gItemColor{0, 1, 20, 12, 19, 9, 14, 5, 15, 23, 6, 3, 16, 4, 18, 8, 11};
inline constexpr Slots<int, 6> gItemLevelCount{2, 3, 4, 7, 11, 16};

// The colour's position in the list, 0 for a colour that is not in it.
constexpr int itemColorPosition(int code) {
    for (int position = 1; position < gItemColor.count(); ++position)
        if (gItemColor[position] == code) return position;
    return 0;
}

// The column of buttons at the right edge, in design units.
inline constexpr platform::Rect gLButton1{880, 15, 78, 53};
inline constexpr platform::Rect gLButton2{880, 85, 78, 53};
inline constexpr platform::Rect gLButton3{880, 155, 78, 53};
inline constexpr platform::Rect gLButton4{880, 225, 78, 53};
inline constexpr platform::Rect gLButton5{880, 295, 78, 53};
inline constexpr platform::Rect gLButton6{880, 365, 78, 53};
inline constexpr platform::Rect gLButton7{880, 435, 78, 53};
inline constexpr platform::Rect gLButton8{880, 505, 78, 53};

// Web pages, opened in the browser. Where there are two, the one with _ENG is for all languages but Chinese. The two
// AppLinks name the fan page in the social network's own app, which the game never opens.
inline const std::string gFacebookLink = LangF::setting("fan_page_chinese", "https://kestrova.example/fans/zh");
inline const std::string gFacebookLink_ENG = LangF::setting("fan_page", "https://kestrova.example/fans");
inline const std::string gFacebookAppLink = LangF::setting("fan_page_id_chinese", "kestrova");
inline const std::string gFacebookAppLink_ENG = LangF::setting("fan_page_id", "kestrova");
inline const std::string gFacebookJockeyLink = LangF::setting("jockey_group", "https://kestrova.example/jockeys");
inline const std::string gFacebookExchange =
    LangF::setting("exchange_group_chinese", "https://kestrova.example/exchange/zh?fref=ts");
inline const std::string gFacebookExchange_ENG =
    LangF::setting("exchange_group", "https://kestrova.example/exchange?fref=ts");
inline const std::string gServerAgreementLink = LangF::setting("terms_chinese", "https://kestrova.example/terms/zh");
inline const std::string gServerAgreementLink_ENG = LangF::setting("terms", "https://kestrova.example/terms");

}  // namespace PubF
