// Happy Valley under its floodlights, as the last of the day goes: the tight circuit with its rise and fall, pitches
// inside it, tall stands at the rail, a street with trams round the rest, and high-rises all about.
//
// The race's cameras are up to 50 m away from the rail, always in the direction of the stands. On the far side of the
// course, that is over the infield. Nothing tall may stand in their way.
#include <numeric>
#include <utility>

#include "art.h"
#include "race/engine/course_heights.h"
#include "race/scene/course_plan.h"
#include "scenes/courses/buildings.h"

namespace art::scenes {
namespace {

using glm::vec3;
using namespace fittings;

// Builds the Happy Valley model from curves that turn a distance along the rail and a distance
// outwards into a point in the scene. The lap and three chutes are such curves, and nearly
// everything is placed by walking along them, with tests that keep objects off the other tracks.
// Heights come from the race's own course profile, so the scenery follows its rise and fall. Lamps
// are put up first, because their pools of light are then used to darken the shapes built
// afterwards. Each step gathers shapes by material and puts them into the stage, which finish()
// turns into the model.
constexpr vec3 up(0, 1, 0);
constexpr vec3 turfTint(0.92f, 1, 1.04f), dusk(0.5f, 0.58f, 0.74f), claret(0.55f, 0.1f, 0.18f);
// Below the zero level, so that the infield lies in a hollow that the bank in layGrounds leads
// down to.
constexpr float pitchLevel = -0.25f;

// Metres from the post round to where a section begins.
float startOf(int section) {
    // Adds up the lengths of the sections before this one, given in hundredths of a metre. Section
    // 0 gives 0, and plan::sections gives the whole lap.
    return std::accumulate(plan::kLength.begin(), plan::kLength.begin() + section, 0.0f) / 100;
}

float heightAt(float along) {
    // The profile is measured backwards from the finish, in hundredths of a metre, so the distance
    // along the lap is turned round first.
    float toGo = (startOf(plan::sections) - along) * 100;
    int piece = 1;
    // Uses up whole pieces until the rest falls inside one. The loop stops at the last piece even
    // if some distance is left over.
    for (; piece < RunF::kProfilePoints && toGo > RunF::profileLength(piece); ++piece)
        toGo -= RunF::profileLength(piece);
    // Blends between the two ends of the piece. Points count from 1, and the remainder makes the
    // last piece lead back to point 1, which closes the lap without a step. The limit of 1 keeps
    // left-over distance from running past that point.
    return glm::mix(RunF::profileHeight(piece), RunF::profileHeight(piece % RunF::kProfilePoints + 1),
                    std::min(toGo / RunF::profileLength(piece), 1.0f));
}

vec3 inScene(plan::Place rail, float out, float along) {
    // The plan works in hundredths of a metre and the scene in metres, hence the factor on the way
    // in and the divisions on the way out.
    const plan::Place place = plan::outwards(rail, out * 100);
    return {place.x / 100, heightAt(along), place.z / 100};
}

vec3 onLap(float along, float out) {
    // Finds the section that holds this distance. A point exactly on a border stays in the earlier
    // section, and the search ends at straightA, so that a distance past its end is still measured
    // from there.
    int section = plan::straightB;
    while (section < plan::straightA && along > startOf(section + 1)) ++section;
    return inScene(plan::onRail(plan::Section(section), (along - startOf(section)) * 100), out, along);
}

// A chute joins the lap where the section `joins` begins, and has room for the gate behind its start.
Way chute(const plan::Line& line, plan::Section joins) {
    // The 14 m are the room behind the start, so the starting line lies at 14 and not at 0.
    const float run = std::hypot(line.to.x - line.from.x, line.to.z - line.from.z) / 100, length = run + 14;
    return Way(length, false, [&](float along, float out) {
        // Negative behind the start, where the blend simply continues the line backwards.
        const float share = (along - 14) / run;
        const plan::Place rail{glm::mix(line.from.x, line.to.x, share), glm::mix(line.from.z, line.to.z, share),
                               line.heading};
        // The chute takes the height that the lap has equally far before the junction, so both
        // meet without a step. With a run of 100, the point at 14 looks 100 m back. The point at 0
        // would look 114 m back but is held at 100, so the ground behind the start is level.
        return inScene(rail, out, startOf(joins) - std::min(length - along, run));
    });
}

// Members are initialised in the order they are declared, and several use earlier ones: whole
// needs lap, and town needs home. Keep that order when adding to them.
class HappyValley : Site {
  public:
    HappyValley() : Site("PlayGroun_HK_HappyValley", air::happyValley, {54, 225, 0}) {}

