/*
 * Packs a runner's silks into one array and resets columns of runner data between races. Each
 * column is a global table, so a runner is spread over many of them, joined by its number alone. A
 * reset replaces whole tables, so a value not filled in again reads as its default and not as the
 * last race's.
 */
#include "world/runners.h"

namespace RaceF {

// Each part is a style and three colours: the body starts at entry 0, the sleeves at 4 and the cap
// at 8. PubF::shirtDesign() relies on these places.
std::array<int, 12> silksOfRunner(int n) {
    return {gRAC_USR_BodyStyle[n],   gRAC_USR_BodyColour0[n],   gRAC_USR_BodyColour1[n],   gRAC_USR_BodyColour2[n],
            gRAC_USR_SleeveStyle[n], gRAC_USR_SleeveColour0[n], gRAC_USR_SleeveColour1[n], gRAC_USR_SleeveColour2[n],
            gRAC_USR_CapStyle[n],    gRAC_USR_CapColour0[n],    gRAC_USR_CapColour1[n],    gRAC_USR_CapColour2[n]};
}

void ClearRacingData() {
    // The fold assigns {} to each argument in turn, so columns of numbers and of strings can share
    // a call. The reference matters: taken by value, only copies would be cleared.
    const auto clear = [](auto&... columns) { ((columns = {}), ...); };
    clear(gRAC_No, gRAC_DrawNo, gRAC_JOC_ID, gRAC_Result, gRAC_WinDistance);

    clear(gRAC_USR_ID, gRAC_USR_Name, gRAC_FBID);
    clear(gRAC_USR_BodyStyle, gRAC_USR_BodyColour0, gRAC_USR_BodyColour1, gRAC_USR_BodyColour2);
    clear(gRAC_USR_SleeveStyle, gRAC_USR_SleeveColour0, gRAC_USR_SleeveColour1, gRAC_USR_SleeveColour2);
    clear(gRAC_USR_CapStyle, gRAC_USR_CapColour0, gRAC_USR_CapColour1, gRAC_USR_CapColour2);
    clear(gRAC_USR_INT, gRAC_USR_G1, gRAC_USR_First, gRAC_USR_NoofRace, gRAC_USR_NoofTopTrainer, gRAC_USR_NoofTopHorse);
    clear(gRAC_USR_TopCup1, gRAC_USR_TopCup2);
    clear(gRAC_GRP_ID, gRAC_GRP_Position, gRAC_GRP_TopCup5, gRAC_GRP_TopCup6, gRAC_GRP_Name);

    clear(gRAC_HOR_ID, gRAC_HOR_Name, gRAC_HOR_Sex, gRAC_HOR_Father, gRAC_HOR_Mother, gRAC_HOR_WT, gRAC_HOR_Point);
    clear(gRAC_HOR_Age, gRAC_HOR_Weight, gRAC_HOR_Fire, gRAC_HOR_NoofTrain1, gRAC_HOR_NoofTrain2);
    clear(gRAC_HOR_ComStarting, gRAC_HOR_Starting, gRAC_HOR_Control, gRAC_HOR_TurnRound);
    clear(gRAC_HOR_MaxSpeed, gRAC_HOR_MinSpeed, gRAC_HOR_TopSpeed, gRAC_HOR_RunningMethod, gRAC_HOR_RunningMethodPos);
    clear(gRAC_HOR_Adj1, gRAC_HOR_Adj2, gRAC_HOR_Adj3, gRAC_HOR_Adj4);
    clear(gRAC_HOR_Distance, gRAC_HOR_Green, gRAC_HOR_Dirt, gRAC_HOR_Rain);
    // coatOf() paints from several of these columns, but a coat already painted keeps its look
    // until PrepareShirtTexture() empties it.
    clear(gRAC_HOR_HR, gRAC_HOR_Hair, gRAC_HOR_HA, gRAC_HOR_HB, gRAC_HOR_HC, gRAC_HOR_HD, gRAC_HOR_BodyMark);
    clear(gRAC_HOR_MarkColor1, gRAC_HOR_MarkColor2, gRAC_HOR_LineColor, gRAC_HOR_Pattern, gRAC_HOR_PatternColor);
    clear(gRAC_HOR_NoofRace, gRAC_HOR_INT, gRAC_HOR_G1, gRAC_HOR_First, gRAC_HOR_TopHorse, gRAC_HOR_ResultList);
    clear(gRAC_HOR_Default_Starting, gRAC_HOR_Default_Control, gRAC_HOR_Default_TurnRound);
    clear(gRAC_HOR_Default_MaxSpeed, gRAC_HOR_Default_MinSpeed, gRAC_HOR_Default_TopSpeed);

    clear(gRAC_BetPoint, gRAC_Prediction, gRAC_NoofFinger, gRAC_HOR_Comment, gRAC_BetWin);
}

}  // namespace RaceF
