/*
 * Runs the scene in which horses are recruited. What it draws and which touches it takes depend on
 * two globals, gFullDisplay and gBuyHorseScreen, which the reply to a draw sets as well. That
 * reply fills the slots and raises gFullDisplay; Update() then prepares the reveal, and Draw()
 * shows nothing else until time or a tap leads to endReveal(). After that the main screen shows
 * the horse in slot gSelectNo, alone or beside the list of ten. CheckMsgBoxResult() starts the
 * scene's own requests, one at a time.
 */
#include "ranch/buy_horse.h"

#include <algorithm>

#include "boxes/adverts.h"
#include "frame/compositing.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/pending_request.h"
#include "ranch/buying_requests.h"
#include "ranch/contest.h"
#include "ranch/contest_panel.h"
#include "ranch/ranch.h"
#include "ranch/recruit_box.h"
#include "ranch/reveal.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horse_rules.h"
#include "world/pasture_columns.h"
#include "world/race_reminder.h"
#include "world/top_bar.h"
#include "world/tutorial.h"

namespace BuyHorseF {
namespace {

using namespace PubF;
using namespace TxtF;
using platform::Picture;
using platform::Texture;

// ---- The featured horses

void drawEventLine(const std::string& line, int left, int top, int size = 23) {
    DrawF::DrawTextScroll(line, {left, top, 319 - left, 28}, size);
}

std::string onDevice(const std::string& toTheMinute) {
    // The seconds are added only for the conversion to the device's time, and the cut to 16
    // characters takes them off again.
    return Left(ServerToClientDate(toTheMinute + ":00"), 16);
}

// Returns where the first horse begins.
int drawEventTime() {
    if (gFeatured.rows() == 0) return 5;
    // An empty start date is not greater than any text, so an event without one counts as begun
    // and goes on to the test below.
    if (DateToStr(serverNow()) < gBHEStartDate[1]) {
        drawEventLine(BuyHorse_EventTitle2, 0, 5);
        drawEventLine(BuyHorse_From + onDevice(gBHEStartDate[1]), 10, 32);
        drawEventLine(BuyHorse_To + onDevice(gBHEEndDate[1]), 10, 58);
        return 98;
    }
    if (CheckBuyHorseEventsStart()) {
        drawEventLine(BuyHorse_EventTitle3 + " : " + TimeStrFromSec(gBHEEndDate[1] + ":00"), 0, 5, 22);
    } else {
        drawEventLine(BuyHorse_EndEvent, 0, 5);
    }
    return 36;
}

void drawFeatured(int row, int top) {
    const bool male = gBHESex[row] == "M";
    // A female is always given the first role. Only for a male does the born value decide between
    // the second role and a runner.
    const std::string& role = !male ? Horse_Born_1 : gBHEBorn[row] == stallion ? Horse_Born_2 : Horse_Run;
    DrawF::DrawTextScroll(CStr(row) + ". " + gBHEName[row], {0, top - 2, 319, 34}, 27, Align::left, DrawF::yellow,
                          Fit::cut);
    // These two rows go on with stars and a picture instead of text, so their dashes are drawn
    // separately.
    for (const int line : {30, 59}) drawEventLine("- ", 10, top + line);
    DrawHorseStar(gBHEBorn[row], gBHEGrade[row], gBHEGradePer[row], 25, top + 14);
    DrawF::DrawSimpleTexture(getSpecialHorseTex(gBHESex[row], gBHEHR[row]), 25, top + 59);
    if (gBHEHR[row] >= gMinSpecialHR) drawEventLine('(' + Horse_Color[gBHEHR[row]] + ')', 64, top + 59);
    drawEventLine("- " + Horse_Sex + ':' + (male ? Horse_SexM : Horse_SexF) + " (" + role + ')', 10, top + 88);
    drawEventLine("- " + CStr(gBHEMinDistance[row]) + '-' + CStr(gBHEMaxDistance[row]) + Horse_Meter, 10, top + 114);
    drawEventLine("- " + (gBHEGrade[row] == 6 ? BuyHorse_EventTitle4 : BuyHorse_EventTitle1), 10, top + 140);
}

// ---- The scene

constexpr Area featuredWindow{30, 98, 338, 206};
constexpr int besideHeading = 97;  // here, the sign that more lies below hides nothing

bool horseOnShow() {
    // A slot that the last draw did not fill has grade 0, so this is also false before the first
    // draw of a visit.
    return gBuyHorseGrade[gSelectNo] > 0;
}

void Back_Process() {
    // During the lesson the player can't leave by this button: it repeats what to do instead.
    gNewUser == lesson::getHorses ? tellToRecruitTen() : LoadingBoxF::BackScene(1);
}

struct Scene : SceneScript {
    Scene();

