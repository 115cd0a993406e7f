#include "app/game.h"
#include "frame/scramble.h"

int main() {
    if (!PubF::keyTextsReadable() || !platform::openApp({}, game::steps())) return 1;
    platform::runApp();
    platform::closeApp();
    return 0;
}
