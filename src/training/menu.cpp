#include "training/menu.h"

#include "frame/loading_box.h"
#include "stable/horse_view.h"

namespace MainScrF {
namespace {

struct TrainingMenu : Panel {
    explicit TrainingMenu(HorseView& view) : view(view) {}

    void Draw() override {
        view.gSelectHorseInfo = detailPanel;
        LoadingBoxF::tellNotOpenYet();
    }
    bool Touch(const ControlF::Press&) override { return false; }

    HorseView& view;
};

}  // namespace

std::unique_ptr<Panel> makeTrainingMenu(HorseView& view) {
    return std::make_unique<TrainingMenu>(view);
}

Area gallopButton() {
    return {};
}

}  // namespace MainScrF
