#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the list of the timed events and their screens, as soon as the server has told what they show.
class ActPlug : public Plug, public Singleton<ActPlug>
{
public:
    void listen() override;

private:
    void onListed();
    void onNewSever();
    void onAlliancePoint();
    void onOffer();
};
