// Draws the scene: what a camera sees is sorted into as few changes of state as the order allows. Things that look
// alike are drawn together; the pose of a figure is worked out only when somebody sees it.
#include <algorithm>
#include <array>
#include <chrono>
#include <cmath>
#include <cstring>
#include <deque>
#include <glm/gtc/matrix_transform.hpp>
#include <glm/gtc/type_ptr.hpp>
#include <string>
#include <tuple>
#include <utility>

#include "platform/app.h"
#include "platform/graphics.h"
#include "platform/scene_state.h"

namespace platform {

namespace {

// The shaders spell this number out as instances[64], so both vertex shaders have to change with
// it. An Instance has 64 bytes, so one call reads 64 * 64 = 4096 bytes.
constexpr std::size_t mostInstances = 64;  // drawn with one call
// Three rows each make the 240 vectors of the Bones block in the vertex shader. Bones of a
// skeleton beyond the 80th are not worked out.
constexpr std::size_t mostBones = 80;
// Far outside the rings that distances give: 1000 m comes to ring 14.
constexpr int lastRing = 100;

// The shaders declare the same blocks.
struct ViewBlock {
    // The order and types must stay those of the View block below. Each member is made of whole
    // vec4s, so std140 adds no gaps; a lone float or vec3 here would shift what follows.
    glm::mat4 projection;  // from the world to the screen
    glm::vec4 eye;         // its position; w: the haze
    glm::vec4 background;
    glm::vec4 toSun;  // its direction; w: the angle from one lamp to the next
    glm::vec4 sun;
    glm::vec4 sky;
    glm::vec4 ground;
};

// The fourth row of a world matrix is 0, 0, 0, 1 and is left out. The size of 64 bytes is also the
// stride that std140 gives the array in the shaders.
struct Instance {
    glm::vec4 world[3];  // rows
    glm::vec4 color;
};

// programOf() puts this in front of both stages of each program that it makes. The particle
// shaders do without it and take their projection as a plain uniform.
const char* const viewBlock = R"(
layout(std140) uniform View {
    mat4 projection;
    vec4 eye;
    vec4 background;
    vec4 toSun;
    vec4 sun;
    vec4 sky;
    vec4 ground;
};
)";

// Skinning blends the rows of four bones by weight and then applies the blended matrix once. A
// shadow slides each point away from the lamp until it is level with the object's origin: 2 m
// above it, with toSun.y at 0.5, the point moves 4 lengths of toLamp and so sinks by 2 m. Each
// instance turns the lamp by a further toSun.w around the vertical.
const char* const vertexShader = R"(
struct Instance { vec4 x; vec4 y; vec4 z; vec4 color; };
layout(std140) uniform Instances { Instance instances[64]; };
#ifdef SKINNED
layout(std140) uniform Bones { vec4 bones[240]; };
layout(location = 3) in uvec4 boneIndices;
layout(location = 4) in vec4 weights;
#endif
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 5) in vec4 light;
out vec2 atUv;
out vec4 atColor;
#ifdef LIT
out vec3 atNormal;
out vec4 atLight;
out vec3 toEye;
#endif
void main() {
#ifdef SHADOW
    Instance self = instances[0];  // it is drawn once for each lamp
#else
    Instance self = instances[gl_InstanceID];
#endif
    vec4 place = vec4(position, 1.0);
    vec3 facing = normal;
#ifdef SKINNED
    uvec4 at = boneIndices * 3u;
    vec4 x = bones[at.x] * weights.x + bones[at.y] * weights.y + bones[at.z] * weights.z + bones[at.w] * weights.w;
    vec4 y = bones[at.x + 1u] * weights.x + bones[at.y + 1u] * weights.y + bones[at.z + 1u] * weights.z +
             bones[at.w + 1u] * weights.w;
    vec4 z = bones[at.x + 2u] * weights.x + bones[at.y + 2u] * weights.y + bones[at.z + 2u] * weights.z +
             bones[at.w + 2u] * weights.w;
    place = vec4(dot(x, place), dot(y, place), dot(z, place), 1.0);
    facing = vec3(dot(x.xyz, facing), dot(y.xyz, facing), dot(z.xyz, facing));
#endif
    vec3 world = vec3(dot(self.x, place), dot(self.y, place), dot(self.z, place));
#ifdef SHADOW
    float turn = float(gl_InstanceID) * toSun.w;
    vec3 toLamp = toSun.xyz;
    toLamp.xz = toSun.xz * cos(turn) + vec2(toSun.z, -toSun.x) * sin(turn);
    world -= toLamp * ((world.y - self.y.w) / toSun.y);
    world.y += 0.03;  // clear of ground that slopes a little
#endif
    gl_Position = projection * vec4(world, 1.0);
    atUv = uv;
    atColor = self.color;
#ifdef LIT
    atNormal = vec3(dot(self.x.xyz, facing), dot(self.y.xyz, facing), dot(self.z.xyz, facing));
    atLight = light;
    toEye = eye.xyz - world;
#else
    atColor.rgb *= light.rgb * 2.0;
#endif
}
)";

// Colours are squared on the way in and rooted on the way out, which is close to how a screen shows them.
const char* const fragmentShader = R"(
uniform sampler2D picture;
uniform float shine;
in vec2 atUv;
in vec4 atColor;
#ifdef LIT
in vec3 atNormal;
in vec4 atLight;
in vec3 toEye;
#endif
out vec4 pixel;
void main() {
    vec4 seen = texture(picture, atUv);
#ifdef CUTOUT
    if (seen.a < 0.4) discard;
#endif
#ifdef OPAQUE
    vec3 color = seen.rgb * atColor.rgb;
#else
    vec3 color = seen.rgb / max(seen.a, 0.004) * atColor.rgb;
#endif
#ifdef LIT
    vec3 normal = normalize(gl_FrontFacing ? atNormal : -atNormal);
    float facing = dot(normal, toSun.xyz);
    vec3 soft = mix(ground.rgb, sky.rgb, normal.y * 0.5 + 0.5) * atLight.rgb;
    vec3 light = soft + sun.rgb * (max(facing * 0.85 + 0.15, 0.0) * atLight.a);
    color = color * color * light;
#ifdef SHINY
    vec3 eyeward = normalize(toEye);
    float gleam = max(dot(normal, normalize(toSun.xyz + eyeward)), 0.0);
    gleam *= gleam;
    gleam *= gleam;
    gleam *= gleam;
    float rim = 1.0 - max(dot(normal, eyeward), 0.0);
    color += shine * (sun.rgb * (gleam * gleam * 0.5 + gleam * 0.12) * atLight.a + soft * sqrt(color) * (rim * rim * rim * 0.4));
#endif
#ifdef HAZY
    color = mix(background.rgb * background.rgb, color, exp2(-dot(toEye, toEye) * eye.w * eye.w));
#endif
    color = sqrt(color / (0.84 + 0.18 * color));  // shadows a little open, lights soft
#endif
#if defined(OPAQUE) || defined(CUTOUT)
    pixel = vec4(color, 1.0);
#else
    float alpha = seen.a * atColor.a;
    pixel = vec4(color * alpha, alpha);
#endif
}
)";

