// The UTF-8 hex form, in which names and free texts are sent: the number of bytes minus 1, a space, the bytes in hex
// and the mark gUTF8, as in "2 E4B8AD\x1d". Plain ASCII is sent as it is.
#pragma once

#include <string>
#include <string_view>

namespace PubF {

std::string gStrToUTF8(std::string_view text);
std::string utf8Hex(std::string_view text);  // this form also for plain ASCII, which may hold control characters

std::string gUTF8ToStr(std::string_view text);  // overwrites gGDArr when the text holds the mark

// Decodes a text that another player has typed. Colour markers and other control characters are removed, `lineBreak`
// replaces the ends of lines, and the text is cut to `mostUnits` 16-bit units.
std::string plainText(std::string_view field, int mostUnits, char lineBreak = ' ');

std::string gIntToHex(int value);
int gHexToInt(std::string_view digits);

}  // namespace PubF
