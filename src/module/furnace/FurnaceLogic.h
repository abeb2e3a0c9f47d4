#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <vector>

struct Message;

/// Fights the furnace challenge. The server fights the battles: its answers are passed on, and a battle is
/// shown before the screens hear of it.
class FurnaceLogic : public Logic, public Singleton<FurnaceLogic>
{
public:
    void listen() override;

    void reqFurnaceInfo();

    /// `soldiers`: a count for each kind.
    void reqAttack(int hero, const std::vector<int>& soldiers);
    void reqResetCD(); ///< Ends the cool-down for Q-Cash.

private:
    void ansFurnaceInfo(const Message& reply);
    void ansAttack(const Message& reply);
    void ansResetCD(const Message& reply);
};
