/*
 * Lays out the facts from top to bottom, a text field for each, with a rule below if the look asks
 * for it.
 */
#include "module/rank/FactList.h"

#include "core/view/TextLook.h"

void FactList::initUI()
{
    View::initUI();
    float y = 0;
    for (const Fact& fact : facts)
    {
        showFact(buildText({.area = {0, y, look.line.x, look.line.y},
                            .size = look.size,
                            .color = parchment::value,
                            .align = TextAlign::left,
                            .isOneLine = true,
                            .name = "fact_" + std::string(fact.labelId)}),
                 L(fact.labelId), fact.value);
        y += look.line.y;
        if (look.isRuled)
        {
            // Measured from the next line: at 66 a line, the first rule lies at 62.
            buildImage("popup_hr", 0, y - 4, look.line.x);
        }
    }
}
