#include "race/calendar/coin_championship.h"

#include "frame/loading_box.h"

namespace CoinChampF {

void openCoinChampionship() {
    LoadingBoxF::fetchAndGo("CoinChamp", "K01", gCCS_UpdateTime < platform::now());
}

}  // namespace CoinChampF
