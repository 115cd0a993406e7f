// Small pictures of racing silks, for race cards and for the lists of friends and members: the cloth model wears a
// livery and has its picture taken. Each costs a render and a read-back, so they are made when a list changes.
#pragma once

#include <array>
#include <functional>
#include <vector>

#include "frame/compositing.h"
#include "platform/scene.h"

namespace PubF {

// Reads the twelve numbers that describe a shirt in lists and records: body, sleeves and cap, each a style and three
// colours.
ShirtDesign shirtDesign(const std::array<int, 12>& numbers);
ShirtDesign playersShirt();

// The cloth model with a camera in front of it. They are part of the current scene for as long as this object exists.
class SilksStudio {
  public:
    explicit SilksStudio(int pixels = 128);  // width and height of its pictures
    ~SilksStudio();
    SilksStudio(const SilksStudio&) = delete;
    SilksStudio& operator=(const SilksStudio&) = delete;

    platform::Texture picture(const platform::Texture& livery);  // transparent around the silks

    // For silks that turn on the screen: view() shows them as they are in each frame.
    void wear(const platform::Texture& livery) { cloth.setPicture(0, livery); }
    void turn(float degrees);
    const platform::Texture& view() const { return RSShirt; }

  private:
    platform::Object studio, camera, cloth;
    platform::Texture RSShirt;
};

// A picture for each row of a list, by row number; entry 0 is empty.
//
//     TexFriendShirt = PubF::PrepareShirtTexture(gFriends.rows(), shirtOf);
std::vector<platform::Texture> PrepareShirtTexture(int rows, const std::function<ShirtDesign(int row)>& designOf);

}  // namespace PubF

namespace MainScrF {
inline bool gInitTrainingShirt = false;  // false: the player's shirt has changed, and the rider needs a new one
}
