/*
 * Runs the farm scene and picks what is on show: the whole list, the recovery list, the choice of
 * a pair, or the foal card on top of them. Scene::Draw and Scene::Touch decide from the same
 * globals, gBreedScreen, gRecoverMode and gBornMode, and both test gRecoverMode before gBornMode,
 * so that a touch goes to the list that is drawn. The reply handlers in farm_requests.cpp change
 * these globals too, so a mode can end without a touch. Selection, sort order and scroll position
 * also live outside the scene.
 */
#include "breeding/farm.h"

#include "breeding/farm_requests.h"
#include "breeding/mating.h"
#include "breeding/recovery.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/tell.h"
#include "world/account.h"
#include "world/horse_profile.h"
#include "world/horses.h"
#include "world/race_reminder.h"
#include "world/top_bar.h"

namespace BreedF {
namespace {

using namespace PubF;
using MsgBoxF::tell;
using platform::Picture;
using platform::Texture;

// Leaves gBreedScreen alone, so an open foal card outlasts the return to the plain list.
void showFarmList() {
    gRecoverMode = false;
    gBornMode = nobody;
}

void Back_Process() {
    showFarmList();
    LoadingBoxF::BackScene(1);
}

void closeFoalCard() {
    gBreedScreen = listScreen;
}

struct Scene : SceneScript {
    Scene();

    void Update() override { RunReadyF::Check_RunReady(); }
    void Draw() override;
    void Touch(const ControlF::Press& press) override;

    void Draw_BG() const;
    void Draw_Main() const;
    void Draw_BornHorseList();
    void Draw_HorseDetail();

    void beginRecovery();
    void DeleteBreedHorseProcess();

    Texture TexPT_BG = Picture::load("PT_bg" + CStr(gBGNo));
    Texture TexBN_memu_table_btn_7 = Picture::load("BN_memu_table_btn_7");
    Texture TexBN_memu_table_btn_8 = Picture::load("BN_memu_table_btn_8");
    Texture TexMA_memu_table_btn_2 = Picture::load("MA_memu_table_btn_2");
    Texture TexMA_table_bar1 = Picture::load("MA_table_bar1");

    Button ButBack{gLButton1, &TexPT_backButton2, Back_Process, &SoundF::AudClose, true};
    Button ButPage{gLButton2, &TexPT_btn_Detail, [this] { table.nextPage(); }, &SoundF::AudClose};
    Button ButHorseBorn{{814, 140, 57, 71}, &TexBN_memu_table_btn_7, [this] { mating.CheckHaveBornHorse(); }};
    Button ButHorseRecover{{814, 220, 57, 71}, &TexBN_memu_table_btn_8, [this] { beginRecovery(); }};
    Button ButHorseToDelete{{814, 490, 57, 71}, &TexMA_memu_table_btn_2, [this] { DeleteBreedHorseProcess(); }};
    Button ButHorseDetailClose{{775, 18, 80, 80}, nullptr, closeFoalCard, &SoundF::AudClose, true};

