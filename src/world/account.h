// What the player owns and may do: money, stocks, action points, hearts, VIP level and what it allows. The servers'
// replies set it all. gCredits are the coins that players see, gCoin the diamonds.
#pragma once

#include <cstdint>
#include <string>

#include "frame/dates.h"
#include "frame/session.h"
#include "frame/table.h"

namespace PubF {

inline std::string gUserName;
inline std::string gInviteCode;   // as the player typed it
inline int gNewUser = 0;          // tutorial: 0 none, 1 a new player, 2 to 14 the step reached
inline int gUserSetPassword = 0;  // 1: the player has chosen a password
inline int gUserLoginGift = 0;    // day 1 to 7 of the daily gifts
inline int gFirstPay = 0;         // 0: the player can still win the horse for seven logins in a row
inline std::string gFirstPay_HHCName;
inline int gHaveDailyBonus = 0;  // 1: today's gift is due
inline DateTime gRestartTime{};  // after it, the player is asked to log in again, except in the tutorial
inline bool gOpenAllFunc = true;
inline bool gAllowBet = true;

// The player's coins. They are in doubt when bets were sent and never answered: if the server did not take the bets,
// the player has more coins than the screen shows. A reply that states the coins is assigned, which ends the doubt.
// What the game itself adds or takes does not end it.
class Coins {
  public:
    Coins& operator=(std::int64_t told) {
        coins = told;
        inDoubt = false;
        return *this;
    }
    operator std::int64_t() const { return coins; }

    bool inDoubt = false;  // there may be more coins than the screen shows

  private:
    friend void AddCredits(std::int64_t lCredits);
    friend void ReduceCredits(std::int64_t lCredits);
    std::int64_t coins = 0;
};
inline std::string CStr(const Coins& coins) {
    return CStr(std::int64_t{coins});
}

inline Coins gCredits;
inline std::int64_t gCoin = 0;
void AddCredits(std::int64_t lCredits);
void ReduceCredits(std::int64_t lCredits);  // never below 0
void AddCoin(std::int64_t lCoin);
void ReduceCoin(std::int64_t lCoin);

inline int gUserFood1 = 0, gUserFood15 = 0, gUserFood16 = 0, gUserFood17 = 0, gUserFood18 = 0;
inline Slots<int, 5> gUserItem;  // parts of horse items 1 to 4
inline int gUserJockeyCoupon = 0;
inline int gSpecialPoint = 0;                            // for special training
inline int gHorse = 0, gRanchHorse = 0, gBornHorse = 0;  // in the stable, on the ranch, on the breeding farm
inline std::int64_t gUserNoofRace = 0;
bool CheckNewUser();  // no race run and no horse yet

// One action point comes back with every race that starts. The servers tell the race at which they are full again.
inline int gMaxActionPoint = 0;
inline std::int64_t gActionCount = 0;
inline int gActionRacNo = 0;
std::int64_t getCurActionPoint();

inline std::string gHeartDate;  // when the Zuva hearts are full again, server time
inline int gNoofHeart = 0;
inline int gUserZuvaLevel = 0;       // the highest level open
inline std::string gUserZuvaResult;  // stars won, one character for each level: 0 to 9, then A to C
inline std::int64_t gUserNoofStar = 0;

// Counts of what is new.
inline int gNewHorse = 0, gNewGift = 0, gNewMail = 0, gNewUserMail = 0, gNewGroupMail = 0;
inline int gFriendRequest = 0, gGroupAction = 0, gGroupMsg = 0;

// What each VIP level from 0 to 6 costs and allows. -1: not available at that level.
inline int gUserVIP = 0;
inline float gUserPayAmount = 0;
template <class Value>
using ByVIP = Slots<Value, 7>;
inline ByVIP<int> gVIPUSD, gVIPTransferHorse, gVIPReceiveHorse, gVIPMaxCoin, gVIPChangeShirt, gVIPCombineHorse;
inline ByVIP<int> gVIPMaxRanchHorse, gVIPMaxHorse, gVIPMaxWinRace, gVIPBuy6Horse, gVIPChangePassword, gVIPCreateGroup;
inline ByVIP<int> gVIPLeaderGet, gVIPBetting, gVIPMaxBornHorse, gVIPRaceChangeRM;
inline ByVIP<std::int64_t> gVIPMaxCredits;
inline ByVIP<Slots<std::string, 8>> gVIPGift;

inline int gUserFriend = 0, gUserAddFriend = 0, gFriendBonus = 0;
inline std::int64_t gGRPID = 0;  // the player's club, 0 none
inline int gGRPPosition = 0;

// The player's shirt.
inline int gBodyNo = 0, gBodyStyle = 0, gBodyColour0 = 0, gBodyColour1 = 0, gBodyColour2 = 0;
inline int gSleeveNo = 0, gSleeveStyle = 0, gSleeveColour0 = 0, gSleeveColour1 = 0, gSleeveColour2 = 0;
inline int gCapNo = 0, gCapStyle = 0, gCapColour0 = 0, gCapColour1 = 0, gCapColour2 = 0;

// How far the lists that come in pages were read, and which were fetched since the login.
inline int gHorseInfoLastNo = 0, gRanchListLastNo = 0, gBornHorseListLastNo = 0, gRaceCardLastNo = 0;
inline bool gRanchListConnected = false, gBornHorseListConnected = false, gUserGiftConnected = false;
void forgetLists();

}  // namespace PubF

namespace FacebookF {
inline std::string gFBMeID;  // the social network account that is linked to the player's, empty: none
}
