// Replies in which every field holds its own number, so that a value shows from which field it was read.
#pragma once

#include <gtest/gtest.h>

#include "frame/text_helpers.h"

inline std::string numbered(int first, int last) {
    std::string fields;
    for (int number = first; number <= last; ++number) fields += PubF::fieldList(number);
    return fields;
}

// Whether the values are this number and the ones after it.
template <class... Values>
testing::AssertionResult countFrom(int number, const Values&... values) {
    using PubF::CStr;
    for (const std::string& value : {std::string(CStr(values))...}) {
        if (value != PubF::CStr(number)) return testing::AssertionFailure() << value << " in place of " << number;
        ++number;
    }
    return testing::AssertionSuccess();
}
