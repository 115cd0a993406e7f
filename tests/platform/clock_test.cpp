/*
 * Checks that now() runs on evenly while the device's local time shifts, which a change of TZ
 * brings about.
 */
#include "platform/clock.h"

#include <gtest/gtest.h>

#include <cstdlib>

using namespace std::chrono_literals;

namespace platform {

static void liveIn(const char* zone) {
    setenv("TZ", zone, 1);
}

TEST(Clock, DoesNotJumpWhenTheDevicesClockIsSet) {
    liveIn("GMT0");
    const LocalTime before = now();
    EXPECT_LT(abs(before - machineTime()), 1s);
    // In TZ the sign counts westwards, so BST-1 is an hour ahead of GMT0.
    liveIn("BST-1");
    EXPECT_LT(now() - before, 10s);
    EXPECT_LT(abs(deviceClockAt(now()) - before - 1h), 10s);
}

}  // namespace platform
