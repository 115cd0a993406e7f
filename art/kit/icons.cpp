/*
 * Draws small named pictures from a built-in table, where a picture is a list of coloured layers
 * on a 48 x 48 field. icon() finds the list by name, scales the field to the wanted size and walks
 * the layers three times: for a soft shadow, for a dark contour and for the colours. The colours
 * come last and cover the inner parts of the contour, which is left showing round the outside of
 * the picture. shape() makes a layer the current shape of the canvas, which is then filled or
 * stroked. Layers are painted in table order, the last on top.
 */
#include "icons.h"

#include <map>
#include <stdexcept>
#include <string>
#include <vector>

namespace art {
namespace {

using namespace paint;

// On a field of 48 x 48. A path with a `line` is a stroke of that thickness; "T" before a text writes it, `line` high.
struct Layer {
    // The fill and the thin outline keep this alpha, but the shadow and the dark contour ignore
    // it. A see-through layer therefore needs an opaque one listed before it to hide its contour,
    // as the diamond's facets have the gem.
    Colour colour;
    // Must not be null, since its first character is read to tell text from a path. The string is
    // not owned; the table points at literals. One path may hold several pieces, as the four
    // corner dots of "dice" do. They share one gradient, from the top of the highest piece to the
    // bottom of the lowest.
    const char* path;
    // Zero means a filled path. This number decides, not a closing Z: the diamond's last layer is
    // a closed path with 1 here, so its edges are stroked and its inside is left alone. A text
    // layer has to set it, because it becomes the size of the letters.
    double line = 0;
};

constexpr const char* horseHead =
    "M31 2 L33.5 8.5 C40 13 45 23 46 46 L21 46 C23 41 26 38 25 33 C22 35 19 34.5 16.5 36 C14.5 39 10 40.5 7 39 C3.5 37 "
    "3.5 33 5 30 "
    "C8 25 12 20 15 15 C18 10.5 23 8 26.5 7.5 Z";
// Begins with the same points as horseHead, from 31 2 over 33.5 8.5 down to 46 46, so the two lie
// flush along the back of the neck. Change both together, and list the mane after the head or the
// head will cover it.
constexpr const char* horseMane = "M31 2 L33.5 8.5 C40 13 45 23 46 46 L40 46 C41 34 37 21 28 12 L28 7.5 Z";
// Faces right and holds one hind leg and one front leg in the same outline as the body. The other
// two legs are in gallopLegs.
constexpr const char* gallop =
    "M47 11 L43.5 8 L41 5 L40.5 8 C37 9 34.5 12 32 15.5 C28 18 20 16.5 14 17.5 C9 16 5 17 1 21 C4 21 7 20 9.5 21 C9 25 "
    "8 27 4.5 30 "
    "L1 36 L3 37.5 L7 32 L13 28 C16 26.5 19 26.5 22 27 C24 28 27 28 29.5 27 L37 29 L40.5 35 L43 34 L40 27 L33.5 24 "
    "C35 21 36.5 18.5 38.5 16.5 L42.5 16 L46 14.5 Z";
// Listed before gallop and in a darker brown, so the body covers their upper ends at y 26 to 28
// and they look like the legs of the far side.
constexpr const char* gallopLegs =
    "M13 27 L9 35 L13 41 L15.5 40 L13 35 L18.5 28 Z M28 27 L34 33 L31 39 L33.5 40 L37 32.5 L32 26 Z";
// Reaches down to y 22, below the horse's back at about 17. It has to be painted after gallop, or
// the rider would vanish behind the horse.
constexpr const char* jockeyBody =
    "M19 17 L22 10.5 C24 7.5 27 7 30 8.5 L35 12 L34 14 L29.5 13 L27 17.5 L23.5 22 L21 21.5 Z";
// Stops just short of jockeyBody: at x 30 its lower edge is at y 7.5 and the body begins at 8.5.
// The contours of both fill that gap with ink, so it shows as a dark line and not as a hole.
constexpr const char* jockeyCap = "M28.5 7 C28.5 3.5 31 2 33.5 2.5 C36 3 36.5 5 38.5 6.5 L33 8.5 Z";
// Used by "person" alone. "jockey" and "trainer" have their own circle three units lower, at 24
// 17, to make room for a hat, so a change here does not reach them. This one ends at y 23 and the
// shoulders start at 26; the contours, 1.7 from either side, close the gap of 3.
constexpr const char* head = "O 24 14 9";
// Shared by "person", "jockey" and "trainer". The top is at 24 26, and the collars of the last two
// start at that height, so they have to follow if it moves.
constexpr const char* shoulders = "M6 44 C6 31 14 26 24 26 C34 26 42 31 42 44 Z";
// A person at the left, with room for a sign at the right
constexpr const char* friendShoulders = "M2 44 C2 32 9 27 18 27 C27 27 33 32 33 44 Z";
// The right side is kept free for the sign. The nearest one, the envelope of "friend request", has
// its corner at 25 22, which is 9.2 from the centre of this circle and so just clears its radius
// of 8.5.
constexpr const char* friendHead = "O 18 16 8.5";
// Goes after friendHead. Its upper edge peaks at y 7.5, exactly the top of that circle (16 - 8.5),
// and its lower edge rises to about 12.4 in the middle, which leaves the face uncovered.
constexpr const char* friendHair = "M9 15 C8 5 28 5 27 15 C23 11 14 12 9 15 Z";
// Mirrored about x 24: 17 pairs with 31, 9 with 39, 1 with 47. The red layer of "sleeves" repeats
// the corner points of the arms, so both have to change together.
constexpr const char* shirt =
    "M17 5 L9 9 L1 35 L8 37 L14 22 L13 43 L35 43 L34 22 L40 37 L47 35 L39 9 L31 5 C29 10 19 10 17 5 Z";
// Shared by "club" and "found club", which paint a white sign on it afterwards. The signs stay
// near the middle because the shield narrows quickly towards its point at y 45.
constexpr const char* shield = "M24 3 C29 7 35 9 42 9 C43 26 37 38 24 45 C11 38 5 26 6 9 C13 9 19 7 24 3 Z";
// Bowl, stem and foot are one outline, so the gradient runs once from the rim at y 5 to the foot
// at y 44 and does not start afresh on each part.
constexpr const char* cup =
    "M13 5 L35 5 C35 19 32 28 26 30 L26 35 L34 39 L34 44 L14 44 L14 39 L22 35 L22 30 C16 28 13 19 13 5 Z";
// Two open curves meant for a stroke; with no thickness they would be filled as if closed. They
// are listed before the cup, which is then painted over the places where they join its sides.
constexpr const char* cupHandles = "M13 9 C3 8 4 21 15 23 M35 9 C45 8 44 21 33 23";
// The numbers 2 and 46 are control points that only pull the curve. The outline itself comes no
// further left than about x 6.6, and the right side mirrors it.
constexpr const char* heartShape = "M24 43 C2 28 3 7 15 7 C21 7 24 12 24 15 C24 12 27 7 33 7 C45 7 46 28 24 43 Z";
// Its corners are used again by gemFacets and by the thin white outline in "diamond", so all three
// have to be changed together.
constexpr const char* gem = "M14 7 L34 7 L44 19 L24 44 L4 19 Z";
// Two triangles laid over the gem in see-through white, which lets the blue below shine through as
// a paler tone.
constexpr const char* gemFacets = "M14 7 L24 19 L34 7 Z M4 19 L17 19 L24 44 Z";
// Left open between 15 7 and 33 7; a Z would draw a bar across the mouth of the shoe. It is
// stroked 8 thick, so the metal reaches 4 to either side of this line, and the nail holes in
// "horseshoe" are placed within that band.
constexpr const char* shoe = "M15 7 C5 20 9 40 24 40 C39 40 43 20 33 7";
// The tail hangs down to 13 43, but the three dots of "chat" are centred on the body alone: it
// runs from y 7 to 34, and its middle is 20.5.
constexpr const char* bubble =
    "M10 7 L38 7 C42 7 45 10 45 14 L45 27 C45 31 42 34 38 34 L24 34 L13 43 L14 34 L10 34 C6 34 3 31 3 27 L3 14 C3 10 6 "
    "7 10 7 Z";
// The roof overhangs the walls by 4 on either side, 3 against 7 and 45 against 41. The door in the
// "barn" icon ends at y 43, level with the foot of the walls.
constexpr const char* barn = "M3 23 L12 9 L24 4 L36 9 L45 23 L41 23 L41 43 L7 43 L7 23 Z";
// The three tips, at 4 13, 24 7 and 44 13, are capped by gold balls in a later layer, whose
// centres have to follow the tips.
constexpr const char* crown = "M4 13 L14 22 L24 7 L34 22 L44 13 L40 40 L8 40 Z";
// The leaves start at 33 15, a point inside the carrot. They are listed first so that the carrot
// covers the joint.
constexpr const char* carrotLeaves = "M33 15 C28 8 32 3 34 2 C36 5 37 8 36 11 C40 6 44 6 46 8 C45 12 40 16 33 15 Z";
// Shared by "carrot" and "big carrot"; the first adds dark grooves on top and the second writes XL
// across it.
constexpr const char* carrot = "M30 12 C37 13 38 20 34 25 C27 34 14 42 3 46 C6 34 14 22 23 14 C25 12 28 11.5 30 12 Z";
// Only the body. The lid is a stroke 5 thick at y 12, so it ends at 14.5, and the half unit left
// before the body at 15 is closed by the dark contour.
constexpr const char* bin = "M10 15 L38 15 L35 44 L13 44 Z";
// Stroked 3 thick, it covers y 40.5 to 43.5. The lowest hoof is at y 41, so the ground, painted
// last in "race", hides its tip and the horse seems to stand in the grass.
constexpr const char* gallopTurf = "M2 42 L46 42";

// The table is built on the first call and lives until the program ends, so the reference and the
// entries found through it stay valid. Keys are views of literals; a key made from a temporary
// string would dangle. Names have to be unique, because a map keeps just one entry for a repeated
// key and reports nothing.
const std::map<std::string_view, std::vector<Layer>>& icons() {
    static const std::map<std::string_view, std::vector<Layer>> all = {
        // Signs
        {"back",
         {{cream,
           "M21 6 L21 15 L30 15 C40 15 45 22 45 29 C45 37 39 42 31 42 L13 42 L13 34 L30 34 C34 34 37 32 37 28.5 C37 25 "
           "34 23 30 23 L21 23 L21 32 L4 19 Z"}}},
        {"yes", {{white, "M8 25 L20 37 L41 11", 8}}},
        {"no", {{white, "M11 11 L37 37 M37 11 L11 37", 8}}},
        {"plus", {{white, "M24 8 L24 40 M8 24 L40 24", 9}}},
        {"help", {{white, "T?", 46}}},
        {"left", {{gold, "M35 4 L10 24 L35 44 Z"}}},
        {"right", {{gold, "M13 4 L38 24 L13 44 Z"}}},
        {"down", {{gold, "M24 41 L44 10 L4 10 Z"}}},
        {"rise", {{rgb(0xff5a4d), "M24 3 L42 22 L31 22 L31 45 L17 45 L17 22 L6 22 Z"}}},
        {"fall", {{rgb(0x5aa8ff), "M24 45 L42 26 L31 26 L31 3 L17 3 L17 26 L6 26 Z"}}},
        {"change", {{gold, "M4 17 L24 17 L24 6 L44 24 L24 42 L24 31 L4 31 Z"}}},
        {"swap",
         {{cream, "M4 14 L28 14 L28 5 L44 17 L28 29 L28 21 L4 21 Z"},
          {gold, "M44 34 L20 34 L20 43 L4 31 L20 19 L20 27 L44 27 Z"}}},
        {"refresh",
         {{cream, "M38 17 C32 6 14 6 9 20", 6},
          {cream, "M42 6 L42 22 L27 20 Z"},
          {gold, "M10 31 C16 42 34 42 39 28", 6},
          {gold, "M6 42 L6 26 L21 28 Z"}}},
        {"link",
         {{cream, "O 24 24 19"},
          {blue, "M24 5 C14 14 14 34 24 43 C34 34 34 14 24 5 M6 18 L42 18 M6 30 L42 30", 2.4},
          {gold, "M26 24 L45 31 L37 35 L41 43 L36 45 L32 37 L27 42 Z"}}},
        {"list",
         {{cream, "R 7 4 34 40 4"},
          {turf, "M14 14 L16 14 M21 14 L34 14 M14 24 L16 24 M21 24 L34 24 M14 34 L16 34 M21 34 L34 34", 4}}},
        {"next",
         {{cream, "R 4 5 30 38 3"},
          {turf, "M10 14 L27 14 M10 22 L22 22 M10 30 L20 30", 3.4},
          {gold, "M27 18 L45 31 L27 44 Z"}}},
        {"magnifier",
         {{cream, "M31 31 L43 43", 8},
          {sky, "O 20 20 14"},
          {cream, "O 20 20 14", 4},
          {white, "M12 18 C13 13 17 11 20 11", 2.4}}},
        {"zoom in",
         {{cream, "M31 31 L43 43", 8},
          {turf, "O 20 20 14"},
          {cream, "O 20 20 14", 4},
          {white, "M20 13 L20 27 M13 20 L27 20", 4}}},
        {"zoom out",
         {{cream, "M31 31 L43 43", 8}, {turf, "O 20 20 14"}, {cream, "O 20 20 14", 4}, {white, "M13 20 L27 20", 4}}},
        {"bin",
         {{cream, bin},
          {cream, "M6 12 L42 12", 5},
          {cream, "M19 8 L29 8", 4},
          {slate, "M18 21 L19 38 M24 21 L24 38 M30 21 L29 38", 2.6}}},
        {"pencil",
         {{gold, "M8 31 L31 8 L40 17 L17 40 Z"},
          {cream, "M8 31 L17 40 L5 43 Z"},
          {rose, "M31 8 L36 3 L45 12 L40 17 Z"}}},
        {"gear", {{silver, "G 24 24 21 8"}, {night, "O 24 24 8"}}},
        {"lock",
         {{silver, "M14 24 L14 16 C14 3 34 3 34 16 L34 24", 5}, {gold, "R 8 21 32 24 4"}, {ink, "M24 30 L24 37", 5}}},
        {"clock", {{cream, "O 24 24 20"}, {gold, "O 24 24 20", 4}, {ink, "M24 12 L24 24 L33 29", 3.6}}},
        {"history",
         {{cream, "O 27 24 17"},
          {gold, "M11 34 C17 46 44 44 44 24 C44 4 15 3 10 20", 4.6},
          {gold, "M2 17 L19 19 L9 30 Z"},
          {ink, "M27 14 L27 25 L34 29", 3.4}}},
        {"play", {{cream, "M10 5 L42 24 L10 43 Z"}}},
        {"replay",
         {{gold, "M38 15 C31 3 13 4 7 17 C1 33 14 45 27 42 C36 40 41 34 42 28", 5},
          {gold, "M45 5 L44 22 L29 16 Z"},
          {white, "M18 15 L33 25 L18 34 Z"}}},
        {"tv",
         {{gold, "M16 3 L24 12 L33 3", 3},
          {slate, "R 3 11 42 30 5"},
          {sky, "R 8 16 26 20 3"},
          {gold, "O 39.5 20 2 O 39.5 28 2"},
          {slate, "M13 44 L35 44", 3}}},
        {"camera",
         {{cream, "R 3 13 29 24 4"},
          {cream, "M33 22 L45 14 L45 36 L33 28 Z"},
          {red, "O 11 20 2.6"},
          {gold, "O 12 8 5 O 24 8 5"}}},
        {"door",
         {{leather, "R 8 4 24 41 1"},
          {gold, "O 27 25 2"},
          {cream, "M22 17 L34 17 L34 9 L47 24 L34 39 L34 31 L22 31 Z"}}},
        {"calendar",
         {{cream, "R 5 8 38 36 4"},
          {red, "R 5 8 38 11 3"},
          {silver, "M14 4 L14 12 M34 4 L34 12", 4},
          {slate, "M13 27 L16 27 M22 27 L26 27 M32 27 L35 27 M13 36 L16 36 M22 36 L26 36", 4.4}}},
        {"dice",
         {{cream, "R 5 5 38 38 8"}, {red, "O 24 24 5"}, {ink, "O 14 14 3.4 O 34 14 3.4 O 14 34 3.4 O 34 34 3.4"}}},
        {"flag",
         {{silver, "M9 4 L9 45", 4},
          {white, "M11 5 L43 5 L38 16 L43 27 L11 27 Z"},
          {ink, "R 11 5 8 7 0 R 27 5 8 7 0 R 19 12 8 7 0 R 11 19 8 8 0 R 27 19 8 8 0"}}},
        {"megaphone",
         {{gold, "M5 18 L17 18 L40 5 L40 39 L17 30 L5 30 Z"},
          {red, "R 3 17 11 14 2"},
          {red, "M14 31 L22 32 L25 43 L17 43 Z"},
          {white, "M44 15 L44 29", 3}}},
        {"news",
         {{cream, "R 5 5 34 39 3"},
          {silver, "M39 14 L44 14 L44 40 C44 44 39 44 39 40 Z"},
          {red, "R 10 10 24 8 1"},
          {slate, "M11 24 L20 24 M11 30 L20 30 M11 36 L20 36", 2.6},
          {turf, "R 24 23 10 15 1"}}},
        {"mail", {{cream, "R 3 10 42 30 4"}, {leather, "M5 13 L24 28 L43 13", 2.6}, {red, "O 24 28 4.6"}}},
        {"chat", {{cream, bubble}, {turf, "O 14 20.5 3 O 24 20.5 3 O 34 20.5 3"}}},
        {"send", {{cream, "M3 22 L45 4 L34 44 L21 30 Z"}, {silver, "M21 30 L45 4 L17 42 Z"}}},
        {"gift",
         {{red, "R 8 20 32 24 2"},
          {rgb(0xe24a50), "R 5 13 38 10 2"},
          {gold, "R 20.5 13 7 31 0"},
          {gold, "M24 13 C17 0 6 4 11 11 C14 14 20 13 24 13 C28 13 34 14 37 11 C42 4 31 0 24 13 Z"}}},
        {"ticket",
         {{gold, "M3 12 L45 12 L45 20 C40 20 40 28 45 28 L45 36 L3 36 L3 28 C8 28 8 20 3 20 Z"},
          {leather, "M33 15 L33 17 M33 22 L33 25 M33 30 L33 33", 2.4},
          {red, "M18 16 L20.4 21.4 L26 22 L21.8 25.8 L23 31.4 L18 28.4 L13 31.4 L14.2 25.8 L10 22 L15.6 21.4 Z"}}},
        {"bag",
         {{leather, "M17 14 C17 3 31 3 31 14", 4},
          {leather, "M12 13 L36 13 C44 22 46 34 42 41 C38 45 10 45 6 41 C2 34 4 22 12 13 Z"},
          {gold, "R 17 21 14 12 2"},
          {ink, "M24 25 L24 29", 3}}},
        {"shop",
         {{gold, "M16 18 C15 2 33 2 32 18", 4},
          {red, "M7 14 L41 14 L45 44 L3 44 Z"},
          {sky, "M18 22 L30 22 L35 28 L24 41 L13 28 Z"},
          {white, "M18 22 L24 28 L30 22 Z"}}},
        {"table",
         {{cream, "R 4 6 40 36 3"},
          {turf, "R 4 6 40 10 3"},
          {slate, "M4 25 L44 25 M4 34 L44 34 M16 16 L16 42 M30 16 L30 42", 2}}},
        {"podium",
         {{silver, "R 3 27 14 17 1"},
          {gold, "R 17 16 14 28 1"},
          {bronze, "R 31 32 14 12 1"},
          {ink, "T1", 17},
          {cream, "M24 2 L26 7 L31 7 L27 10.4 L28.6 15 L24 12 L19.4 15 L21 10.4 L17 7 L22 7 Z"}}},
        {"star",
         {{gold, "M24 2 L30.5 16.5 L46 18.4 L34.5 29 L37.6 44.6 L24 36.8 L10.4 44.6 L13.5 29 L2 18.4 L17.5 16.5 Z"}}},
        {"crown",
         {{gold, crown},
          {red, "O 24 31 3.6"},
          {sky, "O 14 32 2.6 O 34 32 2.6"},
          {gold, "O 4.5 12 3.4 O 24 6 3.4 O 43.5 12 3.4"}}},
        {"cup",
         {{gold, cupHandles, 4},
          {gold, cup},
          {white, "M24 9 L25.8 13.5 L30.6 13.8 L27 17 L28 21.6 L24 19 L20 21.6 L21 17 L17.4 13.8 L22.2 13.5 Z"}}},
        {"globe",
         {{sky, "O 24 24 20"},
          {turf,
           "M12 9 C20 8 22 14 18 18 C14 21 18 26 13 29 C8 28 5 22 6 17 Z M27 24 C33 20 41 22 42 27 C39 36 34 40 30 41 "
           "C28 35 25 30 27 24 Z M28 6 C33 7 37 11 39 15 L31 14 Z"}}},
        {"bolt", {{gold, "M29 2 L8 27 L21 27 L17 46 L40 19 L27 19 Z"}}},
        {"heart", {{rgb(0xf0374a), heartShape}, {white.with(0.75), "M12 20 C11 15 13 12 17 11.5", 3}}},
        {"diamond", {{sky, gem}, {white.with(0.65), gemFacets}, {white.with(0.9), "M14 7 L34 7 L44 19 L4 19 Z", 1}}},
        {"coin",
         {{gold, "O 24 24 21"},
          {rgb(0xffd978), "O 24 24 16"},
          {rgb(0xb8741a), "M18 14 C12 22 14 35 24 35 C34 35 36 22 30 14", 4.4}}},
        {"coins",
         {{gold, "R 4 31 24 8 4 R 6 23 24 8 4 R 3 15 24 8 4"},
          {gold, "O 33 30 13"},
          {rgb(0xffd978), "O 33 30 9"},
          {rgb(0xb8741a), "M30 25 C27 30 28 36 33 36 C38 36 39 30 36 25", 2.6}}},
        {"horseshoe", {{silver, shoe, 8}, {slate, "O 11.5 17 1 O 12 28 1 O 36.5 17 1 O 36 28 1 O 24 40 1"}}},

        // Horses and people
        {"horse",
         {{rgb(0x9a5a2c), horseHead},
          {rgb(0x3a2418), horseMane},
          {cream, "M17 17 C14 22 10 27 8 33 L10.5 34.5 C14 29 17 24 19 18 Z"},
          {ink, "O 21.5 18.5 1.5 O 8.5 33.5 1"}}},
        {"race",
         {{rgb(0x7a451f), gallopLegs},
          {rgb(0xa8632e), gallop},
          {cream, "M20 27 L25 28 L26 22 L19 21 Z"},
          {red, jockeyBody},
          {gold, jockeyCap},
          {rgb(0x7fd089), gallopTurf, 3}}},
        {"gallop", {{rgb(0x7a451f), gallopLegs}, {rgb(0xa8632e), gallop}}},
        {"person",
         {{rgb(0x3b7fd4), shoulders},
          {skin, head},
          {rgb(0x3a2a22), "M14.5 14 C13 3 35 3 33.5 14 C30 9 20 11 14.5 14 Z"}}},
        {"jockey",
         {{red, shoulders},
          {cream, "M24 26 L17 44 L31 44 Z"},
          {skin, "O 24 17 9"},
          {gold, "M13 15 C11 0 37 0 35 15 C30 12 20 12 13 15 Z"},
          {gold, "M12 15 L39 15", 3.4},
          {ink, "O 20.5 19 1.2 O 27.5 19 1.2"}}},
        {"trainer",
         {{rgb(0x2f5d46), shoulders},
          {cream, "M19 26 L24 38 L29 26 Z"},
          {skin, "O 24 17 9"},
          {leather, "M14 11 C15 0 33 0 34 11 Z"},
          {leather, "M8 12 L40 12", 4},
          {ink, "O 20.5 18 1.2 O 27.5 18 1.2"}}},
        {"friends",
         {{rgb(0xe2703a), "M20 42 C20 30 26 26 33 26 C41 26 46 30 46 42 Z"},
          {skin, "O 33 16 8"},
          {rgb(0x5a3418), "M25 15 C24 5 42 5 41 15 C37 11 30 12 25 15 Z"},
          {rgb(0x3b7fd4), "M2 44 C2 32 8 28 16 28 C24 28 30 32 30 44 Z"},
          {skin, "O 16 18 8"},
          {rgb(0x2a2320), "M8 17 C7 7 25 7 24 17 C20 13 13 14 8 17 Z"}}},
        {"add friend",
         {{rgb(0x3b7fd4), friendShoulders},
          {skin, friendHead},
          {rgb(0x2a2320), friendHair},
          {rgb(0x8be26b), "M37 8 L37 26 M28 17 L46 17", 6}}},
        {"friend request",
         {{rgb(0x3b7fd4), friendShoulders},
          {skin, friendHead},
          {rgb(0x2a2320), friendHair},
          {cream, "R 25 22 21 15 2"},
          {red, "M26 24 L35.5 31 L45 24", 2}}},
        {"remove friend",
         {{rgb(0x3b7fd4), friendShoulders},
          {skin, friendHead},
          {rgb(0x2a2320), friendHair},
          {white, "M31 17 L46 17", 6}}},
        {"club",
         {{blue, shield},
          {white, "M24 12 L27.4 20 L36 20.8 L29.6 26.4 L31.6 35 L24 30.4 L16.4 35 L18.4 26.4 L12 20.8 L20.6 20 Z"}}},
        {"found club", {{blue, shield}, {white, "M24 14 L24 34 M14 24 L34 24", 6}}},
        {"shirt", {{red, shirt}, {white, "M17 5 L35 35 L35 43 L32 43 L13 12 Z"}}},
        {"cap",
         {{red, "M6 31 C5 6 40 4 41 29 Z"},
          {gold, "M23 8 L18 30 L29 30 Z"},
          {ink, "M4 32 L45 30 C48 36 38 37 24 35 C14 34 5 38 4 32 Z"}}},
        {"sleeves", {{silver, shirt}, {red, "M9 9 L1 35 L8 37 L14 22 L15 6 Z M39 9 L47 35 L40 37 L34 22 L33 6 Z"}}},
        {"id",
         {{cream, "R 3 8 42 32 4"},
          {rgb(0x3b7fd4), "M8 35 C8 28 12 26 16 26 C20 26 24 28 24 35 Z"},
          {skin, "O 16 19.5 5.5"},
          {slate, "M29 17 L40 17 M29 25 L40 25 M29 33 L36 33", 3}}},
        {"barn",
         {{red, barn}, {cream, "R 16 25 16 18 0"}, {red, "M17 26 L31 42 M31 26 L17 42", 2.4}, {cream, "O 24 15 4"}}},
        {"ranch",
         {{turf, "O 37 17 9"},
          {leather, "M37 24 L37 40", 4},
          {red, "M1 22 L14 8 L27 22 L25 22 L25 38 L3 38 L3 22 Z"},
          {cream, "R 10 25 8 13 0"},
          {cream, "M2 44 L46 44 M2 37 L46 37 M6 33 L6 47 M24 33 L24 47 M42 33 L42 47", 3}}},
        {"stadium",
         {{silver, "M2 20 C10 8 38 8 46 20 L42 40 L6 40 Z"},
          {turf, "M8 27 C14 21 34 21 40 27 C36 36 12 36 8 27 Z"},
          {cream, "M14 27.5 C18 24.5 30 24.5 34 27.5 C30 32 18 32 14 27.5 Z", 1.6},
          {red, "M9 12 L9 2 L17 5 L9 8 M39 12 L39 2 L47 5 L39 8", 1.8}}},
        {"mating",
         {{rgb(0x9a5a2c),
           "M18 10 L20 15 C24 18 27 25 27 44 L11 44 C13 39 14 37 13.5 34 C9 37 4 37 2.5 34 C2 30 6 25 9 20 C11 16 14 "
           "14 16 14 Z"},
          {rgb(0xd9a066),
           "M30 10 L28 15 C24 18 21 25 21 44 L37 44 C35 39 34 37 34.5 34 C39 37 44 37 45.5 34 C46 30 42 25 39 20 C37 "
           "16 34 14 32 14 Z"},
          {rgb(0xf0374a), "M24 14 C16 9 17 2 21 2 C23 2 24 4 24 5 C24 4 25 2 27 2 C31 2 32 9 24 14 Z"}}},
        {"family tree",
         {{cream, "M10 24 L22 24 M34 11 L22 11 L22 37 L34 37", 3.4},
          {gold, "O 9 24 7.5"},
          {sky, "O 37 11 8.5"},
          {rgb(0xffa6c6), "O 37 37 8.5"}}},
        {"drop",
         {{rgb(0xff5a5a), "M24 3 C29 13 39 21 39 31 C39 40 32 45 24 45 C16 45 9 40 9 31 C9 21 19 13 24 3 Z"},
          {white.with(0.8), "M15.5 30 C15.5 35 18 38 22 39", 2.6}}},
        {"buy horse",
         {{rgb(0x9a5a2c), horseHead},
          {rgb(0x3a2418), horseMane},
          {ink, "O 21.5 18.5 1.5"},
          {gold, "O 12 12 10"},
          {rgb(0xb8741a), "M9 8 C6.5 12 7.5 17 12 17 C16.5 17 17.5 12 15 8", 2.4}}},
        {"horse king",
         {{rgb(0x9a5a2c), horseHead},
          {rgb(0x3a2418), horseMane},
          {ink, "O 21.5 18.5 1.5"},
          {gold, "M13 1 L20 6 L26 0 L31 6 L39 2 L36 13 L15 12 Z"}}},
        {"horse list",
         {{cream, "R 2 4 26 40 3"},
          {turf, "M8 13 L18 13 M8 22 L15 22 M8 31 L14 31", 3.4},
          {rgb(0x9a5a2c),
           "M37 11 L38.5 15.5 C43 19 46 27 46 46 L28 46 C30 42 31 39 30.5 36 C26 39 19 39 18 35.5 C18 31 23 26 25.5 "
           "21.5 C28 17.5 31 15.5 34 15 Z"}}},
        {"horse change",
         {{rgb(0x9a5a2c), horseHead},
          {rgb(0x3a2418), horseMane},
          {ink, "O 21.5 18.5 1.5"},
          {gold, "M3 9 L14 9 L14 3 L24 12 L14 21 L14 15 L3 15 Z"}}},
        {"retire",
         {{rgb(0x7fd089), "M1 44 C8 36 40 36 47 44 Z"},
          {rgb(0xa8632e),
           "M36 6 L37 10 C40 14 41 20 40 26 L40 42 L36 42 L35 32 L19 32 L17 42 L13 42 L13 28 C9 26 8 22 9 18 L5 32 L3 "
           "31 L7 16 C12 14 22 16 28 15 C30 12 31 10 33 10 Z"},
          {cream, "M2 38 L46 38", 2.4}}},
        {"to farm",
         {{rgb(0x9a5a2c),
           "M20 10 L22 15 C27 18 31 26 31 45 L13 45 C15 40 16 38 15 35 C11 38 5 38 3.5 34.5 C3 30 7 26 9.5 21 C12 16 "
           "15 14.5 18 14 Z"},
          {rgb(0xf0374a), "M35 26 C22 17 24 6 30 6 C33 6 35 9 35 10.5 C35 9 37 6 40 6 C46 6 48 17 35 26 Z"}}},
        {"mix",
         {{rgb(0x9a5a2c), "M4 4 L16 4 L24 16 L32 4 L44 4 L30 24 L30 40 L18 40 L18 24 Z"},
          {gold, "M24 46 L13 35 L35 35 Z"}}},
        {"health",
         {{white, "R 4 9 40 34 5"}, {red, "M24 16 L24 36 M14 26 L34 26", 8}, {slate, "M17 9 L17 4 L31 4 L31 9", 3}}},
        {"whip",
         {{cream, "M8 41 C1 37 0 46 5 47 C9 48 10 44 8 41", 0.9},
          {cream, "M15 31 C20 23 27 15 36 10.8", 1.2},
          {lighter(leather, 0.2), "M35 10 L44.5 3.5 L47 9.5 L35.8 11.8 Z"},
          {leather, "M9 40 L15.5 30", 3.8},
          {gold, "M14.2 28.2 L17.7 30.5 M10 35.5 L12.7 37.3 M12 32.3 L14.7 34.1", 0.9},
          {gold, "O 8.3 41 2.5"}}},
        {"crossed",
         {{leather, "M7 42 L38 10 M41 42 L10 10", 4.4},
          {gold, "M7 42 L14 35 M41 42 L34 35", 6},
          {red, "M38 10 L45 2 L45 11 Z M10 10 L3 2 L3 11 Z"}}},
        {"crossed clock",
         {{leather, "M5 42 L30 12 M35 42 L8 10", 4},
          {gold, "M5 42 L11 35", 5.5},
          {cream, "O 34 31 12"},
          {gold, "O 34 31 12", 2.6},
          {ink, "M34 24 L34 31 L39 34", 2.6}}},
        {"crossed cancel",
         {{leather, "M7 42 L38 10 M41 42 L10 10", 4.4},
          {rgb(0xff5a4d), "O 24 25 18", 4.5},
          {rgb(0xff5a4d), "M11.5 12.5 L36.5 37.5", 4.5}}},
        {"style",
         {{gold, "O 15 24 14"}, {ink, "M20 16 L6 24 L20 32 Z"}, {white, "O 35 24 3.4"}, {white, "O 44 24 3.4"}}},
        {"training",
         {{slate, "O 24 27 18"},
          {cream, "O 24 27 14"},
          {slate, "R 20 2 8 8 1"},
          {red, "M24 27 L32 18", 3.4},
          {turf, "M24 13 C33 13 38 20 38 27 L24 27 Z"},
          {ink, "O 24 27 2.6"}}},
        {"saddle",
         {{leather,
           "M4 12 C10 18 34 18 42 7 C46 10 45 16 41 20 C40 30 36 36 28 37 C20 38 12 32 10 24 C6 22 3 17 4 12 Z"},
          {gold, "M25 36 L25 41", 3},
          {silver, "M20 46 L30 46 L28 40 L22 40 Z", 2.6},
          {rgb(0xb9743d), "M12 21 C20 24 33 23 40 17", 2.4}}},
        {"bridle",
         {{leather, "M9 8 L38 8 M12 8 L17 38 M36 8 L31 38 M15 25 L33 25 M17 38 L31 38", 4},
          {silver, "O 15 25 4 O 33 25 4"},
          {gold, "O 24 8 3"}}},
        {"blinkers",
         {{red, "M10 8 C20 2 28 2 38 8 L41 30 C36 42 30 45 24 45 C18 45 12 42 7 30 Z"},
          {ink, "O 16 22 5 O 32 22 5"},
          {cream, "M9 21 C10 14 20 14 21 22 M39 21 C38 14 28 14 27 22", 3.4}}},

        // Food and training
        {"ginseng",
         {{rgb(0xe8c48a),
           "M18 12 C28 10 32 16 30 24 C30 32 36 36 42 44 C34 42 28 38 25 34 C22 40 14 42 8 46 C10 38 15 32 15 24 C14 "
           "18 14 14 18 12 Z"},
          {turf, "M22 13 C16 8 18 3 22 2 C25 4 25 9 22 13 Z M23 13 C25 6 32 4 36 7 C34 12 28 14 23 13 Z"},
          {leather, "M18 20 L25 21 M17 27 L24 27", 1.6}}},
        {"beer",
         {{gold, "M33 18 L42 18 L42 35 L33 35", 4.6},
          {rgb(0xf0a020), "R 7 12 27 33 3"},
          {white, "M5 16 C2 8 9 5 13 7 C16 1 26 1 28 7 C34 4 39 9 36 15 C33 19 30 16 27 17 L26 24 L21 17 L8 18 Z"},
          {white.with(0.6), "M14 24 L14 39 M21 27 L21 39", 2.6}}},
        {"mint",
         {{rgb(0x52c47a), "M24 45 C8 38 6 18 24 3 C42 18 40 38 24 45 Z"},
          {rgb(0xd8f5d8), "M24 10 L24 46 M24 20 L15 15 M24 28 L13 23 M24 20 L33 15 M24 28 L35 23", 2}}},
        {"carrot",
         {{turf, carrotLeaves}, {orange, carrot}, {rgb(0xb95310), "M25 17 L30 21 M17 25 L22 28 M12 33 L15 36", 2}}},
        {"big carrot", {{turf, carrotLeaves}, {orange, carrot}, {white, "TXL", 21}}},
        {"grass",
         {{rgb(0x58b84c),
           "M6 45 C7 30 4 20 1 14 C10 20 14 32 13 45 Z M14 45 C16 26 14 12 11 3 C22 14 23 32 21 45 Z M22 45 C23 28 28 "
           "12 36 5 C33 18 31 32 29 45 Z M30 45 C31 34 37 24 46 18 C41 28 39 38 38 45 Z"},
          {leather, "M2 45 L46 45", 3}}},
        {"wheat",
         {{gold, "M24 46 L24 14", 2.6},
          {gold,
           "M24 13 C18 9 20 3 24 1 C28 3 30 9 24 13 Z M23 22 C14 21 12 14 13 10 C20 10 24 15 23 22 Z M25 22 C34 21 36 "
           "14 35 10 C28 10 24 15 25 22 Z M23 32 C14 31 12 24 13 20 C20 20 24 25 23 32 Z M25 32 C34 31 36 24 35 20 C28 "
           "20 24 25 25 32 Z"}}},
        {"oatwheat",
         {{leather, "M7 20 C4 30 6 45 12 45 L36 45 C42 45 44 30 41 20 Z"},
          {cream, "M7 20 C14 8 34 8 41 20 C34 25 14 25 7 20 Z"},
          {gold, "M17 19 L20 14 M24 20 L24 12 M31 19 L28 14", 3},
          {gold, "O 24 34 6"}}},
        {"honey",
         {{gold, "M9 15 L39 15 C45 22 45 38 38 45 L10 45 C3 38 3 22 9 15 Z"},
          {leather, "R 8 6 32 9 3"},
          {cream, "R 11 23 26 14 2"},
          {orange, "M19 26 L24 24 L29 26 L29 32 L24 35 L19 32 Z"}}},
        {"stout",
         {{slate, "M33 18 L42 18 L42 35 L33 35", 4.6},
          {rgb(0x3a2016), "R 7 12 27 33 3"},
          {rgb(0xf0dcb8), "R 5 6 31 11 5"},
          {white.with(0.3), "M14 24 L14 39 M21 24 L21 39", 2.6}}},
        {"corn flakes",
         {{red, "M9 8 L35 4 L39 8 L39 42 L35 45 L9 45 Z"},
          {gold, "O 22 23 8"},
          {white, "M12 36 L32 36", 4},
          {turf, "M16 28 C20 20 24 20 28 28 Z"}}},
        {"vitamin",
         {{white, "M6 30 L23 13 C28 8 35 8 38 12 C41 16 40 21 36 25 L19 42 C14 46 8 46 5 42 C2 38 2 34 6 30 Z"},
          {red, "M14.5 21.5 L23 13 C28 8 35 8 38 12 C41 16 40 21 36 25 L27.5 33.5 Z"},
          {white.with(0.7), "M27 14 C30 12 33 12 35 14", 2.4}}},
        {"400", {{white, "T400", 20}}},
        {"1200", {{white, "T1200", 20}}},
        {"forward", {{gold, "M4 10 L22 24 L4 38 Z M24 10 L44 24 L24 38 Z"}}},
        {"ease", {{sky, "M44 10 L26 24 L44 38 Z M24 10 L4 24 L24 38 Z"}}},
        {"gate",
         {{turf, "M3 8 L45 8", 6},
          {white, "M6 8 L6 44 M24 8 L24 44 M42 8 L42 44", 4},
          {red, "M9 20 L21 24 L21 34 L9 30 Z M27 24 L39 20 L39 30 L27 34 Z"}}},

        // Weather
        {"sun",
         {{rgb(0xffc42e),
           "M24 1 L28 10 L36 4 L36 14 L46 13 L40 21 L47 27 L37.5 29 L40 39 L31 35 L27 45 L21 37 L13 43 L13 33 L3 34 "
           "L8.5 25 L1 18 L11 17 L9 7 L18 11 Z"},
          {rgb(0xffe07a), "O 24 23 10"}}},
        {"cloud",
         {{rgb(0xffc42e), "O 32 16 10"},
          {white, "M12 39 C2 39 2 27 11 26 C11 15 26 13 29 23 C38 19 45 27 42 33 C41 37 38 39 34 39 Z"}}},
        {"rain",
         {{rgb(0x8ecbff), "M13 34 L10 44 M23 34 L20 44 M33 34 L30 44", 3.6},
          {silver, "M12 31 C2 31 2 19 11 18 C11 7 26 5 29 15 C38 11 45 19 42 25 C41 29 38 31 34 31 Z"}}},
        {"downpour",
         {{rgb(0x5aaeff), "M10 32 L5 46 M18 32 L13 46 M26 32 L21 46 M34 32 L29 46 M42 30 L37 44", 3.2},
          {rgb(0x7d8794), "M12 29 C2 29 2 17 11 16 C11 5 26 3 29 13 C38 9 45 17 42 23 C41 27 38 29 34 29 Z"}}},
    };
    return all;
}

// Sets the current shape and paints nothing, so the passes in icon() can use one layer first for a
// contour and later for its colour.
void shape(Canvas& canvas, const Layer& layer) {
    // T is free to serve as the mark for text because it is not among the letters that
    // Canvas::path() takes. An empty path is read without harm here, as its first character is the
    // closing zero.
    if (layer.path[0] == 'T') {
        // Skips the mark, so "T400" writes 400. The box is the whole field: the text is centred in
        // it, and squeezed if it is wider than 48.
        canvas.textIn(layer.path + 1, 0, 0, 48, 48, layer.line);
    } else {
        // Replaces the shape of the layer before, so layers do not run together into one path.
        canvas.path(layer.path);
    }
}

}  // namespace

// Centres the picture on x, y. The size is that of the field and not a hard limit, since nothing
// is clipped: a horse's neck ends at y 46, its contour at 47.7 and its shadow at 49.7. The
// canvas's current shape is lost, so build the next one after this call.
void icon(Canvas& canvas, std::string_view name, double x, double y, double size) {
    // The match is exact, spaces and small letters included, as in "zoom in".
    auto found = icons().find(name);
    // Thrown before anything is drawn or the pen is changed, so a caller that catches it still has
    // its picture and its current shape.
    if (found == icons().end()) throw std::runtime_error("no icon " + std::string(name));
    // Full width of the dark stroke, in field units. It is centred on the outline, so half of it,
    // 1.7, stays visible outside once the colour is laid over the inner half.
    constexpr double contour = 3.4;
    // Text has a `line` too, but there it is a height. Without the second test "T400" with 20
    // would be drawn as letters with an outline 20 thick.
    auto stroked = [](const Layer& layer) { return layer.line > 0 && layer.path[0] != 'T'; };
    // Moves the origin to the top left corner of the field and scales to it. For x 100, y 60 and
    // size 96 the field runs from 52, 12 to 148, 108, at 2 design units for one field unit.
    canvas.at(x - size / 2, y - size / 2, size / 48, size / 48, 0, [&] {
        // Outlines all layers in one colour, without filling them. Used twice below, first for the
        // shadow and then for the contour.
        auto edge = [&](Colour colour, double thickness) {
            for (const Layer& layer : found->second) {
                shape(canvas, layer);
                // A stroked layer is already `line` thick, so the edge has to be added to that. A
                // stroke of 8 gets 11.4 of ink, and the 8 of colour painted later leaves 1.7 on
                // either side, just as much as a filled layer shows.
                canvas.line(colour, thickness + (stroked(layer) ? layer.line : 0));
            }
        };
        // The edges overlap one another, so they are drawn solid in a layer of their own and faded
        // once; fading them singly would leave darker patches where they cross. The shift, to the
        // right and down, fits light from the top left. Being 2 down, the shadow starts 0.3 below
        // a level bottom edge, under the contour that reaches 1.7, so no gap shows.
        canvas.at(0.6, 2, 1, 1, 0, [&] { canvas.layer(0.35, [&] { edge(ink, contour); }); });
        // Has to be finished for all layers before the first colour goes on. Drawn layer by layer
        // along with the colours, it would put heavy dark lines across the inside of the picture.
        edge(ink, contour);
        for (const Layer& layer : found->second) {
            // Built again because the edge pass left the last layer's shape as the current one.
            shape(canvas, layer);
            if (stroked(layer)) {
                // Flat colour, with no gradient and no thin outline; the contour below already
                // frames it.
                canvas.line(layer.colour, layer.line);
            } else {
                // Lighter at the top and darker at the bottom, in keeping with the light. White
                // cannot get any lighter, so a white layer runs from pure white to a light grey of
                // 0.86.
                canvas.fill(lighter(layer.colour, 0.22), darker(layer.colour, 0.14));
                // Sets layers apart where the contour is covered, such as a door on a wall. Its
                // strength follows the layer's own alpha: a facet at 0.65 gets 0.7 x 0.65 = 0.455,
                // so a faint layer does not end up with a hard edge.
                canvas.line(darker(layer.colour, 0.55).with(0.7 * layer.colour.alpha), 0.8);
            }
        }
    });
    // cairo's save and restore do not cover the path, so the last layer's shape would still be
    // current here, and a later fill or line by the caller would paint it again.
    cairo_new_path(canvas.pen);
}

}  // namespace art
