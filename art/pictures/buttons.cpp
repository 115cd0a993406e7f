// Every button that is a plate with an icon on it: its name, its face and its icon. Green leads on, gold costs or wins
// something, blue shows people and lists, red ends or takes away.
#include <string>

#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

// Draws the button pictures from tables and adds a few that are painted one by one. The rows of
// column, side and others go through button(), which works out the sizes of plate and icons from
// the shorter side of the plate. Bare plates and lights have row types of their own, which
// drawPlainButtons() paints before it turns to the single pictures. A row's name goes to draw()
// together with the size, so a new button of a known kind needs just a new row. The two Family
// objects carry the two drawing functions out of the file.
struct Button {
    const char* name;
    Colour face;
    const char* icon;
    const char* small = nullptr;  // a second icon in the lower right corner
};

// The tables and the single pictures below share these tones, so a change here recolours many
// buttons at once. A row that needs a tone of its own, such as the pink of RH_btn_mating, writes
// it in place.
constexpr Colour go = turf, win = rgb(0xa87414), show = rgb(0x24589c), end = rgb(0xa9252f), play = rgb(0x6a3f9c),
                 calm = rgb(0x3d5566);

// drawButtons() gives these rows their common size. A row that leaves out the last field gets a
// null small icon, and button() then keeps the main icon in the middle.
const Button column[] = {
    // 78 x 53
    {"PT_backButton2", calm, "back"},
    {"PT_btn_yes", go, "yes"},
    {"PT_btn_no", end, "no"},
    {"PT_btn_help", show, "help"},
    {"PT_btn_gift", win, "gift"},
    {"PT_btn_delete", end, "bin"},
    {"PT_btn_horse_data", show, "horse list"},
    {"PT_btn_item_list_pack", win, "bag"},
    {"PT_btn_mail", show, "mail"},
    {"PT_btn_organization", show, "club"},
    {"PT_btn_replay", play, "replay"},
    {"PT_btn_setting", calm, "gear"},
    {"PT_GoToLinkButton", show, "link"},
    {"PT_CoinChamp", play, "diamond", "crown"},
    {"FB_btn_facebook", show, "friends", "link"},
    {"FB_btn_FB_enter", go, "friends", "plus"},
    {"FB_btn_FB_exit", end, "friends", "no"},
    {"FD_btn_friend_add", go, "add friend"},
    {"FD_btn_friend_add_request", show, "friend request"},
    {"GF_btn_invitation_code", win, "ticket"},
    {"MA_btn_cup", win, "cup"},
    {"MA_btn_friend", show, "friends"},
    {"MA_btn_in_app", end, "shop"},
    {"MA_btn_notice", win, "megaphone"},
    {"MA_btn_palyer_data", show, "id"},
    {"MA_btn_race", go, "race"},
    {"MA_btn_room", go, "ranch"},
    {"RA_btn_bet", go, "coins"},
    {"RA_btn_race_card_detail", show, "table"},
    {"RA_btn_race_start", go, "flag"},
    {"RA_btn_result", win, "podium"},
    {"RA_btn_tv", play, "tv"},
    {"RA_btn_zoom_in", calm, "zoom in"},
    {"RA_btn_zoom_out", calm, "zoom out"},
    {"RC_btn_horse_king", win, "horse king"},
    {"RC_btn_style", go, "style"},
    {"RC_btn_style_dark", rgb(0x2a343a), "style"},
    {"RD_btn_FB_riding_guideline", play, "jockey", "help"},
    {"RD_btn_Zuva_racing", play, "jockey"},
    {"RD_btn_history", calm, "history"},
    {"RD_btn_history_cup", calm, "cup", "list"},
    {"RD_btn_img_magnifier", show, "magnifier"},
    {"RH_btn_buy_horse", win, "buy horse"},
    {"RH_btn_exchange", show, "swap"},
    {"RH_btn_mating", rgb(0xa83a66), "mating"},
    {"ST_btn_exit", end, "door"},
    {"UG_btn_change_leader", play, "crown", "swap"},
    {"UG_btn_chat_room", show, "chat"},
    {"UG_btn_civil_war", play, "cup"},
    {"UG_btn_civil_war_cancel", end, "crossed cancel"},
    {"UG_btn_civil_war_opposition", play, "crossed", "magnifier"},
    {"UG_btn_civil_war_opposition_timer", go, "crossed clock"},
    {"UG_btn_civil_war_timer", play, "crossed clock"},
    {"UG_btn_delete_data", end, "table", "no"},
    {"UG_btn_gift", go, "coins", "plus"},
    {"UG_btn_organization_establish", go, "found club"},
    {"UG_btn_organization_join_confirm", go, "add friend"},
    {"UG_btn_organization_join_request", show, "friend request"},
    {"UG_btn_refresh", calm, "refresh"},
    {"UG_chat_room_send_btn", go, "send"},
    {"UR_btn_clothes", show, "shirt"},
    {"ZRC_btn_horse_change", play, "horse change"},
    {"ZRC_btn_video", play, "camera"},
    {"ZVM_btn_arena_online_s", play, "stadium", "globe"},
    {"ZVM_btn_arena_s", win, "stadium"},
    {"ZVM_btn_stable", go, "barn"},
};