    platform::Model build() {
        // Must stay first: it fills pools, and without them lightAt would give every floodlit
        // shape the colour of night.
        putUpLamps();
        layTrack();
        layGrounds();
        lineTheTrack();
        markPitches();
        buildStands();
        buildStreet();
        buildHighRises();
        return finish();
    }

  private:
    const Way lap{startOf(plan::sections), true, onLap};
    const Way chutes[3] = {chute(plan::chute1000, plan::straightD), chute(plan::chute1200, plan::straightC),
                           chute(plan::chute1800, plan::straightA)};
    const Stretch whole{lap, 0, lap.length};
    const float home = startOf(plan::straightA), post = lap.length;
    // Starts 70 m past the post and runs on a little into the home straight. Hedge, trees, trams
    // and shops all use it, so its ends move them together.
    const Stretch town{lap, 70, home + 20};  // where there are no stands
    const int scenery = stage.object("HappyValley");
    std::vector<vec3> pools;  // where the lamps are aimed

    // Makes a test that is true for points clear of all three chutes. The margin widens the
    // forbidden band on both sides. The test keeps a pointer to this object and must not outlive
    // it.
    Where offChutes(float margin) const {
        return [=, this](vec3 point) {
            return std::ranges::none_of(
                chutes, [&](const Way& each) { return each.covers(point, innerRail - margin, outerRail + margin); });
        };
    }
    Where offLap(float margin) const {
        // The -1000 takes in the whole infield, so a point inside the lap also counts as on it. A
        // negative margin lets things reach a little way over the outer rail.
        return [=, this](vec3 point) { return !lap.covers(point, -1000, outerRail + margin); };
    }
    vec3 lightAt(vec3 point) const {
        constexpr vec3 night(0.27f, 0.33f, 0.52f), lamplight(1.16f, 1.1f, 0.96f);
        float light = 0;
        // Each pool fades smoothly with distance. Lamps are 34 m apart, so midway, at 17 m, each
        // still gives exp(-289 / 170), about 0.18. Overlapping pools add up and are capped below.
        for (vec3 pool : pools) light += std::exp(-glm::dot(point - pool, point - pool) / 170);
        return glm::mix(night, lamplight, std::min(light, 1.0f));
    }
    // Darkens a shape between the pools of lamplight. White things and lights keep a share of their light.
    Shape floodlit(Shape shape, float kept = 0) const {
        for (Shape::Part& part : shape.parts) {
            for (platform::Vertex& vertex : part.vertices) {
                // With kept at 0 the shape takes the full effect of the lamps and the night. At 1
                // it would stay as it was.
                const vec3 light = glm::mix(lightAt(vertex.position), vec3(1), kept);
                // Lamplight goes above 1, so the result is capped before it becomes a byte: 240 *
                // 1.16 is 278, which would not fit.
                for (int i = 0; i < 3; ++i)
                    vertex.light[i] = std::uint8_t(std::min(float(vertex.light[i]) * light[i], 255.0f));
            }
        }
        return shape;
    }
    static vec3 lawn(vec3 point, float) { return turfTint * (1 + 0.08f * patchiness(point, 25, 3)); }
    void plantAny(vec3 foot, float height) {
        // A kind listed twice is chosen twice as often, so banyans make up about two in five.
        const Tree mix[] = {banyan, camphor, banyan, palm, orchidTree};
        plant(scenery, {"HVBGTree_", 3, 9}, mix[int(pick(0, 5))], foot, height * pick(0.8f, 1.2f),
              {0.46f, 0.54f, 0.64f});
    }

