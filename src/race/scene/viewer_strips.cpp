/*
 * Draws the two strips along the bottom of the screen while a race runs: the cells of the first
 * eight runners, and below them a row of stakes. In each frame both take the current order from
 * RunV.gRacRunSortHor, so the cells and the choice of what blinks follow the race. The bet strip
 * is laid out from left to right by one cursor, x: Draw_BetInfo() sets it back, and each tag or
 * entry is drawn at it and moves it on. The helpers therefore depend on being called in that
 * order.
 */
#include "race/scene/viewer_strips.h"

#include <cmath>

#include "frame/draw.h"
#include "frame/name_rules.h"
#include "frame/session.h"
#include "race/card/bets.h"
#include "race/engine/race_clock.h"
#include "world/runner_pictures.h"
#include "world/runners.h"

namespace MainF {
namespace {

using namespace DrawF;
using namespace RaceCardF;

constexpr int kField = RaceF::gNoofRacingHorse;
constexpr int betsTop = 608, firstEntry = 5;

bool stripsShown() {
    return RunV.gRacStatus == kRaceRunning && RunV.gRacMode == kRaceItself && leaderHor() > 0 &&
           leaderHor() < RunV.gRacLastDistance[1];
}

bool amongFirst(int places, int n) {
    for (int place = 1; place <= places; ++place)
        if (RunV.gRacRunSortHor[place] == n) return true;
    return false;
}

bool anyStake(const Runners<int>& stakes) {
    return std::ranges::any_of(stakes, [](int stake) { return stake > 0; });
}

// Draws the whole name: a long one on two lines, and in narrower letters if a line is still too long. Chinese names
// have few characters, which are drawn larger.
void drawName(std::string name, Area area) {
    constexpr int inLine = 12;
    const float size = PubF::CheckisEnglish(name) ? 0.6f : 0.75f;
    int longest = PubF::Len(name);
    if (longest > inLine) {
        std::size_t lineEnd = name.npos;
        // Tries each space and keeps the one whose longer line is shortest; on a tie the earlier
        // space stays. "GOLDEN RIVER STAR" has 17 characters: a break after GOLDEN leaves at most
        // 10 on a line, one after RIVER 12, so the first is taken. A name without a space stays on
        // one line.
        for (std::size_t space = name.find(' '); space != name.npos; space = name.find(' ', space + 1)) {
            const int line = std::max(PubF::Len(name.substr(0, space)), PubF::Len(name.substr(space + 1)));
            if (line >= longest) continue;
            longest = line;
            lineEnd = space;
        }
        if (lineEnd != name.npos) name[lineEnd] = '\r';
    }
    // Only the width gives way: if the longest line of an English name has 16 letters, it is 0.6 *
    // 12 / 16 = 0.45. Up to 12 letters keep the full 0.6.
    const Font font{size * inLine / std::max(longest, inLine), size, PubF::chineseText() ? 0 : 1};
    // The black copy, one pixel off, is the shadow and has to be drawn before the white one.
    DrawText(name, area.moved(1, 1), Align::centre, black, font, Fit::cut);
    DrawText(name, area, Align::centre, white, font, Fit::cut);
}

}  // namespace

PositionStrip::PositionStrip() {
    for (int n = 1; n <= kField; ++n) TexRB_no[n] = platform::Picture::load("RB_no" + PubF::CStr(n));
}

void PositionStrip::Draw_BottomNo() const {
    using namespace RaceF;
    if (!stripsShown()) return;
    for (int place = 1; place <= 8; ++place) {
        const int n = RunV.gRacRunSortHor[place], x = 38 + 113 * (place - 1);
        DrawSimpleTexture(TexRB_cell, x, 485);
        DrawSimpleTexture(TexShirtSmall[n], {x + 5, 475, 100, 100});
        if (const std::int64_t player = RunV.gRacUserID[n]; player != 0)
            DrawSimpleTexture(player == PubF::gUserID ? TexRB_Mine : TexRB_OtherP, x + 25, 600);
        DrawSimpleTexture(TexRB_no[n], x, 485);

        const std::string name = !lDisplayJockey ? gRAC_HOR_Name[n] : gRAC_USR_ID[n] != 0 ? RunV.gRacUserName[n] : "";
        drawName(name, {x + 4, 560, 102, 41});
    }
}

void BetStrip::Draw_BetInfo() {
    if (!stripsShown()) return;
    // Keeps the remainder, so that the blink stays even when frames are not: 990 ms plus a frame
    // of 30 gives 20, not 0.
    lShrinkInterval = std::fmod(lShrinkInterval + PubF::gTimeElapsed, 1000.0f);
    // Besides placing the first tag, this value tells drawTag() that the bar behind the entries is
    // not drawn yet.
    x = firstEntry;
    drawSingles(TexRB_bet_tag_W, gBetConfirmWinCredits, 1);
    drawSingles(TexRB_bet_tag_P, gBetConfirmPlaceCredits, 3);
    drawPairs(TexRB_bet_tag_Q, gBetConfirmQCredits, 2);
    drawPairs(TexRB_bet_tag_PQ, gBetConfirmPQCredits, 3);
}

void BetStrip::drawSingles(const Texture& tag, const Runners<int>& stakes, int places) {
    if (!anyStake(stakes)) return;
    drawTag(tag);
    for (int n = 1; n <= kField; ++n)
        if (stakes[n] > 0) drawEntry(n, 0, amongFirst(places, n));
    x += 5;
}

// The winning pairs come first, so that they are seen however many there are.
void BetStrip::drawPairs(const Texture& tag, const Runners<Runners<int>>& stakes, int places) {
    if (std::ranges::none_of(stakes, anyStake)) return;
    drawTag(tag);
    for (const bool winning : {true, false}) {
        // Only cells with low < high are read, so a pair has to be stored under its lower number
        // first.
        for (int low = 1; low < kField; ++low) {
            const Runners<int> row = stakes[low];
            for (int high = low + 1; high <= kField; ++high) {
                if (row[high] > 0 && winning == (amongFirst(places, low) && amongFirst(places, high)))
                    drawEntry(low, high, winning);
            }
        }
    }
    x += 5;
}

void BetStrip::drawTag(const Texture& tag) {
    if (x == firstEntry) DrawSimpleTexture(TexRB_bottom_bar_960x32, 0, betsTop);
    // Nothing moves x back within a frame, so once it is 960, drawEntry() draws nothing and the
    // tags of later pools end here too.
    if (x > 866) {
        x = 960;  // no entry without its tag: it would be read as one of the pool before
        return;
    }
    DrawSimpleTexture(tag, x, betsTop);
    x += PubF::widthOf(tag);
}

void BetStrip::drawEntry(int first, int second, bool winning) {
    // A pair that starts at 900 takes the room up to 956, which still fits into the 960 of the
    // bar.
    if (x > 900) return;
    const auto Draw_HorseNo = [](int left, int n) {
        DrawSimpleTexture(TexMM_tag[n], left, betsTop);
        DrawSimpleTexture(TexMM_No[n], left, betsTop);
    };
    // A winning entry is left out for the first half of each second. x moves on all the same, or
    // the entries after it would jump with every blink.
    if (!winning || lShrinkInterval >= 500) {
        Draw_HorseNo(x, first);
        if (second > 0) Draw_HorseNo(x + 24, second);
    }
    x += second > 0 ? 56 : 32;
}

}  // namespace MainF
