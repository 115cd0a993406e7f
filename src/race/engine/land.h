// The three courses, as calendar, levels and servers number them.
#pragma once

enum Land { kShaTinTurf = 1, kHappyValley, kShaTinDirt };
