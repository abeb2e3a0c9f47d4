#include "module/chat/ChatPrivateView.h"

#include "Assets.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/logic/LocalLogic.h"
#include "module/chat/ChatChannelView.h"
#include "module/chat/ChatInputBar.h"
#include "module/chat/ChatList.h"
#include "module/chat/ChatLogic.h"
#include "module/chat/ChatSubPrivate.h"
#include "module/comp/DragButton.h"

#include <utility>

namespace
{

constexpr std::size_t septLetters = 10;

} // namespace

void ChatPrivateView::initUI()
{
    constexpr float height = ChatInputBar::H;
    constexpr float margin = 20;
    constexpr Point button{153, 69};
    const auto width = static_cast<float>(stageW);
    const float y = static_cast<float>(stageH) - height;
    View::initUI();
    list = &addChild<ChatList>(ChatList::Settings{
        .height = ChatChannelView::listHeight, .endsInSight = false, .fill = [this] { fillList(); }});
    list->setY(ChatChannelView::listTop);
    buildImage(Assets::getTexture("mail_bottom_bar_bg"), 0, y, width).setTouchable(true);
    countText = &buildText({.area = {margin, y, 300, height},
                            .color = wood::text,
                            .align = TextAlign::left,
                            .name = "chat_count"});
    clearBtn = &buildButton({.picture = "comp_button_blue_153_69",
                             .caption = L("0118007"),
                             .x = width - 16 - button.x,
                             .y = y + (height - button.y) / 2,
                             .name = "button_clear"});
    refresh();
}

void ChatPrivateView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::CHAT_MSG_UPDATE, this, &ChatPrivateView::onSaid);
    addListener(PlugEventType::OPEN_SUB_CHAT_PRIVATE, this, &ChatPrivateView::onOpen);
    addListener(PlugEventType::CLOSE_SUB_CHAT_PRIVATE, this, &ChatPrivateView::onClose);
}

void ChatPrivateView::refresh()
{
    list->refresh();
    countText->setText(std::to_string(ChatLogic::ins().getPrivateConvationNum()) + L("0118013"));
}

void ChatPrivateView::fillList()
{
    const std::vector<Conversation>& conversations = ChatLogic::ins().conversations();
    for (std::size_t index = conversations.size(); index-- > 0;)
    {
        const Conversation& each = conversations[index];
        const bool isEmpty = each.arr.empty();
        ChatRow& row =
            list->addRow({.name = each.sendername,
                          .time = isEmpty ? LocalLogic::ins().serverTime : each.arr.back().sendTime,
                          .msg = isEmpty ? "" : each.arr.back().msg,
                          .data = index});
        row.addAlliance(each.septName, septLetters);
        row.addArrow();
    }
}

/// An open conversation hears for itself, and the list behind it follows when it closes.
void ChatPrivateView::onSaid()
{
    if (!conversation)
    {
        refresh();
    }
}

void ChatPrivateView::onOpen(const std::string& name)
{
    open(ChatLogic::ins().getIndexByName(name));
}

void ChatPrivateView::open(std::size_t index)
{
    if (conversation)
    {
        conversation->dispose();
    }
    conversation = &addChild<ChatSubPrivate>(index);
    conversation->setY(ChatSubPrivate::top);
}

void ChatPrivateView::onClose()
{
    if (conversation)
    {
        std::exchange(conversation, nullptr)->dispose();
    }
    refresh();
}

void ChatPrivateView::onTriggered(Event& event)
{
    playTapSound();
    if (event.target == clearBtn)
    {
        ChatLogic::ins().clearPrivate();
        refresh();
    }
    else if (const auto* const row = dynamic_cast<const DragButton*>(event.target))
    {
        open(std::any_cast<std::size_t>(row->data));
    }
}