    ColumnTable table = farmTable(Showing::farm);
    // Must stand before recovery, whose initializer takes it: members are built in the order of
    // declaration.
    MsgBoxF::Question question;
    Recovery recovery{question};
    Mating mating;
    MainScrF::HorseProfile card;
};

// Begins with the list of all horses. If the player was recovering or choosing horses when the last visit ended, those
// lists are gone.
Scene::Scene() {
    SoundF::Prepare_AudioChannel();
    showFarmList();
    // A tap on a heading stores its key before sorting. Mating uses the same gBHO_SortBy, so an
    // order chosen in one list holds in the other.
    table.sorting = {&gBHO_SortNo, &gBHO_SortBy, [](int key) { SortBornHorseList(gBHO_SortBy = key); }};
    table.keptScroll = &gBreedScrollPos;
}

void Scene::Draw() {
    Draw_BG();
    Draw_Main();
    if (gRecoverMode) {
        // The page comes from the scene's own table, because ButPage turns only that one. Both
        // modes get the number handed over and so follow the button.
        recovery.Draw_HorseRecover(table.page);
    } else if (gBornMode != nobody) {
        mating.Draw_SelectBorn(table.page);
    } else {
        Draw_BornHorseList();
    }
    if (gBreedScreen == foalScreen) Draw_HorseDetail();
}

void Scene::Draw_BG() const {
    DrawF::DrawSimpleTexture(TexPT_BG, 0, 0);
    Draw_TopBar(zuvaBar);
    DrawF::DrawSimpleTexture(TexPT_bar_bottom, 0, 572);
}

void Scene::Draw_Main() const {
    drawButtons({&ButBack, &ButPage});
    // The 3 is the number of pages that farmTable builds, and must change with it.
    DrawNumber(CStr(table.page) + "/3", ButPage.area.moved(0, 9));
    DrawHeader(TxtF::Breed_Title, table.page, table.pageCount(), Align::left);
}

void Scene::Draw_BornHorseList() {
    table.draw(gFarm.rows(), gBHO_Select);
    ButHorseBorn.shown = ButHorseToDelete.shown = selectedRow() != 0;
    ButHorseRecover.shown = breeds(selectedRow());
    drawButtons({&ButHorseBorn, &ButHorseRecover, &ButHorseToDelete});
}

// The card of the newborn foal. It stays open until the player closes it, even from one visit to the next, and the foal
// may have left the stable meanwhile.
void Scene::Draw_HorseDetail() {
    const int foal = gHORID.rowOf(newborn);
    if (foal == 0) return closeFoalCard();
    DrawF::Draw_Box(BoxSize::large, TxtF::Breed_NewHorseTitle);

    card.beginAt(115, 140);
    card.next(TexMA_table_bar1).name(gHORName[foal], 5, 314, 26, Align::centre);
    card.drawParticulars(foal);
    card.drawRunning(foal);

    card.beginAt(439, 140);
    card.drawGrade(foal);
    card.drawAbilities(foal);
    card.drawParents(foal);
}

void Scene::Touch(const ControlF::Press& press) {
    // While the foal card is open it takes every press, so nothing beneath it can react.
    if (gBreedScreen != listScreen) {
        touchButtons(press, {&ButHorseDetailClose});
        return;
    }
    // These two come before the modes, so the player can leave or turn the page during recovery
    // and mating as well.
    if (touchButtons(press, {&ButBack, &ButPage})) return;
    if (gRecoverMode) return recovery.Touch(press);
    if (gBornMode != nobody) return mating.Touch(press);
    if (touchButtons(press, {&ButHorseBorn, &ButHorseRecover, &ButHorseToDelete})) return;
    if (const ColumnTable::Tap tap = table.touch(press)) {
        SoundF::effect(SoundF::AudClick);
        // This is a position in the sorted order, not a row of the farm. Use selectedRow() to get
        // the row.
        gBHO_Select = tap.position;
    }
}

// Refuses a horse that is already at 100 per cent or has had five foals before asking anything. A
// yes only opens the list of recovery horses; no request starts here.
void Scene::beginRecovery() {
    const int horse = selectedRow();
    if (gBHO_BornFlag[horse] == ready) return tell("Breed_100Per");
    if (gBHO_Recover[horse] >= mostFoals) return tell("Breed_Born5Horse");
    question.ask(TxtF::getMsg("Breed_RecoverMethod", gBHO_Name[horse]), [this](bool yes) {
        if (yes) recovery.PrepareRecoverList();
    });
}

void Scene::DeleteBreedHorseProcess() {
    // The callback passes no ID. RanchBornRetire reads the selected horse when it writes B14, and
    // remembers it for the reply.
    question.ask(TxtF::getMsg("Breed_ConfirmRetire", gBHO_Name[selectedRow()]), [](bool yes) {
        if (yes) NetProcessF::startRequest("B14");
    });
}

}  // namespace

void openFarm() {
    // The flag becomes true once Result_BornHorseList has read the last part of the list, so a
    // partly loaded farm still counts as not fetched.
    LoadingBoxF::fetchAndGo("Breed", "C03", !gBornHorseListConnected);
}

void forgetFarm() {
    // The card must be closed here as well, since neither a new Scene nor showFarmList closes it.
    ClearBornHorseList();
    closeFoalCard();
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace BreedF
