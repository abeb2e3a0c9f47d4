#include "module/mail/ReportResBar.h"

#include "module/comp/ResInfoItem.h"

void ReportResBar::initUI()
{
    constexpr float cellsApart = 112;
    constexpr std::array kinds{"food", "wood", "iron", "stone"};
    for (std::size_t kind = 0; kind < cells.size(); ++kind)
    {
        cells[kind] = &addChild<ResInfoItem>("comp_res_icon_" + std::string(kinds[kind]) + "_1s",
                                             parchment::value, cellsApart - 36);
        cells[kind]->setX(static_cast<float>(kind) * cellsApart);
    }
}

void ReportResBar::update(const std::vector<int>& values)
{
    for (std::size_t kind = 0; kind < cells.size(); ++kind)
    {
        cells[kind]->setValue(kind < values.size() ? values[kind] : 0);
    }
}
