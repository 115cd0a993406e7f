// The ranch, where drawn, won and given horses wait until their owner has a use for them.
#pragma once

#include <string>
#include <vector>

#include "request.h"

namespace practice {

// A horse on the ranch. All its other values are made up from its id, which is also its number in the pedigree book.
struct RanchHorse {
    enum Type { racehorse, mare, stallion };

    std::int64_t id = 0;
    std::string name;
    int grade = 0, gradePercent = 0;
    int type = racehorse;
    int coat = 1;
    int distance = 1600;  // its best distance
    int bonus = 0;        // 1: a gift of the game, which the player may not give away
    int transferred = 0;
    std::int64_t coinChampionship = 0;  // the only meeting in which it may run, 0: it may run in all

    Horse horse() const;  // as it would come to the stable, with its parents
    int mixValue() const;

    template <class Notes>
    void keep(Notes& notes) {
        notes("id", id);
        notes("name", name);
        notes("grade", grade);
        notes("grade_percent", gradePercent);
        notes("type", type);
        notes("coat", coat);
        notes("distance", distance);
        notes("bonus", bonus);
        notes("transferred", transferred);
        notes("coin_championship", coinChampionship);
    }
};

struct Ranch {
    static constexpr const char* name = "ranch";
    std::vector<RanchHorse> horses;
    std::vector<RanchHorse> arrivals;  // new horses, until the player fetches them and has room

    RanchHorse* find(std::int64_t id);
    void remove(std::int64_t id);

    template <class Notes>
    void keep(Notes& notes) {
        notes("horse", horses);
        notes("arrival", arrivals);
    }
};

RanchHorse newRanchHorse(World& world, int grade);  // name, type and coat by chance
RanchHorse newRanchHorse(World& world, int grade, Dice& dice);
std::string toldName(const Request& request, const std::string& name);  // in the language of the request, ready to send
int freeRanchPlaces(const Player& player);
// The number of arrivals for which the ranch has room. The others are not counted, so that they do not keep the player
// from entering races.
int newHorses(const Player& player);
// The refusal for a new horse in the stable, because of the request's "name" or because the stable is full. Empty: the
// horse may come.
std::string refuseStabling(const Request& request, bool needsNoBox = false);
std::string stylesOf(const Horse& horse);  // a digit for each running style that it can run, its own first

}  // namespace practice
