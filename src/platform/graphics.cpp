/*
 * Manages the OpenGL objects behind pictures and 3D drawing: textures with their smaller levels,
 * shader programs, and multisampled canvases. Pixels pass through inRows, which multiplies them
 * with their alpha piece by piece, and uploadTexture sends them to the chip. Between beginTarget
 * and endTarget, drawing goes into a canvas, which is then resolved into the picture or the
 * screen; readTarget later fetches a picture's pixels back. The flags `textureOld` and
 * `targetNewer` tell which side holds the newer content. A context number lets each Image discard
 * names that belong to a closed context.
 */
#include "platform/graphics.h"

#include <SDL.h>

#include <algorithm>
#include <bit>
#include <optional>
#include <utility>

#include "platform/app.h"
#include "platform/log.h"
#include "platform/picture_data.h"

namespace platform {
namespace {

constexpr int samples = 4;

// closeGraphics() counts it up, and forgetOldContext() compares it with the number kept in each
// image.
int context = 1;  // number of the present OpenGL context: what was made for an earlier one is gone
GLuint whiteTexture = 0;

// Where 3D is drawn and then smoothed, before it goes to its picture or the screen.
struct Canvas {
    int width = 0;
    int height = 0;
    GLuint frameBuffer = 0;
    GLuint color = 0;
    GLuint depth = 0;
    GLuint smoothFrameBuffer = 0;  // for the screen, whose pixel format GL may not smooth into directly
    GLuint smoothColor = 0;
};
// Kept in order of last use, so chooseCanvas() can recycle the last one.
Canvas canvases[4];  // the one in use comes first

// Does not own the image, which must therefore live until endTarget() clears this.
Image* target = nullptr;  // empty: the screen

// Also fits a canvas without its smooth part, since OpenGL ignores the name 0 when deleting.
void release(Canvas& canvas) {
    GLuint frameBuffers[] = {canvas.frameBuffer, canvas.smoothFrameBuffer};
    GLuint buffers[] = {canvas.color, canvas.depth, canvas.smoothColor};
    glDeleteFramebuffers(2, frameBuffers);
    glDeleteRenderbuffers(3, buffers);
    canvas = {};
}

// A sample count of 0 gives an ordinary buffer without multisampling.
GLuint makeBuffer(GLenum format, int sampleCount, int width, int height) {
    GLuint buffer = 0;
    glGenRenderbuffers(1, &buffer);
    glBindRenderbuffer(GL_RENDERBUFFER, buffer);
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, sampleCount, format, width, height);
    return buffer;
}

GLuint makeFrameBuffer(GLuint color, GLuint depth) {
    GLuint frameBuffer = 0;
    glGenFramebuffers(1, &frameBuffer);
    glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, color);
    if (depth) glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, depth);
    return frameBuffer;
}

// Puts a canvas of exactly this size at the front, building it in the place of the least recently
// used one if none fits. Callers must bind its frame buffer themselves afterwards, as the building
// changes the binding.
void chooseCanvas(int width, int height) {
    auto fits = [&](const Canvas& canvas) { return canvas.width == width && canvas.height == height; };
    auto found = std::find_if(std::begin(canvases), std::end(canvases), fits);
    if (found == std::end(canvases)) {
        --found;
        if (found->frameBuffer != 0) release(*found);
        // The size asked for is kept, not the enlarged one below: fits(), the viewport and the
        // final copy all go by it. A side of 512 gets buffers of 513 but is still found as 512.
        found->width = width;
        found->height = height;
        // For sides that are powers of two, a software driver would first compile a special shader.
        width += std::has_single_bit(unsigned(width));
        height += std::has_single_bit(unsigned(height));
        found->color = makeBuffer(GL_RGBA8, samples, width, height);
        found->depth = makeBuffer(GL_DEPTH24_STENCIL8, samples, width, height);
        found->frameBuffer = makeFrameBuffer(found->color, found->depth);
    }
    // Moves the chosen canvas to the front and keeps the order of the others: A B C D becomes C A
    // B D when C is used.
    std::rotate(std::begin(canvases), found, found + 1);
}

// Leaves the new texture bound, which textureOf() relies on when it fills the white one. The
// storage is fixed in size and number of levels, so only the contents can change later.
GLuint makeTexture(int width, int height, int levels) {
    GLuint texture = 0;
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexStorage2D(GL_TEXTURE_2D, levels, GL_RGBA8, width, height);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, levels > 1 ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return texture;
}

