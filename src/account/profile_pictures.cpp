/*
 * Returns the default photo whatever id is passed, with nothing to prepare.
 */
#include "account/profile_pictures.h"

#include "frame/textures.h"

namespace FacebookF {

platform::Texture getFacebookPic(const std::string&) {
    return PubF::TexFB_Photo;
}

void PrepareFacebookPhoto() {}

}  // namespace FacebookF
