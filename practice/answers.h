// Answers the game's requests. What each one means stands with its family: see family.h.
#pragma once

#include <string>

#include "request.h"

namespace practice {

// A whole request message, without its end mark, and the answer's body.
struct Answer {
    std::string code;
    std::string data;  // error field and fields
    std::string checkKey;
    std::string requestTime;  // on the game's clock; empty: the answer goes out unscrambled
};
Answer answer(World& world, const Address& address, Service service, const std::string& message);

// The message to send, with its end mark.
std::string reply(const Answer& answer, PubF::DateTime serverTime);

}  // namespace practice
