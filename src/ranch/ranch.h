// The ranch "Ranch": the horses that are not in the stable.
#pragma once

namespace RanchF {

void openRanch();

}  // namespace RanchF
