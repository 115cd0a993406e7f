// The races of the world tour, and the horse that is on it.
#pragma once

#include <string>

#include "frame/table.h"

namespace RaceF {

inline std::string gRAW_RefreshTime;
inline std::string gRAW_CurHorse, gRAW_CurHorseStartDate, gRAW_CurHorseEndDate;
inline int gRAW_CurCountry = 0;

// The columns have the same meaning as the grids in world/race_calendar.h. Nothing fills or reads them.
inline Table gWorldRaces;
inline Column<int> gRAW_No{gWorldRaces};
inline Column<std::string> gRAW_Desc{gWorldRaces};
inline Column<int> gRAW_Distance{gWorldRaces};
inline Column<int> gRAW_Land{gWorldRaces};
inline Column<std::string> gRAW_Racecourse{gWorldRaces};
inline Column<int> gRAW_Class{gWorldRaces};
inline Column<int> gRAW_Int{gWorldRaces};
inline Column<int> gRAW_ActionPoint{gWorldRaces};
inline Column<int> gRAW_RegisterCredits{gWorldRaces};
inline Column<int> gRAW_FirstCredits{gWorldRaces};
inline Column<int> gRAW_SecondCredits{gWorldRaces};
inline Column<int> gRAW_ThirdCredits{gWorldRaces};
inline Column<std::string> gRAW_Condition{gWorldRaces};
inline Column<int> gRAW_WT{gWorldRaces};
inline Column<int> gRAW_Weather{gWorldRaces};

inline void forgetWorldTour() {
    gRAW_RefreshTime.clear();
}

}  // namespace RaceF
