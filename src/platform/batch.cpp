/*
 * Turns rectangles into textured triangles, holding them back so that many share one OpenGL call.
 * Each add() cuts a rectangle to the clip, appends four vertices and leaves the rest to flush(),
 * which uploads and draws what is waiting. Whatever a single call cannot mix, a second texture or
 * another scissor setting, flushes first, so the rectangles appear in the order they were added.
 * start() must have succeeded before anything is flushed, and the frame needs a last flush() to
 * show its remainder.
 */
#include "platform/batch.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstddef>
#include <string>
#include <utility>
#include <vector>

#include "platform/app.h"

namespace platform::batch {
namespace {

// start() describes this layout to OpenGL and the shader reads it by location, so a change here
// needs one in both.
struct Vertex {
    // Screen pixels, counted from the top left. The vertex shader flips y and scales: on a screen
    // 800 wide, x = 600 becomes 600 / 800 * 2 - 1 = 0.5.
    float x, y;
    float u, v;
    std::uint16_t edges[4];  // where the picture lies on its page, in 65535ths of the page
    std::uint32_t color;
    std::uint8_t how[4];  // layer, opaque, shrunk
};

const char* vertexShader = R"(
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 at;
layout(location = 2) in vec4 edges;
layout(location = 3) in vec4 color;
layout(location = 4) in vec4 how;
uniform vec2 screen;
out vec3 uv;
out vec4 tint;
out vec2 kind;
flat out vec4 inside;
void main() {
    gl_Position = vec4(position.x / screen.x * 2.0 - 1.0, 1.0 - position.y / screen.y * 2.0, 0.0, 1.0);
    uv = vec3(at, how.x);
    tint = color;
    inside = edges;
    kind = how.yz;
})";

// When a picture is drawn much smaller than it is, each pixel on the screen is the mean of four places in it.
const char* fragmentShader = R"(
in vec3 uv;
in vec4 tint;
in vec2 kind;
flat in vec4 inside;
out vec4 result;
#ifdef FLAT
uniform highp sampler2D pages;
vec4 look(vec2 at) { return texture(pages, clamp(at, inside.xy, inside.zw)); }
#else
uniform highp sampler2DArray pages;
vec4 look(vec2 at) { return texture(pages, vec3(clamp(at, inside.xy, inside.zw), uv.z)); }
#endif
void main() {
#ifdef SHRUNK
    vec2 right = dFdx(uv.xy) * 0.25 * kind.y;
    vec2 down = dFdy(uv.xy) * 0.25 * kind.y;
    vec4 texel = (look(uv.xy - right - down) + look(uv.xy + right - down) + look(uv.xy - right + down) +
                  look(uv.xy + right + down)) * 0.25;
#else
    vec4 texel = look(uv.xy);
#endif
    result = vec4(texel.rgb, max(texel.a, kind.x)) * tint;
})";

struct Program {
    GLuint name = 0;
    GLint screen = -1;
};
Program programs[4];  // the index adds 1 for pictures drawn much smaller, and 2 for textures without layers
GLuint vertexArray = 0;
GLuint vertexBuffer = 0;
GLuint indexBuffer = 0;
// Four for each rectangle: top left, top right, bottom right, bottom left.
std::vector<Vertex> vertices;
GLuint texture = 0;  // of a picture with a texture of its own; 0: the shared one
GLenum form = GL_TEXTURE_2D_ARRAY;
bool anyShrunk = false;
Rect clip;
bool clipped = false;
bool scissor = false;  // the waiting rectangles must be drawn with the scissor test
int calls = 0;
std::chrono::duration<double, std::milli> drawing{};

const Program& program(int kind) {
    // Built at its first use and then kept. The name stays 0 if that fails, so the next call tries
    // again.
    Program& wanted = programs[kind];
    if (wanted.name == 0) {
        std::string source;
        if (kind & 1) source += "#define SHRUNK\n";
        if (kind & 2) source += "#define FLAT\n";
        wanted.name = makeProgram(vertexShader, (source + fragmentShader).c_str());
        wanted.screen = glGetUniformLocation(wanted.name, "screen");
    }
    return wanted;
}