    void Update() override;
    void Draw() override;
    bool hidesBoxes() const override { return gFullDisplay; }
    void CheckMsgBoxResult() override;
    void Idle() override;
    void Touch(const ControlF::Press& press) override;

    void drawReveal();
    void endReveal();
    void Draw_Main();
    void drawTenHorses() const;
    void Draw_BuyHorseEvent();
    void Draw_HorseInfo() const;
    void drawStars(int slot, int left, int top, int pitch, int most = 6) const;

    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Texture TexBH_buy_horse_bg = Picture::load("BH_buy_horse_bg");
    Texture TexBH_buy_horse_bg_cover = Picture::load("BH_buy_horse_bg_cover");
    Texture TexBH_btn_buy_horse_ad = Picture::load("BH_btn_buy_horse_ad");
    Texture TexBH_style_sign = Picture::load("BH_style_sign");
    Texture TexBH_10draw_box = Picture::load("BH_10draw_box");
    Texture TexBH_10draw_selecting_light = Picture::load("BH_10draw_selecting_light");
    Texture TexBH_reveal_banner = Picture::load("BH_reveal_banner");
    Texture TexBN_horse_star_mating = Picture::load("BN_horse_star_mating");
    Texture TexBN_horse_star_mating_blue = Picture::load("BN_horse_star_mating_blue");
    Texture TexMA_btn_cup = Picture::load("MA_btn_cup");
    platform::SoundClip lBuyHorseSound = platform::loadSound("BuyHorse");

    Button ButBack{gLButton1, &TexPT_backButton2, Back_Process, &SoundF::AudClose, true};
    Button ButBuyHorseRecord{gLButton2, &TexMA_btn_cup, Load_BuyHorseRecord, &SoundF::AudClose};
    Button ButBuyHorse{
        {449, 458, 361, 97}, &TexBH_btn_buy_horse_ad, [] { gBuyHorseScreen = recruitScreen; }, &SoundF::AudClick};
    // Has no picture and covers the whole screen, so a tap anywhere ends the reveal. Its action
    // holds this, so a Scene has to stay where it was made.
    Button ButFullDisplay{{0, 0, 960, 640}, nullptr, [this] { endReveal(); }, nullptr};

