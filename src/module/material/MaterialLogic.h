#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <vector>

struct MaterialShowTipsVO;
struct Message;

/// A material that the player owns.
struct OwnedMaterial
{
    static constexpr int storageType = 3;

    const MaterialShowTipsVO* materialInfo;
    int value; ///< How much of it.
};

/// Keeps the player's materials.
class MaterialLogic : public Logic, public Singleton<MaterialLogic>
{
public:
    void listen() override;
    void forget() override;
    void reqMaterialInfo();

    /// Null when there is no such material.
    const MaterialShowTipsVO* getMaterialNameByID(int materialID) const;
    int getMaterialCount(int materialID) const;

    std::vector<OwnedMaterial> materialArr; ///< In the server's order.

private:
    void onMaterials(const Message& reply);
};
