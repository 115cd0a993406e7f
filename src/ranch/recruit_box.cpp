/*
 * Draws the box that offers a free draw, one horse or ten, and checks a choice before the server
 * is asked. The buttons end in BuyHorseProcess(), except that the tutorial turns a single draw
 * into a message and the free draw normally starts a film first. BuyHorseProcess() checks the
 * diamonds, then the room in the ranch, and only then stores the choice and starts request B02.
 * Drawing also sets the state of two buttons: whether the free draw is shown, and which picture
 * the ten-horse button has.
 */
#include "ranch/recruit_box.h"

#include "boxes/adverts.h"
#include "boxes/offers.h"
#include "boxes/shop.h"
#include "frame/constants.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/tell.h"
#include "ranch/buying_requests.h"
#include "world/account.h"
#include "world/events.h"
#include "world/tutorial.h"

namespace BuyHorseF {
namespace {

using namespace PubF;
using namespace TxtF;

void recruitOne() {
    gNewUser == lesson::getHorses ? tellToRecruitTen() : BuyHorseProcess(1, 0);
}

// If the ranch is full, the player is told so before he watches the film.
void watchForOne() {
    // With no room, BuyHorseProcess() is called only for its refusal: the advert flag skips the
    // price check, and room below 1 leads to the message.
    NewShopF::ranchRoom() < 1 ? BuyHorseProcess(1, 1) : AdmobF::Admob_ShowRewardVideo();
}

// Only the top is taken from the button; the left edges are fixed, so a priced button must stand
// at x = 100.
void drawPriced(const Button& button, const std::string& label, platform::Color color, float size, int price) {
    const int top = button.area.top();
    button.draw();
    DrawF::DrawText(label, {100, top, 206, 45}, Align::centre, color, size);
    DrawZuvaNumber(CStr(price), {182, top + 45, 84, 33}, Align::centre, DrawF::yellow);
}

void drawGuide(const std::string& line, int top) {
    DrawF::DrawText(line, {340, top, 440, 45}, Align::left, DrawF::black, 0.9f);
}

}  // namespace

void BuyHorseProcess(int lNoofBuy, int lSelectAdvBuyHorse) {
    // Any number other than 1 is charged the price of ten.
    const int price = lNoofBuy == 1 ? gBuyHorseCoin : gBuyTenHorseCoin;
    if (!lSelectAdvBuyHorse && gCoin < price) {
        gBuyHorseScreen = mainScreen;
        NewShopF::tellNoDiamonds();
    } else if (NewShopF::ranchRoom() < lNoofBuy) {
        gBuyHorseScreen = mainScreen;
        NewShopF::Start_NewShop();
        tellRanchRoom();
    } else {
        ClearBuyHorseInfo();
        // The choice is stored before the request starts, so that B02 cannot begin with the
        // numbers of an earlier draw.
        gSelectNoofBuy = lNoofBuy;
        gSelectAdvBuyHorse = lSelectAdvBuyHorse;
        NetProcessF::startRequest("B02");
    }
}

void tellToRecruitTen() {
    MsgBoxF::tell("NewUser_BuyHorse", gUserName);
}

// The buttons keep the addresses of this object's own textures, which is why the box must not be
// copied. The ten-horse button has no picture until Draw_BuyHorse() chooses one.
RecruitBox::RecruitBox()
    : ButBuyHorseClose{{775, 18, 80, 80}, nullptr, [] { gBuyHorseScreen = mainScreen; }, &SoundF::AudClose, true},
      ButBuyAdvHorse{{100, 150, 206, 89}, &TexBH_btn_buy_horse_ad_2, watchForOne, &SoundF::AudCoin},
      ButBuyOneHorse{{100, 280, 206, 89}, &TexBH_btn_buy_horse_diamond, recruitOne, &SoundF::AudCoin},
      ButBuyTenHorse{{100, 410, 206, 89}, nullptr, [] { BuyHorseProcess(10, 0); }, &SoundF::AudCoin} {}

void RecruitBox::Draw_BuyHorse() {
    const bool event = gFeatured.rows() > 0;
    DrawF::Draw_Box(BoxSize::large, BuyHorse_SelectBuy, Person::trainer);
    drawFreeDraw();
    drawPriced(ButBuyOneHorse, BuyHorse_BuyHorse, DrawF::white, 0.9f, gBuyHorseCoin);
    ButBuyTenHorse.picture = event ? &TexBH_btn_buy_horse_diamond_vip : &TexBH_btn_buy_horse_diamond;
    drawPriced(ButBuyTenHorse, BuyHorse_BuyTenHorse, event ? DrawF::black : DrawF::white, 1, gBuyTenHorseCoin);
    // With the second line, the gaps are 294 - 262 = 32 and 352 - 320 = 32; without it, 294 - 236
    // = 58 and 352 - 294 = 58.
    drawGuide(BuyHorse_Guide3, BuyHorse_Guide11.empty() ? 236 : 262);  // the same gap between all three hints
    drawGuide(BuyHorse_Guide1, 294);
    drawGuide(BuyHorse_Guide11, 320);
    drawGuide(event ? BuyHorse_Guide22 : BuyHorse_Guide21, 352);
    drawGuide(event ? BuyHorse_Guide221 : BuyHorse_Guide211, 378);
    drawOdds();
}

void RecruitBox::drawFreeDraw() {
    const std::string wait = getAdvBuyHorseDate();
    const bool open = wait == "00:00:00";
    // Set before the early return, so that the button is also hidden when there are no adverts at
    // all.
    ButBuyAdvHorse.shown = AdmobF::gHaveAdvProvide && open;
    if (!AdmobF::gHaveAdvProvide) return;
    ButBuyAdvHorse.draw();
    if (!open) {
        DrawF::DrawSimpleTexture(TexBH_btn_buy_horse_ad_2_dark, 100, 150);
        drawGuide(BuyHorse_AdvBuyHorseNextTime, 148);
        DrawZuvaNumber(wait, {340, 192, 185, 32}, Align::left, DrawF::yellow);
    }
    const platform::Color color = open ? DrawF::white : platform::Color{0.7f, 0.7f, 0.7f, 1};
    DrawF::DrawText(BuyHorse_AdvBuyHorse1, {104, 155, 198, 45}, Align::centre, color, 0.9f);
    DrawF::DrawText(BuyHorse_AdvBuyHorse2, {104, 186, 198, 45}, Align::centre, color, 0.9f);
}

// What VIP levels 3 to 6 add to the chance of six stars.
void RecruitBox::drawOdds() const {
    for (int level = 3; level <= 6; ++level) {
        // Odd levels go left and even ones right: 3 and 4 share the row at 430, 5 and 6 the row at
        // 472.
        const int left = level % 2 == 1 ? 350 : 550, top = level < 5 ? 430 : 472;
        DrawF::DrawSimpleTexture(TexNSP_shop_icon_vip, left, top + 6);
        DrawZuvaNumber(CStr(level), {left + 58, top, 40, 42}, Align::centre, {1, 0.7f, 0.5f, 1});
        DrawZuvaNumber('+' + CStr(gVIPBuy6Horse[level]) + '%', {left + 100, top, 100, 42}, Align::left, DrawF::yellow);
    }
}

void RecruitBox::Touch(const ControlF::Press& press) {
    touchButtons(press, {&ButBuyHorseClose, &ButBuyAdvHorse, &ButBuyOneHorse, &ButBuyTenHorse});
}

}  // namespace BuyHorseF
