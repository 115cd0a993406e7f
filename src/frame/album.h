// Pictures by name, for a panel. The album loads each picture when it is first shown, and keeps it: otherwise it would
// be sent to the graphics card again in every frame.
#pragma once

#include <map>
#include <string>

#include "platform/picture.h"

class Album {
  public:
    Album() = default;
    explicit Album(platform::Shelf shelf) : shelf(shelf) {}

    const platform::Texture& operator[](const std::string& name) {
        const auto [entry, isNew] = pictures.try_emplace(name);
        if (isNew) entry->second = platform::Picture::load(name, shelf);
        return entry->second;
    }

  private:
    platform::Shelf shelf = platform::Shelf::scene;
    std::map<std::string, platform::Texture> pictures;
};