GLuint compile(GLenum kind, const char* source) {
    // The version line has to come before everything else in a shader, so it is joined on here.
    const char* parts[] = {"#version 300 es\nprecision highp float;\nprecision highp int;\n", source};
    GLuint shader = glCreateShader(kind);
    glShaderSource(shader, 2, parts, nullptr);
    glCompileShader(shader);
    GLint good = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
    if (good) return shader;
    char message[1000] = "";
    glGetShaderInfoLog(shader, sizeof message, nullptr, message);
    warn("shader", message);
    glDeleteShader(shader);
    return 0;
}

// Turns straight colours into ones multiplied with alpha, packed with red in the lowest byte and
// alpha in the highest.
void multiply(const Pixel* from, std::uint32_t* to, std::size_t count) {
    for (std::size_t i = 0; i < count; ++i) {
        Pixel p = from[i];
        if (p.a == 255) {
            to[i] = std::uint32_t(p.r | p.g << 8 | p.b << 16) | 0xff000000u;
        } else {
            // Red and blue in one multiplication; (n + 128 + (n + 128 >> 8)) >> 8 is n / 255, rounded.
            std::uint32_t redBlue = std::uint32_t(p.r | p.b << 16) * p.a + 0x800080u;
            // Green ends in bits 8 to 15, where it belongs, so it is not shifted down. For 200 at
            // alpha 128: 25600 + 128 = 25728, plus 100 is 25828, and the mask leaves 100 in the
            // second byte; 200 * 128 / 255 is 100.4.
            std::uint32_t green = std::uint32_t(p.g) * p.a + 0x80u;
            redBlue = (redBlue + (redBlue >> 8 & 0xff00ffu)) >> 8 & 0xff00ffu;
            green = (green + (green >> 8)) & 0xff00u;
            to[i] = redBlue | green | std::uint32_t(p.a) << 24;
        }
    }
}

// Each pixel becomes the mean of four. `to` may be `from`.
void halve(const std::uint32_t* from, int width, int height, std::uint32_t* to) {
    // With a side of one pixel the step is 0, so the same pixel counts twice instead of one
    // outside being read. The last column or row of an odd side is left out.
    const int right = width > 1, below = height > 1 ? width : 0;
    for (int y = 0; y < std::max(height / 2, 1); ++y) {
        for (int x = 0; x < std::max(width / 2, 1); ++x) {
            const std::uint32_t* at = from + 2 * (y * width + x);
            const auto mean = [&](int shift) {  // of every other channel
                // Two channels are summed at once in 16-bit halves, which the largest sum, 4 * 255
                // + 2, cannot overflow. The starting 2 in each half rounds: 1, 2, 2, 2 give 9 >> 2
                // = 2.
                std::uint32_t sum = 0x20002u;
                for (const int step : {0, right, below, below + right}) sum += at[step] >> shift & 0xff00ffu;
                return (sum >> 2 & 0xff00ffu) << shift;
            };
            *to++ = mean(0) | mean(8);
        }
    }
}

// A picture's texture with its smaller levels. The driver could make those, but a software driver compiles a shader for
// every shape of picture first, and waits for each level.
void uploadTexture(Image& image) {
    // Enough levels to reach a single pixel: 300 by 200 gives 9, with widths 300, 150, 75, 37, 18,
    // 9, 4, 2, 1.
    const int levels = std::bit_width(unsigned(std::max(image.width, image.height)));
    if (image.texture == 0) image.texture = makeTexture(image.width, image.height, levels);
    glBindTexture(GL_TEXTURE_2D, image.texture);
    int width = std::max(image.width / 2, 1), height = std::max(image.height / 2, 1);
    static std::vector<std::uint32_t> smaller;
    smaller.resize(std::max(smaller.size(), std::size_t(width) * std::size_t(height)));
    inRows(image, [&](int top, int count, const std::uint32_t* rows) {
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, top, image.width, count, GL_RGBA, GL_UNSIGNED_BYTE, rows);
        // Pieces start at even rows, so no pair of rows is split between two of them. The test
        // skips a last single row that has no partner: at width 300 and height 109 the second
        // piece starts at row 108, and 54 is not below 54. Halving it would write past the end of
        // level 1.
        if (top / 2 < height) halve(rows, image.width, count, smaller.data() + top / 2 * width);
    });
    for (int level = 1; level < levels && image.target == 0; ++level) {  // a camera's picture shows level 0 only
        glTexSubImage2D(GL_TEXTURE_2D, level, 0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, smaller.data());
        // Works in place, because each result is written at or before the pixels it was read from.
        halve(smaller.data(), width, height, smaller.data());
        width = std::max(width / 2, 1);
        height = std::max(height / 2, 1);
    }
    image.textureOld = false;
}

}  // namespace

