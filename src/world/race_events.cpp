#include "world/race_events.h"

namespace RecordF {

void InitRaceEvents() {
    gRaceEvents_StartDate = gRaceEvents_EndDate = gRaceEvents_X2Date = gRaceEvents_NextStartDate = {};
    gRaceEvents_Type = {};
    gRaceEvents_Grade = gRaceEvents_HR = {};
    gRaceEvents_Name = {};
    gRaceEvents_GiftList = gRaceEvents_USR_Name = gRaceEvents_HOR_Name = gRaceEvents_GRP_Name = {};
    gRaceEvents_RefreshTime.clear();
}

}  // namespace RecordF
