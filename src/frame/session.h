// What frame/ and net/ need to know about the player, his device and his language. His money and other belongings are
// in world/account.h.
#pragma once

#include <cstdint>
#include <string>

#include "frame/table.h"

namespace PubF {

inline std::int64_t gUserID = 0;  // 0: no account yet
inline std::string gPWD;          // the password that the server issued; never logged
inline std::string gLoginCode;    // from the reply to the login; many requests repeat it

inline std::string gDevice;  // kind of device, as the requests name it
inline std::string gDeviceID;
inline int gDeviceType = 0;
inline bool gDevicePhone = true;
inline std::string gDeviceLang;  // "English", "Japanese", "Chinese"...

enum LanguageId { kTraditionalChinese = 1, kEnglish, kSimplifiedChinese, kJapanese = 5 };
inline int gLang = kTraditionalChinese;
inline std::string gLangStr = "_Chi";
inline int gFontSize = 25;

inline int gDisplayLevel = 2;  // 1 low, 2 high
inline int gHorseTexWidth = 256;
inline int gHorseTexHeight = 256;
inline void useDisplayLevel(int level) {
    gDisplayLevel = level;
    gHorseTexWidth = gHorseTexHeight = level == 1 ? 128 : 256;
}
inline int gBGNo = 1;  // background picture 1 or 2

inline bool gNewSave = false;  // which store holds this player's records; see saved_data.h

inline float gTimeElapsed = 0;  // length of the frame in milliseconds

inline constexpr int gUserTCPRecLen = 4000;  // characters that a page of a list may have

inline bool chineseText() {
    return gLang == kTraditionalChinese || gLang == kSimplifiedChinese;
}
inline bool asianText() {
    return chineseText() || gLang == kJapanese;
}

}  // namespace PubF

namespace EtceteraF {
inline Slots<int, 6> gSchID;  // ids of the return reminders 1 to 5
}
