// Makes the README's picture anew:
//     build/tests/test_robot --gtest_also_run_disabled_tests --gtest_filter='*Collage'
#include <vector>

#include "robot/contact_sheet.h"
#include "robot/play.h"

// The DISABLED_ prefix keeps an ordinary test run from replacing the picture in the source folder.
TEST(Readme, DISABLED_Collage) {
    // Each pair holds the options and the script of one view. Their order is their place on the
    // picture, row by row.
    const std::pair<const char*, const char*> views[] = {
        {"--race 1 1200 watch", "run 54100"},
        {"--practice settled", "run 1000"},
        {"--race 2 1200 easy", "run 58000"},
        {"--practice veteran --scene RaceCard --at '2026/05/01 19:00:02'", "tap @RA_btn_tv\nrun 1500"},
        {"--practice settled",
         "tap @MA_btn_room\ntap @RH_btn_buy_horse\ntap $BuyHorse_SelectBuy\ntap $BuyHorse_BuyTenHorse\nrun 8000"},
        {"--practice veteran --scene ZuvaMain", "tap @PT_btn_no\nrun 1000"},
    };
    std::vector<std::string> shots;
    for (const auto& [options, script] : views) {
        // The name uses the count before the new entry is added, so the files are numbered from 0
        // to 5.
        shots.push_back(BUILD_FOLDER "/screenshots/collage_" + std::to_string(shots.size()) + ".png");
        // A view that fails ends the test here, before the old picture is touched.
        ASSERT_TRUE(play(options, std::string(script) + "\nshot " + shots.back() + '\n'));
    }
    // Six views, three across, give two rows.
    leaveContactSheet(shots, 3, SOURCE_FOLDER "/docs/kestrova.jpg");
}
