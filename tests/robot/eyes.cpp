#include "robot/eyes.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <map>
#include <sstream>
#include <tuple>

#include "frame/constants.h"
#include "frame/grid.h"
#include "frame/message_box.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "robot/trouble.h"
#include "text/catalogue.h"

namespace robot {
namespace {

bool ascii(char c) {
    return static_cast<unsigned char>(c) < 128;
}

// One blank between words; Chinese and Japanese break their lines anywhere, and get none for it.
std::string inOneLine(std::string_view text) {
    std::string line;
    char gap = 0;
    for (std::size_t at = 0; at < text.size(); ++at) {
        const char c = text[at];
        if (c == PubF::gSep[0]) {
            ++at;
        } else if (ascii(c) && c <= ' ') {
            if (gap != ' ') gap = c;
        } else {
            if (gap && !line.empty() && (gap == ' ' || (ascii(c) && ascii(line.back())))) line += ' ';
            gap = 0;
            line += c;
        }
    }
    return line;
}

// As whole words: "10" is not in "100".
bool holds(const std::string& text, const std::string& words) {
    const auto joined = [&](std::size_t at) {
        const auto kind = [](unsigned char c) { return std::isdigit(c) ? 1 : std::isalpha(c) ? 2 : 0; };
        return at > 0 && at < text.size() && kind(text[at]) != 0 && kind(text[at]) == kind(text[at - 1]);
    };
    for (std::size_t at = text.find(words); at != std::string::npos; at = text.find(words, at + 1))
        if (!joined(at) && !joined(at + words.size())) return true;
    return false;
}

bool fits(const Shown& thing, const Sought& sought) {
    if (sought.kind == Shown::field) return thing.kind == Shown::field;
    if (sought.kind == Shown::words)
        return (thing.kind == Shown::words || thing.kind == Shown::field) && holds(thing.text, sought.text);
    if (thing.kind != Shown::picture) return false;
    return sought.text.ends_with('*') ? thing.text.starts_with(sought.text.substr(0, sought.text.size() - 1))
                                      : thing.text == sought.text;
}

bool liesOn(const Shown& thing, const Shown& button) {
    const Point at = middleOf(thing);
    return button.kind == Shown::button && PubF::isMouseOver(button.area, at.x, at.y);
}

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
        const bool own = thing.kind == Shown::picture && liesOn(thing, button) && size(thing) < 2 * size(button);
        if (own && ++count <= 4) face += " @" + thing.text;
    }
    return face;
}

}  // namespace

std::vector<Shown> onShow() {
    std::vector<Shown> all = platform::gui::onShow();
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
    static const auto labels = [] {
        std::map<std::string, const std::string*> all;
#define LABEL(label) all[#label] = &TxtF::label;
#define LABELS(label, first, last) \
    for (int i = first; i <= last; ++i) all[#label "[" + std::to_string(i) + "]"] = &TxtF::label[i];
#define EMPTY_LABEL(label)
#include "text/labels.inc"
        return all;
    }();
    std::string words;
    if (const auto label = labels.find(name); label != labels.end()) {
        words = inOneLine(*label->second);
    } else {  // of a message, the longest piece between its fields
        const std::string field = "\x7f";
        for (const std::string& piece : PubF::getData2(TxtF::getMsg(name, PubF::Fields(15, field)) + field, field))
            if (inOneLine(piece).size() > words.size()) words = inOneLine(piece);
    }
    if (words.empty()) throw Trouble("the catalogue has no words for " + name);
    return {Shown::words, words};
}

std::optional<Shown> find(const Sought& sought, std::optional<Point> near) {
    const std::vector<Shown> all = onShow();
    std::vector<Shown> found;
    std::copy_if(all.begin(), all.end(), std::back_inserter(found),
                 [&](const Shown& one) { return fits(one, sought); });
    const auto whole = [&](const Shown& thing) { return thing.text == sought.text; };
    if (sought.kind == Shown::words && std::any_of(found.begin(), found.end(), whole))
        std::erase_if(found, [&](const Shown& thing) { return !whole(thing); });
    if (std::ssize(found) < std::max(sought.which, 1)) return {};
    std::stable_sort(found.begin(), found.end(), readsBefore);
    if (sought.which > 0) return found[static_cast<std::size_t>(sought.which - 1)];

    const auto unlikely = [&](const Shown& thing) -> float {
        // Sideways counts for little: a row of a list is wide.
        if (near) return std::abs(middleOf(thing).x - near->x) / 20 + std::abs(middleOf(thing).y - near->y);
        return std::none_of(all.begin(), all.end(), [&](const Shown& button) { return liesOn(thing, button); });
    };
    return *std::min_element(found.begin(), found.end(),
                             [&](const Shown& a, const Shown& b) { return unlikely(a) < unlikely(b); });
}

std::string texts() {
    const std::vector<Shown> all = onShow();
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
    for (const std::string& name : PubF::gDisplayBoxArr) {
        if (!name.empty()) popUps += (popUps.empty() ? "" : ",") + name;
    }
    std::ostringstream out;
    out << "scene=" << scenes::current() << " popups=" << popUps << " busy=" << PubF::gSystemProcessing;
    if (MsgBoxF::gShowMsgBox) out << " message=\"" << inOneLine(MsgBoxF::gMessage) << '"';
    return out.str();
}

}  // namespace robot
