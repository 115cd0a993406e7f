/*
 * Starts a login as a download and reports its outcome through a stored callback once poll() finds
 * it finished. Only one login is kept at a time: a second logIn() replaces both download and
 * callback, so the first caller hears nothing more. The address must be set by initialise() first,
 * as logIn() reads it at once.
 */
#include "platform/social.h"

#include <string_view>
#include <utility>

#include "platform/download.h"
#include "platform/store.h"

namespace platform::social {
namespace {

std::string service;
void (*initialised)() = nullptr;
void (*loggedIn)(const LoginResult*) = nullptr;
TextDownload login;

std::string percentEncoded(std::string_view text) {
    constexpr std::string_view plain = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz-._~";
    std::string encoded;
    for (const char letter : text) {
        // Unsigned, since a negative char would give a negative index. `plain` begins with the
        // sixteen hex digits, so a comma, 44, becomes %2C.
        const auto code = static_cast<unsigned char>(letter);
        encoded += plain.find(letter) != plain.npos ? std::string{letter}
                                                    : std::string{'%', plain[code / 16], plain[code % 16]};
    }
    return encoded;
}

}  // namespace

void initialise(const std::string& address, void (*complete)()) {
    service = address;
    initialised = complete;
}

void logIn(const std::vector<std::string>& readPermissions, void (*done)(const LoginResult*)) {
    std::string scope;
    for (const std::string& permission : readPermissions)
        scope += (scope.empty() ? "" : ",") + percentEncoded(permission);
    login = service.empty() ? TextDownload()
                            : TextDownload(service + "/login?key=" + lastingKey("social_key") + "&scope=" + scope);
    loggedIn = done;
}

std::string pictureAddress(const std::string& address, const std::string& userId) {
    // An id of dots alone would lead out of the service's folder, even if they were percent-encoded.
    if (address.empty() || userId.find_first_not_of('.') == userId.npos) return {};
    return address + '/' + percentEncoded(userId) + "/picture";
}

void poll() {
    if (initialised) std::exchange(initialised, nullptr)();
    if (!loggedIn || !login.finished()) return;
    LoginResult result{.raw = std::exchange(login, {}).text()};
    if (result.raw.empty()) result.error = "the social network does not answer";
    // The pointer is cleared before the call, so the callback may itself start another login. The
    // result lives only until it returns.
    std::exchange(loggedIn, nullptr)(&result);
}

}  // namespace platform::social
