#include "module/building/barracks/BarracksItem.h"

#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "model/ConstructInfo.h"
#include "utils/NumUtil.h"
#include "utils/TextUtil.h"

namespace
{

std::string shortened(const std::string& description)
{
    constexpr int longest = 90;
    constexpr int shortLength = 80;
    return lengthInUnits(description) > longest ? cutIntoPieces(description, shortLength).front() + "..."
                                                : description;
}

LevelUpItemView::Row rowOf(const ConstructInfo& unit)
{
    return {.construct = unit.id,
            .title = unit.name,
            .text = shortened(unit.desc),
            .count =
                (unit.type == GameDefine::Type_Army ? "Owend:" : "Owner:") + NumUtil::withCommas(unit.rank)};
}

} // namespace

BarracksItem::BarracksItem(const ConstructInfo& shown)
    : LevelUpItemView([&shown] { return rowOf(shown); }), unit(shown)
{
}

void BarracksItem::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    sendEvent(unit.type == GameDefine::Type_Army ? PlugEventType::OPEN_SUB_BARRACKS_RECRUIT
                                                 : PlugEventType::OPEN_SUB_WALL_RECRUIT,
              unit.id);
}
