// The box in which the player chooses a draw, and what is checked before one is asked for.
#pragma once

#include "frame/button.h"

namespace BuyHorseF {

void BuyHorseProcess(int lNoofBuy, int lSelectAdvBuyHorse);
void tellToRecruitTen();  // in the tutorial

class RecruitBox {
  public:
    RecruitBox();
    RecruitBox(const RecruitBox&) = delete;

    void Draw_BuyHorse();
    void Touch(const ControlF::Press& press);

  private:
    void drawFreeDraw();
    void drawOdds() const;

    using Picture = platform::Picture;
    platform::Texture TexBH_btn_buy_horse_diamond = Picture::load("BH_btn_buy_horse_diamond");
    platform::Texture TexBH_btn_buy_horse_diamond_vip = Picture::load("BH_btn_buy_horse_diamond_vip");
    platform::Texture TexBH_btn_buy_horse_ad_2 = Picture::load("BH_btn_buy_horse_ad_2");
    platform::Texture TexBH_btn_buy_horse_ad_2_dark = Picture::load("BH_btn_buy_horse_ad_2_dark");
    platform::Texture TexNSP_shop_icon_vip = Picture::load("NSP_shop_icon_vip");
    Button ButBuyHorseClose, ButBuyAdvHorse, ButBuyOneHorse, ButBuyTenHorse;
};

}  // namespace BuyHorseF
