// The advertising service: a banner at the foot of the screen, and films that earn a reward. A phone build puts a real
// kit behind this header. The stand-in shows the pictures "advert_banner" and "advert_film" for any unit id but none.
#pragma once

#include <string>

namespace platform::adverts {

enum class Event { bannerReceived, videoReceived, videoFailed, rewardEarned, dismissed };
inline void (*listener)(Event event) = nullptr;  // called on the main thread

void createBanner(const std::string& unit);  // in place of the one before
void showBanner(bool shown);

void loadVideo(const std::string& unit);
bool videoReady();
void showVideo();  // uses up the one that was loaded

// For the frame loop. While a film plays, the game neither runs nor sees a touch.
bool playing();
void play(float milliseconds);
void drawBanner();
void stop();

}  // namespace platform::adverts
