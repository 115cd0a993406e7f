// The chat rooms, a pop-up over any screen. Opening it fetches the rooms first when none are known.
#pragma once

namespace ChatF {

inline bool gShowChat = false;
inline bool gCloseChat = false;

void Start_Chat();
void Draw_Chat(float lTimeElapsed);
void forgetChat();  // at a logout

}  // namespace ChatF
