// Where a player, a horse and a club stand in all rankings at once: a pop-up.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "frame/table.h"

namespace AllRankingF {

inline bool gShowAllRanking = false;
inline bool gCloseAllRanking = false;
inline bool gReadyShowAllRanking = false;  // they are fetched and shown as soon as nothing lies over the screen
inline bool gKeepShowAllRanking = false;   // the player has gone to a ranking; the pop-up opens again when he is back

void Start_AllRanking(std::int64_t lUserID, std::int64_t lHORID, std::int64_t lGRPID, bool lLoadData);
void showPositions();  // opens the pop-up without asking the server
void Draw_AllRanking(float lTimeElapsed);
void forgetAllRankings();

inline std::int64_t AllRanking_UserID = 0, AllRanking_HORID = 0, AllRanking_GRPID = 0;  // whose positions

// Below 0: takes no part. 0: not ranked yet.
inline Slots<int, 5> AllRanking_UserChamp, AllRanking_HorseChamp, AllRanking_GroupChamp;  // by race list
inline int AllRanking_UserG1Champ = 0, AllRanking_UserG2Champ = 0, AllRanking_GroupG1Champ = 0;
inline int AllRanking_UserBet = 0, AllRanking_UserAccBet = 0, AllRanking_HorseKing = 0;
inline int AllRanking_UserTopTrainerCur = 0, AllRanking_HorseTopHorseCur = 0, AllRanking_GroupTopGroupCur = 0;
inline int AllRanking_ZuvaChamp = 0, AllRanking_ZuvaOnlineChamp = 0;
std::vector<int*> allPositions();  // in the order in which the server tells them

struct Board {
    std::string label;
    int position;
    std::string_view list;  // of the records
};
std::vector<Board> boardsOnShow();

}  // namespace AllRankingF
