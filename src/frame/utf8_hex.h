// The form in which names and free text travel: "2 E4B8AD" and a mark character. Plain ASCII travels as it is.
#pragma once

#include <string>
#include <string_view>

namespace PubF {

std::string gStrToUTF8(std::string_view text);
std::string utf8Hex(std::string_view text);  // the hex form also for plain ASCII: it may hold control characters

std::string gUTF8ToStr(std::string_view text);  // overwrites gGDArr when the text holds the mark

// What somebody typed, decoded: it brings no colour markers, and no lines or length beyond what is asked for.
std::string plainText(std::string_view field, int mostUnits, char lineBreak = ' ');

std::string gIntToHex(int value);
int gHexToInt(std::string_view digits);

}  // namespace PubF