    // Low lamps line the track on the side that the cameras look at, each with its pool of light.
    void putUpLamps() {
        Shape lamps = made();
        auto lamp = [&](const Way& way, float along, bool inside) {
            // The pool is added before the test for room, so the turf stays lit even where no lamp
            // can stand.
            pools.push_back(way.at(along, 6.5f));
            const glm::mat4 place = inside ? way.inside(along, -5.2f) : way.outside(along, 33.6f);
            // A lamp of the lap must keep off the chutes, and one of a chute must keep off the
            // lap. Column 3 of the matrix is the place itself. The addresses are compared, so the
            // lap has to be passed as the member and not as a copy.
            if (&way == &lap ? !offChutes(1)(place[3]) : !offLap(1)(place[3])) return;
            const float high = inside ? 3.6f : 4.6f;
            lamps.at(place, [&] { lampPost(lamps, high); });
            glow(scenery, place * glm::vec4(0, high, -0.7f, 1), inside ? 3.2f : 4.4f);
        };
        whole.inSteps(34, [&](float along, float, int) {
            // There is no lamp at the post, and none where the cameras cross the track.
            if (along == 0 || (along > startOf(plan::bendB) && along < startOf(plan::bendC) + 30))
                return pools.push_back(lap.at(along, 6.5f));
            // Outside from bendC until shortly before the home straight, inside elsewhere.
            lamp(lap, along, along > home - 20 || along < startOf(plan::bendC));
        });
        for (const Way& each : chutes) {
            // Starts just past the starting line at 14. A lamp is added only if no pool lies
            // within 17 m, half the usual spacing, so the part near the lap is not lit twice. This
            // depends on the lap's pools being there already.
            for (float along = 16; along < each.length; along += 34)
                if (std::ranges::all_of(pools,
                                        [&](vec3 pool) { return glm::distance(pool, each.at(along, 6.5f)) > 17; }))
                    lamp(each, along, false);
        }
        put(scenery, "Range_Lamps", lamps);
    }

    void layTrack() {
        Shape turf = made("turf"), bars = made(), posts = made();
        track(turf, whole, Mown::squares, turfTint, 0.025f);
        rail(bars, posts, whole, innerRail);
        // Leaves the outer rail open where a chute runs in. The 0.3 m less keeps the stretch that
        // lies right along the chute's own outer rail.
        rail(bars, posts, whole, outerRail, [&](vec3 point) {
            return std::ranges::none_of(
                chutes, [&](const Way& each) { return each.covers(point, innerRail, outerRail - 0.3f); });
        });
        for (const Way& each : chutes) {
            const Stretch stretch{each, 0, each.length};
            // Chutes lie 2.5 cm lower than the lap, so that where they overlap the lap's turf is
            // on top and the two surfaces do not flicker.
            track(turf, stretch, Mown::squares, turfTint, 0.05f);
            // The outer rail goes on 0.4 m past the lap's, so no gap shows at the meeting point.
            // The inner rail below stops right at it.
            rail(bars, posts, stretch, outerRail, offLap(-0.4f));
            rail(bars, posts, stretch, innerRail, offLap(0));
        }
        put(scenery, {"GrassTrack", 1, 18}, floodlit(turf), 200);
        put(scenery, "Lugger_Corner_A", floodlit(bars, 0.45f));
        put(scenery, {"Lugger_W_S", 0, 7}, floodlit(posts, 0.3f), 150, 95);
        winningPost(*this, scenery, lap, post);
    }

