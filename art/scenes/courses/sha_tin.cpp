// Sha Tin on a bright afternoon: the turf oval with its two chutes, the dirt track inside it, a park with a lake, the
// long stand, and beyond the back straight the river and the new town under its hills.
//
// In the scene the home straight runs along x with the post at 1000, and the stand lies towards +z. The race's
// cameras are up to 45 m away from the rail, always in the direction of the stand. On the far side of the course, that
// is over the infield. Nothing tall may stand in their way.
#include "art.h"
#include "race/scene/course_plan.h"
#include "scenes/courses/buildings.h"

namespace art::scenes {
namespace {

using glm::vec3;
using namespace fittings;

// Builds the Sha Tin model on flat ground, from two closed circuits, turf and dirt, and two
// straight chutes. Each is a curve that turns metres along the rail and metres outwards into a
// point in the scene, and almost everything is placed through them. Tests made from the same
// curves keep trees, rails and towers off the tracks and out of the cameras' way. Surfaces that
// overlap get slightly different heights so that one clearly covers the other. The steps draw
// random numbers from the same source, so adding a pick in one changes the look of those after it.
constexpr vec3 up(0, 1, 0);
constexpr vec3 turfTint(1.02f, 1, 0.9f), houseGreen(0.08f, 0.42f, 0.28f);

vec3 inScene(plan::Place place) {
    // The height passed on is 0, so the course has no rise or fall here. The small differences in
    // level come from the calls that build the surfaces.
    return plan::shaTinScene({place.x, 0, place.z});
}

// A lap begins with the home straight.
struct Circuit {
    // Lengths in the plan are in hundredths of a metre. The way goes home straight, far bend, back
    // straight, last bend, and along is used up on the way: with straights of 400 and bends of
    // 500, 1000 becomes 600, then 100, which is 100 m into the back straight. That is why the
    // tests cannot change places. The back straight counts down from the far centre, since it is
    // run in the opposite direction.
    explicit Circuit(const plan::Oval& oval)
        : straight((oval.farCentre.z - oval.lastCentre.z) / 100),
          bend(oval.halfRound / 100),
          post(straight - oval.runOut() / 100),
          way(2 * (straight + bend), true, [&](float along, float out) {
              const float ver = out * 100;
              if (along < straight) return inScene(oval.homeStraight(oval.lastCentre.z + along * 100, ver));
              if ((along -= straight) < bend) return inScene(oval.farBend(along * 100, ver));
              if ((along -= bend) < straight) return inScene(oval.backStraight(oval.farCentre.z - along * 100, ver));
              return inScene(oval.lastBend((along - straight) * 100, ver));
          }) {}

    // These must be declared before way, because members are initialised in this order and the
    // length of the way is made from them. The stretches in turn need way.
    float straight, bend, post;
    Way way;
    Stretch whole{way, 0, way.length};
    Stretch home{way, 0, straight}, farBend{way, straight, straight + bend};
    Stretch back{way, straight + bend, 2 * straight + bend}, lastBend{way, 2 * straight + bend, way.length};
};

// Holds the curves and the four objects that all parts are put into. The curves come first, since
// the methods only read them. The stages of build() share no shapes, but within a stage the order
// of filling and putting matters.
class ShaTin : Site {
  public:
    ShaTin() : Site("PlayGround_HK_SaiTin", air::shaTin, {44, 130, 0}) {}

    platform::Model build() {
        layTracks();
        putUpRails();
        layGrounds();
        lineTheTracks();
        buildStands();
        layOutPark();
        buildBackstretch();
        buildTown();
        return finish();
    }

  private:
    const Circuit turf{plan::turf}, dirt{plan::dirt};
    // The first 24 m are room behind the start, so the race begins at 24 and its finish would be
    // at 1024. lineTheTracks relies on this for the distance poles.
    const Way chute1000{574, false, [](float along, float out) {
                            return inScene(plan::turf.homeStraight((along - 24) * 100, out * 100));
                        }};
    // Counts down because the back straight is run the other way.
    const Way chute1800{420, false, [](float along, float out) {
                            return inScene(plan::turf.backStraight(147000 - along * 100, out * 100));
                        }};
    const int tracks = stage.object("PlayGround_HK_SaiTin_Track");
    const int grounds = stage.object("PlayGround_HK_SaiTin_OutsideGround");
    const int buildings = stage.object("PlayGround_HK_SaiTin_Building");
    const int trees = stage.object("PlayGround_HK_SaiTin_Tree");

