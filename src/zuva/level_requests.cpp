#include "zuva/level_requests.h"

#include "frame/constants.h"
#include "frame/random.h"
#include "frame/session.h"
#include "net/requests.h"
#include "world/account.h"
#include "zuva/levels/levels.h"

namespace NetProcessF {
namespace {

using namespace PubF;

std::string UserZuvaLevelResult() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gTranNo);
}

void Result_UserZuvaLevelResult(const Reply& reply) {
    ZuvaRaceF::gZuva_OpenRace = ArrayInt(reply.fields, 0);
    if (const int levels = ArrayInt(reply.fields, 1); levels > 0) ZuvaRaceF::gZuva_TotalLevel = levels;
    gUserNoofStar = ArrayInt64(reply.fields, 2);
    gUserZuvaResult = ArrayStr(reply.fields, 3);
}

}  // namespace

void addZuvaLevelRequests() {
    addRequests({{.code = "U12", .write = UserZuvaLevelResult, .done = Result_UserZuvaLevelResult}});
}

}  // namespace NetProcessF