    void layGrounds() {
        Shape grass = made("lawn"), paving = made("paving");
        // A bank leads down from the track to the pitches.
        whole.inSteps(6, [&](float from, float to, int) {
            auto corner = [&](float along, float out) {
                vec3 point = lap.at(along, out, -0.08f);
                // Only the corner at -18 is this far in. It drops to the pitches, while those at
                // -1 and -7 keep the height of the course.
                if (out < -10) point.y = pitchLevel - 0.03f;
                return Shape::Corner{point, {point.x, point.z}, lawn(point, out)};
            };
            for (auto [outer, inner] : {std::pair{-1.0f, -7.0f}, {-7.0f, -18.0f}})
                grass.face({corner(from, outer), corner(from, inner), corner(to, inner), corner(to, outer)}, up);
        });
        // Begins 2 m before the bank's lower edge at -18, so the two overlap and leave no crack.
        infield(grass, lap, -16, pitchLevel, lawn);
        ground(grass, whole, 9, {{29.5f, -0.16f}, {39, -0.16f}}, lawn);
        // Starts half a metre under the edge of the lawn and 4 cm lower, which hides the seam.
        ground(paving, whole, 9, {{38.5f, -0.2f}, {52, -0.2f}, {70, -0.2f}, {160, -0.2f}, {600, -0.2f}},
               [](vec3 point, float out) {
                   // The rings up to 70 m get the colour of paving, and those from 160 m on are
                   // nearly dark.
                   return out < 80 ? vec3(0.5f, 0.44f, 0.42f) * (1 + 0.3f * patchiness(point, 14, 9)) : dusk * 0.3f;
               });
        // The running track of the sports ground.
        whole.inSteps(9, [&](float from, float to, int) {
            auto corner = [&](float along, float out) {
                vec3 point = lap.at(along, out, -0.08f);
                // Follows the slope of the bank, which falls over the 11 m from -7 to -18, and
                // lies a little above it. At -12.5 the share is 5.5 / 11, so the track there is
                // halfway down.
                point.y = glm::mix(point.y, pitchLevel, (-7 - out) / 11) + 0.06f;
                // The lamplight is worked in here because the paving is put without floodlit.
                // Adding that call would darken this strip twice.
                return Shape::Corner{point, {point.x, point.z}, vec3(0.98f, 0.52f, 0.42f) * lightAt(point)};
            };
            paving.face({corner(from, -9), corner(from, -12.5f), corner(to, -12.5f), corner(to, -9)}, up);
        });
        put(scenery, "Lawns", floodlit(grass));
        put(scenery, "Streets", paving);
    }

    void lineTheTrack() {
        Shape hedges = made("hedge"), beds = made("flowers"), boards = made("lights"), poles = made(), masts = made();
        hedges.tinted(vec3(1.1f));
        hedge(hedges, whole, -6.2f, 1.1f, 0.6f);
        hedge(hedges, town, 35, 1.5f, 1.5f, offChutes(5));
        for (const Way& each : chutes) {
            hedge(hedges, {each, 0, each.length}, 33, 1.5f, 1.5f, offLap(3));
            hedges.at(each.outside(-1, 0), [&] {
                // Closes the view behind the start. A chute of 80 m or less gets only the outer 9
                // m of this hedge.
                hedges.box({-0.8f, -0.3f, each.length > 80 ? 4.0f : 24.0f}, {0.8f, 2, 33});
            });
        }
        put(scenery, "Hedges", floodlit(hedges));
        // The first bed runs from -6.5 to 8 and so surrounds the post. The next starts at 93.5,
        // and from there they follow every 44 m and are 7 m long.
        for (float along = -6.5f; along < home - 20; along += along < 0 ? 100 : 44)
            flowerBed(scenery, "HVBGTreeB_01", {lap, along, along + (along < 0 ? 14.5f : 7)}, -4.5f, vec3(0.7f));
        beds.tinted(vec3(1.4f));
        hedge(beds, {lap, home + 20, post + 60}, 31.4f, 1.4f, 0.4f);
        put(scenery, "Flowers", beds);

        // The boards stop 8 m before the post and go on 8 m after it, which leaves the flower bed
        // there in view.
        hoardings(boards, {lap, home + 6, post - 8}, -3.8f, happyValleyBoard);
        hoardings(boards, {lap, 8, 88}, -3.8f, happyValleyBoard);
        hoardings(boards, {lap, startOf(plan::straightD), startOf(plan::bendF)}, 31.6f, happyValleyBoard);
        hoardings(boards, {lap, startOf(plan::bendF), home}, 31.6f, happyValleyBoard, offChutes(2));
        hoardings(boards, {lap, startOf(plan::bendB), startOf(plan::straightD)}, 31.6f, happyValleyBoard, offChutes(2));
        for (int metres = 200; metres <= 1400; metres += 200)
            poles.at(lap.inside(post - float(metres), -2.2f), [&] { distancePole(poles, metres); });
        // Puts the distance poles and leaves an empty shape behind, so that the screen and the
        // camera towers become a separate object.
        put(scenery, "Range_Poles", std::exchange(poles, made()));
        poles.at(lap.inside(post - 44, -14), [&] { giantScreen(poles, 34); });
        for (float along : {startOf(plan::bendC), startOf(plan::bendF) + 70})
            poles.at(lap.outside(along, 42), [&] { cameraTower(poles); });
        put(scenery, "Boards", floodlit(boards, 0.55f));
        put(scenery, "Towers", poles);

        auto mast = [&](const glm::mat4& where) {
            masts.at(where, [&] { floodlight(masts, 24); });
            glow(scenery, where * glm::vec4(0, 25.7f, -2.5f, 1), 24);
        };
        Stretch{lap, startOf(plan::bendB) + 70, home - 60}.inSteps(72, [&](float along, float, int) {
            // Outside the rail, masts are left out near a chute. Along the home straight, where
            // the stands take up that side, the loop below sets them in the infield.
            if (offChutes(3)(lap.at(along, 37.5f))) mast(lap.outside(along, 37.5f));
        });
        for (float along = home + 45; along < post + 120; along += 94) mast(lap.inside(along, -15));
        put(scenery, {"lightpole_", 1, 17}, masts);
    }

