#include "app/game.h"

int main() {
    if (!platform::openApp({}, game::steps())) return 1;
    platform::runApp();
    platform::closeApp();
    return 0;
}