bool graphicsReady() {
    return SDL_GL_GetCurrentContext() != nullptr;
}

GLuint makeProgram(const char* vertexSource, const char* fragmentSource) {
    GLuint vertex = compile(GL_VERTEX_SHADER, vertexSource);
    GLuint fragment = compile(GL_FRAGMENT_SHADER, fragmentSource);
    if (vertex == 0 || fragment == 0) return 0;
    GLuint program = glCreateProgram();
    glAttachShader(program, vertex);
    glAttachShader(program, fragment);
    glLinkProgram(program);
    // The shaders are attached, so OpenGL only marks them now and frees them together with the
    // program.
    glDeleteShader(vertex);
    glDeleteShader(fragment);
    GLint good = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &good);
    if (good) return program;
    char message[1000] = "";
    glGetProgramInfoLog(program, sizeof message, nullptr, message);
    warn("shader", message);
    glDeleteProgram(program);
    return 0;
}

GLuint makeRectangleIndices() {
    std::vector<std::uint16_t> indices;
    indices.reserve(mostRectangles * 6);
    for (std::size_t i = 0; i < mostRectangles; ++i) {
        // Rectangle 1 gets 4, 5, 6 and 4, 6, 7. The highest index is 16000 * 4 - 1 = 63999, within
        // 16 bits.
        for (std::size_t corner : {0, 1, 2, 0, 2, 3}) indices.push_back(std::uint16_t(i * 4 + corner));
    }
    GLuint buffer = 0;
    glGenBuffers(1, &buffer);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffer);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size() * sizeof indices[0]), indices.data(),
                 GL_STATIC_DRAW);
    return buffer;
}

// Calls `take` with the first row, the number of rows and their multiplied pixels, from top to
// bottom. The pixels are valid only during that call, and `take` must not call inRows() again,
// since the buffers are shared.
void inRows(Image& image, const std::function<void(int, int, const std::uint32_t*)>& take) {
    constexpr int most = 1 << 15;  // pixels: few enough for the processor's cache
    // An even number, as uploadTexture() halves each piece by itself: width 1000 gives 32 rows,
    // and very wide pictures still get 2.
    const int rows = std::max(most / image.width / 2, 1) * 2;
    const auto width = std::size_t(image.width);
    static std::vector<Pixel> unpacked;
    static std::vector<std::uint32_t> multiplied;
    unpacked.resize(std::max(unpacked.size(), width * std::size_t(rows)));
    multiplied.resize(unpacked.size());
    std::optional<Unpacker> unpacker;  // unpacks piece by piece, if only the graphics chip needs the pixels
    if (image.packed && image.unpacked.empty()) {
        std::byte header[sizeof(PictureHeader)];
        // The header comes first in the packed data and must be read off before the pixels.
        unpacker.emplace(*image.packed).read(header);
    }
    for (int top = 0; top < image.height; top += rows) {
        const int count = std::min(rows, image.height - top);
        const std::size_t pixels = width * std::size_t(count);
        // The unpacker only moves forward, so each piece lands at the start of the buffer, over
        // the previous one.
        if (unpacker) unpacker->read(std::as_writable_bytes(std::span(unpacked).first(pixels)));
        multiply(unpacker ? unpacked.data() : &pixelsOf(image)[width * std::size_t(top)], multiplied.data(), pixels);
        take(top, count, multiplied.data());
    }
}

GLuint textureOf(const Texture& picture) {
    if (!picture) {
        if (whiteTexture == 0) {
            whiteTexture = makeTexture(1, 1, 1);
            std::uint32_t white = 0xffffffff;
            glTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, &white);
        }
        return whiteTexture;
    }
    return textureOf(*picture->impl().image);
}

GLuint textureOf(Image& image) {
    forgetOldContext(image);
    // When the chip holds the newer picture, an upload would overwrite what was drawn there with
    // older pixels.
    if (image.texture == 0 || (image.textureOld && !image.targetNewer)) uploadTexture(image);
    return image.texture;
}

