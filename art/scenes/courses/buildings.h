// What stands round a racecourse. Each thing is built at the origin with its front towards -z, where the track is.
#pragma once

#include "scenes/courses/site.h"

namespace art::scenes {

struct StandPlan {
    float length;
    int tiers;
    float terrace;    // depth of the open steps in front
    float tierDepth;  // of the seats of each tier
    float setBack;    // of each tier behind the one below
    glm::vec3 concrete, trim;
};
struct StandShapes {
    Shape frame = made(), seats = made("seats"), people = made("crowd");
};
void grandstand(StandShapes& shapes, const glm::mat4& place, const StandPlan& plan);
void crowd(Shape& people, glm::vec3 left, glm::vec3 right);  // a row of people who stand between two points
void throng(Shape& people, const Stretch& stretch, float out, int rows);  // people along a fence

// Buildings with a flat roof. The shape's material shows their storeys. A tower has a wing to each side.
void block(Shape& shape, glm::vec3 size, glm::vec3 tint, float shift = 0);
void tower(Shape& shape, float wide, float high, glm::vec3 tint, float shift);

void giantScreen(Shape& shape, float wide);
void floodlight(Shape& shape, float high);
void lampPost(Shape& shape, float high);
void distancePole(Shape& shape, int metres);
void cameraTower(Shape& shape);
void marquee(Shape& shape, float wide, glm::vec3 trim);
void pavilion(Shape& shape);
void shed(Shape& shape, float length, glm::vec3 roof);
void dragonBoat(Shape& shape, glm::vec3 crew);
void vehicle(Shape& shape, fittings::Patch side, glm::vec3 size, glm::vec3 paint);

// The winning post and the flowers at its foot, under the names that the game looks for; and for the riders a sign at
// each rail and a line between them.
void winningPost(Site& site, int group, const Way& way, float along);

}  // namespace art::scenes
