#include "module/force/ForceTroopView.h"

#include "conf/LogicEventType.h"
#include "module/force/ForceLogic.h"
#include "net/ProtocolCode.h"

ForceTroopView::ForceTroopView(int level)
    : SendTroopsView(
          {.title = L("0152000"), .hero = L("0152001"), .nobody = L("0152002"), .start = L("0152003")},
          {ProtocolCode::ForceAttack}),
      levelId(level)
{
}

void ForceTroopView::addListeners()
{
    SendTroopsView::addListeners();
    addListener(LogicEventType::FORCE_ATTACK, this, &ForceTroopView::onAttacked);
}

/// Nobody has to lead them.
void ForceTroopView::onStart()
{
    if (hasSoldiers())
    {
        ForceLogic::ins().reqAttack(levelId, heroId(), soldiers());
    }
}