const Button side[] = {
    // 57 x 71
    {"MA_memu_table_btn_1", go, "race"},
    {"MA_memu_table_btn_2", end, "retire"},
    {"MA_memu_table_btn_6", rgb(0xa83a66), "to farm"},
    {"MA_memu_table_btn_P1", show, "horse"},
    {"MA_memu_table_btn_P2", go, "training"},
    {"MA_memu_table_btn_P3", win, "saddle"},
    {"MA_menu_show_btn", calm, "list"},
    {"MA_menu_show_close_btn", end, "no"},
    {"BN_memu_table_btn_7", rgb(0xa83a66), "mating"},
    {"BN_memu_table_btn_8", go, "health"},
    {"RH_btn_to_friend", show, "horse", "friends"},
    {"RH_btn_to_horse_room", go, "barn"},
    {"RH_btn_to_mix", play, "mix"},
    {"RC_race_card_btn_1", go, "jockey"},
    {"RC_race_card_btn_2", go, "club"},
    {"RC_race_card_btn_3", show, "horse"},
    {"RC_race_card_btn_4", show, "mating"},
    {"RC_race_card_btn_5", play, "history"},
    {"RC_race_card_btn_6", play, "cup"},
};

// A button that brings its own size, whereas column and side get theirs from drawButtons(). The
// inner braces of a row fill the Button, the two numbers after them the size.
struct Sized {
    Button button;
    double wide, high;
};

// The sizes range from 38 x 37 to 220 x 48. On the widest plate the height is the shorter side, so
// its icon is 48 * 0.7 = 33.6 and stands in the middle at x 110.
const Sized others[] = {
    {{"HR_btn_race", go, "race"}, 220, 48},
    {{"PT_btn_delete2", end, "bin"}, 58, 58},
    {{"MA_btn_help", show, "help"}, 54, 54},
    {{"CH_btn_chat_room", show, "chat"}, 54, 54},
    {{"CH_btn_chat_room_change", show, "globe"}, 54, 38},
    {{"CH_btn_chat_room_send", go, "send"}, 78, 36},
    {{"CH_btn_delete_chat_room", end, "bin"}, 54, 38},
    {{"CH_btm_lastest_msg", go, "down"}, 70, 40},
    {{"BN_btn_blood", end, "drop"}, 54, 54},
    {{"BN_btn_blood_relationship", rgb(0xa83a66), "family tree"}, 40, 40},
    {{"BN_btn_blood_relationship_2", show, "family tree"}, 40, 40},
    {{"LC_btn_data_input", calm, "id", "refresh"}, 78, 53},
    {{"LG_btn_random_dice", end, "dice"}, 40, 40},
    {{"PT_icon_friend", go, "add friend"}, 40, 40},
    {{"UG_btn_edit", go, "pencil"}, 40, 40},
    {{"UR_btn_detail", show, "magnifier"}, 40, 38},
    {{"UG_btn_challenge_w53", play, "crossed"}, 53, 53},
    {{"PT_into_pack_btn", go, "bag", "plus"}, 70, 64},
    {{"SP_btn_skip", calm, "forward"}, 55, 55},
    {{"SP_btn_view_back", calm, "jockey", "camera"}, 104, 83},
    {{"SP_btn_view_side", calm, "race", "camera"}, 104, 83},
    {{"ZVM_arrow_L", go, "left"}, 69, 69},
    {{"ZVM_arrow_R", go, "right"}, 69, 69},
    {{"ZVM_btn_sign_up", go, "pencil", "flag"}, 80, 80},
    {{"ZTP_top_bar_add", go, "plus"}, 38, 37},
    {{"ZVM_fb_box_btn_add_fd", go, "add friend"}, 104, 53},
    {{"ZVM_fb_box_btn_delete_fd", end, "remove friend"}, 104, 53},
    {{"ZVM_fb_box_btn_replay", play, "replay"}, 48, 44},
};

