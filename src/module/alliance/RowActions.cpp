#include "module/alliance/RowActions.h"

#include "Assets.h"
#include "module/comp/ColumnRow.h"

#include <utility>

void addAction(ColumnRow& row, const std::string& kind, int place, std::string name, std::any data)
{
    const std::string picture = "alliance_button_" + kind;
    row.addButton(place,
                  {.up = Assets::getTexture(picture + "_up"),
                   .down = Assets::getTexture(picture + "_down"),
                   .name = std::move(name)},
                  std::move(data));
}

void addAnswers(ColumnRow& row, std::size_t index, const std::string& name)
{
    addAction(row, "accept", 1, "accept_" + name, RowAnswer{index, true});
    addAction(row, "refuse", 0, "refuse_" + name, RowAnswer{index, false});
}
