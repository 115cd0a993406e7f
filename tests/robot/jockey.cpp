#include "robot/jockey.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <cstdlib>
#include <iterator>
#include <optional>
#include <string_view>
#include <utility>
#include <vector>

#include "frame/message_box.h"
#include "frame/scenes.h"
#include "level_ride.h"
#include "platform/app.h"
#include "platform/input.h"
#include "race/engine/hooks.h"
#include "race/engine/race_state.h"
#include "race/scene/race_scene.h"
#include "robot/eyes.h"
#include "robot/hands.h"
#include "robot/trouble.h"

namespace robot {
namespace {

using platform::Rect;
using platform::input::Arrow;
using Keys = std::vector<Arrow>;

constexpr Rect placeFigure{2, 143, 78, 80}, distanceFigure{80, 177, 126, 38}, averageFigure{2, 226, 214, 34};

// All that the rider knows of the race: the gauges, figures and maps that one frame shows.
class Glance {
  public:
    // The first picture whose name begins with `name`.
    const Shown* picture(std::string_view name) const {
        const auto found = std::ranges::find_if(all, [&](const Shown& thing) { return isPicture(thing, name); });
        return found == all.end() ? nullptr : &*found;
    }
    std::vector<Shown> pictures(std::string_view name) const {
        std::vector<Shown> found;
        std::ranges::copy_if(all, std::back_inserter(found), [&](const Shown& one) { return isPicture(one, name); });
        return found;
    }
    // The number at this place on the screen, alone or behind some words.
    std::optional<float> figure(Rect place) const {
        for (const Shown& thing : all) {
            const Point at = middleOf(thing);
            const bool there =
                place.x < at.x && at.x < place.x + place.width && place.y < at.y && at.y < place.y + place.height;
            const char* last = thing.text.c_str() + thing.text.rfind(' ') + 1;
            if (there && thing.kind == Shown::words && std::isdigit(static_cast<unsigned char>(*last)))
                return std::strtof(last, nullptr);
        }
        return {};
    }

  private:
    static bool isPicture(const Shown& thing, std::string_view name) {
        return thing.kind == Shown::picture && thing.text.starts_with(name);
    }

    const std::vector<Shown> all = onShow();
};

void strike(Arrow key) {
    platform::input::setArrow(key, true);
    platform::input::setArrow(key, false);
}

class Rider {
  public:
    void ride() {
        const Glance now;
        sinceStride += platform::frameMilliseconds();
        sinceStroke += platform::frameMilliseconds();
        if (const Shown* lesson = now.picture("WH_guideline")) return poke(middleOf(*lesson));
        if (now.picture("ZV_btn_stop")) return stopGate(now);
        if (!now.figure(distanceFigure)) return;
        if (!now.figure(placeFigure)) return whip(now);  // only the home straight hides the place
        watchBand(now);
        workKeys(now);
    }

  private:
    static constexpr float stride = 360;  // ms

    // The two arrows seldom meet exactly in a frame. So the rider takes the frame in which they are nearest, and in the
    // last second before the start any frame.
    void stopGate(const Glance& now) {
        const Shown* above = now.picture("GS_ReadyStart_upMark");
        const Shown* below = now.picture("GS_ReadyStart_downMark");
        if (!above || !below) return;
        const float gap = middleOf(*above).x - middleOf(*below).x;
        const float moved = std::abs(gap - std::exchange(lastGap, gap));
        if (std::abs(gap) < std::max(12.0f, moved / 2 + 1) || now.picture("countdown_1")) strike(Arrow::up);
    }

    // The green band shows the right speed. It blinks before it moves to the speed for the next part of the race.
    void watchBand(const Glance& now) {
        if (const Shown* band = now.picture("SP_GREEN_bar")) {
            bandShown += platform::frameMilliseconds();
            slowEdge = band->area.x;
            bandWidth = band->area.width;
        } else if (std::exchange(bandShown, 0.0f) > 1000) {
            ++part;
        }
    }

    // A horse reacts once in each stride. If a key is pressed twice within a stride, both presses count.
    void workKeys(const Glance& now) {
        if (sinceStride >= stride) {
            sinceStride = std::min(sinceStride - stride, stride);
            planned = steer(now);
            if (planned.empty()) planned = keepPace(now);
        } else if (sinceStride < stride / 2) {
            return;
        }
        if (planned.empty()) return;
        strike(planned.back());
        planned.pop_back();
    }

