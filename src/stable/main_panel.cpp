/*
 * Draws and handles the controls around the horse in two modes, chosen by gLongHorseList: one
 * horse with its panel, or the table of all horses. The same side buttons serve both, and choose
 * sends a press either to HorseView's panels or to the table's tabs. The horse concerned is the
 * one in gSelectHorseNo, which the arrows change. Drawing also sets the arrows' positions and
 * which buttons are shown, so Touch relies on an earlier Draw. Sending a horse to the farm or
 * retiring it goes through a question to the player before any request starts.
 */
#include "stable/main_panel.h"

#include "boxes/offers.h"
#include "frame/button.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/session.h"
#include "frame/tell.h"
#include "frame/textures.h"
#include "social/chat.h"
#include "stable/horse_view.h"
#include "stable/stable.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horse_columns.h"
#include "world/horse_table.h"
#include "world/horses.h"
#include "world/top_bar.h"

namespace MainScrF {
namespace {

using namespace PubF;
using platform::Picture;
using platform::Texture;

// Horses are numbered from 1, and the ends are joined: among five horses, a step left from 1 gives
// 0 and so 5, and a step right from 5 gives 6 and so 1.
void stepTo(int horse) {
    gSelectHorseNo = horse < 1 ? gStable.rows() : horse > gStable.rows() ? 1 : horse;
}

// The view and the question are only referred to, so they must outlive the panel. The buttons hold
// addresses of the panel's own textures, and some hold the panel itself, so a copied or moved
// panel would still point into the old one.
struct MainPanel : Panel {
    MainPanel(HorseView& view, MsgBoxF::Question& question) : view(view), question(question) {}

    void Draw() override;
    bool Touch(const ControlF::Press& press) override;

    void drawName();
    void drawSideMenu();
    void drawBadges();
    const Button* chosenButton() const;
    void choose(HorsePanel panel, ListTab tab);
    void sendToFarm();
    void retire();

    HorseView& view;
    MsgBoxF::Question& question;

    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Texture TexMA_table_bar1 = Picture::load("MA_table_bar1");
    RacingStamps stamps;
    Texture TexCH_btn_chat_room = Picture::load("CH_btn_chat_room");
    Texture TexMA_horse_name_box_arrow_L = Picture::load("MA_horse_name_box_arrow_L");
    Texture TexMA_horse_name_box_arrow_R = Picture::load("MA_horse_name_box_arrow_R");
    Texture TexMA_menu_show_btn = Picture::load("MA_menu_show_btn");
    Texture TexMA_menu_show_close_btn = Picture::load("MA_menu_show_close_btn");
    Texture TexMA_memu_table_btn_P1 = Picture::load("MA_memu_table_btn_P1");
    Texture TexMA_memu_table_btn_P1_blank = Picture::load("MA_memu_table_btn_P1_blank");
    Texture TexMA_memu_table_btn_P2 = Picture::load("MA_memu_table_btn_P2");
    Texture TexMA_memu_table_btn_P3 = Picture::load("MA_memu_table_btn_P3");
    Texture TexMA_memu_table_btn_1 = Picture::load("MA_memu_table_btn_1");
    Texture TexMA_memu_table_btn_2 = Picture::load("MA_memu_table_btn_2");
    Texture TexMA_memu_table_btn_6 = Picture::load("MA_memu_table_btn_6");
    Texture TexMA_memu_table_btn_light = Picture::load("MA_memu_table_btn_light");

    Button ButChat{{458, 40, 54, 54}, &TexCH_btn_chat_room, ChatF::Start_Chat};
    // The arrows have no picture here because drawName draws them itself. It also sets their x in
    // every frame, so the 0 is only a start value.
    Button ButHorseNameLeft{{0, 470, 50, 100}, nullptr, [] { stepTo(gSelectHorseNo - 1); }};
    Button ButHorseNameRight{{0, 470, 50, 100}, nullptr, [] { stepTo(gSelectHorseNo + 1); }};

