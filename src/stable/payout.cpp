#include "stable/payout.h"

#include "frame/button.h"
#include "race/card/open_card.h"
#include "stable/stable.h"

namespace MainScrF {
namespace {

struct Payout : Panel {
    void Draw() override {}
    bool Touch(const ControlF::Press& press) override {
        return touchButtons(press, {&ButBetResultRaceStart, &ButBetResultClose});
    }

    Button ButBetResultRaceStart{
        {649, 89, 124, 44}, nullptr, [] { RaceCardF::openRaceCard(gBetRaceCount, gBetRaceNo); }};
    Button ButBetResultClose{{732, 40, 60, 50}, nullptr, [] { gMainScreen = noScreen; }, &SoundF::AudClose, true};
};

}  // namespace

std::unique_ptr<Panel> makePayout() {
    return std::make_unique<Payout>();
}

}  // namespace MainScrF
