/*
 * Turns two events into one quest screen, each with its own quest type.
 */
#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the quest screen.
class QuestsPlug : public Plug, public Singleton<QuestsPlug>
{
public:
    void listen() override;

private:
    void onOpen();
    void onOpenAlliance();
};
