// What the practice servers know of a player. What only one family needs is kept elsewhere: see shelf.h.
#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "horse.h"
#include "shelf.h"

namespace practice {

// What everybody can see of a player or a rival.
struct Owner {
    std::int64_t id = 0;
    std::string name;
    int vip = 0;

    // For body, sleeves and cap each: the number of the preset, the style and three colours.
    std::array<int, 15> shirt{1, 22, 20, 5, 0, 1, 2, 5, 20, 0, 1, 0, 20, 0, 0};

    int races = 0, winsInternational = 0, winsG1 = 0, winsG2 = 0, winsG3 = 0;
    int firsts = 0, seconds = 0, thirds = 0, fourths = 0, unplaced = 0;
    int cupsInternational = 0, cupsG1 = 0, cupsG2 = 0, cupsG3 = 0;  // different races won
    std::string seriesWon;                                          // one digit for each series
    std::array<std::string, 4> racesWon;  // for each race list; two digits a race, all sixty make a full win
    std::array<int, 4> fullWins{};
    int topTrainer = 0, topHorse = 0;  // titles
    std::array<int, 15> topCups{};     // how often he has won each competition, 1 to 15

    std::vector<Horse> stable;

    std::array<int, 12> silks() const {  // the shirt without the presets' numbers
        std::array<int, 12> silks{};
        for (std::size_t i = 0; i < silks.size(); ++i) silks[i] = shirt[i / 4 * 5 + 1 + i % 4];
        return silks;
    }
    Horse* horse(std::int64_t horseId) {
        for (Horse& one : stable)
            if (one.id == horseId) return &one;
        return nullptr;
    }
};

struct Player : Owner {
    std::string password;   // issued by the server; the game logs in with it
    std::string loginCode;  // of the latest login
    std::string inviteCode;
    std::string socialId;
    std::string newOnDevice;  // the device that made the account, until its login has worked
    int passwordSet = 0;

    std::int64_t coins = 3000;
    std::int64_t diamonds = 100;
    std::array<int, 5> foods{2, 5, 5, 5, 5};  // how many he has of the foods 1, 15, 16, 17 and 18
    std::array<int, 4> items{5, 5, 5, 5};
    int jockeyTickets = 3;
    int specialPoints = 0;

    std::int64_t actionMeeting = 0;  // when the action points are full again, 0: they are full
    int actionRace = 0;

    std::string heartsFull;  // this and the next are dates in server time
    std::string nextTenLevels;
    int zuvaLevel = 1;
    std::string zuvaStars;  // one character for each level

    std::string lastGift;  // day of the latest daily gift
    int giftDay = 0;       // 1 to 7
    int giftIsNews = 0;    // 1 until the game has shown the gift

    // The latest request with a transaction number and its answer: when the answer got lost, the game sends the
    // request again and must not pay twice.
    std::string lastRequest;
    std::string lastAnswer;

    Shelf shelf;
    template <class Thing>
    Thing& kept() const {
        return shelf.kept<Thing>();
    }

    template <class Notes>
    void keep(Notes& notes) {
        notes("id", id);
        notes("password", password);
        notes("login_code", loginCode);
        notes("name", name);
        notes("invite_code", inviteCode);
        notes("social_id", socialId);
        notes("new_on_device", newOnDevice);
        notes("password_set", passwordSet);
        notes("vip", vip);
        notes("coins", coins);
        notes("diamonds", diamonds);
        notes("foods", foods);
        notes("items", items);
        notes("jockey_tickets", jockeyTickets);
        notes("special_points", specialPoints);
        notes("action_meeting", actionMeeting);
        notes("action_race", actionRace);
        notes("hearts_full", heartsFull);
        notes("next_ten_levels", nextTenLevels);
        notes("zuva_level", zuvaLevel);
        notes("zuva_stars", zuvaStars);
        notes("last_gift", lastGift);
        notes("gift_day", giftDay);
        notes("gift_is_news", giftIsNews);
        notes("shirt", shirt);
        notes("races", races);
        notes("wins_international", winsInternational);
        notes("wins_g1", winsG1);
        notes("wins_g2", winsG2);
        notes("wins_g3", winsG3);
        notes("firsts", firsts);
        notes("seconds", seconds);
        notes("thirds", thirds);
        notes("fourths", fourths);
        notes("unplaced", unplaced);
        notes("cups_international", cupsInternational);
        notes("cups_g1", cupsG1);
        notes("cups_g2", cupsG2);
        notes("cups_g3", cupsG3);
        notes("series_won", seriesWon);
        notes("races_won_1", racesWon[0]);
        notes("races_won_2", racesWon[1]);
        notes("races_won_3", racesWon[2]);
        notes("races_won_4", racesWon[3]);
        notes("full_wins", fullWins);
        notes("top_trainer", topTrainer);
        notes("top_horse", topHorse);
        notes("top_cups", topCups);
        notes("horse", stable);
        notes("kept", shelf);
        notes("last_request", lastRequest);
        notes("last_answer", lastAnswer);
    }
};

}  // namespace practice
