/*
 * Draws the boxes that sell a refill of hearts or the next ten levels, and finds out whether an
 * advert has been watched. The boxes change neither balance nor hearts themselves: their buttons
 * send a request or start the advert, and the handler of the reply stores the new values and
 * chooses the next screen. offerHearts notes the purpose and switches gZuvaMainScreen, from which
 * the hub makes the box. The hub also owns the AdvertTimer and steps it, so a count goes on after
 * the hearts box is gone.
 */
#include "zuva/hearts.h"

#include "boxes/adverts.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "platform/picture.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/events.h"
#include "world/top_bar.h"
#include "zuva/championship.h"
#include "zuva/hub.h"

namespace ZuvaMainF {
namespace {

using namespace DrawF;
using namespace PubF;
using NetProcessF::startRequest;
using platform::Picture;

struct WaitingBox : Panel {
    // Takes its height from the button, so the price stays in the button's row: at 318 for the
    // hearts, at 346 for the next ten levels.
    void drawPrice(const Button& button, int diamonds) {
        button.draw();
        DrawZuvaNumber(CStr(diamonds), {550, button.area.y, 48, 53});
    }

    Texture TexPT_no_live_box_bar = Picture::load("PT_no_live_box_bar");
    Texture TexMA_btn_diamond_icon_w122 = Picture::load("MA_btn_diamond_icon_w122");
    Button ButClose = closeButton();
};

struct HeartsBox : WaitingBox {
    explicit HeartsBox(AdvertTimer& advertTimer) : advertTimer(advertTimer) {}

    void Draw() override;
    void Touch(const ControlF::Press& press) override {
        touchButtons(press, {&ButClose, &ButCoinToHeart, &ButAdvToHeart});
    }
    void drawOffer(int top, int hearts);

    // Held by reference, because the count must outlast this box.
    AdvertTimer& advertTimer;
    Texture TexPT_no_live_heart = Picture::load("PT_no_live_heart");
    Texture TexPT_no_live_time_bar = Picture::load("PT_no_live_time_bar");
    Texture TexPT_no_live_box_bar_heart = Picture::load("PT_no_live_box_bar_heart");
    Texture TexMA_btn_green_w122 = Picture::load("MA_btn_green_w122");

    Button ButCoinToHeart{{492, 318, 122, 53}, &TexMA_btn_diamond_icon_w122, [] { startRequest("Y04"); }};
    // Starts the film and no request. Y07 follows from AdvertTimer::step when the film is over.
    Button ButAdvToHeart{{492, 418, 122, 53}, &TexMA_btn_green_w122, [this] { advertTimer.start(); }};
};

void HeartsBox::Draw() {
    Draw_Box(BoxSize::medium, TxtF::CoinToHeart_Title);
    DrawSimpleTexture(TexPT_no_live_heart, 257, 157);
    DrawText(TxtF::CoinToHeart_Time, {423, 207, 203, 30}, Align::centre, black, 0.9f);
    DrawSimpleTexture(TexPT_no_live_time_bar, 423, 238);
    DrawZuvaNumber(getHeartDate(), {432, 249, 185, 32});

    drawOffer(310, gMaxHeart);
    drawPrice(ButCoinToHeart, gCoinToHeart);

    // Decided anew at each draw, so the second row disappears as soon as a reply to Y07 brings the
    // count down to 0.
    ButAdvToHeart.shown = gZuvaAdvView >= 1;
    if (!ButAdvToHeart.shown) return;
    drawOffer(410, 1);
    DrawTextWrap(TxtF::CoinToHeart_AdvToHeart, {345, 412, 141, 66}, Align::left, white, 0.75f);
    ButAdvToHeart.draw();
    DrawText(TxtF::AdvView_Start, {498, 416, 110, 53}, Align::centre, white, 0.9f);
}

void HeartsBox::drawOffer(int top, int hearts) {
    DrawSimpleTexture(TexPT_no_live_box_bar, 245, top);
    DrawSimpleTexture(TexPT_no_live_box_bar_heart, 277, top + 12);
    DrawZuvaNumber("+" + CStr(hearts), {280, top + 10, 56, 42});
}

struct NextTenBox : WaitingBox {
    void Draw() override;
    void Touch(const ControlF::Press& press) override { touchButtons(press, {&ButClose, &ButCoinToNext10}); }