    // True for points outside both chutes. The margin widens the band that each of them takes up,
    // beyond the inner and the outer rail alike.
    Where offChutes(float margin) const {
        return [=, this](vec3 point) {
            return !chute1000.covers(point, innerRail - margin, outerRail + margin) &&
                   !chute1800.covers(point, innerRail - margin, outerRail + margin);
        };
    }
    Where offLap(float margin) const {
        // Everything inside the turf circuit counts as on it, and so does the dirt track, because
        // the band begins at -1000.
        return [=, this](vec3 point) { return !turf.way.covers(point, -1000, outerRail + margin); };
    }
    static vec3 lawn(vec3 point, float) {
        // Two patterns of different size are laid over each other: one changes the brightness, the
        // other shifts the grass towards a warmer, drier colour.
        return vec3(0.98f + 0.07f * patchiness(point, 45, 3)) + vec3(0.1f, 0.03f, 0) * patchiness(point, 23, 4);
    }
    static Tint all(vec3 tint) {
        return [=](vec3, float) { return tint; };
    }
    void plantAny(vec3 foot, float height) {
        // The repeats are weights: three in eight are camphors and two in eight are banyans.
        const Tree mix[] = {banyan, camphor, banyan, camphor, camphor, flameTree, orchidTree, pine};
        plant(trees, {"BillboardTreeA", 1, 39}, mix[int(pick(0, 8))], foot, height * pick(0.75f, 1.25f));
    }
    void plantPalm(vec3 foot) { plant(trees, {"BillboardTreeB", 1, 35}, palm, foot, pick(8, 11)); }

    void layTracks() {
        auto surface = [&](const Series& names, std::string_view material, const Stretch& one, const Stretch& other,
                           float sunk) {
            Shape shape = made(material);
            // The material decides the rest: turf gets mown stripes and its tint, while sand is
            // left plain.
            const bool grass = material == "turf";
            for (const Stretch* stretch : {&one, &other})
                track(shape, *stretch, grass ? Mown::stripes : Mown::no, grass ? turfTint : vec3(1), sunk);
            put(tracks, names, shape, 550);
        };
        // Straights and bends lie on one level: the sky would show through a step between them.
        surface({"Track_Grass", 1, 38}, "turf", turf.home, turf.back, 0.01f);
        surface({"Track_Grass_Rotat", 1, 14}, "turf", turf.farBend, turf.lastBend, 0.01f);
        // The chutes are sunk 3 cm deeper than the circuit, so that the circuit's turf covers them
        // where they run into it.
        surface({"Track_Grass_Cross", 1, 2}, "turf", {chute1000, 0, chute1000.length}, {chute1800, 0, chute1800.length},
                0.04f);
        surface({"Track_Land", 1, 14}, "sand", dirt.home, dirt.back, 0.01f);
        surface({"Track_Land_Rotat", 1, 20}, "sand", dirt.farBend, dirt.lastBend, 0.01f);
    }

    void putUpRails() {
        Shape bars = made(), posts = made();
        rail(bars, posts, turf.whole, innerRail);
        // Opens the outer rail where a chute joins. The band ends 2 cm before the chute's own
        // outer rail, so the rail that lies along it stays whole.
        rail(bars, posts, turf.whole, outerRail, [&](vec3 point) {
            return !chute1000.covers(point, innerRail, outerRail - 0.02f) &&
                   !chute1800.covers(point, innerRail, outerRail - 0.02f);
        });
        for (float out : {innerRail, outerRail}) rail(bars, posts, dirt.whole, out);
        for (auto [chute, name] : {std::pair{&chute1000, "Lugger_W_Race1000"}, {&chute1800, "Lugger_W_Race1800"}}) {
            // Gives 478 for the 1000 m chute and 324 for the 1800 m one.
            const float mouth = chute->length - 96;  // from here on, the bend runs into it
            rail(bars, posts, {*chute, 0, chute->length}, outerRail);
            // The inner rail stops at the mouth. What would cross the track of the circuit is
            // built below as an object of its own.
            rail(bars, posts, {*chute, 0, mouth}, innerRail);
            Shape across = made();
            // Bars and posts go into the same shape, so that this piece of rail stays one object
            // under one name.
            rail(across, across, {*chute, mouth, chute->length - 6}, innerRail, anywhere, false);
            put(tracks, name, across);
        }
        put(tracks, "Lugger_W_RA01", bars, 350);
        put(tracks, "Lugger_W_S01", posts, 150, 95);

        winningPost(*this, stage.object("WinPointOBJ_share", tracks), turf.way, turf.post);
        winningPost(*this, stage.object("WinPointOBJ_share_Dirt"), dirt.way, dirt.post);
    }

