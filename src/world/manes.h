// The mane and tail that go with a coat.
#pragma once

namespace PubF {

// Coats that no case names get the black mane. `pale` changes only five coats: 4, 10 and 24 go
// from chestnut to flaxen, 8 and 12 from black to grey.
constexpr int maneFor(int coat, bool pale = false) {
    enum { black = 1, brown, chestnut, grey, flaxen };
    switch (coat) {
        case 4:
        case 10:
        case 24:
            return pale ? flaxen : chestnut;
        case 5:
        case 17:
            return brown;
        case 8:
        case 12:
            return pale ? grey : black;
        case 9:
        case 23:
            return grey;
        case 13:
        case 18:
        case 22:
            return flaxen;
        default:
            return black;
    }
}

}  // namespace PubF
