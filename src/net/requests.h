// The requests to the game's servers: one row for each code in the table of requests.cpp, and the cycle that carries
// one of them out from frame to frame.
//
// What a request says (its builder) and what its reply means (its parser) stands with its subject, in account/, stable/
// and so on, in a file named ..._requests.cpp. The tests in tests/attack/ give damaged replies to all parsers.
//
//     std::string UserInviteCode() {  // the fields between the code and the check key
//         return PubF::fieldList(PubF::gVersion, PubF::gUserID, gTranNo, PubF::gInviteCode);
//     }
//     void Result_UserInviteCode(const Reply& reply) {
//         PubF::gCoin = PubF::ArrayInt64(reply.fields, 0);
//     }
//     void addAccountRequests() {  // app/ calls it once
//         addRequests({{.code = "U07", .write = UserInviteCode, .done = Result_UserInviteCode, .fewestFields = 1}});
//     }
//
// A screen asks with startRequest("U07"), and a parser asks for the next request with chainRequest. Damaged, late and
// lost replies, resending and the standard errors are dealt with in requests.cpp.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "frame/pending_request.h"
#include "frame/text_helpers.h"

namespace NetProcessF {

struct Reply {
    std::string error;    // empty: done; "E": refused, and field 0 is the reason; else as in CheckStandardError
    std::string text;     // what follows the error field
    PubF::Fields fields;  // of that text
};

struct Request {
    std::string_view code;
    std::string (*write)() = nullptr;
    void (*done)(const Reply&) = nullptr;
    void (*doneInRace)(const Reply&) = nullptr;  // for what must be seen during a race; `done` is called after the race
    void (*refused)(const Reply&) = nullptr;
    void (*failed)(const Reply&) = nullptr;  // for any other error, in place of CheckStandardError

    // A reply that lacks these fields is treated as lost, before it changes anything. Name only fields without which
    // the player would lose money, horses or the account. Every other missing field reads as 0 or empty.
    int fewestFields = 0;
    std::vector<int> neverZero{};                     // fields with a number, such as the player's id
    std::vector<int> neverEmpty{};                    // fields with a text, such as the password
    bool (*holdsAll)(const PubF::Fields&) = nullptr;  // whether all records have come that the reply announces
};
void addRequests(const std::vector<Request>& requests);
std::vector<std::string_view> wireCodes();
const Request* requestSentAs(std::string_view wireCode);  // null if the game has no builder for it

// Called by a parser or by a `then`: sends another request as soon as this answer has been read. These requests form a
// chain. The `then` of its first request is called after its last one, unless another `then` is given on the way.
void chainRequest(std::string_view code, Then then = nullptr);

// Tells the player of an error that any request can meet. After a failed connection, it asks whether to try again.
void CheckStandardError(const std::string& lError, const std::string& lData, bool lLoginScreen = false);

// Nearly every request that changes something carries this number, so that the server does not carry it out twice. It
// keeps the number until it is answered, or until it is given up: the player does not want to send it again, or an
// error ends it.
inline int gTranNo = 0;
inline int gTranRetry = 0;      // how often the request was sent again without asking the player
inline bool gTranReset = true;  // getNewTranNo() may draw another number
void getNewTranNo();
int latestNumber();  // of the last request with a number that may have reached a server
bool wentOut();      // the request was sent and got no answer: the server may have carried it out

// When a request that can change the player's belongings is given up after it was sent, the game does not know any more
// what the player owns. A message then leads to the title, and the login reads everything anew. The message waits as
// long as mustStay() is true.
bool needsLogin();
inline bool (*mustStay)() = [] { return false; };

// When the player gives up the result of a ride, it is only set aside: it keeps its number, and the screen of the
// result calls this when the player leaves, to send it one last time. Returns false if there is nothing to send.
bool sendOnceMore();

inline int gNetStartWaitTime = 0;     // milliseconds before the next request is sent
inline int gNetDispalyBoxTime = 300;  // milliseconds before the connecting box is shown. It then goes back to 300

void NetProcess(float lTimeElapsed);  // one step, in every frame

// The servers' addresses, which the game gets at login.
inline std::string gServerIP, gRecordIP, gMSGIP;
inline int gServerCurPort = 0, gOtherCurPort = 0, gTrainingCurPort = 0, gRanchCurPort = 0, gBuyHorseCurPort = 0;
inline int gRaceCurPort = 0, gGroupCurPort = 0, gRecordCurPort = 0, gMSGCurPort = 0;

inline std::string gConnectCheckKey, gConnectTime;  // of the request that was sent. Its reply must repeat the key
inline bool gNetProcessStartAgain = false;          // after this answer, the request in gConnectType is sent at once
void ReceiveProcess(int lErrorNo);                  // checks the reply in NetF::gNetReceiveStr and has it read

}  // namespace NetProcessF
