// The lines of a chat room as speech bubbles. Each is measured once, when it comes, and only those in sight are drawn:
// a room costs a frame the same however much was said in it.
#pragma once

#include <string_view>
#include <vector>

#include "platform/picture.h"
#include "social/chat_rooms.h"

namespace ChatF {

// In design units. The width is that of the text, without the bubble's rim.
inline Column<int> gMsgTop{gLines}, gMsgWidth{gLines}, gMsgHeight{gLines};

int CharWidth(char32_t character);
std::vector<std::string_view> rowsOfText(std::string_view text);  // only a word longer than a row is cut

void placeBubble(int line);  // below the line before it
int heightOfBubbles();
void drawBubbles(const platform::Texture& bubble, int from, int to);  // what lies between these heights

}  // namespace ChatF