// Light and haze are worked out for each vertex, which leaves little to do for a pixel. Colours
// are not squared here; the root of the light is multiplied in instead, which comes to the same. A
// backdrop's vertices are taken as directions (w is 0), so it doesn't shift when the camera moves,
// and its depth is put just short of the farthest, behind everything else.
const char* const matteVertexShader = R"(
struct Instance { vec4 x; vec4 y; vec4 z; vec4 color; };
layout(std140) uniform Instances { Instance instances[64]; };
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 5) in vec4 light;
out vec2 atUv;
out vec4 atColor;  // and the share of haze
void main() {
    Instance self = instances[gl_InstanceID];
    atUv = uv;
    vec3 tint = self.color.rgb * light.rgb * 2.0;
#ifdef BACKDROP
    gl_Position = projection * vec4(position, 0.0);
    gl_Position.z = gl_Position.w * 0.999999;
    atColor = vec4(tint, 0.0);
#else
    vec4 place = vec4(position, 1.0);
    vec3 world = vec3(dot(self.x, place), dot(self.y, place), dot(self.z, place));
    gl_Position = projection * vec4(world, 1.0);
#ifdef LIT
    vec3 facing = normalize(vec3(dot(self.x.xyz, normal), dot(self.y.xyz, normal), dot(self.z.xyz, normal)));
    vec3 soft = mix(ground.rgb, sky.rgb, facing.y * 0.4 + 0.6);
    tint *= sqrt(soft * 0.74 + sun.rgb * (max(dot(facing, toSun.xyz) * 0.85 + 0.15, 0.0) * light.a * 0.75));
#endif
    vec3 away = (world - eye.xyz) * eye.w;
    float clear = exp2(-dot(away, away));
    atColor = vec4(tint * clear, 1.0 - clear);
#endif
}
)";

// The haze was already taken off the tint by the vertex shader, so the background's share is just
// added. A cutout's alpha becomes coverage of the pixel: 0.2 gives 0.1, and from 0.65 on the pixel
// is fully covered. In the last case the background is scaled by the picture's alpha, because the
// blending expects colours already multiplied by it.
const char* const matteFragmentShader = R"(
uniform sampler2D picture;
in vec2 atUv;
in vec4 atColor;
out vec4 pixel;
void main() {
    vec4 seen = texture(picture, atUv, -0.5);
#if defined(OPAQUE)
    pixel = vec4(seen.rgb * atColor.rgb + background.rgb * atColor.a, 1.0);
#elif defined(CUTOUT)
    if (seen.a < 0.2) discard;
    pixel = vec4(seen.rgb / seen.a * atColor.rgb + background.rgb * atColor.a, seen.a * 2.0 - 0.3);
#else
    pixel = vec4(seen.rgb * atColor.rgb + background.rgb * (atColor.a * seen.a), seen.a);
#endif
}
)";

// The corners arrive in world space, worked out by addParticles(), so there is no matrix for an
// object.
const char* const particleVertexShader = R"(
uniform mat4 projection;
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;
out vec2 atUv;
out vec4 atColor;
void main() {
    gl_Position = projection * vec4(position, 1.0);
    atUv = uv;
    atColor = color;
}
)";

// The tint is multiplied by its own alpha because drawParticles() blends with GL_ONE for the
// source.
const char* const particleFragmentShader = R"(
uniform sampler2D picture;
in vec2 atUv;
in vec4 atColor;
out vec4 pixel;
void main() {
    pixel = texture(picture, atUv) * vec4(atColor.rgb * atColor.a, atColor.a);
}
)";

// Bits that together choose a shader variant and index drawing.programs: a lit, opaque, hazy
// surface is 1 + 8 + 32 = 41. The last entry is no flag but the number of combinations, so a new
// flag takes its value and doubles it.
enum Trait : unsigned {
    lit = 1,
    skinned = 2,
    cutout = 4,
    opaque = 8,
    shiny = 16,
    hazy = 32,
    matte = 64,
    backdrop = 128,
    shadow = 256,
    traits = 512
};

// A name of 0 means that the program isn't made yet or couldn't be made. The place of shine stays
// -1 where the shader has no use for it, and drawPieces() then leaves it alone.
struct Program {
    GLuint name = 0;
    GLint shine = -1;
};

// What the drawing keeps on the graphics chip, apart from the buffers of the meshes, which belong
// to their assets. prepare() fills the part that every camera needs; programs and the particle
// objects are made when first used.
struct Drawing {
    std::array<Program, traits> programs;
    GLuint repeating = 0;  // a sampler
    GLuint particles = 0;
    GLint particleProjection = -1;
    GLuint particleArray = 0;
    GLuint particleBuffer = 0;
    GLuint viewBuffer = 0;
    GLuint instanceBuffer = 0;
    GLuint boneBuffer = 0;
    // Offsets given to glBindBufferRange must be multiples of this. prepare() replaces it by what
    // the chip asks for.
    std::size_t alignment = 256;
} drawing;

