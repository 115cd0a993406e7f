// The chat rooms, all that was said in each since the login, and the lines of the room that is open.
#pragma once

#include <cstdint>
#include <string>

#include "frame/table.h"

namespace ChatF {

inline constexpr int roomFields = 4;
inline Table gRooms;
inline Column<int> gRoomNo{gRooms, Field{0}};
inline Column<std::string> gRoomDesc{gRooms, Field{1}};
inline Column<int> gRoomFlag{gRooms, Field{2}};
inline Column<int> gRoomGroupID{gRooms, Field{3}};
inline Column<std::string> gRoomLastDateTime{gRooms};  // of its newest line: the server sends what came after it
inline Column<std::string> gRoomMsgStr{gRooms};        // its lines as they came

inline int gUserRoomNo = 0;  // 0: the list of rooms is shown
inline int gRoomArrNo = 0;   // its row
inline int gOldRoomNo = 0;   // left for the list; its lines are still there

inline constexpr int lineFields = 8;
inline Table gLines;
inline Column<std::string> gMsgDateTime{gLines, Field{0, false}};  // begins with "202605011930"
inline Column<std::int64_t> gMsgUSR_ID{gLines, Field{1}};          // 0: a notice of the game
inline Column<int> gMsgGroupID{gLines, Field{2}};
inline Column<std::string> gMsgUSR_Name{gLines, Field{3}};
inline Column<int> gMsgNoofTopTrainer{gLines, Field{4}}, gMsgNoofTopHorse{gLines, Field{5}};
inline Column<int> gMsgNoofG1{gLines, Field{6}};
inline Column<std::string> gMsgText{gLines};

inline bool gRoomFirstLoadData = false;  // the next reply makes the lines anew from all that the room holds
inline int gNoofNewMsg = 0;              // lines since the newest was last in sight
inline bool gMsgMoveBottom = true;
inline std::string gInputText;

// In milliseconds. They run only while the chat is shown.
inline constexpr float sendPause = 8'000, refreshPause = 10'000;
inline float gInputInterval = 0;                    // until the player may send again
inline float gInputRefreshInterval = refreshPause;  // until new lines are fetched; 0: none are
inline float gFirstLoadInterval = 0;                // until a room that failed to load is asked for again

void ClearRoomList();
void RoomNoToArr();  // a room that is not in the list leads to the list
void showRooms();    // opens the pop-up, in the player's room if there is one
void loadRoom();
void PushMsg(const std::string& lines);  // of a reply, for the open room
void deleteLines();                      // they do not come back

}  // namespace ChatF
