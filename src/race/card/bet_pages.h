// The bet view of the race card: the columns of its four pages, the panel beside them, and the custom box.
#pragma once

#include <array>
#include <vector>

#include "frame/button.h"
#include "frame/column_table.h"
#include "race/card/bets.h"

namespace RaceCardF {

// Shows the player's stakes and takes his taps, while the inherited BetSlip keeps the open page,
// the banker and the ticked runners and does the staking. Helpers here read that inherited state
// directly, so a change of page or banker in BetSlip, such as the one made when a stake is taken
// back, also changes what they return. The pictures are loaded by the member initialisers, before
// the constructor's body runs.
class BetPages : public BetSlip {
  public:
    BetPages();
    // This rules out moving too, because a declared copy constructor suppresses the implicit move
    // constructor. An object has to be built where it will stay.
    BetPages(const BetPages&) = delete;

    std::vector<TableColumn> columns(int page);
    void draw();  // draws what is not in the table; to be called after the table is drawn
    bool touch(const ControlF::Press& press);

    void Draw_MultiBet();
    void touchMultiBet(const ControlF::Press& press);

  private:
    using Texture = platform::Texture;
    static Texture load(std::string_view name) { return platform::Picture::load(name); }

    bool tierceOpen() const;
    bool pairPage() const { return lRaceCardBetPage == quinellaPage || lRaceCardBetPage == quinellaPlacePage; }
    // Meaningful only while pairPage() is true, since every page other than the Quinella page
    // yields quinellaPlace. Page and pool numbers differ by one (quinellaPage is 2, quinella is
    // 3), so a plain cast would pick the wrong pool.
    Pool pairPool() const { return lRaceCardBetPage == quinellaPage ? quinella : quinellaPlace; }
    void showButtons();

    void drawStake(const Cell& at, Selection on, int left);
    void drawBanker(const Cell& at);
    void drawPair(const Cell& at);
    void drawTiercePlace(const Cell& at, int finish);
    void drawHeadings();
    void drawTabs();
    void drawPanel();

    // Each pool has its colour.
    struct PoolPictures {
        // The members with empty braces can be left out when a pool's pictures are listed.
        Texture stake, all, banker{}, custom{}, number{}, customStake{};
    };
    Slots<PoolPictures, 5> pictures;
    Texture TexBE_bet_1_btn_1_dark = load("BE_bet_1_btn_1_dark"), TexBE_bet_2_btn_2_dark = load("BE_bet_2_btn_2_dark");
    Texture TexBE_bet_1_btn_1_f_dark = load("BE_bet_1_btn_1_f_dark");
    Texture TexBE_bet_2_btn_1_dark = load("BE_bet_2_btn_1_dark"),
            TexBE_bet_2_btn_1_light = load("BE_bet_2_btn_1_light");
    Texture TexBE_bet_bar_4 = load("BE_bet_bar_4"), TexBE_bet_bar_4_dark = load("BE_bet_bar_4_dark");
    Texture TexBE_bet_bar_4_tick = load("BE_bet_bar_4_tick");
    std::array<Texture, 4> tabs{load("BE_bet_btn_1"), load("BE_bet_btn_2"), load("BE_bet_btn_3"), load("BE_bet_btn_4")};
    Texture TexBE_bet_btn_dark = load("BE_bet_btn_dark"), TexBE_bet_btn_light = load("BE_bet_btn_light");
    Texture TexMA_memu_table_btn_light = load("MA_memu_table_btn_light");
    Texture TexBE_bet_1_confirm_btn = load("BE_bet_1_confirm_btn"), TexBE_bet_1_btn = load("BE_bet_1_btn");
    Texture TexBE_bet_1_change_bet_btn = load("BE_bet_1_change_bet_btn"),
            TexBE_bet_btn_dark1 = load("BE_bet_btn_dark1");
    Texture TexBE_bet_jackpot = load("BE_bet_jackpot"), TexBE_bet_tierce = load("BE_bet_tierce");
    Texture TexRA_bar_top_bet_bar = load("RA_bar_top_bet_bar");
    Texture TexBX_Box4 = load("BX_Box4"), TexBE_btn_multiple_light = load("BE_btn_multiple_light");

    std::array<Button, 4> ButBetPage;
    Button ButConfirmBet, ButCancelBet, ButBetMix, ButBetUnit, ButWinFull, ButPlaceFull, ButQFull;
    // Indexed from 0, whereas runners are numbered from 1, so a runner's number cannot serve as
    // the index: the highest would fall outside the array.
    std::array<Button, RaceF::gNoofRacingHorse> ButMultiBetNo;
    Button ButMultiBet, ButMultiBetClose;

    float lHotBetShrinkInterval = 0;  // milliseconds; the favourites' odds blink
};

}  // namespace RaceCardF
