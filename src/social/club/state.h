// What the game keeps about clubs between visits: the screen on show, the record of the player's own club, and the
// lists of clubs, requests and members. In the names, Credits are coins and Coin are diamonds.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "frame/table.h"
#include "social/club/club.h"
#include "world/account.h"
#include "world/club.h"

namespace UserGroupF {

enum Screen {
    listScreen = 0,
    homeScreen = 1,
    requestsScreen = 2,
    membersScreen = 3,
    boardScreen = 4,
    cupsScreen = 5,
    standingsScreen = 6,
    challengesScreen = 8,
    challengeScreen = 9,
};
inline int gUserGroupInfo = listScreen;
void showHome();  // or the list of clubs, if the player has no club

enum Box { noBox, nameBox, inviteBox, payBox, timePicker, stakeBox, memberPicker };
inline int gUserGroupScreen = noBox;  // noBox, or one of the next three; each of them belongs to one screen

enum Picking { noTime, forEntry, forChallenge };
inline int gGroupChampSelectTime = noTime;
inline bool gGroupChampFightCreditsCoin = false;
inline bool gGroupChampFightSelectMember = false;
void closePickers();

// A reply can change the screen under an open box. So drawing, touches and the back key all ask this function which box
// is shown.
Box boxOnShow();

inline bool gConfirmQuitGroupProcess = false;  // the scene is left once the message has been read
void QuitGroupProcess();

enum Rank { member = 0, officer = 8, leader = 9 };
inline bool playerLeads() {
    return PubF::gGRPPosition == leader;
}

// ---- The player's club

inline std::int64_t gGroupInfo_UserID = 0;  // the leader
inline std::string gGroupInfo_UserName;
inline int gGroupInfo_Member = 0, gGroupInfo_InviteMember = 0;
inline std::int64_t gGroupInfo_INT = 0, gGroupInfo_G1 = 0, gGroupInfo_G2 = 0, gGroupInfo_G3 = 0;
inline std::int64_t gGroupInfo_First = 0, gGroupInfo_Second = 0, gGroupInfo_Third = 0, gGroupInfo_Fourth = 0;
inline std::int64_t gGroupInfo_Lost = 0;
inline int gGroupInfo_CurPoint = 0;  // Cur: of the current meeting
inline int gGroupInfo_CurINT = 0, gGroupInfo_CurG1 = 0, gGroupInfo_CurG2 = 0, gGroupInfo_CurG3 = 0;
inline int gGroupInfo_CurFirst = 0, gGroupInfo_CurSecond = 0, gGroupInfo_CurThird = 0, gGroupInfo_CurFourth = 0;
inline int gGroupInfo_CurLost = 0;
inline int gGroupInfo_NoofTopGroup = 0, gGroupInfo_TopCup5 = 0, gGroupInfo_TopCup6 = 0, gGroupInfo_TopCup12 = 0;
inline int gGroupInfo_InviteOpen = 0;
inline std::string gGroupInfo_PrivateNotice;
inline std::int64_t gGroupInfo_Credits = 0;
inline int gGroupInfo_Coin = 0;
inline int gGroupInfo_Food1 = 0, gGroupInfo_Food15 = 0, gGroupInfo_Food16 = 0, gGroupInfo_Food17 = 0;
inline int gGroupInfo_Food18 = 0;
inline int gGroupInfo_Item1 = 0, gGroupInfo_Item2 = 0, gGroupInfo_Item3 = 0, gGroupInfo_Item4 = 0;
inline int gGroupInfo_JockeyCoupon = 0;

std::vector<int> cupsWon(int most);  // the kind of each cup, in the order in which they are shown
void forgetPeople();  // clears members and requests, and closes all boxes, when the player's club changes

// ---- Clubs that take members

inline Table gGroupList;
inline Column<std::int64_t> gGroupList_ID{gGroupList, Field{0}}, gGroupList_UserID{gGroupList, Field{1}};
inline Column<std::string> gGroupList_FBID{gGroupList, Field{2, false}};
inline Column<std::string> gGroupList_Name{gGroupList, Field{3}}, gGroupList_UserName{gGroupList, Field{4}};
inline Column<int> gGroupList_Member{gGroupList, Field{5}};
inline Column<std::int64_t> gGroupList_INT{gGroupList, Field{6}}, gGroupList_G1{gGroupList, Field{7}},
    gGroupList_G2{gGroupList, Field{8}}, gGroupList_G3{gGroupList, Field{9}};
void DeleteUserGroupList(std::int64_t club);

// ---- Who asks to join

inline Table gGroupRequests;
inline Column<std::int64_t> gGroupRequest_UserID{gGroupRequests, Field{0}};
inline Column<std::string> gGroupRequest_FBID{gGroupRequests, Field{1, false}};
inline Column<std::string> gGroupRequest_UserName{gGroupRequests, Field{2}};
inline Column<std::int64_t> gGroupRequest_INT{gGroupRequests, Field{3}}, gGroupRequest_G1{gGroupRequests, Field{4}},
    gGroupRequest_G2{gGroupRequests, Field{5}};
inline bool gGroupInfo_InviteMemberRefresh = false;  // the list is current
void DeleteUserGroupRequest(std::int64_t player);

// ---- Members

using Counts = Column<std::int64_t>;

inline Table gGroupMembers;
inline Column<std::int64_t> gGroupMember_UserID{gGroupMembers, Field{0}};
inline Column<std::string> gGroupMember_FBID{gGroupMembers, Field{1, false}},
    gGroupMember_UserName{gGroupMembers, Field{2}};
inline Column<int> gGroupMember_Position{gGroupMembers, Field{3}};
inline Column<int> gGroupMember_BodyStyle{gGroupMembers, Field{4}}, gGroupMember_BodyColour0{gGroupMembers, Field{5}},
    gGroupMember_BodyColour1{gGroupMembers, Field{6}}, gGroupMember_BodyColour2{gGroupMembers, Field{7}},
    gGroupMember_SleeveStyle{gGroupMembers, Field{8}}, gGroupMember_SleeveColour0{gGroupMembers, Field{9}},
    gGroupMember_SleeveColour1{gGroupMembers, Field{10}}, gGroupMember_SleeveColour2{gGroupMembers, Field{11}},
    gGroupMember_CapStyle{gGroupMembers, Field{12}}, gGroupMember_CapColour0{gGroupMembers, Field{13}},
    gGroupMember_CapColour1{gGroupMembers, Field{14}}, gGroupMember_CapColour2{gGroupMembers, Field{15}};
// All races run for the club.
inline Counts gGroupMember_INT{gGroupMembers, Field{16}}, gGroupMember_G1{gGroupMembers, Field{17}},
    gGroupMember_G2{gGroupMembers, Field{18}}, gGroupMember_G3{gGroupMembers, Field{19}},
    gGroupMember_First{gGroupMembers, Field{20}}, gGroupMember_Second{gGroupMembers, Field{21}},
    gGroupMember_Third{gGroupMembers, Field{22}}, gGroupMember_Fourth{gGroupMembers, Field{23}},
    gGroupMember_Lost{gGroupMembers, Field{24}};
// Cups and titles.
inline Counts gGroupMember_CupINT{gGroupMembers, Field{25}}, gGroupMember_CupG1{gGroupMembers, Field{26}},
    gGroupMember_CupG2{gGroupMembers, Field{27}}, gGroupMember_CupG3{gGroupMembers, Field{28}},
    gGroupMember_NoofFullWin{gGroupMembers, Field{29}}, gGroupMember_NoofTopTrainer{gGroupMembers, Field{30}},
    gGroupMember_NoofTopHorse{gGroupMembers, Field{31}};
// The current meeting.
inline Counts gGroupMember_CurPoint{gGroupMembers, Field{32}}, gGroupMember_CurINT{gGroupMembers, Field{33}},
    gGroupMember_CurG1{gGroupMembers, Field{34}}, gGroupMember_CurG2{gGroupMembers, Field{35}},
    gGroupMember_CurG3{gGroupMembers, Field{36}}, gGroupMember_CurFirst{gGroupMembers, Field{37}},
    gGroupMember_CurSecond{gGroupMembers, Field{38}}, gGroupMember_CurThird{gGroupMembers, Field{39}},
    gGroupMember_CurFourth{gGroupMembers, Field{40}}, gGroupMember_CurLost{gGroupMembers, Field{41}};
// The GI Championship.
inline Counts gGroupMember_INT_G1{gGroupMembers, Field{42}}, gGroupMember_G1_G1{gGroupMembers, Field{43}},
    gGroupMember_G2_G1{gGroupMembers, Field{44}}, gGroupMember_G3_G1{gGroupMembers, Field{45}},
    gGroupMember_First_G1{gGroupMembers, Field{46}}, gGroupMember_Second_G1{gGroupMembers, Field{47}},
    gGroupMember_Third_G1{gGroupMembers, Field{48}}, gGroupMember_Fourth_G1{gGroupMembers, Field{49}},
    gGroupMember_Lost_G1{gGroupMembers, Field{50}};
// Paid into the funds, and out of them.
inline Counts gGroupMember_CreditsIn{gGroupMembers, Field{51}}, gGroupMember_CreditsOut{gGroupMembers, Field{52}},
    gGroupMember_CoinIn{gGroupMembers, Field{53}}, gGroupMember_CoinOut{gGroupMembers, Field{54}};
inline Column<std::string> gGroupMember_SortRecord{gGroupMembers}, gGroupMember_SortCupRecord{gGroupMembers},
    gGroupMember_SortCurRecord{gGroupMembers}, gGroupMember_SortG1Record{gGroupMembers};
inline Column<bool> gGroupMember_Select{gGroupMembers};  // picked for a challenge

inline bool gGroupInfo_GroupMemberRefresh = false;  // the list is current
inline bool gGroupMember_ReloadTex = false;         // the rows have changed, so their silks must be drawn anew
inline std::vector<int> gGroupMember_SortNo;        // rows by position, from 1
inline int gGroupMember_SortBy = 2;                 // odd: ascending, even: descending; 2 has the leader first

void makeSortKeys();
void SortGroupMemberList(int lSortBy);
int memberAt(int position);  // the row; 0 none
void DeleteGroupMemberList(std::int64_t lUserID);
void PrepareMemberList();  // shows the members, or only fetches them for the member picker

enum RecordTable { championshipRecord = 1, totalRecord = 2, cupRecord = 3 };
void eraseRecords(int table);

}  // namespace UserGroupF
