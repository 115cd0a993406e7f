// Adverts: the pop-up that offers a film for a reward, and the banner.
#pragma once

#include "platform/adverts.h"

namespace AdvViewF {

inline bool gShowAdvView = false;
inline bool gCloseAdvView = false;

enum Reward { forGift = 1, forSavedRace = 2, forAnotherHorse = 3 };
inline int gAdvItemPos = 0;  // the gift that was picked, 1 to 5

// Whatever the reward is, the pop-up closes at once when none of the five gifts is left to win. A gift comes from the
// server. Any other reward is given by `pay`, which returns whether the player may watch another film.
void Start_AdvView(int lAdvType, bool (*pay)() = nullptr);
void Draw_AdvView(float lTimeElapsed);
void revealGifts();  // to be called when the server has given a gift and sent the new list

}  // namespace AdvViewF

namespace AdmobF {
void Admob_createBanner();
void Admob_showBanner();
void Admob_HideBanner();
void Admob_RequestRewardVideo();  // loads the next film
void Admob_ShowRewardVideo();     // the game stands still while it plays: see AdvertTimer in zuva/hearts.h
bool takeReward();                // true once after a film was watched to its end; also loads the next film
}  // namespace AdmobF

namespace New_ResultLogger {
// The code that shows a film must fetch its outcome with AdmobF::takeReward().
enum RewardStatus { rewardMissed = -1, rewardIdle, rewardShowing, rewardEarned };
inline int gRewardStatus = rewardIdle;
}  // namespace New_ResultLogger

void New_AdMobAndroidEventListener(platform::adverts::Event event);
