// How touches and keys reach a frame.
#include "platform/input.h"

#include <gtest/gtest.h>

namespace platform::input {
namespace {

TEST(Touch, AShortTapIsHeldForAFrameAndReleasedInTheNext) {
    press({30, 40});
    letGo();
    // Both events came before this frame, but only the press is taken now. The release waits for
    // the next one, so code that asks once a frame cannot miss the tap.
    beginFrame();
    EXPECT_TRUE(held());
    EXPECT_FALSE(released());
    EXPECT_EQ(touch()->phase, Touch::Phase::began);
    beginFrame();
    EXPECT_FALSE(held());
    EXPECT_TRUE(released());
    EXPECT_EQ(pointer(), (Point{30, 40}));
    EXPECT_EQ(touch()->phase, Touch::Phase::ended);
    beginFrame();
    EXPECT_FALSE(released());
    // The ended touch is seen for one frame and then there is none.
    EXPECT_FALSE(touch());
}

TEST(Touch, MovementIsPositiveUpwards) {
    press({100, 100});
    moveTo({100, 90});
    beginFrame();
    moveTo({103, 70});
    moveTo({104, 60});
    beginFrame();
    EXPECT_EQ(touch()->phase, Touch::Phase::moved);
    // Measured from the press, upwards as positive: 104 - 100 and 100 - 60. The ten pixels moved
    // before the first frame are not lost.
    EXPECT_EQ(touch()->movement, (Point{4, 40}));
    beginFrame();
    EXPECT_EQ(touch()->phase, Touch::Phase::resting);
}

TEST(Touch, ASwipeWithinAFrameIsSeenAsMovementBeforeItEnds) {
    press({100, 100});
    beginFrame();
    moveTo({100, 20});
    letGo();
    // The release has to wait a frame, or the swipe would end before its movement was seen.
    beginFrame();
    EXPECT_TRUE(held());
    EXPECT_EQ(pointer(), (Point{100, 20}));
    beginFrame();
    EXPECT_TRUE(released());
}

TEST(Touch, TwoTapsWithinAFrameAreTwo) {
    int taps = 0;
    for (int i = 0; i < 2; ++i) {
        press({1, 1});
        letGo();
    }
    // Each tap takes a frame to be held and another to be released, so four of the six are needed.
    for (int frame = 0; frame < 6; ++frame) {
        beginFrame();
        taps += released();
    }
    EXPECT_EQ(taps, 2);
}

TEST(Keys, BackIsSeenOnceAndForgetHidesTheFrame) {
    pressBack();
    setArrow(Arrow::left, true);
    setArrow(Arrow::left, false);
    press({5, 5});
    beginFrame();
    EXPECT_TRUE(backReleased());
    EXPECT_TRUE(arrowPressed(Arrow::left)) << "however short";
    EXPECT_FALSE(arrowHeld(Arrow::left));
    forget();
    EXPECT_FALSE(backReleased() || held() || arrowPressed(Arrow::left) || touch());
    beginFrame();
    // forget() blanks only the frame it is called in. The finger is still down and is seen again,
    // while the back key was a single event and is gone.
    EXPECT_TRUE(held());
    EXPECT_FALSE(backReleased());
}

}  // namespace
}  // namespace platform::input
