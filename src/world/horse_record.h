// A horse as the servers describe it: 113 fields, one record after another in a reply.
#pragma once

#include "frame/text_helpers.h"

namespace NetProcessF {

inline constexpr int horseRecordLength = 113;

// Reads the record that begins at field `lNo` and returns where the next one begins. It becomes a new row, which is
// selected and has its skin painted, or it takes the place of row `lArrayID`.
int ChangeHorseInfo(const PubF::Fields& fields, int lNo, bool lAdd, int lArrayID = 0);

}  // namespace NetProcessF
