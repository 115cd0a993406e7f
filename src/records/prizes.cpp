#include "records/prizes.h"

#include <algorithm>

#include "net/field_reader.h"
#include "race/calendar/coin_championship.h"
#include "text/catalogue.h"
#include "world/race_events.h"

namespace RecordF {

using namespace PubF;

// The prize list consists of groups. Each has these fields: first rank, last rank, coins, diamonds, "Y" and five foods
// or no "Y", "Y" and four horse items or no "Y", jockey coupons, the number of horses, and three fields for each horse.
void Push_GiftList(int lEvents, int lNoofRank) {
    gRecordGift.assign(std::size_t(std::max(lNoofRank + 1, 0)), {});
    const Fields fields = getData2(gRaceEvents_GiftList[lEvents], "~");
    for (NetProcessF::FieldReader read{fields}; !read.atEnd();) {
        const int from = read.whole(), to = read.whole();
        Prize prize{read.wide(), read.whole()};
        const auto item = [&](const std::string& label) {
            if (const int count = read.whole(); count > 0) prize.ItemList += label + " x " + CStr(count) + '\r';
        };
        if (read.yes())
            for (const int food : {1, 15, 16, 17, 18}) item(TxtF::Training_Food[food]);
        if (read.yes())
            for (const int kind : {1, 2, 3, 4}) item(TxtF::Horse_Item[kind]);
        item(TxtF::User_JockeyCoupon);
        prize.NoofHorse = std::clamp(read.whole(), 0, int(fields.size()));
        for (int horse = 1; horse <= prize.NoofHorse; ++horse) {
            read.skip();
            prize.HorseList += CStr(horse) + ". " + read.name() + '\r';
            read.skip();
        }

        if (from == 0) continue;
        for (int rank = std::max(from, 1); rank <= std::min(to, lNoofRank); ++rank)
            gRecordGift[std::size_t(rank)] = prize;
    }
}

Prize listedPrize(std::int64_t rank) {
    return rank >= 1 && rank < std::ssize(gRecordGift) ? gRecordGift[std::size_t(rank)] : Prize();
}

Prize titlePrize(int event, int place) {
    if (raceEventRuns(event)) return listedPrize(place);
    if (event == 10) return {gTopTrainerCredits[place], gTopTrainerCoin[place]};
    if (event == 11) return {gTopHorseCredits[place], gTopHorseCoin[place]};
    return {gTopGroupCredits[place], gTopGroupCoin[place]};
}

// The servers calculate these prizes in single precision, so this function does so, too.
Prize coinChampionshipPrize(int stage, int place) {
    if (place < 1 || place > 10) return {};
    if (stage == 3) {
        constexpr float shares[] = {0.5f, 0.25f, 0.1f, 0.05f, 0.03f, 0.03f, 0.01f, 0.01f, 0.01f, 0.01f};
        const auto share = [&](std::int64_t total) { return std::int64_t(Int(float(total) * shares[place - 1])); };
        return {share(CoinChampF::gCCS_TotalCredits), share(CoinChampF::gCCS_TotalCoin)};
    }
    const int like = place <= 2 ? 1 : place == 3 ? 2 : 3;  // the place among the best owners whose prize is the base
    const auto scaled = [&](std::int64_t amount) {
        if (place == 1) return 2 * std::clamp(amount, INT64_MIN / 2, INT64_MAX / 2);
        return place >= 7 ? std::int64_t(Int(amount / 2)) : amount;
    };
    return {scaled(gTopTrainerCredits[like]), scaled(gTopTrainerCoin[like])};
}

}  // namespace RecordF
