/*
 * Draws buttons, and turns a tap or the back key into at most one press per call.
 */
#include "frame/button.h"

#include "frame/popups.h"

void Button::draw(Pulse highlight) const {
    if (shown && picture) DrawF::DrawButtonDown(*picture, area.left(), area.top(), pressed, highlight);
}

void drawButtons(std::initializer_list<const Button*> buttons) {
    for (const Button* button : buttons) button->draw();
}

void Button::press() {
    if (sound) SoundF::effect(*sound);
    if (action) action();
}

bool touchButtons(const ControlF::Press& press, std::span<Button* const> buttons) {
    // This loop comes first because the next one returns at the first hit, and every button must
    // still get its new state. Hidden ones are released.
    for (Button* button : buttons)
        button->pressed =
            button->shown && ControlF::isMouseDown(PubF::ARect(button->area), button->target.meant(press).held);
    for (Button* button : buttons) {
        if (!button->shown) continue;
        const bool tapped = ControlF::isMouseUp(PubF::ARect(button->area), button->target.meant(press).tapped);
        if (!tapped && !(button->back && PubF::PressEscapeKey())) continue;
        button->press();
        // Where two buttons overlap, the earlier one in the list wins.
        return true;
    }
    return false;
}