// Makes the variant at its first use and keeps it. The matte bit adds no define; it picks the
// other pair of shaders. If a program can't be made its name stays 0, so the next call tries
// again, and drawPieces() passes over its pieces.
Program& programOf(unsigned kind) {
    Program& program = drawing.programs[kind];
    if (program.name != 0) return program;
    std::string start;
    if (kind & lit) start += "#define LIT\n";
    if (kind & skinned) start += "#define SKINNED\n";
    if (kind & cutout) start += "#define CUTOUT\n";
    if (kind & opaque) start += "#define OPAQUE\n";
    if (kind & shiny) start += "#define SHINY\n";
    if (kind & hazy) start += "#define HAZY\n";
    if (kind & backdrop) start += "#define BACKDROP\n";
    if (kind & shadow) start += "#define SHADOW\n";
    start += viewBlock;
    program.name = makeProgram((start + (kind & matte ? matteVertexShader : vertexShader)).c_str(),
                               (start + (kind & matte ? matteFragmentShader : fragmentShader)).c_str());
    if (program.name == 0) return program;
    // The place in this list is the binding point: setView() binds its buffer to 0, drawPieces()
    // the instances to 1 and the bones to 2.
    const char* const blocks[] = {"View", "Instances", "Bones"};
    for (GLuint i = 0; i < 3; ++i) {
        GLuint block = glGetUniformBlockIndex(program.name, blocks[i]);
        // A block that a variant doesn't declare, such as Bones without SKINNED, has no index and
        // is passed over.
        if (block != GL_INVALID_INDEX) glUniformBlockBinding(program.name, block, i);
    }
    program.shine = glGetUniformLocation(program.name, "shine");
    return program;
}

// Keeps ground sharp that is seen at a flat angle. A graphics chip does it for nothing; in software it would cost more
// than all the rest.
void sharpenFlatAngles(GLuint sampler) {
    constexpr GLenum maxAnisotropy = 0x84FE;
    // glGetString may answer with null; that counts as a no.
    auto says = [](GLenum question, const char* word) {
        const auto* answer = reinterpret_cast<const char*>(glGetString(question));
        return answer && std::strstr(answer, word);
    };
    // llvmpipe is the software renderer of Mesa, where the extension is offered but has to be paid
    // for by the processor.
    if (says(GL_EXTENSIONS, "texture_filter_anisotropic") && !says(GL_RENDERER, "llvmpipe"))
        glSamplerParameterf(sampler, maxAnisotropy, 8);
}

// Has to succeed before anything is drawn; once all is set up, it costs two checks. Buffer names
// belong to a graphics context, so when the view buffer is no longer known, everything is
// forgotten and made anew.
bool prepare() {
    if (!graphicsReady()) return false;
    if (drawing.viewBuffer != 0 && glIsBuffer(drawing.viewBuffer)) return true;
    // The old names are dropped, not deleted: in a new context they could belong to something
    // else. Setting them to 0 also makes programOf() and prepareParticles() start again.
    drawing = {};
    glGenBuffers(1, &drawing.viewBuffer);
    // A generated name counts as a buffer only after it was bound once. Without this, glIsBuffer
    // above could say no to a fresh buffer and set everything up again.
    glBindBuffer(GL_UNIFORM_BUFFER, drawing.viewBuffer);
    glGenBuffers(1, &drawing.instanceBuffer);
    glGenBuffers(1, &drawing.boneBuffer);
    GLint alignment = 0;
    glGetIntegerv(GL_UNIFORM_BUFFER_OFFSET_ALIGNMENT, &alignment);
    // At least the size of one vec4, so that the step in addBones() can't become 0.
    drawing.alignment = std::size_t(std::max(alignment, 16));
    // While bound, a sampler takes precedence over the settings of the texture itself. So one
    // picture can repeat on a tiled material and keep its own edges elsewhere.
    glGenSamplers(1, &drawing.repeating);
    glSamplerParameteri(drawing.repeating, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
    glSamplerParameteri(drawing.repeating, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glSamplerParameteri(drawing.repeating, GL_TEXTURE_WRAP_S, GL_REPEAT);
    glSamplerParameteri(drawing.repeating, GL_TEXTURE_WRAP_T, GL_REPEAT);
    sharpenFlatAngles(drawing.repeating);
    return true;
}

// Uploads a mesh when it is first drawn and afterwards just hands out its buffers. The model's
// vertices and indices are read at that moment; later changes to them wouldn't reach the chip.
const MeshBuffers& buffersOf(Asset& asset, int mesh) {
    asset.meshBuffers.resize(asset.model.meshes.size());
    MeshBuffers& buffers = asset.meshBuffers[std::size_t(mesh)];
    if (buffers.array != 0) return buffers;
    const Mesh& data = asset.model.meshes[std::size_t(mesh)];
    glGenVertexArrays(1, &buffers.array);
    glBindVertexArray(buffers.array);
    glGenBuffers(1, &buffers.vertices);
    glBindBuffer(GL_ARRAY_BUFFER, buffers.vertices);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(data.vertices.size() * sizeof(Vertex)), data.vertices.data(),
                 GL_STATIC_DRAW);
    glGenBuffers(1, &buffers.indices);
    // The vertex array remembers this binding, so the array must be bound already; drawPieces()
    // later binds only the array.
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers.indices);
    // Indices have 16 bits, which is also what the 2 and GL_UNSIGNED_SHORT in drawPieces() count
    // on.
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(data.indices.size() * 2), data.indices.data(), GL_STATIC_DRAW);
    auto at = [](std::size_t offset) { return reinterpret_cast<const void*>(offset); };
    for (GLuint i = 0; i < 6; ++i) glEnableVertexAttribArray(i);
    // The first number of each line is the location in the shaders; 3 and 4 are read by skinned
    // variants only.
    glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, sizeof(Vertex), at(offsetof(Vertex, position)));
    glVertexAttribPointer(1, 3, GL_FLOAT, GL_FALSE, sizeof(Vertex), at(offsetof(Vertex, normal)));
    glVertexAttribPointer(2, 2, GL_FLOAT, GL_FALSE, sizeof(Vertex), at(offsetof(Vertex, uv)));
    glVertexAttribIPointer(3, 4, GL_UNSIGNED_BYTE, sizeof(Vertex), at(offsetof(Vertex, bones)));
    glVertexAttribPointer(4, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Vertex), at(offsetof(Vertex, weights)));
    glVertexAttribPointer(5, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Vertex), at(offsetof(Vertex, light)));
    return buffers;
}

// One part of a mesh in one material.
struct Piece {
    // Bits of Trait, not the name of a GL program.
    unsigned program = 0;
    bool seeThrough = false;
    bool additive = false;
    bool bothSides = false;
    bool mirrored = false;
    bool tiled = false;
    float shine = 0;
    GLuint texture = 0;
    Asset* asset = nullptr;
    int mesh = 0;
    // Both count indices from the start of the mesh, not bytes or triangles; end is one past the
    // last.
    std::uint32_t first = 0;
    std::uint32_t end = 0;
    // In bytes; -1 for things without a skeleton.
    int bones = -1;  // offset in the bone buffer
    float distance = 0;
    int ring = 0;  // around the camera, wider with the distance
    // Points into the scene's items or into the turned matrices of collect(). It holds until the
    // next collect() or until the items move in memory, so pieces are drawn at once and not kept.
    const glm::mat4* world = nullptr;
    glm::vec4 color{1};

