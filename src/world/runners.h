// The race that the player looks at, on a race card or in Zuva: its runners by their numbers 1 to 12, their odds, and
// the race's server.
#pragma once

#include <cstdint>
#include <string>

#include "race/engine/hooks.h"  // gRaceIP, gRaceUDPPort
#include "race/engine/race_state.h"

namespace RaceF {

inline int gRaceTCPPort = 0, gRaceViewerTCPPort = 0;  // of the race server: for riders, for viewers

inline Runners<int> gRAC_No;  // the runner's number, by its place in the last reply
inline Runners<int> gRAC_DrawNo, gRAC_JOC_ID;
inline Runners<int> gRAC_Result;         // place, 0 before the race
inline Runners<float> gRAC_WinDistance;  // to the next runner, cm

// The owner; id 0 for a computer horse.
inline Runners<std::int64_t> gRAC_USR_ID;
inline Runners<std::string> gRAC_USR_Name, gRAC_FBID;
inline Runners<int> gRAC_USR_BodyStyle, gRAC_USR_BodyColour0, gRAC_USR_BodyColour1, gRAC_USR_BodyColour2;
inline Runners<int> gRAC_USR_SleeveStyle, gRAC_USR_SleeveColour0, gRAC_USR_SleeveColour1, gRAC_USR_SleeveColour2;
inline Runners<int> gRAC_USR_CapStyle, gRAC_USR_CapColour0, gRAC_USR_CapColour1, gRAC_USR_CapColour2;
inline Runners<std::int64_t> gRAC_USR_INT, gRAC_USR_G1, gRAC_USR_First, gRAC_USR_NoofRace;
inline Runners<std::int64_t> gRAC_USR_NoofTopTrainer, gRAC_USR_NoofTopHorse;
inline Runners<int> gRAC_USR_TopCup1, gRAC_USR_TopCup2;
inline Runners<std::int64_t> gRAC_GRP_ID;
inline Runners<int> gRAC_GRP_Position, gRAC_GRP_TopCup5, gRAC_GRP_TopCup6;
inline Runners<std::string> gRAC_GRP_Name;

// The horse, in the terms of world/horses.h.
inline Runners<std::int64_t> gRAC_HOR_ID;
inline Runners<std::string> gRAC_HOR_Name, gRAC_HOR_Sex, gRAC_HOR_Father, gRAC_HOR_Mother;
inline Runners<int> gRAC_HOR_WT;  // weight carried
inline Runners<int> gRAC_HOR_Point, gRAC_HOR_Age, gRAC_HOR_Weight, gRAC_HOR_Condition, gRAC_HOR_Fire;
inline Runners<int> gRAC_HOR_Born, gRAC_HOR_Grade, gRAC_HOR_NoofTrain1, gRAC_HOR_NoofTrain2;
inline Runners<int> gRAC_HOR_ComStarting, gRAC_HOR_Starting, gRAC_HOR_Control, gRAC_HOR_TurnRound;
inline Runners<int> gRAC_HOR_MaxSpeed, gRAC_HOR_MinSpeed;
inline Runners<std::string> gRAC_HOR_TopSpeed, gRAC_HOR_RunningMethod, gRAC_HOR_RunningMethodPos;
inline Runners<int> gRAC_HOR_Adj1, gRAC_HOR_Adj2, gRAC_HOR_Adj3, gRAC_HOR_Adj4;
inline Runners<int> gRAC_HOR_Distance, gRAC_HOR_Green, gRAC_HOR_Dirt, gRAC_HOR_Rain;
inline Runners<int> gRAC_HOR_HR, gRAC_HOR_Hair, gRAC_HOR_HA, gRAC_HOR_HB, gRAC_HOR_HC, gRAC_HOR_HD;
inline Runners<std::string> gRAC_HOR_BodyMark;
inline Runners<int> gRAC_HOR_MarkColor1, gRAC_HOR_MarkColor2, gRAC_HOR_LineColor;
inline Runners<int> gRAC_HOR_Pattern, gRAC_HOR_PatternColor;
inline Runners<int> gRAC_HOR_NoofRace, gRAC_HOR_INT, gRAC_HOR_G1, gRAC_HOR_First, gRAC_HOR_TopHorse;
inline Runners<std::string> gRAC_HOR_ResultList;

// The horses' values without the boost that the player may get for trying a Zuva level again.
inline Runners<int> gRAC_HOR_Default_Starting, gRAC_HOR_Default_Control, gRAC_HOR_Default_TurnRound;
inline Runners<int> gRAC_HOR_Default_MaxSpeed, gRAC_HOR_Default_MinSpeed;
inline Runners<std::string> gRAC_HOR_Default_TopSpeed;

// Tips and odds.
inline Runners<int> gRAC_BetPoint;  // what the odds are estimated from
inline Runners<int> gRAC_Prediction, gRAC_NoofFinger;
inline Runners<std::string> gRAC_HOR_Comment;
inline Runners<float> gRAC_BetWin, gRAC_BetPlace;
inline Runners<Runners<float>> gRAC_BetQ, gRAC_BetPQ;  // [lower number][higher number]
inline constexpr float gBetMinWin = 1.1f, gBetMinPlace = 1.01f, gBetMinQ = 1.1f, gBetMinPQ = 1.1f;
inline int gHotWinHorseNo = 0, gHotPlaceHorseNo = 0;  // the favourites
inline int gHotQHorseNo1 = 0, gHotQHorseNo2 = 0, gHotPQHorseNo1 = 0, gHotPQHorseNo2 = 0;
inline int gRaceTierceOpen = 0;
inline std::int64_t gRaceTierceJackpot = 0;

std::array<int, 12> silksOfRunner(int n);  // as RunV.gRacUserSilks holds them

// Call it before reading the runners of another race. It does not clear gRAC_HOR_Condition, gRAC_HOR_Born,
// gRAC_HOR_Grade and the odds other than gRAC_BetWin.
void ClearRacingData();

}  // namespace RaceF
