#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <string_view>
#include <vector>

struct Message;

/// Fights the tower challenge, layer after layer. The server keeps the climb and fights the battles: its
/// answers are passed on, and a battle is shown before the screens hear of it.
class TowerLogic : public Logic, public Singleton<TowerLogic>
{
public:
    enum March
    {
        newClimb = 0,
        newSoldiers = 1 ///< For the climb that is under way.
    };

    void listen() override;

    void reqTowerInfo();

    /// `soldiers`: a count for each kind. Their first battle follows by itself.
    void reqMarch(int type, int hero, const std::vector<int>& soldiers);
    void reqAttack(int type); ///< The next layer with whoever is left.
    void reqBreak();

    /// With the key 0, `value` is a page, counted from 0.
    void reqRankInfo(int key, std::string_view value);
    void reqRevival();
    void reqAutoAttack(int type);

private:
    void onInfo(const Message& reply);
    void onMarched(const Message& reply);
    void onAttacked(const Message& reply);
    void onBroken(const Message& reply);
    void onRanking(const Message& reply);
    void onRevived(const Message& reply);
    void onAutoAttack(const Message& reply);
};