void use(const Page& page) {
    if (page.own == texture) return;
    // Must come before the change, because flush() draws the waiting rectangles with the texture
    // named here.
    flush();
    texture = page.own;
    form = page.own != 0 ? page.form : GL_TEXTURE_2D_ARRAY;
}

// The edges lie half a pixel inside the picture, so that smoothing never mixes in the next picture on the page.
void setEdges(std::uint16_t (&edges)[4], const Page& page, Rect source) {
    // Stored as 16 bits that OpenGL reads back as 0 to 1. A picture at x = 10, 20 wide, on a page
    // 100 wide may be read from 10.5 to 29.5, stored as 6881 and 19333.
    auto edge = [](float pixels, int size) {
        return std::uint16_t(std::clamp(pixels / float(size), 0.f, 1.f) * 65535 + 0.5f);
    };
    edges[0] = edge(source.x + 0.5f, page.width);
    edges[1] = edge(source.y + 0.5f, page.height);
    edges[2] = edge(source.x + source.width - 0.5f, page.width);
    edges[3] = edge(source.y + source.height - 0.5f, page.height);
}

Rect sourceOf(const Place& place) {
    return {float(place.x), float(place.y), float(place.width), float(place.height)};
}

void setScissor(bool on) {
    if (on == scissor) return;
    flush();
    scissor = on;
}

// Cuts off what lies outside the clip. False: nothing is left.
bool cut(float& x0, float& y0, float& x1, float& y1, float& u0, float& v0, float& u1, float& v1) {
    float right = clip.x + clip.width;
    float bottom = clip.y + clip.height;
    // Needs x0 <= x1 and y0 <= y1. A rectangle without width that passes this test lies between
    // the clip's sides, so neither side is moved and the quotient below goes unused; the same
    // holds for height.
    if (x0 >= right || x1 <= clip.x || y0 >= bottom || y1 <= clip.y) return false;
    float across = (u1 - u0) / (x1 - x0);
    float along = (v1 - v0) / (y1 - y0);
    // The picture moves with the edge. If x from 0 to 100 shows u from 0 to 50 and the clip begins
    // at 20, u0 becomes 20 * 0.5 = 10. u must change first, as it needs the old x0. The unit of u
    // does not matter: quads pass pixels, stamps pass fractions.
    if (x0 < clip.x) u0 += (clip.x - x0) * across, x0 = clip.x;
    if (x1 > right) u1 -= (x1 - right) * across, x1 = right;
    if (y0 < clip.y) v0 += (clip.y - y0) * along, y0 = clip.y;
    if (y1 > bottom) v1 -= (y1 - bottom) * along, y1 = bottom;
    return true;
}

}  // namespace

bool start() {
    // The plain program is built at once, so that a shader that does not compile is noticed here
    // and not in the middle of a frame.
    if (program(0).name == 0) return false;

    glGenVertexArrays(1, &vertexArray);
    glBindVertexArray(vertexArray);
    glGenBuffers(1, &vertexBuffer);
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
    auto attribute = [](GLuint index, int count, GLenum type, bool normalized, std::size_t offset) {
        glEnableVertexAttribArray(index);
        glVertexAttribPointer(index, count, type, normalized, sizeof(Vertex), reinterpret_cast<const void*>(offset));
    };
    attribute(0, 2, GL_FLOAT, false, offsetof(Vertex, x));
    attribute(1, 2, GL_FLOAT, false, offsetof(Vertex, u));
    attribute(2, 4, GL_UNSIGNED_SHORT, true, offsetof(Vertex, edges));
    attribute(3, 4, GL_UNSIGNED_BYTE, true, offsetof(Vertex, color));
    // Not normalized, unlike the two above: layer 3 must reach the shader as 3.0, not as 3 / 255.
    attribute(4, 4, GL_UNSIGNED_BYTE, false, offsetof(Vertex, how));

    // The vertex array remembers its index buffer. flush() binds only the array, so this has to
    // happen before the array is unbound.
    indexBuffer = makeRectangleIndices();
    glBindVertexArray(0);
    return true;
}

