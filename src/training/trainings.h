// The eighteen trainings, what they cost, and how to start one.
#pragma once

#include <string>

#include "frame/table.h"

namespace Training {
enum Number {
    none,
    ginseng,
    beer,
    mint,
    carrot,
    bigCarrot,
    grazing,
    gallop,
    gallop400,
    gallop1200,
    pushForward,
    easeBack,
    barrierTrial,
    wheat,
    honey,
    oats,
    stout,
    cornFlakes,
    vitamin,
};

constexpr bool onTheTrack(int training) {
    return training >= gallop && training <= barrierTrial;
}
}  // namespace Training

// The selected horse as it was before its training.
namespace PubF {
inline int gTrain_HORAge = 0, gTrain_HORWeight = 0, gTrain_HORAllowTrain = 0, gTrain_HORDistance = 0;
inline std::string gTrain_HORRunningMethod, gTrain_HORRunningMethodPos;
inline float gTrain_HORSpeedRatio = 0, gTrain_HORPowerRatio = 0;
inline float gTrain_HORStarting = 0, gTrain_HORTurnRound = 0, gTrain_HORControl = 0;
inline float gTrain_HORStartingRatio = 0, gTrain_HORTurnRoundRatio = 0, gTrain_HORControlRatio = 0;
}  // namespace PubF

namespace MainScrF {

// The price of each training in coins and in diamonds. Foods cost nothing here: they are taken from the player's stock.
inline constexpr Slots<int, 19> lTrainingCredits{0, 0, 10, 10, 2, 4, 5, 3, 5, 5, 5, 5, 8, 10, 10, 0, 0, 0, 0};
inline constexpr Slots<int, 19> lTrainingCoin;

inline int gSelectTrainingNo = 1;
inline bool gTrainingActionStart = false;  // the server has granted the training, so it can be shown

// Whether the horse is in a special state. The player can buy one with special points. The number of the state is that
// of the feed that the horse then needs.
bool CheckSpecialTrain1(int lHorseNo);

void PrepareTraining(int lTrainNo);  // trains the selected horse

}  // namespace MainScrF
