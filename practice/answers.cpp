#include "answers.h"

#include <algorithm>

#include "family.h"
#include "frame/constants.h"
#include "frame/scramble.h"
#include "frame/utf8_hex.h"
#include "platform/log.h"
#include "races.h"

namespace practice {
namespace {

void note(const std::string& code, const std::string& what) {
    platform::log(code.substr(0, 10), what);
}

void cannotAnswer(const std::string& code, const std::string& why) {
    note(code, why);
    platform::flaw(code + ": " + why);
}

// Finds the player who asks, if the request names a login. Returns the standard error for a wrong login, or nothing.
std::string whoAsks(Request& request) {
    if (!request.has("login") || !request.has("user")) return {};
    Player* player = request.world.player(request.number("user"));
    if (!player) return "U";
    if (request.has("password") && request.text("password") != player->password) return "P";
    if (request.text("login") != player->loginCode) return "D";
    player->newOnDevice.clear();  // he can ask only if the login's answer has arrived
    request.player = player;
    return {};
}

std::string carryOut(const Row& row, Request& request) {
    if (const std::string error = whoAsks(request); !error.empty()) return standardError(error);
    if (!request.player) return row.answer(request);
    if (row.code != std::string_view("H01"))
        request.player->giftIsNews = 0;  // after a login the game first loads the horses (H01), and then shows the gift
    if (!request.has("transaction")) return row.answer(request);
    // The same number again: the request was carried out, but its answer got lost. So it is only answered again.
    const std::string transaction = std::string(row.code) + ' ' + request.text("transaction");
    if (request.player->lastRequest == transaction) return request.player->lastAnswer;
    const std::string data = row.answer(request);
    request.player->lastRequest = transaction;
    request.player->lastAnswer = data;
    return data;
}

}  // namespace

int Request::place(std::string_view name) const {
    int number = 1;  // field 0 is the code
    for (std::size_t at = 0; at <= layout.size(); ++number) {
        const std::size_t end = std::min(layout.find(' ', at), layout.size());
        if (layout.substr(at, end - at) == name) return number;
        at = end + 1;
    }
    return -1;
}

std::string Request::text(std::string_view name, int mostUnits) const {
    return PubF::plainText(PubF::ArrayStr(fields, place(name)), mostUnits, '\r');
}

Answer answer(World& world, const Address& address, Service service, const std::string& message) {
    const std::string code = PubF::getLeft(message, PubF::gSep);
    Answer answer{code, standardError("C"), {}, {}};
    const PubF::Fields fields = PubF::getData2(PubF::DecodeStr(PubF::getRight(message, PubF::gSep)), PubF::gSep);
    if (fields.size() < 3 || fields[0] != code || !PubF::isDate(fields.back())) {
        cannotAnswer(code, "damaged request");
        return answer;
    }
    answer.checkKey = fields[fields.size() - 2];
    answer.requestTime = fields.back();

    if (const Row* found = rowOf(code)) {
        const Row& row = *found;
        const auto expected = 3 + std::count(row.layout.begin(), row.layout.end(), ' ') + !row.layout.empty();
        if (std::ssize(fields) != expected || row.service != service) {
            cannotAnswer(code, row.service != service
                                   ? "came to the wrong port"
                                   : PubF::CStr(fields.size()) + " fields in place of " + PubF::CStr(expected));
            answer.data = standardError("S");
            return answer;
        }
        catchUp(world);
        Request request(world, address, row.layout, fields);
        std::string who;
        const bool saved = world.saveOrUndo([&] {
            answer.data = carryOut(row, request);
            if (request.player) who = "player " + PubF::CStr(request.player->id) + ' ';
        });
        if (!saved) answer.data = standardError("T") + PubF::fieldList(0, 10);  // maintenance: try again in ten minutes
        const std::string error = PubF::getLeft(answer.data, PubF::gSep);
        note(code, who + (error.empty() ? "done" : "refused: " + error));
        return answer;
    }
    cannotAnswer(code, "unknown request");
    answer.data = refusal(0);  // the game has no message for reason 0
    return answer;
}

std::string reply(const Answer& answer, PubF::DateTime serverTime) {
    std::string body = "N " + answer.data;
    if (!answer.requestTime.empty()) {
        // The game compares this date with its own clock, which may differ from the server's.
        const std::string validUntil = PubF::DateToStr(PubF::StrToDate(answer.requestTime) + std::chrono::minutes(2));
        body = scrambled(PubF::fieldList(answer.checkKey, validUntil, PubF::DateToStr(serverTime)) + answer.data);
    }
    return answer.code + PubF::gSep + body + PubF::gInd;
}

}  // namespace practice
