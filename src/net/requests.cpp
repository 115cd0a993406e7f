#include "net/requests.h"

#include <algorithm>
#include <array>
#include <exception>
#include <functional>
#include <utility>

#include "frame/constants.h"
#include "frame/dates.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/popups.h"
#include "frame/random.h"
#include "frame/scenes.h"
#include "frame/scramble.h"
#include "net/connecting_box.h"
#include "net/transport.h"
#include "platform/log.h"
#include "text/catalogue.h"

namespace NetProcessF {
namespace {

constexpr float replyLimit = 30;  // seconds
constexpr int mostResends = 2;
constexpr int highestTranNo = 998;

struct Server {
    const std::string& host;
    const int& port;
};
const Server login{LangF::gSysIPAddress, LangF::gDefaultStartPort};  // or any port up to gDefaultEndPort
const Server general{gServerIP, gServerCurPort};
const Server other{gServerIP, gOtherCurPort};
const Server training{gServerIP, gTrainingCurPort};
const Server ranch{gServerIP, gRanchCurPort};
const Server buyHorse{gServerIP, gBuyHorseCurPort};
const Server race{gServerIP, gRaceCurPort};
const Server group{gServerIP, gGroupCurPort};
const Server record{gRecordIP, gRecordCurPort};
const Server message{gMSGIP, gMSGCurPort};

enum Kind {
    asks = 0,        // none of the following
    numbered = 1,    // carries the transaction number
    resend = 2,      // when its answer is lost, it is sent twice more before the player is asked
    belongings = 4,  // can change the player's money, stocks, hearts, levels, horses or club: see needsLogin
    onceMore = 8,    // the result of a ride: see sendOnceMore
    changes = numbered | resend,
    deals = changes | belongings,
    result = deals | onceMore,
};

struct Row {
    std::string_view code;
    const Server& server;
    Kind kind = asks;
    std::string_view wireCode{};  // what the server calls the request, if not by its code
    Request request{};            // comes from addRequests
};

auto rows = std::to_array<Row>({
    // Login and account
    {"L01", login, resend},
    {"U01", general, asks, "U01F"},
    {"U02", general},
    {"U03", general, changes},
    {"U04", general, deals, "U04A"},
    {"U05", general, deals},
    {"U06", general, deals, "U06B"},
    {"U07", general, deals},
    {"U08", general, deals, "U08A"},
    {"U09", general},
    {"U10", general, deals},
    {"U11", general, deals},
    {"U12", general, changes},
    {"U13", general, changes},
    {"U14", general, changes},
    {"Q01", general, deals},
    // Horses and their items
    {"H01", general},
    {"H02", training, deals, "H02C"},
    {"H03", other, deals},
    {"H05", other, deals},
    {"H06", other},
    {"H07", other, deals},
    {"I01", general, deals},
    {"I02", general, deals},
    // Ranch, buying and breeding
    {"B01", buyHorse},
    {"B02", buyHorse, deals, "B02B"},
    {"B03", ranch, deals},
    {"B04", ranch, deals},
    {"B08", ranch, deals},
    {"B09", ranch, deals},
    {"B12", ranch},
    {"B13", ranch, deals},
    {"B14", ranch, deals},
    {"B15", ranch, deals},
    {"C01", ranch, asks, "C01A"},
    {"C02", ranch, belongings, "C02A"},
    {"C03", ranch},
    {"C04", ranch, deals},
    // Races, bets and competitions. Lost answers about bets, results and payouts need no login: the race card remembers
    // the bets that were sent, and the stable asks again for results and payouts.
    {"R01", race, deals},
    {"R02", race, numbered, "R02C"},
    {"R04", race, changes},
    {"R05", race, changes},
    {"R06", race, asks, "R06B"},
    {"R07", race, deals},
    {"R08", race, deals},
    {"R09", race},
    {"R10", race},
    {"R11", race, deals},
    {"E01", race, changes, "E01B"},
    {"E02", race, changes, "E02A"},
    {"E03", race},
    {"K01", general},
    {"K02", group, deals},
    // Records
    {"D01", record},
    {"D02", record, asks, "D02A"},
    {"D02H", record},
    {"D03", record, asks, "D03B"},
    {"D03H", record},
    {"D05", record},
    {"D06", record},
    {"D06P", record},
    {"D07", record},
    {"D08", record},
    {"D09", record, asks, "D09A"},
    {"D09H", record},
    {"D10", record},
    {"D11", record},
    {"D11P", record},
    {"D12", record},
    {"D12H", record},
    {"D13", record, asks, "D13A"},
    {"D13H", record},
    {"D15", record},
    {"D15H", record},
    {"D16", record, asks, "D16A"},
    {"D16H", record},
    {"D17", record},
    {"D18", record},
    {"D18P", record},
    {"D19", record},
    {"D20", record},
    {"D21", record},
    {"D22", record},
    {"D23", record},
    {"D24", record},
    {"D24H", record},
    {"D25", record},
    {"D26", record},
    {"D27", record},
    {"D28", record},
    {"D29", record},
    {"D29H", record},
    {"D30", record},
    {"D30H", record},
    {"D31", record},
    {"D32", record, asks, "D32A"},
    {"D32H", record},
    {"D33", record},
    {"D50", record},
    // Clubs
    {"N01", group},
    {"N02", group, deals, "N02A"},
    {"N03", group, deals},
    {"N04", group},
    {"N05", group, deals},
    {"N06", group, deals},
    {"N07", group, deals},
    {"N08", group},
    {"N10", group, deals},
    {"N11", group, deals},
    {"N12", group, deals},
    {"N13", group, deals},
    {"N14", group, belongings},
    {"N15", group, deals},
    {"N16", group},
    {"N17", group, deals},
    {"N18", group},
    {"N19", group, deals},
    {"N21", group, deals},
    {"N22", group},
    // Messages, friends, mail and gifts
    {"MSG01", message},
    {"MSG02", message, asks, "MSG02A"},
    {"MSG03", message},
    {"MSG04", message},
    {"MSG05", message},
    {"F01", group},
    {"F03", group, changes},
    {"F04", group},
    {"F05", group, deals},
    {"F06", group, changes},
    {"F07", group},
    {"F08", group, changes},
    {"F09", group, changes},
    {"M01", other, asks, "M01A"},
    {"M02", other, asks, "M02A"},
    {"M03", other, asks, "M03A"},
    {"G01", general},
    {"G02", general, deals},
    // Zuva jockey mode
    {"Y01", race},
    {"Y02", race, deals},
    {"Y03", race, result},
    {"Y04", race, deals},
    {"Y05", race, deals},
    {"Y06", race, deals},
    {"Y07", race, deals},
    {"Y08", race},
    {"Y09", race},
    {"Y10", race},
    {"Y11", race, deals},
    {"Y12", race, result},
    {"Y13", training, deals},
    {"Y14", race, changes},
    {"Y15", race},
    {"Y16", race, deals},
    {"Y17", race},
});

Row* rowOf(std::string_view code) {
    const auto row = std::find_if(rows.begin(), rows.end(), [&](const Row& row) { return row.code == code; });
    return row == rows.end() ? nullptr : &*row;
}

// NetProcess takes a request through these phases.
enum Phase {
    toSend,    // also while no request runs
    underWay,  // sent, and not answered yet
    answered,  // the answer has come, or the connection has failed; the parser may have to wait for the end of a race
    over,      // the parser reads the answer, or there was nothing to send
};

// A request, and those that its parser sends after it.
struct Chain {
    std::string askedBy{};  // the screen that was on show
    Then then = nullptr;
    Phase phase = toSend;
    std::string answer{};
    float waited = 0;        // milliseconds, until gNetStartWaitTime is over
    float runningTime = 0;   // milliseconds that it has run, counted until the connecting box is due
    bool ranUnseen = false;  // the player did not wait: a race was on the screen, or the request was asked in passing
    bool inDoubt = false;    // a request that can change the player's belongings was sent, and no answer has come
    bool setAside = false;   // the player has given up the result of a ride: see sendOnceMore
};
Chain chain;  // startRequest makes a new one

bool loginNeeded = false;         // a chain has ended in doubt: see needsLogin
std::function<void()> startNext;  // starts the request that waits for the end of an unseen one
bool anyTryWentOut = false;       // see wentOut

// When a request has the same number as the last one that the server has carried out, the server only sends its old
// answer again. Requests can get lost on their way, so any of these numbers may be the last one that the server knows.
// A new request never takes one of them.
std::array<int, 16> latestNumbers{};

bool usedLately(int number) {
    return std::ranges::count(latestNumbers, number) > 0;
}

void sendRequest() {
    const Row* row = rowOf(gConnectType);
    if (!row || !row->request.write) {
        platform::log("No such request", gConnectType);
        platform::flaw("request " + gConnectType + " has no builder");
        chain.phase = over;
        return;
    }
    gConnectCheckKey = PubF::RndStrNo();
    gConnectTime = PubF::DateToStr(platform::now());
    const std::string code(row->wireCode.empty() ? row->code : row->wireCode);
    const std::string fields =
        PubF::fieldList(code) + row->request.write() + PubF::fieldList(gConnectCheckKey, gConnectTime);
    if ((row->kind & numbered) && fields.find(PubF::gSep + PubF::fieldList(gTranNo)) == std::string::npos)
        platform::log("Request without its transaction number", code);
    int port = row->server.port;
    if (&row->server == &login) port += int(PubF::Int(PubF::Rnd() * float(LangF::gDefaultEndPort - port + 1)));
    NetF::NetConnect(row->server.host, port, code + PubF::gSep + PubF::EncodeStr(fields) + PubF::gInd, replyLimit);
    chain.phase = underWay;
}

const std::string lost = PubF::fieldList("C");

std::string lostBecause(std::string_view reason) {
    platform::log("Reply", reason);
    return lost;
}

// Checks what the connection has brought, and returns the error field and the fields after it. A reply that is damaged,
// late or meant for another request becomes a transfer error.
std::string replyData(int lErrorNo) {
    if (lErrorNo == NetF::notConnected) return PubF::fieldList("CB");
    if (lErrorNo != NetF::none) return lost;
    const std::size_t end = NetF::gNetReceiveStr.find(PubF::gInd);
    if (end == std::string::npos) return lostBecause("no end");
    const auto [code, body] = PubF::getData(NetF::gNetReceiveStr.substr(0, end), PubF::gSep);
    const bool expected = PubF::Left(code, 3) == PubF::Left(gConnectType, 3);
    if (body.starts_with("N ")) return expected ? body.substr(2) : lostBecause("to another request");

    const auto [checkKey, afterKey] = PubF::getData(PubF::DecodeStr(body), PubF::gSep);
    const auto [validUntil, afterValid] = PubF::getData(afterKey, PubF::gSep);
    const auto [serverTime, data] = PubF::getData(afterValid, PubF::gSep);
    if (PubF::isDate(serverTime))
        gServerDiffSec =
            PubF::DateBetweenToSecond(floor<std::chrono::seconds>(platform::now()), PubF::StrToDate(serverTime));
    if (!expected) return lostBecause("to another request");
    if (checkKey != gConnectCheckKey) return lostBecause("damaged, or with another check key");
    if (afterValid.find(PubF::gSep) == std::string::npos) return lostBecause("cut short");
    if (validUntil < PubF::DateToStr(platform::now())) return lostBecause("too late");
    return data;
}

// Even an empty error field ends with a separator, so a text without any is no reply and counts as lost. Only the
// record server may send such a text: it says that a ranking is empty.
Reply split(const std::string& data, const Server& from = general) {
    if (&from != &record && data.find(PubF::gSep) == std::string::npos) return split(lostBecause("no fields"));
    auto [error, text] = PubF::getData(data, PubF::gSep);
    PubF::Fields fields = PubF::getData2(text, PubF::gSep);
    return {std::move(error), std::move(text), std::move(fields)};
}

bool complete(const Request& request, const PubF::Fields& fields) {
    const auto isZero = [&](int number) { return PubF::ArrayInt64(fields, number) == 0; };
    const auto isEmpty = [&](int number) {
        const std::string field = PubF::ArrayStr(fields, number);
        return field.empty() || field == "0";
    };
    return std::ssize(fields) >= request.fewestFields && (!request.holdsAll || request.holdsAll(fields)) &&
           std::none_of(request.neverZero.begin(), request.neverZero.end(), isZero) &&
           std::none_of(request.neverEmpty.begin(), request.neverEmpty.end(), isEmpty);
}

Reply wholeReply(const Row& row) {
    Reply reply = split(chain.answer, row.server);
    if (!reply.error.empty() || complete(row.request, reply.fields)) return reply;
    platform::flaw("the answer to " + gConnectType + " lacks fields");
    return split(lostBecause("fields are missing"));
}

void hearAnswer(int lErrorNo) {
    chain.answer = replyData(lErrorNo);
    gConnectCheckKey.clear();
    gConnectTime.clear();
}

void showInRace(const Row& row) {
    if (!row.request.doneInRace) return;
    const Reply reply = wholeReply(row);
    if (reply.error.empty()) row.request.doneInRace(reply);
}

bool goesOutAgain(const Row& row, std::string_view error) {
    return error == "C" && (row.kind & resend) && gTranRetry < mostResends;
}

// An answer may open a box or another screen, so it waits for the end of a race. The error of a request that was asked
// in passing also waits until no box is open.
bool answerMustWait(const Row& row) {
    const std::string error = PubF::getLeft(chain.answer, PubF::gSep);
    return (raceOnScreen() && !goesOutAgain(row, error)) ||
           (gAskedInPassing && PubF::gSystemProcessing && !error.empty());
}

// The player did not wait for the answer, and has left the screen that wanted it.
bool nobodyMissesIt(const Row& row) {
    return chain.ranUnseen && row.kind == asks && chain.askedBy != scenes::current();
}

void noteWhatServerKnows(const Row& row, std::string_view error) {
    if (error == "CB") return;  // nothing was sent
    if ((row.kind & numbered) && !usedLately(gTranNo))
        *std::shift_left(latestNumbers.begin(), latestNumbers.end(), 1) = gTranNo;
    if (error != "C") return;
    anyTryWentOut = true;
    if (row.kind & belongings) chain.inDoubt = true;
}

// Returns whether the server has said yes or no.
bool callParser(const Row& row) {
    const Request& request = row.request;
    const Reply reply = wholeReply(row);
    noteWhatServerKnows(row, reply.error);
    const bool done = reply.error.empty();
    if (done || reply.error == "E") {
        if (const auto read = done ? request.done : request.refused) read(reply);
        if (!gNetProcessStartAgain && chain.then) std::exchange(chain.then, nullptr)(done);
        if (!gNetProcessStartAgain) chain.inDoubt = false;
        return true;
    }
    if (goesOutAgain(row, reply.error)) {
        ++gTranRetry;
        gTranReset = false;
        gNetProcessStartAgain = true;
    } else if (nobodyMissesIt(row)) {
        platform::log("Nobody misses", gConnectType);
    } else if (request.failed) {
        request.failed(reply);
    } else {
        CheckStandardError(reply.error, reply.text);
    }
    return false;
}

void endChain() {
    loginNeeded |= std::exchange(chain.inDoubt, false);
    gConnectRetry = chain.setAside = false;
    gTranReset = true;
    getNewTranNo();
}

void giveUp() {
    const Row* row = rowOf(gConnectType);
    if (chain.setAside || !row || !(row->kind & onceMore)) return endChain();
    chain.setAside = true;
}

MsgBoxF::Question reconnectQuestion;

void reconnect(bool yes) {
    gConnectRetry = false;
    if (raceOnScreen()) {
        // The player has not said no: the race has closed the question. After the race, the failed answer is read
        // again, and so the question comes back.
        chain.phase = answered;
    } else {
        gTranRetry = 0;
        if (!yes) return giveUp();
    }
    gNetProcessStart = true;
}

void readAnswer() {
    gTranReset = true;
    const Row* row = rowOf(gConnectType);
    bool heard = true;
    try {
        if (row) heard = callParser(*row);
    } catch (const std::exception& error) {
        platform::log("Error NetProcessF", error.what());
        if (row->kind & belongings) {
            loginNeeded = true;
        } else {
            MsgBoxF::tellInTurn(TxtF::getMsg("Sys_DataTransferError"), MsgBoxF::question);
        }
    }
    if (gConnectRetry) {
        gTranReset = false;  // if the player says yes, the request is sent again with the same number
    } else if (gNetProcessStartAgain) {
        getNewTranNo();
    } else {
        heard ? endChain() : giveUp();
    }
}

void stop() {
    NetF::NetClose();
    gNetProcessStart = false;
    chain.phase = toSend;
    chain.waited = chain.runningTime = 0;
}

// Called in every frame until the player has left, because another message can take the place of this one.
void leadToTitle() {
    static MsgBoxF::Question message;
    if (mustStay()) return message.withdraw();
    if (MsgBoxF::gShowMsgBox || gNetProcessStart || LoadingBoxF::gShowLoadingBox) return;
    message.ask(
        TxtF::getMsg("Sys_GivenUp"), [](bool) {}, MsgBoxF::error);
}

}  // namespace

void addRequests(const std::vector<Request>& requests) {
    for (const Request& request : requests) {
        Row* row = rowOf(request.code);
        if (!row) {
            platform::flaw("no row for request " + std::string(request.code));
        } else if (!row->request.code.empty()) {
            platform::flaw("request " + std::string(request.code) + " is added twice");
        } else {
            row->request = request;
        }
    }
}

void startRequest(std::string_view code, Then then) {
    const bool calledByParser = chain.phase == over;
    if (gNetProcessStart && gAskedInPassing && !calledByParser) stop();
    if ((gNetProcessStart || gConnectRetry) && chain.ranUnseen && !startNext) {
        startNext = [code = std::string(code), then] { startRequest(code, then); };
        gAskedInPassing = false;  // the player waits for its end now
        return;
    }
    if (gNetProcessStart) return platform::flaw("request " + std::string(code) + " while " + gConnectType + " runs");
    if (gConnectRetry || chain.setAside) {  // a yes to the old question would send the new request
        reconnectQuestion.withdraw();
        endChain();
    }
    chain = {.askedBy = scenes::current(), .then = then};
    gAskedInPassing = false;
    gConnectType = code;
    gNetProcessStart = true;
}

void askInPassing(std::string_view code) {
    if (gNetProcessStart || gConnectRetry) return;
    startRequest(code);
    chain.ranUnseen = gAskedInPassing = true;
}

const Request* requestSentAs(std::string_view wireCode) {
    for (const Row& row : rows)
        if ((row.wireCode.empty() ? row.code : row.wireCode) == wireCode && row.request.write) return &row.request;
    return nullptr;
}

std::vector<std::string_view> wireCodes() {
    std::vector<std::string_view> codes;
    for (const Row& row : rows) codes.push_back(row.wireCode.empty() ? row.code : row.wireCode);
    return codes;
}

void chainRequest(std::string_view code, Then then) {
    if (then) chain.then = then;
    gConnectType = code;
    gNetProcessStartAgain = true;
}

void NetProcess(float lTimeElapsed) {
    if (!gNetProcessStart || LoadingBoxF::playerHasLeft()) return stop();
    chain.ranUnseen |= raceOnScreen();
    if (chain.runningTime <= float(gNetDispalyBoxTime)) {
        chain.runningTime += lTimeElapsed;
    } else if (requestCoversScreen()) {
        gNetDispalyBoxTime = 300;
        ConnectBoxF::DrawConnectBox(lTimeElapsed);
    }

    if (chain.phase == toSend) {
        chain.waited += lTimeElapsed;
        if (chain.waited < float(gNetStartWaitTime)) return;
        gNetStartWaitTime = 0;
        return sendRequest();
    }
    NetF::NetStep(lTimeElapsed / 1000);
    if (NetF::gNetStatus != NetF::idle) return;
    if (chain.phase == underWay) {
        hearAnswer(NetF::gNetError);
        chain.phase = answered;
        if (raceOnScreen()) showInRace(*rowOf(gConnectType));
    }
    if (chain.phase == answered) {
        if (answerMustWait(*rowOf(gConnectType))) return;
        chain.phase = over;
        readAnswer();
    }
    gNetProcessStart = std::exchange(gNetProcessStartAgain, false);
    chain.phase = toSend;
    chain.waited = 0;
}

void ReceiveProcess(int lErrorNo) {
    hearAnswer(lErrorNo);
    readAnswer();
}

void getNewTranNo() {
    if (!gTranReset) return;
    const int last = gTranNo;
    // A race's seed text may consist of a single digit, repeated, and then all draws are the same.
    for (int draws = 0; gTranNo == last && draws < 100; ++draws)
        gTranNo = static_cast<int>(PubF::Int(PubF::Rnd() * highestTranNo)) + 1;
    while (gTranNo == last || usedLately(gTranNo)) gTranNo = gTranNo % highestTranNo + 1;
    gTranRetry = 0;
    anyTryWentOut = false;
}

int latestNumber() {
    return latestNumbers.back();
}

bool wentOut() {
    return anyTryWentOut;
}

bool needsLogin() {
    return loginNeeded;
}

bool sendOnceMore() {
    if (chain.setAside) gNetProcessStart = true;
    return chain.setAside;
}

void ConnectionRetry() {
    if (LoadingBoxF::playerHasLeft()) {
        chain = {};
        startNext = nullptr;
        loginNeeded = false;
    }
    if (startNext && !gNetProcessStart && !gConnectRetry) std::exchange(startNext, nullptr)();
    if (loginNeeded) leadToTitle();
}

void CheckStandardError(const std::string& lError, const std::string& lData, bool lLoginScreen) {
    struct Message {
        std::string_view error;
        std::string_view text;
        int mode = MsgBoxF::error;
    };
    constexpr std::array<Message, 19> messages{{
        {"V", "Sys_UpgradeNewVerion", MsgBoxF::link},
        {"T", "Sys_ServerMaintenance"},
        {"U", "Sys_SystemError"},
        {"S", "Sys_SystemError"},
        {"P", "Sys_SystemError"},
        {"B", "User_AccountBlock"},
        {"D", "User_AccountLoginOtherDevice"},
        {"C", "Sys_DataTransferError", MsgBoxF::question},
        {"CB", "Sys_DataTransferError", MsgBoxF::question},
        {"CN", "Sys_DataTransferError", MsgBoxF::information},
        {"R1", "Ranch_SystemError"},
        {"R2", "Ranch_HorseNotFound"},
        {"R3", "Ranch_HorseRetired"},
        {"R4", "Ranch_HorseBid"},
        {"R5", "Ranch_HorseToRace"},
        {"R6", "Ranch_HorseCombine"},
        {"H1", "Horse_SystemError"},
        {"H2", "Horse_HorseNotFound"},
        {"H3", "Horse_HorseRetired"},
    }};
    platform::log("lError", lError);
    if (lLoginScreen && lError == "P") {
        MsgBoxF::tellInTurn(TxtF::getMsg("Sys_SystemError_Login"));
        return;
    }
    const auto message =
        std::find_if(messages.begin(), messages.end(), [&](const Message& one) { return one.error == lError; });
    if (message == messages.end()) return;
    const PubF::Fields fields = PubF::getData2(lData, PubF::gSep);
    std::string field;
    if (lError == "V") {
        field = PubF::ArrayStr(fields, 0);
        MsgBoxF::gMessageLink = PubF::ArrayStr(fields, 1);
    } else if (lError == "T") {
        const std::int64_t minutes = PubF::ArrayInt(fields, 1);
        if (minutes != 0) field = PubF::Right(PubF::ServerToClientDate(PubF::dateIn(60 * minutes)), 8);
    }
    const std::string words = TxtF::getMsg(message->text, field);
    if (message->mode != MsgBoxF::question) return MsgBoxF::tellInTurn(words, message->mode);
    gConnectRetry = true;
    reconnectQuestion.ask(words, reconnect);
}

}  // namespace NetProcessF
