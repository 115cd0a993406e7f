// One request of the game, its fields by name, and the forms of an answer's data.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "frame/text_helpers.h"
#include "world.h"

namespace practice {

// What the servers of the world are for. They listen from the port base upward, in this order; the system server has
// ten ports.
enum class Service { system, general, other, training, ranch, buyHorse, race, group, record, message };

struct Address {
    std::string host = "127.0.0.1";  // the address at which the game reached the server
    int portBase = 9000;
    bool hasWeb = false;

    int port(Service service) const {
        return service == Service::system ? portBase : portBase + 9 + static_cast<int>(service);
    }
    int raceRiders() const { return portBase + 19; }
    int raceViewers() const { return portBase + 20; }
    int riderActions() const { return portBase + 21; }  // datagrams
    int onlineRiders() const { return portBase + 21; }  // of the jockey mode
    int web() const { return portBase + 22; }
    static constexpr int ports = 23;
};

class Request {
  public:
    // `layout` names the fields in order, with a space between them.
    Request(World& world, const Address& address, std::string_view layout, const PubF::Fields& fields)
        : world(world), address(address), layout(layout), fields(fields) {}

    bool has(std::string_view name) const { return place(name) >= 0; }
    std::string text(std::string_view name, int mostUnits = 1000) const;  // decoded from the UTF-8 hex form
    std::int64_t number(std::string_view name) const { return PubF::ArrayInt64(fields, place(name)); }

    World& world;
    const Address& address;
    Player* player = nullptr;  // the player who asks; null if the request names no login

  private:
    int place(std::string_view name) const;

    std::string_view layout;
    const PubF::Fields& fields;
};

// A long run of fields, put together piece by piece: success() + fields.list.
struct FieldList {
    std::string list;

    template <class... Values>
    void add(const Values&... values) {
        list += PubF::fieldList(values...);
    }
    template <class Values>
    void addAll(const Values& values) {
        for (const auto& value : values) add(value);
    }
    void zeros(int count) {
        while (count-- > 0) add(0);
    }
    void empty(int count) {
        while (count-- > 0) add("");
    }
};

template <class... Values>
std::string success(const Values&... values) {
    return '\x1f' + PubF::fieldList(values...);
}
template <class... Values>
std::string refusal(int reason, const Values&... values) {
    return "E\x1f" + PubF::fieldList(reason, values...);
}
inline std::string standardError(const std::string& code) {
    return code + '\x1f';
}

// A part of a long list: as many records as fit into the characters of the request's "budget". In front stand the
// length of the list, the number of records in this answer and the next cursor, 0 at the end. A cursor is the number of
// records that have been sent.
template <class List, class Record>
std::string listPage(const Request& request, const List& list, Record record) {
    const auto sent = std::size_t(std::max<std::int64_t>(0, request.number("cursor")));
    std::string records;
    std::size_t next = sent;
    for (; next < list.size(); ++next) {
        const std::string one = record(list[next]);
        if (next > sent && std::ssize(records) + std::ssize(one) > request.number("budget")) break;
        records += one;
    }
    return success(list.size(), next - sent, next < list.size() ? next : 0) + records;
}

}  // namespace practice
