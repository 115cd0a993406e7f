// Small marks that stand in cells, headings and on badges: grades, places, stars, money, sexes, weather.
#include <string>

#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

// Draws small pictures, partly from tables and partly from shapes, and passes them to the output
// by name. A row of a table gives the name, the size and the word by which icon() picks its
// drawing, so another plain mark needs no more than a row. drawMarks walks the tables of marks,
// trainings and equipment first, then builds badges, stars, arrows, plates and cups in blocks that
// do not depend on one another. wreath frames the icons of the season titles. The family object at
// the end carries drawMarks out as a pointer.
struct Mark {
    const char* name;
    double wide, high;
    const char* icon;
};

// One icon word may serve several rows at different sizes: "left" is drawn both at 39 by 50 and at
// 22 by 26. The rows do not depend on their order.
const Mark marks[] = {
    {"PT_ActionPoint_icon", 34, 34, "bolt"},
    {"PT_Coin_icon", 30, 32, "diamond"},
    {"PT_Credits_icon", 30, 32, "coin"},
    {"PT_Gift_icon", 40, 36, "gift"},
    {"PT_Horse_icon", 40, 40, "horse"},
    {"PT_Jockey_icon", 40, 36, "jockey"},
    {"PT_Shirt_icon", 40, 36, "shirt"},
    {"PT_UserGroup_icon", 40, 36, "club"},
    {"PT_User_icon", 44, 36, "person"},
    {"PT_icon_email", 40, 30, "mail"},
    {"PT_icon_ticket", 48, 40, "ticket"},
    {"PT_btn_race_img", 50, 47, "race"},
    {"PT_horse_room_bar_heading_1_icon_1", 40, 34, "training"},
    {"PT_horse_room_bar_heading_1_icon_2", 40, 34, "carrot"},
    {"PT_friend_bar_icon_horse_king", 40, 40, "horse king"},
    {"PT_info_tag_weather_1", 36, 36, "sun"},
    {"PT_info_tag_weather_2", 36, 36, "cloud"},
    {"PT_info_tag_weather_3", 36, 36, "rain"},
    {"ZVM_race_info_box_weather1", 50, 42, "sun"},
    {"ZVM_race_info_box_weather2", 50, 42, "rain"},
    {"ZVM_race_info_box_weather3", 50, 42, "downpour"},
    {"UR_clothes_bar_icon_1", 52, 48, "cap"},
    {"UR_clothes_bar_icon_2", 52, 48, "shirt"},
    {"UR_clothes_bar_icon_3", 52, 48, "sleeves"},
    {"MA_horse_name_box_arrow_L", 39, 50, "left"},
    {"MA_horse_name_box_arrow_R", 39, 50, "right"},
    {"UR_btn_clothes_left", 22, 26, "left"},
    {"UR_btn_clothes_right", 22, 26, "right"},
    {"MA_arrow_up", 20, 26, "rise"},
    {"MA_arrow_down", 20, 26, "fall"},
    {"MA_arrow_power_up", 18, 26, "rise"},
    {"MA_arrow_power_down", 18, 26, "fall"},
    {"HR_arrow_change", 18, 24, "change"},
    {"RA_race_card_icon_good", 26, 23, "star"},
    {"BE_bet_bar_4_cross", 40, 40, "no"},
};

// The badges of a season's best.
const Mark titles[] = {
    {"PT_FullWin", 50, 42, "crown"},
    {"PT_friend_bar_icon_organization", 50, 42, "club"},
    {"PT_friend_bar_icon_trainer", 50, 40, "trainer"},
};

