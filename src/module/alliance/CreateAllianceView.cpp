#include "module/alliance/CreateAllianceView.h"

#include "module/alliance/AllianceRankView.h"
#include "module/alliance/FoundingPage.h"

CreateAllianceView::CreateAllianceView()
{
    title = L("0113001");
    tabs = {{L("0113012"), "tab_create"}, {L("0113006"), "tab_alliances"}};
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
