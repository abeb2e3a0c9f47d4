#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"
#include "module/building/blackSmith/BlackSmithLogic.h"

/// Opens the blacksmith's screen on the page that an event asks for.
class BlackSmithPlug : public Plug, public Singleton<BlackSmithPlug>
{
public:
    void listen() override;

private:
    void onInformation(int building);
    void onEnhancing();
    void onGems();
    bool choose(BlackSmithLogic::Panel panel);
    void open();
};
