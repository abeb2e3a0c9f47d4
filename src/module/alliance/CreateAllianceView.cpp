#include "module/alliance/CreateAllianceView.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "module/alliance/AllianceLogic.h"
#include "module/alliance/AllianceRankView.h"
#include "module/alliance/FoundingPage.h"

CreateAllianceView::CreateAllianceView()
{
    title = L("0113001");
    tabs = {{L("0113012"), "tab_create"}, {L("0113006"), "tab_alliances"}};
}

void CreateAllianceView::addListeners()
{
    TabScreen::addListeners();
    addListener(LogicEventType::PLAYER_DETAIL_INFO, this, &CreateAllianceView::onDetails);
}

/// An alliance may have taken the player in meanwhile.
void CreateAllianceView::onDetails()
{
    if (AllianceLogic::ownId() != 0 && !isLeaving())
    {
        sendEvent(PlugEventType::OPEN_ALLIANCE);
    }
}

std::shared_ptr<View> CreateAllianceView::makePage(int tab)
{
    if (tab == 0)
    {
        return engine::make<FoundingPage>();
    }
    const auto ranking = engine::make<AllianceRankView>();
    ranking->setY(pageTop - AllianceRankView::top);
    return ranking;
}
