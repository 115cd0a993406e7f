/*
 * Fills the breed tables from a built-in list of sires. LoadBreedSeed copies row id - 1 of the
 * list into slot id of the tables, so a sire's number is its place in the list and slot 0 is left
 * alone. Line heads and match lists refer to sires by these numbers. Until LoadBreedSeed has run,
 * lookups by number find no sire.
 */
#include "world/breeding_lines.h"

namespace ComHorseF {
namespace {

struct Sire {
    const char* name;
    // The number of the line's first sire, which names itself here: Sovereign Quill is sixth in
    // the list and has 6, as do the three after it.
    int head;
    // The tilde on both sides of each number lets "~4~" be searched for without finding "~44~".
    const char* goodMatches;
};

// The order is part of the data. A row put in or moved renumbers the sires after it, and the heads
// and match lists would then point at the wrong ones. A missing row would leave a null name, which
// cannot be assigned to a string.
constexpr Sire sires[gNoofBreedSeed] = {
    {"Wendlecombe", 1, "~6~20~22~40~44~49~"},
    {"Pellbrook", 1, "~23~25~26~35~"},
    {"Ashdown Lantern", 1, "~36~"},
    {"Corvane", 1, "~39~"},
    {"Tarn Hollow", 1, "~9~25~32~47~51~"},
    {"Sovereign Quill", 6, "~2~10~17~31~36~46~48~"},
    {"Inkwell Prince", 6, "~3~19~28~36~"},
    {"Parchment Hill", 6, "~1~17~23~26~28~30~31~49~50~"},
    {"Royal Cursive", 6, "~17~18~24~36~"},
    {"Marchgale", 10, "~18~"},
    {"Stormvane", 10, "~7~17~24~37~45~"},
    {"Gale of Arden", 10, "~4~15~20~32~37~44~48~"},
    {"Windward Oath", 10, "~2~4~15~32~44~"},
    {"Quarterdeck", 10, "~4~17~31~51~"},
    {"Brindlemoor", 15, "~24~"},
    {"Heather Sentinel", 15, "~6~8~11~13~25~50~"},
    {"Moorland Reeve", 15, "~1~3~6~7~11~23~25~27~28~32~33~46~51~"},
    {"Azure Cadence", 18, "~6~8~14~23~25~28~30~32~33~41~50~"},
    {"Blue Metronome", 18, "~13~26~29~34~36~40~51~52~"},
    {"Tempo Real", 18, "~2~3~16~31~32~46~51~"},
    {"Cadenza Bay", 18, "~4~17~"},
    {"Slow Waltz", 18, "~5~13~23~27~29~44~49~"},
    {"Kestrel Crown", 23, "~1~5~17~18~20~21~43~49~50~"},
    {"Falconry", 23, "~2~7~15~"},
    {"Jess and Hood", 23, "~29~"},
    {"Highwing", 23, "~9~12~17~32~36~50~"},
    {"Old Ferryman", 27, "~6~10~16~20~21~24~34~43~47~49~51~"},
    {"River Toll", 27, "~11~13~16~26~37~"},
    {"Oarsong", 27, "~35~"},
    {"Ferrylight", 27, "~40~"},
    {"Castello Rosso", 31, "~5~7~28~"},
    {"Vino Scuro", 31, "~6~14~17~44~"},
    {"Porta Rossa", 31, "~9~12~15~27~29~30~50~"},
    {"Bricco Alto", 31, "~8~16~19~39~44~47~48~"},
    {"Silverthaw", 35, "~17~24~52~"},
    {"Meltwater King", 35, "~10~12~13~16~17~29~47~49~"},
    {"First Snowdrop", 35, "~5~13~21~"},
    {"Icefall Road", 35, "~3~7~15~16~17~26~30~33~34~45~46~"},
    {"Harbour Saint", 39, "~3~4~8~13~15~19~24~29~38~42~52~"},
    {"Lighthouse Vow", 39, "~5~12~13~24~33~"},
    {"Tidemark Boy", 39, "~1~46~"},
    {"Desert Almanac", 42, "~7~39~40~41~50~"},
    {"Sand Ledger", 42, "~3~10~14~22~"},
    {"Dune Scholar", 42, "~3~17~39~46~51~"},
    {"Oasis Clerk", 42, "~5~12~14~20~21~24~27~40~48~"},
    {"Tokonatsu", 46, "~3~32~"},
    {"Natsu no Kaze", 46, "~7~26~43~"},
    {"Hoshi Akari", 46, "~10~35~36~41~"},
    {"Yuki Daiko", 46, "~18~19~20~27~43~45~"},
    {"Pampas Regent", 50, "~4~20~27~37~48~"},
    {"Estancia Vieja", 50, "~2~13~14~24~26~42~45~"},
    {"Gaucho Moon", 50, "~1~28~"},
};

}  // namespace

void LoadBreedSeed() {
    for (int id = 1; id <= gNoofBreedSeed; ++id) {
        const Sire& sire = sires[id - 1];
        gBSD_ID[id] = id;
        gBSD_Name[id] = sire.name;
        gBSD_Blood_BSD_ID[id] = sire.head;
        gBSD_GoodMatch[id] = sire.goodMatches;
    }
}

}  // namespace ComHorseF
