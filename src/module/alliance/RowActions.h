#pragma once

#include <any>
#include <cstddef>
#include <string>

class ColumnRow;

/// A small button in a row of the alliance's lists: "accept", "refuse" or "replace". Places count from the
/// right.
void addAction(ColumnRow& row, const std::string& kind, int place, std::string name, std::any data);

/// What the buttons of addAnswers carry.
struct RowAnswer
{
    std::size_t index; ///< Of the row.
    bool isYes;

    int flag() const { return isYes ? 0 : 1; } ///< As orders name it.
};

void addAnswers(ColumnRow& row, std::size_t index, const std::string& name);
