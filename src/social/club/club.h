// The player's club, or the clubs to choose from: "UserGroup".
#pragma once

#include "frame/dates.h"

namespace UserGroupF {

inline PubF::DateTime gGroup_UpdateTime{};  // what is held of it is fresh until then
void openClub();

}  // namespace UserGroupF
