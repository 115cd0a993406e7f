// Which names, passwords and numbers a player may type, and colours as the servers write them.
#pragma once

#include <string>
#include <string_view>

#include "platform/types.h"

namespace PubF {

bool CheckisEnglish(std::string_view text);    // printable ASCII without double quotes and backslashes
bool CheckInvalidChar(std::string_view text);  // true when it holds no double quote
bool CheckMemberID(std::string_view text);
bool CheckPassword(std::string_view text);  // 8 to 10 letters and digits
bool CheckEmail(std::string_view text);
bool CheckKeyCode(std::string_view text);

// 0: the name is good, 1: it is not.
int UserNameCheckValid(std::string_view name);
int HorseNameCheckValid(std::string_view name);

platform::Color StrToColor(std::string_view text);  // "1,0.5,0,1,"
std::string ColorToStr(platform::Color color);

}  // namespace PubF
