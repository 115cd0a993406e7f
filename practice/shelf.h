// A shelf holds what the families keep with the world, a player or a club. A family defines a type with a name, and
// asks for it by that type:
//
//     struct Letters {
//         static constexpr const char* name = "letters";  // in the world's file
//         std::vector<Letter> unread;
//         template <class Notes> void keep(Notes& notes) { notes("letter", unread); }
//     };
//     player.kept<Letters>().unread.push_back(letter);
#pragma once

#include <any>
#include <map>
#include <string>

#include "notes.h"

namespace practice {

class Shelf {
  public:
    template <class Thing>
    Thing& kept() const {
        Place& place = places[Thing::name];
        if (!place.thing.has_value()) {
            NoteReader reader(place.note);
            Thing& thing = place.thing.emplace<Thing>();
            if (!place.note.name.empty()) thing.keep(reader);
            place.note = {};
            place.write = [](std::any& any, NoteWriter& writer) { writer(Thing::name, std::any_cast<Thing&>(any)); };
        }
        return std::any_cast<Thing&>(place.thing);
    }

    void keep(NoteReader& notes);
    void keep(NoteWriter& notes);

  private:
    struct Place {
        Note note;  // as it was read, until somebody asks for the thing
        std::any thing;
        void (*write)(std::any&, NoteWriter&) = nullptr;
    };
    mutable std::map<std::string, Place, std::less<>> places;
};

}  // namespace practice
