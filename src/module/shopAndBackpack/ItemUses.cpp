#include "module/shopAndBackpack/ItemUses.h"

#include "module/alliance/AllianceLogic.h"
#include "module/item/ItemLogic.h"
#include "module/msgBox/MovieCityBoxView.h"
#include "module/msgBox/RandomCityBoxView.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <array>

namespace
{

void openChest(int item)
{
    MessageSender::ins().openChest(item);
}

void openCoinBox(int item)
{
    MessageSender::ins().GetBuyGold(item, 1);
}

void enlargeAlliance(int item)
{
    MessageSender::ins().GetUseSeptItem(item, AllianceLogic::ownId());
}

void moveCity(int)
{
    engine::make<MovieCityBoxView>()->show();
}

void moveCityAnywhere(int)
{
    engine::make<RandomCityBoxView>()->show();
}

void useForCity(int item)
{
    ItemLogic::ins().useItemById(item);
}

/// For items that also change what the player's record tells.
void useForPlayer(int item)
{
    useForCity(item);
    PlayerInfoLogic::ins().reqPlayerInfo();
}

struct ItemUse
{
    int first;
    int last;
    void (*use)(int item);
};

/// The first row that fits counts.
constexpr std::array uses{
    ItemUse{459, 484, openChest},
    ItemUse{167, 175, openChest},
    ItemUse{55, 55, openCoinBox},
    ItemUse{155, 155, openCoinBox},
    ItemUse{53, 53, enlargeAlliance},
    ItemUse{153, 153, enlargeAlliance},
    ItemUse{93, 93, enlargeAlliance},
    ItemUse{193, 193, enlargeAlliance},
    ItemUse{64, 66, AllianceLogic::giveItem},
    ItemUse{164, 166, AllianceLogic::giveItem},
    ItemUse{18, 18, moveCity},
    ItemUse{118, 118, moveCity},
    ItemUse{34, 34, moveCityAnywhere},
    ItemUse{134, 134, moveCityAnywhere},
    ItemUse{116, 116, useForPlayer},
    ItemUse{183, 184, useForPlayer},
    ItemUse{101, 458, useForCity},
};

const ItemUse* find(int item)
{
    const auto* const use = std::ranges::find_if(uses, [item](const ItemUse& each)
                                                 { return item >= each.first && item <= each.last; });
    return use == uses.end() ? nullptr : use;
}

} // namespace

bool ItemUses::isKnown(int itemID)
{
    return find(itemID) != nullptr;
}

void ItemUses::use(int itemID)
{
    if (const ItemUse* const known = find(itemID))
    {
        known->use(itemID);
    }
}
