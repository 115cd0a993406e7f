// What the device tells and does beside the window.
#pragma once

#include <string>

namespace platform {

std::string deviceLanguage();               // "English", "Japanese", "Chinese"...
void openLink(const std::string& address);  // http and https only

}  // namespace platform
