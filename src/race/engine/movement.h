// One runner's part of a tick: every 8 ticks it decides, in every tick it moves.
#pragma once

namespace MainF {
void getHorsePosition(int horse);
}
