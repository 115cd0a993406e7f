/*
 * Writes the requests H01, H03 and H06 and applies their replies to the stable. The handlers of
 * H03 and H06 take no horse from the reply: the writer notes the id in askedFor, and the handler
 * looks up its row when the answer arrives.
 */
#include "world/horse_requests.h"

#include "frame/constants.h"
#include "frame/message_box.h"
#include "frame/random.h"
#include "frame/session.h"
#include "frame/tell.h"
#include "frame/utf8_hex.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "world/account.h"
#include "world/horse_record.h"
#include "world/horses.h"
#include "world/meeting_clock.h"

namespace NetProcessF {
namespace {

using namespace PubF;

// An id is kept instead of a row, because a stable that is cleared and filled again may hold the
// horse in another row.
std::int64_t askedFor = 0;  // id of the horse that the last H03 or H06 was about

int rowAskedFor() {
    return gHORID.rowOf(askedFor);
}

std::string HorseInfo() {
    return fieldList(gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, RndShortStrNo(), gHorseInfoLastNo,
                     gUserTCPRecLen);
}

void Result_HorseInfo(const Reply& reply) {
    const Fields& fields = reply.fields;
    // Kept for the comparison at the end, since the reply overwrites the number that HorseInfo
    // sent.
    const int sent = gHorseInfoLastNo;
    gHorse = ArrayInt(fields, 0);
    gHorseInfoLastNo = ArrayInt(fields, 2);
    const int horses = ArrayInt(fields, 1);
    int at = 3;
    // Records start after three leading fields, at 3, 116, 229 and so on. The second condition
    // ends the loop when the reply states more horses than it holds.
    for (int i = 0; i < horses && at < std::ssize(fields); ++i) at = ChangeHorseInfo(fields, at, true);
    // Each added horse selected itself and scrolled the list to its end, so a page with horses
    // puts both back to the top.
    if (at > 3) {
        MainScrF::gSelectHorseNo = 1;
        MainScrF::gHorseScrollPos = 0;
    }
    // The same number again would ask for the same page without end.
    if (gHorseInfoLastNo >= 1 && gHorseInfoLastNo != sent) chainRequest("H01");
}

std::string HorseRetire() {
    askedFor = gHORID[MainScrF::gSelectHorseNo];
    return fieldList(gVersion, gLang, gDeviceType, RndShortStrNo(), gUserID, gPWD, gLoginCode, gTranNo, askedFor);
}

void Result_HorseRetire(const Reply& reply) {
    gHorse = ArrayInt(reply.fields, 0);
    MainScrF::DeleteHorseInfo(rowAskedFor());
}

void retireRefused(const Reply& reply) {
    constexpr int entered = 1;
    if (reasonOf(reply) == entered) tellStillEntered(rowAskedFor(), reply.fields);
}

std::string HorseComment() {
    askedFor = gHORID[MainScrF::gSelectHorseNo];
    return fieldList(gVersion, gLang, gDeviceType, askedFor, gStrToUTF8(MainScrF::gHorseComment));
}

void Result_HorseComment(const Reply&) {
    gHORComment[rowAskedFor()] = MainScrF::gHorseComment;
}

}  // namespace

void tellStillEntered(int row, const Fields& refusal) {
    gHORRegisterRaceCount[row] = ArrayInt64(refusal, 1);
    // The group is derived from the meeting, so it has to follow the line that stores the meeting.
    gHORRegisterGroup[row] = RaceF::CheckGroupFromRacCount(gHORRegisterRaceCount[row]);
    gHORRegisterRaceNo[row] = ArrayInt(refusal, 2);
    gHORRegisterJOC_ID[row] = ArrayInt(refusal, 3);
    MsgBoxF::tell("Horse_RetireRegistered", gHORName[row]);
}

void addHorseRequests() {
    addRequests({
        {.code = "H01", .write = HorseInfo, .done = Result_HorseInfo, .fewestFields = 3},
        {.code = "H03", .write = HorseRetire, .done = Result_HorseRetire, .refused = retireRefused, .fewestFields = 1},
        {.code = "H06", .write = HorseComment, .done = Result_HorseComment},
    });
}

}  // namespace NetProcessF
