// What a build or an installation sets: the first server, its ports, the addresses of web pages. All other settings
// come from the servers at login, or from the player.
#pragma once

#include <string>
#include <string_view>

namespace LangF {

// Returns the value of the line "name = value" in the settings file, or `builtIn` if there is no such line. The
// environment variable KESTROVA_SETTINGS names the file. The practice server reads it in the same way.
std::string setting(std::string_view name, std::string_view builtIn);
bool settingsReadable();       // false: the file cannot be read, which is logged
void warnOfUnknownSettings();  // of all in the file that the game has not read by now

int firstPort();
std::string withPort(std::string address);  // replaces a port written ":+22" by the first port plus 22

inline std::string gSysIPAddress = setting("system_server", "127.0.0.1");  // it tells which server to log in to
inline int gDefaultStartPort = firstPort();                                // its ports: each message takes one of them
inline int gDefaultEndPort = gDefaultStartPort + 9;
inline const std::string gFBDspName = "Kestrova";  // title of reminders

// The servers that are asked when the first one does not answer: one for the two Chinese languages, and one for all
// others. Empty: the game goes on asking the server that it has.
inline std::string fallbackServerChinese = setting("fallback_server_chinese", "");
inline std::string fallbackServer = setting("fallback_server", "");

// The web service that platform/social.h asks. Empty: nobody can link his account to a social network, and all players
// have the default photo.
inline std::string socialNetwork = withPort(setting("social_network", ""));

}  // namespace LangF