    void markPitches() {
        Shape fields = made("lawn"), marks = made();
        auto pitch = [&](vec3 middle, float yaw, float length, float wide, vec3 tint) {
            // Raised 4 cm above the infield, and the lines another 4 cm above the pitch, so that
            // no two surfaces coincide.
            const glm::mat4 place = placed(middle + up * (pitchLevel + 0.04f), yaw);
            const float x = length / 2, z = wide / 2;
            fields.at(place, [&] {
                // Twelve mown strips cover the pitch and a border of 3 m all round. A pitch of 84
                // m gives 90 / 12 = 7.5 m for each strip, starting at -45.
                for (int i = 0; i < 12; ++i)
                    fields.tinted(tint * (i % 2 ? 1 : 0.88f))
                        .quad({-x - 3 + float(i) * (length + 6) / 12, 0, -z - 3}, {(length + 6) / 12, 0, 0},
                              {0, 0, wide + 6});
            });
            marks.tinted({0.55f, 0.6f, 0.68f}).at(place, [&] {
                auto line = [&](glm::vec2 from, glm::vec2 to) {
                    // The line is a flat strip 0.3 m wide, centred on the two points. They must
                    // differ, since a line without length has no direction to normalise.
                    const vec3 along(to.x - from.x, 0, to.y - from.y),
                        across = glm::normalize(glm::cross(along, up)) * 0.3f;
                    marks.quad(vec3(from.x, 0.04f, from.y) - across / 2.0f, along, across);
                };
                // Both halves are built from the same numbers by changing the sign. On a pitch of
                // 84 by 52, the penalty area is 12.6 m deep and 26 m wide.
                for (float end : {-1.0f, 1.0f}) {
                    line({-x, z * end}, {x, z * end});
                    line({x * end, -z}, {x * end, z});
                    line({x * end * 0.7f, -z / 2}, {x * end * 0.7f, z / 2});
                    for (float side : {-z / 2, z / 2}) line({x * end * 0.7f, side}, {x * end, side});
                    marks.path({{x * end, 0, -3.6f}, {x * end, 2.4f, -3.6f}, {x * end, 2.4f, 3.6f}, {x * end, 0, 3.6f}},
                               0.09f, 4);
                }
                line({0, -z}, {0, z});
                auto round = [&](int i) {
                    return glm::vec2(std::cos(float(i) * 0.19635f), std::sin(float(i) * 0.19635f)) * z * 0.28f;
                };
                for (int i = 0; i < 32; ++i) line(round(i), round(i + 1));
            });
        };
        const vec3 green(0.46f, 0.64f, 0.68f), blue(0.22f, 0.42f, 1.3f), clay(1.1f, 0.4f, 0.6f);
        pitch({100, 0, -40}, 70.85f, 84, 52, green);
        pitch({68, 0, 52}, 70.85f, 84, 52, green);
        pitch({36, 0, 142}, 70.85f, 76, 46, blue);
        pitch({118, 0, -150}, 90, 80, 50, green);
        pitch({-58, 0, -70}, 90, 96, 60, green);
        pitch({-58, 0, 50}, 90, 96, 60, green);
        pitch({-52, 0, 170}, 90, 80, 52, green);
        pitch({20, 0, -196}, 0, 84, 54, clay);
        pitch({20, 0, -110}, 90, 76, 50, green);
        put(scenery, "Pitches", fields);
        put(scenery, "PitchMarks", marks);
        for (float along = home + 8; along < post + 130; along += pick(14, 30)) {
            // The gap from 90 m before the post to 14 m after it keeps trees away from the giant
            // screen and the finish. The height of the course is taken out, as these trees stand
            // on the level infield.
            if ((along < post - 90 || along > post + 14))
                plantAny(lap.at(along, -18, 0) * vec3(1, 0, 1) + up * pitchLevel, 6.5f);
        }
    }

