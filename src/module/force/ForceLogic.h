#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <vector>

struct Message;

/// Fights the force campaign. The server decides everything: it is asked, its answers are passed on, and a
/// battle is shown before the screens hear of it.
class ForceLogic : public Logic, public Singleton<ForceLogic>
{
public:
    enum Mode
    {
        common = 1,
        elite = 2
    };

    void listen() override;

    /// Map 0 is where the lord stands.
    void reqMapInfo(int mapId, int typeId);
    void reqLevelInfo(int levelId);

    /// `soldiers`: a count for each kind. Hero 0: nobody leads them.
    void reqAttack(int levelId, int hero, const std::vector<int>& soldiers);
    void reqResetTimes(int levelId);

private:
    void onMap(const Message& reply);
    void onLevel(const Message& reply);
    void onAttack(const Message& reply);
    void onNewTimes(const Message& reply);
};
