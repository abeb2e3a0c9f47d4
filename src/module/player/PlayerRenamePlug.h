#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

#include <memory>

class PlayerRename;

/// Opens and closes the popup that gives a city another name.
class PlayerRenamePlug : public Plug, public Singleton<PlayerRenamePlug>
{
public:
    void listen() override;

private:
    void onOpen();
    void onClose();

    std::weak_ptr<PlayerRename> view; ///< The last one.
};
