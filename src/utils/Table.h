#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

class Table;

/// One line of a table. A cell that can't be read is an error in our own data: it is logged with file and
/// line, and reads as 0 or as the empty text.
class TableRow
{
public:
    int getInt(std::string_view column) const;
    double getNumber(std::string_view column) const;
    std::string getText(std::string_view column) const { return std::string(cell(column)); }
    std::vector<int> getInts(std::string_view column) const; ///< "1,2,3"; an empty cell is an empty list.
    std::vector<std::pair<int, int>> getPairs(std::string_view column) const; ///< "1:10,2:20".

    void logError(std::string_view message) const; ///< Adds file and line.

private:
    friend class Table;

    std::string_view cell(std::string_view column) const;

    template<class Number>
    Number read(std::string_view text, std::string_view column) const;

    const Table* table = nullptr;
    int line = 0;
    std::vector<std::string_view> cells;
};

/// An embedded table: the names of its columns, and below them its rows, with a tab between two cells. Lines
/// that begin with '#' are remarks.
///
///     for (const TableRow& row : Table("tables/perches.tsv"))
class Table
{
public:
    explicit Table(std::string_view path);

    /// For tables that come from elsewhere; the text must outlive the table.
    Table(std::string_view name, std::string_view text);

    Table(const Table&) = delete; // The rows point at their table.
    Table& operator=(const Table&) = delete;

    auto begin() const { return rows.begin(); }
    auto end() const { return rows.end(); }

private:
    friend class TableRow;

    std::string name;
    std::vector<std::string_view> columns;
    std::vector<TableRow> rows;
};
