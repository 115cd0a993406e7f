// The events under way. They change every week. The families that sell or pay something ask here what the events
// promise.
#pragma once

#include <array>
#include <string>

#include "world.h"

namespace practice {

struct Events {
    PubF::DateTime begins, ends;  // the week
    bool horseDraw = false;       // a six-star horse is among those to be drawn
    std::string doubleItems;      // "~16~201~": food 16 and parts of item 1 come twice; empty: none
    std::string doublePrizes;     // "~10~20~": these races pay twice; empty: none

    struct Featured {  // the horse that the winner of this series gets
        int series = 0;
        std::string horse;
        int grade = 0;
    };
    std::array<Featured, 2> featured;
};
Events eventsAt(PubF::DateTime time);

}  // namespace practice
