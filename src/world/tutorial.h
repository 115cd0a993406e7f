// The tutorial's steps, as PubF::gNewUser counts them. The server does not know them: a player who leaves the game
// during the tutorial has ended it.
#pragma once

namespace PubF::lesson {

enum {
    welcome = 1,  // on the map, and on arriving at the ranch
    getHorses,
    moveHorses,
    inStable,
    firstGallop,
    trained,
    pickLevel,  // on the map again
    startLevel,
    readCard,
    ride,
    won,
    lost,  // leads back to pickLevel
    finish,
    farewell,
};

}  // namespace PubF::lesson
