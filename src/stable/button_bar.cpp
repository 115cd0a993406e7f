/*
 * Draws eight picture buttons with count badges and hands touches to them; their actions open a
 * scene, a box or another main screen. Draw paints seven buttons in one loop, leaves the race
 * button to drawRaceButton, and lays the badges over the finished pictures. One test of the
 * countdown decides both the glow on the race button and where a press on it leads, so the two
 * agree.
 */
#include "stable/button_bar.h"

#include "boxes/shop.h"
#include "frame/button.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/number_fonts.h"
#include "frame/textures.h"
#include "race/calendar/race_list.h"
#include "race/card/open_card.h"
#include "ranch/ranch.h"
#include "records/records.h"
#include "stable/news.h"
#include "stable/stable.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/top_bar.h"
#include "world/tutorial.h"

namespace MainScrF {
namespace {

using namespace PubF;
using platform::Picture;
using platform::Texture;

// Needs a registered horse and at most 30 seconds left: at 31 it is still false, and without a
// registration the countdown does not matter.
bool aHorseIsAboutToStart() {
    return RaceF::gRaceCurRegisterHORNo > 0 && gRaceRemindSec <= 30;
}

void goRacing() {
    if (aHorseIsAboutToStart()) {
        RaceCardF::openRaceCard(RaceF::gRAICount, RaceF::gRAIRacNo);
    } else {
        RaceListF::openRaceList();
    }
}

struct ButtonBar : Panel {
    void Draw() override;
    bool Touch(const ControlF::Press& press) override;

    void drawRaceButton();

    // The buttons below hold the addresses of these pictures, so a copy of the panel would still
    // point into the old one.
    Texture TexMA_btn_palyer_data = Picture::load("MA_btn_palyer_data");
    Texture TexMA_btn_room = Picture::load("MA_btn_room");
    Texture TexMA_btn_race = Picture::load("MA_btn_race");
    Texture TexRH_btn_buy_horse = Picture::load("RH_btn_buy_horse");
    Texture TexMA_btn_cup = Picture::load("MA_btn_cup");
    Texture TexMA_btn_in_app = Picture::load("MA_btn_in_app");
    Texture TexMA_btn_notice = Picture::load("MA_btn_notice");

    Button ButBack{gLButton1, &TexPT_backButton2, [] { LoadingBoxF::BackScene(1); }};
    Button ButUserInfo{gLButton2, &TexMA_btn_palyer_data, [] { LoadingBoxF::GoScene("UserInfo"); }};
    Button ButStable{gLButton3, &TexMA_btn_room, RanchF::openRanch};
    Button ButRun{gLButton4, &TexMA_btn_race, goRacing};
    Button ButBuyHorse{gLButton5, &TexRH_btn_buy_horse, [] { LoadingBoxF::GoScene("BuyHorse"); }, &SoundF::AudClose};
    Button ButCup{gLButton6, &TexMA_btn_cup, [] { RecordF::openRecordMenu(); }, &SoundF::AudClose};
    Button ButShop{gLButton7, &TexMA_btn_in_app, [] { NewShopF::Start_NewShop(); }};
    Button ButNews{gLButton8, &TexMA_btn_notice, [] { gMainScreen = newsScreen; }};
};

void drawBadge(int count, const Button& button) {
    DrawQty(count, int(button.area.x), int(button.area.y));
}

void ButtonBar::Draw() {
    for (const Button* button : {&ButBack, &ButUserInfo, &ButStable, &ButBuyHorse, &ButCup, &ButShop, &ButNews})
        button->draw();
    drawRaceButton();
    // Shows 1 as long as the championship's meeting is not past: with gCCS_RaceCount 120 that
    // holds up to meeting 120 and ends at 121.
    drawBadge(CoinChampF::gCCS_RaceCount >= RaceF::gRAICount ? 1 : 0, ButUserInfo);
    drawBadge(gNewHorse, ButStable);
    drawBadge(gBuyHorseEvents > 0 ? 1 : 0, ButBuyHorse);
    drawBadge(CheckNoofNews(), ButNews);
}

// The button to the races pulses when the selected horse has reached its full speed and power. It glows when one of the
// player's horses is about to start in a race.
void ButtonBar::drawRaceButton() {
    const bool perfect = gHORSpeedRatio[gSelectHorseNo] == 1 && gHORPowerRatio[gSelectHorseNo] == 1;
    // The lesson comes first, so its pulse shows whatever the horse's condition; during other
    // lessons a horse in full condition causes no pulse.
    if (gNewUser == lesson::trained) {
        ButRun.draw(Pulse{1, 1});
    } else if (gNewUser == 0 && perfect) {
        ButRun.draw(Pulse{1, 5});
    } else {
        ButRun.draw();
    }
    if (aHorseIsAboutToStart())
        DrawF::DrawTextureShrink(TexPT_btn_light_selecting, int(gLButton4.x), int(gLButton4.y), Pulse{3, 11});
}

// ButRun is drawn apart from the others but has to be in this list, or it would show and not
// react.
bool ButtonBar::Touch(const ControlF::Press& press) {
    return touchButtons(press,
                        {&ButBack, &ButUserInfo, &ButStable, &ButRun, &ButBuyHorse, &ButCup, &ButNews, &ButShop});
}

}  // namespace

std::unique_ptr<Panel> makeButtonBar() {
    return std::make_unique<ButtonBar>();
}

}  // namespace MainScrF
