#include "module/furnace/FurnaceRulesView.h"

#include "module/comp/Panels.h"
#include "module/furnace/FurnacePage.h"

namespace
{

constexpr float left = 45;

} // namespace

void FurnaceRulesView::initUI()
{
    constexpr float top = FurnacePage::top;
    const float width = static_cast<float>(stageW) - 2 * left;
    View::initUI();
    setTouchable(false);
    addPagePanel(*this, top, FurnacePage::bottom);
    buildTitle({.text = L("0153002"), .area = {left, top + 16, width, 40}, .color = parchment::title});
    buildImage("comp_hr_item", 24, top + 64);
    buildText({.text = L("0153003"),
               .area = {left, top + 84, width, 34},
               .size = 22,
               .color = parchment::title,
               .align = TextAlign::left});
    const TextField& rules = buildParagraph("0153004", top + 130);
    buildParagraph("0153013", rules.y() + rules.height() + 30);
}

/// As high as its text.
TextField& FurnaceRulesView::buildParagraph(std::string_view textId, float y)
{
    TextField& text = buildText(
        {.text = L(textId, "\n"), .area = {left, y, static_cast<float>(stageW) - 2 * left, 1}, .size = 22});
    text.setAlign(engine::HorizontalAlign::left, engine::VerticalAlign::top);
    return text;
}
