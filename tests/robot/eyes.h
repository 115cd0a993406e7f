// What the robot sees. All places are on the 960 x 640 grid.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "platform/gui_reading.h"

namespace robot {

using platform::Point;
using platform::gui::Shown;

std::vector<Shown> onShow();  // words come without colour markers and in one line
Point middleOf(const Shown& thing);

// Words or a picture, as a script names them.
struct Sought {
    Shown::Kind kind = Shown::words;
    std::string text{};   // empty for a text field: any field is meant
    int which = 0;        // of several, counted from the top left; 0: the likeliest
    bool loosely = true;  // in another language than English: see wordsFor
};
Sought labelNamed(const std::string& name);  // a label or message of the catalogue, in the game's language

// Prefers whole labels to parts of labels, and words and pictures on buttons to others.
std::optional<Shown> find(const Sought& sought, std::optional<Point> near = {});

std::string texts();  // a line for each label, field and button
std::string state();  // one line: scene, pop-ups and message

}  // namespace robot
