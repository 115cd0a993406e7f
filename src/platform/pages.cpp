/*
 * Gathers pictures on pages, which are the layers of one shared array texture; large pictures and
 * those of cameras get a page with a texture of its own. placeOf() is the way in: it finds a place
 * through takePlace() and copies the pixels there when they are new or have changed. leave() and
 * leaveTexture() only put things on a list, and clearLeft() really frees them. All state is in
 * `pages`, and the functions that call OpenGL need its context to be current.
 */
#include "platform/pages.h"

#include <algorithm>
#include <memory>

#include "platform/picture_data.h"

namespace platform {
namespace {

// At 4 bytes a pixel, each layer takes 8 MiB.
constexpr int pageWidth = 2048;
constexpr int pageHeight = 1024;
constexpr int usualPages = 8;

struct LeftTexture {
    GLuint texture;
    GLuint frameBuffer;
};

// Never destroyed, because pictures in static variables still give their places back when the process ends.
struct Pages {
    // Places point to their page, so pages must not move when this list grows.
    std::vector<std::unique_ptr<Page>> all;
    std::vector<Place> left;
    std::vector<LeftTexture> leftTextures;
    GLuint texture = 0;
    // Layers that the texture has; `usedLayers` of them belong to pages. A shared page keeps its
    // layer until dropPages().
    int layers = 0;
    int usedLayers = 0;
    Place white;
};
Pages& pages = *new Pages;

GLuint makeLayers(int width, int height, int layers) {
    GLuint texture = 0;
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D_ARRAY, texture);
    // The storage cannot be resized afterwards, which is why growTo() needs a new texture.
    glTexStorage3D(GL_TEXTURE_2D_ARRAY, 1, GL_RGBA8, width, height, layers);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return texture;
}

// A larger texture takes over what the pages hold.
void growTo(int layers) {
    GLuint old = pages.texture;
    // makeLayers() leaves the new texture bound, and the copies below go into whatever is bound.
    // Afterwards framebuffer 0 is bound, whatever the caller had.
    pages.texture = makeLayers(pageWidth, pageHeight, layers);
    if (old != 0) {
        GLuint frameBuffer = 0;
        glGenFramebuffers(1, &frameBuffer);
        glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer);
        for (int layer = 0; layer < pages.usedLayers; ++layer) {
            glFramebufferTextureLayer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, old, 0, layer);
            glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, 0, 0, layer, 0, 0, pageWidth, pageHeight);
        }
        glBindFramebuffer(GL_FRAMEBUFFER, 0);
        glDeleteFramebuffers(1, &frameBuffer);
        glDeleteTextures(1, &old);
    }
    pages.layers = layers;
}

Page& addPage(Shelf shelf) {
    // Grows in steps of half, at least 2, because each step copies all pages: 2, 4, 6, 9 layers.
    if (pages.usedLayers == pages.layers) growTo(pages.layers + std::max(pages.layers / 2, 2));
    Page& page = *pages.all.emplace_back(std::make_unique<Page>());
    page.width = pageWidth;
    page.height = pageHeight;
    page.shelf = shelf;
    page.layer = pages.usedLayers++;
    return page;
}

bool takeFrom(std::vector<Page::Space>& spaces, Place& place) {
    for (Page::Space& space : spaces) {
        // A much lower picture would waste the space.
        if (space.width < place.width || space.height < place.height) continue;
        // A picture 30 high takes a space of up to 30 + 10 + 8 = 48.
        if (space.height > place.height + place.height / 3 + 8) continue;
        place.x = space.x;
        place.y = space.y;
        // Cuts the place from the left. The strip below it, if the space is higher, stays unused
        // until the page is empty.
        space.x += place.width;
        space.width -= place.width;
        if (space.width == 0) {
            // The order of the spaces does not matter, so the last one fills the gap.
            space = spaces.back();
            spaces.pop_back();
        }
        return true;
    }
    return false;
}

// Tries holes first, then the ends of rows, and only then opens a new row. The place must not be
// wider than the page, which takePlace() sees to.
bool takeFrom(Page& page, Place& place) {
    if (!takeFrom(page.holes, place) && !takeFrom(page.rows, place)) {
        // Rounded up to 8, so that pictures of nearly the same height share rows: 30 gives a row
        // of 32. Near the bottom the row shrinks to what is left, and the next line refuses it if
        // that is too little.
        int rowHeight = std::min((place.height + 7) / 8 * 8, page.height - page.bottom);
        if (rowHeight < place.height) return false;
        place.x = 0;
        place.y = page.bottom;
        page.rows.push_back({place.width, page.bottom, page.width - place.width, rowHeight});
        page.bottom += rowHeight;
    }
    place.page = &page;
    ++page.places;
    return true;
}

