/*
 * Declares the singleton that listens for the wish to see the rankings.
 */
#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the rankings.
class RankPlug : public Plug, public Singleton<RankPlug>
{
public:
    void listen() override;

private:
    void onOpen();
};
