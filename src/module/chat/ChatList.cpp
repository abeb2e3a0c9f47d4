#include "module/chat/ChatList.h"

#include "Assets.h"
#include "display/RowList.h"
#include "module/comp/Scale9Image.h"

#include <algorithm>
#include <utility>

ChatList::ChatList(Settings wanted) : settings(std::move(wanted))
{
}

void ChatList::initUI()
{
    constexpr float margin = 8;
    constexpr Rect middle{20, 20, 520, 160};
    auto& ground = addChild<Scale9Image>(Assets::getTexture("chat_lines_bg"), middle);
    ground.setPosition(margin, 0);
    ground.setWidth(static_cast<float>(stageW) - 2 * margin);
    ground.setHeight(settings.height);
    rows = &addChild<RowList>(Point{static_cast<float>(stageW), settings.height}, settings.step);
    rows->setBarEnabled(true);
    addEventListener(UiEvent::touch, this, &ChatList::onTouch);
}

void ChatList::refresh()
{
    isStale = isHeld;
    if (isHeld)
    {
        return;
    }
    rows->clearRows();
    count = 0;
    settings.fill();
    const float end = static_cast<float>(count - 1) * settings.step + ChatRow::H;
    rows->setContentPosition({0, settings.endsInSight ? std::min(0.0F, settings.height - end) : 0});
}

ChatRow& ChatList::addRow(ChatRow::Content content)
{
    ++count;
    return rows->addRow<ChatRow>(face, std::move(content));
}

/// By then the row has answered its tap.
void ChatList::onTouch(const TouchEvent& event)
{
    isHeld = std::ranges::any_of(
        event.touches, [this](const Touch& touch)
        { return touch.phase != TouchPhase::ended && touch.target && touch.target->isInside(*this); });
    if (isStale)
    {
        refresh();
    }
}
