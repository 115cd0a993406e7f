// Odds, favourites and tips of the race card. Until the server sends live odds they are estimated from the runners' bet
// points and a seed text, so that every player sees the same card: the order of the draws must not change.
#pragma once

#include <string>

#include "race/card/bets.h"

namespace RaceF {

void CalBetPay();  // the estimate, the predicted order, and a comment or a number of tips for each runner
void CalBetHot();  // the favourites

float& oddsOf(RaceCardF::Selection on);
bool isFavourite(RaceCardF::Selection on);

float BetRnd();
float RoundPay(RaceCardF::Pool pool, float odds);
std::string getRaceComment(int lDistance, int lHorseNo);

}  // namespace RaceF
