/*
 * Opening the bag only tells the player it is not open yet.
 */
#include "training/bag.h"

#include "frame/loading_box.h"

namespace ItemListF {

void Start_ItemList() {
    LoadingBoxF::tellNotOpenYet();
}

void Draw_ItemList(float) {}

}  // namespace ItemListF
