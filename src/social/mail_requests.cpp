// The requests of the mailbox: new mail (M01), the long text of a mail (M02), and sending a mail to a player (M03).
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/random.h"
#include "frame/saved_data.h"
#include "frame/tell.h"
#include "frame/utf8_hex.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "social/mail.h"
#include "social/players_words.h"
#include "social/requests.h"
#include "world/account.h"
#include "world/mail_store.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace MailF;

constexpr int mailFields = 7;

std::int64_t askedFor = 0;  // id of the mail whose long text is fetched
bool askedInVain = false;   // the last reply said that more mail waits, but brought nothing new

std::string wordsOf(int kind, const std::string& field) {
    return kind == playerTab ? playersLetter(field) : TxtF::ChangeSystemMessage(field);
}

// Stores one mail and returns its row. If the server sends a mail again, it counts as unread and keeps its long text.
int keepMail(const Fields& fields, int at) {
    const std::int64_t id = ArrayInt64(fields, at);
    int row = gMASID.rowOf(id);
    if (row == 0) row = gMail.append();
    gMASID[row] = id;
    gMASSortNo[row] = 0;
    gMASDateTime[row] = dateIn(ArrayInt(fields, at + 1));
    gMASType[row] = ArrayInt(fields, at + 2);
    gMASTitle[row] = wordsOf(gMASType[row], ArrayStr(fields, at + 3));
    gMASDetail[row] = ArrayInt(fields, at + 4);
    gMASFromUserID[row] = ArrayInt64(fields, at + 5);
    gMASFromUserName[row] = ArrayStr(fields, at + 6, true);
    gMASStatus[row] = 0;
    SaveDataF::SaveMailSystemDetail(row);
    return row;
}

// Stores the mails first, and then the highest mail number of each kind. The server never again sends mail up to that
// number, so it must already be on the device. Returns whether one of the numbers has risen.
bool keepMails(const Fields& fields, int first, int mails) {
    Slots<std::int64_t, 4> highest;  // by kind
    for (int mail = 0; mail < mails; ++mail) {
        const int row = keepMail(fields, first + mail * mailFields);
        highest[gMASType[row]] = std::max(highest[gMASType[row]], gMASID[row]);
    }
    bool risen = false;
    for (const auto& [kind, last] :
         {std::pair{systemTab, &gLastMailSysNo}, {playerTab, &gLastMailUserNo}, {clubTab, &gLastMailGroupNo}}) {
        risen |= highest[kind] > *last;
        if (highest[kind] > 0) *last = highest[kind];
    }
    SortMailSystem();
    SaveDataF::SaveMailSystemList();
    SaveDataF::DataSave();
    return risen;
}

std::string MailSystemList() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, RndShortStrNo(), gUserID, gPWD, gLoginCode,
                     gLastMailSysNo, gLastMailUserNo, gLastMailGroupNo);
}

void Result_MailSystemList(const Reply& reply) {
    const Fields& fields = reply.fields;
    gNewMail = gMailQty = ArrayInt(fields, 1);
    gNewUserMail = gMailUserQty = ArrayInt(fields, 2);
    gNewGroupMail = gMailGroupQty = ArrayInt(fields, 3);
    const int mails = rowsAnnounced(fields, 4, mailFields);
    const bool inVain = mails == 0 || !keepMails(fields, 5, mails);
    const bool more = ArrayInt(fields, 0) == 1 && !(inVain && askedInVain);
    askedInVain = more && inVain;
    if (more) return chainRequest("M01");
    gConnectMail = true;
    gMailScreen = gMailDefaultScreen;
    LoadingBoxF::GoScene("Mail");
}

std::string MailSystemRead() {
    askedFor = gMASID[gMailSystemArrNo];
    return fieldList(gVersion, RndShortStrNo(), RndShortStrNo(), RndShortStrNo(), gLang, gDeviceType, askedFor);
}

void Result_MailSystemRead(const Reply& reply) {
    const int row = gMASID.rowOf(askedFor);
    gMASText[row] = wordsOf(gMASType[row], ArrayStr(reply.fields, 0));
    markRead(row);
    showLongText(row);
}

std::string MailSystemSend() {
    return fieldList(gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, MsgBoxF::gInputBoxToUserID,
                     gStrToUTF8(MsgBoxF::gInputBoxMessage));
}

// The typed text is not cleared here, because the box clears it when it opens again.
void Result_MailSystemSend(const Reply&) {
    MsgBoxF::gShowInputBox = false;
    MsgBoxF::tell("Mail_SendSuccess");
}

void sendRefused(const Reply& reply) {
    constexpr int boxFull = 1;
    MsgBoxF::gShowInputBox = false;
    if (reasonOf(reply) == boxFull) return MsgBoxF::tell("Mail_BoxFull");
    MsgBoxF::tellInTurn(TxtF::getMsg("Sys_AccountErrorRelogin"), MsgBoxF::error);
}

}  // namespace

void addMailRequests() {
    addRequests({
        {.code = "M01", .write = MailSystemList, .done = Result_MailSystemList},
        {.code = "M02", .write = MailSystemRead, .done = Result_MailSystemRead},
        {.code = "M03", .write = MailSystemSend, .done = Result_MailSystemSend, .refused = sendRefused},
    });
}

}  // namespace NetProcessF
