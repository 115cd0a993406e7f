/*
 * Shows the coin championship's dates, prize totals and hall of fame, and lets the player enter.
 * openCoinChampionship goes to the scene, asking for K01 once the stored data has expired. The
 * scene reads the shared gCCS values anew on each draw, so the entry button follows takesEntry().
 * Pressing it leads through askToEnrol to a question, and the answer goes to
 * PrepareCoinChampRegister, which sends K02 if the last checks pass.
 */
#include "race/calendar/coin_championship.h"

#include "boxes/offers.h"
#include "frame/column_table.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/price_button.h"
#include "frame/scenes.h"
#include "frame/tell.h"
#include "world/account.h"
#include "world/events.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"
#include "world/race_reminder.h"
#include "world/top_bar.h"

namespace CoinChampF {
namespace {

using namespace PubF;
using namespace TxtF;
using DrawF::DrawSimpleTexture;
using DrawF::DrawText;
using DrawF::white;
using DrawF::yellow;
using platform::Picture;
using platform::Texture;

// Serves the hall of fame and the lines on the left alike; the tops in Draw_CoinChamp are spaced
// by the same 50.
constexpr int rowHeight = 50;
constexpr float smaller = 0.9f;

// Receives the answer to the question. Diamonds are checked before the win, so a player who lacks
// both hears about the diamonds. Holding exactly the price is enough.
void PrepareCoinChampRegister(bool yes) {
    if (!yes) return;
    if (gCoin < gCoinChampRegisterCoin) return NewShopF::tellNoDiamonds();
    if (gUserFirst < 1) return MsgBoxF::tell("CoinChamp_Register1Win");
    NetProcessF::startRequest("K02");
}

// The table's row number is used directly as the slot, which fits because the champions stand in
// slots from 1.
void drawChampion(const Cell& cell) {
    DrawText(gCCS_HHC_Name[cell.row], cell.area.inset(4, 0), Align::centre, white, smaller, Fit::cut);
}

void drawStars(const Cell& cell) {
    DrawHorseStar(0, gCCS_HHC_Grade[cell.row], 0, cell.area.left() + 5, cell.area.top(), {.below = 11});
}

struct Scene : SceneScript {
    Scene();

    void Update() override { RunReadyF::Check_RunReady(); }
    void Draw() override;
    void Touch(const ControlF::Press& press) override {
        touchButtons(press, {&ButBack, &ButHelp, &ButCoinChampRegister});
    }

    void Draw_CoinChamp();
    Area drawLine(const std::string& label, int top, platform::Color color) const;  // returns where its value stands
    void drawDate(const std::string& label, const std::string& date, int top) const;
    void drawTotal(const std::string& label, std::int64_t total, int top) const;
    void askToEnrol();

    // The number is read when the scene is built, so a later change of gBGNo shows in the next
    // scene.
    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Texture TexUR_use_data_bar = Picture::load("UR_use_data_bar");

    // Eight champions at 50 each make a height of 400, so all rows fit without scrolling.
    ColumnTable hall{{442, 151, 413, champions* rowHeight}, rowHeight};
    // A member, so that the question lives as long as the scene whose button asks it.
    MsgBoxF::Question lConfirmRegister;
    Button ButBack{gLButton1, &TexPT_backButton2, [] { LoadingBoxF::BackScene(1); }, &SoundF::AudClose, true};
    Button ButHelp{gLButton8, &TexPT_btn_help, [] { MsgBoxF::tell("CoinChamp_Help"); }};
    Button ButCoinChampRegister{
        {145, 460, 144, 53}, &TexMD_btn_diamond_icon, [this] { askToEnrol(); }, &SoundF::AudCoin};
};

// Little room adds a warning but does not stop the entry. With room for 3 horses the text names 3;
// with room for 8 or more it stays short.
void Scene::askToEnrol() {
    std::string question = getMsg("CoinChamp_ConfirmRegister");
    // ranchRoom() can fall below 0 when the ranch is overfull; the player is then told 0.
    const std::int64_t room = std::max<std::int64_t>(NewShopF::ranchRoom(), 0);
    if (room < champions)  // the player gets these horses with the entry
        question += '\r' + getMsg("CoinChamp_LittleRoom", CStr(room)) + getMsg("Ranch_MakeRoom");
    lConfirmRegister.ask(question, PrepareCoinChampRegister);
}

Scene::Scene() {
    SoundF::Prepare_AudioChannel();
    hall.columns = {{TexPT_Horse_icon, 248, drawChampion}, {TexPT_star, 165, drawStars}};
}

// Later calls paint over earlier ones, so the background must come first.
void Scene::Draw() {
    DrawSimpleTexture(TexPT_BG, 0, 0);
    Draw_TopBar(raceBar);
    DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    drawButtons({&ButBack, &ButHelp});
    Draw_CoinChamp();
}

void Scene::Draw_CoinChamp() {
    DrawHeader(CoinChamp_Title);
    drawDate(CoinChamp_Register, gCCS_Register_Date, 107);
    drawDate(CoinChamp_PreRace, gCCS_Pre_Date, 157);
    drawDate(CoinChamp_SemRace, gCCS_Sem_Date, 207);
    drawDate(CoinChamp_Race, gCCS_Date, 257);
    drawTotal(CoinChamp_TotalCredits, gCCS_TotalCredits, 307);
    drawTotal(CoinChamp_TotalCoin, gCCS_TotalCoin, 357);

    // One result decides both whether the button is shown and how its price is drawn, so the two
    // cannot disagree within a draw.
    const bool open = ButCoinChampRegister.shown = takesEntry();
    drawPriceButton(ButCoinChampRegister, CStr(gCoinChampRegisterCoin), open);

    hall.draw(champions);
}

// Draws the bar and the label, and leaves the value to the caller, since dates and totals use
// different fonts and colours.
Area Scene::drawLine(const std::string& label, int top, platform::Color color) const {
    DrawSimpleTexture(TexUR_use_data_bar, 24, top);
    DrawText(label, {36, top, 124, rowHeight}, Align::left, color, smaller);
    return {194, top, 224, rowHeight};
}

// The date is converted to the player's time first and then cut to 16 characters, which drops the
// seconds.
void Scene::drawDate(const std::string& label, const std::string& date, int top) const {
    constexpr int toTheMinute = 16;
    DrawNumber(Left(ServerToClientDate(date), toTheMinute), drawLine(label, top, white), Align::left);
}

// A total of 0 counts as not yet known and appears as question marks.
void Scene::drawTotal(const std::string& label, std::int64_t total, int top) const {
    const Area value = drawLine(label, top, yellow);
    if (total == 0) {
        DrawText("????", value, Align::left, white, smaller);
    } else {
        DrawNumber(CStr(total), value, Align::left, yellow);
    }
}

}  // namespace

// Both counts must lie below the meeting at which entries close. If that is 500, meeting 499 still
// takes entries and 500 does not, and a player whose own count is 500 is turned away too. Before
// the first fetch the limit is 0, so counts from 0 up give false.
bool takesEntry() {
    return RaceF::gRAICount < gCCS_Register_RaceCount && gUSR_CoinChamp_Count < gCCS_Register_RaceCount;
}

// The last argument asks for a fetch when the stored time has passed. forgetCoinChampionship()
// resets that time, which forces a fetch at the next visit.
void openCoinChampionship() {
    LoadingBoxF::fetchAndGo("CoinChamp", "K01", gCCS_UpdateTime < platform::now());
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace CoinChampF
