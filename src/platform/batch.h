// Collects the rectangles of a GUI pass and draws them in as few calls as their pages allow.
#pragma once

#include <cstdint>

#include "platform/pages.h"
#include "platform/types.h"

namespace platform::batch {

struct Quad {
    Point corners[4];      // on the screen: top left, top right, bottom right, bottom left
    float u0 = 0, v0 = 0;  // in pixels of the page
    float u1 = 0, v1 = 0;
    Rect source;                 // the pixels of the page that may be read
    const Page* page = nullptr;  // none: a plain colour
    bool opaque = false;         // the picture's own alpha counts as 1
    bool shrunk = false;         // far fewer pixels on the screen than in the picture
    std::uint32_t color = 0xffffffff;
};

bool start();
void stop();

void setClip(const Rect* area);  // screen pixels; none: the whole screen
void add(const Quad& quad);

// A glyph is drawn pixel for pixel, so everything but its place on the screen is worked out once.
struct Stamp {
    const Page* page = nullptr;
    float width = 0;
    float height = 0;
    float u0 = 0, v0 = 0, u1 = 0, v1 = 0;  // from 0 to 1 over the whole page
    std::uint16_t edges[4] = {0, 0, 0, 0};
};
Stamp stampOf(const Place& place);
void add(const Stamp& stamp, float x, float y, std::uint32_t color);

void flush();
void discard();  // drops the waiting rectangles without drawing them

int drawCalls();                  // since it was last asked
double drawMilliseconds();        // time spent on drawing, since it was last asked
std::uint32_t pack(Color color);  // multiplied with its alpha

}  // namespace platform::batch
