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
}  // namespace AdmobF
