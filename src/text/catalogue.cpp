/*
 * Holds the label variables and turns message keys into finished text for the language in
 * PubF::gLang. Init_Language copies a language's labels into the variables and builds the colour
 * markers; it has to run first, because messages insert both markers and food names. getMsg looks
 * up the words of a key at every call, and appendWords and appendPiece call each other to fill in
 * the braces, however deeply they are nested. ChangeSystemMessage sends text from the server down
 * the same path if it starts with a known key, and otherwise just decodes it.
 */
#include "text/catalogue.h"

#include <algorithm>
#include <unordered_map>

#include "frame/constants.h"
#include "frame/session.h"
#include "frame/text_helpers.h"
#include "frame/utf8_hex.h"
#include "platform/log.h"
#include "text/tables.h"

namespace TxtF {

// labels.inc is a list that means whatever these macros make of it: here it defines the variables,
// in fillLabels it copies the words. The list therefore has to undefine the macros at its end. A
// list label has last + 1 slots so that `last` itself is a valid index; slots below `first` are
// never filled.
#define LABEL(name) constinit std::string name;
#define LABELS(name, first, last) Slots<std::string, last + 1> name;
#define EMPTY_LABEL(name) constinit std::string name;
#include "text/labels.inc"
Slots<std::string, 22> TrainTips;

constinit std::string gCDefault, gCBlue, gCRed;

// Returns null for a number without a language, such as 4, and callers must check for it. The
// tables are static, so the pointer stays valid.
const Language* languageOf(int id) {
    static constexpr Language traditional{Labels_CHI, Msg_CHI}, english{Labels_ENG, Msg_ENG},
        simplified{Labels_SIMCHI, Msg_SIMCHI}, japanese{Labels_JPN, Msg_JPN};
    switch (id) {
        case 1:
            return &traditional;
        case 2:
            return &english;
        case 3:
            return &simplified;
        case 5:
            return &japanese;
        default:
            return nullptr;
    }
}

namespace {

// A null entry means that the language lacks this label, and the label is skipped rather than
// emptied.
void setLabels(std::string* labels, const Text* texts, int count) {
    for (int entry = 0; entry < count; ++entry)
        if (texts[entry].words) labels[entry] = texts[entry].words;
}

// A table stores a list from its first used entry on, while the variable is indexed by the real
// number. With first 1 and last 3, three texts at table positions 0 to 2 go to slots 1 to 3. An
// EMPTY_LABEL expands to nothing here and so is left alone.
void fillLabels(const LabelTable& table) {
#define LABEL(name) setLabels(&name, &table.name, 1);
#define LABELS(name, first, last) setLabels(&name[first], table.name, last - first + 1);
#define EMPTY_LABEL(name)
#include "text/labels.inc"
}

// tables.h explains how messages are written. The text of a field is inserted as it is: braces in it mean nothing.
void appendWords(std::string& text, std::string_view words, const PubF::Fields& fields);

// Handles what stands between one pair of braces: a colour, a food, or a field number that may be
// followed by a condition or by choices. The names are tested first, because everything else is
// taken to begin with a number.
void appendPiece(std::string& text, std::string_view piece, const PubF::Fields& fields) {
    if (piece == "b") {
        text += gCBlue;
    } else if (piece == "r") {
        text += gCRed;
    } else if (piece == "d") {
        text += gCDefault;
    } else if (piece.starts_with("food")) {
        // "food10" gives Training_Food[10].
        text += Training_Food[PubF::ValInt(piece.substr(4))];
    } else {
        // find_first_not_of gives npos when the piece is all digits, and min cuts that down to the
        // length. In "12?..." two digits are taken; messages count fields from 1, the array from
        // 0, so this reads index 11.
        const auto digits = std::min(piece.find_first_not_of("0123456789"), piece.size());
        const std::string field = PubF::ArrayStr(fields, PubF::ValInt(piece.substr(0, digits)) - 1);
        piece.remove_prefix(digits);
        if (piece.empty()) {
            text += field;
        } else if (piece.starts_with("?")) {
            // The rest is expanded with the same fields, so a condition can hold colours and other
            // fields. An empty field drops all of it, including a line end inside the braces.
            if (!field.empty()) appendWords(text, piece.substr(1), fields);
        } else if (piece.starts_with(">0?")) {
            if (PubF::Val(field) > 0) appendWords(text, piece.substr(3), fields);
        } else if (piece.starts_with(":")) {
            // The added bar closes the last choice. A message must offer at least two choices,
            // since the number 2 takes the second without a check.
            const PubF::Fields choices = PubF::getData2(std::string(piece.substr(1)) + "|", "|");
            const double number = PubF::Val(field);
            // With "{5:A|B|C}" the number 1 gives A, 2 gives B, and any other number, 0 included,
            // gives C.
            text += number == 1 ? choices[0] : number == 2 ? choices[1] : choices.back();
        }
    }
}

// Copies plain text and hands each outermost pair of braces to appendPiece. Only the message's own
// words are searched for braces, never the text already built, which is why a player's name with a
// brace in it does no harm.
void appendWords(std::string& text, std::string_view words, const PubF::Fields& fields) {
    for (std::size_t open; (open = words.find('{')) != std::string_view::npos;) {
        text += words.substr(0, open);
        std::size_t close = open + 1;
        // Counts the depth to find the brace that matches. In "{1?-{b}{1}{d}}" the inner pairs
        // raise it to 2 and back to 1, and only the last brace brings it to 0.
        for (int depth = 1; close < words.size(); ++close) {
            if (words[close] == '{') ++depth;
            if (words[close] == '}' && --depth == 0) break;
        }
        appendPiece(text, words.substr(open + 1, close - open - 1), fields);
        // Without a closing brace `close` is the length of the text, and close + 1 would reach
        // past the end. The piece then runs to the end and nothing remains.
        words.remove_prefix(std::min(close + 1, words.size()));
    }
    text += words;
}

// The map is built once, at the first call, and leads to members of MessageTable rather than to
// texts, so one map serves all languages. Returns null for an unknown key and for a gLang without
// a language.
const char* wordsOf(std::string_view message) {
    static const std::unordered_map<std::string_view, Text MessageTable::*> keys{
#define MESSAGE(key, fields) {#key, &MessageTable::key},
#include "text/messages.inc"
    };
    const Language* language = languageOf(PubF::gLang);
    const auto key = keys.find(message);
    return language && key != keys.end() ? (language->messages.*key->second).words : nullptr;
}

}  // namespace

// The markers are built even if gLang has no language; the labels then stay as they are.
void Init_Language() {
    if (const Language* language = languageOf(PubF::gLang)) fillLabels(language->labels);
    gCDefault = std::string(PubF::gSep) + "1";
    gCBlue = std::string(PubF::gSep) + "2";
    gCRed = std::string(PubF::gSep) + "3";
}

// Always passes on three fields. Those not given are empty, so a piece such as "{2?...}"
// disappears.
std::string getMsg(std::string_view lMsgStr, std::string_view lField1, std::string_view lField2,
                   std::string_view lField3) {
    return getMsg(lMsgStr, PubF::Fields{std::string(lField1), std::string(lField2), std::string(lField3)});
}

std::string getMsg(std::string_view lMsgStr, const PubF::Fields& fields) {
    std::string text;
    if (const char* words = wordsOf(lMsgStr)) {
        appendWords(text, words, fields);
    } else {
        platform::flaw("no message " + std::string(lMsgStr));
    }
    return text;
}

// Character 13 tells the two kinds apart: a text without it is plain words. Otherwise part 0 is
// the key and the parts after it are the fields, part 1 being field 1; parts beyond 15 are
// ignored.
std::string ChangeSystemMessage(std::string_view lMessage) {
    if (lMessage.find('\r') == std::string_view::npos) return PubF::gUTF8ToStr(lMessage);

    const PubF::Fields parts = PubF::getData2(lMessage, "\r");
    const std::string& key = parts[0];
    platform::log("lKey", key);
    PubF::Fields fields;
    for (std::size_t part = 1; part < parts.size() && part <= 15; ++part)
        fields.push_back(PubF::ArrayStr(parts, std::int64_t(part), true));  // `true` because some are players' names
    // wordsOf is asked first because getMsg reports an unknown key as a flaw, while here such a
    // text may simply be several lines of plain words.
    std::string message = wordsOf(key) ? getMsg(key, fields) : std::string();
    if (!message.empty()) return message;

    // An unknown key: what the server sent, its lines decoded one by one.
    for (std::size_t at = 0; at < lMessage.size();) {
        // The last line may have no character 13 after it; min then makes it end with the text.
        // For "a\rb" the lines are 0 to 1 and 2 to 3, and the separator is put back after the
        // first only.
        const std::size_t end = std::min(lMessage.find('\r', at), lMessage.size());
        message += PubF::gUTF8ToStr(lMessage.substr(at, end - at));
        if (end < lMessage.size()) message += '\r';
        at = end + 1;
    }
    return message;
}

}  // namespace TxtF
