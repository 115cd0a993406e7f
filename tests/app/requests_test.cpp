// The game and the practice servers know the same requests.
#include "net/requests.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "app/game.h"
#include "family.h"

namespace {

TEST(Requests, EachHasABuilderAParserAndAPracticeAnswer) {
    game::steps();  // which fill the table of requests
    const std::vector<std::string_view> codes = NetProcessF::wireCodes();
    for (const std::string_view code : codes) {
        const NetProcessF::Request* request = NetProcessF::requestSentAs(code);
        EXPECT_TRUE(request) << code << " has no builder";
        const bool tellsNothing = code == "F04";  // but whether it failed
        EXPECT_TRUE(!request || request->done || tellsNothing) << code << " has no parser";
        EXPECT_TRUE(practice::rowOf(code)) << code << " has no answer";
    }
    for (const practice::Family* family : practice::families())
        for (const practice::Row& row : family->rows)
            EXPECT_EQ(std::ranges::count(codes, row.code), 1) << row.code << " is answered but never asked";
}

}  // namespace
