// The box in which a rider pays to have the horse run this one race in another style.
#pragma once

#include <array>

#include "frame/album.h"
#include "frame/button.h"

namespace RaceCardF {

class RunningMethodBox {
  public:
    RunningMethodBox();
    RunningMethodBox(const RunningMethodBox&) = delete;

    static void open();
    void Draw_ChangeRM();
    void touch(const ControlF::Press& press);

  private:
    platform::Texture TexRR_result_continue_style_btn = platform::Picture::load("RR_result_continue_style_btn");
    platform::Texture TexRR_result_continue_style_btn_dark =
        platform::Picture::load("RR_result_continue_style_btn_dark");
    Album album;

    std::array<Button, 4> ButChangeRM;
    Button ButChangeRMConfirm, ButChangeRMClose;
};

void PrepareChangeRM();

}  // namespace RaceCardF
