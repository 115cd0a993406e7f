// The advertising service: a banner at the foot of the screen, and films that earn a reward. A phone build puts a real
// kit behind this header. This stand-in shows the pictures "advert_banner" and "advert_film" for every unit id that is
// not empty.
#pragma once

#include <string>

namespace platform::adverts {

enum class Event { bannerReceived, videoReceived, videoFailed, rewardEarned, dismissed };
inline void (*listener)(Event event) = nullptr;  // called on the main thread

void createBanner(const std::string& unit);  // replaces an earlier banner
void showBanner(bool shown);

void loadVideo(const std::string& unit);
bool videoReady();
void showVideo();  // a loaded video can be shown once

// For the frame loop. While a film plays, the game neither runs nor sees a touch.
bool playing();
void play(float milliseconds);
void drawBanner();
void stop();

}  // namespace platform::adverts
