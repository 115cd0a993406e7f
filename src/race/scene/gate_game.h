// The game at the gate: two arrows run to and fro, and the nearer to each other the rider stops them, the sooner the
// horse is away.
#pragma once

#include "frame/button.h"

namespace MainF {

class GateGame {
  public:
    GateGame();  // may draw two of the race's seeded numbers

    void Draw_GateControl(bool stopped);
    void Draw_GatePer() const;
    void Draw_CountDown() const;
    bool touch(const ControlF::Press& press);  // true: the rider has stopped the arrows

    struct Marker {
        float flag;  // 1 to 300
        bool up;
        void move(int upwards, int downwards);  // in half a second
    };
    Marker lGateStarting{1, true}, lGateControl{300, false};
    void ControlGateStop() const;

  private:
    void moveMarkers();

    float lGateColor = 0;  // grows to 1 in a second; then the arrows appear

    using Picture = platform::Picture;
    platform::Texture TexGS_inGameMenu_ReadyStartBG = Picture::load("GS_inGameMenu_ReadyStartBG");
    platform::Texture TexGS_ReadyStart_upMark = Picture::load("GS_ReadyStart_upMark");
    platform::Texture TexGS_ReadyStart_downMark = Picture::load("GS_ReadyStart_downMark");
    platform::Texture TexGS_tag_gate = Picture::load("GS_tag_gate");
    platform::Texture TexZV_btn_stop = Picture::load("ZV_btn_stop");
    platform::Texture TexRA_btn_light_1 = Picture::load("RA_btn_light_1");
    Slots<platform::Texture, 5> Texcountdown{nullptr, Picture::load("countdown_go"), Picture::load("countdown_1"),
                                             Picture::load("countdown_2"), Picture::load("countdown_3")};

    Button ButGateStop{{700, 350, 195, 195}, &TexZV_btn_stop, [this] { ControlGateStop(); }, &SoundF::AudClick};
};

}  // namespace MainF
