#pragma once

#include "horse/skin.h"

namespace art::horse {

Paint coat(int number);  // 1 to 25

}  // namespace art::horse
