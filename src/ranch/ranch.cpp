/*
 * Runs the ranch screen, from which horses go to the stable, the farm or another player, are mixed
 * or retire. Touch picks the action by three shared states: gRanchScreen tells whether a dialog is
 * open, gRanchCombineMode whether Mixing has taken over the list, and gNewUser which step of the
 * tutorial is on. An action first checks what the game knows itself, then usually asks the player,
 * and then starts a request; the reply handlers change the shared list. Idle starts what no button
 * asks for, such as fetches after a doubtful move.
 */
#include "ranch/ranch.h"

#include "boxes/entry_box.h"
#include "boxes/offers.h"
#include "boxes/shop.h"
#include "breeding/farm.h"
#include "frame/constants.h"
#include "frame/links.h"
#include "frame/loading_box.h"
#include "frame/name_rules.h"
#include "frame/number_fonts.h"
#include "frame/popups.h"
#include "frame/price_button.h"
#include "frame/tell.h"
#include "net/requests.h"
#include "ranch/mixing.h"
#include "ranch/ranch_requests.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horse_naming.h"
#include "world/horses.h"
#include "world/pasture_columns.h"
#include "world/race_reminder.h"
#include "world/top_bar.h"
#include "world/tutorial.h"

namespace RanchF {
namespace {

using namespace PubF;
using MsgBoxF::tell;
using NetProcessF::startRequest;
using platform::Picture;
using platform::Texture;

constexpr int numberLength = 9;  // of a player's number
constexpr int closed = -1;       // in a VIP table: not allowed at this level

// This and the next two functions look at the selected row, so a horse must be selected. Touch
// makes sure of it with acts, Draw_RanchList by testing for an empty list first.
bool atAuction() {
    return gRanchStatus[selectedRow()] == 1;
}
bool ofCoinChampionship() {
    return gRanchCoinChamp_Count[selectedRow()] != 0;
}
bool isStallion() {
    return gRanchBorn[selectedRow()] == stallion;
}

void Back_Process() {
    gRanchCombineMode = false;
    LoadingBoxF::BackScene(1);
}

void recruit() {
    gRanchCombineMode = false;
    LoadingBoxF::GoScene("BuyHorse");
}

// Ends mixing and sorts the list again by the current key, so that what follows starts from the
// plain list.
void showRanchList() {
    gRanchCombineMode = false;
    SortRanchList(gRanchSortBy);
}

void openExchange() {
    showRanchList();
    EtceteraF::ShowWeb(chineseText() ? gFacebookExchange : gFacebookExchange_ENG);
}

void collectNewHorses() {
    showRanchList();
    startRequest("C02");
}

void closeDialog() {
    gRanchScreen = listScreen;
}

// The box starts with the present name, so the player can keep it by just confirming.
void askForName() {
    gInputHorseName = gRanchName[selectedRow()];
    gRanchScreen = nameScreen;
}

// A name that is not accepted leaves the dialog open for another try. B08 sends gInputHorseName,
// so the text must stay as it is until the request is written.
void PrepareHorseToRace() {
    if (!acceptHorseName(gInputHorseName)) return;
    closeDialog();
    startRequest("B08");
}

// Without enough diamonds, the shop always opens. The message is about a wrong player number first, then about
// diamonds.
void PrepareTransferHorse() {
    // The price can be closed, which is -1, at some levels; beginTransfer turns those away before
    // the dialog opens.
    const bool poor = gCoin < gVIPTransferHorse[gUserVIP];
    if (poor) NewShopF::Start_NewShop();
    // The number must have exactly nine characters and also pass CheckMemberID. The text is turned
    // into a number for the comparison with the player's own id after this test.
    if (Len(gTransferToUserID) != numberLength || !CheckMemberID(gTransferToUserID)) return tell("User_IDError");
    if (ValInt64(gTransferToUserID) == gUserID) return tell("User_InputTransferUser");
    if (poor) return tell("User_NoCoin", CStr(gCoin));
    startRequest("B03");
}

// The buttons hold addresses of the pictures declared above them, and many actions capture this.
// The scene must therefore stay where it was built, and pictures must remain declared before the
// buttons.
struct Scene : SceneScript {
    Scene();

    void Update() override { RunReadyF::Check_RunReady(); }
    void Draw() override;
    void Idle() override;
    void Touch(const ControlF::Press& press) override;

    void Draw_Main();
    void Draw_RanchList();
    void Draw_TransferHorse();
    void Draw_InputName();

