/*
 * Reads the screen on behalf of a script: what is shown, where it lies and which of several
 * matches is meant. onShow brings everything to one grid, and the searches and listings work on
 * the list that it returns. find translates the name that a script uses, then findAmong filters,
 * sorts and picks. texts and state put the same screen into plain lines. Nothing is kept between
 * calls, so a place found holds only for the moment of the call.
 */
#include "robot/eyes.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <sstream>

#include "frame/grid.h"
#include "frame/message_box.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "robot/interpreter.h"
#include "robot/trouble.h"

namespace robot {
namespace {

// Words are also found inside text fields, while a button is found only by the words or pictures
// on it.
bool fits(const Shown& thing, const Sought& sought) {
    if (sought.kind == Shown::field) return thing.kind == Shown::field;
    if (sought.kind == Shown::words)
        return (thing.kind == Shown::words || thing.kind == Shown::field) && holds(thing.text, sought.text);
    if (thing.kind != Shown::picture) return false;
    // A star at the end matches any picture whose name begins so: "LD_loading*" finds every name
    // starting with "LD_loading".
    return sought.text.ends_with('*') ? thing.text.starts_with(sought.text.substr(0, sought.text.size() - 1))
                                      : thing.text == sought.text;
}

bool liesOn(const Shown& thing, const Shown& button) {
    const Point at = middleOf(thing);
    return button.kind == Shown::button && PubF::isMouseOver(button.area, at.x, at.y);
}

// Rows are 8 units high, so that things slightly out of line still read from left to right:
// middles at 100 and 103 both round to row 13. Rounding, unlike a tolerance between two things,
// gives the consistent order that sorting needs.
bool readsBefore(const Shown& a, const Shown& b) {
    return std::pair(std::round(middleOf(a).y / 8), a.area.x) < std::pair(std::round(middleOf(b).y / 8), b.area.x);
}

float size(const Shown& thing) {
    return thing.area.width * thing.area.height;
}

// The pictures that a button shows.
std::string faceOf(const Shown& button, const std::vector<Shown>& all) {
    std::string face;
    int count = 0;
    for (const Shown& thing : all) {
        // Pictures of twice the button's size or more are taken for background. At most four are
        // listed.
        const bool own = thing.kind == Shown::picture && liesOn(thing, button) && size(thing) < 2 * size(button);
        if (own && ++count <= 4) face += " @" + thing.text;
    }
    return face;
}

std::optional<Shown> findAmong(const std::vector<Shown>& all, const Sought& sought, std::optional<Point> near) {
    std::vector<Shown> found;
    std::copy_if(all.begin(), all.end(), std::back_inserter(found),
                 [&](const Shown& one) { return fits(one, sought); });
    const auto whole = [&](const Shown& thing) { return thing.text == sought.text; };
    // Once a whole label matches, labels that merely contain the words drop out, even for a
    // numbered search.
    if (sought.kind == Shown::words && std::any_of(found.begin(), found.end(), whole))
        std::erase_if(found, [&](const Shown& thing) { return !whole(thing); });
    // Also makes sure that found is not empty when the smallest element is taken from it below.
    if (std::ssize(found) < std::max(sought.which, 1)) return {};
    std::stable_sort(found.begin(), found.end(), readsBefore);
    if (sought.which > 0) return found[static_cast<std::size_t>(sought.which - 1)];

    // The lower, the better. With a place to be near, something 200 to the side in the same row
    // costs 10, and something straight below by 30 costs 30. Without one, things on a button cost
    // 0 and others 1.
    const auto unlikely = [&](const Shown& thing) -> float {
        // Distances to the side count little, because the rows of a list are wide.
        if (near) return std::abs(middleOf(thing).x - near->x) / 20 + std::abs(middleOf(thing).y - near->y);
        return std::none_of(all.begin(), all.end(), [&](const Shown& button) { return liesOn(thing, button); });
    };
    // Of equals the first is taken, which after the sorting is the one furthest to the top left.
    return *std::min_element(found.begin(), found.end(),
                             [&](const Shown& a, const Shown& b) { return unlikely(a) < unlikely(b); });
}

}  // namespace

std::vector<Shown> onShow() {
    std::vector<Shown> all = platform::gui::onShow();
    // The size of one grid unit on the real screen; dividing by it turns places on the screen into
    // places on the grid.
    const float x = PubF::AWidth(1), y = PubF::AHeight(1);
    for (Shown& thing : all) {
        thing.area = {thing.area.x / x, thing.area.y / y, thing.area.width / x, thing.area.height / y};
        thing.text = inOneLine(thing.text);
    }
    return all;
}

Point middleOf(const Shown& thing) {
    return {thing.area.x + thing.area.width / 2, thing.area.y + thing.area.height / 2};
}

Sought labelNamed(const std::string& name) {
    const std::string words = wordsNamed(name);
    // Stops the script here with the name in question, rather than searching for empty words.
    if (words.empty()) throw Trouble("the catalogue has no words for " + name);
    return {Shown::words, words};
}

std::optional<Shown> find(const Sought& sought, std::optional<Point> near) {
    const std::vector<Shown> all = onShow();
    if (sought.kind != Shown::words) return findAmong(all, {sought.kind, pictureFor(sought.text), sought.which}, near);
    // The wordings are tried in turn on the same list, and the first that is found decides.
    for (const std::string& words : wordsFor(sought.text, sought.loosely))
        if (const auto found = findAmong(all, {sought.kind, words, sought.which}, near)) return found;
    return {};
}

std::string texts() {
    const std::vector<Shown> all = onShow();
    // Sorted as a copy, because faceOf should list a button's pictures in the order in which
    // onShow gave them.
    std::vector<Shown> sorted = all;
    std::stable_sort(sorted.begin(), sorted.end(), readsBefore);
    std::string lines;
    for (const Shown& thing : sorted) {
        if (thing.kind == Shown::picture) continue;
        char place[40];
        std::snprintf(place, sizeof place, "%4.0f %3.0f  ", middleOf(thing).x, middleOf(thing).y);
        lines += place;
        lines += thing.kind == Shown::button  ? "button" + faceOf(thing, all)
                 : thing.kind == Shown::field ? "field \"" + thing.text + '"'
                                              : '"' + thing.text + '"';
        lines += '\n';
    }
    return lines;
}

std::string state() {
    std::string popUps;
    // Empty entries are slots without a pop-up and are left out; the others are joined by commas.
    for (const std::string& name : PubF::gDisplayBoxArr) {
        if (!name.empty()) popUps += (popUps.empty() ? "" : ",") + name;
    }
    std::ostringstream out;
    out << "scene=" << scenes::current() << " popups=" << popUps << " busy=" << PubF::gSystemProcessing;
    if (MsgBoxF::gShowMsgBox) out << " message=\"" << inOneLine(MsgBoxF::gMessage) << '"';
    return out.str();
}

}  // namespace robot
