// Pages that many pictures and glyphs share, so that a whole screen is drawn in a few calls. The pages are the layers
// of one texture; a picture that needs more than half a page has a texture of its own.
#pragma once

#include <vector>

#include "platform/graphics.h"

namespace platform {

struct Image;

struct Page {
    struct Space {
        int x = 0;
        int y = 0;
        int width = 0;
        int height = 0;
    };
    int width = 0;
    int height = 0;
    int layer = 0;
    GLuint own = 0;                     // texture of one large picture; 0: a layer of the shared one
    GLenum form = GL_TEXTURE_2D_ARRAY;  // of `own`
    bool foreign = false;               // `own` belongs to the picture, and is not deleted with the page
    Shelf shelf = Shelf::game;
    int places = 0;            // taken
    std::vector<Space> rows;   // what is left of each row
    std::vector<Space> holes;  // given back
    int bottom = 0;            // below the last row
};

struct Place {
    Page* page = nullptr;
    int x = 0;
    int y = 0;
    int width = 0;
    int height = 0;
};

// Makes enough pages for a whole evening at once, because each later addition copies all pages. It does nothing before
// the first page is in use, so that the first frame need not wait for it.
void reservePages();
Place takePlace(Shelf shelf, int width, int height);
void copyTo(const Place& place, const std::uint32_t* rows);  // colours multiplied with alpha
GLuint sharedTexture();
Place whitePlace();  // a few white pixels, for plain colours

// Where the picture stands, copied there when it is new or was painted. `busy` is called before pixels are changed that
// may still wait to be drawn.
Place placeOf(Image& image, void (*busy)());

// The place or texture of a deleted picture is kept until the frame is drawn, because the picture may still be in it.
void leave(const Place& place);
void leaveTexture(GLuint texture, GLuint frameBuffer);
void clearLeft();

void dropPages();

}  // namespace platform
