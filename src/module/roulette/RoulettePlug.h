/*
 * Ties the event that asks for the roulette to its view.
 */
#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the roulette.
class RoulettePlug : public Plug, public Singleton<RoulettePlug>
{
public:
    void listen() override;

private:
    void onOpen();
};