    // True if both can go into one instanced call. Place and colour may differ, as each instance
    // brings its own. Figures are never merged, since one call has one set of bones.
    bool looksLike(const Piece& other) const {
        return program == other.program && texture == other.texture && asset == other.asset && mesh == other.mesh &&
               first == other.first && bones < 0 && other.bones < 0 && bothSides == other.bothSides &&
               mirrored == other.mirrored && tiled == other.tiled && shine == other.shine && additive == other.additive;
    }
};

// What one camera needs for a frame. The axes right and up have length 1 and also span the
// particles, which face the camera.
struct Eye {
    const View* view;
    glm::vec3 position;
    glm::vec3 right;
    glm::vec3 up;
    glm::mat4 projection;
    std::array<glm::vec4, 6> planes;
    float magnification;  // against a field of view of 60 degrees
};

// Builds the camera from its world matrix, whose columns 1, 2 and 3 are up, ahead and position.
// Its axes are normalized, so a scaled parent doesn't distort the picture; shape is width divided
// by height.
Eye eyeOf(const Item& camera, float shape) {
    Eye eye;
    eye.view = &scene.views[std::size_t(camera.view)];
    const Camera& lens = eye.view->lens;
    glm::vec3 ahead = glm::normalize(glm::vec3(camera.world[2]));
    eye.position = camera.world[3];
    eye.right = glm::normalize(glm::cross(glm::vec3(camera.world[1]), ahead));
    eye.up = glm::cross(ahead, eye.right);
    glm::mat4 toEye(1);
    // Fills column i with the i-th part of each axis, so the axes become the rows. That is the
    // inverse of the camera's rotation, without a general inversion.
    for (int i = 0; i < 3; ++i) toEye[i] = {eye.right[i], eye.up[i], ahead[i], 0};
    toEye = toEye * glm::translate(glm::mat4(1), -eye.position);
    float angle = glm::radians(lens.fieldOfView);
    eye.projection = glm::perspective(angle, shape, lens.nearPlane, lens.farPlane) * toEye;
    // The flip also reverses which way round triangles appear; collect() makes up for it in the
    // mirrored flag.
    if (eye.view->target) eye.projection = glm::scale(glm::mat4(1), {1, -1, 1}) * eye.projection;  // see beginTarget
    // At 60 degrees this is 1. At 30 degrees it is 0.577 / 0.268 = 2.15, so a thing 100 m away is
    // treated as if it were 46 m away when its level of detail is chosen.
    eye.magnification = std::tan(glm::radians(30.0f)) / std::tan(angle / 2);
    glm::mat4 rows = glm::transpose(eye.projection);
    // A point is in view while x, y and z lie between -w and w. Each limit gives one plane, the
    // sum or the difference of the last row and another; inside is the positive side.
    for (int i = 0; i < 3; ++i) {
        eye.planes[std::size_t(i) * 2] = rows[3] + rows[i];
        eye.planes[std::size_t(i) * 2 + 1] = rows[3] - rows[i];
    }
    // With normals of length 1, the planes give distances in metres, which sees() compares with a
    // radius.
    for (glm::vec4& plane : eye.planes) plane /= glm::length(glm::vec3(plane));
    return eye;
}

// Rejects a sphere that lies wholly behind one of the planes. One near a corner of the view may
// pass though it can't be seen; that costs a draw but loses nothing.
bool sees(const Eye& eye, glm::vec3 centre, float radius) {
    return std::all_of(eye.planes.begin(), eye.planes.end(),
                       [&](glm::vec4 plane) { return glm::dot(glm::vec3(plane), centre) + plane.w > -radius; });
}

// The bones of a figure as they stand now, appended for the shader.
int addBones(Figure& figure, std::vector<glm::vec4>& bones) {
    const std::vector<Bone>& skeleton = figure.asset->model.skeleton;
    const std::vector<Pose>& pose = figure.animation.pose();
    std::size_t start = bones.size();
    // From bytes to vectors: an alignment of 256 gives steps of 16, one of 512 gives 32, and then
    // a start of 240 moves up to 256.
    std::size_t step = drawing.alignment / sizeof(glm::vec4);
    start = (start + step - 1) / step * step;
    // Room for all 80 bones even if the skeleton is smaller, because drawPieces() binds the full
    // range of the block and that must lie within the buffer.
    bones.resize(start + mostBones * 3);
    static std::vector<glm::mat4> world;
    world.resize(skeleton.size());
    for (std::size_t i = 0; i < std::min(skeleton.size(), mostBones); ++i) {
        glm::mat4 local = matrixOf(pose[i]);
        // Works in one pass because parents stand before their children. A parent at or after this
        // bone has no matrix yet for this figure, so such a bone is treated as a root.
        bool child = skeleton[i].parent >= 0 && std::size_t(skeleton[i].parent) < i;
        world[i] = child ? world[std::size_t(skeleton[i].parent)] * local : local;
        // Read from the right: the inverse takes a vertex from the rest position into the space of
        // its bone, and the bone's present matrix takes it from there to its place in the figure.
        glm::mat4 rows = glm::transpose(world[i] * figure.asset->moves.restInverse[i]);
        for (std::size_t row = 0; row < 3; ++row) bones[start + i * 3 + row] = rows[int(row)];
    }
    // In bytes, as glBindBufferRange wants it.
    return int(start * sizeof(glm::vec4));
}

// The first slot decides for the whole item. collect() doesn't test a backdrop against the view,
// since its vertices are directions and its bounds say nothing about where it is seen.
bool isBackdrop(const Item& item) {
    return !item.slots.empty() && item.slots[0]->material->finish == Finish::backdrop;
}

// Here too the first slot decides. Such parts of a figure throw no shadow in collect().
bool isShade(const Item& item) {
    return !item.slots.empty() && item.slots[0]->material->surface == Surface::unlitTransparent;
}

