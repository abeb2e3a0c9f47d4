#include "module/map/field/MarchWay.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "module/map/field/MarchWayItem.h"
#include "module/map/town/TownLogic.h"

#include <algorithm>
#include <utility>

MarchWay::MarchWay(FolderPictures atlas) : pictures(std::move(atlas))
{
    setTouchable(false);
}

void MarchWay::initUI()
{
    lines = &addChild<Container>();
    armies = &addChild<Container>();
}

void MarchWay::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::FIELD_SIMPLE_ARMY, this, &MarchWay::onMarches);
    timer.start();
}

void MarchWay::onRemoveFromStage()
{
    View::onRemoveFromStage();
    timer.stop();
}

/// Each march keeps its own line, whatever comes and goes beside it.
void MarchWay::onMarches()
{
    const std::vector<March>& marches = TownLogic::ins().armyArr;
    std::erase_if(items,
                  [&marches](const auto& entry)
                  {
                      const auto& [id, item] = entry;
                      const bool isOver = std::ranges::find(marches, id, &March::waterid) == marches.end();
                      if (isOver)
                      {
                          item->leave();
                      }
                      return isOver;
                  });
    for (const March& march : marches)
    {
        if (march.type != GameDefine::WAR_LIANFANG) // Reinforcements stay with their host.
        {
            MarchWayItem*& item = items[march.waterid];
            item = item ? item : &lines->addChild<MarchWayItem>(pictures, *armies);
            item->update(march);
        }
    }
}

void MarchWay::layOut()
{
    for (const auto& [id, item] : items)
    {
        item->layOut();
    }
}

void MarchWay::onSecond()
{
    for (const auto& [id, item] : items)
    {
        item->onRunTimer();
    }
}
