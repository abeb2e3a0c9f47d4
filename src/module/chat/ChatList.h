#pragma once

#include "core/view/View.h"
#include "module/chat/ChatRow.h"

#include <functional>

class RowList;

/// Rows of the chat, which are written anew whenever somebody has spoken. While a finger is on the list it
/// waits.
///
///     list = &addChild<ChatList>(ChatList::Settings{.height = 690, .fill = [this] { fillList(); }});
///     list->refresh();
class ChatList : public View
{
public:
    struct Settings
    {
        float height = 0;
        float step = ChatRow::H;    ///< From one row to the next.
        bool endsInSight = true;    ///< The newest row is the last one, and can be read at once.
        std::function<void()> fill; ///< Adds all rows.
    };

    explicit ChatList(Settings wanted);

    void refresh();
    ChatRow& addRow(ChatRow::Content content);

protected:
    void initUI() override;

private:
    void onTouch(const TouchEvent& event);

    Settings settings;
    TexturePtr face = Texture::fromColor(static_cast<float>(stageW), ChatRow::H, 0);
    RowList* rows = nullptr;
    int count = 0;
    bool isHeld = false;
    bool isStale = false;
};
