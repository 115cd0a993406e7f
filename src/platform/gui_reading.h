// What a GUI pass has put on the screen, for the robot. Nothing is noted while `reading` is false.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "platform/picture.h"
#include "platform/types.h"

namespace platform::gui {

inline bool reading = false;

struct Shown {
    enum Kind { words, picture, field, button };
    Kind kind = words;
    std::string text;  // of a picture: its name
    Rect area;         // screen pixels: the part that is in sight
};

// Of the last pass, in the order of drawing; without texts and pictures that are clipped away, covered, or under the
// shade of a box.
std::vector<Shown> onShow();

int picturesHeld();  // how many pictures are in memory, on show or not

// All that is drawn while a Passage exists counts as one text for the robot: the labels in a row, or `words` where a
// number is drawn with pictures.
class Passage {
  public:
    explicit Passage(std::string_view words = {});
    ~Passage();
    Passage(const Passage&) = delete;

  private:
    std::string words;
    std::size_t first;
};

void noteButton(Rect screenArea);  // the game asks whether this place was tapped, so a button is there

// For the parts of the GUI. Areas are screen pixels, not yet clipped.
void forgetShown();
void noteText(Shown::Kind kind, std::string_view text, Rect area);
void notePicture(const Texture& picture, Rect area, Rect source, bool blend);  // source: pixels of the picture
void noteFill(Rect area, float alpha);

}  // namespace platform::gui