    void layGrounds() {
        Shape grass = made("lawn"), paths = made("paving");
        // Lies between the turf and the dirt track. The bends get another strip further in, which
        // overlaps this one by half a metre and is 1 cm lower.
        ground(grass, turf.whole, 12, {{-14.5f, -0.07f}, {-1, -0.07f}}, lawn);
        for (const Stretch* bend : {&turf.farBend, &turf.lastBend})
            ground(grass, *bend, 12, {{-20, -0.08f}, {-14, -0.08f}}, lawn);
        // Starts under the dirt track's inner rail and fills everything inside it.
        infield(grass, dirt.way, -0.5f, -0.07f, lawn);
        // The rings grow wider with distance, as detail matters less there, and carry the ground
        // out to 2200 m beneath the river, woods and town.
        ground(
            grass, turf.whole, 20,
            {{29.5f, -0.09f}, {60, -0.09f}, {110, -0.09f}, {220, -0.09f}, {450, -0.09f}, {900, -0.09f}, {2200, -0.09f}},
            lawn);
        put(grounds, "OutSideGround01", grass);

        // The paving in front of the stand lies 5 cm above the lawn. The road round the rest of
        // the course is 1 cm lower, and keeps 4 m away from the chutes.
        ground(paths, {turf.way, 40, turf.straight + 40}, 20, {{38, -0.04f}, {60, -0.04f}}, all({1.05f, 0.98f, 0.92f}));
        ground(paths, {turf.way, turf.straight + 40, turf.way.length}, 12, {{37, -0.05f}, {42, -0.05f}},
               all(vec3(0.62f)), offChutes(4));
        ground(paths, dirt.whole, 12, {{-9, -0.03f}, {-6, -0.03f}}, all({1.12f, 0.95f, 0.8f}));
        put(grounds, "OutSideGround03", paths);
    }

