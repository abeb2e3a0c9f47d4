/*
 * Shows a column of nation buttons on the left and the arms and description of the chosen nation
 * on the right. The group of buttons reports a position counted from 0, which onNationChosen
 * stores and uses to refresh the right side. The create button sends that position as a nation id,
 * together with the choice brought from the previous screen.
 */
#include "module/sign/register/SelectCountry.h"

#include "conf/PlugEventType.h"
#include "conf/WebParamter.h"
#include "module/comp/SelectButton.h"
#include "module/comp/SelectGroup.h"
#include "module/sign/register/PicAndNameLogic.h"

#include <array>
#include <string>

namespace
{

struct Nation
{
    // Names the button object; the caption the player reads comes from captionId.
    const char* name;
    std::string_view captionId;
    std::string_view descriptionId;
};

/// In the order of their ids from 1 on.
constexpr std::array nations{
    Nation{"Swabia", "0119023", "0119031"},   Nation{"Saxony", "0119024", "0119032"},
    Nation{"Lombardy", "0119025", "0119033"}, Nation{"Bohemia", "0119026", "0119034"},
    Nation{"Bavaria", "0119027", "0119035"},  Nation{"Thuringia", "0119028", "0119036"},
    Nation{"Moravia", "0119029", "0119037"}};

constexpr float columnTop = 100;
constexpr float dividerX = 188;
// The area right of the divider: x from 208 to 546. The arms are centred in it, and the
// description fills it.
constexpr Rect page{dividerX + 20, columnTop, 338, 700};

// Takes the id counted from 1, not the position in the array.
std::string armsOf(std::size_t nation)
{
    return "comp_arms_" + std::to_string(nation);
}

} // namespace

void SelectCountry::initUI()
{
    NewLordScreen::initUI();
    buildGround("reg_bg1");
    buildImage("reg_div_line", dividerX, columnTop);

    SelectGroup::Tabs buttons;
    float y = columnTop;
    for (const Nation& nation : nations)
    {
        auto& button = addChild<SelectButton>(Picture("reg_count_btn_up"), Picture("reg_count_btn_down"),
                                              L(nation.captionId),
                                              SelectCaption{.fontSize = 25,
                                                            .colorUp = 0xDCC294,
                                                            .colorDown = engine::white,
                                                            .halign = engine::HorizontalAlign::left,
                                                            .lhAlign = 10});
        button.setName(nation.name);
        button.setY(y);
        buttons.emplace_back(button);
        // The button is already in the list, so its size is the id of this nation: 1 for the
        // first, 7 for the last.
        buildImage({.picture = armsOf(buttons.size()),
                    .x = 131,
                    .y = (button.height() - 45) / 2,
                    .width = 39,
                    .height = 45,
                    .parent = &button});
        y += button.height();
    }
    arms = &buildImage(armsOf(1));
    arms->setPosition(page.x + (page.width - arms->width()) / 2, 250);
    description = &buildText({.area = page, .size = 25, .color = engine::white});
    // Made after the arms and the description, because onNationChosen writes to both. The listener
    // is added before the first selection so that it can hear that change as well.
    auto& group = addChild<SelectGroup>(buttons);
    group.addEventListener(UiEvent::change, this, &SelectCountry::onNationChosen);
    group.setSelectIndex(0);

    createBtn = &buildCreateButton(L("0119030"), -50);
    backBtn = &buildButton({.picture = "comp_button_back", .x = 10, .y = 10, .name = "button_back"});
}

void SelectCountry::onNationChosen(int position)
{
    index = position;
    arms->setTexture(Picture(armsOf(static_cast<std::size_t>(index) + 1)));
    // The position is not checked against the array, so the group must hold exactly one button for
    // each nation, in the same order.
    description->setText(L(nations[static_cast<std::size_t>(position)].descriptionId));
}

void SelectCountry::onTriggered(Event& event)
{
    if (event.target == createBtn)
    {
        const auto account = static_cast<int>(WebParamter::ins().UserID);
        // The id is one more than the position: Bohemia at position 3 is sent as 4. The answer
        // arrives in PicAndNameLogic, not here.
        PicAndNameLogic::ins().reqRegister(account, index + 1, choice.sex, choice.pid, choice.name);
    }
    else if (event.target == backBtn)
    {
        // Only the event is sent; the sex, portrait and name chosen before are not handed back.
        sendEvent(PlugEventType::REG_NEW_USER);
    }
}
