// The chat rooms, all lines that have come for each since the login, and the lines of the room that is open.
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
inline Column<std::string> gRoomLastDateTime{gRooms};  // of its newest line: the server sends only later ones
inline Column<std::string> gRoomMsgStr{gRooms};        // all its lines, as the server sent them

inline int gUserRoomNo = 0;  // 0: the list of rooms is shown
inline int gRoomArrNo = 0;   // the row of that room
inline int gOldRoomNo = 0;   // the room that the player left for the list; gLines still has its lines

inline constexpr int lineFields = 8;
inline Table gLines;
inline Column<std::string> gMsgDateTime{gLines, Field{0, false}};  // begins with "202605011930"
inline Column<std::int64_t> gMsgUSR_ID{gLines, Field{1}};          // 0: a notice of the game
inline Column<int> gMsgGroupID{gLines, Field{2}};
inline Column<std::string> gMsgUSR_Name{gLines, Field{3}};
inline Column<int> gMsgNoofTopTrainer{gLines, Field{4}}, gMsgNoofTopHorse{gLines, Field{5}};
inline Column<int> gMsgNoofG1{gLines, Field{6}};
inline Column<std::string> gMsgText{gLines};

inline bool gRoomFirstLoadData = false;  // the next reply fills gLines anew with all lines of the room
inline int gNoofNewMsg = 0;              // lines that came since the player last saw the newest one
inline bool gMsgMoveBottom = true;
inline std::string gInputText;

// In milliseconds. These times run only while the chat is shown.
inline constexpr float sendPause = 8'000, refreshPause = 10'000;
inline float gInputInterval = 0;                    // until the player may send again
inline float gInputRefreshInterval = refreshPause;  // until new lines are fetched; 0: they are not fetched
inline float gFirstLoadInterval = 0;                // until the game tries again to load a room

void ClearRoomList();
void RoomNoToArr();  // finds the row of gUserRoomNo; if there is none, the list of rooms is shown
void showRooms();    // opens the pop-up, in the player's room if there is one
void loadRoom();
void PushMsg(const std::string& lines);  // adds the lines of a reply to the open room
void deleteLines();                      // of the open room; the server does not send them again

}  // namespace ChatF
