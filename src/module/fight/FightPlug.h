#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"
#include "module/fight/FightVO.h"

#include <deque>
#include <memory>

class View;

/// Shows battles, one after another when several come at once.
class FightPlug : public Plug, public Singleton<FightPlug>
{
public:
    void listen() override;

private:
    void onOpen(const FightVO& battle);
    void showNext();
    void onClosed();
    void onExitGame();

    std::deque<FightVO> battles; ///< The first one is on show, or its pictures are on their way.
};