// The coarse form of a figure, laid flat on the level of its feet.
Piece shadowOf(const Item& item, const glm::mat4& world, int bones) {
    Piece piece;
    piece.program = skinned | shadow;
    piece.seeThrough = true;
    piece.texture = textureOf(Texture());
    piece.asset = item.asset;
    // The outline is enough on the ground, so the coarse mesh serves at any distance if there is
    // one.
    piece.mesh = item.farMesh >= 0 ? item.farMesh : item.mesh;
    // All parts go into one piece, whatever their materials.
    piece.end = std::uint32_t(item.asset->model.meshes[std::size_t(piece.mesh)].indices.size());
    piece.bones = bones;
    // sortPieces() puts the farthest see-through things first, so this lays shadows on the ground
    // before glass or smoke is drawn over them.
    piece.distance = 1e6f;  // drawn first of all that can be seen through
    piece.world = &world;
    // Nearly black with a touch of blue; alpha is the darkness given to setFigureShadows().
    piece.color = {0, 0.02f, 0.05f, scene.shadows};
    return piece;
}

// Lists a piece for each visible part of each item, plus one shadow for each mesh of a figure, and
// appends the bones of the figures that are seen. The order is that of the scene; sortPieces()
// comes next.
void collect(const Eye& eye, std::vector<Piece>& pieces, std::vector<glm::vec4>& bones) {
    // A deque, because pieces keep pointers to its elements and adding at the end doesn't move
    // them, as it would in a vector.
    static std::deque<glm::mat4> turned;  // of things that face this camera
    turned.clear();
    // The offset of each figure's bones for this camera, -1 until needed. A figure made of several
    // meshes is posed once and they share the result.
    static std::vector<int> bonesOfFigures;
    bonesOfFigures.assign(scene.figures.size(), -1);
    // Index 0 stands for no object.
    for (std::size_t i = 1; i < scene.items.size(); ++i) {
        Item& item = scene.items[i];
        if (item.mesh < 0 || !item.shown || !item.visible) continue;
        Figure* figure = item.skinned && item.figure >= 0 ? scene.figures[std::size_t(item.figure)].get() : nullptr;
        // The bones already carry the vertices within the figure, so the mesh is placed by the
        // figure's object and not by its own item.
        const glm::mat4& world = figure ? scene.items[std::size_t(figure->object)].world : item.world;
        // A sphere in the space of the mesh: the centre and, in w, the radius.
        glm::vec4 bounds = item.asset->bounds[std::size_t(item.mesh)];
        glm::vec3 centre = world * glm::vec4(glm::vec3(bounds), 1);
        // The longest axis counts, so that the sphere still holds the whole thing when it is
        // scaled unevenly.
        float scale = std::sqrt(
            std::max({glm::dot(world[0], world[0]), glm::dot(world[1], world[1]), glm::dot(world[2], world[2])}));
        // The margin is for limbs that a pose stretches beyond the sphere of the mesh.
        float radius = bounds.w * scale * (figure ? 1.4f : 1.0f);
        // A camera with a clear background leaves the backdrop out; otherwise it would fill the
        // picture that should stay transparent.
        if (isBackdrop(item) ? eye.view->clearBackground : !sees(eye, centre, radius)) continue;
        float distance = glm::distance(eye.position, centre);
        float apparent = distance / eye.magnification;
        // The near limit belongs to the range and the far one doesn't: where one item ends at 50
        // and another begins at 50, exactly one is drawn at 50. A farthest of 0 means no limit.
        if (apparent < item.nearest || (item.farthest > 0 && apparent >= item.farthest)) continue;
        int shape = item.farMesh >= 0 && apparent >= item.farFrom ? item.farMesh : item.mesh;
        const glm::mat4* place = &world;
        if (item.facesCamera) {
            glm::vec3 way = eye.position - glm::vec3(world[3]);
            // The z axis is turned away from the camera, so the side towards -z is the one seen.
            // The turn is around the vertical alone: seen from above, a tree stays upright.
            float yaw = std::atan2(-way.x, -way.z);
            // Keeps the place, width and height of the item and replaces its own rotation.
            turned.push_back(glm::translate(glm::mat4(1), glm::vec3(world[3])) *
                             glm::rotate(glm::mat4(1), yaw, glm::vec3(0, 1, 0)) *
                             glm::scale(glm::mat4(1), glm::vec3(glm::length(world[0]), glm::length(world[1]), 1)));
            place = &turned.back();
        }
        int itsBones = -1;
        if (figure) {
            int& known = bonesOfFigures[std::size_t(item.figure)];
            if (known < 0) known = addBones(*figure, bones);
            itsBones = known;
            // No shadows in pictures with a clear background, where there may be no ground to
            // receive them.
            if (scene.shadows > 0 && !eye.view->clearBackground && !isShade(item))
                pieces.push_back(shadowOf(item, world, known));
        }
        // Each ring reaches about 1.6 times as far as the one before: up to 1 m is ring 0, and 10
        // m gives 3.32 * 1.5 = 4.98, so ring 4. Coarse rings keep like things together while near
        // ones still come first.
        int ring = int(std::log2(std::max(distance, 1.0f)) * 1.5f);
        // A negative scale turns triangles inside out; without this flag, culling would remove the
        // wrong side.
        bool mirrored = glm::determinant(glm::mat3(world)) < 0;
        // The picture of a target is flipped in eyeOf(), which turns them round once more.
        if (eye.view->target) mirrored = !mirrored;
        const Mesh& mesh = item.asset->model.meshes[std::size_t(shape)];
        std::uint32_t first = 0;
        // Part and slot belong together by their number; a part without a slot isn't drawn.
        for (std::size_t part = 0; part < std::min(mesh.partEnds.size(), item.slots.size()); ++part) {
            const Slot& slot = *item.slots[part];
            const Material& material = *slot.material;
            Piece piece;
            piece.first = first;
            piece.end = std::min(mesh.partEnds[part], std::uint32_t(mesh.indices.size()));
            // Must come before the test below: a part that is skipped still moves the start of the
            // next one.
            first = mesh.partEnds[part];
            if (piece.first >= piece.end || material.color.a <= 0) continue;
            Surface surface = material.surface;
            piece.additive = surface == Surface::additive;
            piece.seeThrough =
                piece.additive || surface == Surface::unlitTransparent || surface == Surface::litTransparent;
            bool isLit = surface == Surface::lit || surface == Surface::litCutout || surface == Surface::litTransparent;
            if (isLit) piece.program |= lit;
            if (figure) piece.program |= skinned;
            if (surface == Surface::litCutout) piece.program |= cutout;
            // These ignore the alpha of their picture and write 1.
            if (surface == Surface::lit || surface == Surface::unlit) piece.program |= opaque;
            if (material.finish == Finish::backdrop) piece.program |= backdrop;
            // The matte shaders have haze built in and no shine, so the bits for both are set for
            // fine finishes only, which avoids needless variants.
            if (material.finish != Finish::fine) {
                piece.program |= matte;
            } else if (isLit) {
                if (material.shine > 0) piece.program |= shiny;
                if (eye.view->lens.haze > 0) piece.program |= hazy;
            }
            piece.bothSides = material.bothSides;
            piece.mirrored = mirrored;
            piece.tiled = material.tiled;
            piece.shine = material.shine;
            piece.texture = textureOf(slot.picture);
            piece.asset = item.asset;
            piece.mesh = shape;
            piece.bones = itsBones;
            piece.distance = distance;
            piece.ring = item.facesCamera ? lastRing : ring;  // all trees in one ring: a wood is one call
            piece.world = place;
            piece.color = material.color;
            pieces.push_back(piece);
        }
    }
}