    // Builds what the cameras see behind the runners.
    void lineTheTracks() {
        Shape hedges = made("hedge"), boards = made(), poles = made();
        hedge(hedges, turf.whole, -9.5f, 1.3f, 0.75f);
        hedge(hedges, dirt.whole, -4, 1.2f, 0.6f);
        // Begins after the home straight, where the stand and its lawn need an open view, and
        // breaks off near the chutes.
        hedge(hedges, {turf.way, turf.straight + 30, turf.way.length}, 34.5f, 1.6f, 1.7f, offChutes(4));
        for (const Way* chute : {&chute1000, &chute1800}) {
            hedge(hedges, {*chute, 0, chute->length}, 33.5f, 1.6f, 1.4f);
            // Ends 3 m before the circuit, as the chute's inner side opens onto it there.
            hedge(hedges, {*chute, 0, chute->length}, -6, 1.3f, 0.8f, offLap(3));
            // Closes the chute behind the start and reaches from the inner hedge to the outer one.
            hedges.at(chute->outside(-1, 0), [&] { hedges.box({-1, -0.2f, -6}, {1, 2.4f, 34}); });
        }
        put(buildings, {"GrassBar_", 0, 19}, hedges, 700);

        // The boards leave 8 m free on both sides of the post, for the flower bed that is put
        // there further down.
        hoardings(boards, {turf.way, turf.post - 328, turf.post - 8}, -4.6f, shaTinBoard);
        hoardings(boards, {turf.way, turf.post + 8, turf.post + 48}, -4.6f, shaTinBoard);
        hoardings(boards, {turf.way, turf.back.from + 10, turf.back.to - 10}, 32, shaTinBoard);
        hoardings(boards, {chute1000, 200, 440}, -3.6f, shaTinBoard);
        hoardings(boards, {chute1800, 20, 420}, 31.8f, shaTinBoard);
        hoardings(boards, {dirt.way, dirt.post - 208, dirt.post - 8}, -2.9f, shaTinBoard);
        put(buildings, "Object06", boards);

        turf.whole.inSteps(32, [&](float from, float, int) {
            // Starts 17 m before the first board, so that a bed of 10 m ends well ahead of it. If
            // the boards above are moved, these limits have to follow.
            const bool behindBoards = from > turf.post - 345 && from < turf.post + 50;
            if (!behindBoards) flowerBed(trees, {"BillboardTreeC", 1, 27}, {turf.way, from, from + 10}, -7.2f);
        });
        flowerBed(trees, {"BillboardTreeC", 1, 27}, {turf.way, turf.post - 6.5f, turf.post + 8}, -4.8f);
        dirt.home.inSteps(26, [&](float from, float, int) {
            flowerBed(trees, {"BillboardTreeD", 1, 34}, {dirt.way, from, from + 13}, -10.5f);
        });

        Shape farPoles = made();
        for (int metres = 200; metres <= 1800; metres += 200) {
            const float toGo = float(metres);
            // For long distances the result is negative, which on a closed circuit means a place
            // before the start of the home straight.
            poles.at(turf.way.inside(turf.post - toGo, -2.2f), [&] { distancePole(poles, metres); });
            if (metres <= 1400) poles.at(dirt.way.inside(dirt.post - toGo, -2), [&] { distancePole(poles, metres); });
            // On the chute these two stand at 424 and 224, measured from its finish at 1024.
            if (metres == 600 || metres == 800)
                farPoles.at(chute1000.inside(1024 - toGo, -2.2f), [&] { distancePole(farPoles, metres); });
            // The start of this chute is at 22, so 1600 m to go is 200 m further on, at 222.
            if (metres == 1600) farPoles.at(chute1800.outside(222, 30.8f), [&] { distancePole(farPoles, metres); });
        }
        put(buildings, "Range_Grass200", poles, 550, 260);
        put(buildings, "BackBoard600", farPoles);

        Shape masts = made();
        turf.whole.inSteps(95, [&](float from, float, int) {
            // Keeps the masts away from the side of the stand.
            if (from > 40 && from < turf.straight + 40) return;
            // Tests the foot of the mast with a wide margin of 20 m, as it stands well outside the
            // rail.
            if (offChutes(20)(turf.way.at(from, 52)))
                masts.at(turf.way.outside(from, 52), [&] { floodlight(masts, 30); });
        });
        for (float along : {turf.farBend.from + 130, turf.back.from + 150, turf.back.to + 60, turf.lastBend.to - 190})
            masts.at(turf.way.outside(along, 48), [&] { cameraTower(masts); });
        put(buildings, "LightTower00", masts);
    }

    void buildStands() {
        const vec3 concrete(1.04f, 1.04f, 1.02f);
        StandShapes main, end;
        // The first number is the length, so this stand reaches from 318 to 486 and the next from
        // 158 to 302, with 16 m between neighbours.
        grandstand(main, turf.way.outside(318, 52), {168, 4, 15, 9, 3, concrete, houseGreen});
        grandstand(main, turf.way.outside(158, 52), {144, 3, 15, 9, 3, concrete, houseGreen});
        grandstand(end, turf.way.outside(70, 52), {72, 1, 12, 8, 3, concrete, houseGreen});
        // Must come before the frame is copied into bleachers below, or the sign would be missing
        // from the model. Its 12.8 by 1.6 m have the proportions of a board patch, 8 to 1.
        end.frame.at(turf.way.outside(64.9f, 52), [&] {
            sign(end.frame, board(shaTinBoard), {0, 3.4f, 30}, {0, 0, -12.8f}, up * 1.6f);
        });
        put(buildings, {"SPBuilding", 1, 13}, main.frame);
        put(buildings, "Box08", main.seats);
        Shape bleachers = end.frame;  // at a low display level, the game draws its second material as transparent
        // The people are added before the seats on purpose: the order of the parts is the order of
        // the materials. With a frame of one part, the people become the second.
        bleachers.parts.push_back(end.people.parts[0]);
        bleachers.parts.push_back(end.seats.parts[0]);
        put(buildings, "BleachersStartPoint01", bleachers);

        // On the lawn, people stand closest together near the post. They keep far enough back not to be in the cameras'
        // way when a race is run on the straight.
        main.people.tinted(vec3(1));
        throng(main.people, {turf.way, 60, 250}, 38.6f, 3);
        // The last argument is higher than for the first part of the lawn, which brings the crowd
        // closer together towards the post.
        throng(main.people, {turf.way, 250, turf.straight + 20}, 38.6f, 4);
        put(buildings, {"Spectators_", 0, 47}, main.people, 120);

        Shape railings = made("railings"), beds = made("flowers").tinted(vec3(1.4f));
        // Stands 0.4 m in front of the first people, and the flower bed below another 1.3 m nearer
        // to the track.
        fence(railings, {turf.way, 0, turf.straight + 30}, 38.2f, 1.15f, 2.4f);
        put(buildings, {"GSLowLugger_", 1, 20}, railings);
        hedge(beds, {turf.way, 0, turf.straight + 30}, 36.9f, 1.6f, 0.45f);
        put(buildings, "GreenViewCounter01", beds);

        Shape club = made("offices");
        club.at(turf.way.outside(turf.straight + 40, 100), [&] { block(club, {60, 22, 30}, vec3(1)); });
        club.at(turf.way.outside(10, 110), [&] { block(club, {70, 16, 30}, vec3(1)); });
        put(buildings, "WindowsHouse01", club);

        // Window boxes along the first balconies.
        for (auto [name, from, to] :
             {std::tuple{"OutsideBdg_whiteplant1", 318.0f, 486.0f}, {"OutsideBdg_whiteplant2", 158.0f, 302.0f}}) {
            Shape boxes = made("flowers");
            boxes.at(turf.way.outside(from, 62.5f), [&] { boxes.box({0, 8.45f, 0}, {to - from, 8.9f, 0.5f}); });
            put(buildings, name, boxes);
        }
    }

