// What the club's requests have in common, and the values that the screens set before they start one. The comment
// behind a value names its request.
#pragma once

#include "frame/random.h"
#include "net/requests.h"
#include "social/club/state.h"

namespace UserGroupF {

inline std::string gInputGroupName;          // N02
inline std::int64_t gGroupAddRequestID = 0;  // N03

inline std::int64_t gGroupRequestAccept_UserID = 0;  // N05
inline int gGroupLeaderHaveInviteUser = 0;           // 1: invited by number, 0: had asked

inline int gGroupChangeInfo_Type = 0, gGroupChangeInfo_InviteOpen = 0;  // N06; type 1 is the notice
inline std::string gGroupChangeInfo_PrivateNotice;

inline std::int64_t gGroupRequestDelete_UserID = 0;  // N07

inline std::int64_t gGroupLeaderQuitMember_UserID = 0;  // N10
inline std::string gGroupLeaderQuitMember_UserName;

inline std::int64_t gGroupLeaderPaidMember_UserID = 0;  // N12
inline std::string gGroupLeaderPaidMember_UserName;
inline std::string gGroupLeaderPaidMember_Credits, gGroupLeaderPaidMember_Coin;  // as typed

inline std::int64_t gGroupChangeLeader_UserID = 0;  // N13
inline std::string gGroupChangeLeader_UserName;

inline int gGroupDeleteRecordType = 0;  // N14

bool fundsCover(std::int64_t coins, std::int64_t diamonds);  // if not, tells the player
void takeFromFunds(std::int64_t coins, std::int64_t diamonds);

}  // namespace UserGroupF

namespace NetProcessF::club {

std::string head(int noiseFields);  // the first fields of a request, up to the password
std::string headOfList();           // all fields of a request for a list of the player's club

// All fields of a request that changes the player's club. `fields` are those that only this request has.
std::string change(int noiseFields, const auto&... fields) {
    return head(noiseFields) + PubF::fieldList(PubF::gLoginCode, PubF::gGRPID, fields..., gTranNo);
}

int FillGroupInfo(const PubF::Fields& fields, int lNo);  // returns the field after the club's record

void readRows(Table& table, const PubF::Fields& fields, int countField, int width);

// Nearly every change can be refused because the player is no longer in the club. The server then gives `leftReason`,
// or the next number if he is in another club. In both cases this tells the player and returns true.
bool outOfClub(const Reply& reply, int leftReason = 1);
// When the server refuses a list or the board, it gives no reason. So this fetches the club's record, which tells
// whether the player is still a member.
void mayBeOutOfClub(const Reply&);
void noLongerLeader(const Reply& reply, std::string_view message);
void tooFewCoins(const Reply& reply);  // in the club's funds; the reply tells the right amount
void tooFewDiamonds(const Reply& reply);

}  // namespace NetProcessF::club
