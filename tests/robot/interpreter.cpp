/*
 * Finds what the game may show for the English words of a script, by comparing them with the
 * English side of the text catalogue and taking the current language's text beside it. labels()
 * and messages list the catalogue by name; lookUp() searches both, and wordsFor() keeps the
 * results for each language and wording. Both sides are compared as single lines, as inOneLine()
 * makes them. PubF::gLang says which language is current, and betweenFields() changes it for a
 * moment, so nothing else may read it meanwhile.
 */
#include "robot/interpreter.h"

#include <algorithm>
#include <cctype>
#include <map>
#include <set>
#include <utility>

#include "frame/constants.h"
#include "frame/session.h"
#include "frame/text_helpers.h"
#include "text/catalogue.h"
#include "text/tables.h"

namespace robot {
namespace {

bool ascii(char c) {
    return static_cast<unsigned char>(c) < 128;
}

// `shown` points at the game's own variable, so it follows whatever the game puts there, although
// the map is built only once. `english` can be null, and lookUp() passes over such labels.
struct Label {
    const std::string* shown;
    const char* english;
};

const std::map<std::string, Label>& labels() {
    static const auto labels = [] {
        std::map<std::string, Label> all;
#define LABEL(label) all[#label] = {&TxtF::label, TxtF::Labels_ENG.label.words};
// The game's array is counted from `first`, the English table from 0. With `first` = 1, entry 1 of
// the game stands beside English entry 0.
#define LABELS(label, first, last)      \
    for (int i = first; i <= last; ++i) \
        all[#label "[" + std::to_string(i) + "]"] = {&TxtF::label[i], TxtF::Labels_ENG.label[i - first].words};
#define EMPTY_LABEL(label)
#include "text/labels.inc"
        return all;
    }();
    return labels;
}

// Each entry holds a pointer to a member, not to a text, so it fits the table of every language.
constexpr std::pair<const char*, TxtF::Text TxtF::MessageTable::*> messages[] = {
#define MESSAGE(key, fields) {#key, &TxtF::MessageTable::key},
#include "text/messages.inc"
};

bool hasWords(int language, TxtF::Text TxtF::MessageTable::*message) {
    const TxtF::Language* tables = TxtF::languageOf(language);
    return tables && (tables->messages.*message).words;
}

// Fills every field with the same control character and cuts the result there, which leaves the
// message's fixed words. getMsg() is given no language, so the global one is switched for the call
// and then put back.
PubF::Fields betweenFields(const std::string& key, int language) {
    const std::string field = "\x7f";
    const int spoken = std::exchange(PubF::gLang, language);
    PubF::Fields pieces = PubF::getData2(TxtF::getMsg(key, PubF::Fields(15, field)) + field, field);
    PubF::gLang = spoken;
    return pieces;
}

// The texts between the message's fields, each in one line, the longest first.
std::vector<std::string> piecesOf(const std::string& key, int language) {
    std::vector<std::string> pieces = betweenFields(key, language);
    for (std::string& piece : pieces) piece = inOneLine(piece);
    std::ranges::stable_sort(pieces, std::greater{}, &std::string::size);
    return pieces;
}

struct Translations {
    std::vector<std::string> exact;  // of labels that consist of these words
    std::vector<std::string> loose;  // of texts that contain these words, or make up most of them
};

Translations lookUp(const std::string& words) {
    Translations found;
    const auto compare = [&](const std::string& original, const std::string& translated) {
        // An empty translation must not get into the results, because holds() would find it in any
        // text.
        if (original.empty() || translated.empty()) return;
        if (original == words) {
            found.exact.push_back(translated);
        } else if (holds(original, words) || (holds(words, original) && 2 * original.size() > words.size())) {
            found.loose.push_back(translated);
        }
    };
    for (const auto& [name, label] : labels())
        if (label.english) compare(inOneLine(label.english), inOneLine(*label.shown));
    for (const auto& [key, message] : messages) {
        if (!hasWords(PubF::gLang, message) || !hasWords(PubF::kEnglish, message)) continue;
        // The pieces are sorted by length, so their order does not tell which ones belong
        // together. Each English piece is therefore paired with every translated one.
        for (const std::string& original : piecesOf(key, PubF::kEnglish))
            for (const std::string& piece : piecesOf(key, PubF::gLang))
                if (PubF::Len(piece) >= 3) compare(original, piece);
    }
    return found;
}

}  // namespace

// Chinese and Japanese lines may break between any two characters, so such a break does not become a blank.
std::string inOneLine(std::string_view text) {
    std::string line;
    char gap = 0;
    for (std::size_t at = 0; at < text.size(); ++at) {
        const char c = text[at];
        // A colour marker takes two bytes, so the one after the separator is skipped too.
        if (c == PubF::gSep[0]) {
            ++at;
        } else if (ascii(c) && c <= ' ') {
            // A gap is written only when another character follows, so blanks at the end vanish,
            // and a blank outweighs a line break. "Buy\nnow" becomes "Buy now", but "春\n潮" becomes
            // "春潮".
            if (gap != ' ') gap = c;
        } else {
            if (gap && !line.empty() && (gap == ' ' || (ascii(c) && ascii(line.back())))) line += ' ';
            gap = 0;
            line += c;
        }
    }
    return line;
}

bool holds(const std::string& text, const std::string& words) {
    // A place is joined if two digits or two letters meet there. The end of "10" in "100" lies
    // between two digits and fails; in "10km" it lies between a digit and a letter and passes.
    const auto joined = [&](std::size_t at) {
        const auto kind = [](unsigned char c) { return std::isdigit(c) ? 1 : std::isalpha(c) ? 2 : 0; };
        return at > 0 && at < text.size() && kind(text[at]) != 0 && kind(text[at]) == kind(text[at - 1]);
    };
    for (std::size_t at = text.find(words); at != std::string::npos; at = text.find(words, at + 1))
        if (!joined(at) && !joined(at + words.size())) return true;
    return false;
}

std::string wordsNamed(const std::string& name) {
    const auto label = labels().find(name);
    return label != labels().end() ? inOneLine(*label->second.shown) : piecesOf(name, PubF::gLang).front();
}

bool isLabel(const std::string& words) {
    static std::map<int, std::set<std::string>> byLanguage;
    std::set<std::string>& shown = byLanguage[PubF::gLang];
    // Filled at the first question in each language from what the labels hold at that moment, so
    // the game's texts must already be in that language.
    if (shown.empty())
        for (const auto& [name, label] : labels()) shown.insert(*label.shown);
    return shown.contains(words);
}

std::string keyOfMessage(const std::string& text) {
    static std::map<int, std::map<std::string, std::string>> byLanguage;
    std::map<std::string, std::string>& pieces = byLanguage[PubF::gLang];
    if (pieces.empty()) {
        for (const auto& [key, message] : messages) {
            if (!hasWords(PubF::gLang, message)) continue;
            // Unlike those of piecesOf(), these pieces keep their line breaks, as `text` is
            // searched unchanged. If two messages share a piece, the later one takes it.
            for (const std::string& piece : betweenFields(key, PubF::gLang)) pieces[piece] = key;
        }
    }
    std::pair<std::size_t, std::string> best;
    // The longest piece found wins: if "You " and "You won " both occur, the second names the
    // message. An empty piece never wins, and without a match the key stays empty.
    for (const auto& [piece, key] : pieces)
        if (piece.size() > best.first && text.find(piece) != std::string::npos) best = {piece.size(), key};
    return best.second;
}

std::string nameFor(const std::string& name) {
    static const std::map<std::string, std::string> chinese{
        {"Harbour Light", "港口之光"}, {"Harbour Belle", "港口佳人"}, {"Spring Tide", "春潮"}};
    const auto found = chinese.find(name);
    return PubF::chineseText() && found != chinese.end() ? found->second : name;
}

std::vector<std::string> wordsFor(const std::string& words, bool loosely) {
    std::vector<std::string> all{nameFor(words)};  // for names and other words that no language translates
    // Words without a Latin letter, such as "10:30", need no translation.
    if (PubF::gLang == PubF::kEnglish || std::ranges::none_of(words, [](unsigned char c) { return std::isalpha(c); }))
        return all;
    static std::map<std::pair<int, std::string>, Translations> known;
    const auto [entry, isNew] = known.try_emplace({PubF::gLang, words});
    if (isNew) entry->second = lookUp(words);
    const auto& [exact, loose] = entry->second;
    all.insert(all.end(), exact.begin(), exact.end());
    if (loosely || exact.empty()) all.insert(all.end(), loose.begin(), loose.end());
    return all;
}

std::string pictureFor(const std::string& name) {
    const std::map<int, std::string> choices{{1, "trad"}, {2, "eng"}, {3, "sim"}, {5, "jpn"}};
    // This one follows the language the robot is to pick, not the one the game is in: 5 gives
    // "LG_select_language_jpn". at() throws for a number outside the map.
    if (name == "LG_select_language_eng") return "LG_select_language_" + choices.at(robotsLanguage);
    return name.ends_with("_Eng") ? name.substr(0, name.size() - 4) + PubF::gLangStr : name;
}

}  // namespace robot
