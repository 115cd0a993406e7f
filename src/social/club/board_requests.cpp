/*
 * Fetches and sends messages of the club's board and keeps the latest in a ring buffer. Both
 * replies go through InsertMessageFromServer(), which stores the messages, notes the newest time
 * and sets the pause before the next fetch. The page reads them through boardEntry(), which turns
 * a position into a slot. PrepareMessageGet() and PrepareMessageSend() first drop what belongs to
 * another club, so that its times do not go into the request.
 */
#include "social/club/board_requests.h"

#include <algorithm>

#include "frame/utf8_hex.h"
#include "net/field_reader.h"
#include "social/club/club_requests.h"
#include "social/players_words.h"

namespace UserGroupF {
namespace {

using namespace PubF;
using NetProcessF::Reply;

std::int64_t boardOf = 0;  // the club whose messages are kept

void ClearMessage() {
    gMessage_Detail = {};
    gMessage_CurNo = 1;
}

// Notes the new club in the same step as it compares. The times are cleared with the messages: the
// old one would limit what is asked for, and the old pause would hold up the first fetch.
void dropOtherBoard() {
    if (std::exchange(boardOf, gGRPID) == gGRPID) return;
    ClearMessage();
    gMessage_UpdateDateTime.clear();
    gMessage_RefreshDateTime.clear();
}

// Steps down and goes from 1 round to 100, so a full buffer loses its oldest message. A new entry
// has not been measured, which makes the board count its lines afresh.
void InsertMessage(GroupBoardEntry entry) {
    if (--gMessage_CurNo < 1) gMessage_CurNo = boardLength;
    gMessage_Detail[gMessage_CurNo] = std::move(entry);
    gMessageScrollPos.y = 0;
}

// The reply begins with the newest message, which must be inserted last.
void InsertMessageFromServer(const Fields& fields) {
    constexpr int width = 5;
    // Goes from the oldest kept row to the newest. Of 120 rows, the first 100 are used, which are
    // the newest ones.
    for (int row = std::min(NetProcessF::rowsAnnounced(fields, 0, width), boardLength); row >= 1; --row) {
        const int at = 1 + (row - 1) * width;
        const std::string dateTime = ArrayStr(fields, at);
        // Taking the greater text keeps the time from going back, whatever the order of the rows.
        gMessage_UpdateDateTime = std::max(gMessage_UpdateDateTime, dateTime);
        const std::int64_t writer = ArrayInt64(fields, at + 2);
        const std::string name = ArrayStr(fields, at + 3), words = ArrayStr(fields, at + 4);
        // Names and posts may have been put into the hex form twice.
        InsertMessage({dateTime, writer == 0 ? noticeInOneLine(words) : playersLine(gUTF8ToStr(words)), writer,
                       ArrayStr({gUTF8ToStr(name)}, 0, true)});
    }
    gMessage_RefreshDateTime = DateToStr(platform::now() + std::chrono::seconds(15));
    gGroupMsg = 0;
}

std::string MessageSend() {
    return fieldList(gGRPID, gUserID, gStrToUTF8(gUserName), gStrToUTF8(gMessageSendStr), gMessage_UpdateDateTime);
}

void Result_MessageSend(const Reply& reply) {
    InsertMessageFromServer(reply.fields);
    gMessageSendStr.clear();
}

std::string MessageGet() {
    return fieldList(gGRPID, gUserID, gMessage_UpdateDateTime);
}

void Result_MessageGet(const Reply& reply) {
    InsertMessageFromServer(reply.fields);
}

}  // namespace

GroupBoardEntry& boardEntry(int position) {
    // With the newest in slot 100, position 1 gives 99 % 100 + 1 = 100 and position 2 gives 100 %
    // 100 + 1 = 1.
    return gMessage_Detail[(gMessage_CurNo + position - 2) % boardLength + 1];
}

void PrepareMessageGet() {
    dropOtherBoard();
    if (gMessage_RefreshDateTime < DateToStr(platform::now())) NetProcessF::startRequest("MSG02");
}

// Sending does not wait for the pause between fetches. The text is cleared only when the reply is
// handled.
void PrepareMessageSend() {
    dropOtherBoard();
    if (!gMessageSendStr.empty()) NetProcessF::startRequest("MSG01");
}

}  // namespace UserGroupF

void NetProcessF::addClubBoardRequests() {
    using namespace UserGroupF;
    addRequests({
        {.code = "MSG01", .write = MessageSend, .done = Result_MessageSend, .refused = club::mayBeOutOfClub},
        {.code = "MSG02", .write = MessageGet, .done = Result_MessageGet, .refused = club::mayBeOutOfClub},
    });
}
