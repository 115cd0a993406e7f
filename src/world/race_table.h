// The races that the game and its servers have built in: four race lists of 60 races each. Every four-hour meeting runs
// one list.
#pragma once

namespace RaceF {

struct Names {
    const char* english = "";
    const char* chinese = "";
    const char* simplified = "";

    const char* in(int language) const;  // Japanese and every other language read the English names
};

struct Race {
    int seconds = 0;  // from the next race's start to that of the race after it
    Names name;
    int distance = 0;  // metres
    int course = 0;    // a Land
    Names racecourse;
    const char* country = "";
    int grade = 0;  // 8 grade one, 7 grade two, 6 grade three
    bool international = false;
    int actionPoints = 0;  // that an entry costs
    int fee = 0;           // in coins; the winner gets ten times as much, the second twice, the third as much
    int series = 0;
    const char* condition = "";
    int weight = 0;  // 0: worked out from the horse's record
};

Race builtInRace(int group, int number);  // list 1 to 4, race 1 to 60; else an empty one

}  // namespace RaceF
