#include "training/run.h"

namespace MainScrF {
namespace {

struct TrainingRun : Panel {
    void Draw() override {}
    bool Touch(const ControlF::Press&) override { return false; }
};

}  // namespace

std::unique_ptr<Panel> makeTrainingRun(HorseView&) {
    return std::make_unique<TrainingRun>();
}

}  // namespace MainScrF