// Lays leaves in two mirrored arcs, then a disc over their inner ends, then the icon. The order
// matters, because later shapes cover earlier ones.
void wreath(Canvas& c, const Mark& title) {
    const double x = title.wide / 2, y = title.high / 2 - 1;
    for (const int side : {-1, 1}) {
        // The turns are 125, 103, 81, 59, 37 and 15 degrees from the bottom, so a side gets six
        // leaves and the wreath stays open at the top.
        for (int turn = 125; turn > 0; turn -= 22) {
            // The mirroring lies outside the rotation, so the same turn works for both sides. The
            // unequal scales widen the ring of leaves into a flat oval.
            c.at(x, y, side * 1.15, 0.95, 0, [&] {
                c.at(0, 0, 1, 1, -turn, [&] {
                    c.path("M-4 15 C-2 20 4 21 8 19 C6 14 0 13 -4 15 Z").line(ink, 2).fill(lighter(gold, 0.4), gold);
                });
            });
        }
    }
    // The view makes this a comparison of characters; two plain char pointers would be compared by
    // address.
    c.circle(x, y, 14.5).line(ink, 1.6).fill(std::string_view(title.icon) == "crown" ? red : cream);
    icon(c, title.icon, x, y - 1, 24);
}

// The position is the number in the picture's name: "ginseng" becomes MA_TrainingIcon1 and
// "vitamin" MA_TrainingIcon18. Moving a word gives its picture another number, and the loop in
// drawMarks repeats the length 18 by hand.
const char* const trainings[] = {"ginseng", "beer",  "mint",     "carrot",  "big carrot",  "grass",
                                 "gallop",  "400",   "1200",     "forward", "ease",        "gate",
                                 "wheat",   "honey", "oatwheat", "stout",   "corn flakes", "vitamin"};
// Numbered by position too, from "saddle" as 1 to "horseshoe" as 4.
const char* const equipment[] = {"saddle", "bridle", "blinkers", "horseshoe"};

