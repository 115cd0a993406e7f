/*
 * Shows the panels of both championships and acts on their buttons. ChampionshipBox does the
 * drawing for both; its two heirs supply the figures and what the start button does. Online, a
 * player who is already registered is asked about returning to his race. Otherwise he sees the
 * championship box while the event runs, or goes straight to the offer of two levels. Signing up
 * there leads on to the list of horses.
 */
#include "zuva/championship_panels.h"

#include <array>

#include "boxes/adverts.h"
#include "frame/number_fonts.h"
#include "frame/tell.h"
#include "frame/textures.h"
#include "net/requests.h"
#include "world/account.h"
#include "world/player_record.h"
#include "world/race_events.h"
#include "zuva/championship.h"
#include "zuva/hearts.h"
#include "zuva/horse_picker.h"
#include "zuva/hub.h"
#include "zuva/level_facts.h"
#include "zuva/levels/levels.h"

namespace ZuvaMainF {
namespace {

using namespace DrawF;
using namespace PubF;
using namespace RecordF;
using namespace TxtF;
using namespace ZuvaRaceF;
using platform::Picture;

constexpr int aloneEvent = 13, onlineEvent = 14;

// Compares text, which gives the order in time only as long as both dates have the same layout
// with the year first. A date equal to the present is not past yet. An empty one is, so levels
// that have not arrived count as expired and are asked for.
bool isPast(const std::string& date) {
    return date < DateToStr(serverNow());
}

// The player's points and places are drawn only while the championship is open; whileClosed is the
// label that then stands before the next start.
struct Championship {
    int event;
    std::string title, whileClosed, rules;
    std::array<int, 4> pointsFor;  // by place
    std::int64_t points;           // of the player
    std::array<std::int64_t, 4> places;
};

// Shows when a championship ends or begins, how many points each place brings, and how the player stands.
struct ChampionshipBox : Panel {
    // The figures come in with each call and are not kept, so the box follows the player's record
    // while it is on show.
    void draw(const Championship& championship) const;
    void Touch(const ControlF::Press& press) override { touchButtons(press, {&ButStart, &ButClose}); }

    Texture TexZVM_race_info_start_btn = Picture::load("ZVM_race_info_start_btn");
    Texture TexZVM_score_well = Picture::load("ZVM_score_well");
    Button ButStart{{360, 440, 153, 53}, &TexZVM_race_info_start_btn};
    Button ButClose = closeButton();
};

void ChampionshipBox::draw(const Championship& championship) const {
    const auto text = [](std::string_view words, int left, int top, int width, Color color = black) {
        DrawText(words, {left, top, width, 42}, Align::left, color);
    };
    const auto score = [this](std::int64_t number, Area area, Color color) {
        DrawTextureWidened(TexZVM_score_well, area);
        DrawZuvaNumber(CStr(number), area.inset(5, 0), Align::centre, color);
    };
    const int event = championship.event;
    const bool open = !isPast(gRaceEvents_EndDate[event]) && gRaceEvents_StartDate[event] <= DateToStr(serverNow());

    Draw_Box(BoxSize::medium, championship.title, Person::hostess);
    text(open ? ZuvaChamp_Detail1 : championship.whileClosed, 146, 150, 140);
    if (open)
        text(TimeStrFromSec(gRaceEvents_EndDate[event]), 290, 150, 450, red);
    else
        text(Mid(ServerToClientDate(gRaceEvents_NextStartDate[event]), 6, 11), 290, 150, 450);
    text(ZuvaChamp_Detail3, 146, 190, 140);
    text(championship.rules, 290, 190, 450);
    text(ZuvaChamp_Detail4, 146, 230, 140);
    if (open) {
        text(ZuvaChamp_TempPoint, 474, 230, 140);
        score(championship.points, {616, 234, 110, 34}, yellow);
    }
    const std::array icons{&TexPT_icon_First, &TexPT_icon_Second, &TexPT_icon_Third, &TexPT_icon_Fourth};
    for (int i = 0; i < 4; ++i) {
        DrawTextureCentred(*icons[i], {290, 233 + 40 * i, 50, 36});
        text(CStr(championship.pointsFor[i]) + " " + ZuvaChamp_Detail5, 360, 230 + 40 * i, 120);
        if (!open) continue;
        // The player's own places stand one row of 40 lower than the list on the left, because his
        // points take up the first row.
        DrawTextureCentred(*icons[i], {556, 273 + 40 * i, 50, 36});
        score(championship.places[i], {616, 274 + 40 * i, 58, 34}, i == 0 ? yellow : white);
    }
    ButStart.draw();
}

struct AloneBox : ChampionshipBox {
    AloneBox() {
        ButStart.action = [] {
            // The championship may end while the box is on show, so the date is checked at the
            // press, before the hearts. The race itself is set up only when the server has agreed
            // to Y11.
            if (isPast(gRaceEvents_EndDate[aloneEvent])) return MsgBoxF::tell("ZuvaRace_ZuvaChampEnd");
            if (hasHeartFor(championshipRace)) NetProcessF::startRequest("Y11");
        };
    }
    void Draw() override {
        draw(
            {aloneEvent,
             "Zuva " + ZuvaChamp_Title,
             ZuvaChamp_Detail2,
             ZuvaChamp_Detail31,
             {gZuvaChampFirst_AddPoint, gZuvaChampSecond_AddPoint, gZuvaChampThird_AddPoint, gZuvaChampFourth_AddPoint},
             gUserZuvaChampPoint,
             {gUserZuvaChampFirst, gUserZuvaChampSecond, gUserZuvaChampThird, gUserZuvaChampFourth}});
    }
};

void PrepareZuvaOnlineChamp(bool lConnectAgain = false) {
    using namespace NetProcessF;
    // When the levels have expired, new ones are requested and the screen stays as it is for now.
    // lConnectAgain only decides whether the request is chained or started on its own.
    if (isPast(gZuvaOnlineEndDate)) return lConnectAgain ? chainRequest("Y15") : startRequest("Y15");
    gZuvaMainScreen = onlineOfferScreen;
}

struct OnlineBox : ChampionshipBox {
    OnlineBox() {
        ButStart.action = [] { PrepareZuvaOnlineChamp(); };
        ButClose.action = [] {
            gZuvaMainScreen = mapScreen;
            // The steps of the tutorial count from 1, so no advert comes up during it.
            if (gNewUser == 0) AdvViewF::Start_AdvView(AdvViewF::forGift);
        };
    }
    void Draw() override {
        draw({onlineEvent,
              ZuvaOnlineChamp_Title,
              ZuvaChamp_Detail1,
              ZuvaOnlineChamp_Detail1,
              {gZuvaOnlineChampFirst_AddPoint, gZuvaOnlineChampSecond_AddPoint, gZuvaOnlineChampThird_AddPoint,
               gZuvaOnlineChampFourth_AddPoint},
              gUserZuvaOnlineChampPoint,
              {gUserZuvaOnlineChampFirst, gUserZuvaOnlineChampSecond, gUserZuvaOnlineChampThird,
               gUserZuvaOnlineChampFourth}});
    }
};

void signUp(int level) {
    // Without a heart, the offer stays on the screen and no level is noted.
    if (!hasHeartFor(onlineChampionship)) return;
    gZuvaMainScreen = mapScreen;
    // The level is noted before the list opens, but the player is not registered by this:
    // gZuvaOnlineServerNo is unchanged.
    gZuvaOnlineLevelNo = level;
    HorseListF::Start_HorseList(HorseListF::forOnlineRace);
}

struct OnlineOffer : Panel {
    explicit OnlineOffer(MsgBoxF::Question& question) : question(question) {}

