// Contact sheets: every picture of the game, with its name and size, on a few pages.
#include "sheet.h"

#include <cairo.h>

#include <algorithm>
#include <cstdio>
#include <cstring>

#include "platform/pack.h"

namespace art {
namespace {

constexpr int pageWidth = 1900;
constexpr int pageHeight = 1400;
constexpr int gap = 10;
constexpr int caption = 14;

// Has no destructor: save() releases both the surface and the pen, so it may run only once, and
// nothing may be drawn afterwards until a new Page is assigned. The surface must stay declared
// before the pen, whose initializer uses it.
struct Page {
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, pageWidth, pageHeight);
    cairo_t* pen = cairo_create(surface);

    Page() {
        cairo_set_source_rgb(pen, 0.35, 0.38, 0.36);
        cairo_paint(pen);
    }
    void save(const std::string& file) {
        cairo_surface_write_to_png(surface, file.c_str());
        cairo_destroy(pen);
        cairo_surface_destroy(surface);
    }
};

// Turns pixels stored as red, green, blue, alpha into cairo's ARGB32, which wants colours
// multiplied by alpha and, on a little-endian machine, blue first in memory: 200, 100, 50, 128
// becomes 25, 50, 100, 128. The caller must destroy the result.
cairo_surface_t* surfaceOf(const platform::PictureHeader& header, const std::uint8_t* pixels) {
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, header.pixelWidth, header.pixelHeight);
    std::uint8_t* rows = cairo_image_surface_get_data(surface);
    int stride = cairo_image_surface_get_stride(surface);
    for (int y = 0; y < header.pixelHeight; ++y) {
        for (int x = 0; x < header.pixelWidth; ++x) {
            const std::uint8_t* from = pixels + (y * header.pixelWidth + x) * 4;
            std::uint8_t* to = rows + y * stride + x * 4;
            for (int channel = 0; channel < 3; ++channel) to[channel] = std::uint8_t(from[2 - channel] * from[3] / 255);
            to[3] = from[3];
        }
    }
    cairo_surface_mark_dirty(surface);
    return surface;
}

}  // namespace

int drawSheets(const std::string& folder) {
    platform::openAssets(folder);
    int pages = 0;
    Page page;
    int x = gap, y = gap, row = 0;
    auto finish = [&] { page.save(folder + "/sheet-" + std::to_string(++pages) + ".png"); };
    for (const std::string& name : platform::assetNames(platform::AssetKind::picture)) {
        auto bytes = platform::findAsset(platform::AssetKind::picture, name);
        platform::PictureHeader header;
        std::memcpy(&header, bytes.data(), sizeof header);
        // Fits the picture into 460 by 320 without enlarging it: 920 by 400 gives min(1, 0.5,
        // 0.8), so it is drawn at 460 by 200.
        double shrink = std::min({1.0, 460.0 / header.width, 320.0 / header.height});
        int width = std::max(90, int(header.width * shrink)), height = int(header.height * shrink) + caption;
        if (x + width + gap > pageWidth) {
            x = gap;
            y += row + gap;
            row = 0;
        }
        // Tested after the row break, which may have moved y. At no more than 320 + 14 high, a
        // picture fits on a fresh page.
        if (y + height + gap > pageHeight) {
            finish();
            page = Page();
            x = y = gap;
            row = 0;
        }
        cairo_surface_t* picture =
            surfaceOf(header, reinterpret_cast<const std::uint8_t*>(bytes.data()) + sizeof header);
        cairo_save(page.pen);
        cairo_translate(page.pen, x, y + caption);
        // The stored pixels may differ in number from the nominal size: 1840 of them for a width
        // of 920 at shrink 0.5 give 0.25, again 460 across.
        double scale = shrink * header.width / header.pixelWidth;
        cairo_scale(page.pen, scale, scale);
        cairo_set_source_surface(page.pen, picture, 0, 0);
        cairo_paint(page.pen);
        cairo_restore(page.pen);
        cairo_surface_destroy(picture);
        cairo_set_source_rgb(page.pen, 1, 1, 1);
        cairo_set_font_size(page.pen, 9);
        cairo_move_to(page.pen, x, y + caption - 4);
        std::string text = name + " " + std::to_string(header.width) + "x" + std::to_string(header.height);
        cairo_show_text(page.pen, text.c_str());
        x += width + gap;
        row = std::max(row, height);
    }
    // The loop saves a page only when the next picture needs a new one, so the last is still open
    // here. Without pictures it is an empty page.
    finish();
    std::printf("%d pages in %s\n", pages, folder.c_str());
    return 0;
}

}  // namespace art
