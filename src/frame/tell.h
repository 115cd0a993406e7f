// Shows a message of the text catalogue in the message box: MsgBoxF::tell("Bet_BetOver", CStr(gMaxBet)).
#pragma once

#include "frame/message_box.h"
#include "text/catalogue.h"

namespace MsgBoxF {

inline void tell(std::string_view key, std::string_view field1 = {}, std::string_view field2 = {}) {
    tellInTurn(TxtF::getMsg(key, field1, field2));
}

}  // namespace MsgBoxF
