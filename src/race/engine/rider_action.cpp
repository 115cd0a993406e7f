/*
 * Checks a rider's action, encodes it, sends it to the server of the current racing mode and then
 * notes it as sent.
 */
#include "race/engine/rider_action.h"

#include "frame/constants.h"
#include "frame/session.h"
#include "race/engine/hooks.h"

namespace MainF {

void UDPSendActionToServer(const std::string& digit) {
    const int horse = RunV.gRacUserControlHorse;
    if (RunV.gRacRunCurPower[horse] <= 0 || RunV.gRacRunCurTopPower[horse] <= 0) return;
    // At most two sent actions may be outstanding.
    if (RunV.gRacUserActionSend.size() >= 2) return;

    std::string action = PubF::fieldList(digit);
    if (RunV.gRacEasyControlMode == 1 && (digit == "1" || digit == "4")) {
        int& pace = RunV.gRacControlPace;
        // A step beyond 1 to 10 is dropped unsent. Otherwise the new pace goes out in place of the
        // digit: "1" at pace 9 sends "11" with 10.
        if (digit == "1" ? pace >= 10 : pace < 2) return;
        pace += digit == "1" ? 1 : -1;
        action = PubF::fieldList("11", pace);
    }
    const std::string datagram =
        PubF::fieldList("U", horse, PubF::gUserID, RunV.gRacUserGateRndNo[horse]) + action + PubF::gInd;
    const bool zuva = gRacingMode == kZuvaRace;
    gRaceHooks.sendAction(zuva ? ZuvaMainF::gZuvaOnlineIP : RaceF::gRaceIP,
                          zuva ? ZuvaMainF::gZuvaOnlineUDPPort : RaceF::gRaceUDPPort, datagram);
    RunV.gRacUserActionSend += digit;
}

}  // namespace MainF
