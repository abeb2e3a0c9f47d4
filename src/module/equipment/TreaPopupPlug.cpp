#include "module/equipment/TreaPopupPlug.h"

#include "conf/PlugEventType.h"
#include "module/equipment/TreaPopupView.h"

void TreaPopupPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_HERO_TREA_POPUP, this, &TreaPopupPlug::onOpen);
    addListener(PlugEventType::CLOSE_SUB_HERO_TREA_POPUP, this, &TreaPopupPlug::onClose);
}

void TreaPopupPlug::onOpen(const PieceChoice& choice)
{
    const auto opened = engine::make<TreaPopupView>(choice);
    opened->show();
    popup = opened;
}

void TreaPopupPlug::onClose()
{
    if (const auto open = popup.lock())
    {
        open->close(Animation::none);
    }
}
