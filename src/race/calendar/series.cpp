#include "race/calendar/series.h"

#include "frame/loading_box.h"

namespace RaceSeriesF {

void Start_Series(int) {
    LoadingBoxF::tellNotOpenYet();
}

void Draw_Series(float) {}

}  // namespace RaceSeriesF
