// "BuyHorse", where horses are recruited for the ranch: one or ten for diamonds, or one for watching an advert.
#pragma once

#include "frame/scenes.h"

namespace BuyHorseF {

std::unique_ptr<SceneScript> makeScene();
void forgetBuying();

}  // namespace BuyHorseF
