#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/hero/HeroBaseInfo.h"

#include <string>
#include <vector>

struct Message;

/// Keeps the player's heroes and gives them their orders. After a confirmed one the heroes are asked for
/// again, or the equipment when that is what the order was about.
class HeroLogic : public Logic, public Singleton<HeroLogic>
{
public:
    void listen() override;
    void forget() override;

    /// "logic_event_hero_info_refresh" tells when they have come.
    void reqHeroInfo();

    void reqActiveHero(int heroID); ///< Appoints a hero again who was captured.
    void reqDisMissHero(int heroID);
    void reqRenameHero(int heroid, const std::string& name);
    void reqTrainHero(int heroid, int trainMode);
    void reqChangeTrainMode(int heroid); ///< To the faster rate.
    void reqResetHero(int heroID, int itemID);

    void reqWearTrea(int heroid, int weaponid);
    void reqTakeoffTrea(int heroid, int weaponid);
    void reqAbandonTrea(int weaponid);

    /// Null when no hero has that id.
    HeroPtr find(int heroid) const;

    /// Those who belong to the city on show, whatever they are doing.
    std::vector<HeroPtr> getCurrentCityHeros();

    std::vector<HeroPtr> allHero; ///< In the server's order.

private:
    void onHeroes(const Message& reply);
    void onOrder(const Message& reply);
    void onEquipmentOrder(const Message& reply);
    void onDropped(const Message& reply);
    void onTalentChanged(const Message& reply);
    void onChestOpened(const Message& reply);
};
