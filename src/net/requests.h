// The requests to the game's servers: one row for each code in the table of requests.cpp, and the cycle that carries
// one of them out from frame to frame.
//
// What a request says and what its reply means stands with its subject, in account/, stable/ and so on, in a file named
// ..._requests.cpp (those are attacked with damaged replies, see tests/attack/):
//
//     std::string UserInviteCode() {  // the fields between the code and the check key
//         return PubF::fieldList(PubF::gVersion, PubF::gUserID, gTranNo, PubF::gInviteCode);
//     }
//     void Result_UserInviteCode(const Reply& reply) {
//         PubF::gCoin = PubF::ArrayInt64(reply.fields, 0);
//     }
//     void addGiftRequests() {  // app/ calls it once
//         addRequests({{.code = "U07", .write = UserInviteCode, .done = Result_UserInviteCode, .fewestFields = 1}});
//     }
//
// A screen asks with startRequest("U07"); what follows a reply is asked for with chainRequest. Damaged, late and lost
// replies, resending and the standard errors are the cycle's business.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "frame/pending_request.h"
#include "frame/text_helpers.h"

namespace NetProcessF {

struct Reply {
    std::string error;    // empty: done; "E": refused, and field 0 is the reason; else a standard error
    std::string text;     // what follows the error field
    PubF::Fields fields;  // of that text
};

struct Request {
    std::string_view code;
    std::string (*write)() = nullptr;
    void (*done)(const Reply&) = nullptr;
    void (*doneInRace)(const Reply&) = nullptr;  // what shows at once; `done` waits until the race is over
    void (*refused)(const Reply&) = nullptr;
    void (*failed)(const Reply&) = nullptr;  // in place of CheckStandardError, which it calls itself

    // A reply that lacks these counts as lost before it changes anything. Only for what would cost the player money,
    // horses or the account: every other missing field reads as 0 or empty.
    int fewestFields = 0;
    std::vector<int> neverZero{};                     // numbers, as that of the player
    std::vector<int> neverEmpty{};                    // texts, as the password
    bool (*holdsAll)(const PubF::Fields&) = nullptr;  // records that the reply counts itself
};
void addRequests(const std::vector<Request>& requests);
std::vector<std::string_view> wireCodes();
const Request* requestSentAs(std::string_view wireCode);  // nothing: the game does not send it

// Out of a reply: the next request of the same chain, and what follows that one, if it is not the same as before.
void chainRequest(std::string_view code, void (*then)() = nullptr);
void goOn();  // out of a reply: does what its asker has said should follow

void CheckStandardError(const std::string& lError, const std::string& lData, bool lLoginScreen = false);

// Sent with every request that changes something, so that the server does not carry it out twice. A request keeps its
// number until it is answered or given up.
inline int gTranNo = 0;
inline int gTranRetry = 0;      // times that the request was sent again without asking the player
inline bool gTranReset = true;  // the next request takes a new number
void getNewTranNo();
int latestNumber();  // of the last request with a number that may have reached a server
bool wentOut();  // a try of this request got no answer, and did not just fail to connect: it may have been carried out

// When a request that went out is given up and its row says that it can change the player's belongings, a message leads
// to the title, and the login reads them anew. While the player must stay, the message waits.
bool needsLogin();
inline bool (*mustStay)() = [] { return false; };

// The result of a ride that the player has given up waits, under its number, until its screen is left. Asked there,
// this sends it once more; false: nothing is left to send.
bool sendOnceMore();

inline int gNetStartWaitTime = 0;     // milliseconds until the next request is sent
inline int gNetDispalyBoxTime = 300;  // until the connecting box is shown; back to 300 once it was

void NetProcess(float lTimeElapsed);  // one step, in every frame

// The servers, as the replies at login name them.
inline std::string gServerIP, gRecordIP, gMSGIP;
inline int gServerCurPort = 0, gOtherCurPort = 0, gTrainingCurPort = 0, gRanchCurPort = 0, gBuyHorseCurPort = 0;
inline int gRaceCurPort = 0, gGroupCurPort = 0, gRecordCurPort = 0, gMSGCurPort = 0;

// Of the request under way. A reply must bring the key back.
inline std::string gConnectCheckKey, gConnectTime;
inline bool gNetProcessStartAgain = false;
void ReceiveProcess(int lErrorNo);  // checks the reply in NetF::gNetReceiveStr and hands it on

}  // namespace NetProcessF
