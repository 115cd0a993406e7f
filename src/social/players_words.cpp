/*
 * Passes each text through plainText with a limit on its length, and keeps the line breaks only in
 * letters.
 */
#include "social/players_words.h"

#include "frame/constants.h"
#include "frame/text_helpers.h"
#include "frame/utf8_hex.h"
#include "text/catalogue.h"

namespace PubF {

// In 16-bit units. The game itself lets a player type much less.
constexpr int longestLine = 400, longestLetter = 1000;

std::string playersLine(std::string_view field) {
    return plainText(field, longestLine);
}

std::string playersLetter(std::string_view field) {
    return plainText(field, longestLetter, '\r');
}

std::string noticeInOneLine(std::string_view field) {
    std::string notice = Left(TxtF::ChangeSystemMessage(field), longestLetter);
    // The separator and its digit go together, before plainText, so that no stray digit stays in
    // the notice.
    for (const char colour : {'1', '2', '3'}) notice = replaceAll(notice, std::string(gSep) + colour, "");
    return plainText(notice, longestLetter);
}

}  // namespace PubF
