/*
 * Plays a mating from the pedigree window through the choice of sire and dam to the foal's name
 * and birth. Answers handed to receive() begin with an empty field, or with "E" for a refusal. The
 * Mating helpers depend on their order: settle() fills the list, begin() opens the choice, one
 * confirm() takes the sire, the next takes the dam and asks for pedigrees with B12, and
 * confirmName() sends C04. Results are read from the game's global variables and the messages
 * shown.
 */
#include <algorithm>

#include "breeding/farm_fixture.h"
#include "platform/gui_reading.h"
#include "world/breeding_lines.h"

namespace {

// A pedigree in which each name and ability is the number of its field, counted from 1. The blood lines are numbered
// from 1, too, and begin with the horse's own.
std::string pedigree(int number) {
    std::string record = fieldList(number);
    for (int field = 2; field <= 93; ++field) record += fieldList(field >= 32 && field <= 62 ? field - 31 : field);
    return record;
}

// Numbers the tree like a binary heap: a step to the father doubles the place, a step to the
// mother doubles it and adds one. From place 1, "FM" leads to 2 and then 5.
std::size_t placeOf(std::string_view path) {
    std::size_t place = Name;
    for (const char step : path) place = 2 * place + (step == 'M');
    return place;
}

using Pedigrees = Farm;

TEST_F(Pedigrees, EveryAncestorStandsInItsPlace) {
    Start_BreedInfo(fromRanch, 7, "Comet", 0, "");
    EXPECT_EQ(sent("B12", {}), client() + "7 0 ");
    receive("B12", fieldList("", 1) + pedigree(7));
    const Pedigree tree = pedigreeOnShow();
    EXPECT_EQ(std::tie(tree[Name].name, tree[Name].Son_ID, tree[Name].Ability), std::tuple("Comet", 1, "63"));
    // The record lists the father's whole side, generation by generation, before the mother's.
    // Fields 2 to 16 are his, so the mother starts at 17. "FMF" is the third of the four in fields
    // 5 to 8, which gives 7.
    for (const auto& [path, field] : {std::pair{"F", 2},
                                      {"FM", 4},
                                      {"FMF", 7},
                                      {"FFFF", 9},
                                      {"FMMM", 16},
                                      {"M", 17},
                                      {"MF", 18},
                                      {"MMF", 22},
                                      {"MFMM", 27},
                                      {"MMMM", 31}}) {
        const Ancestor& one = tree[placeOf(path)];
        EXPECT_EQ(std::tie(one.name, one.Son_ID, one.Ability), std::tuple(CStr(field), field, CStr(field + 62)))
            << path;
    }
}

TEST_F(Pedigrees, OnlyUnknownPedigreesAreRequested) {
    const auto asked = [](int scene, int first, int second) {
        CloseAllSystemProcess();
        Start_BreedInfo(scene, first, "Sire", second, "Dam");
        return gNetProcessStart ? sent("B12", {}).substr(client().size()) : "";
    };
    EXPECT_EQ(asked(fromMating, 1, 2), "1 2 ");
    receive("B12", fieldList("E", 1));
    EXPECT_FALSE(gShowBreedInfo);
    // The stated count is far larger than the two records that follow, so reading has to stop
    // where the answer ends.
    receive("B12", fieldList("", 2'000'000'000) + pedigree(1) + pedigree(2));
    EXPECT_EQ(gPedigrees.rows(), 2);
    const Pedigree foal = pedigreeOnShow();
    // Each parent's own record moves down a generation: the foal's "FM" is the sire's "M", field
    // 17, and "MFMF" is the dam's "FMF", field 7.
    for (const auto& [path, name] : {std::pair{"F", "Sire"}, {"M", "Dam"}, {"FM", "17"}, {"MF", "2"}, {"MFMF", "7"}})
        EXPECT_EQ(foal[placeOf(path)].name, name) << path;

    // Pedigrees 1 and 2 outlast the reset, so a request names the unknown horse alone, in front,
    // with 0 in the second place.
    SettingF::Reset_Variable();
    EXPECT_EQ(asked(fromMating, 1, 3), "3 0 ");
    EXPECT_EQ(asked(fromMating, 4, 2), "4 0 ");
    receive("B12", fieldList("", 0));
    EXPECT_TRUE(gShowBreedInfo);
    EXPECT_EQ(pedigreeOnShow()[placeOf("FF")].name, "");

    gBreedInfo_InputName = true;  // left open when the game was sent back to the login
    EXPECT_EQ(asked(fromStable, 2, 0), "");
    EXPECT_TRUE(gShowBreedInfo);
    EXPECT_FALSE(gBreedInfo_InputName);
}

TEST_F(Pedigrees, AnUnknownBloodLineCountsAsNone) {
    Start_BreedInfo(fromFarm, 7, "Comet", 0, "");
    std::string record = fieldList(7);
    for (int field = 2; field <= 31; ++field) record += fieldList("");
    receive("B12", fieldList("", 1) + record + fieldList(52, 53, -1));
    EXPECT_EQ(pedigreeOnShow()[Name].Son_ID, 52);
    EXPECT_EQ(pedigreeOnShow()[Father].Son_ID, 0);
}

TEST(PedigreeMarks, ShowGoodMatchesAndBloodLines) {
    ComHorseF::LoadBreedSeed();
    Pedigree tree;
    const auto marked = [&](auto marks) {
        std::vector<std::size_t> places;
        for (std::size_t place = Father; place < tree.size(); ++place)
            if (marks(tree, place)) places.push_back(place);
        return places;
    };
    using Places = std::vector<std::size_t>;
    EXPECT_EQ(marked(marksGoodMatch), (Places{Father}));
    EXPECT_EQ(marked(marksNewBlood), (Places{8}));

    for (Ancestor& one : tree) one.Son_ID = 14;  // line 4 is a good match for it
    tree[Father].Son_ID = 4;
    tree[placeOf("MM")].Son_ID = 1;  // lines 40 and 44 are good matches for it, line 4 is not
    EXPECT_EQ(marked(marksGoodMatch), (Places{Father, Mother, 15, 31}));

    std::size_t place = 8;
    for (const int line : {2, 6, 10, 15, 5, 18, 23, 27}) tree[place++].Son_ID = line;  // 2 and 5 have the same blood
    EXPECT_EQ(marked(marksNewBlood), (Places{8, 9, 10, 11, 13, 14, 15}));
}

struct Mating : Farm {
    static void begin() { tap(840, 170); }
    // Waits before it taps, since a tap too soon after the last one is ignored. Returns the name
    // of the request that the tap sent, or an empty text.
    static std::string confirm() {
        step(6, 100);
        return tapAndCatch(590, 540);
    }
    static std::string confirmName(const std::string& name) {
        gBreedInputHorseName = name;
        return tapAndCatch(670, 278);
    }
    // Looks for the name whose middle lies within 20 of the highlight's, taking a row as 60 high.
    // A highlight less than 59 high is cut off by the edge of the list and counts as out of sight.
    static std::string litHorse() {
        using platform::gui::Shown;
        platform::gui::reading = true;
        step(2);
        const std::vector<Shown> shown = platform::gui::onShow();
        const auto light = std::ranges::find(shown, "RH_bar_selected_light", &Shown::text);
        for (const Shown& one : shown) {
            const bool lit = light != shown.end() && light->area.height >= 59 &&
                             std::abs(one.area.y + one.area.height / 2 - light->area.y - 30) < 20;
            if (lit && one.text.starts_with("Horse ")) return one.text;
        }
        return "none in sight";
    }
    // Chooses horses 3 and 5 as parents, and goes on up to the box for the foal's name.
    static void choosePair() {
        // The fourth number counts a mare's matings. With five, mare 4 is not offered, so
        // confirming without a tap takes mare 5.
        settle({{1}, {2, stallion, 100}, {3, stallion, 100}, {4, mare, 100, 5}, {5, mare, 100, 2}});
        begin();
        tapRow(2);
        confirm();
        ASSERT_EQ(confirm(), "B12");
        receive("B12", fieldList("", 2) + pedigree(1003) + pedigree(1005));
        step(2);
        tap(840, 150);
        step(6, 100);
    }
};

TEST_F(Mating, NeedsAPairThatIsReady) {
    settle({{1, stallion, 100}, {2, mare, 99}});
    begin();
    EXPECT_TRUE(told("Breed_AtLeastFMHorse"));

    // Readiness 100 lets mare 3 past begin(), but her five matings keep her out of the choice of
    // dams. The leftover number 2 must not step in for her, so no request goes out.
    settle({{3, mare, 100, 5}});
    gBorn_Mother_ID = 2;  // of an earlier mating
    begin();
    confirm();
    EXPECT_EQ(confirm(), "");
    EXPECT_TRUE(told("Breed_AtLeastFMHorse"));
    EXPECT_EQ(gBornMode, theDam);
    visitAgain();
    EXPECT_EQ(gBornMode, nobody);
}

TEST_F(Mating, TheLastSireStaysChosenWhenOtherHorsesHaveLeft) {
    settle({{1}, {2, stallion, 100}, {3, stallion, 100}, {4, stallion, 100}, {5, mare, 100}});
    const auto chosenWithout = [](int leaving) {
        tap(720, 540);
        DeleteBornHorseList(gBHO_ID.rowOf(leaving), true);
        begin();
        return gBorn_Father_ID;
    };
    begin();
    tapRow(2);
    // The sire is remembered by his number and not by his row. When 3 himself leaves, the first
    // stallion in the list takes over.
    EXPECT_EQ(chosenWithout(1), 3);
    EXPECT_EQ(chosenWithout(3), 2);
}

TEST_F(Mating, TheChosenHorseIsHighlightedAndInSight) {
    for (int id = 11; id <= 29; ++id) settle({{id, stallion, 100}});
    settle({{5, mare, 100}});
    begin();
    tapRow(2);
    ASSERT_EQ(gBorn_Father_ID, 12);
    tap(180, 110);  // by name
    tap(180, 110);  // and the other way round
    EXPECT_EQ(litHorse(), "Horse 12");
    tap(720, 540);
    begin();
    EXPECT_EQ(litHorse(), "Horse 12");
    EXPECT_EQ(gBorn_Father_ID, 12);
}

TEST_F(Mating, ADoubleTapOnTheSireChoosesNoDam) {
    settle({{1, stallion, 100}, {2, mare, 100}});
    begin();
    confirm();
    // Two steps of 100 are fewer than the six that confirm() waits, so this tap still belongs to
    // the sire and must not take the dam.
    step(2, 100);
    tapAtOnce(590, 540);
    EXPECT_EQ(gBornMode, theDam);
    EXPECT_EQ(confirm(), "B12");
}

TEST_F(Mating, TheNameIsCheckedInThePlayersLanguage) {
    choosePair();
    struct Case {
        int language;
        std::string name, complaint;
    };
    const std::string english = "Ranch_EnglishHorseNameInvalid", chinese = "Ranch_ChineseHorseNameInvalid";
    // Language 2 wants 4 to 20 plain characters. For languages 1 and 3 the cases mark the limits 2
    // and 4, counted in characters and not in bytes: the refused "馬" has three bytes in UTF-8.
    // Language 5 takes even an empty name.
    for (const Case& one : {Case{2, "Abc", english},
                            {2, "Abcd", ""},
                            {2, std::string(20, 'a'), ""},
                            {2, std::string(21, 'a'), english},
                            {2, "Läufer", english},
                            {2, "A \"B\"", "InputCode_Invalid"},
                            {1, "馬", chinese},
                            {1, "駿馬", ""},
                            {3, "一二三四", ""},
                            {3, "一二三四五", chinese},
                            {5, "", ""}}) {
        gLang = one.language;
        EXPECT_EQ(confirmName(one.name), one.complaint.empty() ? "C04" : "") << one.name;
        EXPECT_TRUE(one.complaint.empty() || told(one.complaint)) << one.name;
    }
}

TEST_F(Mating, ThePedigreeClosesWhenThePlayerIsCalledToARace) {
    choosePair();
    dismissPopUps();
    step(3);
    EXPECT_FALSE(gShowBreedInfo);
}

TEST_F(Mating, AFoalIsBornOnce) {
    choosePair();
    EXPECT_EQ(gBreedInfo_FromName + gBreedInfo_FromName2, "Horse 3Horse 5");
    confirmName("Spring Tide");
    EXPECT_EQ(sent("C04"), signedBy() + "5 3 5 Spring Tide ");

    // The refusal brings the sire's real readiness, 80, which is taken over. The answer without a
    // foal must then change nothing, and the name box stays open for another try.
    receive("C04", fieldList("E", 4, 80));
    EXPECT_TRUE(told("Breed_FatherNot100"));
    EXPECT_TRUE(receive("C04", fieldList("", 4, 0)));  // no foal in it
    EXPECT_EQ(std::tuple(readiness(3), readiness(5), gStable.rows()), std::tuple(80, 100, 0));
    EXPECT_TRUE(gBreedInfo_InputName);

    receive("C04", fieldList("", 4, 900, "Spring Tide"));
    EXPECT_TRUE(told("Breed_BornFinish"));
    EXPECT_FALSE(gShowBreedInfo);
    // Both parents are used up, but only the dam's count of matings rises, from 2 to 3. Stallion 2
    // took no part and keeps his 100.
    EXPECT_EQ(std::tuple(readiness(2), readiness(3), readiness(5)), std::tuple(100, 0, 0));
    EXPECT_EQ(std::tuple(gBHO_Recover[3], gBHO_Recover[5], gHorse), std::tuple(0, 3, 4));

    tap(840, 520);  // nothing under the card takes a tap
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    // The foal's screen belongs to 900 and has to end with it, even though a second foal, 901, is
    // still in the stable.
    gHORID[gStable.append()] = 901;
    visitAgain();
    EXPECT_EQ(gBreedScreen, foalScreen);
    MainScrF::DeleteHorseInfo(gHORID.rowOf(900));
    step();
    EXPECT_EQ(gBreedScreen, listScreen);
}

}  // namespace
