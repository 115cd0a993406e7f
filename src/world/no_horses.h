// What stable, ranch and farm show in place of their horses while they have none.
#pragma once

#include "frame/draw.h"
#include "frame/textures.h"
#include "text/catalogue.h"

inline void drawNoHorses() {
    constexpr Area sign{256, 270, 360, 46};
    DrawF::DrawTextureWidened(PubF::TexBR_heading_w253, sign);
    DrawF::DrawText(TxtF::getMsg("Horse_None_Short"), sign, Align::centre, DrawF::white, 1.1f);
}
