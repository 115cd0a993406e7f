// The player's stakes on the race whose card is open. A stake is pending from the tap, which pays for it, until the
// server confirms it; pending stakes can be taken back, the newest first.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "frame/saved_data.h"
#include "race/engine/race_state.h"

namespace RaceCardF {

enum Pool { win = 1, place, quinella, quinellaPlace, tierce };

// What a stake of the first four pools lies on: a runner, or a pair with the lower number first.
struct Selection {
    Pool pool = win;
    int first = 0, second = 0;
};
Selection pairOf(Pool pool, int runner, int other);
std::vector<Selection> selectionsOf(Pool pool);  // in the order of bet strings and odds

// In coins; pairs are [lower number][higher number].
inline Runners<int> gBetWinCredits, gBetPlaceCredits, gBetConfirmWinCredits, gBetConfirmPlaceCredits;
inline Runners<Runners<int>> gBetQCredits, gBetPQCredits, gBetConfirmQCredits, gBetConfirmPQCredits;
int& pendingStake(Selection on);
int& confirmedStake(Selection on);
int stakeOn(Selection on);  // both together

// Tierce: 1 for the runners chosen for first, second and third. Every order that can be made of them is a bet.
inline Runners<int> gBetT1, gBetT2, gBetT3, gBetConfirmT1, gBetConfirmT2, gBetConfirmT3;
inline constexpr int tierceStake = 10;
int& pendingTierce(int finish, int runner);
int& confirmedTierce(int finish, int runner);

inline int gBetCreditUnit = 1;  // what a tap stakes
inline int gMaxBet = 30;        // on one selection
void getMaxBet();
void nextStakeUnit();

// One tap, as the undo list remembers it. The Tierce has one entry for all its choices.
struct BetAction {
    Pool pool = win;
    std::vector<Selection> selections{};
    int stake = 0;   // on each of them
    int banker = 0;  // which the bet page shows again when this action is taken back
};
inline std::vector<BetAction> gBetHistory;

inline std::int64_t gBetTotal = 0;         // pending in the first four pools
inline std::int64_t gTotalBetT = 0;        // the Tierce, pending and confirmed
inline std::int64_t gBetTotalCredits = 0;  // everything
void CalTotalBetT();
void getTotalBetCredits();

// A bet string holds "N" or a stake of two digits for each selection. The string of the Tierce holds a flag for each
// runner: first twelve for the winner, then twelve for the second place and twelve for the third.
std::string BetArrayToStr(Pool lBetType);                  // of pending stakes, and of all Tierce choices
void BetStrToArray(Pool lBetType, std::string_view lStr);  // into the confirmed stakes

void confirm(const SaveDataF::Bets& bets);  // as the server has taken them
void restoreBets(bool open);                // clears the pending stakes, and confirms those saved for the card's race
void PushBettingHeader(std::int64_t lRacCount, int lRacNo,
                       std::int64_t lServerNo);  // so that the stable asks for the payout

// The bet pages of one visit to the card.
struct BetSlip {
    enum Page { winAndPlacePage = 1, quinellaPage, quinellaPlacePage, tiercePage };

    bool lBetOpen = false;
    int lRaceCardBetPage = winAndPlacePage;
    int lRaceCardBetQ1 = 1;         // the banker: one half of every pair on show
    Runners<bool> lSelectMultiBet;  // ticked in the custom box
    int lSelectMultiCredits = 0;    // staked on each pair since that box was opened

    // Each stakes one unit on every selection, or on none when one would pass the limit.
    void BetCredits(Selection on);
    void BetFullCredits(Pool lBetType);   // every runner, or every pair of the banker
    void BetMultiCredits(Pool lBetType);  // every pair of the ticked runners
    void BetT(int lNo, int lTNo);         // chooses a runner for a place, or takes the choice back
    void ReduceBetHistory();
    void Prepare_Bet();  // sends all pending stakes; if a request is in doubt, that one is repeated first

  private:
    bool stake(BetAction action);
};

// The card's last request with bets. A server can recognise a repeated request only if it is the last one that it has
// carried out. So while an answer is missing, the card sends no other request that has a number.
struct BetRequest {
    enum State {
        clear,    // answered, or on its way
        inDoubt,  // it went out and was never answered: its stakes stay paid for and on show, and cannot be taken back
        // It holds no stakes. An earlier request was never answered and can no longer be repeated, so this one only
        // asks: any answer lists all bets that the server has taken.
        onlyAsks,
    };
    State state = clear;
    std::int64_t meeting = 0, serverNo = 0;
    int race = 0;
    int number = 0;             // of the transaction
    SaveDataF::Bets strings{};  // a bet string for each pool
    std::int64_t sum = 0;       // in coins
    std::string savedBefore{};  // the device's record of the race's bets, from before this request
    bool doubtBefore = false;   // whether the coins were already in doubt because of other bets

    bool unanswered() const { return state != clear; }
};
inline BetRequest gBetRequest;

enum class Outcome { accepted = 1, refreshed, cancelled };  // refreshed: the pending stakes stay
void BetConfirmProcess(const SaveDataF::Bets& confirmed, Outcome lAction);
inline void cancelPendingBets() {
    BetConfirmProcess({}, Outcome::cancelled);
}

// Betting is over: the player gets his pending stakes back. If he had any, he is told so once, if necessary after the
// race.
void betsAreOff(bool serverSaysSo = false);

// What can happen to the request.
void betsGoOut();
bool betsAccepted(std::int64_t balance, const SaveDataF::Bets& confirmed);  // true: gBetRequest holds newer stakes
void betsNotTaken();                                                        // refused, or never delivered
void betsUnanswered();                                                      // the server may have taken them

// Sets the player's coins to the number that the server has sent. The server knows nothing of the pending stakes, so
// from then on they count as not paid for.
void takeBalance(std::int64_t balance);

}  // namespace RaceCardF
