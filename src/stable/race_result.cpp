#include "stable/race_result.h"

#include "account/adverts.h"
#include "frame/button.h"
#include "race/calendar/series.h"
#include "race/card/open_card.h"
#include "stable/stable.h"
#include "world/account.h"
#include "world/race_calendar.h"

namespace MainScrF {
namespace {

int series() {
    return RaceF::gRaceSeries[gResult_Group][gResult_RacNo];
}

void close() {
    gMainScreen = noScreen;
    if (PubF::gNewUser == 0) AdvViewF::Start_AdvView(AdvViewF::forGift);
}

struct RaceResult : Panel {
    void Draw() override {}
    bool Touch(const ControlF::Press& press) override {
        ButRaceSeries.shown = series() > 0;
        return touchButtons(press, {&ButRaceSeries, &ButRaceStart, &ButResultClose});
    }

    Button ButRaceSeries{{407, 88, 42, 42}, nullptr, [] { RaceSeriesF::Start_Series(series()); }};
    Button ButRaceStart{{328, 521, 220, 48}, nullptr, [] { RaceCardF::openRaceCard(gResult_RacCount, gResult_RacNo); }};
    Button ButResultClose{{825, 45, 52, 45}, nullptr, close, &SoundF::AudClose, true};
};

}  // namespace

std::unique_ptr<Panel> makeRaceResult() {
    return std::make_unique<RaceResult>();
}

}  // namespace MainScrF
