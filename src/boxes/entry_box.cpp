/*
 * Draws a box with one line to fill in and hands the edited text back through the caller's string.
 * Both drawing methods share the position of the slide; touches on the two buttons are left to the
 * caller.
 */
#include "boxes/entry_box.h"

#include "frame/textures.h"

using namespace PubF;

EntryBox::EntryBox(std::function<void()> confirm, std::function<void()> close)
    : ButYes{{630, 237, 78, 53}, nullptr, std::move(confirm)},
      ButClose{{676, 48, 80, 80}, nullptr, std::move(close), &SoundF::AudClose} {}

void EntryBox::draw(const std::string& title, const std::string& label, std::string& text, int width, int mostUnits) {
    drawLine(title, label, text, width, mostUnits);
    // The picture moves with the box, while the touch area of ButYes is fixed. With the box at
    // 234, 82 the two meet: 234 + 396 = 630 and 82 + 155 = 237.
    DrawF::DrawButtonDown(TexPT_btn_yes, int(place.x) + 396, int(place.y) + 155, ButYes.pressed);
}

void EntryBox::drawLine(const std::string& title, const std::string& label, std::string& text, int width,
                        int mostUnits) {
    DrawF::Draw_Dark_BG();
    // The last position goes in and the new one is kept for the next frame; again() empties it to
    // restart the slide.
    place = DrawF::DrawTextureMoveIn(TexBX_box2, 234, 82, From::top, place);
    const int x = int(place.x);
    const int y = int(place.y);
    DrawF::DrawText(title, {x, y, 492, 50});
    DrawF::DrawSimpleTexture(TexBX_input_bar, x + 8, y + 82);
    DrawF::DrawText(label, {x + 22, y + 82, 156, 52});
    const auto kind = secret ? platform::gui::Field::password : platform::gui::Field::text;
    text = DrawF::InputText(text, {x + 190, y + 82, width, 52}, {.maxLength = mostUnits, .font = 1.1f, .kind = kind});
}
