// Adverts: the pop-up that offers a film for a reward, and the banner.
#pragma once

#include "platform/adverts.h"

namespace AdvViewF {

inline bool gShowAdvView = false;
inline bool gCloseAdvView = false;

enum Reward { forGift = 1, forSavedRace = 2, forAnotherHorse = 3 };
inline int gAdvItemPos = 0;  // the gift that was picked, 1 to 5

// Closes again unseen, for any reward, unless a gift of the five is still hidden. Every reward but a gift is the
// caller's to pay; `pay` says whether another film is on offer.
void Start_AdvView(int lAdvType, bool (*pay)() = nullptr);
void Draw_AdvView(float lTimeElapsed);
void revealGifts();  // one was received, and the list is new

}  // namespace AdvViewF

namespace AdmobF {
void Admob_createBanner();
void Admob_showBanner();
void Admob_HideBanner();
void Admob_RequestRewardVideo();  // loads the next film
void Admob_ShowRewardVideo();     // no scene runs while it plays: that is how the hub knows that it was watched
bool takeReward();                // true once after a film was watched to its end; after any film the next is loaded
}  // namespace AdmobF

namespace New_ResultLogger {
// Whoever shows a film takes the outcome with AdmobF::takeReward.
enum RewardStatus { rewardMissed = -1, rewardIdle, rewardShowing, rewardEarned };
inline int gRewardStatus = rewardIdle;
}  // namespace New_ResultLogger

void New_AdMobAndroidEventListener(platform::adverts::Event event);
