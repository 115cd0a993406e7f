#include "zuva/championship_panels.h"

#include "frame/loading_box.h"

namespace ZuvaMainF {

void ReadyZuvaOnlineChamp() {
    gZuvaMainScreen = mapScreen;
    LoadingBoxF::tellNotOpenYet();
}

std::unique_ptr<Panel> makeChampionshipBox() {
    ReadyZuvaOnlineChamp();
    return nullptr;
}

std::unique_ptr<Panel> makeOnlineOffer(MsgBoxF::Question&) {
    return makeChampionshipBox();
}

std::unique_ptr<Panel> makeOnlineChampionshipBox() {
    return makeChampionshipBox();
}

}  // namespace ZuvaMainF
