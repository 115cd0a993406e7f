#include "horse.h"

#include "frame/constants.h"
#include "frame/text_helpers.h"
#include "frame/utf8_hex.h"

namespace practice {
namespace {

struct RecordWriter {
    std::string record;

    void operator()(const char*, const std::string& text) { record += PubF::gStrToUTF8(text) + PubF::gSep; }
    void operator()(const char*, std::int64_t number) { record += PubF::CStr(number) + PubF::gSep; }
};

}  // namespace

std::string Horse::record() {
    RecordWriter writer;
    keep(writer);
    return writer.record;
}

Horse newcomer(int which, std::int64_t id, PubF::DateTime now) {
    Horse horse;
    horse.id = id;
    horse.pedigree = id;
    horse.born = PubF::DateToStr(now - std::chrono::days(365 * 3));
    horse.weight = 1080;
    horse.bestWeightFrom = 1050;
    horse.bestWeightTo = 1150;
    horse.stamina = horse.baseStamina = 10;
    horse.turf = 3;
    horse.rain = 2;
    switch (which) {
        case 0:
            horse.name = "Morning Post";
            horse.father = "Stormvane";
            horse.mother = "Letterbox Lady";
            horse.period = "130";
            horse.rating = 62;
            horse.starting = 74;
            horse.control = 55;
            horse.cornering = 60;
            horse.breeding = 40;
            horse.baseMaxSpeed = 952;
            horse.baseMinSpeed = 702;
            horse.topSpeed = "253330";
            horse.distance = 1200;
            horse.minDistance = 1000;
            horse.maxDistance = 1400;
            horse.style = "168405399";
            horse.baseStyle = "684053";
            horse.places = "~1~2~3~";
            horse.goodTurf = "112";
            horse.goodStyles = "1";
            horse.dirt = 2;
            horse.coat = 3;
            horse.mane = 2;
            horse.grade = 2;
            horse.gradePercent = 40;
            break;
        case 1:
            horse.name = "Quiet Harbour";
            horse.father = "Tidemark Boy";
            horse.mother = "Still Water";
            horse.sex = "F";
            horse.period = "240";
            horse.rating = 58;
            horse.starting = 60;
            horse.control = 72;
            horse.cornering = 66;
            horse.breeding = 70;
            horse.baseMaxSpeed = 940;
            horse.baseMinSpeed = 690;
            horse.topSpeed = "263420";
            horse.distance = 1600;
            horse.minDistance = 1400;
            horse.maxDistance = 1800;
            horse.style = "248406099";
            horse.baseStyle = "484060";
            horse.places = "~4~5~6~";
            horse.goodTurf = "116";
            horse.goodStyles = "2";
            horse.dirt = 1;
            horse.coat = 7;
            horse.mane = 3;
            horse.grade = 3;
            horse.gradePercent = 10;
            break;
        default:
            horse.name = "Late Extra";
            horse.father = "Dune Scholar";
            horse.mother = "Evening Edition";
            horse.period = "350";
            horse.rating = 55;
            horse.starting = 48;
            horse.control = 64;
            horse.cornering = 70;
            horse.breeding = 45;
            horse.baseMaxSpeed = 936;
            horse.baseMinSpeed = 686;
            horse.topSpeed = "273610";
            horse.distance = 2000;
            horse.minDistance = 1800;
            horse.maxDistance = 2400;
            horse.style = "408407299";
            horse.baseStyle = "084072";
            horse.places = "~10~11~12~";
            horse.goodDirt = "318";
            horse.goodStyles = "4";
            horse.dirt = 3;
            horse.coat = 1;
            horse.mane = 1;
            horse.grade = 2;
            horse.gradePercent = 80;
            break;
    }
    // Young horses have something to learn: training leads up to the base values.
    horse.maxSpeed = horse.baseMaxSpeed - 9;
    horse.minSpeed = horse.baseMinSpeed - 8;
    return horse;
}

}  // namespace practice
