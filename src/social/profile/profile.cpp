/*
 * Shows the player's own page: account rows at the left, honours at the right and the race record
 * below. Draw paints this page every time and then, on top, the view that gUserInfoScreen names:
 * shirt editor, password box, cups or saved races. Touch sends a press to the open view alone, so
 * the page behind it does not react. That variable outlives the scene, so the constructor, the
 * open methods and Update keep the editor and the saved races in step with it. Typed passwords lie
 * in shared variables and are cleared when the scene starts and when their box opens or closes.
 */
#include "social/profile/profile.h"

#include <optional>

#include "account/social_login.h"
#include "boxes/bag.h"
#include "boxes/input_code.h"
#include "boxes/offers.h"
#include "boxes/profile_pictures.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/name_rules.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/tell.h"
#include "race/calendar/coin_championship.h"
#include "ranch/ranch.h"
#include "records/records.h"
#include "social/club/club.h"
#include "social/friends.h"
#include "social/player_columns.h"
#include "social/profile/saved_races.h"
#include "social/profile/shirt_editor.h"
#include "world/account.h"
#include "world/club.h"
#include "world/events.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"
#include "world/race_entry.h"
#include "world/race_kind.h"
#include "world/race_reminder.h"
#include "world/top_bar.h"
#include "zuva/hub.h"

namespace UserInfoF {
namespace {

using namespace DrawF;
using namespace PubF;
using MsgBoxF::tell;
using platform::Picture;

constexpr int leftPanel = 24, rightPanel = 446;
// The cups are numbered from 1 to 15, as indexes of TexPT_Cup and gUserTopCup.
constexpr int cupKinds = 15;
constexpr int iconPitch = 52;

// The level and the map are set before the scene changes, so that they are in place when the next
// one starts.
void Back_Process() {
    ZuvaMainF::gSelectZuvaLevel = gStoreSelectZuvaLevel;
    ZuvaMainF::gZuvaMainScreen = ZuvaMainF::mapScreen;
    LoadingBoxF::BackScene(1);
}

// Both entries must pass the rules for passwords before they are compared. After a message the box
// stays open with what was typed, so that the player can correct it.
void PrepareSendPassword() {
    if (!CheckPassword(gUserNewPassword) || !CheckPassword(gUserNewPassword2)) return tell("User_InputPasswordError");
    if (gUserNewPassword != gUserNewPassword2) return tell("User_PasswordNotMatch");
    NetProcessF::startRequest("U03");
}

// Serves the password box and the cups. Clearing the passwords does no harm when the cups close.
void closeBox() {
    forgetPasswords();
    gUserInfoScreen = mainView;
}

// Mid counts from 1, so "123456789" becomes "123 456 789".
std::string inThrees(const std::string& number) {
    return Mid(number, 1, 3) + " " + Mid(number, 4, 3) + " " + Right(number, 3);
}

struct Scene : SceneScript {
    Scene();

    void Update() override;
    void Draw() override;
    void CheckMsgBoxResult() override;
    void Idle() override;
    void Touch(const ControlF::Press& press) override;

    void Draw_BG();
    void Draw_Main();
    void Draw_UserInfo();
    void drawHonours();
    void Draw_Record();
    void Draw_NewPassword();
    void Draw_TopCupBox();
    void drawRow(int left, int top, const std::string& label, Button* detail = nullptr, Color color = white);

    void linkOrUnlink();
    void changePassword();
    void openEditor();
    void openSavedRaces();

    const TopBar topBar = LoadingBoxF::getLastScene() == "MainScr" ? raceBar : zuvaBar;
    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Texture TexUR_use_data_bar = Picture::load("UR_use_data_bar");
    Texture TexUR_use_data_box_bottom = Picture::load("UR_use_data_box_bottom");
    Texture TexUR_cup_shelf = Picture::load("UR_cup_shelf");
    Texture TexUR_btn_detail = Picture::load("UR_btn_detail");
    Texture TexUG_btn_edit = Picture::load("UG_btn_edit");
    Texture TexUR_btn_clothes = Picture::load("UR_btn_clothes");
    Texture TexPT_btn_item_list_pack = Picture::load("PT_btn_item_list_pack");
    Texture TexFB_btn_FB_enter = Picture::load("FB_btn_FB_enter");
    Texture TexFB_btn_FB_exit = Picture::load("FB_btn_FB_exit");

