/*
 * Opens a small box shortly before the player's horse starts and leads from it to the race card.
 * Check_RunReady decides whether to open it and notes the meeting and the race, and Draw_RunReady
 * draws it, reads the presses and closes it. The close button only sets gCloseRunReady, which the
 * drawing acts on in the same pass.
 */
#include "world/race_reminder.h"

#include "frame/button.h"
#include "frame/popups.h"
#include "frame/textures.h"
#include "text/catalogue.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/top_bar.h"

namespace RunReadyF {
namespace {

constexpr char name[] = "RunReady";

// The race of the last reminder. Its meeting is needed too, because every meeting has the same race numbers.
std::int64_t remindedMeeting = 0;
int gRunReadyRacNo = 0;

void goToRace() {
    if (openRaceCard) openRaceCard(RaceF::gRAICount, RaceF::gRAIRacNo);
    PubF::dismissPopUps();  // this one, and those below it: they would lie over the card, and over the race
}

Button ButRunReadyStart{{377, 230, 122, 53}, &PubF::TexMA_btn_register3, goToRace, &SoundF::AudCoin};
Button ButRunReadyClose{{633, 48, 80, 80}, nullptr, [] { gCloseRunReady = true; }, &SoundF::AudClose, true};

}  // namespace

void Check_RunReady() {
    if (RaceF::gRaceCurRegisterHORNo == 0 || PubF::gRaceRemindSec > 30) return;
    if (remindedMeeting == RaceF::gRAICount && gRunReadyRacNo == RaceF::gRAIRacNo) return;
    // Noted as the box opens, so later calls for the same race return above, even after the player
    // has closed it.
    remindedMeeting = RaceF::gRAICount;
    gRunReadyRacNo = RaceF::gRAIRacNo;
    PubF::openBox(name, gShowRunReady, gCloseRunReady);
}

// Forgets the race only if the box was open: a reminder that the player has already closed does
// not come back.
void withdraw() {
    if (!gShowRunReady) return;
    PubF::closeBox(name, gShowRunReady, gCloseRunReady);
    remindAgain();
}

void remindAgain() {
    // Races count from 1, so 0 matches none and the next check can open the box again.
    gRunReadyRacNo = 0;
}

void Draw_RunReady(float) {
    if (RaceF::gRaceCurRegisterHORNo == 0) PubF::closeBox(name, gShowRunReady, gCloseRunReady);
    if (!gShowRunReady) return;
    DrawF::Draw_Box(BoxSize::small, TxtF::RunReady_Title, 192, 82, Person::hostess);
    constexpr platform::Color ink{0, 0, 0, 0.7f};
    const std::string horse = TxtF::RunReady_Detail1 + ' ' + PubF::gHORName[RaceF::gRaceCurRegisterHORNo];
    DrawF::DrawText(horse, {212, 145, 452, 36}, Align::centre, ink, {}, Fit::cut);
    DrawF::DrawText(TxtF::RunReady_Detail2, {212, 181, 452, 36}, Align::centre, ink);
    ButRunReadyStart.draw();
    DrawF::DrawText(TxtF::RunReady_Title, ButRunReadyStart.area.inset(9, 0));
    if (PubF::nothingAbovePopUps()) touchButtons(ControlF::readPress(), {&ButRunReadyStart, &ButRunReadyClose});
    if (gCloseRunReady) PubF::closeBox(name, gShowRunReady, gCloseRunReady);
}

}  // namespace RunReadyF
