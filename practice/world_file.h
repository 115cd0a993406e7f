// The folder that keeps a world: world.txt with its checksum, and the one before it to fall back on.
#pragma once

#include <string>

#include "notes.h"

namespace practice {

class WorldFile {
  public:
    explicit WorldFile(std::string folder);  // for this one alone, as long as it lives
    ~WorldFile();
    WorldFile(const WorldFile&) = delete;
    WorldFile& operator=(const WorldFile&) = delete;

    Note read();                           // without parts: a new world, or trouble
    bool write(const std::string& lines);  // of the world's parts. False: the files stand as they were

    std::string trouble;  // why the folder cannot be used; then nothing in it is touched
    std::string notice;   // what its player must be told

  private:
    std::string folder, latest, before;
    int lock = -1;
};

}  // namespace practice
