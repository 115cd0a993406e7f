/*
 * Runs the title screen up to the point where a login request goes out. gLoginScreen, which the
 * login requests also set when the server refuses, decides which box Scene draws and which buttons
 * it offers for a touch. A tap on the title sends a saved account through LoginProc(); without
 * one, the way leads through language and name to the same function. The recovery button sets
 * gRecoverProcess, which turns that way to the recovery box and makes the request chain fetch the
 * old account before the login. Throughout, gUserID 0 means that no account is known.
 */
#include "account/login.h"

#include <array>

#include "account/login_requests.h"
#include "account/save_watch.h"
#include "account/social_login.h"
#include "boxes/entry_box.h"
#include "frame/button.h"
#include "frame/constants.h"
#include "frame/device_setup.h"
#include "frame/links.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/name_rules.h"
#include "frame/popups.h"
#include "frame/random.h"
#include "frame/saved_data.h"
#include "frame/session.h"
#include "frame/tell.h"
#include "frame/textures.h"
#include "net/connecting_box.h"
#include "net/requests.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/jockeys.h"

namespace LoginScrF {
namespace {

using namespace PubF;
using platform::Picture;
using platform::Texture;

// English and Japanese share the "_Eng" pictures and the font size, so only gLang tells the two
// apart, not gLangStr.
struct Language {
    int id;
    const char* ending;  // of the pictures with words in them
    int fontSize;
};
constexpr Language traditional{1, "_Chi", 25};
constexpr Language english{2, "_Eng", 23};
constexpr Language simplified{3, "_Sim", 25};
constexpr Language japanese{5, "_Eng", 23};

// Sets the globals first, because the connecting picture is found by gLangStr. An id outside the
// four, such as 4, changes gLang but keeps the former picture ending and font size.
void speak(int id) {
    gLang = id;
    for (const Language& language : {traditional, english, simplified, japanese}) {
        if (language.id != id) continue;
        gLangStr = language.ending;
        gFontSize = language.fontSize;
    }
    TexLC_Connect = Picture::load("LC_connecting" + gLangStr, platform::Shelf::game);
    LoadGirl();
    TxtF::Init_Language();
}

// Reads the saved settings. Returns whether they hold an account to log in with.
bool getSetting() {
    const Fields record = SaveDataF::CheckNewSave();
    const int level = ArrayInt(record, 2);
    // Only levels 1 and 2 are taken from the record. With another value, such as 0, the present
    // level is applied again.
    useDisplayLevel(level == 1 || level == 2 ? level : gDisplayLevel);
    SoundF::gBGMusic = ArrayInt(record, 3);
    SoundF::gSoundOpen = ArrayInt(record, 4);
    gUserID = ArrayInt64(record, 6);
    gPWD = ArrayStr(record, 8);
    const int background = ArrayInt(record, 9);
    gBGNo = background == 2 ? 2 : 1;
    for (int i = 1; i <= 5; ++i) EtceteraF::gSchID[i] = ArrayInt(record, 9 + i);
    // The saved language counts only together with an account. Without one, gLang stays as it was,
    // and the caller picks a language through speak() or greet().
    if (SaveDataF::loginIn(record) != 0) {
        speak(ArrayInt(record, 0));
        return true;
    }
    // LoginProc() and the recovery button take gUserID 0 for a new player, so an id without a
    // usable login must not stay behind.
    gUserID = 0;
    gPWD.clear();
    return false;
}

// For a player whom the device does not know yet.
void greet(int language = getSystemLanguage()) {
    // getSetting() has filled both switches from a record without an account, so they are turned
    // on here.
    SoundF::gBGMusic = SoundF::gSoundOpen = 1;
    speak(language);
}

// Coloured shapes that drift over the title.
struct Confetti {
    int lPatternType = 0;
    float lPatternSpeed = 0;
    platform::Color lPatternColor;
    float lPatternLeft = 0;
    float lPatternTop = 0;

    // Gives a whole number from 0 to count - 1, as long as Rnd() stays below 1: with count 4 and
    // Rnd() 0.6, Int(2.4) is 2.
    static float draw(int count) { return Int(Rnd() * float(count)); }
    void placeAnew();
    void move();
};

// The buttons hold pointers to the scene's textures, and callbacks that capture this, so a Scene
// must stay where it was made.
struct Scene : SceneScript {
    Scene();

