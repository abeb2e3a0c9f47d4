#include "module/material/MaterialLogic.h"

#include "conf/LogicEventType.h"
#include "config/MaterialTipsConfig.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <ranges>

void MaterialLogic::listen()
{
    addListener(LogicEventType::PLAYER_BELONGINGS, this, &MaterialLogic::reqMaterialInfo);
    addListener(ServerEventType::USER_MATERIAL, this, &MaterialLogic::onMaterials);
}

void MaterialLogic::forget()
{
    materialArr.clear();
}

void MaterialLogic::reqMaterialInfo()
{
    MessageSender::ins().getTaskList(ProtocolCode::GetMaterial);
}

const MaterialShowTipsVO* MaterialLogic::getMaterialNameByID(int materialID) const
{
    return MaterialTipsConfig::lanMap().get(materialID);
}

int MaterialLogic::getMaterialCount(int materialID) const
{
    const auto newestFirst = materialArr | std::views::reverse;
    const auto found = std::ranges::find_if(newestFirst, [materialID](const OwnedMaterial& each)
                                            { return each.materialInfo->materialID == materialID; });
    return found == newestFirst.end() ? 0 : found->value;
}

void MaterialLogic::onMaterials(const Message& reply)
{
    if (reply.isRefused())
    {
        return;
    }
    materialArr.clear();
    for (const Record& material : reply.getList("materials"))
    {
        const MaterialShowTipsVO* const info = getMaterialNameByID(material.getInt("id"));
        if (info && material.getInt("value") != 0)
        {
            materialArr.push_back({info, material.getInt("value")});
        }
    }
}
