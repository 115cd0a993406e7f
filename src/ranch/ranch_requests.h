// Fetching the ranch, and what becomes of its selected horse: C01, C02, B03, B04, B08, B09 and B13.
#pragma once

#include <cstdint>
#include <string>

#include "frame/table.h"

namespace RanchF {

inline bool moveInDoubt = false;       // in the tutorial: the last horse may or may not have reached the stable
inline constexpr int firstStable = 3;  // horses with which a new player starts
void endMovingLesson();

// What the requests take from the screen, and what their replies close.
enum Screen { listScreen = 0, transferScreen = 2, nameScreen = 4 };
inline int gRanchScreen = listScreen;
inline bool gRanchCombineMode = false;

inline constexpr int mostMixed = 5;
inline std::string gTransferToUserID;
inline std::string gInputHorseName;
inline Slots<std::int64_t, mostMixed + 1> gRanchCombineURRNo;  // the horses to mix in, from 1

}  // namespace RanchF

namespace NetProcessF {

void addRanchRequests();

}  // namespace NetProcessF
