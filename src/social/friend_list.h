// The player's friends, and the players who ask to become friends. Row 1 of the friends is the player himself, so that
// he is ranked among them.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "frame/table.h"

namespace FriendF {

inline constexpr int friendFields = 35;
inline Table gFriends;
inline Column<std::int64_t> gFriend_UserID{gFriends, Field{0}};
inline Column<std::string> gFriend_FBID{gFriends, Field{1, false}};
inline Column<std::string> gFriend_Name{gFriends, Field{2}};
inline Column<int> gFriend_BodyStyle{gFriends, Field{3}}, gFriend_BodyColour0{gFriends, Field{4}};
inline Column<int> gFriend_BodyColour1{gFriends, Field{5}}, gFriend_BodyColour2{gFriends, Field{6}};
inline Column<int> gFriend_SleeveStyle{gFriends, Field{7}}, gFriend_SleeveColour0{gFriends, Field{8}};
inline Column<int> gFriend_SleeveColour1{gFriends, Field{9}}, gFriend_SleeveColour2{gFriends, Field{10}};
inline Column<int> gFriend_CapStyle{gFriends, Field{11}}, gFriend_CapColour0{gFriends, Field{12}};
inline Column<int> gFriend_CapColour1{gFriends, Field{13}}, gFriend_CapColour2{gFriends, Field{14}};
// Of the current meeting
inline Column<int> gFriend_CurPoint{gFriends, Field{15}}, gFriend_CurG1{gFriends, Field{16}};
inline Column<int> gFriend_CurG2{gFriends, Field{17}}, gFriend_CurG3{gFriends, Field{18}};
// Of the whole career
inline Column<int> gFriend_INT{gFriends, Field{19}}, gFriend_G1{gFriends, Field{20}};
inline Column<int> gFriend_G2{gFriends, Field{21}}, gFriend_G3{gFriends, Field{22}};
inline Column<int> gFriend_First{gFriends, Field{23}}, gFriend_Second{gFriends, Field{24}};
inline Column<int> gFriend_Third{gFriends, Field{25}}, gFriend_Fourth{gFriends, Field{26}};
inline Column<int> gFriend_Lost{gFriends, Field{27}};
inline Column<int> gFriend_CupINT{gFriends, Field{28}}, gFriend_CupG1{gFriends, Field{29}};
inline Column<int> gFriend_CupG2{gFriends, Field{30}}, gFriend_CupG3{gFriends, Field{31}};
inline Column<int> gFriend_NoofFullWin{gFriends, Field{32}};
inline Column<int> gFriend_NoofTopTrainer{gFriends, Field{33}}, gFriend_NoofTopHorse{gFriends, Field{34}};
// To sort by several counts: a text of digits, with the most important count in front
inline Column<std::string> gFriend_CurRecordSort{gFriends}, gFriend_RecordSort{gFriends}, gFriend_CupSort{gFriends};

// These sort in ascending order. The number after each sorts in descending order.
enum SortBy { byMeeting = 1, byCareer = 3, byCups = 5, byFullWins = 7, byTopTrainer = 9, byTopHorse = 11 };
inline int gFriend_SortBy = byMeeting + 1;
inline std::vector<int> gFriend_SortNo;  // rows by position, from 1

inline bool gFriend_ReloadTex = true;     // the pictures of the silks are out of date
inline bool gPopAddFriendSucess = false;  // the player has got the bonus for ten friends and must be told

void ClearFriendList();  // except for the player's own row
void readOwnRow();       // updates the player's own row
void PushFriendList(const PubF::Fields& record, int firstField);
void DeleteFriendList(int row);
void SortFriendList(int sortBy);

inline constexpr int requestFields = 7;
inline Table gFriendRequests;
inline Column<std::int64_t> gFriendRequest_UserID{gFriendRequests, Field{0}};
inline Column<std::string> gFriendRequest_FBID{gFriendRequests, Field{1, false}};
inline Column<std::string> gFriendRequest_Name{gFriendRequests, Field{2}};
inline Column<int> gFriendRequest_INT{gFriendRequests, Field{3}}, gFriendRequest_G1{gFriendRequests, Field{4}};
inline Column<int> gFriendRequest_G2{gFriendRequests, Field{5}}, gFriendRequest_G3{gFriendRequests, Field{6}};

void ClearFriendRequestList();
void PushFriendRequestList(const PubF::Fields& record, int firstField);
void DeleteFriendRequestList(int lArrNo);

inline std::string gConfirmFriend_UserID;  // the player whose request is accepted
inline std::string gDeleteFriend_UserID;
inline int gDeleteFriend_RequestFriend = 0;  // 1: declines that player's request, 0: ends the friendship

}  // namespace FriendF