    void buildStands() {
        StandShapes stands;
        const vec3 concrete(1.15f, 1.08f, 0.96f);
        // The first number is the length along the rail. This stand ends at home + 130 and the
        // next begins at home + 144, so a longer one would run into its neighbour.
        grandstand(stands, lap.outside(home + 34, 41), {96, 5, 8, 6, 1.2f, concrete, claret});
        grandstand(stands, lap.outside(home + 144, 47), {84, 6, 9, 6, 1.2f, concrete, claret});
        grandstand(stands, lap.outside(home + 240, 50), {108, 7, 10, 6, 1.2f, concrete, claret});
        stands.people.tinted(vec3(1));
        // The people start at 33 m, just behind the railings at 32.6 m, which reach a little
        // further at both ends.
        throng(stands.people, {lap, home + 30, post + 55}, 33, 4);
        Shape railings = made("railings");
        fence(railings, {lap, home + 20, post + 60}, 32.6f, 1.15f, 2.4f);
        put(scenery, "Stands", stands.frame);
        put(scenery, "Seats", stands.seats);
        put(scenery, "Spectators", stands.people, 120);
        put(scenery, "Railings", railings);
    }

    void buildStreet() {
        Shape lit = made("lights");
        const Where clear = offChutes(7);
        town.inSteps(11, [&](float along, float, int) {
            const vec3 foot = lap.at(along, pick(40, 44), -0.18f);
            const bool underCameras = along < startOf(plan::bendB) + 60 || along > home - 50;
            // The patchiness makes groups with gaps between them instead of an even row.
            if (clear(foot) && !underCameras && patchiness(foot, 30, 5) > -0.15f) plantAny(foot, 7.5f);
        });
        town.inSteps(88, [&](float along, float, int number) {
            // The test looks at the place 40 m on, where the tram is going to stand, and not at
            // the start of the step.
            if (!offChutes(8)(lap.at(along + 40, 53))) return;
            lit.at(lap.outside(along + 40, 53) * moved(up * -0.15f), [&] {
                // Even trams are green and odd ones red in the picture, and the plain colour given
                // here has to follow the same order.
                vehicle(lit, tram(number), {8.9f, 4.5f, 2},
                        number % 2 ? vec3(0.5f, 0.1f, 0.1f) : vec3(0.08f, 0.35f, 0.2f));
            });
        });
        put(scenery, "Trams", lit);

        Shape onlookers = made("crowd").tinted({0.62f, 0.6f, 0.66f});
        town.inSteps(31, [&](float along, float, int) {
            const vec3 left = lap.at(along, 45, -0.25f), right = lap.at(along + pick(2, 7), 46, -0.25f);
            // Both ends of a group must be clear, or it could reach into a chute.
            if (clear(left) && clear(right)) crowd(onlookers, left, right);
        });
        put(scenery, "Onlookers", onlookers);
    }

