// The gifts that wait for the player, and the box for an invitation code: "Gift".
#pragma once

#include <memory>

class SceneScript;

namespace GiftF {

void openGifts();
void forgetGifts();  // at a logout

std::unique_ptr<SceneScript> makeScene();

}  // namespace GiftF
