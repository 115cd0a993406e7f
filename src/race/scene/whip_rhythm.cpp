/*
 * Moves a row of signs to the left along the whip bar and shows how the last stroke went.
 * drawSigns() keeps the position of the first sign in lHitHintX; strike() judges a stroke by that
 * position and sets timers, which Draw_WhipHint() runs down frame by frame.
 */
#include "race/scene/whip_rhythm.h"

#include "frame/draw.h"
#include "frame/session.h"
#include "race/engine/course.h"
#include "race/engine/race_clock.h"

namespace MainF {
namespace {

using namespace DrawF;

constexpr float firstSeen = 671, lastSeen = 228, apart = 200;
// Both ends count as a hit. The 35 pixels between them pass in about 117 ms at 300 pixels a
// second, and in 88 ms at 400.
constexpr float earliestHit = 281, latestHit = 246;

}  // namespace

bool stillShown(float& interval) {
    if (interval <= 0) return false;
    // Taken off after the test, so even 5 ms left give one more whole frame.
    interval -= PubF::gTimeElapsed;
    return true;
}

bool whipRhythmShown() {
    return RunV.gRacRaceHint >= 1 && riddenHor() >= RunV.gRacRunDistance[4] - 2000 && riddenHor() <= RunF::post();
}

void WhipRhythm::Draw_WhipHint() {
    if (!whipRhythmShown()) return;
    DrawSimpleTexture(TexWH_rhythm_bar, 266, 190);
    drawSigns();

    if (stillShown(lHitWhipInterval)) {
        DrawSimpleTexture(TexWH_rhythm_bar_hit_boom, 238, 156);
        DrawSimpleTexture(TexWH_rhythm_bar_horsewhip_hit, 270, 142);
    } else {
        DrawSimpleTexture(TexWH_rhythm_bar_horsewhip, 270, 142);
    }
    if (stillShown(lHitHintShrinkInterval)) {
        DrawSimpleTexture(TexWH_rhythm_bar_hit_light, 262, 186);
    } else if (stillShown(lHitMissShrinkInterval)) {
        DrawSimpleTexture(TexWH_rhythm_bar_hit_miss, 266, 190);
    }
    if (stillShown(lHitHintWordShrinkInterval)) {
        DrawSimpleTexture(TexWH_rhythm_bar_good, 424, 152);
    } else if (stillShown(lHitMissWordShrinkInterval)) {
        DrawSimpleTexture(TexWH_rhythm_bar_miss, 424, 152);
    }
}

void WhipRhythm::drawSigns() {
    if (lHitHintX == 0) lHitHintX = firstSeen;
    // The next sign becomes the first: 225 turns into 425, where the second one already stood, so
    // nothing is seen to jump.
    if (lHitHintX < lastSeen) lHitHintX += apart;
    const float perSecond = riddenHor() < RunF::post() - 10000 ? 300 : 400;
    lHitHintX -= perSecond * PubF::gTimeElapsed / 1000;
    for (float x = lHitHintX; x <= firstSeen; x += apart) {
        const Tint fading({1, 1, 1, std::clamp((x - lastSeen) / (latestHit - lastSeen), 0.0f, 1.0f)});
        DrawSimpleTexture(TexWH_rhythm_bar_sign, int(x), 196);
    }
}

void WhipRhythm::strike(bool rightHand) {
    lHitWhipInterval = rightHand ? 150 : 100;
    if (latestHit <= lHitHintX && lHitHintX <= earliestHit) {
        lHitHintShrinkInterval = 200;
        lHitHintWordShrinkInterval = rightHand ? 300 : 200;
    } else {
        lHitMissShrinkInterval = lHitMissWordShrinkInterval = 200;
    }
}

}  // namespace MainF