// The result is solid things, then cutouts, then backdrops, then what can be seen through.
// drawPieces() merges neighbours only, so like pieces have to end up side by side.
void sortPieces(std::vector<Piece>& pieces) {
    // Solid things from the front, so that what they hide costs nothing; things to see through from behind.
    std::stable_sort(pieces.begin(), pieces.end(), [](const Piece& a, const Piece& b) {
        if (a.seeThrough != b.seeThrough) return b.seeThrough;
        // At equal distance the stable sort keeps the order of the scene, so such things don't
        // flicker.
        if (a.seeThrough) return a.distance > b.distance;
        // After the other solid things, a backdrop is shaded only where nothing covers it.
        if ((a.program & backdrop) != (b.program & backdrop)) return (b.program & backdrop) != 0;
        if ((a.program & cutout) != (b.program & cutout)) return (b.program & cutout) != 0;
        // The ring comes first to keep roughly to front-to-back order, then what costs a change of
        // state. The exact distance is last, so it sorts only pieces that agree in all the rest.
        return std::tie(a.ring, a.program, a.texture, a.asset, a.mesh, a.first, a.distance) <
               std::tie(b.ring, b.program, b.texture, b.asset, b.mesh, b.first, b.distance);
    });
}

// The light is added up in squared colours, as in the shaders; a colour of 0.5 becomes 0.25.
glm::vec4 squared(glm::vec3 color) {
    return {color * color, 1};
}

// Fills the View block and binds it for this camera. It has to run before drawPieces(), whose
// programs read it.
void setView(const Eye& eye) {
    ViewBlock block;
    block.projection = eye.projection;
    float haze = eye.view->lens.haze;
    // The shaders keep a share of 2 to the power of -(distance * w)² of a colour. With haze at 100
    // m that is a half at 100 m and a sixteenth at 200 m; a w of 0 keeps everything.
    block.eye = {eye.position, haze > 0 ? 1 / haze : 0};
    block.background = eye.view->lens.background;
    // Light from above is cooler and stronger than what the ground throws back.
    glm::vec4 ambient = squared({scene.ambient.r, scene.ambient.g, scene.ambient.b});
    block.sky = ambient * glm::vec4(0.96f, 1.0f, 1.06f, 1) * 1.12f;  // a vertex's light of 128 stands for 1
    block.ground = ambient * glm::vec4(1.06f, 1.0f, 0.88f, 1) * 0.52f;
    // Without a light the sun is black and this direction matters just for the shadows of figures.
    block.toSun = {glm::normalize(glm::vec3(0.4f, 1, -0.5f)), 0};
    block.sun = glm::vec4(0);
    for (const Item& item : scene.items) {
        // The first light that is shown counts; the loop ends with it.
        if (item.light < 0 || !item.shown) continue;
        const Light& light = scene.lights[std::size_t(item.light)];
        // A light shines along its own z axis, so the way to it is the opposite.
        block.toSun = {-glm::normalize(glm::vec3(item.world[2])), 0};
        block.sun = squared(light.color) * light.intensity * 0.85f;
        break;
    }
    // Three lamps stand 120 degrees apart. It is set after the loop, which writes 0 here.
    block.toSun.w = glm::radians(360.0f) / float(scene.lamps);
    glBindBuffer(GL_UNIFORM_BUFFER, drawing.viewBuffer);
    glBufferData(GL_UNIFORM_BUFFER, sizeof block, &block, GL_STREAM_DRAW);
    glBindBufferBase(GL_UNIFORM_BUFFER, 0, drawing.viewBuffer);
}

// The edges of leaves and crowds cover a part of a pixel, as the edges of triangles do.
void smoothCutouts(bool on) {
    (on ? glEnable : glDisable)(GL_SAMPLE_ALPHA_TO_COVERAGE);
    // While smoothing is on, alpha means coverage and not opacity, so it is kept out of the alpha
    // of the target.
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, !on);
}

