#include "module/player/PlayerRenamePlug.h"

#include "conf/PlugEventType.h"
#include "module/player/PlayerRename.h"

#include <utility>

void PlayerRenamePlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_PLAYER_RENAME, this, &PlayerRenamePlug::onOpen);
    addListener(PlugEventType::CLOSE_SUB_PLAYER_RENAME, this, &PlayerRenamePlug::onClose);
}

void PlayerRenamePlug::onOpen()
{
    if (!view)
    {
        view = engine::make<PlayerRename>();
        view->show();
    }
}

void PlayerRenamePlug::onClose()
{
    if (const auto closing = std::exchange(view, nullptr))
    {
        closing->dispose();
    }
}
