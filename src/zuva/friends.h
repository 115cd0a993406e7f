// The friends of the jockey mode. They are not the friends of the friends screen, but a separate list of up to nineteen
// players and the player himself, whose best rides are compared on each level.
#pragma once

#include <cstdint>
#include <string>

#include "frame/dates.h"
#include "platform/types.h"
#include "zuva/levels/levels.h"

namespace ZuvaMainF {

using ZuvaRaceF::Levels;

// Slots from 1; an empty one has the id 0, and may lie between filled ones.
inline constexpr int gMaxZuvaFriend = 20;
template <class Value>
using Friends = Slots<Value, gMaxZuvaFriend + 1>;

inline int gZuvaFriend_NoofFriend = 0;  // filled slots, the player's too
inline Friends<std::int64_t> gZuvaFriend_USR_ID;
inline Friends<std::string> gZuvaFriend_FBID, gZuvaFriend_USR_Name;
inline Friends<int> gZuvaFriend_ZuvaLevel;
inline Friends<std::int64_t> gZuvaFriend_NoofStar;
inline Friends<int> gZuvaFriend_Ranking;  // over all levels

// The best rides, as [level][slot].
inline Levels<PubF::DateTime> gZuvaFriend_UpdateDateTime;  // until then, the level's times need not be fetched again
inline Levels<Friends<int>> gZuvaFriend_Count;             // position in the level's list
inline Levels<Friends<int>> gZuvaFriend_ZuvaLevelStar, gZuvaFriend_HOR_No, gZuvaFriend_ResultNo;
inline Levels<Friends<std::int64_t>> gZuvaFriend_RaceTime;
inline Levels<Friends<std::string>> gZuvaFriend_RaceStr;  // empty: not fetched yet

inline int gZuvaFriend_Temp_Count = 0;  // the friend whose ride is replayed
inline std::int64_t gZuvaFriend_Temp_UserID = 0;
inline std::int64_t gZuvaFriend_ZuvaFriendAdd_USR_ID = 0;

inline bool gZuvaMainConfirmDelete = false;  // the player marks friends to remove
inline Friends<bool> gZuvaFriend_Deleted;
inline std::string gZuvaFriend_DeleteFriendListStr;  // their ids with commas, in the order of marking

inline constexpr int kFriendRowHeight = 115;
inline platform::Point lFBScrollPos;

inline constexpr int kNoSlot = -1;
int slotOfFriend(std::int64_t id);
int slotAtPosition(int position);  // on the selected level

void PrepareFriendZuvaList(bool lConnectAgain);  // shows the selected level; if its times are old, fetches them first
std::string Get_FriendListStr();                 // the ids of those who have reached the selected level
void Sort_ZuvaFriendList();                      // on the selected level; scrolls to the player
void Sort_ZuvaFriendRanking();

void Prepare_ZuvaFriendAdd();
void markFriend(int slot);
void unmarkFriends();  // and ends the marking mode

void emptyFriendSlot(int slot);
void Clear_ZuvaFriendList_LevelData(int lLevel);  // 0: of all levels
void forgetFriends();

}  // namespace ZuvaMainF