    void Update() override {
        SoundF::SoundPlay(1, AudBGMusic, SoundF::gBGMusicVolume, true);
        FacebookF::FacebookRecover_Process();
    }
    void Draw() override;
    void Touch(const ControlF::Press& press) override;

    void Draw_BG();
    void Draw_PatternBG();
    void Draw_SelectLang();
    void Draw_Recover();
    void Draw_InputName();

    void start();
    void askLanguage();
    void chooseLanguage(const Language& language);
    void languageChosen();
    void RandomName();
    void confirmName();
    void PrepareRecover();

    Texture TexZLS_main = Picture::load("ZLS_main");
    Texture TexZLS_main_logotype = Picture::load("ZLS_main_logotype");
    Texture TexZLS_main_start = Picture::load("ZLS_main_start");
    Texture TexLC_btn_data_input = Picture::load("LC_btn_data_input");
    Texture TexCLS_btn_login_with_FB = Picture::load("CLS_btn_login_with_FB");
    Texture TexLG_btn_random_dice = Picture::load("LG_btn_random_dice");
    Texture TexLG_select_language_eng = Picture::load("LG_select_language_eng");
    Texture TexLG_select_language_trad = Picture::load("LG_select_language_trad");
    Texture TexLG_select_language_sim = Picture::load("LG_select_language_sim");
    Texture TexLG_select_language_jpn = Picture::load("LG_select_language_jpn");
    // Slot 0 stays empty: the shapes are numbered from 1 to 4, like their pictures.
    std::array<Texture, 5> TexZLS_pattern;
    platform::SoundClip AudBGMusic = platform::loadSound("menu03_22050_stereo");
    std::array<Confetti, 20> confetti;

    // Title
    Button ButQuit{{}, nullptr, [this] { question.askToQuit(); }, &SoundF::AudClose, true};
    Button ButRecover{{850, 0, 110, 95},
                      nullptr,
                      [this] {
                          // languageChosen() reads this flag to open the recovery box instead of
                          // the name box.
                          gRecoverProcess = true;
                          // A player with a saved account keeps his language and sound settings
                          // while he recovers another one.
                          if (gUserID == 0) greet();
                          askLanguage();
                      },
                      &SoundF::AudClose};
    Button ButStart{{0, 0, 960, 640}, nullptr, [this] { start(); }};

    // Languages
    Button ButEnglish{
        {282, 180, 396, 52}, &TexLG_select_language_eng, [this] { chooseLanguage(english); }, &SoundF::AudClick};
    Button ButChinese{
        {282, 260, 396, 52}, &TexLG_select_language_trad, [this] { chooseLanguage(traditional); }, &SoundF::AudClick};
    Button ButSimChinese{
        {282, 340, 396, 52}, &TexLG_select_language_sim, [this] { chooseLanguage(simplified); }, &SoundF::AudClick};
    Button ButJapanese{
        {282, 420, 396, 52}, &TexLG_select_language_jpn, [this] { chooseLanguage(japanese); }, &SoundF::AudClick};
    Button ButLanguageClose{{760, 65, 80, 80}, nullptr, [] { gLoginScreen = title; }, &SoundF::AudClick, true};

    // Recovery
    Button ButRecoverConfirm{{591, 302, 78, 53}, &TexPT_btn_yes, [this] { PrepareRecover(); }, &SoundF::AudClose};
    Button ButRecoverFB{{280, 430, 313, 53},
                        &TexCLS_btn_login_with_FB,
                        [] {
                            // A recovery that succeeded has cleared the flag, yet this box may
                            // still be open if the login after it failed.
                            gRecoverProcess = true;
                            FacebookF::FacebookRecover_Start();
                        },
                        &SoundF::AudClose};
    Button ButRecoverCancel{{714, 57, 80, 80},
                            nullptr,
                            [] {
                                forgetRecovery();
                                gLoginScreen = title;
                            },
                            &SoundF::AudClose,
                            true};

    // New players
    EntryBox name{[this] { confirmName(); }, [] { gLoginScreen = title; }};
    Button ButRandomName{{664, 170, 40, 40}, nullptr, [this] { RandomName(); }};
    EntryBox invitation{LoginProc, [this] {
                            invitation.again();
                            // A code left behind would go out with the next login, or stop it in
                            // LoginProc() if its length is not 10.
                            gInviteCode.clear();
                            gLoginScreen = title;
                        }};

