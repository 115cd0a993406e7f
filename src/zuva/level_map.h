// The map of the hub: ten levels a page on a ring, and the arrows to the other pages.
#pragma once

#include "frame/album.h"
#include "frame/button.h"
#include "frame/textures.h"

namespace ZuvaMainF {

class LevelMap {
  public:
    static constexpr int kSpots = 10;
    static Area spot(int place);  // 1 to 10, clockwise from the top left

    LevelMap();
    LevelMap(const LevelMap&) = delete;

    void GetStartLevel();  // turns to the page of the selected level
    void Draw_BG();
    void Draw_RaceList();
    bool Touch(const ControlF::Press& press);  // true: the tap was meant for the map

  private:
    void Draw_RaceButton(int level, int place);
    void open(int level);

    int lStartLevel = 1;  // the first level of the page on show
    int lZuvaMainBGNo = 2;
    float lZuvaMainBGInterval = 0;

    PubF::Textures<8> TexZVM_menu_bg;
    platform::Texture TexZVM_arrow_L = platform::Picture::load("ZVM_arrow_L");
    platform::Texture TexZVM_arrow_R = platform::Picture::load("ZVM_arrow_R");
    Album album;

    Button ButPrevRaceNo{{8, 480, 69, 69}, &TexZVM_arrow_L, [this] { lStartLevel -= kSpots; }, &SoundF::AudClick};
    Button ButNextRaceNo{{795, 480, 69, 69}, &TexZVM_arrow_R, [this] { lStartLevel += kSpots; }, &SoundF::AudClick};
    Slots<Button, kSpots + 1> ButRaceNo;
};

}  // namespace ZuvaMainF
