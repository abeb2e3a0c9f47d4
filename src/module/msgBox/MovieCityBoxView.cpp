#include "module/msgBox/MovieCityBoxView.h"

#include "config/ItemDefine.h"
#include "module/comp/InputBg.h"
#include "module/comp/Scale9Image.h"
#include "module/comp/TextInput.h"
#include "module/msgBox/MsgBox.h"
#include "module/msgBox/MsgTips.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"

namespace
{

constexpr float coordinatesTop = 162;
constexpr float coordinateWidth = 130;

} // namespace

void MovieCityBoxView::initUI()
{
    MoveCityBox::initUI();
    buildLabel("0132004", coordinatesTop);
    column = &buildCoordinate("X", fieldX);
    row = &buildCoordinate("Y", fieldX + coordinateWidth + 12);
    testBtn = &buildButton({.picture = "comp_button_search",
                            .x = bg->x() + fieldX + 2 * coordinateWidth + 24,
                            .y = bg->y() + coordinatesTop - 3,
                            .name = "button_test"});
    buildDescription("0132005", 226);
}

TextInput& MovieCityBoxView::buildCoordinate(const std::string& letter, float x)
{
    const Rect area{bg->x() + x, bg->y() + coordinatesTop, coordinateWidth, 44};
    addChild<InputBg>(area.width, area.height).setPosition(area.x, area.y);
    return buildInput(
        {.size = 20, .color = parchment::value, .maxChars = 3, .restrict = "0-9", .blankText = letter},
        {.area = area, .name = "input_" + letter});
}

void MovieCityBoxView::addListeners()
{
    MoveCityBox::addListeners();
    addListener(ServerEventType::TESTMAPGRID, this, &MovieCityBoxView::onTested);
    for (TextInput* const input : {column, row})
    {
        input->addEventListener(UiEvent::change, this, &MovieCityBoxView::onTyped);
    }
}

/// An entry that has been emptied shows its letter again.
void MovieCityBoxView::onTyped(Event& event)
{
    auto& input = dynamic_cast<TextInput&>(*event.target);
    if (input.text().empty())
    {
        input.setText(input.settings().blankText);
    }
}

std::optional<int> MovieCityBoxView::chosenCell() const
{
    if (column->isBlank() || row->isBlank())
    {
        MsgBox::ins().showMsg(L("0100010"));
        return std::nullopt;
    }
    return static_cast<int>(NumUtil::toGridID(std::stoi(column->text()), std::stoi(row->text())));
}

void MovieCityBoxView::onTriggered(Event& event)
{
    if (event.target != testBtn)
    {
        MoveCityBox::onTriggered(event);
        return;
    }
    playTapSound();
    if (const std::optional<int> cell = chosenCell())
    {
        MessageSender::ins().GetIsSpace(*cell);
    }
}

void MovieCityBoxView::onTested(const Message& reply)
{
    if (reply.isSuccess())
    {
        MsgTips::ins().showMsgTips(L(reply.getInt("isspace") == 0 ? "0100012" : "0100013"));
    }
}

void MovieCityBoxView::onConfirmed()
{
    if (const std::optional<int> cell = chosenCell())
    {
        move(*cell, ItemDefine::AdvancedTeleporter);
    }
}
