#pragma once

namespace robot {
void ride();  // the race that waits at its gate, with the arrow keys, until its finish is shown again
}
