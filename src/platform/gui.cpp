/*
 * Turns the drawing calls of a pass into screen quads and letter stamps for the batch. A target
 * goes through the one shared matrix, then moves by the origin of the innermost group, and takes
 * on the current tint; the batch gets that group's clip whenever the stack changes. beginPass()
 * resets all of this except the skin, and endPass() flushes and takes the times, so drawing
 * belongs between the two. In a pass that is not shown, groups, scroll positions and the notes for
 * the robot still work, and only the adding of quads is left out.
 */
#include "platform/gui.h"

#include <algorithm>
#include <chrono>
#include <cmath>

#include "platform/app.h"
#include "platform/gui_pass.h"
#include "platform/gui_reading.h"
#include "platform/gui_state.h"
#include "platform/input_data.h"
#include "platform/picture_data.h"

namespace platform::gui {
namespace {

using Clock = std::chrono::steady_clock;

constexpr float lineSpacing = 1.2f;  // of the font size
constexpr float baseline = 0.98f;
constexpr float wheelStep = 40;
constexpr float mostShrunk = 2.1f;  // a picture that is shrunk by more needs extra smoothing

struct Group {
    Point origin;  // screen pixels
    Rect clip;
    bool clipped = false;
    // A width of 0 means no bar. beginScroll() works the bars out, but endScroll() draws them, so
    // that they lie over the content.
    Rect bars[2]{};  // of a scroll view, on the screen
};

// Stands in when setSkin() gets null, so currentSkin can be followed without a test.
Skin noSkin;
Skin* currentSkin = &noSkin;
Color currentTint;
// The packed form of currentTint; setTint() has to change both together.
std::uint32_t packedTint = 0xffffffff;
Transform matrix;
// The first entry is the whole screen without a clip. popGroup() never removes it and beginPass()
// cuts back to it, so back() has an entry at any time.
std::vector<Group> groups(1);
bool shown = true;  // false: this pass lays everything out, but draws nothing
FrameCost cost;
Clock::time_point passStart;

// How many scroll views this pass has drawn, and how many of them lie under a box. A box is drawn after the views that
// it covers, so a view can only know from the pass before whether it is covered.
struct {
    int drawn = 0, covered = 0, coveredBefore = 0;
} scrolls;

double since(Clock::time_point start) {
    return std::chrono::duration<double, std::milli>(Clock::now() - start).count();
}

void useGroup() {
    const Group& group = groups.back();
    batch::setClip(group.clipped ? &group.clip : nullptr);
}

// The new clip is cut down to the enclosing one, so a nested group cannot draw outside its parent.
// If the two do not meet, the clip is empty but still in force.
void pushGroup(Point origin, Rect clip) {
    if (groups.back().clipped) clip = common(clip, groups.back().clip);
    groups.push_back({origin, clip, true, {}});
    useGroup();
}

void popGroup() {
    if (groups.size() > 1) groups.pop_back();
    useGroup();
}

std::uint32_t tinted(Color color) {
    return batch::pack(
        {color.r * currentTint.r, color.g * currentTint.g, color.b * currentTint.b, color.a * currentTint.a});
}

void placeOnScreen(batch::Quad& quad, Rect area) {
    quad.corners[0] = {area.x, area.y};
    quad.corners[1] = {area.x + area.width, area.y};
    quad.corners[2] = {area.x + area.width, area.y + area.height};
    quad.corners[3] = {area.x, area.y + area.height};
}

// An upright target needs only its corner and size transformed. A turned one first gets its
// untransformed corners, and then each is moved by itself.
void place(batch::Quad& quad, Rect target) {
    if (matrix.upright()) return placeOnScreen(quad, toScreen(target));
    placeOnScreen(quad, target);
    for (Point& corner : quad.corners) corner = toScreen(corner);
}

// Where the target lies on the screen; one that is turned counts as if it stood upright around the same middle.
Rect boundsOf(Rect target) {
    if (matrix.upright()) return toScreen(target);
    Point middle = toScreen(Point{target.x + target.width / 2, target.y + target.height / 2});
    float width = target.width * matrix.scaleX();
    // The scales are lengths, free of the angle: at scale 1, a target of 100 by 20 that is turned
    // by 90 degrees still counts as 100 wide and 20 high.
    float height = target.height * matrix.scaleY();
    return {middle.x - width / 2, middle.y - height / 2, width, height};
}

// The shade under a box or a pop-up keeps taps and keys from the text fields that were drawn before it, and the wheel
// from the scroll views.
void drewOver(Rect target) {
    Rect area = toScreen(target);
    if (area.x > 0 || area.y > 0 || currentTint.a == 0) return;
    Point screen = screenSize();
    // The far edges may fall short by one pixel, which leaves room for rounding in the scale.
    if (area.x + area.width < screen.x - 1 || area.y + area.height < screen.y - 1) return;
    coverFields();
    scrolls.covered = scrolls.drawn;
}

// `source` in pixels of the picture.
void drawPixels(const Texture& picture, Rect target, Rect source, bool blend) {
    if (target.width <= 0 || target.height <= 0 || source.width <= 0 || source.height <= 0) return;
    // Comes before the test of `shown`, because a pass without drawing must also find out which
    // fields and scroll views are covered.
    drewOver(target);
    if (reading) notePicture(picture, boundsOf(target), source, blend);
    if (!shown) return;
    Image& image = *picture->impl().image;
    Place at = placeOf(image, batch::flush);
    batch::Quad quad;
    place(quad, target);
    // Counted in pixels of the page: a picture placed at (100, 40) with a source of {8, 0, 16, 16}
    // gives u from 108 to 124 and v from 40 to 56. `quad.source` is the whole picture's place, not
    // just the part.
    quad.u0 = float(at.x) + source.x;
    quad.v0 = float(at.y) + source.y;
    quad.u1 = quad.u0 + source.width;
    quad.v1 = quad.v0 + source.height;
    quad.source = {float(at.x), float(at.y), float(image.width), float(image.height)};
    quad.page = at.page;
    quad.opaque = !blend;
    // One direction is enough. A source 64 wide on a target 20 wide at scale 1.5 covers 30 pixels,
    // and 64 is more than 30 * 2.1 = 63, so it counts as shrunk.
    quad.shrunk = source.width > target.width * matrix.scaleX() * mostShrunk ||
                  source.height > target.height * matrix.scaleY() * mostShrunk;
    quad.color = packedTint;
    batch::add(quad);
}

}  // namespace

// Areas that do not meet give a size of 0, never a negative one: spans from 0 to 10 and from 30 to
// 40 give left 30 and width 0.
Rect common(Rect a, Rect b) {
    float left = std::max(a.x, b.x);
    float top = std::max(a.y, b.y);
    float right = std::min(a.x + a.width, b.x + b.width);
    float bottom = std::min(a.y + a.height, b.y + b.height);
    return {left, top, std::max(right - left, 0.f), std::max(bottom - top, 0.f)};
}

// The length that one unit along x has on the screen, which a rotation leaves as it is. Text can
// therefore be rasterised at its true size even when it is turned.
float Transform::scaleX() const {
    return b == 0 ? std::abs(a) : std::hypot(a, b);
}

float Transform::scaleY() const {
    return c == 0 ? std::abs(d) : std::hypot(c, d);
}

const Transform& transform() {
    return matrix;
}

// The group's origin is added after the matrix, so it is neither scaled nor turned. Code that sets
// an origin must allow for e and f, which are added here as well.
Point toScreen(Point at) {
    Point origin = groups.back().origin;
    return {origin.x + matrix.a * at.x + matrix.c * at.y + matrix.e,
            origin.y + matrix.b * at.x + matrix.d * at.y + matrix.f};
}

Rect toScreen(Rect area) {
    Point corner = toScreen(Point{area.x, area.y});
    return {corner.x, corner.y, matrix.a * area.width, matrix.d * area.height};
}

// Keeps the origin of the group around it: only the clip changes, and positions count as before.
void pushClip(Rect screenArea) {
    pushGroup(groups.back().origin, screenArea);
}

void popClip() {
    popGroup();
}

Rect visibleArea() {
    Point screen = screenSize();
    return groups.back().clipped ? groups.back().clip : Rect{0, 0, screen.x, screen.y};
}

// Takes screen pixels and leaves out matrix, tint and notes; only the clip of the current group
// applies.
void fillScreen(Rect area, Color color) {
    if (!shown) return;
    batch::Quad quad;
    placeOnScreen(quad, area);
    quad.color = batch::pack(color);
    batch::add(quad);
}

void setSkin(Skin* skin) {
    currentSkin = skin ? skin : &noSkin;
}

Skin* skin() {
    return currentSkin;
}

void setTint(Color tint) {
    if (tint == currentTint) return;
    currentTint = tint;
    packedTint = batch::pack(tint);
}

Color tint() {
    return currentTint;
}

// Replaces the whole matrix, including the shift that a rotation around a pivot leaves in e and f.
void setScale(float x, float y) {
    matrix = {x, 0, 0, y, 0, 0};
}

// Turns around the place where the matrix so far puts the pivot. From the identity, 90 degrees
// around (10, 10) gives a = 0, b = 1, c = -1, d = 0, e = 20, f = 0: the point (20, 10), right of
// the pivot, lands at (10, 20), below it.
void rotate(float degrees, Point pivot) {
    constexpr float radians = 3.14159265f / 180;
    float cosine = std::cos(degrees * radians);
    float sine = std::sin(degrees * radians);
    float x = matrix.a * pivot.x + matrix.c * pivot.y + matrix.e;
    float y = matrix.b * pivot.x + matrix.d * pivot.y + matrix.f;
    // The lines below need the old values after some of them have been overwritten.
    Transform m = matrix;
    matrix.a = cosine * m.a - sine * m.b;
    matrix.b = sine * m.a + cosine * m.b;
    matrix.c = cosine * m.c - sine * m.d;
    matrix.d = sine * m.c + cosine * m.d;
    matrix.e = x + cosine * (m.e - x) - sine * (m.f - y);
    matrix.f = y + sine * (m.e - x) + cosine * (m.f - y);
    // Removes rounding errors, so that upright() is true again after turning back.
    if (std::abs(matrix.b) + std::abs(matrix.c) < 1e-5f) {
        matrix.b = matrix.c = 0;
        if (std::abs(matrix.e) + std::abs(matrix.f) < 0.01f) matrix.e = matrix.f = 0;
    }
}

void draw(const Texture& picture, Rect target, bool blend) {
    if (!picture) return;
    Rect all{0, 0, float(picture->pixelWidth()), float(picture->pixelHeight())};
    drawPixels(picture, target, all, blend);
}

void drawPart(const Texture& picture, Rect target, Rect source) {
    if (!picture) return;
    // Pixels per design unit: a picture of 512 pixels that is 256 units wide gives 2, so a
    // source.x of 10 becomes pixel 20.
    float x = float(picture->pixelWidth()) / float(picture->width());
    float y = float(picture->pixelHeight()) / float(picture->height());
    Rect part{source.x * x, source.y * y, source.width * x, source.height * y};
    drawPixels(picture, target, part, true);
}

void fill(Rect target, Color color) {
    drewOver(target);
    if (reading) noteFill(boundsOf(target), color.a * currentTint.a);
    if (!shown) return;
    batch::Quad quad;
    place(quad, target);
    quad.color = tinted(color);
    batch::add(quad);
}

// The skin's font chooses the glyphs and the style only their size, which is at least 1. Size 20
// under a scale of (1, 1.5) gives letters 30 pixels high, a line height of 36 and an ascent of
// 29.4.
Face faceOf(const Style& style) {
    float size = float(std::max(style.fontSize, 1));
    float height = size * matrix.scaleY();
    return {glyphs(scriptOf(currentSkin->font), size * matrix.scaleX(), height), height * lineSpacing,
            height * baseline};
}

// The row is the alignment divided by 3. A text taller than its area gets a negative top in the
// middle and bottom rows, so it sticks out above.
float textTop(int alignment, float height, float textHeight) {
    return alignment < 3 ? 0 : alignment < 6 ? (height - textHeight) / 2 : height - textHeight;
}

float lineLeft(int alignment, float width, float lineWidth) {
    return alignment % 3 == 0 ? 0 : alignment % 3 == 1 ? (width - lineWidth) / 2 : width - lineWidth;
}

// Line and letter positions are already in pixels, because the text was laid out at its size on
// the screen. Upright text adds them to the screen corner, while turned text has to take them back
// through the matrix.
void drawText(const TextBlock& block, const Face& face, const Style& style, Rect target, Point offset) {
    if (!shown) return;
    std::uint32_t color = tinted(style.color);
    float scaleX = matrix.scaleX();
    float scaleY = matrix.scaleY();
    bool upright = matrix.upright();
    Point corner = toScreen(Point{target.x, target.y});
    Rect visible = visibleArea();
    bool fine = style.fontSize * scaleX < 40;  // larger letters may stand on whole pixels
    for (std::size_t i = 0; i < block.lines.size(); ++i) {
        const TextLine& line = block.lines[i];
        float left = offset.x + lineLeft(style.alignment, target.width * scaleX, line.width);
        float base = offset.y + float(i) * face.lineHeight + face.ascent;
        if (upright) {
            // From here `base` is a screen row, and a whole one; for turned text it stays a
            // distance from the target's top.
            base = std::round(corner.y + base);
            // Lines well outside the visible area are skipped, with a margin of a line or more for
            // letters that reach beyond their own.
            if (base - 2 * face.lineHeight > visible.y + visible.height || base + face.lineHeight < visible.y) continue;
        }
        for (std::size_t n = line.first; n < line.last; ++n) {
            const Letter& letter = block.letters[n];
            if (!letter.glyph) continue;
            if (upright) {
                float pen = corner.x + left + letter.x;
                int quarter = 0;
                float whole = 0;
                if (fine && !letter.wide) {
                    // Rounds to the nearest quarter pixel: 10.4 becomes 10.525, so whole is 10 and
                    // quarter is 2, while 10.9 becomes 11.025, so it moves on to 11 with quarter
                    // 0.
                    pen += 0.125f;
                    whole = std::floor(pen);
                    quarter = int((pen - whole) * 4);
                } else {
                    whole = std::floor(pen + 0.5f);
                }
                const GlyphImage& image = face.font.image(*letter.glyph, quarter);
                if (!image.empty) batch::add(image.stamp, whole + image.left, base - image.top, color);
            } else {
                const GlyphImage& image = face.font.image(*letter.glyph, 0);
                if (image.empty) continue;
                const batch::Stamp& stamp = image.stamp;
                // Divided by the scale because place() multiplies by it again.
                float x = target.x + (left + letter.x + image.left) / scaleX;
                float y = target.y + (base - image.top) / scaleY;
                batch::Quad quad;
                place(quad, {x, y, stamp.width / scaleX, stamp.height / scaleY});
                // The stamp holds fractions of its page, but a quad counts in page pixels.
                quad.u0 = stamp.u0 * float(stamp.page->width);
                quad.v0 = stamp.v0 * float(stamp.page->height);
                quad.u1 = quad.u0 + stamp.width;
                quad.v1 = quad.v0 + stamp.height;
                quad.source = {quad.u0, quad.v0, stamp.width, stamp.height};
                quad.page = stamp.page;
                quad.color = color;
                batch::add(quad);
            }
        }
    }
}

namespace {

// Shared by label() and labelFit(); each layout overwrites it, so it must be used before the next
// one.
TextBlock labelBlock;

// Returns whether that was all of the text.
bool layOutLabel(Rect target, std::string_view text, const Face& face) {
    constexpr float overhang = 0.3f;  // of a line: letters do not fill their line, so the last may stick out
    layOut(labelBlock, text, face.font, currentSkin->label.wrap ? target.width * matrix.scaleX() : 0);
    // With lines of 36 pixels, a height of 62 gives 1.72 + 0.3 and so two lines, while 50 gives
    // 1.39 + 0.3 and so one. The floor of 1 keeps a line even in a target that is too low.
    return keepLines(labelBlock,
                     std::size_t(std::max(target.height * matrix.scaleY() / face.lineHeight + overhang, 1.f)));
}

}  // namespace

void label(Rect target, std::string_view text) {
    if (text.empty()) return;
    const Style& style = currentSkin->label;
    Face face = faceOf(style);
    layOutLabel(target, text, face);
    // Shortened only after the surplus lines are gone. A line may be up to 2 units wider than the
    // target before it is cut.
    shortenLines(labelBlock, face.font, (target.width + 2) * matrix.scaleX());
    float height = float(labelBlock.lines.size()) * face.lineHeight;
    float top = textTop(style.alignment, target.height * matrix.scaleY(), height);
    drawText(labelBlock, face, style, target, {0, top});
    if (!reading) return;
    Rect area = boundsOf(target);
    float width = std::min(labelBlock.width, area.width);
    // Notes the full text, even if lines were dropped or shortened, but only the area that the
    // remaining lines take up.
    noteText(Shown::words, text, {area.x + lineLeft(style.alignment, area.width, width), area.y + top, width, height});
}

LabelFit labelFit(Rect target, std::string_view text) {
    bool allLines = layOutLabel(target, text, faceOf(currentSkin->label));
    return {labelBlock.width / matrix.scaleX(), allLines};
}

// Has a block of its own, so measuring leaves labelBlock alone. It wraps by the given width and
// ignores the skin's wrap flag; 0 means no wrapping.
Point labelSize(std::string_view text, float wrapWidth) {
    static TextBlock block;
    Face face = faceOf(currentSkin->label);
    layOut(block, text, face.font, wrapWidth * matrix.scaleX());
    return {block.width / matrix.scaleX(), float(block.lines.size()) * face.lineHeight / matrix.scaleY()};
}

void beginGroup(Rect target) {
    Rect area = toScreen(target);
    // toScreen() will add e and f again, so they are taken off here; (0, 0) then lands on the
    // target's corner.
    pushGroup({area.x - matrix.e, area.y - matrix.f}, area);
}

void endGroup() {
    popGroup();
}

Point beginScroll(Rect display, Point position, Rect content, bool horizontalBar, bool verticalBar) {
    Rect area = toScreen(display);
    Point pointer = input::pointer();
    bool over = pointer.x >= area.x && pointer.x < area.x + area.width && pointer.y >= area.y &&
                pointer.y < area.y + area.height;
    // The count must go up for every view, so it stands before the test of the pointer. If two
    // views were covered in the last pass, the first two ignore the wheel and the third obeys it.
    if (++scrolls.drawn > scrolls.coveredBefore && over) position.y -= input::wheel() * wheelStep;
    float spareX = std::max(content.width - display.width, 0.f);
    float spareY = std::max(content.height - display.height, 0.f);
    // Held in range after the wheel has moved it. Content smaller than the display has nothing to
    // spare and stays at 0.
    position.x = std::clamp(position.x, 0.f, spareX);
    position.y = std::clamp(position.y, 0.f, spareY);
    // Puts the content's point at `position` on the display's corner: with the display at y 50,
    // scale 1 and position 30, the origin is 20, and what is drawn at y 30 appears at 50.
    Point origin{area.x - (position.x + content.x) * matrix.a - matrix.e,
                 area.y - (position.y + content.y) * matrix.d - matrix.f};
    pushGroup(origin, area);
    constexpr float thick = 4;
    if (verticalBar && spareY > 0) {
        // The bar takes the share of the height that is in sight. A display of 100 over content of
        // 400 gives a length of 25, and position 150 of 300 puts it 37.5 down. The test for spare
        // room also prevents a division by 0.
        float length = area.height * display.height / content.height;
        groups.back().bars[0] = {area.x + area.width - thick, area.y + position.y / spareY * (area.height - length),
                                 thick, length};
    }
    if (horizontalBar && spareX > 0) {
        float length = area.width * display.width / content.width;
        groups.back().bars[1] = {area.x + position.x / spareX * (area.width - length), area.y + area.height - thick,
                                 length, thick};
    }
    return position;
}

void endScroll() {
    // Copied because popGroup() destroys the entry. The bars are then drawn under the clip of the
    // group outside.
    Group ended = groups.back();
    popGroup();
    for (const Rect& bar : ended.bars) {
        if (bar.width > 0) fillScreen(bar, {0.6f, 0.6f, 0.6f, 0.7f});
    }
}

FrameCost lastFrame() {
    return cost;
}

bool start() {
    return batch::start();
}

void beginPass(bool show) {
    shown = show;
    forgetShown();
    batch::discard();
    limitGlyphs();
    clearLeft();
    if (show) reservePages();
    matrix = {};
    // Also drops groups that the last pass left open.
    groups.resize(1);
    useGroup();
    setTint({});
    beginFields();
    // The covered count of the last pass moves to coveredBefore, while the other two start again
    // from 0.
    scrolls = {.coveredBefore = scrolls.covered};
    passStart = Clock::now();
}

void endPass() {
    endFields();
    // Has to come before the figures are read, so that the last quads count too.
    batch::flush();
    cost.drawMs = batch::drawMilliseconds();
    // The span since passStart includes the drawing: 9 ms in all with 3 ms of drawing leaves 6 ms
    // for layout.
    cost.layoutMs = since(passStart) - cost.drawMs;
    cost.drawCalls = batch::drawCalls();
}

void stop() {
    forgetShown();
    batch::stop();
    dropGlyphs();
    forgetFields();
}

}  // namespace platform::gui
