// Input for the GUI itself: what the text field with the focus still has to take in, and the wheel. Only src/platform/
// uses this header.
#pragma once

#include <string>
#include <vector>

#include "platform/input.h"

namespace platform::input {

struct Edit {
    std::string text;  // empty: `key` was pressed
    EditKey key = EditKey::end;
    bool select = false;
};

std::vector<Edit>& edits();  // of this frame
void compose(std::string_view text);
const std::string& composition();  // what the player's input method is putting together

bool pressed();  // the finger came down in this frame
float wheel();   // steps in this frame

}  // namespace platform::input
