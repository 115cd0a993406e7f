#include "frame/button.h"

#include "frame/popups.h"

void Button::draw(float milliseconds, int highlight, int channel) const {
    if (!shown || !picture) return;
    DrawF::DrawButtonDown(*picture, int(area.x), int(area.y), pressed, false, milliseconds, highlight, channel);
}

void Button::press() {
    if (sound) SoundF::effect(*sound);
    if (action) action();
}

bool touchButtons(const ControlF::Press& press, std::initializer_list<Button*> buttons) {
    for (Button* button : buttons)
        button->pressed = button->shown && ControlF::isMouseDown(PubF::ARect(button->area), press.held);
    for (Button* button : buttons) {
        if (!button->shown) continue;
        const bool tapped = ControlF::isMouseUp(PubF::ARect(button->area), press.tapped);
        if (!tapped && !(button->back && PubF::PressEscapeKey())) continue;
        button->press();
        return true;
    }
    return false;
}