    static constexpr Rect sideButton(float top) { return {814, top, 57, 71}; }
    Button ButChangeHorseList{sideButton(40), &TexMA_menu_show_btn, [] { gLongHorseList = !gLongHorseList; }};
    Button ButHorseDetail{sideButton(140), &TexMA_memu_table_btn_P1, [this] { choose(detailPanel, detailTab); }};
    Button ButHorseTraining{sideButton(220), &TexMA_memu_table_btn_P2, [this] { choose(trainingPanel, trainingTab); }};
    Button ButHorseItem{sideButton(300), &TexMA_memu_table_btn_P3, [this] { choose(itemPanel, itemTab); }};
    // This button overlaps the farm button below it. They can share the space because drawSideMenu
    // shows one only in the list and the other only outside it.
    Button ButHorseRace{sideButton(380), &TexMA_memu_table_btn_1, [] { gSelectHorseList = raceTab; }};
    Button ButHorseBorn{sideButton(410), &TexMA_memu_table_btn_6, [this] { sendToFarm(); }};
    Button ButHorseRetire{sideButton(490), &TexMA_memu_table_btn_2, [this] { retire(); }};
};

void MainPanel::Draw() {
    const bool empty = gStable.rows() == 0;
    // The background hides the stable scene, so it is drawn first, under everything else.
    if (gLongHorseList || empty) DrawF::DrawSimpleTexture(TexPT_BG, 0, 0);
    Draw_TopBar(stableBar);
    DrawF::DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    if (!gLongHorseList) ButChat.draw();
    // Everything after this reads the data of the selected horse, so an empty stable has to stop
    // here.
    if (empty) return drawEmptyList(noHorsesYet(), {0, 88, 871, 410});
    if (!gLongHorseList) drawName();
    drawSideMenu();
    drawBadges();
}

void MainPanel::drawName() {
    const int horse = gSelectHorseNo;
    const bool champion = gHORCoinChamp_Count[horse] != 0;
    const platform::Color color = nameColor(horse);
    const Texture& stamp = stamps.of(horse);

    DrawF::DrawSimpleTexture(TexMA_table_bar1, 0, 42);
    // The stamp takes the right end of the bar, from 215 on, so the name is narrower and smaller
    // beside it. It also takes precedence over the champion's coin, which is drawn only when there
    // is no stamp.
    if (stamp) {  // the name leaves room for it
        DrawF::DrawText(gHORName[horse], {0, 42, 215, 44}, Align::centre, color, {0.85f, 0.9f}, Fit::cut);
        DrawF::DrawSimpleTexture(stamp, 215, 42);
    } else {
        DrawF::DrawText(gHORName[horse], {0, 42, 324, 44}, Align::centre, color, {}, Fit::cut);
        if (champion) DrawF::DrawSimpleTexture(TexPT_Coin_icon, 284, 48);
    }

    // The name's position follows the sliding panel, and the arrows go with it. With the panel
    // open, left is 436 and the press areas start at 377 and 696; with it gone, left is 346 and
    // they start at 287 and 606.
    const int left = view.lHorseNameLeft();
    ButHorseNameLeft.area.x = float(left - 59);
    ButHorseNameRight.area.x = float(left + 260);
    DrawF::DrawButtonDown(TexMA_horse_name_box_arrow_L, left - 39, 520, ButHorseNameLeft.pressed);
    DrawF::DrawButtonDown(TexMA_horse_name_box_arrow_R, left + 260, 520, ButHorseNameRight.pressed);
}

void MainPanel::drawSideMenu() {
    const int horse = gSelectHorseNo;
    ButChangeHorseList.picture = gLongHorseList ? &TexMA_menu_show_close_btn : &TexMA_menu_show_btn;
    // In the list this button carries the number of the detail page, so its picture is blank. The
    // number is drawn at the end of this method, on top of the button.
    ButHorseDetail.picture = gLongHorseList ? &TexMA_memu_table_btn_P1_blank : &TexMA_memu_table_btn_P1;
    ButHorseRace.shown = gLongHorseList;
    // The farm is offered only outside the list, to a horse without a coin championship that
    // either has gHORBorn at 1 or has won a G1 race.
    ButHorseBorn.shown =
        !gLongHorseList && gHORCoinChamp_Count[horse] == 0 && (gHORBorn[horse] == 1 || gHORG1[horse] != 0);
    for (const Button* button : {&ButChangeHorseList, &ButHorseDetail, &ButHorseTraining, &ButHorseItem, &ButHorseRace,
                                 &ButHorseBorn, &ButHorseRetire})
        button->draw();
    // With no panel open there is no chosen button, and nothing is lit.
    if (const Button* chosen = chosenButton())
        DrawF::DrawSimpleTexture(TexMA_memu_table_btn_light, int(chosen->area.x), int(chosen->area.y));
    if (gLongHorseList) drawListPage(gSelectHorseListDetail, 821, 177);
}

void MainPanel::drawBadges() {
    const int horse = gSelectHorseNo;
    if (!gLongHorseList && gSpecialPoint >= 200) DrawQty(1, 814, 230);
    // Each comparison counts as 1 if the ability differs from the level of its item, so the badge
    // stands for 0 to 4 items. If two of the four differ, it is 2.
    const int itemsToRaise = (gHORHA[horse] != gHORItemALevel[horse]) + (gHORHB[horse] != gHORItemBLevel[horse]) +
                             (gHORHC[horse] != gHORItemCLevel[horse]) + (gHORHD[horse] != gHORItemDLevel[horse]);
    DrawQty(itemsToRaise, 814, 310);
}

const Button* MainPanel::chosenButton() const {
    if (gLongHorseList) {
        switch (gSelectHorseList) {
            case detailTab:
                return &ButHorseDetail;
            case trainingTab:
                return &ButHorseTraining;
            case itemTab:
                return &ButHorseItem;
            // Any tab not named above lights the race button, which belongs to the race tab.
            default:
                return &ButHorseRace;
        }
    }
    switch (view.gSelectHorseInfo) {
        case detailPanel:
            return &ButHorseDetail;
        case trainingPanel:
            return &ButHorseTraining;
        case itemPanel:
            return &ButHorseItem;
        default:
            return nullptr;
    }
}

bool MainPanel::Touch(const ControlF::Press& press) {
    // The chat comes before the check for an empty stable, so a player without horses can still
    // open it. In the list neither the chat nor the arrows are drawn, so they take no presses
    // there.
    if (!gLongHorseList && touchButtons(press, {&ButChat})) return true;
    if (gStable.rows() == 0) return false;
    if (!gLongHorseList && touchButtons(press, {&ButHorseNameLeft, &ButHorseNameRight})) return true;
    return touchButtons(press, {&ButChangeHorseList, &ButHorseDetail, &ButHorseTraining, &ButHorseItem, &ButHorseRace,
                                &ButHorseBorn, &ButHorseRetire});
}

void MainPanel::choose(HorsePanel panel, ListTab tab) {
    if (!gLongHorseList) return view.choosePanel(panel);
    // Pressing the detail button again turns the page, 1 to 2, 2 to 3 and 3 back to 1. Coming from
    // another tab returns to the page that was open last.
    if (tab == detailTab && gSelectHorseList == detailTab) gSelectHorseListDetail = gSelectHorseListDetail % 3 + 1;
    gSelectHorseList = tab;
}

// Asks the player before the selected horse leaves the stable. A horse that is entered in a race cannot leave.
void askToLetGo(MsgBoxF::Question& question, std::string_view message, std::string_view request) {
    const int horse = gSelectHorseNo;
    // Either number being other than 0 counts as entered, and then the player is told so and no
    // question is asked.
    if (gHORRegisterRaceCount[horse] != 0 || gHORRegisterRaceNo[horse] != 0) {
        MsgBoxF::tell("Horse_RetireRegistered", gHORName[horse]);
        return;
    }
    const std::string readiness = CStr(Int(gHORBornFlag[horse]));  // only "Horse_ConfirmToBreed" shows it
    // The answer comes later, and the lambda keeps only a view of the request's text. Callers must
    // therefore pass text that lives on, such as the literals used below.
    question.ask(TxtF::getMsg(message, gHORName[horse], readiness), [request](bool yes) {
        if (yes) NetProcessF::startRequest(request);
    });
}

void MainPanel::sendToFarm() {
    // At the limit for the player's VIP level, for example 5 horses of 5, more room is offered and
    // the horse stays where it is.
    if (gBornHorse >= gVIPMaxBornHorse[gUserVIP]) return NewShopF::offerMoreRoom(NewShopF::farm);
    // Breeding and recovery differ only in the question; both start the same request.
    askToLetGo(question, gHORBorn[gSelectHorseNo] == 1 ? "Horse_ConfirmToBreed" : "Horse_ConfirmToRecoverHorse", "H07");
}

// Uses the same check and question as the farm, so a horse entered in a race can't be retired
// either.
void MainPanel::retire() {
    askToLetGo(question, "Horse_ConfirmRetire", "H03");
}

}  // namespace

std::unique_ptr<Panel> makeMainPanel(HorseView& view, MsgBoxF::Question& question) {
    return std::make_unique<MainPanel>(view, question);
}

}  // namespace MainScrF
