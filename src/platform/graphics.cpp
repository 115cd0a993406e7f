#include "platform/graphics.h"

#include <SDL.h>

#include <algorithm>
#include <utility>

#include "platform/app.h"
#include "platform/log.h"
#include "platform/picture_data.h"

namespace platform {
namespace {

constexpr int samples = 4;

int context = 1;  // counts them
GLuint whiteTexture = 0;

// Where 3D is drawn and then smoothed, before it goes to its picture or the screen.
struct Canvas {
    int width = 0;
    int height = 0;
    GLuint frameBuffer = 0;
    GLuint color = 0;
    GLuint depth = 0;
    GLuint smoothFrameBuffer = 0;
    GLuint smoothColor = 0;
};
Canvas canvases[4];  // the one in use first

Image* target = nullptr;  // empty: the screen

void release(Canvas& canvas) {
    GLuint frameBuffers[] = {canvas.frameBuffer, canvas.smoothFrameBuffer};
    GLuint buffers[] = {canvas.color, canvas.depth, canvas.smoothColor};
    glDeleteFramebuffers(2, frameBuffers);
    glDeleteRenderbuffers(3, buffers);
    canvas = {};
}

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

void chooseCanvas(int width, int height) {
    auto fits = [&](const Canvas& canvas) { return canvas.width == width && canvas.height == height; };
    auto found = std::find_if(std::begin(canvases), std::end(canvases), fits);
    if (found == std::end(canvases)) {
        --found;
        if (found->frameBuffer != 0) release(*found);
        found->width = width;
        found->height = height;
        found->color = makeBuffer(GL_RGBA8, samples, width, height);
        found->depth = makeBuffer(GL_DEPTH24_STENCIL8, samples, width, height);
        found->smoothColor = makeBuffer(GL_RGBA8, 0, width, height);
        found->frameBuffer = makeFrameBuffer(found->color, found->depth);
        found->smoothFrameBuffer = makeFrameBuffer(found->smoothColor, 0);
    }
    std::rotate(std::begin(canvases), found, found + 1);
}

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
    const char* parts[] = {"#version 300 es\nprecision highp float;\nprecision highp int;\n", source};
    GLuint shader = glCreateShader(kind);
    glShaderSource(shader, 2, parts, nullptr);
    glCompileShader(shader);
    GLint good = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
    if (good) return shader;
    char message[1000] = "";
    glGetShaderInfoLog(shader, sizeof message, nullptr, message);
    log("shader", message);
    glDeleteShader(shader);
    return 0;
}

void multiply(const Pixel* from, std::uint32_t* to, std::size_t count) {
    for (std::size_t i = 0; i < count; ++i) {
        Pixel p = from[i];
        if (p.a == 255) {
            to[i] = std::uint32_t(p.r | p.g << 8 | p.b << 16) | 0xff000000u;
        } else {
            // Red and blue in one multiplication; (n + 128 + (n + 128 >> 8)) >> 8 is n / 255, rounded.
            std::uint32_t redBlue = std::uint32_t(p.r | p.b << 16) * p.a + 0x800080u;
            std::uint32_t green = std::uint32_t(p.g) * p.a + 0x80u;
            redBlue = (redBlue + (redBlue >> 8 & 0xff00ffu)) >> 8 & 0xff00ffu;
            green = (green + (green >> 8)) & 0xff00u;
            to[i] = redBlue | green | std::uint32_t(p.a) << 24;
        }
    }
}

// Level 0 of a picture's texture, and the smaller ones from it.
void uploadTexture(Image& image) {
    if (image.texture == 0) {
        int levels = 1;
        while ((std::max(image.width, image.height) >> levels) > 0) ++levels;
        image.texture = makeTexture(image.width, image.height, levels);
    }
    glBindTexture(GL_TEXTURE_2D, image.texture);
    inRows(image, [&](int top, int count, const std::uint32_t* rows) {
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, top, image.width, count, GL_RGBA, GL_UNSIGNED_BYTE, rows);
    });
    glGenerateMipmap(GL_TEXTURE_2D);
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
    glDeleteShader(vertex);
    glDeleteShader(fragment);
    GLint good = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &good);
    if (good) return program;
    char message[1000] = "";
    glGetProgramInfoLog(program, sizeof message, nullptr, message);
    log("shader", message);
    glDeleteProgram(program);
    return 0;
}