// The drawing lambdas capture loop variables by reference. They are valid only during their own
// turn of the loop and must not be kept for later.
void drawMarks(Output& out) {
    for (const Mark& item : marks) {
        draw(out, item.name, item.wide, item.high, [&](Canvas& c) {
            // The shorter side sets the size, so the icon fits both ways. A mark of 40 by 36 gets
            // its icon at (20, 17.5) with size 33.84.
            icon(c, item.icon, item.wide / 2, item.high / 2 - 0.5, std::min(item.wide, item.high) * 0.94);
        });
    }
    for (int i = 0; i < 18; ++i) {
        draw(out, "MA_TrainingIcon" + std::to_string(i + 1), 40, 40,
             [&](Canvas& c) { icon(c, trainings[i], 20, 19.5, 37); });
    }
    for (int i = 0; i < 4; ++i) {
        std::string number = std::to_string(i + 1);
        draw(out, "IT_icon_equipment_" + number, 46, 40, [&](Canvas& c) { icon(c, equipment[i], 23, 19.5, 37); });
    }
    // The game lays the marks of special coats over the sexes.
    for (bool stallion : {true, false}) {
        drawPixels(out, stallion ? "PT_icon_male" : "PT_icon_female", 32, 32, [&](Canvas& c) {
            Colour tone = stallion ? rgb(0x3d9bf0) : rgb(0xf26a9c);
            // The shaft starts just outside the ring drawn below, within the width of the ring's
            // line, so the two join. For the stallion, (19, 13) lies 8.5 from the middle of a ring
            // of radius 8.
            c.path(stallion ? "M19 13 L27 5 M19.5 4.5 L27.5 4.5 L27.5 12.5" : "M16 19 L16 30 M11 25 L21 25");
            // The light line runs over the wider dark one and leaves 1.4 of dark on either side.
            c.line(ink, 6.4).line(lighter(tone, 0.2), 3.6);
            c.circle(stallion ? 13 : 16, stallion ? 19 : 11, stallion ? 8 : 7.5);
            c.line(ink, 6.4).line(lighter(tone, 0.2), 3.6);
        });
    }

    // Grades
    struct Graded {
        const char* start;
        const char* end;
        // Added to the name for the international badge. Its exact text also tells the loop below
        // which set has a single such badge.
        const char* worldwide;
        double wide, high;
    };
    // The first entry names its type so that the compiler can deduce the list; the others can then
    // be bare braces.
    for (Graded set : {Graded{"PT_icon_", "", "int", 50, 34},
                       {"ZTP_race_card_top_bar_", "", "_int", 80, 36},
                       {"ZVM_race_info_box_", "", "_int", 106, 43},
                       {"CLA_race_spot_", "", "_int", 39, 39}}) {
        for (int grade = 1; grade <= 3; ++grade) {
            std::string name = std::string(set.start) + (grade == 1 ? "GI" : grade == 2 ? "GII" : "GIII");
            draw(out, name, set.wide, set.high,
                 [&](Canvas& c) { gradeBadge(c, 0, 0, set.wide, set.high, grade, false); });
            // The first set gives PT_icon_GI, PT_icon_GIint, PT_icon_GII and PT_icon_GIII. The
            // other sets begin their ending with an underscore, fail this test and give six
            // pictures apiece.
            if (grade > 1 && std::string_view(set.worldwide) == "int")
                continue;  // one icon for all international races
            draw(out, name + set.worldwide, set.wide, set.high,
                 [&](Canvas& c) { gradeBadge(c, 0, 0, set.wide, set.high, grade, true); });
        }
    }

    // Places
    for (int place = 1; place <= 4; ++place) {
        // The empty entry at 0 lets the place itself be the index.
        static const char* const headings[] = {"", "PT_icon_First", "PT_icon_Second", "PT_icon_Third",
                                               "PT_icon_Fourth"};
        static const char* const ends[] = {"", "1st", "2nd", "3rd"};
        double wide = place == 4 ? 44 : 50, high = place == 4 ? 36 : 34;
        // Half of the spare width centres the badge: (50 - 34) / 2 is 8 for the first three
        // places, (44 - 36) / 2 is 4 for the fourth.
        draw(out, headings[place], wide, high, [&](Canvas& c) { placeBadge(c, (wide - high) / 2, 0, high, place); });
        draw(out, "MA_table_bar_icon_" + std::to_string(place), 30, 30,
             [&](Canvas& c) { placeBadge(c, 0, 0, 30, place); });
        // The list of ends stops at "3rd", so an index of 4 would read past it.
        if (place < 4) {
            draw(out, std::string("PT_result_part_1_icon_") + ends[place], 64, 44,
                 [&](Canvas& c) { placeBadge(c, 10, 0, 44, place); });
        }
    }
    // Place 0 asks for the badge of a horse that was not placed.
    draw(out, "PT_icon_Lost", 44, 36, [](Canvas& c) { placeBadge(c, 4, 0, 36, 0); });

    // Stars: a full one, and one that is shown in part.
    struct Star {
        const char* name;
        double wide, high;
        Colour colour;
    };
    for (Star star : {Star{"PT_star", 26, 26, rgb(0xffd23c)},
                      {"PT_orangeStar", 26, 26, orange},
                      {"PT_Bigstar", 36, 36, rgb(0xffd23c)},
                      {"PT_BigorangeStar", 36, 36, orange},
                      {"BN_horse_star_mating_2", 26, 26, rgb(0xff7fb2)},
                      {"BN_horse_star_mating_half_2", 26, 26, rgb(0xb0587c)},
                      {"BN_horse_star_mating_2_blue", 26, 26, rgb(0x5ab4ff)},
                      {"BN_horse_star_mating_half_2_blue", 26, 26, rgb(0x3f78ac)},
                      {"BN_horse_star_mating", 36, 38, rgb(0xff7fb2)},
                      {"BN_horse_star_mating_blue", 36, 38, rgb(0x5ab4ff)},
                      {"ZVM_race_info_box_star", 40, 38, rgb(0xffd23c)},
                      {"ZVM_fb_box_star", 17, 17, rgb(0xffd23c)}}) {
        // A picture of 36 by 38 has its star at (18, 19.4) with size 18. The "half" stars take the
        // same shape and differ in colour.
        draw(out, star.name, star.wide, star.high,
             [&](Canvas& c) { starMark(c, star.wide / 2, star.high / 2 + 0.4, star.wide / 2, star.colour); });
    }
    draw(out, "ZVM_race_info_box_star_blank", 40, 38, [](Canvas& c) {
        // The middle equals that of ZVM_race_info_box_star, 40 / 2 and 38 / 2 + 0.4, so the blank
        // and the full star can change places without a jump.
        c.star(20, 19.4, 17.2, 5, 0.5).line(rgb(0, 0.5), 4.8).fill(rgb(0x14242c, 0.75)).rim(0.3, 0.8);
    });

    // Condition, from best to worst.
    static const Colour moods[] = {rgb(0xff5a3c), rgb(0xffa52e), rgb(0xf2e04a), rgb(0x6cc7f2), rgb(0x7f8fd8)};
    for (int i = 0; i < 5; ++i) {
        draw(out, "PT_status_arrow" + std::to_string(i + 1), 40, 40, [&](Canvas& c) {
            c.circle(20, 19.5, 17).shadow(0, 1, 1, 0.4).fill(ink);
            c.circle(20, 19.5, 15.6).fill(darker(moods[i], 0.35), darker(moods[i], 0.65)).rim(0.6, 1);
            // The arrow is drawn pointing up. Steps of 45 degrees bring it sideways at the third
            // mood and straight down at the fifth.
            c.at(20, 19.5, 1, 1, i * 45.0, [&] {
                c.path("M0 -12 L9.5 -1.5 L4.2 -1.5 L4.2 11 L-4.2 11 L-4.2 -1.5 L-9.5 -1.5 Z")
                    .line(ink, 2.6)
                    .fill(lighter(moods[i], 0.25));
            });
        });
    }

    // Race groups, and series with a number of their own.
    static const Colour groups[] = {red, blue, turf, rgb(0xb9801a)};
    for (int i = 0; i < 4; ++i) {
        // Shared by the lettered and the bare plate. It reads the current group through the
        // captured counter.
        auto base = [&](Canvas& c) {
            c.box(2, 2, 38, 37, 10).shadow(0, 1, 1, 0.4).fill(ink);
            c.box(3, 3, 36, 35, 9).fill(lighter(gold, 0.45), darker(bronze, 0.2));
            c.box(5, 5, 32, 31, 7).fill(lighter(groups[i], 0.2), darker(groups[i], 0.38)).gloss(0.18);
        };
        std::string letter(1, char('A' + i)), number = std::to_string(i + 1);
        draw(out, "PT_tag_" + letter, 42, 42, [&](Canvas& c) {
            base(c);
            words(c, letter, 4, 4, 34, 33, 29);
        });
        draw(out, "RC_timetable_serial_tag" + number, 42, 42, base);
    }
    for (int i = 1; i <= 9; ++i) {
        std::string number = std::to_string(i);
        // The same rectangle and size as the letters above, so a number laid on a bare plate sits
        // where a letter would.
        draw(out, "RC_timetable_serial_" + number, 42, 42, [&](Canvas& c) { words(c, number, 4, 4, 34, 33, 29); });
    }
    // There is no fill, so the middle stays open. The line of 6 reaches 3 outwards from the box
    // and just fills the 46 units.
    draw(out, "PT_timetable_serial_tag_selected", 46, 46,
         [](Canvas& c) { c.box(3, 3, 40, 40, 11).line(ink, 6).line(rgb(0xffe45e), 3.2); });

    for (const Mark& title : titles)
        draw(out, title.name, title.wide, title.high, [&](Canvas& c) { wreath(c, title); });

    // Cups of fifteen kinds: five shapes in three metals.
    for (int i = 0; i < 15; ++i) {
        draw(out, "PT_Cup_" + std::to_string(i + 1), 50, 42, [&](Canvas& c) {
            // Whole division picks the metal and the remainder picks shape and stone. PT_Cup_8 has
            // i = 7, so it takes the second metal and the third shape.
            Colour metal = i / 5 == 0 ? gold : i / 5 == 1 ? rgb(0xb9c8d6) : rgb(0xd2874a);
            static const Colour stones[] = {red, blue, turf, plum, orange};
            static const char* const bowls[] = {
                "M13 3 L35 3 C35 17 32 25 26 28 L26 33 L34 36 L34 40 L14 40 L14 36 L22 33 L22 28 C16 25 13 17 13 3 "
                "Z",
                "M10 4 L38 4 C38 16 33 20 27 21 L26 33 L33 36 L33 40 L15 40 L15 36 L22 33 L21 21 C15 20 10 16 10 4 "
                "Z",
                "M16 2 L32 2 L34 8 C36 18 34 26 27 29 L27 33 L35 36 L35 40 L13 40 L13 36 L21 33 L21 29 C14 26 12 "
                "18 14 8 Z",
                "M8 8 C8 4 40 4 40 8 C42 20 34 28 24 29 C14 28 6 20 8 8 Z M21 28 L27 28 L28 35 L36 37 L36 40 L12 "
                "40 L12 37 L20 35 Z",
                "M15 3 L33 3 L30 22 L26 27 L26 33 L34 36 L34 40 L14 40 L14 36 L22 33 L22 27 L18 22 Z"};
            // The cups are drawn about x = 24; the shift of 1 brings them to the middle of a
            // picture 50 wide.
            c.at(1, 0.5, 1, 1, 0, [&] {
                // The fourth bowl is broad and goes without handles, so this test is tied to the
                // order of bowls. Handles come before the bowl, which hides their inner ends.
                if (i % 5 != 3)
                    c.path("M14 7 C4 6 5 18 16 20 M34 7 C44 6 43 18 32 20").line(ink, 6).line(lighter(metal, 0.2), 2.8);
                c.path(bowls[i % 5]).line(ink, 3.2).fillAcross(lighter(metal, 0.5), darker(metal, 0.25)).rim(0.7, 1);
                c.circle(24, 13, 4.2)
                    .line(darker(metal, 0.5), 1.4)
                    .fill(lighter(stones[i % 5], 0.3), darker(stones[i % 5], 0.2));
                c.box(17, 36.5, 14, 2.6, 1).fill(darker(metal, 0.55));
            });
        });
    }

    // Running styles: four places and the mark that stands on one of them. The front is at the left.
    auto styleMark = [&](const char* name, double wide, double high) {
        draw(out, name, wide, high, [&](Canvas& c) {
            c.circle(wide / 2, high / 2, std::min(wide, high) / 2 - 1.6)
                .line(ink, 2.4)
                .fill(lighter(gold, 0.45), orange)
                .rim(0.6, 1);
            // The arrowhead is drawn for a mark 26 wide and grows with it, by 28 / 26 for the
            // larger one.
            c.at(wide / 2, high / 2, wide / 26, wide / 26, 0,
                 [&] { c.path("M4 -5.5 L-5.5 0 L4 5.5 Z").fill(rgb(0x5a2c08)); });
        });
    };
    styleMark("MA_style_arrow1", 26, 26);
    styleMark("BH_style_sign", 28, 28);
    draw(out, "MA_style_sign_bg", 120, 24, [](Canvas& c) {
        // The wells start at 1, 31, 61 and 91 and are 26 wide, the width of MA_style_arrow1.
        for (int i = 0; i < 4; ++i) well(c, 1 + i * 30, 1, 26, 21, 6);
    });
}

// drawMarks is local to this source, so it is reached through the pointer given here.
const Family marksFamily{"marks", drawMarks};

}  // namespace
}  // namespace art
