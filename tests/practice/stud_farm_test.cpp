// Foals of the practice world: their pedigrees and their abilities come from their parents.
#include "families/stud_farm.h"

#include <gtest/gtest.h>

#include <set>

#include "pedigrees.h"
#include "practice/examples.h"
#include "rivals.h"

namespace practice {
namespace {

using namespace PubF;

// The members are built in the order written, so the world comes first and the farm before the
// horses taken from it. The sire and dam are copies and stay readable after the farm has given the
// horses away.
struct StudFarm : testing::Test {
    World world{{}, exampleTime};
    Player& player = veteranPlayer(world, "Breeder");
    Farm& farm = player.kept<Farm>();
    const Horse sire = farm.horses[0].horse, dam = farm.horses[1].horse;

    // The request holds just the given fields and none from the row's example.
    Fields askFor(const char* code, std::map<std::string, std::string, std::less<>> fields) {
        return ask(*rowOf(code), {world, player, std::move(fields)});
    }
    // Empty when granted, else the reason.
    std::string mate() {
        // A granted mating adds the foal at the end of the player's stable, where the tests pick
        // it up.
        const Fields answer = askFor("C04", {{"sire", CStr(sire.id)}, {"dam", CStr(dam.id)}, {"name", "Spring Tide"}});
        return answer.at(0).empty() ? "" : answer.at(1);
    }
    // Its fields count from 1.
    Fields pedigreeOf(const Horse& horse) {
        // A pedigree is looked up by the horse's pedigree value, while the requests for mating and
        // for parting with a horse take its id.
        const Fields answer = askFor("B12", {{"horse", CStr(horse.pedigree)}, {"second", "0"}});
        return {answer.begin() + 1, answer.end()};
    }
};

TEST_F(StudFarm, AFoalHasItsParentsPedigreesEvenWhenTheyAreGone) {
    // Read before the mating, as the parents are gone by the time the foal is compared.
    const Fields ofSire = pedigreeOf(sire), ofDam = pedigreeOf(dam);
    EXPECT_EQ(ofSire.at(2), sire.father);
    EXPECT_EQ(ofSire.at(17), sire.mother);
    ASSERT_EQ(mate(), "");
    EXPECT_EQ(pedigreeOf(sire), ofSire);
    for (const Horse& parent : {sire, dam}) askFor("B14", {{"horse", CStr(parent.id)}});

    const Fields ofFoal = pedigreeOf(player.stable.back());
    EXPECT_EQ(ofFoal.at(2), sire.name);
    EXPECT_EQ(ofFoal.at(17), dam.name);
    // Where the horse, its parents, its grandparents and so on stand in a parent's own pedigree: 1
    // is the horse, 2 its father and 17 its mother. The foal has the sire's line from 2 on and the
    // dam's from 17 on. For i = 2, fields 4 and 19 of the foal must equal field 17 of the sire and
    // of the dam.
    const std::size_t inParents[] = {1, 2, 17, 3, 4, 18, 19, 5, 6, 7, 8, 20, 21, 22, 23};
    for (const std::size_t run : {0u, 31u, 62u}) {
        // Each of the three runs has 31 values. In the run of names the first entry is left out,
        // because the parents' names have been compared above.
        for (std::size_t i = run == 0; i < std::size(inParents); ++i) {
            EXPECT_EQ(ofFoal.at(run + 2 + i), ofSire.at(run + inParents[i])) << run + i;
            EXPECT_EQ(ofFoal.at(run + 17 + i), ofDam.at(run + inParents[i])) << run + i;
        }
    }
}

TEST_F(StudFarm, NoAncestorHasTheNameOfAHorseThatRacesToday) {
    std::set<std::string> running;
    for (const Owner& rival : rivals())
        for (const Horse& horse : rival.stable) running.insert(horse.name);
    for (const FarmHorse& one : farm.horses) {
        const Fields names = pedigreeOf(one.horse);
        // Field 1 is the horse itself, so the thirty ancestors are fields 2 to 31.
        for (std::size_t i = 2; i < 32; ++i) EXPECT_EQ(running.count(names.at(i)), 0u) << names.at(i);
    }
}

// Players keep horses whose blood lines match well. If the lines changed, such a match would suddenly be lost.
TEST_F(StudFarm, TheBloodLinesOfAncestorsNeverChange) {
    // Only the parents' names are set, so the whole record must follow from them.
    Horse horse;
    horse.father = "Inkwell Prince";
    horse.mother = "Velvet Lady";
    const Fields record = getData2(pedigreeRecord(world, descentOf(world, horse)), gSep);
    std::string lines;
    // This record counts from 0, so the second run of 31 values is 31 to 61 here, not 32 to 62 as
    // in pedigreeOf.
    for (std::size_t i = 31; i < 62; ++i) lines += record.at(i) + ' ';
    EXPECT_EQ(lines, "7 7 6 37 6 11 37 26 6 45 11 2 37 11 26 39 47 47 37 47 30 37 24 47 17 30 3 37 46 24 20 ");
}

TEST_F(StudFarm, NoRecoveryHorseIsSpentOnAFullBar) {
    const std::size_t horses = farm.horses.size();
    Example example{world, player};
    // The example fills in the request, and only the horse is then replaced by one whose bar is
    // full.
    rowOf("B15")->example(example);
    example.set("horse", dam.id);
    EXPECT_EQ(ask(*rowOf("B15"), example).at(0), "E");
    EXPECT_EQ(farm.horses.size(), horses);
}

TEST_F(StudFarm, AMareHasFiveFoalsThatResembleTheirParents) {
    for (int born = 1; born < 5; ++born) {
        player.stable.clear();
        ASSERT_EQ(mate(), "");
        const Horse foal = player.stable.back();
        // Pointers to members let one check serve four traits. Each may come from either parent,
        // independently of the others.
        for (const auto trait : {&Horse::coat, &Horse::distance, &Horse::turf, &Horse::dirt})
            EXPECT_TRUE(foal.*trait == sire.*trait || foal.*trait == dam.*trait);
        EXPECT_GE(foal.grade, std::min(sire.grade, dam.grade));
        // Right after a foal the same pair is refused until U10 has been asked for both.
        EXPECT_EQ(mate(), "4");
        const std::int64_t diamonds = player.diamonds;
        for (const Horse& parent : {sire, dam}) askFor("U10", {{"horse", CStr(parent.id)}});
        // Each parent costs 100 diamonds. After the fourth round only one is still charged, and
        // the next mating fails for reason 6 instead of 4.
        EXPECT_EQ(diamonds - player.diamonds, born < 4 ? 200 : 100);
    }
    EXPECT_EQ(mate(), "6");
}

}  // namespace
}  // namespace practice
