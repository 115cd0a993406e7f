/*
 * Collects the entry in one string, with control characters replaced, and hands it to stderr in a
 * single call.
 */
#include "frame/debug_log.h"

#include <cstdio>

void debugLog(std::string_view entry) {
    std::string line;
    for (const char c : entry) {
        // Where char is signed, bytes from 128 up would be negative without this cast and would
        // count as control characters.
        const auto code = static_cast<unsigned char>(c);
        if (code < 32 || code == 127) {
            line += '<' + PubF::CStr(static_cast<int>(code)) + '>';
        } else {
            line += c;
        }
    }
    line += '\n';
    std::fputs(line.c_str(), stderr);
}
