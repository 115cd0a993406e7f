/*
 * Fills the shared texture slots with their pictures. LoadPublicTexture() passes each slot through
 * LoadTextureFromRes(), which keeps a picture that is already there, so a repeated call only fills
 * empty slots. It ends with LoadGirl(), which can also be called by itself.
 */
#include "frame/textures.h"

#include <string>

#include "frame/session.h"
#include "frame/text_helpers.h"

namespace PubF {
namespace {

using platform::Shelf;

// `size` is one more than the highest number: TexPT_Cup has size 16 and gets PT_Cup_1 to
// PT_Cup_15. With `first` 1, slot 0 is left alone.
template <int size>
void loadFamily(Textures<size>& family, int first, const std::string& name, const std::string& after = {}) {
    for (int number = first; number < size; ++number)
        family[number] = LoadTextureFromRes(family[number], name + CStr(number) + after, Shelf::game);
}

}  // namespace

platform::Texture LoadTextureFromRes(const platform::Texture& slot, std::string_view name, Shelf shelf) {
    return slot ? slot : platform::Picture::load(name, shelf);
}

void LoadPublicTexture() {
// Each entry of the list names both the slot and the picture.
#define TEXTURE(name) Tex##name = LoadTextureFromRes(Tex##name, #name, Shelf::game);
#include "frame/textures.inc"
#undef TEXTURE
    TexHorse_Shadow = LoadTextureFromRes(TexHorse_Shadow, "Horse_Shadow1", Shelf::game);
    loadFamily(TexPT_digi, 0, "PT_digi_");
    loadFamily(TexPT_status_arrow, 1, "PT_status_arrow");
    loadFamily(TexPT_Cup, 1, "PT_Cup_");
    loadFamily(TexLD_loading, 1, "LD_loading_");
    loadFamily(TexCB_connecting, 1, "CB_connecting_");
    loadFamily(TexMA_TrainingIcon, 1, "MA_TrainingIcon");
    loadFamily(TexIT_icon_equipment, 1, "IT_icon_equipment_");
    loadFamily(TexRC_timetable_serial, 1, "RC_timetable_serial_");
    loadFamily(TexRC_timetable_serial_tag, 1, "RC_timetable_serial_tag");
    loadFamily(TexIR_HorseHair, 1, "IR_HorseHair");
    loadFamily(TexZTP_top_bar_no, 0, "ZTP_top_bar_no");
    loadFamily(TexZVM_race_spot_no, 0, "ZVM_race_spot_no");
    loadFamily(TexZVM_race_spot_no_light, 0, "ZVM_race_spot_no", "_light");
    LoadGirl();
}

void LoadGirl() {
    // Loaded even if the slot is full, because a kept picture would still be that of the former
    // language.
    TexPO_Girl = platform::Picture::load(asianText() ? "PO_Girl_CHI" : "PO_Girl_ENG", Shelf::game);
    TexPO_Jockey = LoadTextureFromRes(TexPO_Jockey, "PO_Jockey1", Shelf::game);
    TexPO_Trainer = LoadTextureFromRes(TexPO_Trainer, "PO_Trainer1", Shelf::game);
}

}  // namespace PubF
