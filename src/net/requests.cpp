#include "net/requests.h"

#include <algorithm>
#include <array>
#include <exception>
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

enum Server { login, general, other, training, ranch, buyHorse, race, group, record, message };

enum Kind {
    asks = 0,
    numbered = 1,    // carries a transaction number
    resend = 2,      // is sent again without asking the player
    belongings = 4,  // can change money, stocks, hearts, levels, horses or a club: given up, it leads to the title
    onceMore = 8,    // given up, it waits for the way back from its screen
    changes = numbered | resend,
    deals = changes | belongings,
    result = deals | onceMore,
};

struct Row {
    std::string_view code;
    Server server;
    Kind kind = asks;
    std::string_view wireCode{};  // where it differs
    Request request{};            // its subject adds it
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
    // Races, bets and competitions. The card keeps a bet in doubt, and the stable asks for results and payouts again.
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

struct Address {
    std::string host;
    int port;
};

Address addressOf(Server server) {
    switch (server) {
        case login: {
            const int ports = LangF::gDefaultEndPort - LangF::gDefaultStartPort + 1;
            const int port = LangF::gDefaultStartPort + static_cast<int>(PubF::Int(PubF::Rnd() * float(ports)));
            return {LangF::gSysIPAddress, port};
        }
        case general:
            return {gServerIP, gServerCurPort};
        case other:
            return {gServerIP, gOtherCurPort};
        case training:
            return {gServerIP, gTrainingCurPort};
        case ranch:
            return {gServerIP, gRanchCurPort};
        case buyHorse:
            return {gServerIP, gBuyHorseCurPort};
        case race:
            return {gServerIP, gRaceCurPort};
        case group:
            return {gServerIP, gGroupCurPort};
        case record:
            return {gRecordIP, gRecordCurPort};
        case message:
            return {gMSGIP, gMSGCurPort};
    }
    return {};
}

// NetProcess sends a request, waits for its answer and hands it on. When none comes, the request goes out again by
// itself, or the player is asked, and ConnectionRetry does as told. A chain is all this, with the requests that a reply
// adds.
enum Phase { toSend, underWay, answered, handedOn, nothingSent };
struct Chain {
    std::string askedBy{};  // the screen that was on show
    Then then = nullptr;
    Phase phase = toSend;
    std::string answer{};
    float waited = 0;        // milliseconds before sending
    float runningTime = 0;   // milliseconds of the whole chain
    bool ranUnseen = false;  // while the player went on, in a race or on the screen that asked in passing
    bool unheard = false;    // the server may have changed belongings, and the chain has not learnt how
    bool setAside = false;   // the player has given up the result of a ride, and is still there
};
Chain chain;  // made anew at every start

bool anyTryWentOut = false;  // under the present number
bool givenUp = false;        // a chain has ended unheard: only a login can tell
struct {
    std::string code;
    Then then = nullptr;
} next;  // what was asked for while one ran unseen

// A server takes a request under the number of the last one that it has carried out for a repeat, and only answers it
// again. Requests get lost, so that may be any of these.
std::array<int, 16> latestNumbers{};

bool usedLately(int number) {
    return std::ranges::count(latestNumbers, number) > 0;
}

void sendRequest() {
    const Row* row = rowOf(gConnectType);
    if (!row || !row->request.write) {
        platform::log("No such request", gConnectType);
        platform::flaw("request " + gConnectType + " has no builder");
        chain.phase = nothingSent;
        return;
    }
    gConnectCheckKey = PubF::RndStrNo();
    gConnectTime = PubF::DateToStr(platform::now());
    const std::string code(row->wireCode.empty() ? row->code : row->wireCode);
    const std::string fields =
        PubF::fieldList(code) + row->request.write() + PubF::fieldList(gConnectCheckKey, gConnectTime);
    if ((row->kind & numbered) && fields.find(PubF::gSep + PubF::fieldList(gTranNo)) == std::string::npos)
        platform::log("Request without its transaction number", code);
    const Address address = addressOf(row->server);
    NetF::NetConnect(address.host, address.port, code + PubF::gSep + PubF::EncodeStr(fields) + PubF::gInd, replyLimit);
    chain.phase = underWay;
}

const std::string lost = std::string("C") + PubF::gSep;

std::string lostBecause(std::string_view reason) {
    platform::log("Reply", reason);
    return lost;
}

// The error field and the fields of a sound reply; otherwise those of a transfer error.
std::string replyData(int lErrorNo) {
    if (lErrorNo == NetF::notConnected) return std::string("CB") + PubF::gSep;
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

// The error field always has its end; a text without one is no reply. Only the record server, which changes nothing,
// may say so that a ranking is empty.
Reply split(const std::string& data, Server from = general) {
    if (from != record && data.find(PubF::gSep) == std::string::npos) return split(lostBecause("no fields"));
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

bool goesOutAgain(const Row& row, std::string_view error) {
    return error == "C" && (row.kind & resend) && gTranRetry < mostResends;
}

void showInRace(const Row& row) {
    const Reply reply = split(chain.answer, row.server);
    if (row.request.doneInRace && reply.error.empty() && complete(row.request, reply.fields))
        row.request.doneInRace(reply);
}

bool nobodyMissesIt(const Row& row) {
    return chain.ranUnseen && row.kind == asks && chain.askedBy != scenes::current();
}

// Returns whether the server has said yes or no.
bool handOn(const Row& row, Reply reply) {
    const Request& request = row.request;
    if ((row.kind & numbered) && reply.error != "CB" && !usedLately(gTranNo))
        *std::shift_left(latestNumbers.begin(), latestNumbers.end(), 1) = gTranNo;
    if (reply.error.empty() && !complete(request, reply.fields)) {
        platform::flaw("the answer to " + gConnectType + " lacks fields");
        reply = split(lostBecause("fields are missing"));
    }
    if (reply.error == "C") {
        anyTryWentOut = true;
        if (row.kind & belongings) chain.unheard = true;
    }
    const bool heard = reply.error.empty() || reply.error == "E";
    if (heard) {
        const bool done = reply.error.empty();
        if (const auto read = done ? request.done : request.refused) read(reply);
        if (!gNetProcessStartAgain && chain.then) std::exchange(chain.then, nullptr)(done);
        if (!gNetProcessStartAgain) chain.unheard = false;
    } else if (goesOutAgain(row, reply.error)) {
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
    return heard;
}

void endStep() {
    if (!std::exchange(gNetProcessStartAgain, false)) gNetProcessStart = false;
    chain.phase = toSend;
    chain.waited = 0;
}

void endChain() {
    if (std::exchange(chain.unheard, false)) givenUp = true;  // also when an error answers the second try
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

void sendAgainOrGiveUp(bool again) {
    gConnectRetry = false;
    if (raceOnScreen()) {  // which has closed the question: the same answer will ask it again afterwards
        gTranRetry = mostResends;
        chain.phase = answered;
    } else if (!again) {
        return giveUp();
    }
    gNetProcessStart = true;
}

void hearAnswer(int lErrorNo) {
    chain.answer = replyData(lErrorNo);
    gConnectCheckKey.clear();
    gConnectTime.clear();
}

void takeAnswer() {
    gTranReset = true;
    const Row* row = rowOf(gConnectType);
    bool heard = true;
    try {
        if (row) heard = handOn(*row, split(chain.answer, row->server));
    } catch (const std::exception& error) {
        platform::log("Error NetProcessF", error.what());
        if (row->kind & belongings) {
            givenUp = true;
        } else {
            MsgBoxF::tellInTurn(TxtF::getMsg("Sys_DataTransferError"), MsgBoxF::question);
        }
    }
    if (gConnectRetry) {  // the player may want the same request again
        gTranReset = false;
        gTranRetry = 0;
    } else if (gNetProcessStartAgain) {
        getNewTranNo();
    } else {
        heard ? endChain() : giveUp();
    }
}

// The message comes again when another has taken its place.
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
    if (gNetProcessStart && gAskedInPassing && chain.phase != handedOn) {  // the player's bet cannot wait for odds
        NetF::NetClose();
        endStep();
    }
    if ((gNetProcessStart || gConnectRetry) && chain.ranUnseen &&
        next.code.empty()) {  // whoever asks cannot know of it
        next = {std::string(code), then};
        gAskedInPassing = false;  // now somebody waits
        return;
    }
    if (gNetProcessStart) return platform::flaw("request " + std::string(code) + " while " + gConnectType + " runs");
    if (gConnectRetry || chain.setAside) {  // a yes would send this request, under the other one's number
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
    if (LoadingBoxF::playerHasLeft()) gNetProcessStart = false;
    if (!gNetProcessStart) {
        chain.runningTime = 0;
        if (chain.phase == toSend) return;
        // The game went back to the login while a server was being asked.
        NetF::NetClose();
        endStep();
        return;
    }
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
        sendRequest();
        return;
    }
    NetF::NetStep(lTimeElapsed / 1000);
    if (NetF::gNetStatus != NetF::idle) return;
    if (chain.phase == underWay) {
        hearAnswer(NetF::gNetError);
        chain.phase = answered;
        if (raceOnScreen()) showInRace(*rowOf(gConnectType));
    }
    if (chain.phase == answered) {
        // It may bring a box or another screen: that waits for the end of a race, and what went wrong in passing until
        // nothing lies open. The player may leave the screen by it, and then nobody misses the answer.
        const std::string error = PubF::getLeft(chain.answer, PubF::gSep);
        if (raceOnScreen() && !goesOutAgain(*rowOf(gConnectType), error)) return;
        if (gAskedInPassing && PubF::gSystemProcessing && !error.empty()) return;
        chain.phase = handedOn;
        takeAnswer();
    }
    endStep();
}

void ReceiveProcess(int lErrorNo) {
    hearAnswer(lErrorNo);
    takeAnswer();
}

void getNewTranNo() {
    if (!gTranReset) return;
    const int last = gTranNo;
    // The seed text of a race may hold one digit only, and then gives the same number for ever.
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
    return givenUp;
}

bool sendOnceMore() {
    if (chain.setAside) gNetProcessStart = true;
    return chain.setAside;
}

void ConnectionRetry() {
    if (LoadingBoxF::playerHasLeft()) {
        chain = {.phase = chain.phase};  // by which NetProcess sees what it has to stop
        givenUp = false;
        next = {};
    }
    if (!next.code.empty() && !gNetProcessStart && !gConnectRetry) {
        const auto [code, then] = std::exchange(next, {});
        startRequest(code, then);
    }
    if (givenUp) leadToTitle();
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
    reconnectQuestion.ask(words, sendAgainOrGiveUp);
}

}  // namespace NetProcessF
