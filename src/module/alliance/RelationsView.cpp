#include "module/alliance/RelationsView.h"

#include "module/alliance/AllianceLogic.h"
#include "module/comp/ColumnList.h"
#include "module/rank/CardOpener.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

RelationsView::RelationsView(const Record& allianceinfo)
    : SidePanel("0113109"), friends(allianceinfo.getList("friends")), enemies(allianceinfo.getList("enemys"))
{
}

void RelationsView::initUI()
{
    SidePanel::initUI();
    const float bottom = buildList("0113124", pageTop + 8, friends);
    buildList("0113125", bottom + 28, enemies);
    addChild<CardOpener>();
}

/// Returns where it ends.
float RelationsView::buildList(std::string_view titleId, float top, const std::vector<Record>& alliances)
{
    const auto buildRow = [&alliances](std::size_t index, ColumnRow& row)
    {
        const std::string& name = alliances[index].getText("name");
        row.addTap("alliance_" + name, alliances[index]);
        row.addText(0, name);
        row.addPicture(1, "comp_arrow_right_2s");
    };
    auto& list = addChild<ColumnList>(ColumnList::Settings{.top = top,
                                                           .height = 300,
                                                           .rowHeight = 60,
                                                           .columns = {{L(titleId), 10, 440}, {"", 460, 30}},
                                                           .buildRow = buildRow,
                                                           .hasPager = false});
    list.fill(alliances.size());
    return list.bottom();
}

void RelationsView::addListeners()
{
    SidePanel::addListeners();
    addListener(ServerEventType::GETALLIANCEINFO, this, &RelationsView::onInfo);
}

void RelationsView::onButton(DisplayObject& button)
{
    if (const auto* const alliance = ColumnRow::dataOf<Record>(&button))
    {
        wantedAlliance = alliance->getInt("id");
        MessageSender::ins().GetAllianceInfo(wantedAlliance, alliance->getText("name"));
        MessageSender::ins().GetAllianceMembers(wantedAlliance);
    }
}

/// The answer names the host, whose card is what the player wants to see.
void RelationsView::onInfo(const Message& reply)
{
    const Record& info = reply.getRecord("info");
    if (wantedAlliance != 0 && reply.isSuccess() && info.getInt("id") == wantedAlliance)
    {
        wantedAlliance = 0;
        const Record& host = info.getRecord("master");
        MessageSender::ins().GetPlayerInfo(host.getInt("id"), host.getText("name"));
    }
}

void RelationsView::onClosed()
{
    sendEvent(AllianceLogic::SHOWBARVIEW);
    SidePanel::onClosed();
}
