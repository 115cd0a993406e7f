// The largest and smallest numbers in texts from outside. An overflow would be reported by the sanitizers.
#include <gtest/gtest.h>

#include "frame/constants.h"
#include "frame/scramble.h"
#include "frame/utf8_hex.h"

TEST(Extremes, DoNotOverflowACountOrAChecksum) {
    for (const std::string number : {"9e99", "-9e99"}) {
        EXPECT_EQ(PubF::gUTF8ToStr(number + " 41" + PubF::gUTF8), number == "9e99" ? std::string("A\0\0\0", 4) : "");
        EXPECT_EQ(PubF::DecodeStr("M a01" + number + std::to_string(number.size()) + "01"), "");
    }
}
