// The featured horses (B01) and the draw (B02): what is asked for, and what the replies leave for the screen.
#pragma once

#include <cstdint>
#include <string>

#include "frame/table.h"

namespace BuyHorseF {

// The featured horses. The dates have no seconds. Those of the first row hold for all horses.
inline Table gFeatured;
inline Column<int> gBHENo{gFeatured, Field{0}};
inline Column<std::string> gBHEStartDate{gFeatured};  // empty: begun
inline Column<std::string> gBHEEndDate{gFeatured};    // empty: over
inline Column<std::int64_t> gBHEHHCNo{gFeatured, Field{3}};
inline Column<std::string> gBHEName{gFeatured, Field{4}};
inline Column<int> gBHEGrade{gFeatured, Field{5}};
inline Column<int> gBHEGradePer{gFeatured, Field{6}};
inline Column<std::string> gBHESex{gFeatured, Field{7, false}};
inline Column<int> gBHEMinDistance{gFeatured, Field{8}};
inline Column<int> gBHEMaxDistance{gFeatured, Field{9}};
inline Column<int> gBHEBorn{gFeatured, Field{10}};
inline Column<int> gBHERestrictQTY{gFeatured, Field{11}};
inline Column<int> gBHEHR{gFeatured, Field{12}};

bool CheckBuyHorseEventsStart();  // whether the event with the featured horses is on

// The horses of the last draw, ten at most. A slot without a horse has grade 0.
inline Table gDrawn;
inline constexpr int slots = 10;
inline Column<int> gBuyHorseGrade{gDrawn, Field{2}};
inline Column<int> gBuyHorseGradePer{gDrawn, Field{3}};
inline Column<std::string> gBuyHorseName{gDrawn, Field{4}};
inline Column<int> gBuyHorseHR{gDrawn, Field{5}};
inline Column<int> gBuyHorseHair{gDrawn, Field{6}};
inline Column<std::string> gBuyHorseSex{gDrawn, Field{7, false}};
inline Column<int> gBuyHorseMinDistance{gDrawn, Field{8}};
inline Column<int> gBuyHorseMaxDistance{gDrawn, Field{9}};
inline Column<std::string> gBuyHorseRunningMethod{gDrawn, Field{10, false}};
inline Column<int> gBuyHorseGreen{gDrawn, Field{12}};
inline Column<int> gBuyHorseDirt{gDrawn, Field{13}};
inline Column<int> gBuyHorseRain{gDrawn, Field{14}};
inline Column<std::string> gBuyHorseFather{gDrawn, Field{15}};
inline Column<std::string> gBuyHorseMother{gDrawn, Field{16}};
inline Column<int> gBuyHorseBorn{gDrawn, Field{18}};

inline void ClearBuyHorseInfo() {
    gDrawn.clear();
}

void tellRanchRoom();  // says how many more horses fit, and how to make room

inline int gSelectNoofBuy = 0;      // 1 or 10
inline int gSelectAdvBuyHorse = 0;  // 1: the horse is for watching an advert

enum Screen { mainScreen, recruitScreen, contestScreen };
inline int gBuyHorseScreen = mainScreen;
inline bool gFullDisplay = false;  // the reveal runs
inline bool gDisplayTenHorse = false;
inline int gSelectNo = 1;  // the slot on show

}  // namespace BuyHorseF

namespace NetProcessF {
void addBuyingRequests();
}