    Button ButBack{gLButton1, &TexPT_backButton2, Back_Process, &SoundF::AudClose, true};
    // Has no picture yet, because Draw_Main chooses it at each draw by whether an account is
    // linked.
    Button ButFB{gLButton2, nullptr, [this] { linkOrUnlink(); }};
    Button ButCloth{gLButton3, &TexUR_btn_clothes, [this] { openEditor(); }};
    Button ButBag{gLButton4, &TexPT_btn_item_list_pack, ItemListF::Start_ItemList};
    Button ButSaveRecord{gLButton5, &TexPT_btn_replay, [this] { openSavedRaces(); }};
    Button ButCoinChamp{gLButton6, &TexPT_CoinChamp, CoinChampF::openCoinChampionship};
    Button ButHelp{gLButton8, &TexPT_btn_help, MsgBoxF::openSocialPage};

    // These stand at the ends of the rows. drawRow() sets their areas.
    Button ButChangePWD{{}, &TexUG_btn_edit, [this] { changePassword(); }};
    Button ButRanch{{}, &TexUR_btn_detail, RanchF::openRanch};
    Button ButFriend{{}, &TexUR_btn_detail, FriendF::openFriends};
    Button ButUserGroup{{}, &TexUR_btn_detail, UserGroupF::openClub};
    Button ButTopCup{{}, &TexUR_btn_detail, [] { gUserInfoScreen = cupsView; }};
    Button ButWinRecord{{}, &TexUR_btn_detail, [] { RecordF::openRecordList("UserNoofG1"); }};
    Button ButFullWin{{}, &TexUR_btn_detail, [] { RecordF::openRecordList("FullWin"); }};
    Button ButTopTrainer{{}, &TexUR_btn_detail, [] { RecordF::openRecordList("UserTopTrainerCur"); }};
    Button ButTopHorse{{}, &TexUR_btn_detail, [] { RecordF::openRecordList("HorseTopHorseCur"); }};
    Button ButUserSeries{{}, &TexUR_btn_detail, [] { RecordF::openRecordList("UserSeries"); }};

    Button ButChangePWDConfirm{{634, 252, 78, 53}, &TexPT_btn_yes, PrepareSendPassword, &SoundF::AudClose};
    // No picture is set, so this is an area for touches alone, and Draw_NewPassword does not draw
    // it.
    Button ButChangePWDCancel{{676, 48, 80, 80}, nullptr, closeBox, &SoundF::AudClose, true};
    Button ButTopCupClose{{775, 18, 80, 80}, nullptr, closeBox, &SoundF::AudClose};

