// Robot scripts are written in English. When the game runs in another language, the robot looks for the catalogue's
// translation instead.
#pragma once

#include <string>
#include <vector>

namespace robot {

inline int robotsLanguage = 2;  // the language that the robot picks where a script picks English

std::string inOneLine(std::string_view text);                   // without colour markers, one blank between words
bool holds(const std::string& text, const std::string& words);  // as whole words: "10" is not in "100"

// A label or message of the catalogue in the game's language; of a message, the longest piece between its fields.
std::string wordsNamed(const std::string& name);
bool isLabel(const std::string& words);
std::string keyOfMessage(const std::string& text);  // whatever names and numbers it was filled with

// What may stand on the screen for these words or this picture, the likeliest first. `loosely` adds the
// sentences that have these words in them, even where a label says just that.
std::vector<std::string> wordsFor(const std::string& english, bool loosely);
std::string pictureFor(const std::string& english);
// The scripts' names for horses. In Chinese the game refuses names in Latin letters, so these are translated.
std::string nameFor(const std::string& english);

}  // namespace robot
