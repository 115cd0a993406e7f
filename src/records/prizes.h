// The prizes for the places of a ranking.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace RecordF {

struct Prize {
    std::int64_t Credits = 0;
    std::int64_t Coin = 0;
    int NoofHorse = 0;
    std::string HorseList{}, ItemList{};  // lines for the message box
};

// The prizes of the list that was loaded last, by rank. Entry 0 stays empty.
inline std::vector<Prize> gRecordGift;
void Push_GiftList(int lEvents, int lNoofRank);  // reads the prizes of that race event
Prize listedPrize(std::int64_t rank);

// The best owners, horses or clubs (race events 10 to 12) win fixed amounts while their championship does not run.
Prize titlePrize(int event, int place);

Prize coinChampionshipPrize(int stage, int place);

}  // namespace RecordF