// Paints one plate and its icons, scaled by the shorter side so that nothing outgrows a narrow
// plate. For 78 x 53 that side is 53, which gives 9.54 as the last argument of plate() and an icon
// of 37.1. The painter captures by reference and so relies on draw() running it before it returns.
void button(Output& out, const Button& what, double wide, double high) {
    draw(out, what.name, wide, high, [&](Canvas& c) {
        plate(c, 0, 0, wide, high, what.face, std::min(wide, high) * 0.18);
        double size = std::min(wide, high) * 0.7;
        // The string_view makes == compare the characters; two plain char pointers would be
        // compared by address. Just the main icon is tested, so a small "plus" or "no" keeps its
        // usual share.
        bool sign = std::string_view(what.icon) == "yes" || std::string_view(what.icon) == "no" ||
                    std::string_view(what.icon) == "plus";
        // These simple signs get a smaller size: 37.1 becomes 31.9 on a 78 x 53 plate. This must
        // come before the lines below, which derive the positions from size.
        if (sign) size *= 0.86;
        // A second icon needs room at the right, so the main one moves left by 14% of its size. On
        // 78 x 53 the centre goes from 39 to about 33.8.
        double centre = wide / 2 - (what.small ? size * 0.14 : 0);
        icon(c, what.icon, centre, high / 2 - 0.8, size);
        // Painted last, so it lies over the main icon where the two meet. On 78 x 53 it is centred
        // near x 53.1, y 35.4 with a size of 18.55.
        if (what.small) icon(c, what.small, centre + size * 0.52, high / 2 + size * 0.24, size * 0.5);
    });
}

// Plain plates: the game writes a text or a price on them.
struct Plain {
    // Also decides how the icon looks: the ending "_dark" makes drawPlainButtons() dim it.
    const char* name;
    double wide, high;
    Colour face;
    const char* icon;  // at the left end, or none
};

// The face of a dark variant is written out here, because the ending of the name affects the icon
// alone. A row without an icon gives a bare plate whatever its name ends with.
const Plain plain[] = {
    {"MA_btn_register2", 122, 53, rgb(0x3f8fd0), nullptr},
    {"MA_btn_register3", 122, 53, go, nullptr},
    {"MA_btn_register4", 122, 53, rgb(0x4c555b), nullptr},
    {"MA_btn_green_w122", 122, 53, go, nullptr},
    {"MA_btn_diamond_icon_w122", 122, 53, go, "diamond"},
    {"MD_btn_blue_icon", 144, 53, show, nullptr},
    {"MD_btn_green_icon", 144, 53, go, nullptr},
    {"MD_btn_red_icon", 144, 53, end, nullptr},
    {"MD_btn_credit_icon", 144, 53, go, "coin"},
    {"MD_btn_credit_icon_dark", 144, 53, rgb(0x3a434a), "coin"},
    {"MD_btn_credit_icon_w122", 122, 53, go, "coin"},
    {"MD_btn_diamond_icon", 144, 53, go, "diamond"},
    {"MD_btn_diamond_icon_dark", 144, 53, rgb(0x3a434a), "diamond"},
    {"BE_payout_btn", 124, 44, go, nullptr},
    {"RA_guide_btn_1", 98, 46, go, nullptr},
    {"RC_timetable_bg2_btn", 250, 53, show, nullptr},
    {"RD_btn_Racgroup", 78, 53, show, nullptr},
    {"ZRC_btn_countdown_box", 78, 53, rgb(0x14262f), nullptr},
    {"GF_login_bonus_lv_btn", 46, 36, win, nullptr},
    {"GF_login_bonus_lv_btn_dark", 46, 36, rgb(0x3d4a53), nullptr},
    {"NSP_btn_race", 113, 53, show, nullptr},
    {"NSP_btn_vip", 431, 53, play, "crown"},
};

// Lights over a pressed or waiting button.
struct Light {
    const char* name;
    double wide, high;
    // Tints the fill and the halo; the thin edge stays white on each of the lights.
    Colour colour;
};

// Several sizes repeat those of the buttons that the lights belong to: 78 x 53 for column, 57 x 71
// for side, 138 x 128 for the news panel. Change them together.
const Light lights[] = {
    {"PT_btn_light_selecting", 78, 53, rgb(0xffe45e)},
    {"MA_memu_table_btn_light", 57, 71, rgb(0xfff3a8)},
    {"NE_notice_btn_light", 138, 128, rgb(0xffe98a)},
    {"NSP_btn_race_light", 113, 53, rgb(0xfff3a8)},
    {"GF_login_bonus_lv_btn_selecting_light", 46, 38, rgb(0xffe45e)},
    {"BE_bet_btn_light", 57, 71, rgb(0xffe45e)},
    {"BE_bet_2_btn_1_light", 53, 53, rgb(0xffe45e)},
    {"BN_mating_heading_btn_light", 100, 42, rgb(0xffe45e)},
};