    void Draw() override;
    void Touch(const ControlF::Press& press) override { touchButtons(press, {&ButClose, &ButFirst, &ButSecond}); }

    // Only a reference, so the question has to outlive the panel.
    MsgBoxF::Question& question;
    // Must stay above the sign-up buttons: members are set up in the order of their declaration,
    // and those buttons take the addresses of pictures in the album.
    Album album;
    Button ButClose = closeButton({800, 35, 80, 80});
    // The level is read at the press, not when the panel is made, so levels that arrive later are
    // the ones used.
    Button ButFirst{{720, 215, 80, 80}, &album["ZVM_btn_sign_up"], [] { signUp(gZuvaOnlineLevelNo1); }};
    Button ButSecond{{720, 411, 80, 80}, &album["ZVM_btn_sign_up"], [] { signUp(gZuvaOnlineLevelNo2); }};
};

void OnlineOffer::Draw() {
    // Checked at every drawing, because the offer can run out while it is on show. The change of
    // screen comes first and takes the player off the offer. When he has read the message,
    // PrepareZuvaOnlineChamp finds the date past and asks for new levels.
    if (isPast(gZuvaOnlineEndDate)) {
        gZuvaMainScreen = mapScreen;
        return question.tell(getMsg("ZuvaRace_OnlineChangeRaceInfo"), [] { PrepareZuvaOnlineChamp(); });
    }
    Draw_Dark_BG();
    DrawSimpleTexture(album["ZVM_arena_box"], 108, 4);
    DrawText(ZuvaOnline_ChangeRace + TimeStrFromSec(gZuvaOnlineEndDate), {136, 108, 580, 42}, Align::left);
    Draw_RaceInfo(album, 104, 166, gZuvaOnlineLevelNo1);
    Draw_RaceInfo(album, 104, 362, gZuvaOnlineLevelNo2);
    drawButtons({&ButFirst, &ButSecond});
}

}  // namespace

void askToReturnToRace() {
    // Static, because the answer comes after this function has returned and the question must
    // still exist then.
    static MsgBoxF::Question question;
    gZuvaMainScreen = mapScreen;
    question.ask(getMsg("ZuvaRace_ZuvaOnlineRegisterAlready"), [](bool yes) {
        // The race is asked for as a whole, since the card has to be built anew; with no, the
        // player stays on the map and remains registered.
        if (yes) PrepareZuvaOnlineRaceCard(false);
    });
}

void ReadyZuvaOnlineChamp(bool lConnectAgain) {
    // This test comes before all others: signing up again would overwrite the level of the race
    // that the player is registered for.
    if (gZuvaOnlineServerNo != 0) return askToReturnToRace();
    if (!raceEventRuns(onlineEvent)) return PrepareZuvaOnlineChamp(lConnectAgain);
    gZuvaMainScreen = onlineChampionshipScreen;
}

std::unique_ptr<Panel> makeChampionshipBox() {
    return std::make_unique<AloneBox>();
}

// The question is passed on to the panel, so the caller has to keep it for as long as the panel
// lives.
std::unique_ptr<Panel> makeOnlineOffer(MsgBoxF::Question& question) {
    return std::make_unique<OnlineOffer>(question);
}

std::unique_ptr<Panel> makeOnlineChampionshipBox() {
    return std::make_unique<OnlineBox>();
}

}  // namespace ZuvaMainF
