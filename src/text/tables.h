// What a language consists of: one table of labels and one of messages. Each has a row for every name of labels.inc and
// messages.inc, in that order; a misspelt or additional name does not compile, and a missing one gives a warning.
//
// In a message
//     {1}                      field 1, as the caller passed it
//     {b} {r} {d}              what follows is blue, red, or back to the default colour
//     {1?...}                  only if field 1 is not empty
//     {1>0?...}                only if field 1 is a number above 0
//     {1:mare|stallion|other}  the first for a field 1 of 1, the second for 2, otherwise the third
//     {food10}                 the name of food or training 10
//     \r                       ends a line of the message box, which shows no text after the last one
#pragma once

namespace TxtF {

struct Text {
    constexpr Text() = default;
    constexpr Text(const char* words) : words(words) {}
    const char* words = nullptr;
};

// Stands for a text that a language does not have. A label then keeps the text that it had, and a message is empty.
inline constexpr Text Unset;

struct LabelTable {
#define LABEL(name) Text name;
#define LABELS(name, first, last) Text name[last - first + 1];
#define EMPTY_LABEL(name)
#include "text/labels.inc"
};

struct MessageTable {
#define MESSAGE(key, fields) Text key;
#include "text/messages.inc"
};

extern const LabelTable Labels_CHI, Labels_ENG, Labels_SIMCHI, Labels_JPN;
extern const MessageTable Msg_CHI, Msg_ENG, Msg_SIMCHI, Msg_JPN;

struct Language {
    const LabelTable& labels;
    const MessageTable& messages;
};

// The words of a language id, nullptr when it has none.
const Language* languageOf(int id);

}  // namespace TxtF
