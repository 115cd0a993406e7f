// The player's stable as the server last described it, with one row for each horse. Field{7} means that the column is
// filled from field 7 of the server's horse record. horse_rules.h works out what the screens show of a horse.
#pragma once

#include <cstdint>
#include <string>

#include "frame/table.h"
#include "platform/picture.h"

namespace PubF {

inline Table gStable;

inline Column<int> gHORSortID{gStable};  // the row of the horse at each place of the sorted list
inline int gHORSortBy = 4;               // what SortHorseList sorts by

inline Column<std::int64_t> gHORID{gStable, Field{0}};
inline Column<std::string> gHORName{gStable, Field{1}};
inline Column<std::int64_t> gHORHHCNo{gStable, Field{108}};  // in the pedigree book
inline Column<std::string> gHORFather{gStable, Field{56}};
inline Column<std::string> gHORMother{gStable, Field{57}};
inline Column<std::string> gHORBornDate{gStable, Field{106, false}};
inline Column<int> gHORTransferHorse{gStable, Field{111}};             // 1: came from another player
inline Column<std::int64_t> gHORCoinChamp_Count{gStable, Field{109}};  // meeting of its coin championship, 0 none
inline Column<std::string> gHORSkill{gStable, Field{110, false}};
inline Column<int> gHORStatus{gStable, Field{112}};

// Its entry in a race and in competitions.
inline Column<std::int64_t> gHORRegisterRaceCount{gStable, Field{2}};  // meeting of the race it is entered in, 0 none
inline Column<int> gHORRegisterGroup{gStable};                         // race list of that meeting
inline Column<int> gHORRegisterRaceNo{gStable, Field{3}};
inline Column<int> gHORRegisterJOC_ID{gStable, Field{4}};  // the jockey, 0 none
inline Column<std::int64_t> gHORLastRaceCount{gStable, Field{5}};
inline Column<int> gHORLastRaceNo{gStable, Field{6}};
inline Column<std::string> gHORKingHorseList{gStable, Field{95, false}};  // empty: not in the horse-king contest
inline Column<int> gHORRunDebry{gStable, Field{96}};                      // 0: may still run in the Derby

// Profile.
inline Column<int> gHORPoint{gStable, Field{7}};  // rating
inline Column<int> gHORAge{gStable, Field{8}};
inline Column<double> gHORAgeCount{gStable, Field{9}};  // 120 make a year
inline Column<int> gHORNoofRace{gStable, Field{10}};
inline Column<std::string> gHORSex{gStable, Field{11, false}};     // "F" is a mare
inline Column<std::string> gHORPeriod{gStable, Field{12, false}};  // "240": matures normally, lasts for 40 races
inline Column<int> gHORWeight{gStable, Field{13}};
inline Column<int> gHORBWeight1{gStable, Field{14}};  // its best weight, from and to
inline Column<int> gHORBWeight2{gStable, Field{15}};
inline Column<int> gHORGrade{gStable, Field{67}};     // stars
inline Column<int> gHORGradePer{gStable, Field{68}};  // how far the next star is filled, in per cent
inline Column<int> gHORBorn{gStable, Field{107}};     // 1: may breed
inline Column<int> gHORUseFood1{gStable, Field{97}};  // not 0: does not age for now
inline Column<std::string> gHORComment{gStable, Field{66}};

// Abilities, 0 to 100, and how it runs.
inline Column<float> gHORStarting{gStable, Field{16}};
inline Column<float> gHORControl{gStable, Field{17}};  // temper
inline Column<float> gHORTurnRound{gStable, Field{18}};
inline Column<float> gHORBornFlag{gStable, Field{19}};  // how ready it is to breed, in per cent
inline Column<int> gHORMaxSpeed{gStable, Field{20}};
inline Column<int> gHORBMaxSpeed{gStable, Field{21}};  // with B: the value that training can bring it back to
inline Column<int> gHORMinSpeed{gStable, Field{22}};
inline Column<int> gHORBMinSpeed{gStable, Field{23}};
inline Column<std::string> gHORTopSpeed{gStable, Field{24, false}};  // "253480": two digits of speed, four of power
inline Column<int> gHORAllowTrain{gStable, Field{25}};               // stamina; 0 or less: very tired
inline Column<int> gHORBAllowTrain{gStable, Field{26}};
inline Column<int> gHORDistance{gStable, Field{27}};  // metres
inline Column<int> gHORMinDistance{gStable, Field{28}};
inline Column<int> gHORMaxDistance{gStable, Field{29}};
inline Column<std::string> gHORRunningMethod{gStable, Field{30, false}};  // style, then the pace of its phases
inline Column<std::string> gHORBRunningMethod{gStable, Field{31, false}};
inline Column<std::string> gHORRunningMethodPos{gStable, Field{32, false}};  // places it likes to lie in: "~3~4~5~"
inline Column<std::string> gHORGoodGreenDistance{gStable, Field{33, false}};
inline Column<std::string> gHORGoodDirtDistance{gStable, Field{34, false}};
inline Column<std::string> gHORGoodRaceNo{gStable, Field{35, false}};
inline Column<std::string> gHORGoodRM{gStable, Field{36, false}};
inline Column<int> gHORGreen{gStable, Field{37}};
inline Column<int> gHORDirt{gStable, Field{38}};
inline Column<int> gHORRain{gStable, Field{39}};

// Coat and equipment.
inline Column<int> gHORHR{gStable, Field{40}};    // coat
inline Column<int> gHORHair{gStable, Field{41}};  // mane and tail
inline Column<int> gHORHA{gStable, Field{42}};    // level of items A to D, and how far each can be raised
inline Column<int> gHORHB{gStable, Field{43}};
inline Column<int> gHORHC{gStable, Field{44}};
inline Column<int> gHORHD{gStable, Field{45}};
inline Column<int> gHORItemALevel{gStable, Field{46}};
inline Column<int> gHORItemBLevel{gStable, Field{47}};
inline Column<int> gHORItemCLevel{gStable, Field{48}};
inline Column<int> gHORItemDLevel{gStable, Field{49}};
inline Column<std::string> gHORBodyMark{gStable, Field{50, false}};
inline Column<int> gHORMarkColor1{gStable, Field{51}};
inline Column<int> gHORMarkColor2{gStable, Field{52}};
inline Column<int> gHORPattern{gStable, Field{53}};
inline Column<int> gHORPatternColor{gStable, Field{54}};
inline Column<int> gHORLineColor{gStable, Field{55}};
inline Column<platform::Texture> gHORTexture{gStable};  // the skin of its model

// Training.
inline Column<int> gHORTrain1{gStable, Field{58}};  // kind of its last training, 0 none
inline Column<int> gHORNoofTrain1{gStable, Field{59}};
inline Column<int> gHORNoofTrain2{gStable, Field{60}};
inline Column<int> gHORSpecialTrain1{gStable, Field{61}};
inline Column<std::int64_t> gHORTrainRaceCount{gStable, Field{62}};  // meeting and race at which it trained last
inline Column<int> gHORTrainRaceNo{gStable, Field{63}};
inline Column<int> gHORTrainTime1{gStable, Field{64}};  // best times, in tenths of a second: part and total
inline Column<int> gHORTrainTime2{gStable, Field{65}};
inline Column<int> gHORTrainNewTime1{gStable};
inline Column<int> gHORTrainNewTime2{gStable};

// What it has won.
inline Column<std::int64_t> gHORCurRaceCount{gStable, Field{69}};     // the meeting that gHORCurRecord is about
inline Column<std::string> gHORCurRecord{gStable, Field{70, false}};  // its place in each race; "Z": none, or 10 to 12
inline Column<int> gHORCurPoint{gStable, Field{71}};
inline Column<int> gHORINT{gStable, Field{72}};
inline Column<int> gHORG1{gStable, Field{73}};
inline Column<int> gHORG2{gStable, Field{74}};
inline Column<int> gHORG3{gStable, Field{75}};
inline Column<int> gHORFirst{gStable, Field{76}};
inline Column<int> gHORSecond{gStable, Field{77}};
inline Column<int> gHORThird{gStable, Field{78}};
inline Column<int> gHORFourth{gStable, Field{79}};
inline Column<int> gHORLost{gStable, Field{80}};
inline Column<std::int64_t> gHORWinAmount{gStable, Field{81}};
inline Column<int> gHORCupINT{gStable, Field{82}};
inline Column<int> gHORCupG1{gStable, Field{83}};
inline Column<int> gHORCupG2{gStable, Field{84}};
inline Column<int> gHORCupG3{gStable, Field{85}};
inline Column<std::string> gHORResultList{gStable, Field{86, false}};  // of the last ten races
inline Column<std::string> gHORCupList{gStable, Field{87, false}};
inline Column<std::string> gHORCupList2{gStable, Field{88, false}};
inline Column<std::string> gHORCupList3{gStable, Field{89, false}};
inline Column<std::string> gHORCupList4{gStable, Field{90, false}};
inline Column<std::string> gHORSpecialList{gStable, Field{91, false}};
inline Column<std::string> gHORSpecialList2{gStable, Field{92, false}};
inline Column<std::string> gHORSpecialList3{gStable, Field{93, false}};
inline Column<std::string> gHORSpecialList4{gStable, Field{94, false}};
inline Column<std::string> gHORJockeyTime{gStable, Field{98, false}};
inline Column<int> gHORTopHorse{gStable};  // not used

inline Column<int> gHORZuvaFirst{gStable, Field{99}};
inline Column<int> gHORZuvaSecond{gStable, Field{100}};
inline Column<int> gHORZuvaThird{gStable, Field{101}};
inline Column<int> gHORZuvaFourth{gStable, Field{102}};
inline Column<int> gHORZuvaLost{gStable, Field{103}};
inline Column<int> gHORZuvaNoofRace{gStable, Field{104}};
inline Column<std::string> gHORZuvaReduceFlag{gStable, "99999", Field{105, false}};

// Worked out by CalDisplayRatio: how full each bar is, 0 to 1, and the form, 1 the best to 5.
inline Column<float> gHORSpeedRatio{gStable};
inline Column<float> gHORPowerRatio{gStable};
inline Column<double> gHORSortSPRatio{gStable};  // speed and power
inline Column<float> gHORStartingRatio{gStable};
inline Column<float> gHORTurnRoundRatio{gStable};
inline Column<float> gHORControlRatio{gStable};
inline Column<double> gHORSortSTCRatio{gStable};  // start, cornering and temper
inline Column<float> gHORBornFlagRatio{gStable};
inline Column<int> gHORCondition{gStable};

}  // namespace PubF

namespace MainScrF {

inline int gSelectHorseNo = 0;     // row of the horse that the player looks at, 0 none
inline float gHorseScrollPos = 0;  // of the stable's horse list

void DeleteHorseInfo(int row);
void ClearHorseInfo();

// Sorts by gHORSortBy. Each heading of the list has two codes: an odd one, which puts the lowest values at the top, and
// the even one after it, which puts the highest there. For the condition it is the other way round, because 1 is best.
void SortHorseList();

}  // namespace MainScrF