// Works in two passes: first it groups the sorted pieces into calls and uploads all instances
// together, then it draws, changing only the state that differs from the piece before.
void drawPieces(const std::vector<Piece>& pieces, const std::vector<glm::vec4>& bones) {
    if (pieces.empty()) return;
    // Each call reads its instances from its own place in one buffer.
    struct Call {
        std::size_t piece;
        std::size_t count;
        std::size_t offset;
    };
    static std::vector<Call> calls;
    static std::vector<std::byte> instances;
    calls.clear();
    instances.clear();
    for (std::size_t i = 0; i < pieces.size();) {
        // A run ends at the first piece that differs or when the call is full: 130 equal trees
        // take calls of 64, 64 and 2.
        std::size_t end = i + 1;
        while (end < pieces.size() && end - i < mostInstances && pieces[end].looksLike(pieces[i])) ++end;
        std::size_t offset = (instances.size() + drawing.alignment - 1) / drawing.alignment * drawing.alignment;
        instances.resize(offset + (end - i) * sizeof(Instance));
        for (std::size_t k = i; k < end; ++k) {
            glm::mat4 rows = glm::transpose(*pieces[k].world);
            Instance instance{{rows[0], rows[1], rows[2]}, pieces[k].color};
            std::memcpy(&instances[offset + (k - i) * sizeof(Instance)], &instance, sizeof instance);
        }
        calls.push_back({i, end - i, offset});
        i = end;
    }
    // Each call binds the range of a full 64 instances, even for a single one. This padding keeps
    // the last range within the buffer.
    instances.resize(instances.size() + mostInstances * sizeof(Instance));
    glBindBuffer(GL_UNIFORM_BUFFER, drawing.instanceBuffer);
    glBufferData(GL_UNIFORM_BUFFER, GLsizeiptr(instances.size()), instances.data(), GL_STREAM_DRAW);
    if (!bones.empty()) {
        glBindBuffer(GL_UNIFORM_BUFFER, drawing.boneBuffer);
        glBufferData(GL_UNIFORM_BUFFER, GLsizeiptr(bones.size() * sizeof(glm::vec4)), bones.data(), GL_STREAM_DRAW);
    }

    glActiveTexture(GL_TEXTURE0);
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glCullFace(GL_BACK);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    // A shadow passes where the stencil is still 0 and then raises it, so a second one fails at
    // that pixel.
    glStencilFunc(GL_EQUAL, 0, 0xff);  // where shadows overlap, they darken the ground once
    glStencilOp(GL_KEEP, GL_KEEP, GL_INCR);
    const Piece* last = nullptr;
    for (const Call& call : calls) {
        const Piece& piece = pieces[call.piece];
        const Program& program = programOf(piece.program);
        // Leaves last as it was, so the next comparison is still with the state that is really
        // set.
        if (program.name == 0) continue;
        if (!last || last->program != piece.program) {
            glUseProgram(program.name);
            smoothCutouts((piece.program & matte) && (piece.program & cutout));
            (piece.program & shadow ? glEnable : glDisable)(GL_STENCIL_TEST);
        }
        // Set for each call, since the shine can differ between pieces of one program.
        if (program.shine >= 0) glUniform1f(program.shine, piece.shine);
        if (!last || last->texture != piece.texture) glBindTexture(GL_TEXTURE_2D, piece.texture);
        // A sampler of 0 leaves the texture to its own settings.
        if (!last || last->tiled != piece.tiled) glBindSampler(0, piece.tiled ? drawing.repeating : 0);
        if (!last || last->bothSides != piece.bothSides) (piece.bothSides ? glDisable : glEnable)(GL_CULL_FACE);
        if (!last || last->mirrored != piece.mirrored) glFrontFace(piece.mirrored ? GL_CCW : GL_CW);
        // What can be seen through is tested against the depth but doesn't write it, or it would
        // hide things drawn after it.
        if (!last || last->seeThrough != piece.seeThrough) {
            (piece.seeThrough ? glEnable : glDisable)(GL_BLEND);
            glDepthMask(piece.seeThrough ? GL_FALSE : GL_TRUE);
        }
        // The change between additive and normal isn't tracked by last, so the blending is set for
        // each such piece.
        if (piece.seeThrough) glBlendFunc(GL_ONE, piece.additive ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA);
        glBindBufferRange(GL_UNIFORM_BUFFER, 1, drawing.instanceBuffer, GLintptr(call.offset),
                          mostInstances * sizeof(Instance));
        if (piece.bones >= 0) {
            glBindBufferRange(GL_UNIFORM_BUFFER, 2, drawing.boneBuffer, piece.bones, mostBones * 3 * sizeof(glm::vec4));
        }
        glBindVertexArray(buffersOf(*piece.asset, piece.mesh).array);
        // A shadow is repeated for each lamp instead of for each instance. It never shares a call,
        // because it has bones, so its data is instance 0.
        glDrawElementsInstanced(GL_TRIANGLES, GLsizei(piece.end - piece.first), GL_UNSIGNED_SHORT,
                                reinterpret_cast<const void*>(std::size_t(piece.first) * 2),
                                piece.program & shadow ? scene.lamps : GLsizei(call.count));
        // Set after drawing only; it stands for the state as it is now.
        last = &piece;
        ++scene.drawCalls;
    }
    // What is drawn afterwards on this texture unit must find the textures' own settings again.
    glBindSampler(0, 0);
    smoothCutouts(false);
    glDisable(GL_STENCIL_TEST);
}

// Tightly packed floats; the attributes in prepareParticles() follow this layout.
struct Corner {
    glm::vec3 position;
    glm::vec2 uv;
    glm::vec4 color;
};

// Waits until a scene really has particles. The vertex array must stay bound up to the end,
// because drawParticles() binds no index buffer itself and relies on the one that the array
// remembers.
void prepareParticles() {
    if (drawing.particles != 0) return;
    drawing.particles = makeProgram(particleVertexShader, particleFragmentShader);
    drawing.particleProjection = glGetUniformLocation(drawing.particles, "projection");
    glGenVertexArrays(1, &drawing.particleArray);
    glBindVertexArray(drawing.particleArray);
    glGenBuffers(1, &drawing.particleBuffer);
    glBindBuffer(GL_ARRAY_BUFFER, drawing.particleBuffer);
    auto at = [](std::size_t offset) { return reinterpret_cast<const void*>(offset); };
    for (GLuint i = 0; i < 3; ++i) glEnableVertexAttribArray(i);
    glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, sizeof(Corner), at(offsetof(Corner, position)));
    glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, sizeof(Corner), at(offsetof(Corner, uv)));
    glVertexAttribPointer(2, 4, GL_FLOAT, GL_FALSE, sizeof(Corner), at(offsetof(Corner, color)));
    makeRectangleIndices();
}

// Adds four corners for each particle, already in world space and turned to this camera, so they
// have to be built again for each camera.
void addParticles(const Eye& eye, const Item& item, std::vector<Corner>& corners) {
    const Emitter& emitter = scene.emitters[std::size_t(item.emitter)];
    const Particles& kind = emitter.kind;
    for (const Particle& particle : emitter.particles) {
        float share = particle.age / particle.life;
        glm::vec3 centre = particle.position;
        glm::vec3 speed = particle.speed;
        // Attached particles live in the space of their object and move with it; the others are in
        // the world already. A speed is turned and scaled but not shifted.
        if (kind.attached) {
            centre = item.world * glm::vec4(centre, 1);
            speed = glm::mat3(item.world) * speed;
        }
        float half = glm::mix(kind.sizeStart, kind.sizeEnd, share) / 2;
        glm::vec3 across = eye.right * half;
        glm::vec3 along = eye.up * half;
        // Below 0.01 m/s there is no useful direction, and the particle stays an upright square.
        if (kind.stretch > 0 && glm::dot(speed, speed) > 1e-4f) {
            glm::vec3 side = glm::cross(speed, centre - eye.position);
            // One that flies straight at the eye has no side to show; normalizing would divide by
            // zero.
            if (glm::dot(side, side) < 1e-6f) continue;
            across = glm::normalize(side) * half;
            // Half the length of the streak: at 10 m/s with a stretch of 0.1 it is 0.5 m, so the
            // streak is 1 m long. It doesn't get shorter than a square.
            along = glm::normalize(speed) * std::max(half, glm::length(speed) * kind.stretch / 2);
        }
        glm::vec4 color = glm::mix(kind.colorStart, kind.colorEnd, share);
        // The corners go round the rectangle, from top left to bottom left, with v growing
        // downwards.
        corners.push_back({centre - across + along, {0, 0}, color});
        corners.push_back({centre + across + along, {1, 0}, color});
        corners.push_back({centre + across - along, {1, 1}, color});
        corners.push_back({centre - across - along, {0, 1}, color});
    }
}

