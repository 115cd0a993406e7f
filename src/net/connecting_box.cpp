/*
 * Draws an animated box over a darkened screen: one of four pictures, changed after every 200
 * milliseconds, with the caption below.
 */
#include "net/connecting_box.h"

#include "frame/draw.h"
#include "frame/textures.h"

namespace ConnectBoxF {

void DrawConnectBox(float lTimeElasped) {
    static int picture = 1;
    static float shown = 0;
    shown += lTimeElasped;
    if (shown > 200) {
        shown -= 200;
        picture = picture % 4 + 1;
    }
    DrawF::Draw_Dark_BG();
    DrawF::DrawSimpleTexture(PubF::TexCB_connecting[picture], 399, 180);
    DrawF::DrawSimpleTexture(PubF::TexLC_Connect, 369, 340);
}

}  // namespace ConnectBoxF
