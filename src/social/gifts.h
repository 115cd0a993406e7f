// The gifts that wait for the player, and the box for an invitation code: "Gift".
#pragma once

#include <memory>

class SceneScript;

namespace GiftF {

inline int gGiftScreen = 0;  // an invitation code that is taken leads back to 0, the list

void openGifts();
void forgetGifts();  // at a logout

std::unique_ptr<SceneScript> makeScene();

}  // namespace GiftF
