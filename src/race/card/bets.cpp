#include "race/card/bets.h"

#include <algorithm>
#include <utility>

#include "frame/constants.h"
#include "frame/tell.h"
#include "net/requests.h"
#include "platform/log.h"
#include "race/card/open_card.h"
#include "world/account.h"
#include "world/runners.h"

namespace RaceCardF {
namespace {

using MsgBoxF::tell;
constexpr int runners = RaceF::gNoofRacingHorse;
constexpr std::array stakePools{win, place, quinella, quinellaPlace};

// Taking a stake back never gives more than was paid for it.
std::int64_t tiercePending = 0;  // the price of the pending Tierce choices
std::int64_t notTaken = 0;       // the part of all pending costs for which the player had no coins

std::int64_t pendingCost() {
    return gBetTotal + tiercePending;
}

void charge(std::int64_t cost) {
    notTaken += std::max<std::int64_t>(cost - PubF::gCredits, 0);
    PubF::ReduceCredits(cost);
}

void refund(std::int64_t cost) {
    const std::int64_t neverPaid = std::min(notTaken, cost);
    notTaken -= neverPaid;
    PubF::AddCredits(cost - neverPaid);
}

bool chosen(int finish, int runner) {
    return pendingTierce(finish, runner) + confirmedTierce(finish, runner) > 0;
}

template <class Chosen>
std::int64_t tierceCost(Chosen is) {
    std::int64_t orders = 0;
    for (int i = 1; i <= runners; ++i)
        for (int j = 1; j <= runners; ++j)
            for (int k = 1; k <= runners; ++k) orders += i != j && i != k && j != k && is(1, i) && is(2, j) && is(3, k);
    return orders * tierceStake;
}

// After a change to the Tierce choices, charges the player for new ones or pays him back.
void chargeTierce() {
    CalTotalBetT();
    const std::int64_t cost =
        gTotalBetT - tierceCost([](int finish, int runner) { return confirmedTierce(finish, runner) > 0; });
    const std::int64_t more = cost - std::exchange(tiercePending, cost);
    more > 0 ? charge(more) : refund(-more);
}

void UpdateBetTHistory() {
    const auto entry = std::ranges::find(gBetHistory, tierce, &BetAction::pool);
    const bool listed = entry != gBetHistory.end();
    if (gTotalBetT > 0 && !listed) gBetHistory.push_back({tierce});
    if (gTotalBetT == 0 && listed) gBetHistory.erase(entry);
}

void clearPending() {
    gBetWinCredits = gBetPlaceCredits = gBetT1 = gBetT2 = gBetT3 = {};
    gBetQCredits = gBetPQCredits = {};
    gBetHistory.clear();
    gBetTotal = tiercePending = notTaken = 0;
}

std::string savedRecord() {
    return SaveDataF::getKey(SaveDataF::betKey(gRaceCardCount, gRaceCardRacNo));
}

// An empty record deletes the saved one. Then the game does not ask for a payout of this race.
void saveRecord(const std::string& record) {
    const std::string key = SaveDataF::betKey(gRaceCardCount, gRaceCardRacNo);
    record.empty() ? SaveDataF::DeleteKey(key) : SaveDataF::SaveKey(key, record);
    SaveDataF::DataSave();
    if (record.empty()) SaveDataF::gSaveBets.erase(SaveDataF::unpaidRow(gRaceCardCount, gRaceCardRacNo));
}

void saveForPayout(const SaveDataF::Bets& bets) {
    SaveDataF::SaveBetting(gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo, PubF::gUserID, bets);
    SaveDataF::DataSave();
    PushBettingHeader(gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo);
}

std::string savedBets() {
    return SaveDataF::getBetting(gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo, PubF::gUserID);
}

// The server may hold more bets than the saved record lists, because some were sent and no answer has come since. Such
// a record ends with this mark. A record that lists no bets at all needs no mark: it is only saved when bets are sent.
const std::string moreMark = PubF::fieldList("?");

bool serverMayHoldMore() {
    const std::string listed = savedBets();
    return listed == PubF::fieldList("", "", "", "", "") || (!listed.empty() && savedRecord().ends_with(moreMark));
}

void confirmSaved() {
    const PubF::Fields saved = PubF::getData2(savedBets(), PubF::gSep);
    SaveDataF::Bets bets;
    std::copy_n(saved.begin(), std::min(saved.size(), bets.size()), bets.begin());
    confirm(bets);
}

// Adds the stakes of a request to the confirmed ones. Its Tierce string already includes the confirmed choices.
void addToConfirmed(const SaveDataF::Bets& bets) {
    for (const Pool pool : stakePools) {
        const std::vector<Selection> all = selectionsOf(pool);
        std::vector<int> before;
        for (const Selection on : all) before.push_back(confirmedStake(on));
        BetStrToArray(pool, bets[std::size_t(pool - 1)]);
        for (std::size_t i = 0; i < all.size(); ++i) confirmedStake(all[i]) += before[i];
    }
    if (!bets.back().empty()) BetStrToArray(tierce, bets.back());
}

BetRequest requestForPending() {
    BetRequest request{.meeting = gRaceCardCount,
                       .serverNo = gRaceCardServerNo,
                       .race = gRaceCardRacNo,
                       .sum = pendingCost(),
                       .savedBefore = savedRecord()};
    constexpr std::array names{"gBetWinStr", "gBetPlaceStr", "gBetQStr", "gBetPQStr", "gBetTStr"};
    for (std::size_t i = 0; i < names.size(); ++i) {
        const auto pool = static_cast<Pool>(i + 1);
        const bool staked = pool == tierce ? gTotalBetT > 0 : std::ranges::any_of(selectionsOf(pool), pendingStake);
        request.strings[i] = staked ? BetArrayToStr(pool) : "";
        platform::log(names[i], request.strings[i]);
    }
    return request;
}

}  // namespace

// ---- The stakes

Selection pairOf(Pool pool, int runner, int other) {
    return {pool, std::min(runner, other), std::max(runner, other)};
}

std::vector<Selection> selectionsOf(Pool pool) {
    std::vector<Selection> all;
    for (int first = 1; first <= runners; ++first) {
        if (pool == win || pool == place) all.push_back({pool, first});
        if (pool != quinella && pool != quinellaPlace) continue;
        for (int second = first + 1; second <= runners; ++second) all.push_back({pool, first, second});
    }
    return all;
}

int& pendingStake(Selection on) {
    if (on.pool == win || on.pool == place) return (on.pool == win ? gBetWinCredits : gBetPlaceCredits)[on.first];
    return (on.pool == quinella ? gBetQCredits : gBetPQCredits)[on.first][on.second];
}

int& confirmedStake(Selection on) {
    if (on.pool == win || on.pool == place)
        return (on.pool == win ? gBetConfirmWinCredits : gBetConfirmPlaceCredits)[on.first];
    return (on.pool == quinella ? gBetConfirmQCredits : gBetConfirmPQCredits)[on.first][on.second];
}

int stakeOn(Selection on) {
    return pendingStake(on) + confirmedStake(on);
}

int& pendingTierce(int finish, int runner) {
    return (finish == 1 ? gBetT1 : finish == 2 ? gBetT2 : gBetT3)[runner];
}

int& confirmedTierce(int finish, int runner) {
    return (finish == 1 ? gBetConfirmT1 : finish == 2 ? gBetConfirmT2 : gBetConfirmT3)[runner];
}

void getMaxBet() {
    gMaxBet = std::clamp(PubF::gVIPBetting[PubF::gUserVIP], 0, 99);  // a stake is sent in two digits
}

void nextStakeUnit() {
    int& unit = gBetCreditUnit;
    if (unit == 1 || unit == 3) {
        unit *= 3;
    } else if (unit == 9) {
        unit = 10;
    } else {
        unit = unit == gMaxBet ? 1 : std::clamp(gMaxBet, 1, unit + 10);
    }
}

void CalTotalBetT() {
    gTotalBetT = tierceCost(chosen);
}

void getTotalBetCredits() {
    gBetTotalCredits = gTotalBetT;
    for (const Pool pool : stakePools)
        for (const Selection on : selectionsOf(pool)) gBetTotalCredits += stakeOn(on);
}

std::string BetArrayToStr(Pool lBetType) {
    std::string text;
    for (const Selection on : selectionsOf(lBetType))
        text += pendingStake(on) == 0 ? "N" : PubF::twoDigits(pendingStake(on) % 100);
    for (int finish = 1; lBetType == tierce && finish <= 3; ++finish)
        for (int runner = 1; runner <= runners; ++runner) text += chosen(finish, runner) ? '1' : '0';
    return text;
}

void BetStrToArray(Pool lBetType, std::string_view lStr) {
    const auto take = [&](std::size_t characters) {
        const int value = PubF::ValInt(lStr.substr(0, characters));
        lStr.remove_prefix(std::min(characters, lStr.size()));
        return value;
    };
    for (const Selection on : selectionsOf(lBetType)) confirmedStake(on) = take(lStr.starts_with('N') ? 1 : 2);
    if (lBetType != tierce) return;
    for (int finish = 1; finish <= 3; ++finish)
        for (int runner = 1; runner <= runners; ++runner) confirmedTierce(finish, runner) = take(1);
    CalTotalBetT();
}

void confirm(const SaveDataF::Bets& bets) {
    for (std::size_t i = 0; i < bets.size(); ++i) BetStrToArray(static_cast<Pool>(i + 1), bets[i]);
}

void restoreBets(bool open) {
    clearPending();
    confirmSaved();
    const BetRequest last = std::exchange(gBetRequest, {});
    const bool ofThisRace = last.meeting == gRaceCardCount && last.race == gRaceCardRacNo;
    if (last.unanswered() && ofThisRace && last.number == NetProcessF::latestNumber()) {
        gBetRequest = last;
        addToConfirmed(last.strings);
    } else if (open && serverMayHoldMore()) {
        gBetRequest = {.state = BetRequest::onlyAsks,
                       .meeting = gRaceCardCount,
                       .serverNo = gRaceCardServerNo,
                       .race = gRaceCardRacNo,
                       .number = NetProcessF::gTranNo,
                       .doubtBefore = PubF::gCredits.inDoubt};
    }
    getTotalBetCredits();
}

void PushBettingHeader(std::int64_t lRacCount, int lRacNo, std::int64_t lServerNo) {
    using namespace SaveDataF;
    if (unpaidRow(lRacCount, lRacNo) != 0) return;
    const int row = gSaveBets.append();
    gSaveBetRaceCount[row] = lRacCount;
    gSaveBetRacNo[row] = lRacNo;
    gSaveBetServerNo[row] = lServerNo;
}

// ---- Placing and taking back

bool BetSlip::stake(BetAction action) {
    action.stake = gBetCreditUnit;
    const std::int64_t cost = std::ssize(action.selections) * action.stake;
    const bool asksFirst = gBetRequest.state == BetRequest::onlyAsks;
    if (!lBetOpen || asksFirst || PubF::gCredits < cost) {
        tell(!lBetOpen ? "Bet_Stop" : asksFirst ? "Bet_InDoubt" : "Bet_CreditsNotEnough");
        return false;
    }
    const auto passesLimit = [&](Selection on) { return stakeOn(on) + action.stake > gMaxBet; };
    if (cost == 0 || std::ranges::any_of(action.selections, passesLimit)) return false;
    for (const Selection on : action.selections) pendingStake(on) += action.stake;
    charge(cost);
    gBetTotal += cost;
    gBetHistory.push_back(std::move(action));
    getTotalBetCredits();
    return true;
}

void BetSlip::BetCredits(Selection on) {
    stake({.pool = on.pool, .selections = {on}, .banker = on.second != 0 ? lRaceCardBetQ1 : 0});
}

void BetSlip::BetFullCredits(Pool lBetType) {
    BetAction action{lBetType, selectionsOf(lBetType)};
    if (lBetType == quinella || lBetType == quinellaPlace) {
        const int banker = action.banker = lRaceCardBetQ1;
        std::erase_if(action.selections, [&](Selection on) { return on.first != banker && on.second != banker; });
    }
    stake(std::move(action));
}

void BetSlip::BetMultiCredits(Pool lBetType) {
    BetAction action{lBetType, selectionsOf(lBetType)};
    std::erase_if(action.selections,
                  [&](Selection on) { return !lSelectMultiBet[on.first] || !lSelectMultiBet[on.second]; });
    if (!action.selections.empty()) action.banker = action.selections.front().first;
    if (stake(std::move(action))) lSelectMultiCredits += gBetCreditUnit;
}

// Does not check whether the player has enough coins. If he has too few, they go down to 0, and the server refuses the
// bets.
void BetSlip::BetT(int lNo, int lTNo) {
    if (RaceF::gRaceTierceOpen == 0) return tell("Bet_TClose");
    if (!lBetOpen) return tell("Bet_Stop");
    if (gBetRequest.state == BetRequest::onlyAsks) return tell("Bet_InDoubt");
    pendingTierce(lTNo, lNo) ^= 1;
    chargeTierce();
    UpdateBetTHistory();
    getTotalBetCredits();
}

void BetSlip::ReduceBetHistory() {
    if (gBetHistory.empty()) return;
    const BetAction action = std::move(gBetHistory.back());
    gBetHistory.pop_back();
    for (const Selection on : action.selections) {
        pendingStake(on) -= action.stake;
        gBetTotal -= action.stake;
        refund(action.stake);
    }
    if (action.pool == tierce) {
        gBetT1 = gBetT2 = gBetT3 = {};
        chargeTierce();
    }
    lRaceCardBetPage = std::max(action.pool - 1, 1);  // Win and Place share the first page
    if (action.banker != 0) lRaceCardBetQ1 = action.banker;
    getTotalBetCredits();
}

// ---- Confirming

void BetSlip::Prepare_Bet() {
    if (!gBetRequest.unanswered() && !lBetOpen) return betsAreOff();
    if (!gBetRequest.unanswered()) gBetRequest = requestForPending();
    NetProcessF::startRequest("E01");
}

void BetConfirmProcess(const SaveDataF::Bets& confirmed, Outcome lAction) {
    if (lAction == Outcome::cancelled) refund(pendingCost());
    if (lAction != Outcome::refreshed) clearPending();
    if (lAction != Outcome::cancelled) {
        confirm(confirmed);
        saveForPayout(confirmed);
    }
    CalTotalBetT();
    if (lAction == Outcome::refreshed) UpdateBetTHistory();
    getTotalBetCredits();
}

// If a request with the pending bets is under way, its answer will say what became of them. But a request that repeats
// bets in doubt does not hold the pending ones.
void betsAreOff(bool serverSaysSo) {
    const bool underWay = NetProcessF::gNetProcessStart || NetProcessF::gConnectRetry;
    const bool answerWillTell = underWay && NetProcessF::gConnectType == "E01" && !gBetRequest.unanswered();
    const bool news = serverSaysSo || (!gBetHistory.empty() && !answerWillTell);
    cancelPendingBets();
    if (news) MsgBoxF::tellAgainAfterRace(TxtF::getMsg("Bet_StopCancelTempBet"));
}

// The server may take the bets although its reply gets lost. So a record is saved before they are sent. With it, the
// game will ask for their payout, and it will ask which bets were taken before the player can stake more, even after
// another login.
void betsGoOut() {
    if (gBetRequest.unanswered()) NetProcessF::gTranNo = gBetRequest.number;
    gBetRequest.number = NetProcessF::gTranNo;
    if (savedBets().empty()) return saveForPayout({});
    if (!serverMayHoldMore()) saveRecord(savedRecord() + moreMark);
}

bool betsAccepted(std::int64_t balance, const SaveDataF::Bets& confirmed) {
    const std::int64_t added = gBetRequest.unanswered() ? pendingCost() : 0;
    takeBalance(balance);
    BetConfirmProcess(confirmed, added > 0 ? Outcome::refreshed : Outcome::accepted);
    if (gBetTotalCredits == 0) saveRecord({});
    gBetRequest = {};
    if (added == 0) return false;
    notTaken = 0;
    charge(added);
    gBetRequest = requestForPending();
    return true;
}

// If an earlier try got no answer, the server may have taken the bets all the same. Then the saved record stays, so
// that the game asks for their payout.
void betsNotTaken() {
    if (!gBetRequest.unanswered()) {
        if (!NetProcessF::wentOut()) saveRecord(gBetRequest.savedBefore);
        return;
    }
    gBetRequest.state = BetRequest::clear;
    PubF::AddCredits(gBetRequest.sum);
    PubF::gCredits.inDoubt = gBetRequest.doubtBefore;
    confirmSaved();
    chargeTierce();
    getTotalBetCredits();
}

// If the race has begun meanwhile, the pending stakes are already cancelled. So this takes the stakes from the request.
void betsUnanswered() {
    if (gBetRequest.unanswered()) return;
    gBetRequest.state = BetRequest::inDoubt;
    cancelPendingBets();
    gBetRequest.sum = std::min<std::int64_t>(gBetRequest.sum, PubF::gCredits);
    PubF::ReduceCredits(gBetRequest.sum);
    gBetRequest.doubtBefore = std::exchange(PubF::gCredits.inDoubt, true);
    addToConfirmed(gBetRequest.strings);
    getTotalBetCredits();
}

void takeBalance(std::int64_t balance) {
    PubF::gCredits = balance;
    notTaken = pendingCost();
}

}  // namespace RaceCardF
