// The box of the profile in which the player chooses cap, jacket and sleeves on a turning shirt, and buys them.
#pragma once

#include <array>

#include "frame/album.h"
#include "frame/message_box.h"
#include "world/silks.h"

namespace UserInfoF {

class ShirtEditor {
  public:
    ShirtEditor();  // begins with what the player wears

    void Draw_Cloth();
    void touch(const ControlF::Press& press, MsgBoxF::Question& question);

  private:
    // One part of the shirt. Until the player taps one of its arrows, the part looks as he wears it. It is not made
    // from its number, because the server may have other silks with that number.
    struct Choice {
        PubF::ShirtPart PubF::ShirtDesign::*part;
        int number;  // of the preset
        int top;
        const char* icon;
        std::array<bool, 2> held{};  // whether its left and right arrow are held down
    };

    bool step(Choice& choice, int by);  // false at the end of the presets
    void UpdateUserShirtTexture();
    void repeatHeldArrow(const ControlF::Press& press);
    void PrepareSendShirt() const;

    PubF::ShirtDesign shown = PubF::playersShirt();
    Choice cap, body, sleeves;
    PubF::SilksStudio studio;
    Button ButClothConfirm, ButClothBack;
    float lHoldButtonInterval = 0, lHoldButtonSec = 0;  // milliseconds
    Album album;
};

}  // namespace UserInfoF