void stop() {
    for (Program& made : programs) {
        glDeleteProgram(made.name);
        made = {};
    }
    glDeleteVertexArrays(1, &vertexArray);
    glDeleteBuffers(1, &vertexBuffer);
    glDeleteBuffers(1, &indexBuffer);
    vertexArray = vertexBuffer = indexBuffer = 0;
    discard();
}

void setClip(const Rect* area) {
    // Waiting rectangles that need the scissor must be drawn while `clip` still holds their area.
    // The others were cut when they were added, so a new clip does not touch them and costs no
    // call.
    if (scissor) setScissor(false);
    clipped = area != nullptr;
    if (area) clip = *area;
}

void add(const Quad& quad) {
    float x0 = quad.corners[0].x;
    float y0 = quad.corners[0].y;
    float x1 = quad.corners[2].x;
    float y1 = quad.corners[2].y;
    float u0 = quad.u0;
    float v0 = quad.v0;
    float u1 = quad.u1;
    float v1 = quad.v1;
    // Mirrored or turned quads fail this test and are left to the scissor, since cut() needs
    // ordered, level sides. Corner 3 is not looked at: if the first three fit, the rectangle
    // between corners 0 and 2 is drawn.
    bool upright = quad.corners[1].y == y0 && quad.corners[1].x == x1 && x1 >= x0 && y1 >= y0;
    // Leaves before any state changes, so a hidden rectangle causes no flush.
    if (clipped && upright && !cut(x0, y0, x1, y1, u0, v0, u1, v1)) return;
    setScissor(clipped && !upright);
    if (vertices.size() >= mostRectangles * 4) flush();
    Place plain;
    const Page* page = quad.page;
    Rect source = quad.source;
    if (!page) {
        // The quad's u and v stay as they are: the shader clamps every lookup to the edges, which
        // brings it into this place.
        plain = whitePlace();
        page = plain.page;
        source = sourceOf(plain);
    }
    use(*page);
    // Must follow use(), whose flush would clear it. One shrunk quad gives the whole call the
    // program with four lookups; for its neighbours how[2] is 0, so all four fall on the same
    // spot.
    anyShrunk |= quad.shrunk;
    Vertex vertex{};
    vertex.color = quad.color;
    vertex.how[0] = std::uint8_t(page->layer);
    vertex.how[1] = quad.opaque ? 1 : 0;
    vertex.how[2] = quad.shrunk ? 1 : 0;
    float wide = 1 / float(page->width);
    float high = 1 / float(page->height);
    setEdges(vertex.edges, *page, source);
    auto corner = [&](float x, float y, float u, float v) {
        vertex.x = x;
        vertex.y = y;
        vertex.u = u * wide;
        vertex.v = v * high;
        vertices.push_back(vertex);
    };
    if (upright) {
        corner(x0, y0, u0, v0);
        corner(x1, y0, u1, v0);
        corner(x1, y1, u1, v1);
        corner(x0, y1, u0, v1);
    } else {
        corner(quad.corners[0].x, quad.corners[0].y, u0, v0);
        corner(quad.corners[1].x, quad.corners[1].y, u1, v0);
        corner(quad.corners[2].x, quad.corners[2].y, u1, v1);
        corner(quad.corners[3].x, quad.corners[3].y, u0, v1);
    }
}

// Does the divisions and the rounding once. The stamp keeps the page's address and fractions of
// its size, so the page must outlive it and keep that size.
Stamp stampOf(const Place& place) {
    float wide = 1 / float(place.page->width);
    float high = 1 / float(place.page->height);
    Stamp stamp{place.page, float(place.width), float(place.height)};
    stamp.u0 = float(place.x) * wide;
    stamp.v0 = float(place.y) * high;
    stamp.u1 = float(place.x + place.width) * wide;
    stamp.v1 = float(place.y + place.height) * high;
    setEdges(stamp.edges, *place.page, sourceOf(place));
    return stamp;
}

