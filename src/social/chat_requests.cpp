// The requests of the chat: the list of rooms (MSG03), sending a line (MSG04), and fetching new lines (MSG05).
#include "frame/tell.h"
#include "frame/utf8_hex.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "social/chat_rooms.h"
#include "social/requests.h"
#include "world/account.h"
#include "world/player_record.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace ChatF;

std::string RoomList() {
    return {};
}

// The old rooms go first, so they are gone even when the reply has none. Field 0 is the number of
// rooms and four fields follow for each: the third room is read from field 1 + 2 * 4 = 9.
void Result_RoomList(const Reply& reply) {
    ClearRoomList();
    const int rooms = rowsAnnounced(reply.fields, 0, roomFields);
    if (rooms == 0) return MsgBoxF::tell("Chat_NoRoom");
    for (int room = 0; room < rooms; ++room) gRooms.read(gRooms.append(), reply.fields, 1 + room * roomFields);
    showRooms();
}

// gRoomArrNo must already be the row of gUserRoomNo, or the time of another room's newest line
// would be sent.
std::string RoomMsgGet() {
    return fieldList(gUserRoomNo, gRoomLastDateTime[gRoomArrNo]);
}

void Result_RoomMsgGet(const Reply& reply) {
    PushMsg(reply.text);
    gInputRefreshInterval = refreshPause;
}

// Begins with the same fields as a plain fetch, because its reply is also read as new lines.
std::string RoomMsgSend() {
    return RoomMsgGet() + fieldList(gUserID, gStrToUTF8(gUserName), gUserNoofTopTrainer, gUserNoofTopHorse, gUserG1,
                                    gStrToUTF8(gInputText));
}

// The typed text is kept until this reply comes. The fetch timer starts again too, as the reply
// has brought the new lines.
void Result_RoomMsgSend(const Reply& reply) {
    gInputText.clear();
    gInputInterval = sendPause;
    Result_RoomMsgGet(reply);
    gMsgMoveBottom = true;
}

}  // namespace

void addChatRequests() {
    addRequests({
        {.code = "MSG03", .write = RoomList, .done = Result_RoomList},
        {.code = "MSG04", .write = RoomMsgSend, .done = Result_RoomMsgSend},
        {.code = "MSG05", .write = RoomMsgGet, .done = Result_RoomMsgGet},
    });
}

}  // namespace NetProcessF