    void layOutPark() {
        const vec3 middle(800, -0.03f, -152);
        // Gives a point on the outline of the lake. turn goes from 0 to 1 for the whole round, and
        // share moves the point between the middle at 0 and the edge at 1. The waves repeat 5 and
        // 9 times in a round, both whole numbers, so that the outline closes.
        auto shore = [&](float turn, float share) {
            const float angle = glm::radians(turn * 360);
            const float wave = 1 + 0.16f * std::sin(angle * 5 + 1) + 0.1f * std::sin(angle * 9);
            return middle + vec3(std::cos(angle) * 215, 0, std::sin(angle) * 50 * wave) * share;
        };
        // Squeezes the lake into a circle to find the direction of the point, then compares its
        // distance with the shore there, taken a tenth further out. The angle may be negative,
        // which shore() accepts, as sine and cosine repeat.
        auto dry = [&](vec3 point) {
            const glm::vec2 from((point.x - middle.x) / 215, (point.z - middle.z) / 50);
            return glm::distance(point, middle) >
                   glm::distance(shore(std::atan2(from.y, from.x) / 6.2832f, 1.1f), middle);
        };
        Shape water = made("water"), stones = made("paving"), things = made();
        // Step 96 is a full turn and meets step 0 again, so the rings have no gap.
        for (int i = 0; i < 96; ++i) {
            auto ring = [&](Shape& shape, float outer, float inner, vec3 outerTint, vec3 innerTint) {
                auto corner = [&](int step, float share) {
                    const vec3 point = shore(float(step) / 96, share);
                    // The shares can be compared exactly because the corner gets one of the two
                    // numbers unchanged.
                    return Shape::Corner{point, {point.x, point.z}, share == outer ? outerTint : innerTint};
                };
                shape.face({corner(i, outer), corner(i + 1, outer), corner(i + 1, inner), corner(i, inner)}, up);
            };
            ring(stones, 1.035f, 1, vec3(1.1f), vec3(0.9f));
            ring(water, 1, 0.75f, {0.55f, 0.72f, 0.6f}, vec3(1));
            // With an inner share of 0 both inner corners fall on the middle, and the four-sided
            // pieces become triangles that close the surface.
            ring(water, 0.75f, 0, vec3(1), vec3(1.1f));
        }
        // The river lies 6 cm above the ground that continues below it. It is brighter along the
        // line at 130 m and darker at both banks, a choice that depends on this exact number in
        // the list.
        ground(water, {turf.way, turf.back.from - 15, turf.back.to + 15}, 30,
               {{68, -0.03f}, {130, -0.03f}, {260, -0.03f}},
               [](vec3, float out) { return out == 130 ? vec3(1.1f) : vec3(0.7f, 0.82f, 0.78f); });
        put(grounds, "OutSideGround02", water);
        put(grounds, "OutSideGround04", stones);

        for (float turn : {0.17f, 0.36f, 0.72f}) things.at(placed(shore(turn, 1), 20), [&] { pavilion(things); });
        Shape guests = made("crowd");
        Stretch{dirt.way, 90, 300}.inSteps(13, [&](float along, float, int number) {
            // Every fifth place stays empty, with neither a tent nor guests, which splits the
            // tents into groups of four.
            if (number % 5 == 4) return;
            things.at(dirt.way.inside(along, -18),
                      [&] { marquee(things, 6, number % 2 ? houseGreen : vec3(0.8f, 0.15f, 0.15f)); });
            for (int party = 0; party < 7; ++party) {
                const float middle = along + pick(-5, 5), out = pick(-19, -12.5f), half = pick(0.3f, 0.9f);
                // The two ends are moved in opposite directions, so that a party stands at a slant
                // and not in line with the rail.
                crowd(guests, dirt.way.at(middle - half, out + half * 0.4f, -0.1f),
                      dirt.way.at(middle + half, out - half * 0.4f, -0.1f));
            }
        });
        put(buildings, "Spectators_01", guests);
        put(buildings, "Box09", things);

        Shape screen = made();
        // The place of the screen, 62 m before the post of the dirt track, is used again for the
        // palms below.
        screen.at(dirt.way.inside(dirt.post - 62, -17), [&] { giantScreen(screen, 56); });
        put(buildings, "TV05", screen);

        for (int i = 0; i < 900; ++i) {
            const vec3 foot(pick(450, 1150), -0.07f, pick(-235, -95));
            const bool inGrove = patchiness(foot, 40, 8) > -0.1f;
            // The cameras of the far side fly over the infield.
            const bool underCameras =
                dirt.way.covers(foot + glm::normalize(foot - vec3(1000, 0, 300)) * 40.0f, -14, 100);
            // A spot must be in a grove, at least 24 m inside the dirt rail and off the water.
            // Most limits simply drop the try, so 900 is the highest number of trees and not the
            // actual one.
            if (inGrove && !underCameras && dirt.way.covers(foot, -1000, -24) && dry(foot)) plantAny(foot, 8.5f);
        }
        for (float along = 6; along < dirt.straight + 60; along += 15) {
            // Leaves out the palms within 32 m of the giant screen, which would otherwise have
            // them right behind it.
            if (std::abs(along - (dirt.post - 62)) > 32) plantPalm(dirt.way.at(along, -23, -0.07f));
        }
    }

