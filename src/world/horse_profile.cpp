/*
 * Draws a horse's profile as a stack of lines. After beginAt has set the corner, each drawing
 * method takes its lines from next, which moves bottom down, so the order of the calls is the
 * order on the screen. Without a new beginAt, the next drawing would continue below the last one.
 * The horse's data is read from the gHOR arrays on each call and not kept.
 */
#include "world/horse_profile.h"

#include <cmath>

#include "frame/compositing.h"
#include "text/catalogue.h"
#include "world/horse_rules.h"
#include "world/horses.h"

namespace MainScrF {

using namespace PubF;
using namespace TxtF;

Line HorseProfile::next(const platform::Texture& ground, int height) {
    // The line is taken before bottom moves: with bottom at 100 and a height of 44, this line is
    // at 100 and the next at 144.
    const Line line{margin, bottom};
    line.picture(ground, 0, 0);
    bottom += height;
    return line;
}

// Horses that may breed have another kind of star, and up to seven of them instead of six.
Line HorseProfile::drawGrade(int horse) {
    const Line line = next(TexMA_table_bar[10]);
    const bool breeds = gHORBorn[horse] == 1;
    const int grade = gHORGrade[horse], share = gHORGradePer[horse];
    // A grade out of range leaves the bare ground, but the line still takes its place.
    if (grade < 1 || grade > (breeds ? 7 : 6)) return line;
    for (int star = 0; star < grade; ++star)
        line.picture(breeds ? TexBN_horse_star_mating_2 : TexPT_star, 18 + 26 * star, 9);
    // Seven full stars leave no eighth to fill.
    if (grade > 6) return line;
    // The part star follows the full ones. Grade 3 with a share of 40 has stars at 18, 44 and 70,
    // the part star at 96 and "40%" in a box from 124.
    drawPartOfStar(breeds ? TexBN_horse_star_mating_half_2 : TexPT_orangeStar, line.left + 18 + 26 * grade,
                   line.top + 9, share);
    if (share != 0 && share != 100)
        DrawF::DrawTextScroll(CStr(share) + '%', line.at(46 + 26 * grade, 54), {22, 1}, Align::centre, {1, 0.7f, 0, 1});
    return line;
}

void HorseProfile::drawParticulars(int horse) {
    Line line = next(TexMA_table_bar[11]);
    line.label(Horse_Point, 1, 80);
    line.number(gHORPoint[horse], 82, 50);
    line.label(Horse_Age, 132, 80);
    line.number(gHORAge[horse], 216, 50);
    // The last digit is dropped: a count of 57 is shown as 5.
    line.number(CStr(std::trunc(gHORAgeCount[horse] / 10)) + 'm', 262, 58);

    line = next(TexMA_table_bar[2]);
    line.label(Horse_Sex, 1, 80);
    line.picture(getSpecialHorseTex(gHORSex[horse], gHORHR[horse]), 91, 6);
    line.label(Horse_Weight, 132, 80);
    weight.draw(horse, line.at(216, 100), line.left + 297, line.top + 9);

    drawLife(horse);

    line = next(TexMA_table_bar[6]);
    line.label(Horse_Green, 1, 62);
    line.label(getGreenGrade(gHORGreen[horse]), 64, 50);
    line.label(Horse_Dirt, 114, 50);
    line.label(getDirtGrade(gHORDirt[horse]), 168, 50);
    line.label(Horse_Rain, 218, 50);
    line.label(getRainGrade(gHORRain[horse]), 271, 50);
}

void HorseProfile::drawLife(int horse) {
    // The period ends in the number of the last race, in two digits. If that is 30 and 28 are run,
    // 30 - 28 + 1 gives 3. After 31 it is 0, and the period is shown instead. Either branch takes
    // one line, so what follows does not shift.
    const std::int64_t racesLeft = ValInt64(Right(gHORPeriod[horse], 2)) - gHORNoofRace[horse] + 1;
    if (racesLeft >= 1 && gHORUseFood1[horse] != 0) {
        const Line line = next(TexMA_table_bar[5]);
        line.label(Horse_RemindRace, 1, 142);
        line.label(CStr(racesLeft) + Pub_Race, 123, 178);
        line.picture(TexMA_TrainingIcon[1], 278, 2);
    } else {
        const Line line = next(TexMA_table_bar[4]);
        line.label(Horse_Period, 1, 80);
        line.label(getPeriod(gHORPeriod[horse]), 80, 109);
        line.label(getPeriodStatusStr(horseStatus(horse)), 192, 128);
    }
}

void HorseProfile::drawRunning(int horse) {
    Line line = next(TexMA_table_bar[5]);
    line.label(Horse_Distance, 1, 142);
    line.number(CStr(gHORMinDistance[horse]) + '-' + CStr(gHORMaxDistance[horse]), 147, 136);
    DrawF::DrawTextScroll(Horse_Meter, line.at(284, 38), 22);

    line = next(TexMA_table_bar[5]);
    line.label(Horse_CurDistance, 1, 142);
    line.number(gHORDistance[horse], 130, 178);
    DrawF::DrawTextScroll(Horse_Meter, line.at(249, 40), 22);

    line = next(TexMA_table_bar[5]);
    line.label(Horse_GoodRM, 1, 142);
    line.picture(TexMA_style_sign_bg, 180, 10);
    // Styles 1 to 4 put the arrow at 178, 208, 238 and 268; an unknown style leaves the sign
    // without one.
    if (const int style = runningStyle(horse)) line.picture(TexMA_style_arrow1, 148 + 30 * style, 8);
}

void HorseProfile::drawAbilities(int horse) {
    // The number picks the bar's picture: speed and power have their own, the three skills share
    // one.
    drawAbility(Horse_Speed, 1, gHORSpeedRatio[horse]);
    drawAbility(Horse_Power, 2, gHORPowerRatio[horse]);
    drawAbility(Horse_Starting, 3, gHORStartingRatio[horse]);
    drawAbility(Horse_TurnRound, 3, gHORTurnRoundRatio[horse]);
    drawAbility(Horse_Control, 3, gHORControlRatio[horse]);
}

void HorseProfile::drawAbility(const std::string& name, int colour, float ratio) {
    const Line line = next(TexMA_table_bar[8]);
    line.label(name, 1, 142);
    line.bar(TexMA_power_bar[colour], ratio);
}

void HorseProfile::drawParents(int horse) {
    for (const bool sire : {true, false}) {
        const Line line = next(TexMA_table_bar[5]);
        line.label(sire ? Horse_Father : Horse_Mother, 1, 142);
        line.name(sire ? gHORFather[horse] : gHORMother[horse], 144, 178, 20, Align::centre);
    }
}

}  // namespace MainScrF
