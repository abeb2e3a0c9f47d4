#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

#include <string>

/// Opens the player's own screen.
class PlayerInfoPlug : public Plug, public Singleton<PlayerInfoPlug>
{
public:
    void listen() override;

    /// A screen is gone; the last one takes its pictures along.
    void onClosed();

private:
    void onOpen();
    void onLoaded(const std::string& tag);

    int screens = 0; ///< Those that are on their way count too.
};
