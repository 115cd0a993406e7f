// The club scene: which page is on show, which box lies over it, and where the back button leads.
#include "social/club/club.h"

#include <map>

#include "boxes/profile_pictures.h"
#include "frame/loading_box.h"
#include "frame/scenes.h"
#include "social/club/page.h"
#include "world/race_reminder.h"
#include "world/top_bar.h"

namespace UserGroupF {
namespace {

using namespace PubF;

// gGroupAction above 0 makes the record count as expired whatever the time says. Result_GroupList
// ends both conditions: it sets gGroupAction to 0 and puts the time into the future. Code that
// needs a new fetch sets the time to {}, which lies in the past.
bool recordHasExpired() {
    return gGroup_UpdateTime < platform::now() || gGroupAction > 0;
}

void Back_Process() {
    if (gUserGroupInfo == listScreen || gUserGroupInfo == homeScreen) {
        LoadingBoxF::BackScene(1);
    } else if (gUserGroupInfo == challengeScreen) {
        gUserGroupInfo = challengesScreen;
    } else {
        // The home page appears at once with the old values. If N01 is started, Result_GroupList
        // fills in the new ones later.
        showHome();
        if (recordHasExpired()) NetProcessF::startRequest("N01");
    }
}

struct Scene : SceneScript {
    Scene();

    void Update() override;
    void Draw() override;
    void CheckMsgBoxResult() override;
    void Touch(const ControlF::Press& press) override;

    platform::Texture TexPT_BG = platform::Picture::load("PT_bg" + CStr(gBGNo));
    Button ButBack{gLButton1, &TexPT_backButton2, Back_Process, &SoundF::AudClose, true};
    // The pages and boxes are built with a reference to this object. It has to stand before the
    // two maps, because members are destroyed in reverse order and the pages must go first.
    Visit visit;
    std::map<int, std::unique_ptr<Page>> screens, boxes;
};

Scene::Scene() {
    screens[listScreen] = makeClubList(visit);
    screens[homeScreen] = makeHome(visit);
    screens[requestsScreen] = makeRequests(visit);
    screens[membersScreen] = makeMembers(visit);
    screens[boardScreen] = makeBoard(visit);
    screens[cupsScreen] = makeCups(visit);
    screens[standingsScreen] = makeStandings(visit);
    screens[challengesScreen] = makeChallenges(visit);
    screens[challengeScreen] = makeChallenge(visit);
    boxes[nameBox] = makeNameBox(visit);
    boxes[inviteBox] = makeInviteBox(visit);
    boxes[payBox] = makePayBox(visit);
    boxes[timePicker] = makeTimePicker(visit);
    boxes[stakeBox] = makeStakeBox(visit);
    boxes[memberPicker] = makeMemberPicker(visit);

    SoundF::Prepare_AudioChannel();
    SortGroupMemberList(gGroupMember_SortBy);
    gGroupMember_ReloadTex = true;
    // These values are globals and outlive the scene, so a box or a question left from an earlier
    // visit has to be cleared here.
    gUserGroupScreen = noBox;
    gConfirmQuitGroupProcess = false;
    showHome();
}

void Scene::Update() {
    FacebookF::PrepareFacebookPhoto();
    RunReadyF::Check_RunReady();
}

void Scene::Draw() {
    DrawF::DrawSimpleTexture(TexPT_BG, 0, 0);
    Draw_TopBar(raceBar);
    DrawF::DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    const Box box = boxOnShow();
    if (box != memberPicker) {  // the member picker fills the whole screen
        ButBack.draw();
        // The lookup with [] gives an empty pointer for a page that was never made, hence the
        // test. The boxes below have no such test, so each new Box value needs an entry in the
        // constructor.
        if (const auto& screen = screens[gUserGroupInfo]) screen->Draw();
    }
    if (box != noBox) boxes[box]->Draw();
}

void Scene::CheckMsgBoxResult() {
    // The mode is tested first, so the flag stays set while the mode is not 0. The exchange clears
    // it in the same step, and the scene is left only once per question.
    if (MsgBoxF::gMessageMode == 0 && std::exchange(gConfirmQuitGroupProcess, false)) LoadingBoxF::BackScene(1);
}

void Scene::Touch(const ControlF::Press& press) {
    const auto& screen = screens[gUserGroupInfo];
    const Box box = boxOnShow();
    // Under these two boxes the page still gets the movement of the press, but none of its other
    // values. The box itself gets the full press on the next line.
    if (box == inviteBox || box == payBox) screen->Touch({.moved = press.moved, .scrolls = press.scrolls});
    if (box != noBox) return boxes[box]->Touch(press);
    if (!touchButtons(press, {&ButBack}) && screen) screen->Touch(press);
}

}  // namespace

void openClub() {
    // If N01 is sent from another scene, Result_GroupList goes to "UserGroup" when the reply has
    // been read.
    LoadingBoxF::fetchAndGo("UserGroup", "N01", recordHasExpired());
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace UserGroupF