    // Shops and tenements at the street, and two rows of towers behind them.
    void buildHighRises() {
        Shape flats = made("flats_night"), offices = made("offices_night"), fronts = made("lights");
        const vec3 paints[] = {
            {1.15f, 1.02f, 0.95f}, {0.9f, 1, 1.15f}, {1.15f, 0.95f, 1.05f}, {0.9f, 1.08f, 1.05f}, {1.25f, 1.2f, 1.15f}};
        auto row = [&](const Stretch& stretch, float out, float wide,
                       const std::function<void(const glm::mat4&)>& build) {
            // On a bend, 8 m of rail are longer this far out, so the step shrinks to keep the
            // buildings evenly spaced. If those 8 m become 16 m, a spacing of 25 needs a step of
            // only 12.5.
            for (float along = stretch.from; along < stretch.to;
                 along += wide * 8 / glm::distance(lap.at(along, out), lap.at(along + 8, out))) {
                // Moves the building outwards, 4 m at a time, until it is clear of the chutes.
                // Rows further out keep a larger distance: 26 m for the first row and 74 m for the
                // second.
                float depth = out;
                while (!offChutes(out - 38)(lap.at(along, depth))) depth += 4;
                build(lap.outside(along, depth));
            }
        };
        row(town, 64, 25, [&](const glm::mat4& place) {
            flats.at(place * moved({0, 0, 8}), [&] {
                block(flats, {24, pick(13, 36), 16}, paints[int(pick(0, 5))] * 1.1f, pick(0, 8));
            });
            fronts.at(place, [&] {
                // Four shop fronts of 6 m fill the 24 m of the block. About one in five is left
                // out.
                for (float x = -12; x < 12; x += 6) {
                    if (pick(0, 1) < 0.8f)
                        sign(fronts, shop(int(pick(0, 8))), {x, -0.2f, -0.2f}, {6, 0, 0}, up * pick(4.6f, 5.6f),
                             pick(0.6f, 0.95f));
                }
                const vec3 foot(pick(-10, 10), pick(6, 9), -0.3f);
                const Patch name = neon(int(pick(0, 8)));
                // The two faces meet in a point 2.4 m towards the track, so that the sign can be
                // read from both directions. Each is 3 m wide and 6 m high, the proportions of the
                // neon patch.
                sign(fronts, name, foot, {1.8f, 0, -2.4f}, up * 6.0f);
                sign(fronts, name, foot + vec3(1.8f, 0, -2.4f), {1.8f, 0, 2.4f}, up * 6.0f);
            });
        });
        for (auto [out, gap] : {std::pair{112.0f, 47.0f}, {190.0f, 66.0f}}) {
            // Uses the whole lap and not just the town, so that towers also rise behind the
            // stands.
            row(whole, out, gap, [&](const glm::mat4& place) {
                const bool office = pick(0, 1) < 0.3f;
                Shape& shape = office ? offices : flats;
                shape.at(place * placed({0, 0, pick(0, 24)}, pick(-20, 20)), [&] {
                    // The return matters: without it a tower would be built in the same place as
                    // the office block.
                    if (office) return block(shape, {pick(24, 32), pick(50, 130), 25}, vec3(1), pick(0, 8));
                    tower(shape, pick(23, 30), pick(48, 125), paints[int(pick(0, 5))], pick(0, 8));
                });
            });
        }
        put(scenery, "Flats", flats);
        put(scenery, "Offices", offices);
        put(scenery, "Shops", fronts);
    }
};

// Nothing in this namespace calls the build directly. The function is handed over with its name,
// and a fresh site is made on each call.
const Family family{"happy_valley", [](Output& out) { out.model(HappyValley().build()); }};

}  // namespace
}  // namespace art::scenes
