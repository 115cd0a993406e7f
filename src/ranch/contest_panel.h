// The ranking of the buying contest, and the box that tells what earns points.
#pragma once

#include "frame/column_table.h"
#include "frame/message_box.h"

namespace BuyHorseF {

class ContestPanel {
  public:
    ContestPanel();
    ContestPanel(const ContestPanel&) = delete;

    void Draw_BuyHorseRecord();
    void Touch(const ControlF::Press& press);

  private:
    void explain();

    platform::Texture TexUG_btn_refresh = platform::Picture::load("UG_btn_refresh");
    Button ButBack, ButRefresh, ButHelp, ButAddPointClose;
    ColumnTable table{{30, 132, 831, 434}};
    MsgBoxF::Question help;
    bool lShowBuyHorseAddPoint = false;
};

}  // namespace BuyHorseF
