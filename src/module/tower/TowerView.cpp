#include "module/tower/TowerView.h"

#include "module/tower/TowerDetailsView.h"
#include "module/tower/TowerRankingView.h"
#include "module/tower/TowerRewardsView.h"

TowerView::TowerView()
{
    title = L("0155008");
    tabs = {{L("0155009"), "tab_details"}, {L("0155010"), "tab_ranking"}, {L("0155011"), "tab_rewards"}};
    keepsPages = true;
}

std::shared_ptr<View> TowerView::makePage(int tab)
{
    switch (tab)
    {
    case 0:
        return engine::make<TowerDetailsView>();
    case 1:
        return engine::make<TowerRankingView>();
    default:
        return engine::make<TowerRewardsView>();
    }
}
