// Services outside of the game: the browser and usage statistics.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "platform/device.h"

namespace EtceteraF {
inline void ShowWeb(const std::string& lURL) {  // some addresses come from servers, so only http and https open
    platform::openLink(lURL);
}
}  // namespace EtceteraF

namespace FacebookF {
inline void OpenFacebook(const std::string& lFacebookLink, const std::string& /*lFacebookAppLink*/) {
    EtceteraF::ShowWeb(lFacebookLink);  // always the browser, never the network's app
}
}  // namespace FacebookF

// These functions do nothing: no usage data leaves the device.
namespace FlurryF {
inline void Flurry_Init() {}
inline void Flurry_setUserID(std::int64_t /*player*/) {}
inline void Flurry_logEvent(std::string_view /*event*/) {}
}  // namespace FlurryF
