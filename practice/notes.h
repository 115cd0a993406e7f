// Keeps the practice world in a file that people can read. A type that is to be kept there names its values once, for
// writing and reading:
//
//     template <class Notes> void keep(Notes& notes) { notes("name", name); notes("horse", stable); }
//
// A value that an older file does not have stays as it was, but a list becomes empty.
#pragma once

#include <array>
#include <concepts>
#include <deque>
#include <string>
#include <type_traits>
#include <vector>

#include "frame/text_helpers.h"

namespace practice {

struct Note {
    std::string name;
    std::string value;
    std::vector<Note> parts;
};

std::string partsToText(const Note& note);  // the lines of its parts, without its own line
Note fromText(const std::string& text);

class NoteWriter {
  public:
    explicit NoteWriter(Note& note) : note(note) {}

    template <class Value>
    void operator()(const char* name, Value& value) {
        Note& part = note.parts.emplace_back(Note{name, {}, {}});
        if constexpr (std::is_same_v<Value, std::string>) {
            part.value = value;
        } else if constexpr (std::integral<Value>) {
            part.value = std::to_string(value);
        } else {
            NoteWriter writer(part);
            value.keep(writer);
        }
    }
    template <class Thing>
    void operator()(const char* name, std::vector<Thing>& things) {
        for (Thing& thing : things) (*this)(name, thing);
    }
    template <class Thing>
    void operator()(const char* name, std::deque<Thing>& things) {
        for (Thing& thing : things) (*this)(name, thing);
    }
    template <std::size_t size>
    void operator()(const char* name, std::array<int, size>& numbers) {
        Note& part = note.parts.emplace_back(Note{name, {}, {}});
        for (const int number : numbers) part.value += std::to_string(number) + ' ';
    }

    Note& note;
};

class NoteReader {
  public:
    explicit NoteReader(const Note& note) : note(note) {}

    template <class Value>
    void operator()(const char* name, Value& value) {
        for (const Note& part : note.parts)
            if (part.name == name) return read(part, value);
    }
    template <class Thing>
    void operator()(const char* name, std::vector<Thing>& things) {
        readAll(name, things);
    }
    template <class Thing>
    void operator()(const char* name, std::deque<Thing>& things) {
        readAll(name, things);
    }

    const Note& note;

  private:
    template <class Things>
    void readAll(const char* name, Things& things) {
        things.clear();
        for (const Note& part : note.parts)
            if (part.name == name) read(part, things.emplace_back());
    }
    template <class Value>
    static void read(const Note& part, Value& value) {
        if constexpr (std::is_same_v<Value, std::string>) {
            value = part.value;
        } else if constexpr (std::integral<Value>) {
            value = static_cast<Value>(PubF::ValInt64(part.value));
        } else {
            NoteReader reader(part);
            value.keep(reader);
        }
    }
    template <std::size_t size>
    static void read(const Note& part, std::array<int, size>& numbers) {
        const PubF::Fields fields = PubF::getData2(part.value, " ");
        for (std::size_t i = 0; i < size; ++i) numbers[i] = PubF::ArrayInt(fields, static_cast<std::int64_t>(i));
    }
};

}  // namespace practice
