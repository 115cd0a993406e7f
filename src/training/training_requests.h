// Training and special training (H02, H05), a horse's items (I01, I02), and goods for diamonds (U06).
#pragma once

namespace NetProcessF {

void addTrainingRequests();

}  // namespace NetProcessF
