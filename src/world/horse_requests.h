// The stable page by page (H01), a horse retires (H03), what its owner says about it (H06).
#pragma once

#include <string>

namespace MainScrF {
inline std::string gHorseComment;  // the new one, for the selected horse
}

namespace NetProcessF {
void addHorseRequests();
}
