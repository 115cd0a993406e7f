/*
 * Turns a tree of notes into lines of text and back. The number of leading spaces is the depth,
 * and the parts of a note follow it one space deeper. Line breaks and backslashes in values are
 * escaped, so that a value stays on its line.
 */
#include "notes.h"

#include <sstream>

namespace practice {
namespace {

void write(const Note& note, int depth, std::string& text) {
    text.append(static_cast<std::size_t>(depth), ' ');
    text += note.name;
    if (!note.value.empty()) {
        text += ' ';
        for (const char c : note.value) {
            if (c == '\n' || c == '\r' || c == '\\') text += '\\';
            text += c == '\n' ? 'n' : c == '\r' ? 'r' : c;
        }
    }
    text += '\n';
    for (const Note& part : note.parts) write(part, depth + 1, text);
}

std::string withoutEscapes(const std::string& text) {
    std::string result;
    for (std::size_t i = 0; i < text.size(); ++i) {
        const bool escape = text[i] == '\\' && i + 1 < text.size();
        // The condition moves i on to the escaped character, which the branches then read; one
        // other than n or r stands for itself.
        result += !escape ? text[i] : text[++i] == 'n' ? '\n' : text[i] == 'r' ? '\r' : text[i];
    }
    return result;
}

}  // namespace

// Starts at depth 1, so fromText skips these lines unless a line at depth 0 precedes them.
std::string partsToText(const Note& note) {
    std::string text;
    for (const Note& part : note.parts) write(part, 1, text);
    return text;
}

Note fromText(const std::string& text) {
    Note top;
    std::istringstream lines(text);
    std::vector<Note*> open{&top};  // one for each depth: the notes that the next line may be a part of
    for (std::string line; std::getline(lines, line);) {
        const std::size_t depth = line.find_first_not_of(' ');
        if (depth == std::string::npos || depth >= open.size()) continue;
        // Adding a part below may move its earlier siblings in memory, so the pointers to them
        // must go first; the ancestors stay in place.
        open.resize(depth + 1);
        const std::size_t space = line.find(' ', depth);
        Note note{line.substr(depth, space - depth), {}, {}};
        if (space != std::string::npos) note.value = withoutEscapes(line.substr(space + 1));
        open.push_back(&open.back()->parts.emplace_back(std::move(note)));
    }
    return top.parts.empty() ? Note{} : std::move(top.parts.front());
}

}  // namespace practice
