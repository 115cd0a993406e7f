// Rides like a player who has read the lessons: by the gauges over the race, and with the arrow keys.
#pragma once

namespace robot {
bool inRace();
void ride();  // from the gate until the finish is shown again, or a message comes up; closes the lessons on the way
}  // namespace robot