    MsgBoxF::Question question;
};

Scene::Scene() {
    FlurryF::Flurry_Init();
    // Has to be read before speak() below replaces gLang with the system language.
    const int chosen = gLang;
    if (!getSetting()) {
        speak(getSystemLanguage());
        // A new player who was sent back here while choosing a name keeps the language that he has chosen.
        if (gLoginScreen != title) greet(chosen);
    }
    for (int i = 1; i <= 4; ++i) TexZLS_pattern[static_cast<std::size_t>(i)] = Picture::load("ZLS_pattern" + CStr(i));
    SoundF::Prepare_AudioChannel();
    gInviteCode.clear();
    forgetRecovery();
    CloseAllSystemProcess();
    NetProcessF::gTranReset = true;
    NetProcessF::getNewTranNo();
    invitation.ButClose.back = true;
    if (gLoginScreen != title) return;
    if (const std::string place = SaveDataF::unreadLogin(); !place.empty()) MsgBoxF::tell("Login_Unreadable", place);
}

// ---- Drawing

void Scene::Draw() {
    Draw_BG();
    switch (gLoginScreen) {
        case title:
            if (!gSystemProcessing) DrawF::DrawSimpleTexture(TexZLS_main_start, 385, 430, Pulse{1, 1});
            break;
        case languageBox:
            Draw_SelectLang();
            break;
        case recoveryBox:
            Draw_Recover();
            break;
        case nameBox:
            Draw_InputName();
            break;
        // This is the invitation box, which opens when the server refuses a login with reason 4, 5
        // or 6.
        default:
            invitation.draw(TxtF::Login_InputInviteCode, TxtF::User_InviteCode, gInviteCode, 280, 10);
    }
}

// Draws the text twice, in white one pixel to the right and below, then in blue on top, so that it
// stands out from the picture behind it.
void drawNote(const std::string& text, int left, Align align) {
    DrawF::DrawText(text, {left + 1, 606, 200, 40}, align, DrawF::white, 0.8f);
    DrawF::DrawText(text, {left, 605, 200, 40}, align, {0, 0, 1, 1}, 0.8f);
}

void Scene::Draw_BG() {
    DrawF::DrawSimpleTexture(TexZLS_main, 0, 0);
    Draw_PatternBG();
    DrawF::DrawSimpleTexture(TexZLS_main_logotype, 210, 90);
    if (gUserID > 0) {
        // Groups the digits for reading: 123456789 becomes "123 456 789". The last group takes up
        // to 20 digits, so a longer id is not cut after the ninth.
        const std::string digits = CStr(gUserID);
        drawNote("ID : " + Left(digits, 3) + ' ' + Mid(digits, 4, 3) + ' ' + Mid(digits, 7, 20), 20, Align::topLeft);
    }
    drawNote("Ver " + std::string(gVersion), 740, Align::topRight);
    DrawF::DrawButtonDown(TexLC_btn_data_input, 880, 18, ButRecover.pressed);
}

void Confetti::placeAnew() {
    // Pieces drift left as fast as they fall, so many start beyond the right edge of the 960 wide
    // screen: one that starts at 1300 is at about 661 when it reaches the bottom.
    lPatternLeft = draw(1260) + 100;
    lPatternTop = 1;
    lPatternType = int(draw(4)) + 1;
    lPatternSpeed = draw(4) + 1;
    constexpr std::array<platform::Color, 7> colors{{{1, 0, 0, 0.3f},
                                                     {0, 1, 0, 0.3f},
                                                     {0, 0, 1, 0.3f},
                                                     {1, 1, 0, 0.3f},
                                                     {0, 1, 1, 0.3f},
                                                     {1, 0, 1, 0.3f},
                                                     {0, 0, 0, 0.3f}}};
    lPatternColor = colors[static_cast<std::size_t>(draw(7))];
}

void Confetti::move() {
    // The same step goes down and to the left, which makes a diagonal. Speed 4 gives 0.2 for each
    // unit of gTimeElapsed.
    const float way = lPatternSpeed / 20 * gTimeElapsed;
    lPatternTop += way;
    lPatternLeft -= way;
}

void Scene::Draw_PatternBG() {
    for (Confetti& piece : confetti) {
        // A top of 0 marks a piece that was never placed. placeAnew() sets 1, and pieces only move
        // down, so a placed piece does not fall back into that state.
        if (piece.lPatternTop == 0 || piece.lPatternTop >= 640 || piece.lPatternLeft <= -40) {
            piece.placeAnew();
        } else {
            piece.move();
        }
        platform::gui::setTint(piece.lPatternColor);
        DrawF::DrawSimpleTexture(TexZLS_pattern[static_cast<std::size_t>(piece.lPatternType)], int(piece.lPatternLeft),
                                 int(piece.lPatternTop));
    }
    // Without this, whatever is drawn next would take on the colour of the last piece.
    platform::gui::setTint(gDefaultColor);
}

void Scene::Draw_SelectLang() {
    DrawF::Draw_Box(BoxSize::medium, "", 149, 100);
    for (const Button* button : {&ButEnglish, &ButChinese, &ButSimChinese, &ButJapanese}) button->draw();
}

void Scene::Draw_Recover() {
    DrawF::Draw_Box(BoxSize::medium, TxtF::User_Recover, Person::hostess);
    // Draws one line of the form and stores the edited text straight back in the caller's variable
    // in each frame, so PrepareRecover() finds the input there without a further step.
    const auto row = [](const std::string& label, std::string& text, int top, int mostUnits,
                        platform::gui::Field kind) {
        DrawF::DrawSimpleTexture(TexBX_input_bar, 199, top);
        DrawF::DrawText(label, {209, top, 164, 52});
        text = DrawF::InputText(text, {381, top, 280, 52}, {.maxLength = mostUnits, .font = 1.1f, .kind = kind});
    };
    row(TxtF::User_ID, gRecoverUserID, 174, 9, platform::gui::Field::text);
    row(TxtF::User_Password, gRecoverUserPWD, 241, 10, platform::gui::Field::password);
    DrawF::DrawText(TxtF::User_FBRecover, {110, 385, 654, 42}, Align::centre, DrawF::black);
    drawButtons({&ButRecoverConfirm, &ButRecoverFB});
}

void Scene::Draw_InputName() {
    name.draw(TxtF::Login_InputName, TxtF::User_Name, gUserName, 230, 30);
    if (chineseText())
        DrawF::DrawButtonDown(TexLG_btn_random_dice, int(name.corner().x) + 430, int(name.corner().y) + 88,
                              ButRandomName.pressed);
}

// ---- Touches

void Scene::Touch(const ControlF::Press& press) {
    switch (gLoginScreen) {
        case title:
            // ButStart covers the whole screen, the corner of ButRecover included, and is
            // therefore listed last.
            touchButtons(press, {&ButQuit, &ButRecover, &ButStart});
            break;
        case languageBox:
            touchButtons(press, {&ButChinese, &ButEnglish, &ButSimChinese, &ButJapanese, &ButLanguageClose});
            break;
        case recoveryBox:
            touchButtons(press, {&ButRecoverConfirm, &ButRecoverFB, &ButRecoverCancel});
            break;
        case nameBox:
            // In other languages RandomName() would do nothing but clear the name that the player
            // has typed.
            ButRandomName.shown = chineseText();
            touchButtons(press, {&name.ButYes, &name.ButClose, &ButRandomName});
            break;
        default:
            touchButtons(press, {&invitation.ButYes, &invitation.ButClose});
    }
}

void Scene::start() {
    // Closing the language or recovery box leaves the flag set. If it stayed, a new player would
    // end up in the recovery box after choosing a language.
    gRecoverProcess = false;
    // Reads the saved data again at the tap, so an account that has become readable since the
    // scene was made is found.
    if (getSetting()) {
        LoginProc();
        return;
    }
    greet();
    askLanguage();
}

void Scene::askLanguage() {
    gLoginScreen = languageBox;
}

void Scene::chooseLanguage(const Language& language) {
    // Switches before asking, so that the question appears in the language it is about. After a
    // no, that language stays current and the box stays open for another choice.
    speak(language.id);
    question.ask(TxtF::getMsg("Sys_ConfirmLang"), [this](bool yes) {
        if (yes) languageChosen();
    });
}

void Scene::languageChosen() {
    if (gRecoverProcess) {
        forgetRecovery();
        gLoginScreen = recoveryBox;
        return;
    }
    // RandomName() picks from this list, so it has to be filled first.
    JockeyF::getJockeyList();
    // A name kept from a login that was not completed comes before a random one, so that the
    // player can go on with the same name.
    gUserName = SaveDataF::getKey(newNameKey);
    if (gUserName.empty()) RandomName();
    name.again();
    gLoginScreen = nameBox;
}

// Makes a Chinese name from one character each of three jockeys' names. In other languages, the name stays empty.
void Scene::RandomName() {
    gUserName.clear();
    if (!chineseText()) return;
    // Jockeys count from 1: with 30 of them and Rnd() 0.5, the pick is number 16. Each call draws
    // afresh, so the same jockey can come up twice.
    const auto pick = [] { return JockeyF::gJOCName[1 + int(Int(Rnd() * float(JockeyF::gNoofJockey)))]; };
    // Takes the first character of one name, the second of another and the last of a third: ABC,
    // DEF and GHI give AEI.
    gUserName = Left(pick(), 1);
    gUserName += Mid(pick(), 2, 1);
    gUserName += Right(pick(), 1);
}

void Scene::confirmName() {
    // The two checks answer in opposite ways: UserNameCheckValid() returns 0 for a good name,
    // CheckInvalidChar() returns true for one.
    if (UserNameCheckValid(gUserName) != 0) {
        MsgBoxF::tell("Login_UserNameTooLong");
    } else if (!CheckInvalidChar(gUserName)) {
        MsgBoxF::tell("InputCode_Invalid");
    } else {
        question.ask(TxtF::getMsg("Sys_ConfirmInputName"), [](bool yes) {
            if (yes) {
                LoginProc();
            } else {
                gLoginScreen = title;
            }
        });
    }
}

void Scene::PrepareRecover() {
    // The id must have exactly nine characters, the most that the input field takes. With eight,
    // the player gets a message and no request is sent.
    if (Len(gRecoverUserID) != 9 || !CheckMemberID(gRecoverUserID)) {
        MsgBoxF::tell("User_IDError");
    } else if (!CheckPassword(gRecoverUserPWD)) {
        MsgBoxF::tell("User_InputPasswordError");
    } else {
        // The request chain sends U02, which looks for the old account, only while this is set;
        // otherwise it would go straight to the login.
        gRecoverProcess = true;
        gRecoverFBID.clear();  // after a failed try with the social network, the server would still look for this id
        NetProcessF::startLogin();
    }
}

}  // namespace

// Called when U02 has found an account other than the one saved here. The request chain has
// stopped at that point, and the answer decides whether it goes on.
void askForOtherAccount() {
    // Static, so that the question and its callback outlive this call.
    static MsgBoxF::Question question;
    question.ask(TxtF::getMsg("Setting_Reset"), [](bool yes) {
        // gRecoverProcess is still set, so U01 logs in with gFoundUserID and gFoundPWD. The saved
        // account is not replaced until that login succeeds.
        if (yes) return NetProcessF::startLogin("U01");
        gRecoverProcess = false;
        forgetRecovery();
        gLoginScreen = title;
    });
}

void offerReset() {
    static MsgBoxF::Question question;
    question.ask(TxtF::getMsg("Setting_SelectReset"), [](bool yes) {
        if (!yes) return;
        // The variables are reset only after the deletion has worked. If it fails, the account in
        // memory stays as it is.
        if (!SaveDataF::DeleteAllNow()) return SaveDataF::tellNotSaved("Setting_ResetFailed");
        SettingF::Reset_Variable();
        MsgBoxF::tell("Setting_DeleteAllSuccess");
    });
}

// The common last step for saved accounts, new names and invitation codes. It either tells the
// player what is wrong or starts the request chain.
void LoginProc() {
    // An empty code is allowed, because a player need not have one. Any other must have exactly
    // ten characters.
    if (!gInviteCode.empty() && Len(gInviteCode) != 10) {
        MsgBoxF::tell("Login_InviteCodeError");
        return;
    }
    // Makes U01 send gUserID and gPWD instead of an account found by a recovery that was broken
    // off.
    gRecoverProcess = false;
    // The drive with the saved account may have been connected while the player typed a new name.
    if (gUserID == 0 && SaveDataF::loginIn(SaveDataF::CheckNewSave()) != 0) {
        // Fills gUserID, so the block for new players below is skipped and the old account logs in
        // instead of a new one being made.
        getSetting();
        gLoginScreen = title;
    }
    if (gUserID == 0) {
        // The name has to be stored before the request goes out, since the game may end before the
        // answer arrives. If saving fails, nothing is sent.
        SaveDataF::SaveKey(newNameKey, gUserName);
        if (!SaveDataF::DataSave()) return SaveDataF::tellNotSaved("Login_CannotSave");
    }
    NetProcessF::startLogin();
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace LoginScrF
