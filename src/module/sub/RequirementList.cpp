#include "module/sub/RequirementList.h"

#include "display/RowList.h"
#include "module/sub/RequiredItemView.h"

#include <algorithm>

void RequirementList::initUI()
{
    View::initUI();
    buildImage("comp_table_head_bg");
    buildHeading("0101015", RequiredItemView::labelColumn, TextAlign::left);
    buildHeading("0101016", RequiredItemView::requiredColumn, TextAlign::right);
    buildHeading("0101017", RequiredItemView::ownedColumn, TextAlign::right);
    lines = &addChild<RowList>(Point{520, linesHeight}, RequiredItemView::lineHeight);
    lines->setY(headHeight);
}

void RequirementList::buildHeading(std::string_view textId, const Rect& column, TextAlign align)
{
    buildText({.text = L(textId),
               .area = {column.x, 0, column.width, 44},
               .size = 18,
               .color = wood::label,
               .align = align,
               .isOneLine = true});
}

void RequirementList::fill(const Requirements& requirements)
{
    if (!std::ranges::equal(requirements, shown, {}, &Requirement::kind, &Requirement::kind))
    {
        lines->clearRows();
        items.clear();
        for (const Requirement& requirement : requirements)
        {
            items.push_back(&lines->addRow<RequiredItemView>(requirement));
        }
    }
    for (std::size_t line = 0; line < items.size(); ++line)
    {
        items[line]->update(requirements[line]); // Cheap enough to follow a finger.
    }
    shown = requirements;
}
