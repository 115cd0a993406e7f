// The scene "UserGroup": the player's club, or the clubs that he can join.
#pragma once

#include <memory>

#include "frame/dates.h"

class SceneScript;

namespace UserGroupF {

inline PubF::DateTime gGroup_UpdateTime{};  // until then, the club's record need not be fetched again
void openClub();
void forgetClub();  // at login and logout: the next visit asks the server

std::unique_ptr<SceneScript> makeScene();

}  // namespace UserGroupF

namespace NetProcessF {

void addClubRequests();
void addClubBoardRequests();
void addClubChampionshipRequests();

}  // namespace NetProcessF
