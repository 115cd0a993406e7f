// The pictures that all screens share, which are loaded once, and the function with which a screen loads its own.
#pragma once

#include <string_view>

#include "frame/table.h"
#include "platform/picture.h"

namespace PubF {

#define TEXTURE(name) inline platform::Texture Tex##name;
#include "frame/textures.inc"
#undef TEXTURE
inline platform::Texture TexHorse_Shadow;

// Pictures that have numbers in their names.
template <int size>
using Textures = Slots<platform::Texture, size>;
inline Textures<10> TexPT_digi;
inline Textures<6> TexPT_status_arrow;
inline Textures<16> TexPT_Cup;
inline Textures<7> TexLD_loading;
inline Textures<5> TexCB_connecting;
inline Textures<19> TexMA_TrainingIcon;
inline Textures<5> TexIT_icon_equipment;
inline Textures<10> TexRC_timetable_serial;
inline Textures<5> TexRC_timetable_serial_tag;
inline Textures<6> TexIR_HorseHair;
inline Textures<10> TexZTP_top_bar_no;
inline Textures<10> TexZVM_race_spot_no;
inline Textures<10> TexZVM_race_spot_no_light;

// The persons who stand beside a box.
inline platform::Texture TexPO_Girl, TexPO_Jockey, TexPO_Trainer;

void LoadPublicTexture();
void LoadGirl();  // again when the language changes: the hostess depends on it

// In design units; 0 without a picture.
inline int widthOf(const platform::Texture& picture) {
    return picture ? picture->width() : 0;
}
inline int heightOf(const platform::Texture& picture) {
    return picture ? picture->height() : 0;
}

// Loads a picture, unless the slot already holds one: slot = LoadTextureFromRes(slot, "RC_btn_bet").
platform::Texture LoadTextureFromRes(const platform::Texture& slot, std::string_view name,
                                     platform::Shelf shelf = platform::Shelf::scene);

}  // namespace PubF
