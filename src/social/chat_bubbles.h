// The lines of a chat room as speech bubbles. Each is measured once, when it arrives, and only those in sight are
// drawn. So a long conversation does not make the game slower.
#pragma once

#include <string_view>
#include <vector>

#include "platform/picture.h"
#include "social/chat_rooms.h"

namespace ChatF {

// In design units. The width is that of the text, without the bubble's rim.
inline Column<int> gMsgTop{gLines}, gMsgWidth{gLines}, gMsgHeight{gLines};

int CharWidth(char32_t character);
std::vector<std::string_view> rowsOfText(std::string_view text);  // breaks a word only if it is longer than a row

void placeBubble(int line);  // measures the line, and puts it below the one before
int heightOfBubbles();
void drawBubbles(const platform::Texture& bubble, int from, int to);  // only those between these heights

}  // namespace ChatF
