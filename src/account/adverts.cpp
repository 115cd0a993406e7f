/*
 * Answers a call for an advert or a reward film with the not-open-yet message; drawing and the
 * banner do nothing.
 */
#include "account/adverts.h"

#include "frame/loading_box.h"

namespace AdvViewF {

void Start_AdvView(int) {
    LoadingBoxF::tellNotOpenYet();
}

void Draw_AdvView(float) {}

}  // namespace AdvViewF

void AdmobF::Admob_showBanner() {}
void AdmobF::Admob_HideBanner() {}
void AdmobF::Admob_RequestRewardVideo() {}
void AdmobF::Admob_ShowRewardVideo() {
    LoadingBoxF::tellNotOpenYet();
}
