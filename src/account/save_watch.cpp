/*
 * Warns the player once for each spell of failed saving and calls DataSave again at intervals
 * until gSaveFailed is cleared.
 */
#include "account/save_watch.h"

#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/saved_data.h"
#include "frame/tell.h"

namespace SaveDataF {
namespace {

constexpr float betweenTries = 5000;  // milliseconds

bool told = false;  // the player has been warned, and no save has worked since
float waited = 0;

}  // namespace

void tellNotSaved(std::string_view message) {
    // This keeps watchSaving from adding the general warning to this one.
    told = true;
    MsgBoxF::tell(message);
}

void watchSaving(float milliseconds) {
    if (!gSaveFailed) {
        told = false;
        return;
    }
    // The warning waits for a free moment, but the retries below go on meanwhile.
    if (!told && !PubF::gSystemProcessing && !NetProcessF::raceOnScreen() && PubF::nothingAbovePopUps())
        tellNotSaved("Sys_SaveFailed");
    waited += milliseconds;
    if (waited < betweenTries) return;
    waited = 0;
    DataSave();
}

}  // namespace SaveDataF
