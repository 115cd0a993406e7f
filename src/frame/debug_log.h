// One-line log entries for whoever looks into a problem, on the standard error stream. Never log passwords or requests.
#pragma once

#include <string>
#include <string_view>

#include "frame/text_helpers.h"

// Texts of servers and players may hold anything: control characters are written as codes, so an entry stays one line.
void debugLog(std::string_view entry);

template <class Value>
void debugLog(std::string_view name, const Value& value) {
    debugLog(std::string(name) + "=" + PubF::CStr(value));
}
