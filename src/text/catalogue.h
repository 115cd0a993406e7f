// Every word that the player reads, in the player's language: labels, and messages that are asked for by their key.
//
//     DrawF::DrawText(TxtF::Bet_Win, ...);
//     TxtF::Weather_Str[weather]
//     MsgBoxF::tell("Friend_Full", PubF::CStr(PubF::gUserMaxFriend));
//
// labels.inc and messages.inc list the names, english_labels.cpp, japanese_messages.cpp and their like hold the
// words. A new text is a row in the list and a row, at the same place, in each of the four languages.
#pragma once

#include <string>
#include <string_view>

#include "frame/table.h"

namespace TxtF {

// The labels: single texts, and lists of texts. An entry that a list does not have is empty. All labels are empty until
// Init_Language has run.
#define LABEL(name) extern std::string name;
#define LABELS(name, first, last) extern Slots<std::string, last + 1> name;
#define EMPTY_LABEL(name) extern std::string name;
#include "text/labels.inc"
extern Slots<std::string, 22> TrainTips;  // no language fills it

// Colour markers: only the message box turns them into colours.
extern std::string gCDefault, gCBlue, gCRed;

// Fills the labels with the words of PubF::gLang. A label that this language does not have keeps its text.
void Init_Language();

// The message with the fields put in their places, empty for an unknown key. A message for the message box is lines
// that each end with character 13; a message for a single line has none.
std::string getMsg(std::string_view lMsgStr, std::string_view lField1 = {}, std::string_view lField2 = {},
                   std::string_view lField3 = {});
std::string getMsg(std::string_view lMsgStr, const PubF::Fields& fields);  // field 1 first

// What the player reads for a text from the server, which is either plain words or a message key with its fields.
std::string ChangeSystemMessage(std::string_view lMessage);

// What the pundits say about a runner, in four Chinese characters. `draw` (0 to 1, from RaceF::BetRnd) picks one of
// the group's phrases; other languages have none.
std::string getCommentStr(int group, float draw);

}  // namespace TxtF
