/*
 * Runs the Friends scene: a table of friends with three pages, and a list of requests that can
 * take its place. openFriends decides whether F01 must fetch the lists first; the scene then
 * refreshes the player's own row, sorts, and describes both tables as columns with callbacks for
 * each row. Buttons in the rows leave a player's number in shared variables and start F05 or F06,
 * whose handlers change the tables that are drawn here. Asking a new friend goes through the
 * number box, whose result is collected once it has closed.
 */
#include "social/friends.h"

#include "boxes/input_code.h"
#include "boxes/profile_pictures.h"
#include "frame/column_table.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/scenes.h"
#include "frame/tell.h"
#include "social/friend_list.h"
#include "social/player_columns.h"
#include "world/account.h"
#include "world/meeting_clock.h"
#include "world/race_entry.h"
#include "world/race_reminder.h"
#include "world/silks.h"
#include "world/top_bar.h"

namespace FriendF {
namespace {

using namespace PubF;
using namespace TxtF;
using platform::Picture;
using platform::Texture;

int gFriendInfo = 1;  // the page on show; the next visit begins with it

// The buttons point at textures of this object and many callbacks hold `this`, so a scene must
// stay where it was built. makeScene therefore creates it directly on the heap.
struct Scene : SceneScript {
    Scene();

    void Update() override;
    void Draw() override;
    void CheckMsgBoxResult() override;
    void Idle() override;
    void Touch(const ControlF::Press& press) override;

    void nameFriendColumns();
    void nameRequestColumns();
    void turnPage();
    void askForNumber();
    void PrepareDeleteFriend(std::int64_t id, const std::string& name, bool isRequest);

    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Texture TexFD_btn_friend_add = Picture::load("FD_btn_friend_add");
    Texture TexFD_btn_friend_add_request = Picture::load("FD_btn_friend_add_request");
    std::vector<Texture> TexFriendShirt;

    Button ButBack{gLButton1, &TexPT_backButton2, [] { LoadingBoxF::BackScene(1); }, &SoundF::AudClose, true};
    Button ButPage{gLButton2, &TexPT_btn_Detail, [this] { turnPage(); }};
    Button ButAddFriend{gLButton3, &TexFD_btn_friend_add, [this] { askForNumber(); }};
    Button ButFriendRequest{gLButton4, &TexFD_btn_friend_add_request, [this] { lFriendRequestScreen = true; }};

