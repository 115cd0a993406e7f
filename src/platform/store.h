// What lasts on the device: two stores of texts under keys, and the id of this install. Only the owner may read the
// files, and the game may be killed at any moment without losing what was saved before.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <string_view>

namespace platform {

// Where the files lie. Without a call: KESTROVA_HOME, else the user's data folder. To be set before the first use.
void setDataFolder(const std::string& folder);
const std::string& dataFolder();
bool lockDataFolder();  // until the process ends; false: another game has it, which is logged

// A store never replaces a file that it has not seen, such as one on a drive that came after the start: save() refuses.
class TextStore {
  public:
    explicit TextStore(std::string fileName);

    std::string read(std::string_view key, std::string_view otherwise = {});
    void write(std::string_view key, std::string_view text);  // in memory, until save()
    void remove(std::string_view key);
    void clear();
    bool save();          // false: the device refused, or an unseen file is in the way, which is logged
    bool erase();         // clears and saves, or leaves everything as it was
    void markDamaged();   // before the file is next replaced, it is kept as NAME.damaged, NAME.damaged.2...
    void lookAgain();     // reads such an unseen file, which replaces all that is in memory
    bool unread();        // the file is damaged, or its folder cannot be entered
    std::string spare();  // keeps the file as it is now, in a copy if one can be made, and returns its path

  private:
    void load();
    std::string path() const;
    std::optional<std::string> onDevice() const;
    bool unseenFile() const;
    std::string copyPath() const;

    std::string fileName;
    std::map<std::string, std::string, std::less<>> texts;
    std::optional<std::string> seen;  // the file, as it was last read or written
    bool loaded = false;
    bool changed = false;
    bool damaged = false;
};

TextStore& preferences();  // where the first versions of the game kept everything
TextStore& savedFile();

std::string lastingKey(const std::string& fileName);  // 32 random hex digits, made once per install
std::string deviceId();

}  // namespace platform
