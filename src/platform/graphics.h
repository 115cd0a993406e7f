// What the GUI and the 3D layer share on the graphics chip: shaders, pictures as textures, and pictures to draw into.
// The OpenGL ES 3.0 context stands from openApp() to closeApp(). Each side sets all state that it needs when it draws.
#pragma once

#include <GLES3/gl3.h>

#include <cstddef>

#include "platform/picture.h"

namespace platform {

bool graphicsReady();

// The sources come without the #version line; floats are highp. Faults are logged; the program is 0 then.
GLuint makeProgram(const char* vertexSource, const char* fragmentSource);

constexpr std::size_t mostRectangles = 16000;  // in one call: their corners must fit 16-bit indices
// Gives the bound vertex array its indices: two triangles for each rectangle. The four corners of a rectangle must be
// stored in their order around it.
GLuint makeRectangleIndices();

// The picture as a texture of its own, with mip levels, clamped at its edges; (0, 0) is its top-left corner. Its
// colours are multiplied with its alpha (blend with GL_ONE, GL_ONE_MINUS_SRC_ALPHA). Uploaded when first asked for and
// again after painting, so ask anew in every frame. Plain white without a picture.
GLuint textureOf(const Texture& picture);

// From here on OpenGL draws into the picture, or onto the screen (below the GUI) without one: smoothed, with a depth
// buffer, cleared, and with the viewport set to the whole of it. For the screen, each is called once a frame.
// A picture's top row comes first, so it is drawn upside down.
void beginTarget(const Texture& picture, Color background);
void endTarget();

void closeGraphics();  // the frame loop calls it

}  // namespace platform