    void buildBackstretch() {
        const Where clear = offChutes(9);
        Stretch{turf.way, turf.straight + 60, turf.way.length + 30}.inSteps(7, [&](float along, float, int number) {
            const bool byRiver = along > turf.back.from - 60 && along < turf.back.to + 60;
            // Near both ends of the stretch the trees start at 56 m instead of 46, beyond the
            // reach of the cameras.
            const bool underCameras = along < turf.farBend.from + 170 || along > turf.lastBend.to - 170;
            const vec3 foot = turf.way.at(along, underCameras ? pick(56, 80) : pick(46, 64), -0.09f);
            if (!clear(foot)) return;
            const vec3 kerb = turf.way.at(along, 44.5f, -0.09f);
            // Palms follow every second step along the river, so 14 m apart. Elsewhere each clear
            // step gets a tree, but by the river only the densest patches do, to keep the water in
            // view.
            if (byRiver && number % 2 == 0 && clear(kerb)) plantPalm(kerb);
            if (!byRiver || patchiness(foot, 50, 6) > 0.25f) plantAny(foot, 10);
        });
        Stretch{chute1000, -10, 470}.inSteps(12, [&](float along, float, int) {
            plantAny(chute1000.at(along, pick(48, 62), -0.09f), 10);
            // The inner side is planted only at the beginning, since further on the chute comes
            // close to the circuit.
            if (along < 330) plantAny(chute1000.at(along, pick(-40, -22), -0.09f), 9);
        });
        Stretch{chute1800, -10, 360}.inSteps(12, [&](float along, float, int) {
            plantAny(chute1800.at(along, pick(76, 90), -0.09f), 10);
            if (along < 210) plantAny(chute1800.at(along, pick(-60, -45), -0.09f), 9);
        });
        // A screen of trees across the ground behind both starts, 10 to 22 m back.
        for (float out = -20; out < 50; out += 8)
            for (const Way* chute : {&chute1000, &chute1800}) plantAny(chute->at(pick(-22, -10), out, -0.09f), 11);

        Shape brown = made(), white = made(), vans = made();
        for (int i = 0; i < 3; ++i) {
            brown.at(turf.way.outside(turf.lastBend.from + 110 + float(i) * 45, 88), [&] {
                shed(brown, 48, {0.62f, 0.3f, 0.2f});
            });
            white.at(chute1000.inside(40 + float(i) * 95, -46), [&] { shed(white, 72, houseGreen); });
        }
        for (float along : {turf.back.from + 95, turf.back.from + 290, turf.back.to + 30, turf.farBend.from + 220})
            vans.at(turf.way.outside(along, 39.5f), [&] { vehicle(vans, van, {5.6f, 2.6f, 2.1f}, vec3(0.95f)); });
        put(buildings, "OutsideBdg_Brown", brown);
        put(buildings, "OutsideBgd_White", white);
        put(buildings, "Box3583", vans);

        Shape boats = made();
        // The boats keep to between 95 and 200 m, well within the river's 68 and 260.
        for (float along = turf.back.from + 30; along < turf.back.to - 20; along += pick(45, 90))
            boats.at(turf.way.outside(along, pick(95, 200)),
                     [&] { dragonBoat(boats, pick(0, 1) < 0.5f ? vec3(1, 0.2f, 0.15f) : vec3(1.1f, 0.85f, 0.15f)); });
        put(buildings, "Object05", boats);

        Shape woods = made("trees");
        woods.tinted({0.9f, 0.95f, 0.95f});
        // The two woods at 200 m leave out the back straight, because the river flows there.
        // Behind it the next wood begins only at 330 m.
        wood(woods, {turf.way, turf.straight, turf.back.from - 20}, 200, 16, offChutes(20));
        wood(woods, {turf.way, turf.back.to + 20, turf.way.length + 60}, 200, 16, offChutes(20));
        wood(woods, {turf.way, turf.back.from - 100, turf.back.to + 100}, 330, 8);
        wood(woods, {turf.way, turf.straight + 50, turf.back.from - 100}, 110, 9, offChutes(20));
        wood(woods, {turf.way, turf.back.to + 100, turf.way.length}, 125, 9, offChutes(20));
        wood(woods, {chute1000, -60, 560}, 85, 15);
        put(buildings, "BGTreeA001", woods);
    }

