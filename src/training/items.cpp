#include "training/items.h"

#include "frame/loading_box.h"
#include "stable/horse_view.h"

namespace MainScrF {
namespace {

struct ItemPanel : Panel {
    explicit ItemPanel(HorseView& view) : view(view) {}

    void Draw() override {
        view.gSelectHorseInfo = detailPanel;
        LoadingBoxF::tellNotOpenYet();
    }
    bool Touch(const ControlF::Press&) override { return false; }

    HorseView& view;
};

}  // namespace

std::unique_ptr<Panel> makeItemPanel(HorseView& view) {
    return std::make_unique<ItemPanel>(view);
}

void drawItemCell(const Cell&, int, std::function<void(int row)>) {}

void PrepareItemUpgrade(int) {
    LoadingBoxF::tellNotOpenYet();
}

}  // namespace MainScrF
