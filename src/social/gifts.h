// The scene "Gift": the gifts that wait for the player, and the box for an invitation code.
#pragma once

#include <memory>

class SceneScript;

namespace GiftF {

inline int gGiftScreen = 0;  // 0: the list. An accepted invitation code leads back to it

void openGifts();
void forgetGifts();  // at a logout

std::unique_ptr<SceneScript> makeScene();

}  // namespace GiftF
