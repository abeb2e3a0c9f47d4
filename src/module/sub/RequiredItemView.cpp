#include "module/sub/RequiredItemView.h"

#include <array>

namespace
{

constexpr engine::Color unmetColor = 0xB4281C;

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
    float labelX = 14;
    if (requirement.kind != Requirement::other)
    {
        Image& icon = buildImage(icons[requirement.kind], 10, 4);
        icon.setSize(36, 36);
        labelX = 54;
    }
    const engine::Color color = requirement.isMet() ? parchment::text : unmetColor;
    const auto column = [this, color](const std::string& text, float x, float width, TextAlign align)
    {
        buildText({.text = text,
                   .area = {x, 0, width, lineHeight - 4},
                   .size = 19,
                   .color = color,
                   .align = align});
    };
    column(requirement.label, labelX, 222 - labelX, TextAlign::left);
    column(std::to_string(requirement.required), 225, 110, TextAlign::center);
    column(std::to_string(requirement.owned), 390, 110, TextAlign::center);
    Image& mark = buildImage(requirement.isMet() ? "comp_button_task_finish" : "comp_button_task_no", 348, 6);
    mark.setSize(28, 28);
    buildImage("sub_list_item_hr", 10, lineHeight - 4, 500);
}
