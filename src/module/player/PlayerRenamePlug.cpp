/*
 * Keeps at most one rename popup: a second open event is ignored while the weak pointer still
 * finds one, and a close event without one does nothing.
 */
#include "module/player/PlayerRenamePlug.h"

#include "conf/PlugEventType.h"
#include "module/player/PlayerRename.h"

void PlayerRenamePlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_PLAYER_RENAME, this, &PlayerRenamePlug::onOpen);
    addListener(PlugEventType::CLOSE_SUB_PLAYER_RENAME, this, &PlayerRenamePlug::onClose);
}

void PlayerRenamePlug::onOpen()
{
    if (view.expired())
    {
        const auto opened = engine::make<PlayerRename>();
        opened->show();
        view = opened;
    }
}

void PlayerRenamePlug::onClose()
{
    if (const auto open = view.lock())
    {
        open->dispose();
    }
}
