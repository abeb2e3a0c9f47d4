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
    const auto add = [this](const Rect& column, TextAlign align)
    { return &buildText({.area = column, .size = 19, .align = align}); };
    labelText = add(label, TextAlign::left);
    requiredText = add(requiredColumn, TextAlign::right);
    ownedText = add(ownedColumn, TextAlign::right);
    tick = &buildImage("comp_button_task_finish", 336, 3, 28, 28);
    cross = &buildImage("comp_button_task_no", 336, 3, 28, 28);
    buildImage("sub_list_item_hr", 14, lineHeight - 4, 500);
    update(requirement);
}

void RequiredItemView::update(const Requirement& shown)
{
    requirement = shown;
    labelText->setText(requirement.label);
    requiredText->setText(NumUtil::withCommas(requirement.required));
    ownedText->setText(NumUtil::withCommas(requirement.owned));
    for (TextField* const text : {labelText, requiredText, ownedText})
    {
        text->setColor(requirement.isMet() ? parchment::value : parchment::warning);
    }
    tick->setVisible(requirement.isMet());
    cross->setVisible(!requirement.isMet());
}
