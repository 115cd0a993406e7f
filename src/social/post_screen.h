// What the mailbox and the gifts have in common: the background, the back button, and the look of their rows.
#pragma once

#include "frame/button.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/scenes.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "world/race_reminder.h"
#include "world/top_bar.h"

// A scene that derives from this draws its background first, because Draw_BG covers the whole
// screen, and then its rows, one rowHeight apart.
struct PostScreen : SceneScript {
    static constexpr int rowHeight = 87;

    PostScreen() { SoundF::Prepare_AudioChannel(); }
    // A scene that overrides this must make the same call, or the race reminder is not checked
    // while it is open.
    void Update() override { RunReadyF::Check_RunReady(); }

    void Draw_BG() const {
        DrawF::DrawSimpleTexture(TexPT_BG, 0, 0);
        PubF::Draw_TopBar(fromZuva ? PubF::zuvaBar : PubF::raceBar);
        DrawF::DrawSimpleTexture(PubF::TexPT_bar_bottom, 0, 572);
    }
    void drawBar(int number, int top, bool pressed = false) const {
        DrawF::DrawButtonDown(TexML_ContentBar, 0, top, pressed);
        DrawF::DrawTextScroll(PubF::CStr(number), {5, top + 18, 34, 50}, {21, 1}, Align::centre, DrawF::white,
                              Fit::cut);
    }
    static void drawEmpty(std::string_view words, int top) {
        DrawF::DrawSimpleTexture(PubF::TexBR_heading_w253, 307, top);
        DrawF::DrawText(words, {307, top, 253, 46}, Align::centre, DrawF::white, 1.1f);
    }

    // Read once, when the scene is made. A derived constructor can rely on it, because base
    // members are built first.
    const bool fromZuva = LoadingBoxF::getLastScene() == "ZuvaMain";
    // Loaded with the scene, so a change of gBGNo shows at the next visit.
    platform::Texture TexPT_BG = platform::Picture::load("PT_bg" + PubF::CStr(PubF::gBGNo));
    platform::Texture TexML_ContentBar = platform::Picture::load("ML_ContentBar");
    // Goes back one scene, whichever that was.
    Button ButBack{PubF::gLButton1, &PubF::TexPT_backButton2, [] { LoadingBoxF::BackScene(1); }, &SoundF::AudClose,
                   true};
};
