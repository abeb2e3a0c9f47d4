#include "module/msgBox/MoveCityBox.h"

#include "conf/PlugEventType.h"
#include "module/comp/DropDown.h"
#include "module/comp/Scale9Image.h"
#include "module/item/ItemLogic.h"
#include "module/msgBox/MsgTips.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>

void MoveCityBox::initUI()
{
    PopupFrameView::initUI();
    buildHead(L("0132002"));
    buildLabel("0132003", 100);
    cities = PlayerInfoLogic::ins().playerInfo.cityArr;
    std::vector<std::string> names;
    std::ranges::transform(cities, std::back_inserter(names), &SimpleCity::name);
    cityChoice = &addChild<DropDown>(names, 330.F, L("0132007"));
    cityChoice->setPosition(bg->x() + fieldX, bg->y() + 100);
    cityChoice->setName("choose_city");
    okBtn = &buildButton({.picture = "comp_button_blue_167_69",
                          .caption = L("0132006"),
                          .x = bg->x() + (bg->width() - 167) / 2,
                          .y = bg->y() + bgH - 102,
                          .name = "button_ok"});
}

TextField& MoveCityBox::buildLabel(std::string_view textId, float top)
{
    return buildText({.text = L(textId),
                      .area = {bg->x() + 30, bg->y() + top, fieldX - 40, 44},
                      .color = parchment::label,
                      .align = TextAlign::left});
}

void MoveCityBox::buildDescription(std::string_view textId, float top)
{
    buildText({.text = L(textId),
               .area = {bg->x() + 30, bg->y() + top, bg->width() - 60, bgH - top - 112},
               .size = 19,
               .align = TextAlign::topLeft});
}

void MoveCityBox::addListeners()
{
    PopupFrameView::addListeners();
    addListener(lossOf(ProtocolCode::UseMoveCityItem), this, &MoveCityBox::onOrderLost);
    addListener(ServerEventType::CITYMOVIE, this, &MoveCityBox::onMoved);
}

void MoveCityBox::onTriggered(Event& event)
{
    if (event.target == okBtn)
    {
        playTapSound();
        onConfirmed();
        return;
    }
    PopupFrameView::onTriggered(event);
}

void MoveCityBox::move(int cell, int item)
{
    constexpr int flag = 2;
    const int city = cities.empty() ? 0 : cities[static_cast<std::size_t>(cityChoice->selectIndex())].id;
    MessageSender::ins().GetMoveCityItem(city, cell, item, flag);
}

void MoveCityBox::onMoved(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return; // The choices stay, so that the player can try again.
    }
    close(Animation::none);
    PlayerInfoLogic::ins().reqPlayerInfo();
    ItemLogic::ins().reqItemInfo();
    MsgTips::ins().showMsgTips(L("0100011"));
    sendEvent(PlugEventType::OPEN_HOME);
}