    void confirm(std::string_view message, std::function<void()> action);
    void moveHorse();
    void HorseToRaceProcess();
    void HorseToBornProcess();
    void beginTransfer();
    void beginMixing();
    void DeleteRanchHorseProcess();

    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Texture TexRH_btn_buy_horse = Picture::load("RH_btn_buy_horse");
    Texture TexRH_btn_mating = Picture::load("RH_btn_mating");
    Texture TexRH_btn_exchange = Picture::load("RH_btn_exchange");
    Texture TexRH_btn_to_horse_room = Picture::load("RH_btn_to_horse_room");
    Texture TexRH_btn_to_friend = Picture::load("RH_btn_to_friend");
    Texture TexRH_btn_to_mix = Picture::load("RH_btn_to_mix");
    Texture TexMA_memu_table_btn_2 = Picture::load("MA_memu_table_btn_2");
    Texture TexMA_memu_table_btn_6 = Picture::load("MA_memu_table_btn_6");

    Button ButBack{gLButton1, &TexPT_backButton2, Back_Process, &SoundF::AudClose, true};
    Button ButPage{gLButton2, &TexPT_btn_Detail, [this] { table.nextPage(); }, &SoundF::AudClose};
    Button ButBuyHorse{gLButton3, &TexRH_btn_buy_horse, recruit};
    Button ButBornHorse{gLButton4, &TexRH_btn_mating, BreedF::openFarm};
    Button ButHorseExchange{gLButton5, &TexRH_btn_exchange, openExchange};
    Button ButNewHorse{gLButton7, &TexPT_btn_horse_data, collectNewHorses};

    // One button with two jobs: moveHorse sends a stallion to the farm and other horses to the
    // stable, and Draw_RanchList changes the picture to match.
    Button ButHorseToRace{{814, 140, 57, 71}, &TexRH_btn_to_horse_room, [this] { moveHorse(); }};
    Button ButHorseTransfer{{814, 220, 57, 71}, &TexRH_btn_to_friend, [this] { beginTransfer(); }};
    Button ButHorseToMix{{814, 300, 57, 71}, &TexRH_btn_to_mix, [this] { beginMixing(); }};
    Button ButHorseToDelete{{814, 490, 57, 71}, &TexMA_memu_table_btn_2, [this] { DeleteRanchHorseProcess(); }};

