#include "pedigrees.h"

#include <algorithm>

#include "frame/utf8_hex.h"
#include "request.h"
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

// The line that a sire has founded; 0 for all the others.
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

std::string someFactors(Dice& dice, int fewest) {
    std::string codes = "123456789ABCD", factors;
    dice.shuffle(codes);
    for (const char code : codes.substr(0, std::size_t(dice.between(fewest, 3)))) factors += {code, '1'};
    return factors;
}

// A founder is a son of the head of his blood line.
Descent forebear(const std::string& name, int line) {
    Dice dice(name, line);
    const int head = gBSD_Blood_BSD_ID[foundedBy(name)];
    Descent horse;
    horse.line = line;
    horse.father = head != 0 && head != line ? gBSD_Name[head] : horseName(dice.below(2000));
    horse.mother = horseName(dice.below(2000));
    horse.factors = someFactors(dice, 0);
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

}  // namespace

Descent descentOf(World& world, const Horse& horse) {
    if (const Descent* written = world.kept<Book>().find(horse.pedigree)) return *written;
    Dice dice("factors", horse.pedigree);
    return {horse.pedigree, 0, 0, horse.father, horse.mother, lineOf(horse.father), someFactors(dice, 1)};
}

// The parents too, who may leave the farm one day. The foal has the first factor of each.
void writeDownFoal(World& world, const Horse& foal, const Horse& sire, const Horse& dam) {
    Book& book = world.kept<Book>();
    const Descent father = descentOf(world, sire), mother = descentOf(world, dam);
    for (const Descent& parent : {father, mother})
        if (!book.find(parent.number)) book.pages.push_back(parent);
    std::string factors = father.factors.substr(0, 2);
    if (!mother.factors.starts_with(factors)) factors += mother.factors.substr(0, 2);
    book.pages.push_back({foal.pedigree, father.number, mother.number, sire.name, dam.name, father.line, factors});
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
            names.add(PubF::gStrToUTF8(name));
            lines.add(one.line);
            factors.add(one.factors);
            side.emplace_back(one.father, sireOf(book, one));
            side.emplace_back(one.mother, damOf(book, one));
        }
    }
    return names.list + lines.list + factors.list;
}

}  // namespace practice
