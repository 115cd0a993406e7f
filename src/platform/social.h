// The social network: who the player is there, and everybody's pictures. A phone build puts a real kit behind this
// header. The stand-in speaks to a web service:
//
//     GET ADDRESS/login?key=KEY&scope=a,b   {"user_id":"1234"}, the same for the same key
//     GET ADDRESS/1234/picture
//
// The key, in the file "social_key" of the data folder, is this device's sign-in. It outlasts a reset of the game, and
// a device that it is copied to is signed in as the same person.
#pragma once

#include <string>
#include <vector>

namespace platform::social {

struct LoginResult {
    std::string error{};
    bool cancelled = false;
    std::string raw{};
};

// Callbacks come in a later frame. Without an address every login fails.
void initialise(const std::string& address, void (*complete)());
void logIn(const std::vector<std::string>& readPermissions, void (*done)(const LoginResult* result));

std::string pictureAddress(const std::string& address, const std::string& userId);  // empty: there can be none

void poll();  // the frame loop calls it

}  // namespace platform::social
