// What the game asks of services outside it: the browser, and usage statistics.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "platform/device.h"

namespace EtceteraF {
inline void ShowWeb(const std::string& lURL) {  // servers name some of these: nothing but http and https is opened
    platform::openLink(lURL);
}
}  // namespace EtceteraF

namespace FacebookF {
inline void OpenFacebook(const std::string& lFacebookLink, const std::string& /*lFacebookAppLink*/) {
    EtceteraF::ShowWeb(lFacebookLink);  // always the browser, never the network's app
}
}  // namespace FacebookF

// No usage data leaves the device.
namespace FlurryF {
inline void Flurry_Init() {}
inline void Flurry_setUserID(std::int64_t /*player*/) {}
inline void Flurry_logEvent(std::string_view /*event*/) {}
}  // namespace FlurryF
