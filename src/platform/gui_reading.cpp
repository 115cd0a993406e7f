/*
 * Keeps a list of what a pass draws and works out from it what can still be seen. The note
 * functions add entries cut to the visible area, a Passage melts the entries made during its life
 * into one, and onShow() leaves out what a later entry hides or repeats. The order of the list is
 * the order of drawing, so it decides what lies on top. beginPass() empties it through
 * forgetShown().
 */
#include "platform/gui_reading.h"

#include <algorithm>
#include <cmath>

#include "platform/app.h"
#include "platform/gui_state.h"
#include "platform/picture_data.h"

namespace platform::gui {
namespace {

struct Drawn {
    Shown shown;
    float alpha = 0;  // 0: it hides nothing
    // Null where the alpha is the same all over, as for a fill or a picture drawn without
    // blending.
    Texture picture{};
    Rect whole{};  // where its `source` would lie, unclipped
    Rect source{};
};
std::vector<Drawn> drawn;

Point centre(Rect area) {
    return {area.x + area.width / 2, area.y + area.height / 2};
}

bool contains(Rect area, Point at) {
    return at.x >= area.x && at.x < area.x + area.width && at.y >= area.y && at.y < area.y + area.height;
}

Rect around(Rect a, Rect b) {
    const float left = std::min(a.x, b.x);
    const float top = std::min(a.y, b.y);
    return {left, top, std::max(a.x + a.width, b.x + b.width) - left, std::max(a.y + a.height, b.y + b.height) - top};
}

// Cut to the screen as well, because a group's clip may reach beyond it.
Rect inSight(Rect area) {
    const Point screen = screenSize();
    return common(common(area, visibleArea()), {0, 0, screen.x, screen.y});
}

float alphaAt(const Drawn& cover, Point at) {
    if (!cover.picture) return cover.alpha;
    if (cover.picture->impl().image->target != 0) return 0;  // a figure that a camera draws
    const int width = cover.picture->pixelWidth();
    // Measured against the unclipped place, as the clipped area would shift the pixels. With
    // `whole` at x 100 and 50 wide and a source 200 wide from 0, x 125 falls on pixel 100.
    const int x = int(cover.source.x + (at.x - cover.whole.x) / cover.whole.width * cover.source.width);
    const int y = int(cover.source.y + (at.y - cover.whole.y) / cover.whole.height * cover.source.height);
    const int index = std::clamp(y, 0, cover.picture->pixelHeight() - 1) * width + std::clamp(x, 0, width - 1);
    return cover.alpha * float(cover.picture->pixels()[std::size_t(index)].a) / 255;
}

// Only the middle of the thing is tested, both for lying under the cover and for how solid the
// cover is there.
bool hides(const Drawn& cover, const Shown& thing) {
    const Rect area = cover.shown.area;
    const Point at = centre(thing.area);
    if (cover.alpha == 0 || !contains(area, at)) return false;
    const Point screen = screenSize();
    // A cover of nearly the whole screen counts as a shade, so an alpha of just over a quarter is
    // enough.
    if (area.width > screen.x * 0.98f && area.height > screen.y * 0.98f) return alphaAt(cover, at) > 0.25f;
    // An icon on a plate or a stroke through a word hides neither.
    const bool large = thing.kind == Shown::picture
                           ? area.width * area.height > 2 * thing.area.width * thing.area.height
                           : area.height > thing.area.height * 0.7f && area.width > thing.area.width / 2;
    return large && alphaAt(cover, at) > 0.85f;
}

// A text and its shadow, or a button that is asked about twice.
bool repeats(const Shown& a, const Shown& b) {
    return a.kind == b.kind && a.text == b.text && std::abs(a.area.x - b.area.x) < 5 &&
           std::abs(a.area.y - b.area.y) < 5 && std::abs(a.area.width - b.area.width) < 5;
}

}  // namespace

std::vector<Shown> onShow() {
    std::vector<Shown> all;
    for (auto one = drawn.begin(); one != drawn.end(); ++one) {
        const Shown& thing = one->shown;
        // Fills and nameless pictures are not reported themselves, but they still cover what came
        // before.
        if (thing.kind == Shown::picture && thing.text.empty()) continue;
        // Of repeated entries the last one stays. A button is dropped only for a repeat, never for
        // being covered.
        const auto covers = [&](const Drawn& later) {
            return repeats(later.shown, thing) || (thing.kind != Shown::button && hides(later, thing));
        };
        if (std::none_of(one + 1, drawn.end(), covers)) all.push_back(thing);
    }
    return all;
}

Passage::Passage(std::string_view itsWords) : first(drawn.size()) {
    if (reading) words = itsWords;
}

// Adds nothing if nothing was noted in the meantime. The merged entry has alpha 0, so it hides
// nothing, even if its pieces did.
Passage::~Passage() {
    if (drawn.size() <= first) return;
    Shown all{Shown::words, words, drawn[first].shown.area};
    Rect last = all.area;
    for (std::size_t i = first; i < drawn.size(); ++i) {
        const Shown& piece = drawn[i].shown;
        // A piece starts a new line when its top lies below the middle of the one before: after a
        // piece at y 100 that is 30 high, 104 stays on the line and 140 breaks it. The first piece
        // is compared with itself and gets no break.
        const bool newLine = piece.area.y > last.y + last.height / 2;
        if (words.empty() && piece.kind == Shown::words) all.text += (newLine ? "\r" : "") + piece.text;
        all.area = around(all.area, piece.area);
        last = piece.area;
    }
    drawn.resize(first);
    drawn.push_back({all});
}

void noteButton(Rect screenArea) {
    if (reading && screenArea.width > 0 && screenArea.height > 0) drawn.push_back({{Shown::button, {}, screenArea}});
}

void forgetShown() {
    drawn.clear();
}

void noteText(Shown::Kind kind, std::string_view text, Rect area) {
    const Rect seen = inSight(area);
    // At least half of the height must be in sight, but no more than 12 pixels are asked for: 10
    // for a text 20 high, 12 for one 60 high.
    const float legible = std::min(area.height / 2, 12.f);
    if (seen.width > 0 && seen.height >= legible && tint().a > 0.05f)
        drawn.push_back({{kind, std::string(text), seen}});
}

void notePicture(const Texture& picture, Rect area, Rect source, bool blend) {
    const Rect seen = inSight(area);
    if (seen.width <= 0 || seen.height <= 0 || tint().a == 0) return;
    drawn.push_back({{Shown::picture, picture->impl().name, seen},
                     transform().upright() ? tint().a : 0,
                     blend ? picture : nullptr,
                     area,
                     source});
}

void noteFill(Rect area, float alpha) {
    const Rect seen = inSight(area);
    // A turned fill could neither hide anything nor be reported, so it is not noted.
    if (seen.width > 0 && seen.height > 0 && transform().upright())
        drawn.push_back({{Shown::picture, {}, seen}, alpha});
}

}  // namespace platform::gui
