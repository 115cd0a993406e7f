#include "race/calendar/race_list.h"

#include "frame/loading_box.h"

namespace RaceListF {

void openRaceList() {
    gSelectTimeTable = comingRaces;
    LoadingBoxF::GoScene("RaceList");
}

}  // namespace RaceListF
