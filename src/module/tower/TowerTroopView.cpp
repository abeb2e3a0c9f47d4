#include "module/tower/TowerTroopView.h"

#include "conf/LogicEventType.h"
#include "module/comp/PopupConfirmView.h"
#include "module/msgBox/MsgBox.h"
#include "module/tower/TowerLogic.h"
#include "net/ProtocolCode.h"

#include <utility>

TowerTroopView::TowerTroopView()
    : SendTroopsView(
          {.title = L("0155000") + "0", .hero = L("0155001"), .nobody = L("0155002"), .start = L("0155003")},
          {ProtocolCode::TowerMarch, ProtocolCode::TowerAttack})
{
}

void TowerTroopView::addListeners()
{
    SendTroopsView::addListeners();
    addListener(LogicEventType::TOWER_ATTACK, this, &TowerTroopView::onAttacked);
    addListener(LogicEventType::CITY_INFO, this, &TowerTroopView::countTroops);
}

void TowerTroopView::onTriggered(Event& event)
{
    if (event.target == closeBtn)
    {
        playTapSound();
        askToLeave();
        return;
    }
    SendTroopsView::onTriggered(event);
}

/// Those of the last battle may have fallen since.
void TowerTroopView::onOrderLost()
{
    hasLostBattle = true;
    lastBattle.reset();
}

void TowerTroopView::askToLeave()
{
    const auto question = engine::make<PopupConfirmView>(L("0155005"), L("0155006"), L("0155007"));
    question->addEventListener(CommonEventType::OK, this, &TowerTroopView::onLeaving);
    question->show();
}

void TowerTroopView::onStart()
{
    constexpr int most = 500;
    if (std::exchange(hasLostBattle, false) || !needsMarch())
    {
        TowerLogic::ins().reqAttack(0);
    }
    else if (heroId() == 0)
    {
        MsgBox::ins().showMsg(L("0155004"));
    }
    else if (hasSoldiers(most))
    {
        TowerLogic::ins().reqMarch(lastBattle ? TowerLogic::newSoldiers : TowerLogic::newClimb, heroId(),
                                   soldiers());
    }
}

bool TowerTroopView::needsMarch() const
{
    if (!lastBattle || lastBattle->getInt("heroID") != heroId())
    {
        return true;
    }
    const std::vector<int> chosen = soldiers();
    std::vector<int> left = lastBattle->getInts("aSoldierRemain");
    left.resize(chosen.size());
    return chosen != left;
}

/// The rows keep what was chosen.
void TowerTroopView::onAttacked(const Message& reply)
{
    lastBattle = reply;
    setTitle(L("0155000") + std::to_string(reply.getInt("currentLayer")));
}
