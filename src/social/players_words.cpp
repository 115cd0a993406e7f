#include "social/players_words.h"

#include "frame/constants.h"
#include "frame/text_helpers.h"
#include "frame/utf8_hex.h"
#include "text/catalogue.h"

namespace PubF {
namespace {

// In 16-bit units, and several times what the game lets a player type.
constexpr int longestName = 40, longestLine = 400, longestLetter = 1000;

// The hex form states its own length, and a few bytes can ask for a million.
std::string decoded(std::string_view field) {
    if (field.find(gUTF8) == field.npos) return validText(field);
    const auto [last, digits] = getData(field, " ");
    return gUTF8ToStr(CStr(std::min<std::int64_t>(ValInt64(last), std::ssize(digits))) + ' ' + digits);
}

std::string plain(std::string_view text, int mostUnits, char lineBreak) {
    std::string kept;
    for (const char byte : Left(text, mostUnits)) {
        if (byte == '\r' || byte == '\n') {
            if (!kept.empty()) kept += lineBreak;
        } else if (static_cast<unsigned char>(byte) >= ' ' && byte != '\x7f') {
            kept += byte;
        }
    }
    return kept;
}

}  // namespace

std::string playersName(std::string_view field) {
    return plain(decoded(field), longestName, ' ');
}

std::string playersLine(std::string_view field) {
    return plain(decoded(field), longestLine, ' ');
}

std::string playersLetter(std::string_view field) {
    return plain(decoded(field), longestLetter, '\r');
}

std::string noticeInOneLine(std::string_view field) {
    std::string notice = Left(TxtF::ChangeSystemMessage(field), longestLetter);
    for (const char colour : {'1', '2', '3'}) notice = replaceAll(notice, std::string(gSep) + colour, "");
    return plain(notice, longestLetter, ' ');
}

}  // namespace PubF