    Texture TexPT_no_live_box_bar_blank_big = Picture::load("PT_no_live_box_bar_blank_big");
    Button ButCoinToNext10{{492, 346, 122, 53}, &TexMA_btn_diamond_icon_w122, [] { startRequest("Y06"); }};
};

void NextTenBox::Draw() {
    Draw_Box(BoxSize::medium, TxtF::CoinToNext10_Title);
    DrawText(TxtF::CoinToNext10_RemindTime, {245, 176, 384, 42}, Align::centre, red);
    DrawSimpleTexture(TexPT_no_live_box_bar_blank_big, 245, 218);
    // The added ":" closes the last part too, so the seconds end with a separator just as the
    // hours and minutes do.
    const Fields left = getData2(getNext10Date() + ":", ":");
    int part = 0;
    for (const std::string& unit : {TxtF::CoinToNext10_Hours, TxtF::CoinToNext10_Minutes, TxtF::CoinToNext10_Seconds}) {
        // Puts the three parts at x = 250, 373 and 496. The number below uses the same part as its
        // label, because part++ comes last.
        const int x = 250 + 123 * part;
        DrawText(unit, {x + 6, 227, 116, 42}, Align::centre, white, 0.8f);
        DrawZuvaNumber(ArrayStr(left, part++), {x, 250, 128, 72});
    }
    DrawSimpleTexture(TexPT_no_live_box_bar, 245, 338);
    DrawText(TxtF::CoinToNext10_UnlockNow, {268, 338, 218, 68}, Align::left, {0.8f, 0.8f, 1, 1}, 0.9f);
    drawPrice(ButCoinToNext10, gCoinToNext10);
}

}  // namespace

// Opens nothing itself: the hub makes the box when it next draws and sees the changed screen. The
// purpose must be stored by then, since goOnWithHearts reads it after the reply.
void offerHearts(HeartFor purpose) {
    gAddHeartReturn = purpose;
    gZuvaMainScreen = heartsScreen;
}

// If the player has left an online race before its end, he may have won a heart in it that the game does not know of.
// So the game lets him go on, and the server refuses the race if he has no heart.
bool hasHeartFor(HeartFor purpose) {
    // DateTime::max() stands for no online result being due. A false answer has already switched
    // the screen to the hearts box, so the caller must simply stop.
    const bool has = gNoofHeart >= 1 || gZuvaOnlineResultDue != DateTime::max();
    if (!has) offerHearts(purpose);
    return has;
}

void AdvertTimer::start() {
    lZuvaAdvViewStartCount = true;
    lZuvaAdvViewStartTime = platform::now();
    AdmobF::Admob_ShowRewardVideo();
}

// Measures the gap between two calls, not the time since start(). Frames a few milliseconds apart
// keep moving the start time on; a film that halts the game for 30 seconds leaves a gap of 30,
// which passes the limit of 10.
void AdvertTimer::step() {
    // The reward of this film must not stay, or the next box that offers a film would give its own reward without one.
    if (!AdvViewF::gShowAdvView) AdmobF::takeReward();
    if (!lZuvaAdvViewStartCount) return;
    if (DateBetweenToSecond(lZuvaAdvViewStartTime, platform::now()) < 10) {
        lZuvaAdvViewStartTime = platform::now();
    } else if (!NetProcessF::gNetProcessStart && !NetProcessF::gConnectRetry && !LoadingBoxF::gShowLoadingBox) {
        // While a request or the loading box is busy, neither the flag nor the time changes, so a
        // later frame tries again. The flag falls before the request goes out, so one film brings
        // one Y07.
        lZuvaAdvViewStartCount = false;
        startRequest("Y07");
    }
}

std::unique_ptr<Panel> makeHeartsBox(AdvertTimer& advertTimer) {
    return std::make_unique<HeartsBox>(advertTimer);
}

std::unique_ptr<Panel> makeNextTenBox() {
    return std::make_unique<NextTenBox>();
}

}  // namespace ZuvaMainF