    ColumnTable table = ranchTable(Showing::ranch);
    Mixing mixing;
    EntryBox transferBox{PrepareTransferHorse, closeDialog};
    EntryBox nameBox{PrepareHorseToRace, closeDialog};
    MsgBoxF::Question question;
};

// Closes the dialog, because one that was left open would now be about another horse.
Scene::Scene() {
    SoundF::Prepare_AudioChannel();
    gRanchCombineMode = false;
    closeDialog();
    // Order, key and scroll position live outside the scene, so they are still there when the
    // player comes back to the ranch. The new key is stored before the list is sorted by it.
    table.sorting = {&gRanchSortNo, &gRanchSortBy, [](int key) { SortRanchList(gRanchSortBy = key); }};
    table.keptScroll = &gRanchScrollPos;
    // An empty table does not prove that there are no horses. If the server counts some, or new
    // ones wait to be collected, the text stays empty.
    table.whenEmpty = [] { return gRanchHorse == 0 && gNewHorse == 0 ? noHorsesYet() : std::string(); };
    transferBox.ButYes.area = {552, 237, 144, 53};
    transferBox.ButYes.sound = &SoundF::AudCredits;
    nameBox.ButClose.sound = &SoundF::AudSelect;
    nameBox.ButClose.back = true;
}

void Scene::Draw() {
    DrawF::DrawSimpleTexture(TexPT_BG, 0, 0);
    Draw_TopBar(ranchBar);
    DrawF::DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
    Draw_Main();
    // Both lists get the same page, so ButPage works during mixing too.
    gRanchCombineMode ? mixing.Draw_CombineHorse(table.page) : Draw_RanchList();

    const DrawF::Tint sliding(gDefaultColor);
    if (gRanchScreen == transferScreen) Draw_TransferHorse();
    if (gRanchScreen == nameScreen) Draw_InputName();
}

void Scene::Draw_Main() {
    // The same flag steers drawing and touching, so it is set here before the buttons are drawn.
    ButBornHorse.shown = ButHorseExchange.shown = gOpenAllFunc;
    ButNewHorse.shown = gNewHorse > 0;
    drawButtons({&ButBack, &ButPage, &ButBuyHorse, &ButBornHorse, &ButHorseExchange});
    ButNewHorse.draw(gNewUser == lesson::getHorses ? Pulse{1, 2} : Pulse{});
    DrawNumber(CStr(table.page) + "/3", ButPage.area.moved(0, 9));
    DrawQty(gBuyHorseEvents > 0 ? 1 : 0, ButBuyHorse.area.left(), ButBuyHorse.area.top());
    DrawQty(gNewHorse, ButNewHorse.area.left(), ButNewHorse.area.top());
    DrawHeader(TxtF::User_Ranch, table.page, table.pageCount(), Align::left);
}

// The selected horse decides which buttons appear beside the list; one at auction gets none.
// During the tutorial the transfer, mixing and retiring buttons are missing, and the stable button
// blinks in the lesson about moving horses.
void Scene::Draw_RanchList() {
    table.draw(gRanch.rows(), gRanchSelect);
    if (gRanch.rows() == 0 || atAuction()) return;
    ButHorseToRace.picture = isStallion() ? &TexMA_memu_table_btn_6 : &TexRH_btn_to_horse_room;
    if (isStallion() || gNewUser == 0) {
        ButHorseToRace.draw();
    } else if (gNewUser == lesson::moveHorses) {
        ButHorseToRace.draw({1, 2});
    }
    if (gNewUser == 0) drawButtons({&ButHorseTransfer, &ButHorseToMix, &ButHorseToDelete});
}

void Scene::Draw_TransferHorse() {
    // The box edits a copy, which is taken over after drawing unless a request is running.
    std::string typed = gTransferToUserID;
    transferBox.drawLine(gRanchName[selectedRow()], TxtF::User_TransferID, typed, 280, numberLength);
    if (!gSystemProcessing) gTransferToUserID = typed;  // a request that is sent again must name the same player
    const auto [x, y] = transferBox.corner();
    // The price is drawn at a fixed distance from the corner of the box, so it moves along with
    // the box.
    drawPriceButtonAt(int(x) + 318, int(y) + 155, transferBox.ButYes.pressed, CStr(gVIPTransferHorse[gUserVIP]));
}

void Scene::Draw_InputName() {
    nameBox.draw(TxtF::Horse_InputName, TxtF::Horse_Name, gInputHorseName, 280, 30);
}

// Starts at most one thing per call, the most urgent first. The early returns keep a second
// request or message from being stacked on the first.
void Scene::Idle() {
    if (NetProcessF::gNetProcessStart) return;  // a request may have begun in this very frame
    if (moveInDoubt) {                          // the lesson depends on stable and ranch, so both are fetched again
        MainScrF::ClearHorseInfo();
        // Makes C01 start from the beginning, which also empties the old list when the reply
        // comes. If H01 fails, moveInDoubt is still set, and a later call tries again.
        gRanchListLastNo = 0;
        return startRequest("H01", [](bool done) {
            if (done) NetProcessF::chainRequest("C01");
        });
    }
    // The flag is tested second, so it survives while new horses are already announced. exchange
    // resets it at once, so one hint leads to one request.
    if (gNewHorse == 0 && std::exchange(horseMayHaveCome, false)) return startRequest("C02");
    // Covers the case that the fetch after a doubtful move shows enough horses in the stable,
    // though the reply to the move itself never came.
    if (gNewUser == lesson::moveHorses && gHorse >= firstStable) return endMovingLesson();
    if (gNewUser == lesson::moveHorses && gRanch.rows() == 0) {
        if (gRanchHorse == 0) return endMovingLesson();  // no horse is left to move
        gNewUser = lesson::getHorses;                    // the list got lost: the button that fetches it blinks again
        // With 3 horses counted but no row in the list, the button that collects new horses shows
        // 3 again.
        gNewHorse = gRanchHorse;
    }
    if (gNewUser != lesson::welcome) return;
    tell("NewUser_GetHorse");
    // Moving on to the next step keeps the message from coming again in the next call.
    gNewUser = lesson::getHorses;
}

void Scene::Touch(const ControlF::Press& press) {
    // An open dialog takes the whole press, so nothing below it can react, not even the list that
    // holds the selection.
    if (gRanchScreen != listScreen) {
        EntryBox& box = gRanchScreen == transferScreen ? transferBox : nameBox;
        touchButtons(press, {&box.ButYes, &box.ButClose});
        return;
    }
    const bool free = gNewUser == 0;
    // While mixing, the selected horse is the target, so the buttons that would move or remove it
    // must not work.
    const bool acts = selectedRow() != 0 && !gRanchCombineMode;
    if (touchButtons(press, {&ButPage})) return;
    if (free && touchButtons(press, {&ButBack, &ButBuyHorse, &ButBornHorse, &ButHorseExchange})) return;
    if ((free || gNewUser == lesson::getHorses) && touchButtons(press, {&ButNewHorse})) return;
    // Does not ask for free, because the lesson about moving horses needs this button.
    if (acts && touchButtons(press, {&ButHorseToRace})) return;
    if (acts && free && touchButtons(press, {&ButHorseTransfer, &ButHorseToMix, &ButHorseToDelete})) return;
    if (gRanchCombineMode) {
        mixing.Touch(press);
    } else if (const ColumnTable::Tap tap = table.touch(press)) {
        SoundF::effect(SoundF::AudClick);
        // The position counts in the sorted view and is not a row of gRanch; selectedRow
        // translates it.
        gRanchSelect = tap.position;
    }
}

// Asks a question that contains the name of the selected horse.
void Scene::confirm(std::string_view message, std::function<void()> action) {
    question.ask(TxtF::getMsg(message, gRanchName[selectedRow()]), [action = std::move(action)](bool yes) {
        if (yes) action();
    });
}

void Scene::moveHorse() {
    if (isStallion()) return HorseToBornProcess();
    HorseToRaceProcess();
}

// Free places come first, then the reason why there are none. Horses of the coin championship pass
// even when the stable is full. In the tutorial the question is left out and the name is asked for
// at once.
void Scene::HorseToRaceProcess() {
    constexpr int largestForSale = 20;
    const int places = gVIPMaxHorse[gUserVIP];
    if (atAuction()) return tell("Ranch_HorseBid");
    if (gHorse < places || ofCoinChampionship())
        return gNewUser < 1 ? confirm("Ranch_ConfirmHorseToRace", askForName) : askForName();
    // From 20 horses on, no more room is offered, and two messages follow each other, parted by
    // the line break. With 12 places and 12 horses, the shop offers more room instead.
    if (gHorse >= largestForSale)
        return MsgBoxF::tellInTurn(TxtF::getMsg("Horse_Full", CStr(places)) + '\r' + TxtF::getMsg("Horse_MakeRoom"));
    NewShopF::offerMoreRoom(NewShopF::stable);
}

void Scene::HorseToBornProcess() {
    if (atAuction()) return tell("Ranch_HorseBid");
    // Equal counts as full: with 5 places, a sixth stallion leads to the shop and not to a
    // request.
    if (gBornHorse >= gVIPMaxBornHorse[gUserVIP]) return NewShopF::offerMoreRoom(NewShopF::farm);
    confirm("Breed_ConfirmHorseToBorn", [] { startRequest("B13"); });
}

// A level that may not transfer is offered a higher one and never sees the dialog. The old number
// is cleared before the dialog opens, so a horse cannot go to the last receiver by mistake.
void Scene::beginTransfer() {
    if (ofCoinChampionship()) return tell("RanchTransfer_CoinChamp");
    if (gVIPTransferHorse[gUserVIP] == closed)
        return NewShopF::offerHigherLevel("RanchTransfer_NotOpen", gVIPTransferHorse);
    gTransferToUserID.clear();
    transferBox.again();
    gRanchScreen = transferScreen;
}

// Turns away horses that cannot gain from mixing: those with six stars have no next star, and a
// percentage other than 0 means that this star was mixed for already. The candidates are picked
// after the player has agreed.
void Scene::beginMixing() {
    if (ofCoinChampionship()) return tell("RanchMix_CoinChamp");
    if (gRanchGrade[selectedRow()] == 6) return tell("RanchMix_6StarCannot");
    if (gRanchGradePer[selectedRow()] != 0) return tell("RanchMix_MixOneTime");
    if (gVIPCombineHorse[gUserVIP] == closed)
        return NewShopF::offerHigherLevel("RanchTransfer_NotCombine", gVIPCombineHorse);
    confirm("RanchMix_ConfirmMix", [this] { mixing.PrepareCombineHorseList(); });
}

void Scene::DeleteRanchHorseProcess() {
    // A horse at auction must stay until the auction is over, so it cannot retire.
    if (atAuction()) return tell("Ranch_HorseBid");
    confirm("Ranch_ConfirmRetire", [] { startRequest("B04"); });
}

}  // namespace

// Fetches the list from its start. If it went on where an earlier fetch broke off, horses that were bought since would
// stand before older ones.
void openRanch() {
    gRanchListLastNo = 0;
    // The last argument says whether the list still has to be fetched.
    LoadingBoxF::fetchAndGo("Ranch", "C01", !gRanchListConnected);
}

// Both flags go with the list; if they stayed set, Idle would start fetches because of horses that
// no longer count.
void forgetRanch() {
    ClearRanchList();
    moveInDoubt = horseMayHaveCome = false;
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace RanchF
