#include "breeding/pedigree.h"

#include "frame/loading_box.h"

namespace BreedInfoF {

void Start_BreedInfo(int, std::int64_t, const std::string&, std::int64_t, const std::string&) {
    LoadingBoxF::tellNotOpenYet();
}

void Draw_BreedInfo(float) {}

}  // namespace BreedInfoF
