// The race card "ZuvaRaceCard": the field of a level, a replay or a championship race, and the way to its start. Before
// this scene opens, its caller must set the kind of race (world/race_kind.h) and hand the race to the engine
// (levels/level_race.h).
#pragma once

#include <cstdint>
#include <memory>
#include <string>

#include "frame/build_config.h"
#include "frame/scenes.h"
#include "race/engine/race_state.h"

namespace ZuvaRaceCardF {

enum View { previewView = 0, tableView = 1 };
inline int gZuvaRaceCardInfo = tableView;
enum Panel { noPanel = 0, missionPanel = 1, raceDetailPanel = 2 };
inline int gZuvaRaceCardScreen = noPanel;
inline bool gBackScreen = false;  // the online race cannot be joined, or the player has given up: the card closes

inline std::string gZuvaRaceRndNo;         // the server's token of the race under way, sent back with its finish
inline Runners<bool> gReloadTextureHORNo;  // another horse has taken this number: the card paints it anew

// With a race's video id it makes the link to the film of that race. Empty: there are no films.
inline std::string gVideoPrefix = LangF::setting("race_video_prefix", "");

void seatRider(int horse, std::int64_t id, const std::string& name);
void unseatRider(int horse);  // its historic jockey rides again

void RaceStart();  // leaves the card for the race itself

std::unique_ptr<SceneScript> makeScene();

}  // namespace ZuvaRaceCardF
