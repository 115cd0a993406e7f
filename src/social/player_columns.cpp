#include "social/player_columns.h"

#include "boxes/profile_pictures.h"

TableColumn portraitColumn(const Column<std::string>& socialIds) {
    const auto draw = [&socialIds](const Cell& at) { FacebookF::drawPortrait(socialIds[at.row], 2, at.area.top()); };
    return {"", 61, draw, {}, Tone::green};
}

TableColumn silksColumn(const std::vector<platform::Texture>& silks) {
    const auto draw = [&silks](const Cell& at) {
        if (at.row < std::ssize(silks))
            DrawF::DrawSimpleTexture(silks[std::size_t(at.row)], {at.area.x + 18, at.area.y - 1, 64, 64});
    };
    return {PubF::TexPT_Shirt_icon, 99, draw, {}, Tone::blue};
}
