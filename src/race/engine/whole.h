// Cuts a float to a whole number, toward zero, and keeps it in the range of an int: replay texts and updates may hold
// any number.
#pragma once

constexpr int whole(float value) {
    if (value >= 2147483648.0f) return 2147483647;
    if (value > -2147483648.0f) return static_cast<int>(value);
    return value <= -2147483648.0f ? -2147483647 - 1 : 0;
}
constexpr int wholeBelow(float value) {  // the largest whole number that is not above the value
    const int cut = whole(value);
    return cut > value && cut > -2147483647 - 1 ? cut - 1 : cut;
}
