// A button: where it lies, how it looks, how it sounds and what it does.
//
//     Button ButBack{{880, 15, 78, 53}, &PubF::TexPT_backButton2, [this] { Back_Process(); }, &SoundF::AudClose, true};
//     ...
//     ButBack.draw();                                  // in the GUI pass
//     touchButtons(press, {&ButBack, &ButInfo});       // presses the button that was tapped
#pragma once

#include <functional>
#include <initializer_list>
#include <span>

#include "frame/draw.h"
#include "frame/sound.h"
#include "frame/touch.h"

struct Button {
    Area area;                                   // design units; an empty one is never hit
    const platform::Texture* picture = nullptr;  // drawn at the area's corner, in its own size
    std::function<void()> action{};
    const platform::SoundClip* sound = &SoundF::AudSelect;  // null: silent
    bool back = false;                                      // the back key does the same
    bool shown = true;
    bool pressed = false;
    ControlF::Target target{};

    void draw(Pulse highlight = {}) const;
    void press();  // sound and action, as if it were tapped
};

// Presses the first of these buttons that was tapped. Returns false if none was.
bool touchButtons(const ControlF::Press& press, std::span<Button* const> buttons);
inline bool touchButtons(const ControlF::Press& press, std::initializer_list<Button*> buttons) {
    return touchButtons(press, std::span(buttons.begin(), buttons.size()));
}

void drawButtons(std::initializer_list<const Button*> buttons);
