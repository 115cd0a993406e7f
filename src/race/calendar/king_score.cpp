#include "race/calendar/king_score.h"

#include "frame/loading_box.h"

namespace KingScoreF {

void Start_KingScore() {
    LoadingBoxF::tellNotOpenYet();
}

void Draw_KingScore(float) {}

}  // namespace KingScoreF