void beginTarget(const Texture& picture, Color background) {
    if (picture && picture->impl().image->own.empty()) picture->paint();  // gives it pixels of its own
    target = picture ? picture->impl().image.get() : nullptr;
    if (target) forgetOldContext(*target);
    if (target && target->target == 0) {
        // From now on the GUI shows this texture, too.
        if (target->place.page) leave(std::exchange(target->place, {}));
        if (target->texture == 0) {  // without pixels: the camera will draw them
            target->texture = makeTexture(target->width, target->height, 1);
            // Keeps textureOf() below from uploading pixels into a texture that is about to be
            // drawn.
            target->textureOld = false;
        }
        GLuint texture = textureOf(picture);
        glBindTexture(GL_TEXTURE_2D, texture);
        // Only level 0 is drawn from now on, so smaller levels from an earlier upload must no
        // longer be used.
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
        glGenFramebuffers(1, &target->target);
        glBindFramebuffer(GL_FRAMEBUFFER, target->target);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    }
    Point screen = screenSize();
    chooseCanvas(target ? target->width : int(screen.x), target ? target->height : int(screen.y));
    glBindFramebuffer(GL_FRAMEBUFFER, canvases[0].frameBuffer);
    glViewport(0, 0, canvases[0].width, canvases[0].height);
    // Clearing obeys the scissor and the write masks, so what the last drawing left set would keep
    // parts of the old contents.
    glDisable(GL_SCISSOR_TEST);
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    glDepthMask(GL_TRUE);
    glClearDepthf(1);
    glClearColor(background.r, background.g, background.b, background.a);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

void endTarget() {
    Canvas& canvas = canvases[0];
    const auto copy = [width = canvas.width, height = canvas.height](GLuint from, GLuint to) {
        glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
        glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
        // Copying from a multisampled buffer merges its samples; OpenGL ES wants both rectangles
        // equal for that.
        glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    };
    if (target) {
        copy(canvas.frameBuffer, target->target);
        // The image's own pixels are now out of date until readTarget() fetches these.
        target->targetNewer = true;
    } else {
        // Made at the first use for the screen and kept with the canvas until release().
        if (canvas.smoothColor == 0) {
            canvas.smoothColor = makeBuffer(GL_RGBA8, 0, canvas.width, canvas.height);
            canvas.smoothFrameBuffer = makeFrameBuffer(canvas.smoothColor, 0);
        }
        copy(canvas.frameBuffer, canvas.smoothFrameBuffer);
        copy(canvas.smoothFrameBuffer, 0);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    target = nullptr;
}

// Brings the image's own pixels up to date after drawing on the chip, and does nothing if they
// already are. `own` must have room for the whole picture.
void readTarget(Image& image) {
    forgetOldContext(image);
    if (!image.targetNewer) return;
    image.targetNewer = false;
    glBindFramebuffer(GL_FRAMEBUFFER, image.target);
    glReadPixels(0, 0, image.width, image.height, GL_RGBA, GL_UNSIGNED_BYTE, image.own.data());
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    for (Pixel& p : image.own) {
        if (p.a == 0 || p.a == 255) continue;
        // Undoes the multiplication, as own pixels are kept straight: 100 at alpha 128 becomes
        // 199. The limit catches channels above their alpha, and alpha 0 was skipped because it
        // cannot divide.
        auto divided = [&](std::uint8_t channel) { return std::uint8_t(std::min(255, channel * 255 / p.a)); };
        p = {divided(p.r), divided(p.g), divided(p.b), p.a};
    }
}

// Has to run while the context is still current, because it deletes objects in it. Images are not
// visited: the new context number makes each forget its names when it is next used.
void closeGraphics() {
    for (Canvas& canvas : canvases) {
        if (canvas.frameBuffer != 0) release(canvas);
    }
    glDeleteTextures(1, &whiteTexture);
    whiteTexture = 0;
    dropPages();
    ++context;
}

// Names are only set to 0, not deleted: they went with their context, and the same numbers may
// stand for other objects now. The old flags cause a fresh upload; anything drawn on the chip and
// not read back is lost.
void forgetOldContext(Image& image) {
    if (image.context == context) return;
    image.context = context;
    image.place = {};
    image.placeOld = true;
    image.texture = 0;
    image.textureOld = true;
    image.target = 0;
    image.targetNewer = false;
}

Image::~Image() {
    // Comes first so that names from a closed context are not handed on for release in the present
    // one.
    forgetOldContext(*this);
    if (place.page) leave(place);
    if (texture != 0) leaveTexture(texture, target);
}

}  // namespace platform
