/*
 * Dresses the loaded course for the weather, the display level and the race's distance. The scene
 * calls PrepareWeather, SetDisplayLevel and PrepareScenery once, in that order, before the first
 * frame. Most of the work is sharing: one object of a kind is looked up, made plain at display
 * level 1, and its materials are given to the rest. Objects are known by name alone, and sharing
 * renames them, so a later search under the old name no longer finds them.
 */
#include "race/scene/scenery.h"

#include <string>
#include <vector>

#include "frame/session.h"
#include "platform/scene.h"
#include "race/engine/race_state.h"
#include "race/scene/course_air.h"
#include "world/top_bar.h"

namespace MainF {
namespace {

using platform::Object;
using platform::Surface;

const std::string kBuildings = "PlayGround_HK_SaiTin_Building/";
const std::string kTrack = "PlayGround_HK_SaiTin_Track/";
const std::string kGround = "PlayGround_HK_SaiTin_OutsideGround/";

// One name, or a series with two digits after it.
struct Names {
    // Neither constructor is explicit, so a list can mix single names with series in braces.
    Names(const char* name) : all{name} {}
    // Both ends are included: {"GrassBar_", 1, 19} gives GrassBar_01 to GrassBar_19, and {"Box35",
    // 86, 88} gives Box3586 to Box3588.
    Names(const std::string& stem, int first, int last) {
        for (int number = first; number <= last; ++number)
            all.push_back(stem + (number < 10 ? "0" : "") + std::to_string(number));
    }
    std::vector<std::string> all;
};

// What display level 1 makes of an object's material slots.
using Plain = std::vector<Surface>;
// An empty list changes no slot, so asItIs keeps the object's look at display level 1 too.
const Plain asItIs, transparent{Surface::unlitTransparent};
// Covers the first slots, as many as asked for.
Plain unlit(int slots = 1) {
    return Plain(std::size_t(slots), Surface::unlit);
}

bool lowLevel() {
    return PubF::gDisplayLevel == 1;
}

// Slots beyond the end of the list keep their surface.
void shade(Object object, const Plain& surfaces) {
    for (std::size_t slot = 0; slot < surfaces.size(); ++slot) object.setSurface(int(slot), surfaces[slot]);
}

// The group is put before each name, so these are full paths, unlike the bare names that share
// looks for.
void remove(const std::string& group, const std::vector<Names>& list) {
    for (const Names& names : list)
        for (const std::string& name : names.all) Object::find(group + name).remove();
}

// Each one that is found gets a new name, so that the next search finds the next.
void SharedMaterialSameName(Object source, const std::string& name) {
    // The count keeps the new names apart, as _SM1, _SM2 and so on, and the loop ends when no
    // object of the old name is left.
    for (int count = 1; Object target = Object::find(name); ++count) {
        target.rename(name + "_SM" + std::to_string(count));
        target.shareMaterials(source);
    }
}

// All objects of a kind take the materials of one of them.
void share(const std::string& path, const Plain& plain, const std::vector<Names>& others = {}) {
    Object source = Object::find(path);
    // Without its source a kind is left as it is.
    if (!source) return;
    // Renamed before the search, so that the source is not found as one of its own followers. That
    // lets a list hold the source's own name, as those of Lugger_W_RA01 and Track_Land01 do, to
    // reach other objects called the same.
    source.rename(source.name() + "_Source");
    // Comes before the sharing, so that the others take over the plain surfaces and need no
    // shading of their own.
    if (lowLevel()) shade(source, plain);
    for (const Names& names : others)
        for (const std::string& name : names.all) SharedMaterialSameName(source, name);
}

void Prepare_BlackBoard() {
    const std::vector<Names> others{"BackBoard800",  "BackBoard1000", "BackBoard1200",
                                    "BackBoard1600", "BackBoard1800", "BackBoard1801"};
    // The boards keep their full materials or go altogether; level 1 has no plain form of them.
    if (!lowLevel()) return share(kBuildings + "BackBoard600", asItIs, others);
    remove(kBuildings, {"BackBoard600"});
    remove(kBuildings, others);
}

void Prepare_Tree() {
    // The trees hang under one parent, so removing it is enough and no names need be listed.
    if (lowLevel()) return Object::find("PlayGround_HK_SaiTin_Tree").remove();
    share("PlayGround_HK_SaiTin_Tree/BillboardTreeA01", asItIs,
          {{"BillboardTreeA", 2, 39},
           {"BillboardTreeB", 1, 35},
           {"BillboardTreeC", 1, 27},
           {"BillboardTreeD", 1, 34},
           {"BillboardTreeE", 1, 30},
           {"BillboardTreeF", 1, 24},
           {"BillboardTreeG", 1, 37}});
}

void Prepare_Building() {
    share(kBuildings + "BGTreeA001", transparent, {{"BGTreeA", 2, 6}, {"BGTreeB", 1, 28}, {"BGTreeC", 1, 3}});
    share(kBuildings + "Box07", unlit(2),
          {"Box11", "Box14", {"Box35", 86, 88}, "Box3603", "Box3604", "Box3607", "Box3612"});
    // The gaps in the Box36 series are 07 and 12, which have two slots and go with Box07 above.
    share(kBuildings + "Box08", unlit(), {{"Box35", 89, 99}, {"Box36", 5, 6}, {"Box36", 8, 11}, {"Box36", 13, 17}});
    share(kBuildings + "GrassBar_00", unlit(), {{"GrassBar_", 1, 19}});
    share(kBuildings + "GSLowLugger_01", transparent, {{"GSLowLugger_", 2, 20}});
    share(kBuildings + "LightTower00", unlit(),
          {{"LightTower", 1, 4},
           "no_point200MS",
           "no_point400MS",
           "no_point400MS01",
           "no_point1400MS",
           "Range_Grass200",
           "Range_Grass400",
           "Range_Grass600",
           "Range_Grass601",
           "Range_Grass800",
           "Range_Grass802",
           "Range_Grass1000",
           "Range_Grass1001",
           "Range_Grass1200",
           "Range_Grass1202",
           "Range_Grass1400",
           "Range_Grass1600"});
    // With no others to share with, this call and the next matter only at level 1, where they make
    // the object plain.
    share(kBuildings + "OutsideBdg_Brown", unlit(2));
    share(kBuildings + "OutsideBgd_White", unlit(2));
    share(kBuildings + "OutsideBoardA01", transparent,
          {{"OutsideBoardA", 2, 10}, {"RotateHighLugger", 1, 7}, {"SHighLugger", 1, 20}});
    // The SPBuilding series is split by surface: 01 to 13 and 36 to 39 turn solid at level 1,
    // while 14 to 35 and 40 keep see-through parts.
    share(kBuildings + "SPBuilding01", unlit(), {{"SPBuilding", 2, 13}, {"SPBuilding", 36, 39}});
    share(kBuildings + "SPBuilding14", transparent, {{"SPBuilding", 15, 35}, "SPBuilding40"});
    share(kBuildings + "Tower01", unlit(3), {"Tower04"});
    share(kBuildings + "Tower03", unlit(3));
    share(kBuildings + "TV05", unlit(2), {"TV06"});
    if (lowLevel()) {
        // Level 1 drops the spectators instead of simplifying them, so only the other branch
        // shares their materials.
        remove(kBuildings, {"GreenViewCounter01", {"GreenViewCounter", 6, 7}, {"Spectators_", 0, 47}});
        // SetDisplayLevel has removed this source, but it is there until the frame ends.
        share(kBuildings + "OutsideBdg_whiteplant1", unlit(), {"OutsideBdg_whiteplant2", "SPGrasswall01"});
    } else {
        share(kBuildings + "GreenViewCounter01", asItIs, {{"GreenViewCounter", 6, 7}});
        share(kBuildings + "Spectators_00", asItIs, {{"Spectators_", 1, 47}, "Spectators_53"});
    }
}

void Prepare_OutsideGround() {
    share(kGround + "OutSideGround01", unlit(), {{"OutSideGround", 5, 10}});
    share(kGround + "OutSideGround03", unlit(2), {"OutSideGround04"});
}

void Prepare_Lugger() {
    // These two rails lead from a chute across the mouth of a bend.
    Object::find(kTrack + "Lugger_W_Race1000").setVisible(RunV.gRacDistance == 1000);
    // The 1600 m race needs this rail as well as the 1800 m race. At other distances it is hidden
    // but not removed.
    Object::find(kTrack + "Lugger_W_Race1800").setVisible(RunV.gRacDistance == 1600 || RunV.gRacDistance == 1800);
    share(kTrack + "Lugger_W_RA01", unlit(),
          {"Lugger_W_RACorner", "Lugger_W_RA01", "Lugger_W_RB01", "Lugger_W_RC01", "Lugger_W_RD01", "Lugger_W_S01",
           "Lugger_W_Sand_01", "Lugger_WinPoint_Grass", "Lugger_WinPoint_Sand"});
    share(kTrack + "Track_Grass01", unlit(2), {{"Track_Grass", 2, 38}});
    share(kTrack + "Track_Grass_Rotat01", unlit(2), {{"Track_Grass_Rotat", 2, 14}});
    // The crossings have a third slot, which must stay see-through when the first two turn unlit.
    share(kTrack + "Track_Grass_Cross01", {Surface::unlit, Surface::unlit, Surface::unlitTransparent},
          {"Track_Grass_Cross02"});
    share(kTrack + "Track_Land01", unlit(2), {{"Track_Land", 1, 14}});
    share(kTrack + "Track_Land_Rotat01", unlit(2), {{"Track_Land_Rotat", 2, 20}});
}

// The objects of Happy Valley are looked up without a group path, and its four steps pass asItIs,
// so level 1 leaves their materials alone.
void Prepare_Lugger_HV() {
    share("Lugger_Corner_A", asItIs,
          {"Lugger_Corner_B",      "Lugger_Corner_C",    "Lugger_TurnA_01a",      "Lugger_TurnA_01b",
           "Lugger_TurnA_02a",     "Lugger_TurnA_02b",   "Lugger_TurnB01",        "Lugger_TurnB_02",
           "Lugger_TurnC01a",      "Lugger_TurnC01b",    "Lugger_TurnD01",        "Lugger_TurnE01",
           "Lugger_TurnF01a",      "Lugger_TurnF02a",    {"Lugger_W_Hill", 1, 8}, {"Lugger_W_S", 0, 7},
           {"Lugger_W_S", 13, 18}, "Lugger_W_Special01", "Temp_TurnF01b",         "Temp_TurnF02b"});
}

void Prepare_Tree_HV() {
    share("HVBGTree_03", asItIs, {{"HVBGTree_", 4, 9}, {"HVBGTreeA_", 1, 71}, "Object13"});
    share("HVBGTreeB_01", asItIs, {{"HVBGTreeB_", 6, 10}});
}

void Prepare_Lamp_HV() {
    share("lightpole_01", asItIs, {{"lightpole_", 2, 17}});
}

void Prepare_Land_HV() {
    share("GrassTrack01", asItIs, {{"GrassTrack", 2, 18}});
}

// Gives the path before the names of the finish objects. Any land other than the two of Sha Tin
// counts as Happy Valley.
std::string postOf(int land) {
    if (land == kShaTinTurf) return kTrack + "WinPointOBJ_share/";
    return land == kShaTinDirt ? "WinPointOBJ_share_Dirt/" : "HappyValley/";
}

// Handles what has no kind to share with, object by object, and takes away a few buildings.
void simplifyShaTin() {
    remove(kBuildings, {"Box3583", "WindowsHouse01", "OutsideBdg_whiteplant1", "OutsideBdg_whiteplant2"});
    Plain stand = unlit(5);
    // Of the stand's five slots the second alone is see-through.
    stand[1] = Surface::unlitTransparent;
    shade(Object::find(kBuildings + "BleachersStartPoint01"), stand);
    for (const std::string& path : {kBuildings + "Box09", kBuildings + "Object06", kBuildings + "TV07",
                                    kTrack + "Lugger_W_Race1000", kTrack + "Lugger_W_Race1800"})
        shade(Object::find(path), unlit());
    for (const std::string& path : {kBuildings + "Box10", kBuildings + "Box13", kBuildings + "Box3585",
                                    kBuildings + "Object05", kGround + "OutSideGround02"})
        shade(Object::find(path), unlit(2));
}

}  // namespace

void PrepareWeather() {
    // The near and far planes: at level 1 nothing beyond 1000 is drawn.
    if (lowLevel()) platform::mainCamera().setPlanes(0.3f, 1000);
    const int weather = RaceF::gRaceWeather;

    const bool floodlit = RunV.gRacLand == kHappyValley;
    // Figures cast shadows only in weather below 4, the same bound below which the rain is
    // switched off.
    if (!lowLevel() && weather < 4) platform::setFigureShadows(floodlit ? 0.27f : 0.36f, floodlit ? 2 : 1);

    Object rain = Object::find("Rain Particle");
    if (lowLevel() || weather < 4) {
        rain.setActive(false);
    } else if (weather <= 6) {
        // Weather 4 rains at a rate of 20, weather 5 and 6 at 80.
        rain.setEmissionRate(weather == 4 ? 20 : 80);
    }
    // Guards the tables below, which have six rows and are read at weather - 1.
    if (weather < 1 || weather > 6) return;

    struct Sun {
        float grey, intensity;
    };
    constexpr Sun shaTin[] = {{1, 1}, {1, 0.9f}, {1, 0.9f}, {0.8f, 0.8f}, {0.7f, 0.7f}, {0.7f, 0.7f}};
    constexpr Sun happyValley[] = {{1, 0.8f}, {1, 0.8f}, {1, 0.8f}, {0.8f, 0.8f}, {0.8f, 0.7f}, {0.8f, 0.7f}};
    // In weather 5, for example, row 4 gives Sha Tin a grey of 0.7 and an intensity of 0.7, and
    // Happy Valley 0.8 and 0.7. The ambient light is then 0.78.
    const Sun sun = (RunV.gRacLand == kShaTinTurf || RunV.gRacLand == kShaTinDirt ? shaTin : happyValley)[weather - 1];
    Object::find("Directional light").setLight({sun.grey, sun.grey, sun.grey}, sun.intensity);
    const float ambient = weather <= 4 ? 1 : 0.78f;
    platform::setAmbientLight({ambient, ambient, ambient});

    // From here on it is wet: the sunshine goes, and sky and haze are changed together for those
    // of the course. Weather 4 comes this far too, though its ambient light is still full.
    if (weather < 4) return;
    Object::find("Sunshine").setActive(false);
    const air::Air& wet = RunV.gRacLand == kHappyValley ? air::happyValleyWet : air::shaTinWet;
    Object::find("Sky").setPicture(0, platform::Picture::load(wet.sky, platform::Shelf::scene));
    platform::mainCamera().setHaze({wet.haze.r, wet.haze.g, wet.haze.b}, wet.halfAt);
}

// Only the first step depends on the display level; the finish is set up at every level. Happy
// Valley needs none of this.
void SetDisplayLevel() {
    if (RunV.gRacLand == kHappyValley) return;
    if (lowLevel()) simplifyShaTin();
    const std::string post = postOf(RunV.gRacLand);
    // Only the finish of this race is shown.
    remove(postOf(RunV.gRacLand == kShaTinTurf ? kShaTinDirt : kShaTinTurf), {"Range_Finish"});
    // Both finish objects need see-through surfaces at any level, so they are shaded here and not
    // in simplifyShaTin.
    shade(Object::find(post + "WinPointObj_A"), transparent);
    shade(Object::find(post + "WinPointOBJ_BFlower"), transparent);
}

// The two courses have different objects, so just one set of steps runs.
void PrepareScenery() {
    if (RunV.gRacLand == kHappyValley) {
        Prepare_Lugger_HV();
        Prepare_Tree_HV();
        Prepare_Lamp_HV();
        Prepare_Land_HV();
    } else {
        Prepare_BlackBoard();
        Prepare_Tree();
        Prepare_Building();
        Prepare_OutsideGround();
        Prepare_Lugger();
    }
}

// Uses the same path as SetDisplayLevel, which removes the other Sha Tin track's signs and leaves
// these. The scene keeps the result to show or hide them with the view.
Object findFinishSigns() {
    return Object::find(postOf(RunV.gRacLand) + "Range_Finish");
}

}  // namespace MainF