    ColumnTable friends{{30, 132, 831, 434}};
    ColumnTable requests{{30, 132, 831, 434}};
    MsgBoxF::Question question;
    bool lFriendRequestScreen = false;
    // Each visit builds a new scene, so the offer of the bonus appears at most once a visit.
    bool lPopAddFriendBonus = true;
    // Set while the number box opened by this scene is still to be answered.
    bool lConfirmAddFriend = false;
};

// Shirt, sleeves and cap each give their style first and then three colours, the same order as
// fields 3 to 14 of a friend.
ShirtDesign shirtOf(int row) {
    return shirtDesign({gFriend_BodyStyle[row], gFriend_BodyColour0[row], gFriend_BodyColour1[row],
                        gFriend_BodyColour2[row], gFriend_SleeveStyle[row], gFriend_SleeveColour0[row],
                        gFriend_SleeveColour1[row], gFriend_SleeveColour2[row], gFriend_CapStyle[row],
                        gFriend_CapColour0[row], gFriend_CapColour1[row], gFriend_CapColour2[row]});
}

const auto isPlayer = isPlayerIn(gFriend_UserID);

void drawFriend(const Cell& cell) {
    drawRankAndName(cell, gFriend_Name[cell.row], isPlayer(cell.row) ? 0 : 40);
    // The player's own row gets no mail button.
    if (isPlayer(cell.row)) return;
    cell.button(TexPT_icon_email, 211, 16, [](int row) {
        MsgBoxF::Start_InputBox(MsgBoxF::mailToPlayer, gFriend_UserID[row], gFriend_Name[row]);
    });
}

Scene::Scene() {
    SoundF::Prepare_AudioChannel();
    nameFriendColumns();
    nameRequestColumns();
    // The list may be half an hour old, and the player may have raced since then.
    RaceF::getCurResultFromData(RaceF::gRAICount);
    // Must follow the update of the results, because it copies the account's values, and precede
    // the sort, which uses the new keys. It also sets gFriend_ReloadTex, so the first Update fills
    // TexFriendShirt, which is empty in a new scene.
    readOwnRow();
    SortFriendList(gFriend_SortBy);
}

void Scene::nameFriendColumns() {
    const auto drawRemove = [this](const Cell& cell) {
        if (isPlayer(cell.row)) return;
        cell.button(TexPT_btn_no, 23, 4,
                    [this](int row) { PrepareDeleteFriend(gFriend_UserID[row], gFriend_Name[row], false); });
    };
    // A column that can be sorted carries two sort numbers, ascending and descending: byCareer
    // gives 3 and 4.
    const auto ranked = [](TableColumn::Heading heading, int width, const Column<int>& counts, int sortBy) {
        return TableColumn{std::move(heading), width, {counts, cell::yellowNumber}, {sortBy, sortBy + 1}};
    };
    // These columns stay on show while the pages beside them change.
    friends.columns = {portraitColumn(gFriend_FBID), {TexPT_User_icon, 253, drawFriend, {}, Tone::green}};
    friends.pages = {{silksColumn(TexFriendShirt),
                      ranked(Group_CurPoint, 99, gFriend_CurPoint, byMeeting),
                      {TexPT_icon_GI, 99, gFriend_CurG1},
                      {TexPT_icon_GII, 99, gFriend_CurG2},
                      {TexPT_icon_GIII, 99, gFriend_CurG3}},
                     {ranked(TexPT_icon_GIint, 124, gFriend_INT, byCareer),
                      {TexPT_icon_GI, 124, gFriend_G1},
                      {TexPT_icon_GII, 124, gFriend_G2},
                      {TexPT_icon_GIII, 124, gFriend_G3}},
                     {ranked(TexPT_FullWin, 124, gFriend_NoofFullWin, byFullWins),
                      ranked(TexPT_friend_bar_icon_trainer, 124, gFriend_NoofTopTrainer, byTopTrainer),
                      ranked(TexPT_friend_bar_icon_horse_king, 124, gFriend_NoofTopHorse, byTopHorse),
                      {Friend_Delete, 124, drawRemove}}};
    friends.page = gFriendInfo;
    friends.marked = isPlayer;
    // The chosen order is stored before sorting, so that the handlers of F01, F05 and F06 sort the
    // list the same way afterwards.
    friends.sorting = {&gFriend_SortNo, &gFriend_SortBy, [](int key) { SortFriendList(gFriend_SortBy = key); },
                       &SoundF::AudSelect};
}

void Scene::nameRequestColumns() {
    const auto drawAsker = [](const Cell& cell) { drawRankAndName(cell, gFriendRequest_Name[cell.row]); };
    const auto drawAccept = [](const Cell& cell) {
        cell.button(TexPT_btn_yes, 11, 4, [](int row) {
            // FriendRequestConfirm writes this number, and the handler of the reply uses it to
            // find the request to remove, so it must be set before F05 starts.
            gConfirmFriend_UserID = CStr(gFriendRequest_UserID[row]);
            NetProcessF::startRequest("F05");
        });
    };
    // Declining asks the player first, unlike accepting, which starts at once.
    const auto drawDecline = [this](const Cell& cell) {
        cell.button(TexPT_btn_no, 12, 4, [this](int row) {
            PrepareDeleteFriend(gFriendRequest_UserID[row], gFriendRequest_Name[row], true);
        });
    };
    requests.columns = {portraitColumn(gFriendRequest_FBID),        {TexPT_User_icon, 253, drawAsker, {}, Tone::green},
                        {TexPT_icon_GIint, 99, gFriendRequest_INT}, {TexPT_icon_GI, 99, gFriendRequest_G1},
                        {TexPT_icon_GII, 99, gFriendRequest_G2},    {Friend_ConfirmInvite, 99, drawAccept},
                        {Friend_RejectInvite, 99, drawDecline}};
    requests.marked = isPlayerIn(gFriendRequest_UserID);
    requests.whenEmpty = nothingYet;
}

void Scene::Update() {
    // Taking the flag and clearing it in one step rebuilds the pictures once after a change, not
    // on every update.
    if (std::exchange(gFriend_ReloadTex, false)) TexFriendShirt = PrepareShirtTexture(gFriends.rows(), shirtOf);
    FacebookF::PrepareFacebookPhoto();
    RunReadyF::Check_RunReady();
}

void Scene::Draw() {
    DrawF::DrawSimpleTexture(TexPT_BG, 0, 0);
    Draw_TopBar(raceBar);
    DrawF::DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    drawButtons({&ButBack, &ButPage, &ButAddFriend, &ButFriendRequest});
    // The 3 here and in the header below is the number of entries in friends.pages; change them
    // together.
    DrawNumber(CStr(gFriendInfo) + "/3", ButPage.area.moved(0, 9));
    DrawQty(gFriendRequests.rows(), ButFriendRequest.area.left(), ButFriendRequest.area.top());

    if (lFriendRequestScreen) {
        DrawHeader(Friend_Title5);
        requests.draw(gFriendRequests.rows());
    } else {
        DrawHeader(gFriendInfo == 1 ? Friend_Title1 : gFriendInfo == 2 ? Friend_Title2 : Friend_Title4, gFriendInfo, 3);
        friends.draw(gFriends.rows());
    }
}

void Scene::CheckMsgBoxResult() {
    // Does nothing until the box that askForNumber opened has closed. An empty result then
    // replaces any old number and sends nothing.
    if (!lConfirmAddFriend || InputCodeF::gShowInputCode) return;
    lConfirmAddFriend = false;
    gAddFriend_UserID = InputCodeF::gShowInputResult;
    if (!gAddFriend_UserID.empty()) Prepare_FriendRequest();
}

void Scene::Idle() {
    // The offer comes first and only while the bonus is still to be earned. When F01 brings the
    // bonus, bonusIsNew has already set gFriendBonus to 1, so this branch is skipped and the
    // message of success follows.
    if (gFriendBonus == 0 && std::exchange(lPopAddFriendBonus, false)) {
        MsgBoxF::tell("Friend_AddFriendBonus", CStr(gAddFriendBonusCoin));
    } else if (std::exchange(gPopAddFriendSucess, false)) {
        MsgBoxF::tell("Friend_FriendBonusSuccess", CStr(gAddFriendBonusCoin));
    }
}

void Scene::Touch(const ControlF::Press& press) {
    // The buttons have the first claim on a touch. The rest goes to the table that Draw shows, so
    // the hidden one never reacts.
    if (touchButtons(press, {&ButBack, &ButPage, &ButAddFriend, &ButFriendRequest})) return;
    (lFriendRequestScreen ? requests : friends).touch(press);
}

void Scene::turnPage() {
    // From the requests, the button only leads back to the friends: someone who left page 2
    // returns to page 2, and the next press shows page 3.
    if (std::exchange(lFriendRequestScreen, false)) return;
    friends.nextPage();
    gFriendInfo = friends.page;
}

void Scene::askForNumber() {
    lConfirmAddFriend = true;
    // After a refused F03 the number is still stored, and it is handed to the box again.
    InputCodeF::Start_InputCode(Friend_Invite, User_ID, gAddFriend_UserID, InputCodeF::playerNumber);
}

// Serves both ending a friendship and declining a request. The number and the kind are stored
// before the question, because FriendDelete writes them and the handler of the reply uses the kind
// to choose the list. F06 starts only on a yes.
void Scene::PrepareDeleteFriend(std::int64_t id, const std::string& name, bool isRequest) {
    gDeleteFriend_UserID = CStr(id);
    gDeleteFriend_RequestFriend = isRequest;
    question.ask(getMsg(isRequest ? "Friend_RequestDelete" : "Friend_Delete", name), [](bool yes) {
        if (yes) NetProcessF::startRequest("F06");
    });
}

}  // namespace

void openFriends() {
    // A list fetched at 12:00 is still used at 12:20 but fetched again at 12:31, or earlier once
    // gFriendRequest is 1 or more. The handler of F01 resets both conditions.
    LoadingBoxF::fetchAndGo("Friend", "F01", gFriendListUpdateTime < platform::now() || gFriendRequest >= 1);
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace FriendF