    // Steers in the last bend, by the balls on the mini map. One point of the map is 10 cm along the course and 16 cm
    // across it.
    Keys steer(const Glance& now) const {
        constexpr float inner = 26, wide = 78, farOut = 50, length = 82, width = 5;
        const Shown* own = now.picture("MM_Mine");
        if (!own || !now.picture("RA_btn_left")) return {};
        const Point at = middleOf(*own);
        if (orders.track == 1) return Keys(at.y > inner, Arrow::right);
        if (orders.track == 2) return Keys(at.y < wide, Arrow::left);
        const auto isInTheWay = [&](const Shown& other) {
            const float ahead = at.x - middleOf(other).x;
            return ahead > 1 && ahead < length && std::abs(middleOf(other).y - at.y) <= width;
        };
        return Keys(at.y < farOut && std::ranges::any_of(now.pictures("MM_No"), isInTheWay), Arrow::left);
    }

    // Where in the green band the speed should lie: 0 at its slow edge, 1 at its fast one. A fast start wins a good
    // place, a slower pace before the home straight pays off there, and a horse runs best in the places that suit its
    // style.
    float wantedPace(const Glance& now) const {
        if (part == 1) return 0.6f;
        const float usual = part == 2 ? 0.53f : 0.18f;
        const Shown* style = now.picture("SP_style_arrow");
        float place = orders.place > 0 ? orders.place : style ? 3 * std::round((style->area.x - 68) / 30) : 6;
        if (const auto average = now.figure(averageFigure)) place += std::clamp(2 * (place - *average), -2.0f, 2.0f);
        return std::clamp(usual + (*now.figure(placeFigure) - place) * 0.13f, 0.09f, 0.67f);
    }

    Keys keepPace(const Glance& now) {
        const float wanted = wantedPace(now);
        if (const Shown* gauge = now.picture("SP_guideline_zoom_in_SP_bar_2")) {  // the horse keeps this pace
            const auto steps = std::lround(wanted * 10) - std::lround(gauge->area.width / 19);
            return Keys(static_cast<std::size_t>(std::min(std::abs(steps), 2L)), steps > 0 ? Arrow::up : Arrow::down);
        }
        const Shown* bar = now.picture("SP_SP_bar");
        const float end = bar ? bar->area.x + bar->area.width : 0;
        const float missing = wanted - (end - slowEdge) / bandWidth;
        // The bar shows the effect of the keys late, and even later on a slow connection.
        const bool moves = std::abs(end - std::exchange(lastEnd, end)) >= 2;
        ++sincePress;
        if (moves && calm > 1 && sincePress < 7) lag = sincePress;
        calm = moves ? 0 : calm + 1;
        constexpr float gainOfStride = 0.67f;
        const bool farTooSlow = missing > static_cast<float>(lag) * gainOfStride;
        if (!farTooSlow && (sincePress <= lag + 1 || calm == 0)) return {};
        if (std::abs(missing) < 0.06f || (missing < 0 && straightIsNear(now))) return {};
        sincePress = 0;
        return Keys(std::abs(missing) > 0.2f ? 2 : 1, missing > 0 ? Arrow::up : Arrow::down);
    }

    // Slowing down just before the home straight would make the first stroke of the whip expensive.
    bool straightIsNear(const Glance& now) {
        const float toGo = *now.figure(distanceFigure);
        if (!now.picture("SP_PWR_bar")) powerShownAt = toGo;  // it appears 100 m before the straight
        return toGo < powerShownAt - 60;
    }

    // Whips in time with the horseshoes on the screen, or at regular intervals where none are shown.
    void whip(const Glance& now) {
        float next = 1000;
        for (const Shown& shoe : now.pictures("WH_rhythm_bar_sign")) next = std::min(next, shoe.area.x);
        const float moves = std::max(std::exchange(lastShoe, next) - next, 0.0f);
        const bool due = next < 1000 ? next - moves < 275 && sinceStroke > 300 : sinceStroke > 660;
        if (!due) return;
        sinceStroke = 0;
        strike(orders.track == 2 ? Arrow::right : Arrow::left);
    }

    // Read on the race card; only a level has missions.
    const practice::Orders orders = ZuvaMainF::gZuvaSinglePlayMode ? practice::ordersOfMissions() : practice::Orders{};
    Keys planned;
    float sinceStride = 0, sinceStroke = 1000;  // ms
    float lastGap = 0, lastShoe = 0, lastEnd = 0;
    float bandShown = 0;  // ms without a blink
    float slowEdge = 150, bandWidth = 80;
    int part = 1;  // of the three before the home straight
    float powerShownAt = 0;
    int sincePress = 0, calm = 0, lag = 3;  // strides
};

}  // namespace

bool inRace() {
    return scenes::current() == MainF::kShaTinScene || scenes::current() == MainF::kHappyValleyScene;
}

void ride() {
    if (!inRace() || !RunV.gRacControlView || RunV.gRacReplayMode) throw Trouble("there is no race to ride");
    for (Rider rider; inRace() && RunV.gRacMode == kRaceItself && !MsgBoxF::gShowMsgBox; frame()) rider.ride();
}

}  // namespace robot
