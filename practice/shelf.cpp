/*
 * Sorts parts by name without interpreting them, and writes each back through its type, or
 * unchanged if nobody asked for it.
 */
#include "shelf.h"

namespace practice {

void Shelf::keep(NoteReader& notes) {
    places.clear();
    for (const Note& part : notes.note.parts) places[part.name].note = part;
}

void Shelf::keep(NoteWriter& notes) {
    for (auto& [name, place] : places) {
        if (place.write)
            place.write(place.thing, notes);
        else
            notes.note.parts.push_back(place.note);
    }
}

}  // namespace practice
