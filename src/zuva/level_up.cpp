/*
 * Shows the panel for a newly opened level and hands the player back to the map. Building the
 * panel plays its sound. Each Draw() then moves two animations on by gTimeElapsed, so their speed
 * does not depend on the frame rate, and paints the old and new level numbers. A touch on the
 * close button runs close(), which moves the selection to the new level and switches the screen.
 * The map belongs to the caller and must outlive the panel.
 */
#include "zuva/level_up.h"

#include "frame/number_fonts.h"
#include "world/account.h"
#include "world/race_kind.h"
#include "world/tutorial.h"
#include "zuva/hub.h"

namespace ZuvaMainF {
namespace {

using namespace DrawF;
using namespace PubF;

struct LevelUp : Panel {
    // Members are initialised before this body runs, so AudLevelUp is already loaded here although
    // it is declared further down.
    explicit LevelUp(LevelMap& map) : map(map) { SoundF::SoundPlay(0, AudLevelUp, SoundF::gSoundVolume + 0.4f); }

    void Draw() override;
    void Touch(const ControlF::Press& press) override { touchButtons(press, {&ButLevelUpClose}); }
    void close();

    LevelMap& map;
    platform::SoundClip AudLevelUp = platform::loadSound("LevelUp");
    Album album;
    // The button's action keeps `this`, so the panel must stay at one address while the button can
    // be pressed. makeLevelUp() creates it on the heap for good.
    Button ButLevelUpClose{kLevelUpClose, nullptr, [this] { close(); }, &SoundF::AudSelect, true};

    int lZuvaMainLevelUpNo = 1;
    float lZuvaMainLevelUpInterval = 0;
    float lLevelUp_LightAngle = 0;
};

void LevelUp::Draw() {
    lZuvaMainLevelUpInterval += gTimeElapsed;
    if (lZuvaMainLevelUpInterval >= 200) {
        // Subtracting keeps the surplus time. A frame moves on by one picture at most: after 450
        // the picture changes once, and the remaining 250 changes it again in the next frame.
        lZuvaMainLevelUpInterval -= 200;
        // The pictures are numbered from 1, so 4 leads to 5, and 5 leads back to 1.
        lZuvaMainLevelUpNo = lZuvaMainLevelUpNo % 5 + 1;
    }
    lLevelUp_LightAngle += 0.12f * gTimeElapsed;
    if (lLevelUp_LightAngle >= 360) lLevelUp_LightAngle = 10;

    Draw_Dark_BG();
    DrawSimpleTexture(album["LEV_level_up_box_bg"], 267, 110);
    DrawSimpleTexture(album["LEV_level_up_box_" + CStr(lZuvaMainLevelUpNo)], 277, 196);
    lLevelUp_LightAngle = DrawTextureRotate(album["LEV_level_up_light"], 569, 299, lLevelUp_LightAngle);
    for (const int left : {328, 509}) DrawSimpleTexture(album["LEV_level_up_spot"], left, 241);
    // A player at level 1 has no earlier level to show.
    if (gUserZuvaLevel > 1) DrawZuvaRaceNo(335, 245, gUserZuvaLevel - 1, false);
    DrawZuvaRaceNo(516, 245, gUserZuvaLevel, false);
}

void LevelUp::close() {
    // Only a player at the `won` lesson moves on. Any other state of the tutorial stays as it is.
    if (gNewUser == lesson::won) gNewUser = lesson::finish;
    // GetStartLevel() gets no level as an argument, so the selection is stored before the call.
    gSelectZuvaLevel = gUserZuvaLevel;
    map.GetStartLevel();
    gZuvaMainScreen = mapScreen;
}

}  // namespace

std::unique_ptr<Panel> makeLevelUp(LevelMap& map) {
    return std::make_unique<LevelUp>(map);
}

}  // namespace ZuvaMainF
