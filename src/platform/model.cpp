/*
 * Turns a model into one run of bytes and back. archive() walks the model in a fixed order and
 * calls the archive for each field: Writer appends it, Reader takes it from the front of what is
 * left. No names, tags or version are stored, so the order and the types of these calls are the
 * format, and a field that is added, moved or resized makes earlier bytes unreadable. Reader only
 * notes damage and goes on; unpackModel() looks at the note once, at the end.
 */
#include "platform/model.h"

#include <cstring>
#include <type_traits>

namespace platform {
namespace {

// Writer and Reader have the same functions, so that archive() describes each record once for both.
class Writer {
  public:
    std::vector<std::byte> bytes;

    // Copies the value as it lies in memory, in the byte order of the machine. The assertion keeps
    // out strings and vectors, whose own bytes are mere pointers.
    template <class T>
    void value(const T& plain) {
        static_assert(std::is_trivially_copyable_v<T>);
        append(&plain, sizeof plain);
    }
    void text(const std::string& content) { plainList(content); }
    // A count of 32 bits, then all elements in one block: the text "abc" takes 4 + 3 = 7 bytes.
    // The elements must be plain data, because their memory is copied whole.
    template <class List>
    void plainList(const List& list) {
        value(std::uint32_t(list.size()));
        append(list.data(), list.size() * sizeof list[0]);
    }
    // For items that own strings or lists: after the count, `each` writes them field by field.
    template <class T, class Each>
    void list(const std::vector<T>& items, Each each) {
        value(std::uint32_t(items.size()));
        for (const T& item : items) each(*this, item);
    }

  private:
    void append(const void* from, std::size_t size) {
        const auto* start = static_cast<const std::byte*>(from);
        bytes.insert(bytes.end(), start, start + size);
    }
};

class Reader {
  public:
    explicit Reader(std::span<const std::byte> from) : rest(from) {}
    bool damaged = false;

    template <class T>
    void value(T& plain) {
        static_assert(std::is_trivially_copyable_v<T>);
        take(&plain, sizeof plain);
    }
    void text(std::string& content) { plainList(content); }
    template <class List>
    void plainList(List& list) {
        // Stays 0 when the count itself cannot be read, so the list ends up empty.
        std::uint32_t count = 0;
        value(count);
        // Checked before the resize, so that a damaged count cannot ask for gigabytes. The
        // division cannot overflow as a product could: with 10 bytes left and elements of 4, 10 /
        // 4 = 2, and a count of 3 fails.
        if (count > rest.size() / sizeof list[0]) return fail();
        list.resize(count);
        take(list.data(), count * sizeof list[0]);
    }
    template <class T, class Each>
    void list(std::vector<T>& items, Each each) {
        std::uint32_t count = 0;
        value(count);
        // The stored size of an item is not known here, but each takes at least one byte, so a
        // count above the bytes left must be wrong.
        if (count > rest.size()) return fail();
        items.resize(count);
        for (T& item : items) each(*this, item);
    }

  private:
    std::span<const std::byte> rest;

    void take(void* to, std::size_t size) {
        if (size > rest.size()) return fail();
        // An empty list may have a null pointer as its data, which memcpy must not get even for no
        // bytes.
        if (size > 0) std::memcpy(to, rest.data(), size);
        rest = rest.subspan(size);
    }
    // With nothing left, every later read of a value fails as well. So archive() needs no checks
    // of its own and runs quickly to its end.
    void fail() {
        damaged = true;
        rest = {};
    }
};

// AnyModel is a const Model for Writer and a plain one for Reader; the `auto&` parameters of the
// lambdas follow suit. A new field needs one line here and serves both directions.
template <class Archive, class AnyModel>
void archive(Archive& ar, AnyModel& model) {
    ar.text(model.name);
    ar.value(model.ambient);
    ar.list(model.nodes, [](auto& a, auto& node) {
        a.text(node.name);
        a.value(node.parent);
        a.value(node.position);
        a.value(node.rotation);
        a.value(node.scale);
        a.value(node.active);
        a.text(node.model);
        a.list(node.names, [](auto& b, auto& name) {
            b.text(name.from);
            b.text(name.to);
        });
        a.value(node.mesh);
        a.plainList(node.materials);
        a.value(node.skinned);
        a.value(node.animator);
        a.plainList(node.camera);
        a.plainList(node.light);
        a.plainList(node.particles);
        a.value(node.facesCamera);
        a.value(node.farMesh);
        a.value(node.farFrom);
        a.value(node.drawNearest);
        a.value(node.drawFarthest);
    });
    ar.list(model.meshes, [](auto& a, auto& mesh) {
        a.text(mesh.name);
        a.plainList(mesh.vertices);
        a.plainList(mesh.indices);
        a.plainList(mesh.partEnds);
    });
    ar.list(model.materials, [](auto& a, auto& material) {
        a.text(material.name);
        a.value(material.surface);
        a.text(material.picture);
        a.value(material.color);
        a.value(material.bothSides);
        a.value(material.shine);
        a.value(material.tiled);
        a.value(material.finish);
    });
    ar.list(model.skeleton, [](auto& a, auto& bone) {
        a.text(bone.name);
        a.value(bone.parent);
        a.value(bone.position);
        a.value(bone.rotation);
    });
    ar.list(model.clips, [](auto& a, auto& clip) {
        a.text(clip.name);
        a.value(clip.seconds);
        a.value(clip.loops);
        a.list(clip.tracks, [](auto& b, auto& track) {
            b.text(track.target);
            b.plainList(track.positions);
            b.plainList(track.rotations);
            b.plainList(track.scales);
        });
    });
    ar.list(model.animators, [](auto& a, auto& animator) {
        a.list(animator.states, [](auto& b, auto& state) {
            b.text(state.name);
            b.text(state.clip);
            b.value(state.speed);
            b.value(state.stride);
        });
        a.list(animator.transitions, [](auto& b, auto& transition) {
            b.text(transition.from);
            b.text(transition.to);
            b.text(transition.parameter);
            b.value(transition.value);
            b.value(transition.seconds);
            b.value(transition.atEnd);
        });
    });
    // Cameras and lights hold nothing but numbers and go as one block each; particles have a
    // string and must go field by field.
    ar.plainList(model.cameras);
    ar.plainList(model.lights);
    ar.list(model.particles, [](auto& a, auto& particles) {
        a.text(particles.picture);
        a.value(particles.surface);
        a.value(particles.rate);
        a.value(particles.life);
        a.value(particles.box);
        a.value(particles.speed);
        a.value(particles.speedSpread);
        a.value(particles.gravity);
        a.value(particles.sizeStart);
        a.value(particles.sizeEnd);
        a.value(particles.stretch);
        a.value(particles.colorStart);
        a.value(particles.colorEnd);
        a.value(particles.attached);
    });
}

}  // namespace

std::vector<std::byte> packModel(const Model& model) {
    Writer writer;
    archive(writer, model);
    // A member of a local variable is not moved by itself on return; without the move all bytes
    // would be copied.
    return std::move(writer.bytes);
}

Model unpackModel(std::span<const std::byte> bytes) {
    Model model;
    Reader reader(bytes);
    archive(reader, model);
    // Damage means a read beyond the end or a count too large for the rest. The model is half
    // filled then and is thrown away.
    if (reader.damaged) return {};
    return model;
}

}  // namespace platform
