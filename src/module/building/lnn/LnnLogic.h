#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/building/lnn/InnHero.h"

#include <cstdint>
#include <vector>

struct Message;

/// Keeps the heroes who wait at the current city's inn, and hires them.
class LnnLogic : public Logic, public Singleton<LnnLogic>
{
public:
    void listen() override;
    void forget() override;

    /// In the server's order, which counts when one is hired.
    const std::vector<InnHero>& getHeroList() const;

    /// Until others come by themselves; 0 when that is due, or nobody knows.
    int secondsLeft() const;

    /// Asks who has come, if it is time for others.
    void reqDueHeroes();

    /// Without an item the present offers are asked for.
    void reqRefreshLnnHero(int cityID = 0, int itemID = 0, int needbuy = 0);
    void reqRecruitHero(int index);

private:
    void onHeroes(const Message& reply);
    void onHired(const Message& reply);
    bool isHere() const;

    std::vector<InnHero> heroArry;
    int city = 0; ///< Whose inn it is.
    std::uint32_t tRefreshTime = 0;
    std::uint32_t nextTry = 0;
};