// Draws all particles that have the same picture in one call.
void drawParticles(const Eye& eye) {
    struct Swarm {
        GLuint texture;
        bool additive;
        std::size_t item;
        // Compares the members in their order, so sorting puts equal pictures and blending side by
        // side and keeps the order of the scene within them.
        auto operator<=>(const Swarm&) const = default;
    };
    static std::vector<Swarm> swarms;
    static std::vector<Corner> corners;
    swarms.clear();
    for (std::size_t i = 1; i < scene.items.size(); ++i) {
        const Item& item = scene.items[i];
        if (item.emitter < 0 || !item.shown) continue;
        const Emitter& emitter = scene.emitters[std::size_t(item.emitter)];
        if (!emitter.particles.empty())
            swarms.push_back({textureOf(emitter.picture), emitter.kind.surface == Surface::additive, i});
    }
    if (swarms.empty()) return;
    std::sort(swarms.begin(), swarms.end());
    prepareParticles();
    glUseProgram(drawing.particles);
    glUniformMatrix4fv(drawing.particleProjection, 1, GL_FALSE, glm::value_ptr(eye.projection));
    glBindVertexArray(drawing.particleArray);
    glBindBuffer(GL_ARRAY_BUFFER, drawing.particleBuffer);
    glActiveTexture(GL_TEXTURE0);
    glEnable(GL_DEPTH_TEST);
    glEnable(GL_BLEND);
    glDisable(GL_CULL_FACE);
    glDepthMask(GL_FALSE);
    for (auto next = swarms.begin(); next != swarms.end();) {
        const Swarm first = *next;
        corners.clear();
        for (; next != swarms.end() && next->texture == first.texture && next->additive == first.additive; ++next)
            addParticles(eye, scene.items[next->item], corners);
        // What goes beyond the shared rectangle indices is left out for this group.
        const std::size_t count = std::min(corners.size() / 4, mostRectangles);
        glBindTexture(GL_TEXTURE_2D, first.texture);
        glBlendFunc(GL_ONE, first.additive ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA);
        glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(count * 4 * sizeof(Corner)), corners.data(), GL_STREAM_DRAW);
        glDrawElements(GL_TRIANGLES, GLsizei(count * 6), GL_UNSIGNED_SHORT, nullptr);
        ++scene.drawCalls;
    }
}

// Draws the scene once for one camera, into its target or onto the screen. Solid things and
// see-through pieces come before the particles, which test against the depth that those left.
void drawCamera(const Item& camera) {
    const View& view = scene.views[std::size_t(camera.view)];
    Point size = screenSize();
    if (view.target) size = {float(view.target->pixelWidth()), float(view.target->pixelHeight())};
    // Without a size there is nothing to draw, and the shape below would divide by zero.
    if (size.x <= 0 || size.y <= 0) return;
    Eye eye = eyeOf(camera, size.x / size.y);
    static std::vector<Piece> pieces;
    static std::vector<glm::vec4> bones;
    pieces.clear();
    bones.clear();
    collect(eye, pieces, bones);
    sortPieces(pieces);
    glm::vec4 background = view.clearBackground ? glm::vec4(0) : view.lens.background;
    beginTarget(view.target, {background.r, background.g, background.b, background.a});
    setView(eye);
    drawPieces(pieces, bones);
    drawParticles(eye);
    // The state goes back to what later drawing starts from. The depth mask matters most: clearing
    // the depth obeys it, so the next camera would keep old depths.
    glBindVertexArray(0);
    glDepthMask(GL_TRUE);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glFrontFace(GL_CCW);
    endTarget();
}

// Sends the pictures of the next scene to the graphics chip, for 30 ms in each frame, so that the screen keeps moving.
void readyComingPictures() {
    const auto enough = std::chrono::steady_clock::now() + std::chrono::milliseconds(30);
    // The time is checked before each picture, so a large one may run past the limit. comingReady
    // remembers how far it got for the next frame.
    while (scene.comingReady < scene.comingPictures.size() && std::chrono::steady_clock::now() < enough)
        textureOf(scene.comingPictures[scene.comingReady++]);
}

}  // namespace

// Without graphics the buffers can't be deleted. Meshes that were never drawn hold names of 0,
// which the delete functions ignore.
Asset::~Asset() {
    if (!graphicsReady()) return;
    for (const MeshBuffers& buffers : meshBuffers) {
        glDeleteVertexArrays(1, &buffers.array);
        glDeleteBuffers(1, &buffers.vertices);
        glDeleteBuffers(1, &buffers.indices);
    }
}

int sceneDrawCalls() {
    // Calls from Object::draw() are counted too, until drawScene() starts again from 0.
    return scene.drawCalls;
}

void drawScene() {
    scene.drawCalls = 0;
    // Comes before the test for cameras, so the next scene is prepared even while this one shows
    // nothing.
    if (graphicsReady()) readyComingPictures();
    if (scene.views.empty() || !prepare()) return;
    bool screenDrawn = false;
    for (const Item& item : scene.items) {
        if (item.view < 0 || !item.shown) continue;
        bool ontoScreen = !scene.views[std::size_t(item.view)].target;
        // Only the first camera without a target gets the screen; exchange() notes that it has
        // been used. Cameras with a target don't touch the flag and are all drawn.
        if (ontoScreen && std::exchange(screenDrawn, true)) continue;
        drawCamera(item);
    }
}

void Object::draw() {
    if (!*this || !prepare()) return;
    // drawScene() uses the places as updateScene() left them; here objects may have moved since,
    // so they are placed first.
    placeItems();
    const Item& item = scene.items[index];
    // The camera is drawn even if it isn't active; an object without a camera does nothing.
    if (item.view >= 0) drawCamera(item);
}

}  // namespace platform