void giveBack(const Place& place) {
    Page& page = *place.page;
    --page.places;
    // Such a page has a single place and goes with it. A foreign texture belongs to its image and
    // is not deleted here. After the erasure `page` refers to nothing.
    if (page.own != 0) {
        if (!page.foreign) glDeleteTextures(1, &page.own);
        std::erase_if(pages.all, [&](const auto& other) { return other.get() == &page; });
    } else if (page.places > 0) {
        // Holes are not joined with their neighbours; a page becomes whole again only when its
        // last place is given back.
        page.holes.push_back({place.x, place.y, place.width, place.height});
    } else {  // an empty page serves any shelf
        page.rows.clear();
        page.holes.clear();
        page.bottom = 0;
    }
}

Place ownPage(GLuint texture, GLenum form, int width, int height) {
    Page& page = *pages.all.emplace_back(std::make_unique<Page>());
    page.width = width;
    page.height = height;
    page.own = texture;
    page.form = form;
    page.places = 1;
    return {&page, 0, 0, width, height};
}

}  // namespace

void reservePages() {
    // One step to the usual size spares the copies of several small ones. Before the first page
    // there is nothing to enlarge.
    if (pages.layers > 0 && pages.layers < usualPages) growTo(usualPages);
}

Place takePlace(Shelf shelf, int width, int height) {
    // The pages stay as long as the game runs. So they would grow with every picture that fills more than half of one.
    const bool fillsPage = 2 * width * height > pageWidth * pageHeight;
    // 1024 by 1024 is exactly half a page and still shares one; 1025 by 1024 does not. A strip of
    // 3000 by 10 is small, but too wide.
    if (fillsPage || width > pageWidth || height > pageHeight) {
        return ownPage(makeLayers(width, height, 1), GL_TEXTURE_2D_ARRAY, width, height);
    }
    Place place{nullptr, 0, 0, width, height};
    for (auto& page : pages.all) {
        // A page of another shelf is taken over only when it is empty, so the next line never
        // relabels places in use.
        if (page->own != 0 || (page->shelf != shelf && page->places > 0)) continue;
        page->shelf = shelf;
        if (takeFrom(*page, place)) return place;
    }
    // Cannot fail: whatever comes this far fits on an empty page.
    takeFrom(addPage(shelf), place);
    return place;
}

// `rows` holds the pixels without gaps, `place.width` to a row. The page must be an array texture,
// so a camera's picture must not come here.
void copyTo(const Place& place, const std::uint32_t* rows) {
    glBindTexture(GL_TEXTURE_2D_ARRAY, place.page->own != 0 ? place.page->own : pages.texture);
    glTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, place.x, place.y, place.page->layer, place.width, place.height, 1, GL_RGBA,
                    GL_UNSIGNED_BYTE, rows);
}

GLuint sharedTexture() {
    return pages.texture;
}

Place whitePlace() {
    if (!pages.white.page) {
        // With linear filtering, a sample at the middle of 4 by 4 pixels meets no neighbour's
        // colour.
        constexpr int size = 4;
        const std::vector<std::uint32_t> white(size * size, 0xffffffff);
        pages.white = takePlace(Shelf::game, size, size);
        copyTo(pages.white, white.data());
    }
    return pages.white;
}

// Calls `busy` before it replaces pixels that are on a page already, as earlier drawing may still
// count on them. A new place needs no such call. If nothing has changed, the place is returned at
// once.
Place placeOf(Image& image, void (*busy)()) {
    forgetOldContext(image);
    if (image.target != 0) {  // a camera's picture is its own page
        if (!image.place.page) {
            image.place = ownPage(image.texture, GL_TEXTURE_2D, image.width, image.height);
            image.place.page->foreign = true;
        }
        if (image.textureOld && !image.targetNewer) busy();
        textureOf(image);
        return image.place;
    }
    if (!image.place.page) {
        image.place = takePlace(image.shelf, image.width, image.height);
    } else if (!image.placeOld) {
        return image.place;
    } else {
        busy();
    }
    inRows(image, [&](int top, int count, const std::uint32_t* rows) {
        // A band that starts at row 64 of a picture placed at y = 100 goes to y = 164.
        copyTo({image.place.page, image.place.x, image.place.y + top, image.width, count}, rows);
    });
    image.placeOld = false;
    return image.place;
}

// The place is not free yet: takePlace() could hand it out at once, and drawing that still waits
// would show another picture there.
void leave(const Place& place) {
    pages.left.push_back(place);
}

void leaveTexture(GLuint texture, GLuint frameBuffer) {
    pages.leftTextures.push_back({texture, frameBuffer});
}

// To be called when no waiting drawing uses the things on the lists any more.
void clearLeft() {
    for (const Place& place : pages.left) giveBack(place);
    pages.left.clear();
    for (const LeftTexture& item : pages.leftTextures) {
        glDeleteFramebuffers(1, &item.frameBuffer);
        glDeleteTextures(1, &item.texture);
    }
    pages.leftTextures.clear();
}

void dropPages() {
    // Must come first, since the places on the list point to pages that the last line destroys.
    // Places kept elsewhere are invalid afterwards, too. The white one is forgotten and made anew
    // when it is next asked for.
    clearLeft();
    for (const auto& page : pages.all) {
        if (page->own != 0 && !page->foreign) glDeleteTextures(1, &page->own);
    }
    glDeleteTextures(1, &pages.texture);
    pages = {};
}

}  // namespace platform
