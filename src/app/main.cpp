#include "app/game.h"
#include "frame/build_config.h"
#include "frame/scramble.h"
#include "platform/store.h"

int main() {
    if (!PubF::keyTextsReadable()) return 1;
    LangF::warnOfUnknownSettings();
    if (!platform::lockDataFolder() || !platform::openApp({}, game::steps())) return 1;
    platform::runApp();
    platform::closeApp();
    return 0;
}
