// Special days and offers that the servers announce at login: double prizes, buying contests, series, pictures.
#pragma once

#include <cstdint>
#include <string>

#include "frame/table.h"
#include "platform/picture.h"

namespace PubF {

inline std::string gNewsDate, gLastNewsDate;  // date of the newest news, and of the news last opened

inline std::int64_t gEventRacCount = 0;
inline bool gEventsAreNew = false;  // the stable opens its page of events, and sets this back
inline int gEventCount1 = 0, gEventCount2 = 0;
inline int gBuyHorseEvents = 0, gDailyOneHorse = 0, gRAWHorse = 0;
inline std::string gBuyHorseEvents_EndDate;
inline bool gBuyHorseEvents_Detail = false;

inline int gEVE_BetAmt = 0, gEVE_DoublePrize = 0, gEVE_DoubleItem = 0;
inline std::string gEVE_BetAmt_StartDate, gEVE_BetAmt_EndDate, gEVE_BetAmt_Gift;
inline std::string gEVE_DoublePrize_StartDate, gEVE_DoublePrize_EndDate, gEVE_DoublePrize_Gift;
inline std::string gEVE_DoubleItem_StartDate, gEVE_DoubleItem_EndDate, gEVE_DoubleItem_Gift;

inline int gEVE_Series = 0, gEVE_Series_No1 = 0, gEVE_Series_No2 = 0;
inline std::string gEVE_Series_StartDate, gEVE_Series_EndDate, gEVE_Series_Gift;
inline int gEVE_Series_HHC_Grade1 = 0, gEVE_Series_HHC_Grade2 = 0, gEVE_Series_HHC_Born1 = 0, gEVE_Series_HHC_Born2 = 0;
inline std::string gEVE_Series_HHC_Name1, gEVE_Series_HHC_Name2;

// What the player gets for watching an advert, and the stable's two advertising pictures. Only the first is shown.
inline std::string gAdvGift;
inline int gZuvaAdvView = 0;
inline bool gAdvStartGetPic = false;
inline Slots<std::string, 3> gAdvLink, gAdvLinkCall;
inline Slots<platform::Texture, 3> gAdvTex;
inline Slots<int, 3> gAdvGetPicStatus;

}  // namespace PubF

namespace AdmobF {
inline std::string gAdmobBannerID, gAdmobRewardID;
inline std::string gAdmobVideoID;  // of the advert films; empty when there are none
inline bool gHaveAdvProvide = false;
}  // namespace AdmobF

namespace CoinChampF {
// Meeting and date of the main round, the semi-final and the preliminary round; meeting 0: none.
inline std::int64_t gCCS_RaceCount = 0, gCCS_Sem_RaceCount = 0, gCCS_Pre_RaceCount = 0;
inline std::string gCCS_Date, gCCS_Sem_Date, gCCS_Pre_Date;
}  // namespace CoinChampF
