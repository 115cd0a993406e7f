// What scenes are built of: shapes in metres, cut fine enough to carry light, put onto a stage of named objects.
#pragma once

#include <array>
#include <glm/mat4x4.hpp>
#include <string>
#include <string_view>
#include <vector>

#include "platform/model.h"

namespace art::scenes {

// How a picture lies on a face: upright, along its longer side as wood grows, or not at all (only its first pixel).
enum class Grain { level, along, none };

class Shape {
  public:
    explicit Shape(float cell = 0.5f) : cell(cell) {}  // largest distance between two vertices

    // What is added after this call is made of this material.
    Shape& in(std::string_view material, Grain grain = Grain::level);
    Shape& tinted(glm::vec3 colour);  // 0 to 2; light() replaces it on the objects that it works on
    template <class Build>
    Shape& at(const glm::mat4& place, Build build) {
        glm::mat4 before = space;
        space = space * place;
        build();
        space = before;
        return *this;
    }

    // Seen from where `across` points to the right and `up` upwards.
    Shape& quad(glm::vec3 corner, glm::vec3 across, glm::vec3 up);
    Shape& sheet(glm::vec3 corner, glm::vec3 across, glm::vec3 up);  // the whole picture, once
    struct Corner {
        glm::vec3 position;
        glm::vec2 uv{0};
        glm::vec3 tint{1};
    };
    // Bottom left, bottom right, top right, top left. It takes the light as if it faced `normal`, where one is given.
    Shape& face(const std::array<Corner, 4>& corners, glm::vec3 normal = glm::vec3(0));
    Shape& box(glm::vec3 from, glm::vec3 to);
    Shape& rod(glm::vec3 from, glm::vec3 to, float radius, int sides = 8, float endRadius = -1);
    // A profile (radius, height) turned round an upright axis, from the top down.
    Shape& turned(glm::vec3 foot, const std::vector<glm::vec2>& profile, int sides = 16);
    Shape& ball(glm::vec3 centre, glm::vec3 radii, int rings = 10);
    Shape& ring(glm::vec3 centre, glm::vec3 axis, float radius, float thickness, int sides = 20);
    Shape& path(const std::vector<glm::vec3>& points, float radius, int sides = 6);  // ropes, handles, hoses

    struct Part {
        std::string material;
        std::vector<platform::Vertex> vertices;  // uv in metres, except for sheets
        std::vector<std::uint32_t> triangles;
    };
    std::vector<Part> parts;

  private:
    float cell;
    std::size_t current = 0;
    Grain grain = Grain::level;
    glm::mat4 space{1};
    glm::vec3 tint{1};

    // A surface through the points that `point` gives for u and v: from 0 to 1, u to the right and v upwards.
    template <class Point>
    void patch(int columns, int rows, Point point, glm::vec2 size);
};

glm::mat4 moved(glm::vec3 by);
glm::mat4 turnedBy(glm::vec3 degrees);  // z, then x, then y
glm::mat4 placed(glm::vec3 by, float yaw, float scale = 1);

class Stage {
  public:
    explicit Stage(std::string name) { model.name = std::move(name); }

    platform::Model model;

    // `metres`: what one repeat of its picture covers.
    void material(platform::MaterialData data, float metres = 1);
    int object(std::string name, int parent = -1, glm::vec3 position = glm::vec3(0), glm::vec3 angles = glm::vec3(0));
    void show(int object, const Shape& shape);
    // The same thing again: it shares mesh and materials.
    void copy(int object, std::string name, int parent, glm::vec3 position, float yaw = 0, float scale = 1);
    void include(std::string name, std::string_view modelName, int parent, glm::vec3 position, glm::vec3 angles,
                 std::vector<platform::Renamed> names);

  private:
    std::vector<float> metres;
};

struct Lamp {
    glm::vec3 place;
    glm::vec3 color;  // light at a distance of one metre
    float size = 0.2f;
};

struct Lighting {
    glm::vec3 sky{1};
    glm::vec3 bounce{0.25f, 0.22f, 0.18f};  // what comes back from walls and floors
    glm::vec3 toSun{0, 1, 0};
    std::vector<Lamp> lamps;
};

// Works out how much light arrives at each vertex of these objects; they cast shadows on each other.
void light(Stage& stage, const std::vector<int>& objects, const Lighting& lighting);

}  // namespace art::scenes
