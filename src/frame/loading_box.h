// From one scene to the next, and the way back. The box covers the change with a small animation.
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
std::string getLastScene();      // the scene below this one; empty at the bottom

// On the way back to the login scene. The screen still runs, but has no player: it opens nothing and asks no server.
bool playerHasLeft();

// To a scene that keeps its lists for a while: with `fetch` the request goes first, and its reply leads there.
void fetchAndGo(std::string_view scene, std::string_view request, bool fetch);

void DrawLoadingBox(float lTimeElapsed);

}  // namespace LoadingBoxF

// Whoever keeps lists for the player drops them when the player leaves; the table of all stands in app/.
namespace SettingF {

inline std::span<void (*const)()> forgetPlayer;
void Reset_Variable();

}  // namespace SettingF
