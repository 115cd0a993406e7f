/*
 * Passes the calls for banner and film on to the platform's advert service and follows a film
 * through gRewardStatus: showing it sets the status, the listener records the outcome, and
 * takeReward hands that out once.
 */
#include "boxes/adverts.h"

#include <utility>

#include "platform/log.h"
#include "world/events.h"

namespace service = platform::adverts;
using namespace New_ResultLogger;

namespace AdmobF {

void Admob_createBanner() {
    service::createBanner(gAdmobBannerID);
}

void Admob_showBanner() {
    service::showBanner(true);
}

void Admob_HideBanner() {
    service::showBanner(false);
}

void Admob_RequestRewardVideo() {
    service::loadVideo(gAdmobRewardID);
}

void Admob_ShowRewardVideo() {
    if (service::videoReady()) {
        gRewardStatus = rewardShowing;
        service::showVideo();
    } else {
        gRewardStatus = rewardIdle;
        // Nothing plays after this press; the film is only loaded for a later one.
        Admob_RequestRewardVideo();
    }
}

bool takeReward() {
    if (gRewardStatus != rewardEarned && gRewardStatus != rewardMissed) return false;
    // A missed film has been used up too, so both outcomes load another.
    Admob_RequestRewardVideo();
    return std::exchange(gRewardStatus, rewardIdle) == rewardEarned;
}

}  // namespace AdmobF

void New_AdMobAndroidEventListener(service::Event event) {
    switch (event) {
        case service::Event::rewardEarned:
            gRewardStatus = rewardEarned;
            break;
        case service::Event::videoFailed:
        case service::Event::dismissed:
            // A dismissal that comes after rewardEarned must not take the reward away again.
            if (gRewardStatus == rewardShowing) gRewardStatus = rewardMissed;
            break;
        case service::Event::bannerReceived:
            platform::log("advert", "banner received");
            break;
        case service::Event::videoReceived:
            platform::log("advert", "video received");
    }
}
