#include "module/alliance/allianceControl/NameEntry.h"

#include "module/comp/InputBg.h"
#include "module/comp/TextInput.h"

#include <utility>

NameEntry::NameEntry(std::string fieldLabel, std::string entryName)
    : label(std::move(fieldLabel)), name(std::move(entryName))
{
}

void NameEntry::initUI()
{
    constexpr float labelWidth = 90;
    constexpr float fieldWidth = 330;
    View::initUI();
    buildText({.text = label,
               .area = {0, 0, labelWidth - 8, 44},
               .color = parchment::label,
               .align = TextAlign::left,
               .isOneLine = true});
    addChild<InputBg>(fieldWidth, 44.F).setX(labelWidth);
    field = &buildInput(
        {.size = 22, .color = parchment::text, .maxChars = 20, .hAlign = engine::HorizontalAlign::left},
        {.area = {labelWidth + 12, 0, fieldWidth - 24, 44}, .name = "input_" + name});
    addBtn = &buildButton({.picture = "comp_button_plus",
                           .x = labelWidth + fieldWidth + 12,
                           .isOrder = true,
                           .name = "add_" + name});
}
