// What the races and the stable expect of the horses and jockeys that the art program makes.
#include <gtest/gtest.h>

#include <algorithm>
#include <cstring>
#include <glm/gtc/matrix_transform.hpp>
#include <map>

#include "platform/app.h"
#include "platform/pack.h"
#include "platform/scene.h"

namespace {

using namespace platform;

// Reads a model straight from the packs. Only the test that follows the race's actions has to open
// the app; the others work on the bare keys and meshes.
Model load(const char* name) {
    openAssets(BUILD_FOLDER "/assets");
    return unpackModel(findAsset(AssetKind::model, name));
}

// The pointer leads into the model and is good only as long as the model is. It is null when no
// clip has the name.
const Clip* clipOf(const Model& model, std::string_view name) {
    auto found = std::ranges::find(model.clips, name, &Clip::name);
    return found == model.clips.end() ? nullptr : &*found;
}

// Where a point on a bone is at one key of a clip. `point` is its place while the figure stands still.
glm::vec3 carried(const Model& model, const Clip& clip, std::size_t key, std::string_view bone, glm::vec3 point) {
    // The skeleton is built twice, once as the clip places it and once at rest, so that the point
    // can be moved from one to the other.
    std::vector<glm::mat4> placed, rest;
    for (const Bone& each : model.skeleton) {
        auto track = std::ranges::find(clip.tracks, each.name, &Track::target);
        glm::vec3 position = each.position;
        glm::quat rotation = each.rotation;
        // A bone without a track, or with only one kind of key, keeps its resting value for the
        // rest. The key must lie within every list that is not empty.
        if (track != clip.tracks.end()) {
            if (!track->positions.empty()) position = track->positions[key];
            if (!track->rotations.empty()) rotation = track->rotations[key];
        }
        auto own = [](glm::vec3 at, glm::quat turned) {
            return glm::translate(glm::mat4(1), at) * glm::mat4_cast(turned);
        };
        // Looks the parent up among the bones already done, so a parent has to come before its
        // children in the skeleton.
        auto under = [&](const std::vector<glm::mat4>& list) {
            return each.parent < 0 ? glm::mat4(1) : list[std::size_t(each.parent)];
        };
        placed.push_back(under(placed) * own(position, rotation));
        rest.push_back(under(rest) * own(each.position, each.rotation));
        // The inverse of the resting place turns the point into the bone's own space, and the
        // placed matrix brings it back out. If a bone is only lifted from 1 to 1.2, a point at 0.5
        // comes to 0.7. Bones further on cannot change this one, so the walk ends here.
        if (each.name == bone) return glm::vec3(placed.back() * glm::inverse(rest.back()) * glm::vec4(point, 1));
    }
    ADD_FAILURE() << "no bone " << bone;
    return {};
}

// The longest list counts, because tracks may lack positions or rotations. A clip without tracks
// gives 0.
std::size_t keysOf(const Clip& clip) {
    std::size_t keys = 0;
    for (const Track& track : clip.tracks) keys = std::max({keys, track.positions.size(), track.rotations.size()});
    return keys;
}

// The three models are loaded afresh for each test, before SetUp looks whether there is anything
// in them.
class Figures : public testing::Test {
  protected:
    Model horse = load("Horse"), jockey = load("Jockey"), stable = load("StableHorse");
    void SetUp() override { ASSERT_FALSE(horse.nodes.empty()) << "the art program has not made the models yet"; }
};

// Follows each name from state to clip, since a state may play a clip of another name, and then
// checks that no transition leads to a state that does not exist.
TEST_F(Figures, HaveEveryStateThatTheGameAsksFor) {
    std::map<const Model*, std::vector<std::string>> asked = {
        {&horse,
         {"RaceHsAddSp01", "RaceHsAddSp02", "RaceHsSlowDn", "RaceHsSp01TurnLA", "RaceHsSp01TurnLB", "RaceHsSp01TurnRA",
          "RaceHsSp01TurnRB", "RaceHSAddSp03", "RaceHsStandA", "RaceHsStandB", "RaceHsStandE", "HorseReady",
          "Finish9991", "Finish9993", "Finish9994", "Finish9995", "Finish9996"}},
        {&jockey, {"RidAddSp01",     "RidAddSp02",     "RidSlowDn",      "RidSp01TurnLA",  "RidSp01TurnLB",
                   "RidSp01TurnRA",  "RidSp01TurnRB",  "RidAddSp03",     "RidAddSp03LFGA", "RidAddSp03LFGB",
                   "RidAddSp03RFGA", "RidAddSp03RFGB", "RidStandA",      "RidStandB",      "RidStandC",
                   "RidStandD",      "RidStandE",      "RidAddSp03LFGC", "RidAddSp03RFGC", "JockeyReady"}},
        {&stable,
         {"StablesIdleA", "StablesIdle2", "StablesIdle3", "StablesIdle4", "StablesIdle5", "StablesIdle6",
          "StablesIdle7", "StablesIdle8", "StablesIdle9", "StablesTired", "StablesLittleTired", "GroundEat", "WalkC"}}};
    for (const auto& [model, names] : asked) {
        const Animator& animator = model->animators.at(0);
        for (const std::string& name : names) {
            auto state = std::ranges::find(animator.states, name, &AnimatorState::name);
            // This has to be fatal, because the next line reads the state that was found.
            ASSERT_NE(state, animator.states.end()) << name;
            EXPECT_TRUE(clipOf(*model, state->clip)) << name;
        }
        for (const AnimatorTransition& way : animator.transitions) {
            EXPECT_TRUE(std::ranges::count(animator.states, way.to, &AnimatorState::name)) << way.to;
        }
    }
}

// At animation speed 1 the ground goes by at 19.8 metres a second: the races run at up to 1.35 of that.
TEST_F(Figures, HoovesDoNotSlideOnTheGround) {
    for (const char* name : {"RaceHsAddSp01", "RaceHsAddSp02", "RaceHsSlowDn", "RaceHSAddSp03", "RaceHsSp01TurnLB"}) {
        const Clip& clip = *clipOf(horse, name);
        std::size_t keys = keysOf(clip);
        // The first key is at the start and the last at the end, so there is one gap fewer than
        // keys: 21 keys over 0.4 seconds are 0.02 apart.
        float seconds = clip.seconds / float(keys - 1);
        for (const char* hoof : {"hoofLeft", "hoofRight", "hindHoofLeft", "hindHoofRight"}) {
            // The second letter tells "hoof" from "hindHoof".
            bool fore = hoof[0] == 'h' && hoof[1] == 'o';
            // The tip of the hoof while the horse stands still. Left is the negative side, and the
            // fore hooves are at positive z.
            glm::vec3 toe(std::strstr(hoof, "Left") ? -0.125f : 0.125f, 0, fore ? 0.59f : -0.665f);
            int standing = 0, flying = 0;
            for (std::size_t key = 0; key + 1 < keys; ++key) {
                glm::vec3 from = carried(horse, clip, key, hoof, toe), to = carried(horse, clip, key + 1, hoof, toe);
                EXPECT_GT(from.y, -0.02f) << name << " " << hoof << ": under the ground";
                // A hoof counts as standing only when it is within 0.004 of the ground at both
                // keys. Otherwise it is landing, leaving or in the air, and its speed is free.
                if (from.y > 0.004f || to.y > 0.004f) {
                    flying += from.y > 0.15f;
                    continue;
                }
                ++standing;
                // The clip gallops on the spot, so a hoof on the ground must travel backwards as
                // fast as the ground goes by: about 0.4 metres between keys 0.02 seconds apart.
                EXPECT_NEAR((from.z - to.z) / seconds, 19.8f, 2) << name << " " << hoof << " slides at key " << key;
            }
            // Without these a clip whose hooves never touch the ground, or never leave it, could
            // pass.
            EXPECT_GE(standing, 3) << name << " " << hoof;
            EXPECT_GE(flying, 10) << name << " " << hoof;
        }
    }
}

// Each hoof has a second bone for its shade, named after it. Both carry the same point of the
// sole, and they must agree once the height is taken away.
TEST_F(Figures, EachHoofHasItsShadeOnTheGroundBelowIt) {
    for (const Clip& clip : stable.clips) {
        for (const std::string hoof : {"hoofLeft", "hoofRight", "hindHoofLeft", "hindHoofRight"}) {
            glm::vec3 sole(hoof.ends_with("Left") ? -0.125f : 0.125f, 0, hoof.starts_with("hind") ? -0.69f : 0.56f);
            // Every ninth key is enough of a sample; carried() builds the skeleton anew at each
            // call.
            for (std::size_t key = 0; key < keysOf(clip); key += 9) {
                // The factor of 0 drops the height and leaves the spot on the ground straight
                // below the hoof.
                glm::vec3 below = carried(stable, clip, key, hoof, sole) * glm::vec3(1, 0, 1);
                EXPECT_LT(glm::distance(carried(stable, clip, key, hoof + "Shade", sole), below), 0.02f)
                    << clip.name << " " << hoof << " " << key;
            }
        }
    }
}

// Plays a state of the horse and the jockey's state that goes with it, key by key, and measures
// between points on the two. One state of the horse can serve several of the rider, as
// RaceHSAddSp03 does here.
TEST_F(Figures, TheJockeyKeepsFeetInTheIronsAndHandsOnTheReins) {
    const std::pair<const char*, const char*> pairs[] = {
        {"RaceHsAddSp01", "RidAddSp01"},     {"RaceHSAddSp03", "RidAddSp03"},      {"RaceHsSlowDn", "RidSlowDn"},
        {"RaceHsStandB", "RidStandB"},       {"RaceHsStandE", "RidStandE"},        {"HorseReady", "JockeyReady"},
        {"RaceHSAddSp03", "RidAddSp03LFGA"}, {"RaceHsSp01TurnRB", "RidSp01TurnRB"}};
    // Places on the figures at rest, as carried() wants them. The jockey's foot rests at a height
    // of 0.332 and the iron at 1.335, so the riding clips themselves have to lift him into the
    // saddle.
    const glm::vec3 rein(0, 1.68f, 0.52f), hand(0.225f, 1.05f, 0.66f), foot(0.205f, 0.332f, 0.14f), seat(0, 1, 0);
    for (auto [mount, rider] : pairs) {
        const Clip &under = *clipOf(horse, mount), &upper = *clipOf(jockey, rider);
        // With equal length and equal keys, one number means the same moment in both clips. It
        // also keeps the loop within the jockey's keys.
        ASSERT_EQ(under.seconds, upper.seconds) << rider << ": out of step";
        ASSERT_EQ(keysOf(under), keysOf(upper));
        for (std::size_t key = 0; key < keysOf(under); ++key) {
            glm::vec3 back = carried(horse, under, key, "body", {0, 1.55f, -0.08f});
            // The iron hangs on the horse's body and moves with it. Only the right foot and hand
            // are measured.
            glm::vec3 iron = carried(horse, under, key, "body", {0.322f, 1.335f, 0.015f});
            EXPECT_LT(glm::distance(carried(jockey, upper, key, "footRight", foot), iron), 0.04f)
                << rider << " " << key;
            glm::vec3 hips = carried(jockey, upper, key, "pelvis", seat);
            // The hips must stay above the back, yet no further than 0.55 from it, or the jockey
            // would float off.
            EXPECT_GT(hips.y - back.y, 0.15f) << rider << " sits in the horse at key " << key;
            EXPECT_LT(glm::distance(hips, back), 0.55f) << rider << " " << key;
            glm::vec3 reins = carried(horse, under, key, "hands", rein);
            // The hands are given more play than the feet, 0.17 against 0.04.
            EXPECT_LT(glm::distance(carried(jockey, upper, key, "handRight", hand), reins), 0.17f)
                << rider << " " << key;
        }
    }
}

TEST_F(Figures, AreLightEnoughForAPhone) {
    // Three indices make a triangle. Both models need a mesh 0 and a mesh 1, and at() throws if
    // one is missing.
    auto triangles = [](const Model& model, std::size_t mesh) { return model.meshes.at(mesh).indices.size() / 3; };
    EXPECT_LE(triangles(horse, 0), 3600u);
    EXPECT_LE(triangles(jockey, 0), 2400u);
    EXPECT_LE(triangles(horse, 1), 1100u);
    EXPECT_LE(triangles(jockey, 1), 900u);
}

// The game lays each picture at a fixed place of the skin; nothing may hang over its edge.
TEST_F(Figures, LayersFitOnTheSkin) {
    // The left and top edge of each layer on a skin of 256 by 256.
    const std::tuple<const char*, int, int> layers[] = {
        {"HorseBodyA", 0, 54},        {"HorseBodyB", 147, 202},     {"RacingObj_A", 100, 17},
        {"RacingObj_B01", 130, 54},   {"RacingObj_B12", 130, 54},   {"RacingObj_Ca01", 119, 165},
        {"RacingObj_Cb01", 119, 165}, {"RacingObj_Cc01", 0, 0},     {"RacingObj_Cd01", 0, 0},
        {"RacingObj_Ce01", 119, 165}, {"RacingObj_Ea01", 0, 0},     {"RacingObj_Eb01", 0, 0},
        {"RacingObj_Fa01", 109, 165}, {"RacingObj_Fb01", 109, 165}, {"RacingObj_Ga01", 116, 23},
        {"RacingObj_Gb01", 98, 20}};
    // A missing picture fails here and counts as 0 by 0.
    auto sizeOf = [](const std::string& name) {
        PictureHeader header{};
        auto bytes = findAsset(AssetKind::picture, name);
        EXPECT_FALSE(bytes.empty()) << name;
        if (!bytes.empty()) std::memcpy(&header, bytes.data(), sizeof header);
        return glm::ivec2(header.pixelWidth, header.pixelHeight);
    };
    for (auto [name, left, top] : layers) {
        // Each layer comes in two sizes, and its place shrinks with the skin. HorseBodyB at 147,
        // 202 may be 109 by 54 on the large one. On the small one it starts at 73, 101, as the
        // half is cut off, and may be 55 by 27.
        for (int size : {256, 128}) {
            glm::ivec2 picture = sizeOf(std::string(name) + "_" + std::to_string(size));
            EXPECT_LE(left * size / 256 + picture.x, size) << name;
            EXPECT_LE(top * size / 256 + picture.y, size) << name;
            EXPECT_GT(picture.x * picture.y, 64) << name << " is empty";
        }
    }
    // The sleeve lies at 36, 64 on a square of 128, which leaves it 92 by 64.
    glm::ivec2 sleeve = sizeOf("Sleeve0");
    EXPECT_LE(36 + sleeve.x, 128);
    EXPECT_LE(64 + sleeve.y, 128);
    // For these pictures the test asks only whether they exist.
    for (int style = 1; style <= 65; ++style) sizeOf("Body" + std::to_string(style) + "-1");
    for (int style = 1; style <= 28; ++style) sizeOf("Sleeve" + std::to_string(style) + "-1");
    for (int style = 1; style <= 19; ++style) sizeOf("Cap" + std::to_string(style) + "-1");
}

// The race hands over action numbers and waits until the figure plays them.
TEST_F(Figures, FollowTheActionsOfTheRace) {
    // The animator has to run for this test, so it needs the app, though no window.
    ASSERT_TRUE(openApp({.hidden = true, .assets = BUILD_FOLDER "/assets"}, {}));
    Object mount = addObject("Horse", {}), rider = addObject("Jockey", {});
    // Moves on in steps of 20, so 300 makes fifteen of them, and gives the states of horse and
    // rider as one text.
    auto after = [&](int milliseconds) {
        for (int i = 0; i < milliseconds; i += 20) stepApp(20, false);
        return mount.state() + " " + rider.state();
    };
    // Sets the numbers and nothing more. The figures take them up during the steps that follow.
    auto act = [&](int horseAction, int jockeyAction) {
        mount.setParameter("HorseAction", horseAction);
        rider.setParameter("JockeyAction", jockeyAction);
    };
    EXPECT_EQ(after(100), "RaceHsStandA RidStandA");
    // From here each call starts from the state that the one before left behind, so the order of
    // these lines matters.
    act(10, 14);
    EXPECT_EQ(after(500), "RaceHsStandB RidStandB");
    act(9, 13);
    EXPECT_EQ(after(3000), "RaceHsStandA RidStandA") << "a fidget ends by itself";
    // Puts both into the ready state directly, without an action number. The next action must be
    // able to lead them out of it.
    mount.crossFade("HorseReady", 0);
    rider.crossFade("JockeyReady", 0);
    after(20);
    act(1, 1);
    EXPECT_EQ(after(1200), "RaceHsAddSp01 RidAddSp01");
    act(4, 4);
    EXPECT_EQ(after(300), "RaceHsSp01TurnLA RidSp01TurnLA");
    act(1, 1);
    EXPECT_EQ(after(1000), "RaceHsAddSp01 RidAddSp01");
    act(8, 8);
    EXPECT_EQ(after(2000), "RaceHSAddSp03 RidAddSp03") << "a strong push lasts";
    // The horse's number stays at 8 while the jockey's changes, so the rider must go his own way
    // and leave the horse's gallop as it is.
    act(8, 12);
    EXPECT_EQ(after(300), "RaceHSAddSp03 RidAddSp03RFGB");
    // The rider returns to the plain push while the horse still keeps its state.
    act(8, 128);
    EXPECT_EQ(after(800), "RaceHSAddSp03 RidAddSp03");
    // Action 81 ends the strong push, which would otherwise last, and brings both back to the
    // first gallop.
    act(81, 81);
    EXPECT_EQ(after(1000), "RaceHsAddSp01 RidAddSp01");
    closeApp();
}

}  // namespace
