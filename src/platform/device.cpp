/*
 * Asks SDL for the preferred language and hands web addresses to the browser; links it does not
 * open are logged.
 */
#include "platform/device.h"

#include <SDL.h>

#include <string_view>

#include "platform/log.h"

namespace platform {

std::string deviceLanguage() {
    struct Language {
        std::string_view code;
        const char* name;
    };
    static constexpr Language languages[] = {
        {"en", "English"}, {"ja", "Japanese"},   {"zh", "Chinese"},    {"ko", "Korean"},     {"fr", "French"},
        {"de", "German"},  {"es", "Spanish"},    {"it", "Italian"},    {"pt", "Portuguese"}, {"ru", "Russian"},
        {"th", "Thai"},    {"vi", "Vietnamese"}, {"id", "Indonesian"}, {"nl", "Dutch"},      {"tr", "Turkish"},
        {"ar", "Arabic"},  {"pl", "Polish"},     {"sv", "Swedish"},
    };
    SDL_Locale* preferred = SDL_GetPreferredLocales();
    // Only the first preference counts: an unlisted one gives "Unknown", even if English comes
    // second. The text is copied because the list is freed next.
    std::string code = preferred && preferred->language ? preferred->language : "";
    SDL_free(preferred);
    for (const Language& language : languages) {
        if (language.code == code) return language.name;
    }
    return "Unknown";
}

void openLink(const std::string& address) {
    std::string_view link = address;
    if (!link.starts_with("http://") && !link.starts_with("https://")) return log("link refused", address);
    const char* display = SDL_GetCurrentVideoDriver();
    if (display && std::string_view(display) == "offscreen") return log("link", address);  // nobody would read the page
    if (SDL_OpenURL(address.c_str()) != 0) warn("no browser", SDL_GetError());
}

}  // namespace platform
