#include "platform/log.h"

#include <cstdio>
#include <string>

namespace platform {
namespace {

void append(std::string& line, std::string_view text) {
    for (char c : text) {
        auto code = static_cast<unsigned char>(c);
        if (code >= 32 && code != 127) {
            line += c;
        } else {
            line += '<' + std::to_string(code) + '>';
        }
    }
}

}  // namespace

void log(std::string_view name, std::string_view value) {
    std::string line;
    append(line, name);
    line += '=';
    append(line, value);
    line += '\n';
    std::fwrite(line.data(), 1, line.size(), stderr);
}

}  // namespace platform