    std::string lUserIDStr = inThrees(CStr(gUserID));
    MsgBoxF::Question question;
    // True while the box for the old password is awaited. Without it, CheckMsgBoxResult could not
    // tell that the entry belongs to this page.
    bool lConfirmInputOldPassword = false;
    std::optional<ShirtEditor> editor;  // while its view is open
    // Once made, it stays until the scene ends, so closing and opening the view again finds it as
    // it was.
    std::optional<SavedRaces> savedRaces;
};

Scene::Scene() {
    SoundF::Prepare_AudioChannel();
    RaceF::getCurResultFromData(RaceF::gRAICount);
    forgetPasswords();
    // These two views cannot go on from the last visit, because what the player chose or typed there is gone.
    if (gUserInfoScreen == shirtView || gUserInfoScreen == passwordView) gUserInfoScreen = mainView;
    // Coming back to this view restores its scroll position, while a first opening by the button
    // starts at 0.
    if (gUserInfoScreen == savedRacesView) savedRaces.emplace(gScrolly);
}

void Scene::Update() {
    // The editor is destroyed here and not while it handles a touch, because its own method would
    // still be running then.
    if (gUserInfoScreen != shirtView) editor.reset();
    // Carries on a login that linkOrUnlink has started, step by step, as long as its status is not
    // 0.
    if (New_ResultLogger::gFBStatus != 0) FacebookF::FacebookRegister_Process();
    FacebookF::PrepareFacebookPhoto();
    RunReadyF::Check_RunReady();
}

void Scene::Draw() {
    Draw_BG();
    Draw_Main();
    Draw_UserInfo();
    drawHonours();
    Draw_Record();
    // The editor is used without a check. That holds because openEditor creates it before it sets
    // this view, and the constructor leaves this view if it finds it set. The saved races below
    // depend on the same order.
    if (gUserInfoScreen == shirtView) editor->Draw_Cloth();
    if (gUserInfoScreen == passwordView) Draw_NewPassword();
    if (gUserInfoScreen == cupsView) Draw_TopCupBox();
    if (gUserInfoScreen == savedRacesView) savedRaces->Draw_SaveData();
}

void Scene::Draw_BG() {
    DrawSimpleTexture(TexPT_BG, 0, 0);
    Draw_TopBar(topBar);
    DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
}

void Scene::Draw_Main() {
    ButFB.picture = FacebookF::gFBMeID.empty() ? &TexFB_btn_FB_enter : &TexFB_btn_FB_exit;
    // A button that is not shown here must be off before the touches come, and ButChangePWD also
    // loses its row in Draw_UserInfo.
    ButHelp.shown = ButChangePWD.shown = gOpenAllFunc;
    drawButtons({&ButBack, &ButFB, &ButCloth, &ButBag, &ButSaveRecord, &ButCoinChamp, &ButHelp});
    if (CoinChampF::gCCS_RaceCount >= RaceF::gRAICount) DrawQty(1, ButCoinChamp.area.left(), ButCoinChamp.area.top());
}

// Also gives the detail button its area, so a button can be touched only where its row was last
// drawn. For the left panel this is 24 + 363 = 387, 40 wide and as high as the row.
void Scene::drawRow(int left, int top, const std::string& label, Button* detail, Color color) {
    DrawSimpleTexture(TexUR_use_data_bar, left, top);
    DrawText(label, {left + 12, top + 4, 130, 42}, Align::left, color, 0.9f, Fit::wrap);
    if (!detail) return;
    const int nudge = detail == &ButChangePWD ? 1 : 0;  // its picture is the larger one
    detail->area = {left + 363 - nudge, top, 40, 50};
    DrawButtonDown(*detail->picture, detail->area.left(), top + 6 - nudge, detail->pressed);
}

void Scene::Draw_UserInfo() {
    int top = 57;
    // Each call moves `top` down by 50, so the order of the calls is the order on the screen.
    // Without the password row the ones below move up: the ranch then stands at 157 and not at
    // 207.
    const auto row = [&](const std::string& label, const std::string& value, Button* detail = nullptr, int news = 0) {
        drawRow(leftPanel, top, label, detail);
        DrawText(value, {180, top, 203, 50}, Align::left, white, {}, Fit::cut);  // up to the button or the portrait
        DrawQty(news, 375, top + 4);
        top += 50;
    };
    const auto outOf = [](int count, int most) { return CStr(count) + "/" + CStr(most); };

    row(TxtF::User_ID, lUserIDStr);
    row(TxtF::User_Name, gUserName);
    // Uses fixed coordinates, because the name is the second row in either case and starts at 107.
    DrawSimpleTexture(FacebookF::getFacebookPic(FacebookF::gFBMeID), {385, 111, 40, 40});
    if (gOpenAllFunc)
        row(TxtF::User_Password, gUserSetPassword ? TxtF::User_ChangePassword : TxtF::User_SetPassword, &ButChangePWD);
    // The limits for horses depend on the player's level, which is the index of both tables.
    row(TxtF::User_RanchHorse, outOf(gRanchHorse, gVIPMaxRanchHorse[gUserVIP]), &ButRanch, gNewHorse);
    row(TxtF::User_StableHorse, outOf(gHorse, gVIPMaxHorse[gUserVIP]));
    row(TxtF::User_Friend, outOf(gUserFriend, gUserMaxFriend), &ButFriend, gUserAddFriend);
    row(TxtF::User_GroupName, UserGroupF::gGroupInfo_Name, &ButUserGroup, gGroupAction);
}

// The first four of the player's cups.
void Draw_TopCup(int lLeft, int lTop) {
    // `drawn` counts across the kinds, so lower cup numbers come first: two of cup 1 and three of
    // cup 2 show as 1, 1, 2, 2.
    int drawn = 0;
    for (int cup = 1; cup <= cupKinds; ++cup)
        for (int won = 0; won < gUserTopCup[cup] && drawn < 4; ++won)
            DrawSimpleTexture(TexPT_Cup[cup], lLeft + iconPitch * drawn++, lTop);
}

void Scene::drawHonours() {
    const auto number = [](int top, std::int64_t value) {
        DrawText(CStr(value), {602, top, 229, 50}, Align::left, yellow);
    };
    // Up to three titles show as that many icons, at 593, 645 and 697. More would run out of the
    // row, so five show as one icon and "x5".
    const auto titles = [&](int top, const std::string& label, Button& detail, const Texture& icon, std::int64_t won) {
        drawRow(rightPanel, top, label, &detail);
        for (int i = 0; i < (won > 3 ? 1 : won); ++i) DrawSimpleTexture(icon, 593 + iconPitch * i, top + 4);
        if (won > 3) DrawText("x" + CStr(won), {648, top + 7, 113, 38}, Align::left, yellow);
    };

    drawRow(rightPanel, 57, TxtF::User_TopCup, &ButTopCup, yellow);
    Draw_TopCup(593, 61);
    drawRow(rightPanel, 107, TxtF::User_WorldRank, &ButWinRecord);
    // A rank of 0 means that there is none to show, and the row stays without a number.
    if (gUserRecordRank > 0) number(107, gUserRecordRank);
    // The four kinds of full win are added up and shown as one number.
    titles(157, TxtF::Race_FullWin, ButFullWin, TexPT_FullWin,
           gUserNoofFullWin + gUserNoofFullWin2 + gUserNoofFullWin3 + gUserNoofFullWin4);
    titles(207, TxtF::User_TopTrainer, ButTopTrainer, TexPT_friend_bar_icon_trainer, gUserNoofTopTrainer);
    titles(257, TxtF::User_TopHorse, ButTopHorse, TexPT_friend_bar_icon_horse_king, gUserNoofTopHorse);
    drawRow(rightPanel, 307, TxtF::User_UserSeries, &ButUserSeries);
    // Each character of this text stands for one entry, so its length is the count.
    number(307, Len(gUserSpecialList));
    drawRow(rightPanel, 357, TxtF::User_UserCurPoint);
    number(357, gCurUserPoint);
}

// The counts of grade one include the international races, which have a column of their own.
void Scene::Draw_Record() {
    // With five wins of grade one, two of them international, the first two columns show 2 and 3.
    // The order must be that of NineCounts.
    drawRecord(
        TexUR_use_data_box_bottom,
        {gUserINT, gUserG1 - gUserINT, gUserG2, gUserG3, gUserFirst, gUserSecond, gUserThird, gUserFourth, gUserLost},
        {gCurUserINT, gCurUserG1 - gCurUserINT, gCurUserG2, gCurUserG3, gCurUserFirst, gCurUserSecond, gCurUserThird,
         gCurUserFourth, gCurUserLost});
}

void Scene::Draw_TopCupBox() {
    Draw_Box(BoxSize::large, TxtF::User_TopCup);
    for (int row = 0; row < 4; ++row) DrawSimpleTexture(TexUR_cup_shelf, 68, 190 + 100 * row);
    for (int cup = 1; cup <= cupKinds; ++cup) {
        // Four cups stand on a shelf, counted from 0 for the division: cup 6 is the second on the
        // second shelf, at 290 and 250, and cup 15 the third on the last, at 460 and 450. A shelf
        // lies 40 below the top of its cups.
        const int left = 120 + 170 * ((cup - 1) % 4), top = 150 + 100 * ((cup - 1) / 4);
        DrawSimpleTexture(TexPT_Cup[cup], left, top);
        DrawText("x " + CStr(gUserTopCup[cup]), {left + 62, top - 4, 120, 48}, Align::left, black, 1.1f);
    }
}

void Scene::Draw_NewPassword() {
    // InputText returns the text as it is after this frame, so it must be stored again at each
    // draw. `typed` refers to the shared variable that PrepareSendPassword reads later.
    const auto line = [](int top, const std::string& label, std::string& typed) {
        DrawSimpleTexture(TexBX_input_bar, 242, top);
        DrawText(label, {257, top, 151, 52});
        typed = InputText(typed, {428, top, 290, 52},
                          {.maxLength = 10, .font = 1.1f, .kind = platform::gui::Field::password});
    };
    Draw_Box(BoxSize::small, TxtF::User_SetPassword);
    line(134, TxtF::User_InputNewPassword, gUserNewPassword);
    line(191, TxtF::User_InputNewPassword2, gUserNewPassword2);
    ButChangePWDConfirm.draw();
}

void Scene::CheckMsgBoxResult() {
    // Waits until the box has closed, and ignores results that this page did not ask for.
    if (!lConfirmInputOldPassword || InputCodeF::gShowInputCode) return;
    lConfirmInputOldPassword = false;
    // Takes the entry out of the shared result, so that the old password does not stay there for
    // the next user of the box. An empty entry leaves the page as it is.
    gUserOldPassword = std::exchange(InputCodeF::gShowInputResult, {});
    if (!gUserOldPassword.empty()) gUserInfoScreen = passwordView;
}

void Scene::Idle() {
    // The exchange stands last, so the flag is set only when the hint is really shown. After that
    // the hint stays away for as long as the flag is set.
    if (gOpenAllFunc && !gUserSetPassword && gUserInfoScreen == mainView && !std::exchange(gWarningSetPassword, true))
        tell("User_SetPassword");
}

void Scene::Touch(const ControlF::Press& press) {
    switch (gUserInfoScreen) {
        case shirtView:
            // The open view shares the scene's question, so the editor and the saved races ask
            // through the same object as this page.
            return editor->touch(press, question);
        case savedRacesView:
            return savedRaces->touch(press, question);
        case passwordView:
            touchButtons(press, {&ButChangePWDConfirm, &ButChangePWDCancel});
            break;
        case cupsView:
            touchButtons(press, {&ButTopCupClose});
            break;
        default:
            touchButtons(press, {&ButBack, &ButFB, &ButChangePWD, &ButCloth, &ButRanch, &ButFriend, &ButUserGroup,
                                 &ButBag, &ButCoinChamp, &ButHelp, &ButWinRecord, &ButUserSeries, &ButTopCup,
                                 &ButFullWin, &ButTopTrainer, &ButTopHorse, &ButSaveRecord});
    }
}

// Linking runs on the device first and is carried on by Update, while unlinking is a single
// request to the server. Nothing happens before the player says yes.
void Scene::linkOrUnlink() {
    if (FacebookF::gFBMeID.empty()) {
        question.ask(TxtF::getMsg("User_FacebookLoginRegister"), [](bool yes) {
            if (yes) FacebookF::FacebookRegister_Start();
        });
    } else {
        question.ask(TxtF::getMsg("User_FacebookLoginUnRegister"), [](bool yes) {
            if (yes) NetProcessF::startRequest("U14");
        });
    }
}

void Scene::changePassword() {
    // A -1 in the table means that the player's level may not change passwords.
    if (gVIPChangePassword[gUserVIP] == -1)
        return NewShopF::tellClosedAtThisLevel("User_ChangePasswordNotOpen", gVIPChangePassword);
    // Whatever was typed earlier is dropped before either way goes on. A player with a password
    // must enter it first, and CheckMsgBoxResult then opens the box for the new one. Without a
    // password that box opens at once.
    forgetPasswords();
    if (gUserSetPassword) {
        lConfirmInputOldPassword = true;
        InputCodeF::Start_InputCode(TxtF::User_InputOldPassword, TxtF::User_Password, "", InputCodeF::password);
    } else {
        gUserInfoScreen = passwordView;
    }
}

void Scene::openEditor() {
    // Made anew at each opening, and before the view changes, because Draw and Touch use it
    // without a check.
    editor.emplace();
    gUserInfoScreen = shirtView;
}

void Scene::openSavedRaces() {
    // Keeps the object of an earlier opening, with its scroll position, and makes one only if
    // there is none.
    if (!savedRaces) savedRaces.emplace(0);
    gUserInfoScreen = savedRacesView;
}

}  // namespace

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace UserInfoF
