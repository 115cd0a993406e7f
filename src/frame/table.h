// Lists that the server fills: columns that share one row count, and fixed arrays. Rows start at 1. Asking for a row
// that is not there gives 0 or the empty text, writing to it does nothing.
//
//     inline Table gStable;
//     inline Column<std::int64_t> gHORID{gStable, Field{0}};
//     inline Column<std::string> gHORReduceFlag{gStable, "99999"};
#pragma once

#include <array>
#include <concepts>
#include <cstdint>
#include <limits>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

#include "frame/text_helpers.h"

// The field of a record that a column reads, counted from 0. Texts are decoded from the UTF-8 hex form, unless `decode`
// is false.
struct Field {
    int number = -1;
    bool decode = true;
};

class ColumnBase {
  public:
    virtual void insert(int row) = 0;
    virtual void erase(int row) = 0;
    virtual void clear() = 0;
    virtual void read(int row, const PubF::Fields& record, int firstField) = 0;
    virtual void copy(int from, int to) = 0;

  protected:
    ~ColumnBase() = default;
};

class Table {
  public:
    Table() = default;
    Table(const Table&) = delete;
    Table& operator=(const Table&) = delete;

    int rows() const { return count; }

    // A new last row with every column's start value; returns its number.
    int append() {
        for (ColumnBase* column : columns) column->insert(count + 1);
        return ++count;
    }
    void erase(int row) {
        if (!has(row)) return;
        for (ColumnBase* column : columns) column->erase(row);
        --count;
    }
    void clear() {
        for (ColumnBase* column : columns) column->clear();
        count = 0;
    }
    // Every column that has a field takes it from the record; a missing field reads as 0 or the empty text.
    // `firstField` is where the row begins in a record that holds several.
    void read(int row, const PubF::Fields& record, int firstField = 0) {
        if (!has(row)) return;
        for (ColumnBase* column : columns) column->read(row, record, firstField);
    }
    void copy(int from, int to) {
        if (!has(from) || !has(to) || from == to) return;
        for (ColumnBase* column : columns) column->copy(from, to);
    }
    bool has(int row) const { return row >= 1 && row <= count; }

    void join(ColumnBase& column) { columns.push_back(&column); }

  private:
    std::vector<ColumnBase*> columns;
    int count = 0;
};

template <class Value>
class Column final : public ColumnBase {
  public:
    explicit Column(Table& table, Value start = Value(), Field field = {}) : start(std::move(start)), field(field) {
        table.join(*this);
        for (int row = 1; row <= table.rows(); ++row) insert(row);
    }
    Column(Table& table, Field field) : Column(table, Value(), field) {}
    Column(const Column&) = delete;
    Column& operator=(const Column&) = delete;

    int rows() const { return static_cast<int>(cells.size()); }

    Value& operator[](int row) {
        if (row >= 1 && row <= rows()) return cells[static_cast<std::size_t>(row - 1)].value;
        return nowhere = Value();
    }
    const Value& operator[](int row) const {
        static const Value nothing{};
        return row >= 1 && row <= rows() ? cells[static_cast<std::size_t>(row - 1)].value : nothing;
    }

    // The row that holds this value, 0 when none does.
    int rowOf(const Value& value) const {
        for (int row = 1; row <= rows(); ++row)
            if (cells[static_cast<std::size_t>(row - 1)].value == value) return row;
        return 0;
    }

  private:
    struct Cell {  // because a std::vector<bool> gives no references to its values
        Value value;
    };

    void insert(int row) override { cells.insert(cells.begin() + (row - 1), Cell{start}); }
    void erase(int row) override { cells.erase(cells.begin() + (row - 1)); }
    void clear() override { cells.clear(); }
    void copy(int from, int to) override { (*this)[to] = (*this)[from]; }
    void read(int row, const PubF::Fields& record, int firstField) override {
        if (field.number < 0) return;
        const int number = firstField + field.number;
        Value& value = (*this)[row];
        if constexpr (std::is_same_v<Value, bool>) {
            value = PubF::ArrayInt64(record, number) != 0;
        } else if constexpr (std::integral<Value>) {
            const std::int64_t whole = PubF::ArrayInt64(record, number);
            value = std::in_range<Value>(whole) ? static_cast<Value>(whole)
                    : whole < 0                 ? std::numeric_limits<Value>::min()
                                                : std::numeric_limits<Value>::max();
        } else if constexpr (std::floating_point<Value>) {
            value = static_cast<Value>(PubF::ArrayNum(record, number));
        } else if constexpr (std::is_same_v<Value, std::string>) {
            value = PubF::ArrayStr(record, number, field.decode);
        }
    }

    std::vector<Cell> cells;
    Value start;
    Value nowhere{};
    Field field;
};

// A fixed array. Like a column, it gives 0 or the empty text for a slot that is not there. Slots start at 0.
template <class Value, int size>
class Slots {
  public:
    constexpr Slots() = default;
    template <class... Values>
    requires(sizeof...(Values) == static_cast<std::size_t>(size) &&
             (std::convertible_to<Values, Value> && ...)) constexpr Slots(Values&&... start)
        : values{static_cast<Value>(std::forward<Values>(start))...} {}

    constexpr Value& operator[](std::int64_t slot) {
        if (slot >= 0 && slot < size) return values[static_cast<std::size_t>(slot)];
        return nowhere = Value();
    }
    constexpr Value operator[](std::int64_t slot) const {
        return slot >= 0 && slot < size ? values[static_cast<std::size_t>(slot)] : Value();
    }
    static constexpr int count() { return size; }
    constexpr auto begin() { return values.begin(); }
    constexpr auto end() { return values.end(); }
    constexpr auto begin() const { return values.begin(); }
    constexpr auto end() const { return values.end(); }

  private:
    std::array<Value, static_cast<std::size_t>(size)> values{};
    Value nowhere{};
};

namespace PubF {

// The rows of a table in the order of one column; see SortArray in text_helpers.h.
template <class Value>
std::vector<int>& SortArray(const Column<Value>& column, std::vector<int>& result, bool asText, int sortType) {
    const auto size = static_cast<std::size_t>(column.rows()) + 1;
    if constexpr (std::is_same_v<Value, std::string>) {
        Fields texts(size);
        for (int row = 1; row <= column.rows(); ++row) texts[static_cast<std::size_t>(row)] = column[row];
        return SortArray(texts, result, asText, sortType);
    } else {
        std::vector<float> numbers(size);
        for (int row = 1; row <= column.rows(); ++row)
            numbers[static_cast<std::size_t>(row)] = static_cast<float>(column[row]);
        return SortArray(numbers, result, sortType);
    }
}

}  // namespace PubF
