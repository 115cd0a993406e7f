// The chat rooms: a pop-up over any screen. If the game does not have the list of rooms yet, it is fetched first.
#pragma once

namespace ChatF {

inline bool gShowChat = false;
inline bool gCloseChat = false;

void Start_Chat();
void Draw_Chat(float lTimeElapsed);
void forgetChat();  // at a logout

}  // namespace ChatF
