/*
 * Reads tab-separated text into rows whose cells are views into that text. Table's constructor
 * takes the first line that is neither empty nor a remark as the column names and each later one
 * as a row. The getters of TableRow find a cell by its column's position and convert it on every
 * call, logging failures through the table's name and the row's line.
 */
#include "utils/Table.h"

#include "engine/platform/Log.h"
#include "utils/EmbeddedFile.h"
#include "utils/Split.h"

#include <algorithm>
#include <charconv>

// The whole cell must be a number: "12a", " 12" and an empty cell are logged and read as 0, not as
// the part that fits.
template<class Number>
Number TableRow::read(std::string_view text, std::string_view column) const
{
    Number number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size())
    {
        logError(std::string(column) + " is no number: " + std::string(text));
        return 0;
    }
    return number;
}

int TableRow::getInt(std::string_view column) const
{
    return read<int>(cell(column), column);
}

double TableRow::getNumber(std::string_view column) const
{
    return read<double>(cell(column), column);
}

std::vector<int> TableRow::getInts(std::string_view column) const
{
    const std::string_view text = cell(column);
    std::vector<int> numbers;
    // split gives one empty part for an empty text, which would be logged as no number.
    if (!text.empty())
    {
        for (const std::string_view part : split(text, ','))
        {
            numbers.push_back(read<int>(part, column));
        }
    }
    return numbers;
}

std::vector<std::pair<int, int>> TableRow::getPairs(std::string_view column) const
{
    const std::string_view text = cell(column);
    std::vector<std::pair<int, int>> pairs;
    if (!text.empty())
    {
        for (const std::string_view part : split(text, ','))
        {
            // Without a colon the middle is the end of the part and the second text is empty: "7"
            // is logged and gives 7 and 0.
            const std::size_t middle = std::min(part.find(':'), part.size());
            const std::string_view second = part.substr(std::min(middle + 1, part.size()));
            pairs.emplace_back(read<int>(part.substr(0, middle), column), read<int>(second, column));
        }
    }
    return pairs;
}

void TableRow::logError(std::string_view message) const
{
    engine::log::error("{}:{}: {}", table->name, line, message);
}

std::string_view TableRow::cell(std::string_view column) const
{
    const auto found = std::find(table->columns.begin(), table->columns.end(), column);
    const std::size_t index = found - table->columns.begin();
    // Catches a row that ends too early. An unknown column gets the number of columns as its
    // index, so it fails here too in a row no longer than the header.
    if (index >= cells.size())
    {
        logError("no cell in column " + std::string(column));
        return {};
    }
    return cells[index];
}

Table::Table(std::string_view path) : Table(path, EmbeddedFile::read(path))
{
}

Table::Table(std::string_view tableName, std::string_view text) : name(tableName)
{
    int line = 0;
    for (const std::string_view content : split(text, '\n'))
    {
        // Counts remarks and empty lines as well, so that logged numbers match the file.
        ++line;
        if (content.empty() || content.front() == '#')
        {
            continue;
        }
        if (columns.empty())
        {
            columns = split(content, '\t');
            continue;
        }
        TableRow& row = rows.emplace_back();
        row.table = this;
        row.line = line;
        row.cells = split(content, '\t');
    }
}
