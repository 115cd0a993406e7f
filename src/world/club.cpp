/*
 * Works out when the club's two contests start; a meeting that is not after the current one keeps
 * its time.
 */
#include "world/club.h"

#include "world/meeting_clock.h"

void UserGroupF::findStartTimes() {
    if (gGroupInfo_ChampIn_Count > RaceF::gRAICount)
        gGroupInfo_ChampIn_StartTime = RaceF::getDateTimeFromRacCount(gGroupInfo_ChampIn_Count);
    if (gGroupInfo_ChampFight_Count > RaceF::gRAICount)
        gGroupInfo_ChampFight_StartTime = RaceF::getDateTimeFromRacCount(gGroupInfo_ChampFight_Count);
}
