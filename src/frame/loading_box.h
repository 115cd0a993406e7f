// Leads from one scene to the next, and back. Meanwhile a box with a small animation covers the screen.
#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace LoadingBoxF {

inline std::vector<std::string> gLoadingSceneArr;  // from "LoginScr" to the scene on show
inline bool gShowLoadingBox = false;

void GoScene(std::string_view lScene);
void BackScene(int lBackLevel);  // 0: to the login scene
std::string getLastScene();      // where the way back leads; empty for the login scene

// True while the game returns to the login scene. The old screen still runs, but has no player any more, so it must not
// open another scene or send a request.
bool playerHasLeft();

// Opens a scene that keeps its lists for a while. With `fetch`, the lists are requested first, and the parser of the
// reply opens the scene.
void fetchAndGo(std::string_view scene, std::string_view request, bool fetch);

void DrawLoadingBox(float lTimeElapsed);

}  // namespace LoadingBoxF

// The functions that clear the player's lists when he leaves. Their table is in app/game.cpp.
namespace SettingF {

inline std::span<void (*const)()> forgetPlayer;
void Reset_Variable();

}  // namespace SettingF
