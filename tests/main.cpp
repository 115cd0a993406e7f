// The main() of every test program. Each test expects a game that has just started, so a second test in the same
// process could fail without a fault in the game.
#include <gtest/gtest.h>

#include <cstdio>
#include <cstdlib>

namespace {

struct OneAtATime : testing::EmptyTestEventListener {
    void OnTestProgramStart(const testing::UnitTest& tests) override {
        if (tests.test_to_run_count() <= 1) return;
        std::fprintf(stderr,
                     "Each test needs a process of its own, and these are %d.\n"
                     "  ctest --test-dir build -R PATTERN   runs many\n"
                     "  --gtest_filter=Suite.Name           runs one here\n"
                     "  --gtest_list_tests                  tells their names\n",
                     tests.test_to_run_count());
        std::exit(2);
    }
};

}  // namespace

int main(int count, char** words) {
    testing::InitGoogleTest(&count, words);
    testing::UnitTest::GetInstance()->listeners().Append(new OneAtATime);
    return RUN_ALL_TESTS();
}
