// Large textures that many pictures and glyphs share, so that a whole screen is drawn in a few calls.
#pragma once

#include <vector>

#include "platform/graphics.h"

namespace platform {

struct Image;

enum class PageKind : std::uint8_t { game, scene, glyphs };

struct Page {
    struct Space {
        int x = 0;
        int y = 0;
        int width = 0;
        int height = 0;
    };
    GLuint texture = 0;
    int width = 0;
    int height = 0;
    PageKind kind = PageKind::game;
    bool shared = false;       // by many pictures; else it belongs to one
    bool foreign = false;      // the texture belongs to somebody else
    int places = 0;            // taken
    std::vector<Space> rows;   // what is left of each row
    std::vector<Space> holes;  // given back
    int bottom = 0;            // below the last row
};

struct Place {
    Page* page = nullptr;
    int x = 0;
    int y = 0;
};

Place takePlace(PageKind kind, int width, int height);

// Where the picture stands, copied there when it is new or was painted. `busy` is called before pixels are changed that
// may still wait to be drawn.
Place placeOf(Image& image, void (*busy)());

// What a picture leaves behind is kept until the frame is drawn.
void leave(const Place& place, int width, int height);
void leaveTexture(GLuint texture, GLuint frameBuffer);
void clearLeft();

int glyphPages();
void dropGlyphPages();
void dropPages();

}  // namespace platform
