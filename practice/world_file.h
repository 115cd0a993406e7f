// The folder that keeps a world: world.txt with its checksum, and the save before it, in case world.txt is damaged.
#pragma once

#include <string>

#include "notes.h"

namespace practice {

class WorldFile {
  public:
    explicit WorldFile(std::string folder);  // locks the folder as long as the object lives
    ~WorldFile();
    WorldFile(const WorldFile&) = delete;
    WorldFile& operator=(const WorldFile&) = delete;

    Note read();                           // a note without parts: the world is new, or see `trouble`
    bool write(const std::string& lines);  // the lines of the world's parts. False: the old files stay

    std::string trouble;  // why the folder cannot be used; then nothing in it is touched
    std::string notice;   // what the player must be told about his world

  private:
    std::string folder, latest, before;
    int lock = -1;
};

}  // namespace practice
