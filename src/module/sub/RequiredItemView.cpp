#include "module/sub/RequiredItemView.h"

#include "utils/NumUtil.h"

#include <array>

namespace
{

/// By the kind of the requirement.
constexpr std::array<const char*, 7> icons{"",
                                           "comp_res_icon_coin_2s",
                                           "comp_res_icon_food_2s",
                                           "comp_res_icon_population_2s",
                                           "comp_res_icon_iron_2s",
                                           "comp_res_icon_stone_2s",
                                           "comp_res_icon_wood_2s"};

} // namespace

void RequiredItemView::initUI()
{
    View::initUI();
    Rect label = labelColumn;
    if (requirement.kind != Requirement::other)
    {
        constexpr float iconWidth = 32;
        constexpr float gap = 8;
        buildImage(icons[requirement.kind], label.x, 1, iconWidth, iconWidth);
        label.x += iconWidth + gap;
        label.width -= iconWidth + gap;
    }
    const engine::Color color = requirement.isMet() ? parchment::value : parchment::warning;
    const auto write = [this, color](std::string text, const Rect& column, TextAlign align)
    { buildText({.text = std::move(text), .area = column, .size = 19, .color = color, .align = align}); };
    write(requirement.label, label, TextAlign::left);
    write(NumUtil::withCommas(requirement.required), requiredColumn, TextAlign::right);
    write(NumUtil::withCommas(requirement.owned), ownedColumn, TextAlign::right);
    buildImage(requirement.isMet() ? "comp_button_task_finish" : "comp_button_task_no", 336, 3, 28, 28);
    buildImage("sub_list_item_hr", 14, lineHeight - 4, 500);
}
