// Answers the game's requests. The code for each request is in its family: see family.h.
#pragma once

#include <string>

#include "request.h"

namespace practice {

// Answers a whole request message, given without its end mark.
struct Answer {
    std::string code;
    std::string data;  // the error field and the other fields
    std::string checkKey;
    std::string requestTime;  // by the game's clock; empty: the answer is sent unscrambled
};
Answer answer(World& world, const Address& address, Service service, const std::string& message);

// The message to send, with its end mark.
std::string reply(const Answer& answer, PubF::DateTime serverTime);

}  // namespace practice
