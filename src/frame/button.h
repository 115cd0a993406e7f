// A button: where it lies, how it looks, how it sounds and what it does.
//
//     Button ButBack{{880, 15, 78, 53}, &PubF::TexPT_backButton2, [this] { Back_Process(); }, &SoundF::AudClose, true};
//     ...
//     ButBack.draw();                                  // in the GUI pass
//     touchButtons(press, {&ButBack, &ButInfo});       // the first that a tap hits does its work
#pragma once

#include <functional>
#include <initializer_list>

#include "frame/draw.h"
#include "frame/sound.h"
#include "frame/touch.h"

struct Button {
    platform::Rect area;                         // design units; an empty one is never hit
    const platform::Texture* picture = nullptr;  // drawn at the area's corner, in its own size
    std::function<void()> action{};
    const platform::SoundClip* sound = &SoundF::AudSelect;  // null: silent
    bool back = false;                                      // the back key does the same
    bool shown = true;
    bool pressed = false;

    void draw(float milliseconds = 0, int highlight = 0, int channel = 0) const;
    void press();  // sound and action, as if it were tapped
};

// True when one of them was tapped. They are asked in this order.
bool touchButtons(const ControlF::Press& press, std::initializer_list<Button*> buttons);
