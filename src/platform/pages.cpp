#include "platform/pages.h"

#include <algorithm>
#include <memory>

#include "platform/picture_data.h"

namespace platform {
namespace {

constexpr int side = 2048;
constexpr int firstSide = 1024;  // of the first page of each kind, so that the first screen is there at once
constexpr int largest = 1024;    // larger pictures have a page of their own

std::vector<std::unique_ptr<Page>> pages;

struct Left {
    Place place;
    int width;
    int height;
};
std::vector<Left> left;
struct LeftTexture {
    GLuint texture;
    GLuint frameBuffer;
};
std::vector<LeftTexture> leftTextures;

Page& addPage(PageKind kind, int width, int height) {
    auto page = std::make_unique<Page>();
    page->kind = kind;
    page->width = width;
    page->height = height;
    glGenTextures(1, &page->texture);
    glBindTexture(GL_TEXTURE_2D, page->texture);
    glTexStorage2D(GL_TEXTURE_2D, 1, kind == PageKind::glyphs ? GL_R8 : GL_RGBA8, width, height);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    pages.push_back(std::move(page));
    return *pages.back();
}

void remove(Page* page) {
    if (!page->foreign) glDeleteTextures(1, &page->texture);
    std::erase_if(pages, [&](const auto& other) { return other.get() == page; });
}

bool takeFrom(std::vector<Page::Space>& spaces, int width, int height, Place& place) {
    for (Page::Space& space : spaces) {
        // A much lower picture would waste the space.
        if (space.width < width || space.height < height || space.height > height + height / 3 + 8) continue;
        place.x = space.x;
        place.y = space.y;
        space.x += width;
        space.width -= width;
        return true;
    }
    return false;
}

bool takeFrom(Page& page, int width, int height, Place& place) {
    if (!takeFrom(page.holes, width, height, place) && !takeFrom(page.rows, width, height, place)) {
        int rowHeight = std::min((height + 7) / 8 * 8, page.height - page.bottom);
        if (rowHeight < height || width > page.width) return false;
        place.x = 0;
        place.y = page.bottom;
        page.rows.push_back({width, page.bottom, page.width - width, rowHeight});
        page.bottom += rowHeight;
    }
    place.page = &page;
    ++page.places;
    return true;
}

void giveBack(const Place& place, int width, int height) {
    Page& page = *place.page;
    if (--page.places > 0) {
        page.holes.push_back({place.x, place.y, width, height});
    } else if (page.shared) {
        page.rows.clear();
        page.holes.clear();
        page.bottom = 0;
    } else {
        remove(&page);
    }
}

}  // namespace

Place takePlace(PageKind kind, int width, int height) {
    Place place;
    if (width <= largest && height <= largest) {
        bool first = true;
        for (auto& page : pages) {
            if (page->kind != kind || !page->shared) continue;
            if (takeFrom(*page, width, height, place)) return place;
            first = false;
        }
        int newSide = first ? firstSide : side;
        Page& page = addPage(kind, newSide, newSide);
        page.shared = true;
        takeFrom(page, width, height, place);
        return place;
    }
    place.page = &addPage(kind, width, height);
    place.page->places = 1;
    return place;
}

Place placeOf(Image& image, void (*busy)()) {
    forgetOldContext(image);
    if (image.target != 0) {  // its texture is its page
        if (!image.place.page) {
            pages.push_back(std::make_unique<Page>());
            image.place = {pages.back().get(), 0, 0};
            Page& page = *image.place.page;
            page.texture = image.texture;
            page.width = image.width;
            page.height = image.height;
            page.foreign = true;
            page.places = 1;
        }
        return image.place;
    }
    if (!image.place.page) {
        PageKind kind = image.shelf == Shelf::game ? PageKind::game : PageKind::scene;
        image.place = takePlace(kind, image.width, image.height);
    } else if (!image.placeOld) {
        return image.place;
    } else {
        busy();
    }
    glBindTexture(GL_TEXTURE_2D, image.place.page->texture);
    upload(image.pixels, image.place.x, image.place.y, image.width, image.height);
    image.placeOld = false;
    return image.place;
}

void leave(const Place& place, int width, int height) {
    left.push_back({place, width, height});
}

void leaveTexture(GLuint texture, GLuint frameBuffer) {
    leftTextures.push_back({texture, frameBuffer});
}

void clearLeft() {
    for (const Left& item : left) giveBack(item.place, item.width, item.height);
    left.clear();
    for (const LeftTexture& item : leftTextures) {
        glDeleteFramebuffers(1, &item.frameBuffer);
        glDeleteTextures(1, &item.texture);
    }
    leftTextures.clear();
}

int glyphPages() {
    return int(std::count_if(pages.begin(), pages.end(), [](auto& page) { return page->kind == PageKind::glyphs; }));
}

void dropGlyphPages() {
    std::vector<Page*> glyphs;
    for (auto& page : pages) {
        if (page->kind == PageKind::glyphs) glyphs.push_back(page.get());
    }
    for (Page* page : glyphs) remove(page);
}

void dropPages() {
    clearLeft();
    while (!pages.empty()) remove(pages.back().get());
}

}  // namespace platform