// The sizes 78 x 53 and 57 x 71 stand here and not in the rows, so moving a row between column and
// side also changes its shape.
void drawButtons(Output& out) {
    for (const Button& item : column) button(out, item, 78, 53);
    for (const Button& item : side) button(out, item, 57, 71);
    for (const Sized& item : others) button(out, item.button, item.wide, item.high);
}

// The function and this object are both local to the file, so the three tables reach the outside
// only through what constructing the Family does with the pointer. Without this line their buttons
// would not be drawn.
const Family buttons{"buttons", drawButtons};

void drawPlainButtons(Output& out) {
    for (const Plain& item : plain) {
        draw(out, item.name, item.wide, item.high, [&](Canvas& c) {
            plate(c, 0, 0, item.wide, item.high, item.face);
            // Leaves the bare plate and keeps a null name away from icon() below.
            if (!item.icon) return;
            bool dim = std::string_view(item.name).ends_with("_dark");
            // The icon stands at a fixed x of 34, not in the middle, so that the rest of the plate
            // stays free. In a dark variant it is painted at 0.45 of its strength.
            c.layer(dim ? 0.45 : 1, [&] { icon(c, item.icon, 34, item.high / 2 - 1, 34); });
        });
    }
    for (const Light& item : lights) {
        draw(out, item.name, item.wide, item.high, [&](Canvas& c) {
            // The box keeps 3 units free at the left, right and top and 4 at the bottom, which
            // leaves the halo some room within the picture. For 78 x 53 it runs from 3, 3 to 75,
            // 49.
            c.box(3, 3, item.wide - 6, item.high - 7, 8).fill(item.colour.with(0.24), item.colour.with(0.05));
            c.halo(item.colour.with(0.7), 3).line(white.with(0.95), 1.6);
        });
    }
    // Only this light shows the player which button the tutorial means, so it is a strong one. On a wider button the
    // ends of the picture keep their shape, and the light's corners lie within them.
    draw(out, "PT_btn_light", 78, 53, [](Canvas& c) {
        c.box(2.5, 2.5, 73, 47, 6).fill(rgb(0xfff3a8, 0.36), rgb(0xffe45e, 0.12));
        // The order matters: the white line of 1.4 lies on the yellow one of 4.4 and forms its
        // bright core. The other way round, the yellow would hide it.
        c.halo(rgb(0xff9a1e), 2.5).line(rgb(0xffd21e), 4.4).line(white, 1.4);
    });
    // Two buttons with a page counter in their lower part: white on the one, dark on the other.
    draw(out, "PT_btn_Detail", 78, 53, [](Canvas& c) {
        plate(c, 0, 0, 78, 53, go);
        icon(c, "next", 39, 15, 22);
        // The counter's field covers y 26 to 45, so the icon above it is small and centred at y
        // 15.
        c.box(9, 26, 60, 19, 6).fill(rgb(0x04121f, 0.5));
    });
    draw(out, "MA_memu_table_btn_P1_blank", 57, 71, [](Canvas& c) {
        plate(c, 0, 0, 57, 71, show, 10);
        // Centred at 57 / 2 = 28.5 and high enough to leave the white field, from y 38 to 59, free
        // for the counter.
        icon(c, "horse", 28.5, 21, 29);
        c.box(7, 38, 43, 21, 6).fill(white, rgb(0xcfd8de)).rim(0.3, 1);
    });
    draw(out, "ZVM_race_info_start_btn", 153, 53, [](Canvas& c) {
        plate(c, 0, 0, 153, 53, go);
        icon(c, "flag", 30, 25.5, 32);
        metalWords(c, "START", 50, 0, 94, 51, 28);
    });

    // The news panel: a tall face, icons laid over it, and room for a caption at the foot.
    draw(out, "NE_notice_btn", 138, 128, [](Canvas& c) {
        plate(c, 0, 0, 138, 128, show, 14);
        // The band for the caption covers y 86 to 118. The news icons below end above it.
        c.box(5, 86, 128, 32, 0).fill(rgb(0x04121f, 0.45));
    });
    // The order is the numbering: the first entry becomes NE_notice_btn_1, the last
    // NE_notice_btn_8. The count in the loop must match the list.
    static const char* const news[] = {"news", "friends", "club", "gear", "gift", "mail", "bag", "calendar"};
    for (int i = 0; i < 8; ++i) {
        // There is no plate here, just the icon on a picture of the panel's size, so both can be
        // laid on each other without an offset. Centred at y 46 with a size of 66, the icon covers
        // about y 13 to 79.
        draw(out, "NE_notice_btn_" + std::to_string(i + 1), 138, 128, [&](Canvas& c) { icon(c, news[i], 69, 46, 66); });
    }
}

// A family of its own, so the plain plates, the lights and the single pictures have a name apart
// from "buttons".
const Family plainButtons{"plain_buttons", drawPlainButtons};

}  // namespace
}  // namespace art
