#include "platform/log.h"

#include <cstdio>
#include <string>

namespace platform {

void log(std::string_view name, std::string_view value) {
    std::string line(name);
    line += '=';
    for (const char c : value) {
        const auto code = static_cast<unsigned char>(c);
        if (code < 32 || code == 127) {
            line += '<' + std::to_string(code) + '>';
        } else {
            line += c;
        }
    }
    line += '\n';
    std::fputs(line.c_str(), stderr);
}

void flaw(std::string_view what) {
    if (onFlaw) onFlaw(what);
}

}  // namespace platform