void add(const Stamp& stamp, float x0, float y0, std::uint32_t color) {
    float x1 = x0 + stamp.width;
    float y1 = y0 + stamp.height;
    float u0 = stamp.u0;
    float v0 = stamp.v0;
    float u1 = stamp.u1;
    float v1 = stamp.v1;
    if (clipped && !cut(x0, y0, x1, y1, u0, v0, u1, v1)) return;
    setScissor(false);
    if (vertices.size() >= mostRectangles * 4) flush();
    use(*stamp.page);
    // All four corners begin as the top left one; then 1 and 2 move to the right side, 2 and 3 to
    // the bottom.
    Vertex vertex{x0, y0, u0, v0, {}, color, {std::uint8_t(stamp.page->layer), 0, 0, 0}};
    std::copy(std::begin(stamp.edges), std::end(stamp.edges), std::begin(vertex.edges));
    vertices.resize(vertices.size() + 4);
    Vertex* corners = &vertices.back() - 3;
    std::fill(corners, corners + 4, vertex);
    corners[1].x = corners[2].x = x1;
    corners[1].u = corners[2].u = u1;
    corners[2].y = corners[3].y = y1;
    corners[2].v = corners[3].v = v1;
}

void discard() {
    vertices.clear();
    texture = 0;
    anyShrunk = false;
}

void flush() {
    std::size_t count = vertices.size() / 4;
    if (count == 0) return;
    const auto begun = std::chrono::steady_clock::now();
    Point screen = screenSize();
    // These settings are made anew for each call, so it does not depend on what other drawing has
    // left in them.
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glViewport(0, 0, int(screen.x), int(screen.y));
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    glEnable(GL_BLEND);
    glBlendEquation(GL_FUNC_ADD);
    // Colours from pack() are already multiplied by their alpha, so the source is added whole.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    if (scissor) {
        // Rounded outwards, so that pixels the clip covers only partly are kept.
        int left = int(std::floor(clip.x));
        int top = int(std::floor(clip.y));
        int right = int(std::ceil(clip.x + clip.width));
        int bottom = int(std::ceil(clip.y + clip.height));
        glEnable(GL_SCISSOR_TEST);
        // OpenGL counts from the bottom: on a screen 600 high, a clip from 100 to 300 starts at
        // 600 - 300 = 300. A negative size would be an error, hence the 0.
        glScissor(left, int(screen.y) - bottom, std::max(right - left, 0), std::max(bottom - top, 0));
    } else {
        glDisable(GL_SCISSOR_TEST);
    }
    const Program& chosen = program((anyShrunk ? 1 : 0) + (form == GL_TEXTURE_2D ? 2 : 0));
    glUseProgram(chosen.name);
    glUniform2f(chosen.screen, screen.x, screen.y);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(form, texture != 0 ? texture : sharedTexture());
    glBindSampler(0, 0);
    glBindVertexArray(vertexArray);
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(vertices.size() * sizeof(Vertex)), vertices.data(), GL_STREAM_DRAW);
    glDrawElements(GL_TRIANGLES, GLsizei(count * 6), GL_UNSIGNED_SHORT, nullptr);
    glBindVertexArray(0);
    // Switched off for whoever draws next. The flag `scissor` stays, so more turned quads under
    // this clip can still share a call.
    glDisable(GL_SCISSOR_TEST);
    vertices.clear();
    anyShrunk = false;
    ++calls;
    // The time taken to issue the commands; the graphics chip may finish them later.
    drawing += std::chrono::steady_clock::now() - begun;
}

double drawMilliseconds() {
    return std::exchange(drawing, {}).count();
}

int drawCalls() {
    int count = calls;
    calls = 0;
    return count;
}

// Red lies in the lowest byte, alpha in the highest. Full red at alpha 0.5 gives 0.5 * 255 + 0.5 =
// 128 for both, so 0x80000080.
std::uint32_t pack(Color color) {
    float alpha = std::clamp(color.a, 0.f, 1.f);
    auto channel = [&](float value) { return std::uint32_t(std::clamp(value, 0.f, 1.f) * alpha * 255 + 0.5f); };
    return channel(color.r) | channel(color.g) << 8 | channel(color.b) << 16 | std::uint32_t(alpha * 255 + 0.5f) << 24;
}

}  // namespace platform::batch
