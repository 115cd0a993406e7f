#pragma once

#include "horse/clay.h"

namespace art::horse {

Clay sculptBody();

}  // namespace art::horse
