/*
 * Draws the course near the leader as a strip that runs from right to left. Draw_MiniMap() first
 * sets the origin, the course position at the right edge, because marks and runners are both
 * measured from it through unitsTo(). One unit on the strip is 10 course units, or 10 cm. The
 * ridden horse is drawn last and so lies on top of the others.
 */
#include "race/scene/mini_map.h"

#include <cmath>

#include "frame/draw.h"
#include "frame/session.h"
#include "race/engine/course.h"
#include "race/engine/race_clock.h"
#include "race/engine/whole.h"
#include "world/runner_pictures.h"

namespace MainF {
namespace {

using DrawF::DrawSimpleTexture;
using platform::Picture;

constexpr int kLabels = 13, kFrames = 8;
constexpr float kFrameLength = 60;  // ms

}  // namespace

MiniMap::MiniMap() {
    for (int i = 1; i <= kLabels; ++i) TexMM_Distance[i] = Picture::load("MM_Distance" + PubF::CStr(i));
    for (int bonus = 2; bonus <= 4; ++bonus) {
        // Bonus 2 and frame 3 give "MM_OnFireA03".
        const std::string family = std::string("MM_OnFire") + "ABC"[bonus - 2] + '0';
        for (int frame = 1; frame <= kFrames; ++frame)
            TexMM_OnFire[bonus][frame] = Picture::load(family + PubF::CStr(frame));
    }
}

int MiniMap::unitsTo(float hor) const {
    // The limits lie far outside the strip and keep the later sums of pixels small.
    return std::clamp(wholeBelow((hor - origin) / 10), -10'000, 10'000);
}

void MiniMap::Draw_MiniMap(const TrackMapping& track) {
    if (!fieldIsRacing()) return;
    // The map follows the leader until the post is in sight.
    const float leader = *std::max_element(track.lShownHor.begin(), track.lShownHor.end());
    // A leader at 50000 puts the origin at 43400 and himself 660 units from the right. From 20 m
    // before the post the origin stands still. Near the start it stays at 0.
    origin = std::max(std::min(leader, RunF::post() - 2000) - 6600, 0.0f);

    DrawSimpleTexture(TexMM_BG, 0, 0);
    drawMarks();
    const int ridden = RunV.gRacUserControlHorse;
    for (int n = 1; n <= RaceF::gNoofRacingHorse; ++n)
        if (n != ridden) drawRunner(n, track);
    if (ridden > 0) drawRunner(ridden, track);
}

void MiniMap::drawMarks() const {
    for (float hor = RunF::post(); hor >= origin; hor -= 2000) {
        const int left = 958 - unitsTo(hor);
        if (left >= 20 && left < 958) DrawSimpleTexture(TexMM_Line, left, 13);
    }
    for (int i = 1; i <= kLabels; ++i) {
        // Label 1 is for 100 m, label 2 for 200 m, label 3 for 400 m, and so on to 2400 m.
        const int metresToGo = i == 1 ? 100 : 200 * (i - 1);
        const int left = 944 - unitsTo(RunF::post() - metresToGo * 100);
        if (left >= 12 && left < 944) DrawSimpleTexture(TexMM_Distance[i], left, 20);
    }
}

void MiniMap::drawRunner(int n, const TrackMapping& track) {
    using namespace RaceCardF;
    const bool ridden = n == RunV.gRacUserControlHorse;
    // A runner behind the origin waits at the right edge instead of leaving the strip.
    const int left = 956 - PubF::widthOf(TexMM_tag[n]) - std::max(unitsTo(track.lShownHor[n]), 0);
    if (left <= 0 && !ridden) return;
    const float ver = std::clamp(track.lShownVer[n], -1e5f, 1e5f);
    const int clearOfButton = RunV.gRacReplayMode ? 764 : 866;  // the button that skips the race
    const int x = ridden ? std::min(left + 20, clearOfButton) : left + 20;
    const int y = (RunF::CheckShatin1000() ? wholeBelow(ver / 39) - 5 : std::min(wholeBelow(ver / 16) + 9, 64)) - 2;

    // A replay knows from its start which bonus a runner earns in the home straight, but shows it only there.
    const int bonus = RunV.gRacRunHor[n] < RunV.gRacRunDistance[4] ? 0 : RunV.gRacRunWind[n];
    // Flames of bonus 3 and 4 replace the ball, while those of bonus 2 are drawn over it.
    if (bonus <= 2) {
        DrawSimpleTexture(TexMM_tag[n], x, y);
        if (ridden) DrawSimpleTexture(RunV.gRacUserID[n] == PubF::gUserID ? TexMM_Mine : TexMM_OtherP, x, y);
    }
    if (bonus > 1) {
        float& time = lMinimapOnFireInterval[n];
        // The round lasts 480 ms. fmod() keeps the time below that, so the frame stays within 1 to
        // 8: 130 ms gives frame 3.
        time = std::fmod(time + PubF::gTimeElapsed, kFrames * kFrameLength);
        DrawSimpleTexture(TexMM_OnFire[bonus][1 + int(time / kFrameLength)], x - 112, y - 16);
    }
    DrawSimpleTexture(TexMM_No[n], x, y);
    if (!ridden && RunV.gRacUserID[n] != 0) DrawSimpleTexture(TexMM_OtherP, x, y);
}

}  // namespace MainF
