// A box that slides in from above and has one line to fill in: the name of a new player, an invitation code.
#pragma once

#include <functional>
#include <string>

#include "frame/button.h"
#include "frame/effects.h"

class EntryBox {
  public:
    EntryBox(std::function<void()> confirm, std::function<void()> close);

    // Draws the box and lets the player edit `text`. `width` is the width of the line, `mostUnits` the greatest length
    // of the text.
    void draw(const std::string& title, const std::string& label, std::string& text, int width, int mostUnits);
    // The same without the button "yes", for a caller that draws a button of its own.
    void drawLine(const std::string& title, const std::string& label, std::string& text, int width, int mostUnits);
    void again() { place = {}; }  // the next drawing lets the box slide in again

    platform::Point corner() const { return {place.x, place.y}; }

    Button ButYes, ButClose;
    bool secret = false;  // dots stand for the letters

  private:
    DrawF::Moving place;
};
