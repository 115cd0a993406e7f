// Answers the game's requests. Every request has its row in the table of answers.cpp; what it does stands in the file
// of its family.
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

// login.cpp
std::string serverInfo(Request& request);
std::string login(Request& request);
std::string recoverAccount(Request& request);

// stable.cpp
std::string stablePage(Request& request);
std::string retireHorse(Request& request);
std::string commentHorse(Request& request);

// zuva.cpp
std::string zuvaProgress(Request& request);

}  // namespace practice
