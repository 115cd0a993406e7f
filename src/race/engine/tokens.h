// Numbers in the texts of replays and race servers, each ended by "~".
#pragma once

#include <algorithm>
#include <string>

#include "frame/text_helpers.h"

// Removes the text before the next "~" and returns it. A text without "~" is damaged: it is dropped, and the token is
// empty.
inline std::string takeToken(std::string& text) {
    const std::size_t end = text.find('~');
    std::string token = end == std::string::npos ? std::string() : text.substr(0, end);
    text.erase(0, end == std::string::npos ? end : end + 1);
    return token;
}

// The token's number, limited to what a runner's position can hold: a damaged text may hold any number.
inline float trackNumber(const std::string& token) {
    return std::clamp(PubF::Val(token), -1e8, 1e8);
}

inline bool takeRepeatMark(std::string& text) {
    if (!text.starts_with('S')) return false;
    text.erase(0, 1);
    return true;
}

// Moves a position on by a race server's next token: "A" an absolute value, "S" the last move again, or a new move.
inline void followToken(std::string& text, float& position, float& lastMove) {
    if (takeRepeatMark(text)) {
        position += lastMove;
    } else if (text.starts_with('A')) {
        text.erase(0, 1);
        position = trackNumber(takeToken(text));
    } else {
        lastMove = trackNumber(takeToken(text));
        position += lastMove;
    }
}
