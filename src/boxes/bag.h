// The bag: the player's food and parts. A pop-up.
#pragma once

namespace ItemListF {

inline bool gShowItemList = false;
inline bool gCloseItemList = false;

void Start_ItemList();
void Draw_ItemList(float lTimeElapsed);

}  // namespace ItemListF
