/*
 * Builds the table columns and sort texts that several player lists share, and draws the two-line
 * record. The drawing functions of the columns keep references to the ids and silks they are
 * given, so these must live as long as the column.
 */
#include "social/player_columns.h"

#include "boxes/profile_pictures.h"
#include "frame/number_fonts.h"
#include "text/catalogue.h"

TableColumn portraitColumn(const Column<std::string>& socialIds) {
    const auto draw = [&socialIds](const Cell& at) { FacebookF::drawPortrait(socialIds[at.row], 2, at.area.top()); };
    return {"", 61, draw, {}, Tone::green};
}

TableColumn silksColumn(const std::vector<platform::Texture>& silks) {
    const auto draw = [&silks](const Cell& at) {
        // A row beyond the prepared pictures stays empty.
        if (at.row < std::ssize(silks))
            DrawF::DrawSimpleTexture(silks[std::size_t(at.row)], {at.area.x + 18, at.area.y - 1, 64, 64});
    };
    return {PubF::TexPT_Shirt_icon, 99, draw, {}, Tone::blue};
}

// The name starts 28 to the right of the cell's edge, so a cell 200 wide with a room of 40 leaves
// it 132.
void drawRankAndName(const Cell& at, const std::string& name, int room) {
    PubF::DrawNumber(PubF::CStr(at.position), {at.area.x + 3, at.area.y, 30, 60}, Align::centre, DrawF::yellow);
    PubF::drawInCell(name, {at.area.x + 28, at.area.y, at.area.width - float(28 + room), 60}, PubF::cell::text);
}

// Equal widths make the order of the texts that of the numbers: 3 digits with 7 and 12 give
// "007012". Longer counts lose their front digits, so `digits` must fit the largest one.
std::string paddedKey(int digits, std::initializer_list<std::int64_t> counts) {
    std::string key;
    for (const std::int64_t count : counts)
        key += PubF::Right(std::string(std::size_t(digits), '0') + PubF::CStr(count), digits);
    return key;
}

// The nine columns stand 75 apart, from 180 to 780. The four wins are yellow.
void drawRecord(const platform::Texture& box, const NineCounts& career, const NineCounts& season) {
    const auto line = [](const std::string& label, int top, const NineCounts& counts) {
        DrawF::DrawText(label, {36, top + 1, 130, 43}, Align::left);
        for (std::size_t i = 0; i < counts.size(); ++i)
            PubF::DrawNumber(PubF::CStr(counts[i]), {180 + 75 * i, top, 72, 43}, Align::centre,
                             i < 4 ? DrawF::yellow : DrawF::white);
    };
    DrawF::DrawSimpleTexture(box, 20, 421);
    line(TxtF::User_Record, 473, career);
    line(TxtF::User_ChampRecord, 517, season);
}
