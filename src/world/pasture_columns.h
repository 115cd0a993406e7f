// The table columns that the ranch and the breeding farm use to show their horses. Each screen fills PastureColumns
// with its own data, and picks the columns that it shows. `key` sorts by the column in one direction, `key` + 1 in the
// other.
#pragma once

#include <functional>
#include <string>

#include "frame/column_table.h"

enum BreedingType { racehorse = 0, mare = 1, stallion = 2 };

// Orders by the shortest distance, then by the longest: 1000 and 1600 give 10001600.
double distanceKey(int shortest, int longest);

using Order = std::vector<int>;  // rows by position, from 1
Order asTheyArrived(const Table& horses);

// Rows with equal values keep their order.
template <class Value>
Order sortedBy(const Column<Value>& column, const Order& rows, bool ascending) {
    Order order;
    const int direction = ascending ? 1 : 2;
    if constexpr (std::is_same_v<Value, std::string>) {
        PubF::Fields texts;
        for (const int row : rows) texts.push_back(column[row]);
        PubF::SortArray(texts, order, true, direction);
    } else {
        std::vector<float> numbers;
        for (const int row : rows) numbers.push_back(float(column[row]));
        PubF::SortArray(numbers, order, direction);
    }
    order.resize(rows.size());
    for (int& place : order) place = rows[std::size_t(place)];
    return order;
}

struct PastureColumns {
    const Column<std::string>&names, &sexes, &styles;
    const Column<int>&grades, &gradePercents, &types, &coats, &shortest, &longest, &turfs, &dirts, &rains;

    struct NameCell {
        std::function<void(int row, int position)> openPedigree{};  // if set, mares and stallions have a button for it
        std::function<platform::Color(int row)> color{};
        std::function<bool(int row)> hasDiamond{};
    };
    enum class Styles { all, first };

    static TableColumn number();
    TableColumn name(int key, NameCell look) const;
    TableColumn stars(int key) const;
    TableColumn distance(int key) const;
    TableColumn sex(int key) const;
    TableColumn style(int key, Styles marked = Styles::all) const;
    TableColumn turf(int key) const;
    TableColumn dirt(int key) const;
    TableColumn rain(int key) const;
};