GLuint makeRectangleIndices() {
    std::vector<std::uint16_t> indices;
    indices.reserve(mostRectangles * 6);
    for (std::size_t i = 0; i < mostRectangles; ++i) {
        for (std::size_t corner : {0, 1, 2, 0, 2, 3}) indices.push_back(std::uint16_t(i * 4 + corner));
    }
    GLuint buffer = 0;
    glGenBuffers(1, &buffer);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffer);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size() * sizeof indices[0]), indices.data(),
                 GL_STATIC_DRAW);
    return buffer;
}

void inRows(Image& image, const std::function<void(int, int, const std::uint32_t*)>& take) {
    const bool read = !image.unpacked.empty();
    const std::span<const Pixel> pixels = pixelsOf(image);
    const int width = image.width;
    const int height = image.height;
    constexpr int most = 1 << 15;  // so many pixels stay in the processor's cache
    static std::vector<std::uint32_t> multiplied;
    int rows = std::clamp(most / width, 1, height);
    multiplied.resize(std::max(multiplied.size(), std::size_t(width) * std::size_t(rows)));
    for (int top = 0; top < height; top += rows) {
        int count = std::min(rows, height - top);
        multiply(pixels.data() + std::ptrdiff_t(top) * width, multiplied.data(),
                 std::size_t(width) * std::size_t(count));
        take(top, count, multiplied.data());
    }
    if (!read) image.unpacked = std::vector<std::byte>();  // the graphics chip's copy is enough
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
    if (image.texture == 0 || (image.textureOld && !image.targetNewer)) uploadTexture(image);
    return image.texture;
}

void beginTarget(const Texture& picture, Color background) {
    if (picture && picture->impl().image->own.empty()) picture->paint();  // pixels that it shares with nobody
    target = picture ? picture->impl().image.get() : nullptr;
    if (target) forgetOldContext(*target);
    if (target && target->target == 0) {
        // From now on the GUI shows this texture, too.
        if (target->place.page) leave(std::exchange(target->place, {}));
        if (target->texture == 0) {  // the camera fills it: nothing is sent
            target->texture = makeTexture(target->width, target->height, 1);
            target->textureOld = false;
        }
        GLuint texture = textureOf(picture);
        glBindTexture(GL_TEXTURE_2D, texture);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
        glGenFramebuffers(1, &target->target);
        glBindFramebuffer(GL_FRAMEBUFFER, target->target);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    }
    Point screen = screenSize();
    chooseCanvas(target ? target->width : int(screen.x), target ? target->height : int(screen.y));
    glBindFramebuffer(GL_FRAMEBUFFER, canvases[0].frameBuffer);
    glViewport(0, 0, canvases[0].width, canvases[0].height);
    glDisable(GL_SCISSOR_TEST);
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    glDepthMask(GL_TRUE);
    glClearDepthf(1);
    glClearColor(background.r, background.g, background.b, background.a);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

void endTarget() {
    const Canvas& canvas = canvases[0];
    int width = canvas.width;
    int height = canvas.height;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, canvas.frameBuffer);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, canvas.smoothFrameBuffer);
    glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, canvas.smoothFrameBuffer);
    if (target) {  // a picture's top row comes first
        glBindFramebuffer(GL_DRAW_FRAMEBUFFER, target->target);
        glBlitFramebuffer(0, 0, width, height, 0, height, width, 0, GL_COLOR_BUFFER_BIT, GL_NEAREST);
        target->targetNewer = true;
    } else {
        glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
        glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    target = nullptr;
}

void readTarget(Image& image) {
    forgetOldContext(image);
    if (!image.targetNewer) return;
    image.targetNewer = false;
    glBindFramebuffer(GL_FRAMEBUFFER, image.target);
    glReadPixels(0, 0, image.width, image.height, GL_RGBA, GL_UNSIGNED_BYTE, image.own.data());
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    for (Pixel& p : image.own) {
        if (p.a == 0 || p.a == 255) continue;
        auto divided = [&](std::uint8_t channel) { return std::uint8_t(std::min(255, channel * 255 / p.a)); };
        p = {divided(p.r), divided(p.g), divided(p.b), p.a};
    }
}

void closeGraphics() {
    for (Canvas& canvas : canvases) {
        if (canvas.frameBuffer != 0) release(canvas);
    }
    glDeleteTextures(1, &whiteTexture);
    whiteTexture = 0;
    dropPages();
    ++context;
}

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
    forgetOldContext(*this);
    if (place.page) leave(place);
    if (texture != 0) leaveTexture(texture, target);
}

}  // namespace platform
