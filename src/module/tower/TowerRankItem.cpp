#include "module/tower/TowerRankItem.h"

#include "conf/GameDefine.h"
#include "utils/NumUtil.h"

TowerRankItem::TowerRankItem(const Record& entry)
    : rank(entry.getInt("rank")), name(entry.getText("userName")), layer(entry.getInt("layer")),
      time(static_cast<std::uint32_t>(entry.getInt("time")))
{
}

void TowerRankItem::initUI()
{
    View::initUI();
    buildRank();
    buildCell(1, name, 20);
    buildCell(2, std::to_string(layer), 20);
    buildCell(3,
              NumUtil::timeFormat(time, "%H:%I:%S\n%Y-%M-%D", GameDefine::SERVER_TIME_ZONE,
                                  GameDefine::LOCAL_TIME_ZONE),
              18);
    buildImage("sub_list_item_hr", 38, H - 4);
}

void TowerRankItem::buildRank()
{
    constexpr int medals = 3;
    if (rank < 1 || rank > medals)
    {
        buildCell(0, std::to_string(rank), 22);
        return;
    }
    const auto& [x, width] = columns[0];
    Image& medal = buildImage("rank_" + std::to_string(rank));
    medal.setName("medal");
    medal.setPosition(x + (width - medal.width()) / 2, (H - medal.height()) / 2 - 2);
}

void TowerRankItem::buildCell(int column, const std::string& text, float size)
{
    const auto& [x, width] = columns[column];
    buildText({.text = text, .area = {x, 0, width, H - 4}, .size = size, .color = parchment::value});
}