    RecruitBox recruitBox;
    ContestPanel contest;
    Reveal reveal;
    MsgBoxF::Question question;
    platform::Point lScrollPos;
    int lEventHeight = 0;
    bool lConnectBuyHorseEvent = true;  // featured horses that are not known yet are asked for once a visit
    bool lPlayFirstTime = true;         // the next reveal is still to be set up
};

Scene::Scene() {
    SoundF::Prepare_AudioChannel();
    // The drawn horses are globals and outlive a scene. Without this, a new visit would begin with
    // the horses of the last one.
    ClearBuyHorseInfo();
    gDisplayTenHorse = false;
}

void Scene::Update() {
    RunReadyF::Check_RunReady();
    // Runs once for each reveal. The flag is used up only while gFullDisplay is set, and
    // endReveal() sets it again for the next draw.
    if (gFullDisplay && std::exchange(lPlayFirstTime, false)) {
        reveal.PrepareAnimation(gBuyHorseGrade[gSelectNo], gBuyHorseHR[gSelectNo], gBuyHorseHair[gSelectNo]);
        SoundF::effect(lBuyHorseSound);
    }
    // The recruit box is drawn over the main screen, so the window behind it still counts as seen.
    // The contest and the list of ten take its place.
    const bool windowSeen = gBuyHorseScreen != contestScreen && horseOnShow() && !gDisplayTenHorse;
    reveal.update(gFullDisplay ? Reveal::fullScreen : windowSeen ? Reveal::inWindow : Reveal::unseen);
}

void Scene::Draw() {
    if (gFullDisplay) return drawReveal();
    DrawF::DrawSimpleTexture(TexPT_BG, 0, 0);
    Draw_TopBar(ranchBar);
    DrawF::DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    if (gBuyHorseScreen == contestScreen) return contest.Draw_BuyHorseRecord();
    Draw_Main();
    Draw_BuyHorseEvent();
    Draw_HorseInfo();
    if (gBuyHorseScreen == recruitScreen) recruitBox.Draw_BuyHorse();
}

// As soon as the camera shows the whole horse, its name appears, and then its stars one by one.
void Scene::drawReveal() {
    constexpr float named = 4.8f, aStar = 0.4f;  // seconds
    reveal.Draw_FullScreenAnimation();
    if (const float since = reveal.seconds() - named; since > 0) {
        // The banner slides in from above within 0.3 s: top is -110 at first, -49 after 0.15 s and
        // 12 from then on, because the min() stops it there.
        const int top = int(std::min(since / 0.3f, 1.0f) * 122) - 110;  // not at the bottom, where the adverts are
        DrawF::DrawSimpleTexture(TexBH_reveal_banner, 100, top);
        DrawF::DrawText(gBuyHorseName[gSelectNo], {180, top + 6, 600, 52}, Align::centre, DrawF::white, 1.5f, Fit::cut);
        // Half a pitch, 23, to the left for each star keeps the row centred: four stars begin at
        // 485 - 92 = 393. The last argument lets them appear in turn: 1 s after the name it is
        // int(1 / 0.4) = 2.
        drawStars(gSelectNo, 485 - 23 * std::clamp(gBuyHorseGrade[gSelectNo], 0, 6), top + 60, 46, int(since / aStar));
    }
    if (reveal.seconds() * 1000 >= Reveal::length) endReveal();
}

// Reached both when the time is up and by a tap. In the lesson only the first reveal gets past the
// test, since gNewUser moves on at once and the message must come only once.
void Scene::endReveal() {
    // Has to be cleared before the question is asked, because hidesBoxes() returns this flag.
    gFullDisplay = false;
    lPlayFirstTime = true;
    if (gNewUser != lesson::getHorses) return;
    gNewUser = lesson::moveHorses;
    question.tell(getMsg("NewUser_BuyTenSuccess"), [] { LoadingBoxF::GoScene("Ranch"); });
}

void Scene::Draw_Main() {
    DrawF::DrawSimpleTexture(TexBH_buy_horse_bg, 0, 42);
    // Drawn between the background and its cover, so that the cover lies over the edges of the
    // moving picture.
    if (horseOnShow() && !gDisplayTenHorse) reveal.drawWindow();
    if (!gDisplayTenHorse) DrawF::DrawSimpleTexture(TexBH_buy_horse_bg_cover, 388, 46);
    drawButtons({&ButBack, &ButBuyHorse});
    DrawF::DrawText(BuyHorse_SelectBuy, {558, 458, 204, 92}, Align::centre, DrawF::white, 1.25f);
    ButBuyHorseRecord.draw(CheckBuyHorseEventsStart() ? Pulse{1, 3} : Pulse{});
    if (gDisplayTenHorse) drawTenHorses();
}

void Scene::drawTenHorses() const {
    DrawF::DrawSimpleTexture(TexBH_10draw_box, 395, 54);
    // Goes through all ten slots even if fewer were filled; drawStars() draws nothing for a grade
    // of 0.
    for (int slot = 1; slot <= slots; ++slot) {
        const int top = 28 + 38 * slot;
        DrawF::DrawText(gBuyHorseName[slot], {422, top, 198, 38}, Align::left, DrawF::white, 0.9f, Fit::cut);
        drawStars(slot, 628, top + 1, 36);
    }
    DrawF::DrawSimpleTexture(TexBH_10draw_selecting_light, 408, 29 + 38 * gSelectNo);
}

void Scene::drawStars(int slot, int left, int top, int pitch, int most) const {
    const int grade = gBuyHorseGrade[slot];
    if (grade < 1 || grade > 6) return;
    const bool isMare = gBuyHorseSex[slot] == "F";
    const bool breeds = isMare || gBuyHorseBorn[slot] == stallion;
    const Texture& star = isMare ? TexBN_horse_star_mating : breeds ? TexBN_horse_star_mating_blue : TexPT_Bigstar;
    if (!breeds) top += 2;
    // During the reveal most grows from 0, so the stars come one by one. Elsewhere it is 6, the
    // highest grade, and holds nothing back.
    for (int i = 0; i < std::min(grade, most); ++i) DrawF::DrawSimpleTexture(star, left + i * pitch, top);
    // A horse that does not breed shows its progress as part of one more star: grade 3 with 40 per
    // cent gives three whole stars and 0.4 of a fourth. That part waits until most exceeds the
    // grade, and grade 6 has none.
    if (breeds || grade >= most) return;
    DrawF::DrawSimpleTexturePartial(TexPT_BigorangeStar, left + grade * pitch, top,
                                    float(gBuyHorseGradePer[slot]) / 100);
}

void Scene::Draw_BuyHorseEvent() {
    constexpr int height = 187;
    DrawF::DrawText(BuyHorse_EventHeader, {7, 50, 376, 43});
    // The height is that of the frame before, since it is known only once the rows are drawn. With
    // the event on and two horses it comes to 36 + 2 * 187 = 410.
    lScrollPos = DrawF::BeginScroll(featuredWindow, lScrollPos, {0, 0, 319, lEventHeight});
    lEventHeight = drawEventTime();
    for (int row = 1; row <= gFeatured.rows(); ++row, lEventHeight += height) drawFeatured(row, lEventHeight);
    DrawF::EndScroll(0, besideHeading);
}

void Scene::Draw_HorseInfo() const {
    enum Row { sex = 306, distance = 349, styles = 392, going = 435, sire = 478, dam = 521 };
    const auto write = [](const std::string& text, int left, int top, int width, DrawF::Font font = 0.9f,
                          Fit fit = Fit::shrink) {
        DrawF::DrawText(text, {left, top, width, 43}, Align::centre, DrawF::white, font, fit);
    };
    write(Horse_Sex, 9, sex, 141);
    write(Horse_Distance, 9, distance, 141);
    write(Horse_RunningMethod, 9, styles, 141);
    write(Horse_Green, 7, going, 66);
    write(Horse_Dirt, 132, going, 66);
    write(Horse_Rain, 257, going, 66);
    write(Horse_Father, 9, sire, 141);
    write(Horse_Mother, 9, dam, 141);
    // The labels above stay even when there is no horse to describe.
    if (!horseOnShow()) return;

    const int slot = gSelectNo;
    // With ten horses, the name and the stars are already in the list.
    if (!gDisplayTenHorse) {
        DrawF::DrawText(gBuyHorseName[slot], {398, 369, 463, 40}, Align::centre, DrawF::yellow, 1.1f, Fit::cut);
        drawStars(slot, 635 - 23 * std::clamp(gBuyHorseGrade[slot], 0, 6), 415, 46);
    }
    write(gBuyHorseSex[slot] == "F" ? Horse_SexF : Horse_SexM, 152, sex, 118);
    DrawF::DrawSimpleTexture(getSpecialHorseTex(gBuyHorseSex[slot], gBuyHorseHR[slot]), 270, 312);
    write(CStr(gBuyHorseMinDistance[slot]) + '-' + CStr(gBuyHorseMaxDistance[slot]) + Horse_Meter, 152, distance, 229);
    // The text holds the digits of the styles that suit the horse: "13" puts signs at 205 and 265.
    for (int style = 1; style <= 4; ++style)
        if (inStr(gBuyHorseRunningMethod[slot], CStr(style)) > 0)
            DrawF::DrawSimpleTexture(TexBH_style_sign, 175 + 30 * style, 400);
    write(getGreenGrade(gBuyHorseGreen[slot]), 73, going, 59, {0.9f, 0.9f, 1});
    write(getDirtGrade(gBuyHorseDirt[slot]), 197, going, 59, {0.9f, 0.9f, 1});
    write(getRainGrade(gBuyHorseRain[slot]), 324, going, 59, {0.9f, 0.9f, 1});
    write(gBuyHorseFather[slot], 152, sire, 229, {0.8f, 0.9f}, Fit::cut);
    write(gBuyHorseMother[slot], 152, dam, 229, {0.8f, 0.9f}, Fit::cut);
}

// The requests here start by themselves. They wait until the last request is over, or the player has answered whether
// to send it again.
void Scene::CheckMsgBoxResult() {
    // Tested before the flags below are touched, so a request that has to wait is not lost.
    if (NetProcessF::gNetProcessStart || NetProcessF::gConnectRetry || LoadingBoxF::gShowLoadingBox || gFullDisplay)
        return;
    // The flag falls when the request starts, not when it succeeds, so a failed one is not started
    // here again and again. If the horses are known already, the flag is not even read.
    if (!gBuyHorseEvents_Detail && std::exchange(lConnectBuyHorseEvent, false)) return NetProcessF::startRequest("B01");
    // A horse that the player may have won in a race takes a place on the ranch. It is fetched first, so that nobody
    // watches an advert for a horse that no longer finds a place.
    if (std::exchange(RanchF::horseMayHaveCome, false)) return NetProcessF::startRequest("C02");
    // Comes last: while one of the requests above goes first, the reward is not taken yet and
    // waits for a later call.
    if (AdmobF::takeReward()) BuyHorseProcess(1, 1);
}

// The message comes once, because the lesson moves on with it.
void Scene::Idle() {
    if (gNewUser != lesson::welcome) return;
    tellToRecruitTen();
    gNewUser = lesson::getHorses;
}

void Scene::Touch(const ControlF::Press& press) {
    // Nothing under the reveal may react, so only the button over the whole screen is asked.
    if (gFullDisplay) return void(touchButtons(press, {&ButFullDisplay}));
    if (gBuyHorseScreen == recruitScreen) return recruitBox.Touch(press);
    if (gBuyHorseScreen == contestScreen) return contest.Touch(press);
    if (press.scrolls) lScrollPos.y += ControlF::isMouseMove(ARect(featuredWindow), press.moved);
    for (int slot = 1; gDisplayTenHorse && slot <= slots; ++slot) {
        // A tap on a row only chooses the horse whose details are shown. The return keeps the same
        // tap from reaching the buttons as well.
        if (!ControlF::isMouseUp(ARect(367, 30 + 37 * slot, 446, 37), press.tapped)) continue;
        gSelectNo = slot;
        return SoundF::effect(SoundF::AudClick);
    }
    touchButtons(press, {&ButBack, &ButBuyHorseRecord, &ButBuyHorse});
}

}  // namespace

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

// Resets what outlives the scene. The drawn horses are left to the constructor of the next one.
void forgetBuying() {
    forgetContest();
    gBuyHorseScreen = mainScreen;
    gFullDisplay = false;
}

}  // namespace BuyHorseF
