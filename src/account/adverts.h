// Adverts: the pop-up that offers a film for a reward, and the banner.
#pragma once

namespace AdvViewF {

inline bool gShowAdvView = false;
inline bool gCloseAdvView = false;

enum Reward { forGift = 1, forSavedRace = 2, forAnotherHorse = 3 };

void Start_AdvView(int lAdvType);
void Draw_AdvView(float lTimeElapsed);

}  // namespace AdvViewF

namespace AdmobF {
void Admob_showBanner();
void Admob_HideBanner();
void Admob_RequestRewardVideo();  // loads the next film
void Admob_ShowRewardVideo();     // no scene draws while it plays: that is how the hub knows that it was watched
}  // namespace AdmobF

namespace New_ResultLogger {
inline int gRewardStatus = 0;  // 1 a film plays, 2 it was watched to its end, -1 it failed or was closed
}
