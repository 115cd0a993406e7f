#include "training/advice.h"

#include "frame/loading_box.h"
#include "stable/stable.h"

namespace MainScrF {
namespace {

struct Closed : Panel {
    void Draw() override {
        gMainScreen = noScreen;
        LoadingBoxF::tellNotOpenYet();
    }
    bool Touch(const ControlF::Press&) override { return false; }
};

}  // namespace

std::string TrainerTips(int, bool) {
    return {};
}

void drawAdviceCell(const Cell& cell, std::function<void(int row)>) {
    drawGround(Tone::blue, cell.area);
}

std::unique_ptr<Panel> makeAdviceBox() {
    return std::make_unique<Closed>();
}

std::unique_ptr<Panel> makeTrainingHelp() {
    return std::make_unique<Closed>();
}

}  // namespace MainScrF
