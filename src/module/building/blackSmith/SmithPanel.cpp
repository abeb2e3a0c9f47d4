#include "module/building/blackSmith/SmithPanel.h"

#include "module/comp/Panels.h"

#include <utility>

void SmithPanel::removeListeners()
{
    View::removeListeners();
    reload();
}

TextField& SmithPanel::buildPanel(std::string_view titleId, float bottom)
{
    addPagePanel(*this, top, bottom);
    return buildTitle({.text = L(titleId),
                       .area = {left, top + 8, contentWidth, titleHeight},
                       .size = 24,
                       .color = parchment::title});
}

PlaceRow& SmithPanel::buildRow()
{
    constexpr float rowY = 850;
    auto& row = addChild<PlaceRow>();
    row.setY(rowY);
    return row;
}

void SmithPanel::reload()
{
    if (std::exchange(isReloadDue, false))
    {
        askStores();
    }
}
