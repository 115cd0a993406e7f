/*
 * Builds the pictures that a race's runners are drawn with and keeps them in shared tables by
 * runner number. PrepareShirtTexture() makes liveries, silks and balls at once but only empties
 * the coats; coatOf() paints a coat on first use and returns the kept one afterwards.
 * Draw_HorseNo() draws the balls made here, so preparation has to come first.
 */
#include "world/runner_pictures.h"

#include "frame/draw.h"
#include "frame/session.h"
#include "world/runners.h"
#include "world/silks.h"

namespace RaceCardF {

using namespace RaceF;
using platform::Picture;
using platform::Texture;

void PrepareShirtTexture(int lHorseNo) {
    const auto kept = [](const std::string& name) { return Picture::load(name, platform::Shelf::game); };
    // Cleared even when a single runner is redone, so a caller that records which race the
    // pictures show must set these after the call.
    gTexRaceType = ZuvaRaceCardF::gTexZuvaLevel = 0;
    TexMM_Mine = kept("MM_Mine");
    TexMM_OtherP = kept("MM_OtherP");
    PubF::SilksStudio studio;
    for (int n = 1; n <= gNoofRacingHorse; ++n) {
        if (lHorseNo != 0 && n != lHorseNo) continue;
        const PubF::ShirtDesign design = PubF::shirtDesign(RunV.gRacUserSilks[n]);
        TexJockey[n] = PubF::Prepare_UserShirtTexture(design);
        TexShirtSmall[n] = studio.picture(TexJockey[n]);
        TexMM_No[n] = kept("MM_No" + PubF::CStr(n));
        TexMM_tag[n] = PubF::Init_Texture("MM_tag", design.cap.colors[0]);
        MainF::TexHorse[n].reset();
    }
}

const Texture& coatOf(int n, int cloth) {
    return coatOf(n, cloth, gRAC_HOR_HR[n]);
}

const Texture& coatOf(int n, int cloth, int color) {
    Texture& coat = MainF::TexHorse[n];
    // The arguments cloth and color count only while the coat is empty. A later call with other
    // values gets the kept picture.
    if (!coat)
        coat = PubF::Prepare_HorseTexture({.coat = color,
                                           .racing = true,
                                           .cloth = cloth,
                                           .number = n,
                                           .markColor1 = gRAC_HOR_MarkColor1[n],
                                           .markColor2 = gRAC_HOR_MarkColor2[n],
                                           .pattern = gRAC_HOR_Pattern[n],
                                           .patternColor = gRAC_HOR_PatternColor[n],
                                           .lineColor = gRAC_HOR_LineColor[n]});
    return coat;
}

const Texture& maneOf(int n) {
    return PubF::maneTexture(gRAC_HOR_Hair[n]);
}

void Draw_HorseNo(int lLeft, int lTop, int n, bool lDrawBall) {
    if (lDrawBall) {
        DrawF::DrawSimpleTexture(TexMM_tag[n], lLeft, lTop);
        // The owner's mark goes over the ball and under the number.
        if (gRAC_USR_ID[n] != 0)
            DrawF::DrawSimpleTexture(gRAC_USR_ID[n] == PubF::gUserID ? TexMM_Mine : TexMM_OtherP, lLeft, lTop);
    }
    DrawF::DrawSimpleTexture(TexMM_No[n], lLeft, lTop);
}

}  // namespace RaceCardF
