// The player's club, or the clubs to choose from: "UserGroup".
#pragma once

#include <memory>

#include "frame/dates.h"

class SceneScript;

namespace UserGroupF {

inline PubF::DateTime gGroup_UpdateTime{};  // what is held of it is fresh until then
void openClub();
void forgetClub();  // at login and logout: the next visit asks the server

std::unique_ptr<SceneScript> makeScene();

}  // namespace UserGroupF

namespace NetProcessF {

void addClubRequests();
void addClubBoardRequests();
void addClubChampionshipRequests();

}  // namespace NetProcessF
