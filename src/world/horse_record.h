// A horse as the servers describe it: 113 fields, one record after another in a reply.
#pragma once

#include "frame/text_helpers.h"

namespace NetProcessF {

inline constexpr int horseRecordLength = 113;

// Reads the record that begins at field `lNo` and returns the field where the next record begins. With `lAdd`, the
// horse gets a new row, which is selected, and its skin is painted. Otherwise it replaces the horse in row `lArrayID`.
int ChangeHorseInfo(const PubF::Fields& fields, int lNo, bool lAdd, int lArrayID = 0);

}  // namespace NetProcessF
