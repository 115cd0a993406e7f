// What a build or an installation sets: the first server, its ports, addresses of outside pages. Everything else the
// servers tell at login, or the player chooses.
#pragma once

#include <string>
#include <string_view>

namespace LangF {

// A line "name = value" of the file that the environment variable KESTROVA_SETTINGS names, else the built-in value.
// Games and servers that talk to each other share the file.
std::string setting(std::string_view name, std::string_view builtIn);
bool settingsReadable();       // false is logged
void warnOfUnknownSettings();  // those that nobody has asked for by now

int firstPort();
std::string withPort(std::string address);  // a port written ":+22" counts from the first port

inline std::string gSysIPAddress = setting("system_server", "127.0.0.1");  // says at login which server to log in to
inline int gDefaultStartPort = firstPort();                                // each message goes to one port of the range
inline int gDefaultEndPort = gDefaultStartPort + 9;
inline const std::string gFBDspName = "Kestrova";  // title of reminders

// Take the place of the first server when it does not answer: for the two Chinese languages, and for all others.
// Without one, the game stays with the server that it has.
inline std::string fallbackServerChinese = setting("fallback_server_chinese", "");
inline std::string fallbackServer = setting("fallback_server", "");

// The web service behind platform/social.h. Without one nobody can link an account, and all have the default photo.
inline std::string socialNetwork = withPort(setting("social_network", ""));

}  // namespace LangF