    // Housing estates, each with towers of one kind. The hills can be seen between them.
    void buildTown() {
        const vec3 paints[] = {{1.25f, 1.17f, 1.06f},
                               {1.25f, 1.05f, 1},
                               {1.06f, 1.2f, 1.17f},
                               {1.25f, 1.24f, 1.2f},
                               {1.25f, 1.14f, 0.92f}};
        Shape flats = made("flats"), offices = made("offices");
        Stretch{turf.way, turf.straight + 20, turf.way.length + 40}.inSteps(78, [&](float along, float, int estate) {
            // Here the estate stands behind the river. It comes a little closer, to 420 m at the
            // nearest, and has two or three towers instead of three to five.
            const bool acrossRiver = along > turf.back.from - 40 && along < turf.back.to + 40;
            const float high = pick(62, 105), out = acrossRiver ? pick(420, 640) : pick(480, 720), wide = pick(27, 34);
            const int count = int(pick(acrossRiver ? 2 : 3, acrossRiver ? 4 : 6));
            for (int i = 0; i < count; ++i) {
                // The towers stand in a row with 7 m between them, every second one 26 m further
                // back. Heights repeat in threes: the base height, 6 m more and 12 m more.
                const vec3 spot((float(i) - float(count) / 2) * (wide + 7), 0, float(i % 2) * 26);
                flats.at(turf.way.outside(along, out) * moved(spot),
                         [&] { tower(flats, wide, high + float(i % 3) * 6, paints[estate % 5], pick(0, 8)); });
            }
            const glm::mat4 beside = turf.way.outside(along + 45, acrossRiver ? 360 : 400);
            // Tests the place of the office block itself, which lies nearer than the towers and so
            // could come close to a chute.
            if (offChutes(50)(beside[3]))
                offices.at(beside, [&] { block(offices, {pick(40, 70), pick(10, 22), 22}, vec3(1), pick(0, 8)); });
        });
        put(buildings, "Tower01", flats);
        put(buildings, "Tower03", offices);
    }
};

// Hands over the name with a function that makes a new site for each call, so no state stays
// behind between two builds.
const Family family{"sha_tin", [](Output& out) { out.model(ShaTin().build()); }};

}  // namespace
}  // namespace art::scenes
