#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "model/EquipmentVO.h"
#include "module/equipment/Weapon.h"

#include <cstdint>
#include <string_view>
#include <vector>

struct Message;

/// Keeps the player's equipment. The server sends a large storage in several batches; only what is complete
/// is announced.
class EquipmentLogic : public Logic, public Singleton<EquipmentLogic>
{
public:
    static constexpr std::string_view EQUIPMENT_INFO_BACK = "equipment_info_back";

    void listen() override;
    void forget() override;
    void reqEquipmentInfo();

    /// Null when no piece has that id.
    WeaponPtr find(int weaponid) const;

    /// What all that a hero wears adds to one of their values, by the server's name for it ("Attack").
    std::int64_t bonusOf(int heroid, std::string_view property) const;

    std::vector<WeaponPtr> equipmentArr;     ///< All pieces, in the server's order.
    std::vector<WeaponPtr> noWear;           ///< Those that nobody wears.
    std::vector<const EquipmentVO*> shopArr; ///< What the workshop sells, in its order.

private:
    void onBatch(const Message& reply);
    void onChestOpened(const Message& reply);
    void complete();

    std::vector<WeaponPtr> arriving; ///< The batches of a load that isn't complete yet.
};
