/*
 * Keeps the raw lines of each room beside the parsed lines of the open one. PushMsg() completes a
 * reply, appends it to the room's raw lines and parses either that reply alone or, after
 * loadRoom(), everything stored. All of this works on row gRoomArrNo, so RoomNoToArr() has to run
 * after gUserRoomNo changes.
 */
#include "social/chat_rooms.h"

#include <algorithm>

#include "frame/constants.h"
#include "frame/popups.h"
#include "social/chat.h"
#include "social/chat_bubbles.h"
#include "social/players_words.h"

namespace ChatF {
namespace {

using namespace PubF;

// Adds empty fields until the last line is complete. Otherwise one reply with a wrong number of fields would shift the
// fields of all later lines in the room.
std::string wholeLines(const std::string& lines) {
    // Text after the last separator is dropped. With no separator rfind() gives npos, npos + 1 is
    // 0, and nothing is kept.
    std::string whole = lines.substr(0, lines.rfind(gSep) + 1);
    // Ten fields, for example, get six empty ones to make two lines of eight.
    for (auto fields = std::ranges::count(whole, *gSep); fields % lineFields != 0; ++fields) whole += gSep;
    return whole;
}

void addLines(const std::string& lines) {
    enum { timeField, senderField, textField = 7 };
    const Fields fields = getData2(lines, gSep);
    for (int at = 0; at < std::ssize(fields); at += lineFields) {
        const bool notice = ArrayInt64(fields, at + senderField) == 0;
        std::string text = (notice ? noticeInOneLine : playersLine)(ArrayStr(fields, at + textField));
        // Such a line is neither shown nor counted, and it leaves the time for the next fetch as
        // it was.
        if (text.empty() || ArrayStr(fields, at + timeField).empty()) continue;
        const int line = gLines.append();
        gLines.read(line, fields, at);
        gMsgText[line] = std::move(text);
        placeBubble(line);
        gRoomLastDateTime[gRoomArrNo] = gMsgDateTime[line];
        ++gNoofNewMsg;
    }
}

}  // namespace

void ClearRoomList() {
    gRooms.clear();
}

void RoomNoToArr() {
    // Row 0 stands for no room; the room number is then reset as well, so that the two agree.
    gRoomArrNo = gUserRoomNo >= 1 ? gRoomNo.rowOf(gUserRoomNo) : 0;
    if (gRoomArrNo == 0) gUserRoomNo = 0;
}

void showRooms() {
    RoomNoToArr();
    openBox("Chat", gShowChat, gCloseChat);
    if (gUserRoomNo != 0) loadRoom();
}

void loadRoom() {
    gRoomFirstLoadData = true;
    gFirstLoadInterval = 0;
}

void PushMsg(const std::string& lines) {
    const std::string whole = wholeLines(lines);
    gRoomMsgStr[gRoomArrNo] += whole;
    // The flag is used up by this one reply. The first load parses the stored text, which already
    // includes this reply, so adding the reply by itself as well would show its lines twice.
    if (!std::exchange(gRoomFirstLoadData, false)) return addLines(whole);
    gLines.clear();
    addLines(gRoomMsgStr[gRoomArrNo]);
    gMsgMoveBottom = true;
}

void deleteLines() {
    gRoomMsgStr[gRoomArrNo].clear();
    gLines.clear();
}

}  // namespace ChatF
