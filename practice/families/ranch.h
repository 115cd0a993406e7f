// The ranch, where drawn, won and given horses wait until their owner has a use for them.
#pragma once

#include <string>
#include <vector>

#include "request.h"

namespace practice {

// All that is not kept here follows from the id, which is also its number in the pedigree book.
struct RanchHorse {
    enum Type { racehorse, mare, stallion };

    std::int64_t id = 0;
    std::string name;
    int grade = 0, gradePercent = 0;
    int type = racehorse;
    int coat = 1;
    int distance = 1600;  // its best
    int bonus = 0;        // 1: a present of the house, which may not be given away
    int transferred = 0;
    std::int64_t coinChampionship = 0;  // the one meeting in which it may run

    Horse horse() const;  // as it would enter the stable, with its sire and dam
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
    std::vector<RanchHorse> arrivals;  // wait to be collected, and for room: presents and prizes go here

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
std::string toldName(const Request& request, const std::string& name);  // in the asker's language, ready to send
int freeRanchPlaces(const Player& player);
int newHorses(const Player& player);  // the arrivals for which there is room; the others hold up nobody's races
std::string refuseStabling(const Request& request,
                           bool needsNoBox = false);  // of a horse with that "name"; empty: it is welcome
std::string stylesOf(const Horse& horse);             // a digit for each that it can run, its own first

}  // namespace practice
