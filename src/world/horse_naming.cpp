/*
 * Checks a horse's name, characters first and then length, and stops at the first fault so that
 * the player gets one message.
 */
#include "world/horse_naming.h"

#include "frame/name_rules.h"
#include "frame/session.h"
#include "frame/tell.h"

namespace PubF {

using MsgBoxF::tell;

void tellNameRules() {
    tell(chineseText() ? "Ranch_ChineseHorseNameInvalid" : "Ranch_EnglishHorseNameInvalid");
}

bool acceptHorseName(std::string_view name) {
    if (!CheckInvalidChar(name)) {
        tell("InputCode_Invalid");
        return false;
    }
    const int length = Len(name);
    // Chinese names have 2 to 4 characters, English ones 4 to 20. Other languages have no limit
    // here.
    const bool good = chineseText() ? length >= 2 && length <= 4
                                    : gLang != kEnglish || (CheckisEnglish(name) && length >= 4 && length <= 20);
    if (!good) tellNameRules();
    return good;
}

}  // namespace PubF
