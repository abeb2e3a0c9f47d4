#include "module/furnace/FurnaceTroopView.h"

#include "conf/LogicEventType.h"
#include "module/furnace/FurnaceLogic.h"
#include "module/msgBox/MsgBox.h"
#include "net/ProtocolCode.h"

FurnaceTroopView::FurnaceTroopView()
    : SendTroopsView(
          {.title = L("0152000"), .hero = L("0152001"), .nobody = L("0152002"), .start = L("0152003")},
          {ProtocolCode::FurnaceAttack})
{
}

void FurnaceTroopView::addListeners()
{
    SendTroopsView::addListeners();
    addListener(LogicEventType::FURNACE_ATTACK, this, &FurnaceTroopView::onAttacked);
}

void FurnaceTroopView::onStart()
{
    constexpr int most = 500;
    if (heroId() == 0)
    {
        MsgBox::ins().showMsg(L("0153000"));
    }
    else if (hasSoldiers(most))
    {
        FurnaceLogic::ins().reqAttack(heroId(), soldiers());
    }
}
