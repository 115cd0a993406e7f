#include "pedigrees.h"

#include <algorithm>

#include "frame/utf8_hex.h"
#include "request.h"
#include "rivals.h"
#include "world/breeding_lines.h"

namespace practice {
namespace {

using namespace ComHorseF;

struct Book {
    static constexpr const char* name = "pedigrees";
    std::vector<Descent> pages;

    const Descent* find(std::int64_t number) const {
        const auto found = std::ranges::find(pages, number, &Descent::number);
        return found == pages.end() ? nullptr : &*found;
    }
    template <class Notes>
    void keep(Notes& notes) {
        notes("horse", pages);
    }
};

// The number of the blood line that this sire has founded; 0: he founded none.
int foundedBy(const std::string& name) {
    if (gBSD_Name[1].empty()) LoadBreedSeed();
    for (int line = 1; line <= gNoofBreedSeed; ++line)
        if (gBSD_Name[line] == name) return line;
    return 0;
}

int lineOf(const std::string& name) {
    const int founded = foundedBy(name);
    return founded ? founded : Dice(name).between(1, gNoofBreedSeed);
}

// The signs that the pedigree shows for what a horse is good at. There is room for five, each with a code of two
// characters.
std::string factorsOf(const Horse& horse) {
    const std::pair<char, bool> signs[] = {
        {'1', horse.grade >= 5},
        {'3', horse.styleNumber() == 1},
        {'4', horse.styleNumber() == 4},
        {'5', horse.distance >= 2000},
        {'6', horse.turf >= 3},
        {'7', horse.dirt >= 3},
        {'8', horse.rain >= 3},
        {'9', horse.period.starts_with('1')},
        {'A', horse.period.starts_with('3')},
        {'B', horse.starting >= 90},
        {'C', horse.control >= 90},
        {'D', horse.cornering >= 90},
    };
    std::string factors;
    for (const auto& [code, has] : signs)
        if (has && factors.size() < 10) factors += {code, '1'};
    return factors;
}

std::string someFactors(Dice& dice) {
    std::string codes = "123456789ABCD", factors;
    dice.shuffle(codes);
    for (const char* opposites : {"34", "9A"}) codes.erase(codes.find_last_of(opposites), 1);
    for (const char code : codes.substr(0, std::size_t(dice.between(0, 3)))) factors += {code, '1'};
    return factors;
}

// Makes up the parents of a forebear. If he founded a line, his father is the head of his blood line, unless he is the
// head himself.
Descent forebear(const std::string& name, int line) {
    Dice dice(name, line);
    const int head = gBSD_Blood_BSD_ID[foundedBy(name)];
    Descent horse;
    horse.line = line;
    horse.father = head != 0 && head != line ? gBSD_Name[head] : horseName(dice.below(2000));
    horse.mother = horseName(dice.below(2000));
    horse.factors = someFactors(dice);
    return horse;
}

Descent sireOf(const Book& book, const Descent& horse) {
    if (const Descent* sire = book.find(horse.sire)) return *sire;
    const int founded = foundedBy(horse.father);
    return forebear(horse.father, founded ? founded : horse.line);
}

Descent damOf(const Book& book, const Descent& horse) {
    if (const Descent* dam = book.find(horse.dam)) return *dam;
    return forebear(horse.mother, lineOf(horse.mother));
}

// About half of the made-up forebears have the name of a horse that races today. Their blood lines follow from that
// name, so it must not change. Only the player reads another name.
std::string forebearsName(const std::string& name, const Descent& horse) {
    const auto racesToday = [&](const Owner& rival) {
        return std::ranges::count(rival.stable, name, &Horse::name) > 0;
    };
    if (horse.number != 0 || std::ranges::none_of(rivals(), racesToday)) return name;
    return horseName(firstOldName + Dice(name).below(firstOwnName));
}

}  // namespace

Descent descentOf(World& world, const Horse& horse) {
    Descent descent{horse.pedigree, 0, 0, horse.father, horse.mother, lineOf(horse.father), {}};
    if (const Descent* written = world.kept<Book>().find(horse.pedigree)) descent = *written;
    descent.factors = factorsOf(horse);  // training may have changed it since the book was written
    return descent;
}

// The parents are written down too, because they may leave the farm one day.
void writeDownFoal(World& world, const Horse& foal, const Horse& sire, const Horse& dam) {
    Book& book = world.kept<Book>();
    const Descent father = descentOf(world, sire), mother = descentOf(world, dam);
    for (const Descent& parent : {father, mother})
        if (!book.find(parent.number)) book.pages.push_back(parent);
    book.pages.push_back(
        {foal.pedigree, father.number, mother.number, sire.name, dam.name, father.line, factorsOf(foal)});
}

bool goodMatch(World& world, const Horse& sire, const Horse& dam) {
    const std::string line = '~' + PubF::CStr(descentOf(world, sire).line) + '~';
    Descent mare = descentOf(world, dam);
    for (int generation = 0; generation < 4; ++generation, mare = damOf(world.kept<Book>(), mare))
        if (gBSD_GoodMatch[mare.line].find(line) != std::string::npos) return true;
    return false;
}

// The sire's side, generation by generation, and then the dam's.
std::string pedigreeRecord(World& world, const Descent& horse) {
    const Book& book = world.kept<Book>();
    FieldList names, lines, factors;
    names.add(horse.number);
    lines.add(horse.line);
    factors.add(horse.factors);
    using Named = std::pair<std::string, Descent>;
    for (const Named& parent : {Named{horse.father, sireOf(book, horse)}, Named{horse.mother, damOf(book, horse)}}) {
        std::vector<Named> side{parent};
        for (std::size_t next = 0; next < 15; ++next) {
            const auto [name, one] = side[next];
            names.add(PubF::gStrToUTF8(forebearsName(name, one)));
            lines.add(one.line);
            factors.add(one.factors);
            side.emplace_back(one.father, sireOf(book, one));
            side.emplace_back(one.mother, damOf(book, one));
        }
    }
    return names.list + lines.list + factors.list;
}

}  // namespace practice
