#include "module/hero/HeroRenamePlug.h"

#include "conf/PlugEventType.h"
#include "module/hero/HeroRename.h"

void HeroRenamePlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_HERO_RENAME, this, &HeroRenamePlug::onOpen);
    addListener(PlugEventType::CLOSE_SUB_HERO_RENAME, this, &HeroRenamePlug::onClose);
}

void HeroRenamePlug::onOpen(int heroid)
{
    const auto opened = engine::make<HeroRename>(heroid);
    opened->show();
    popup = opened;
}

void HeroRenamePlug::onClose()
{
    if (const auto open = popup.lock())
    {
        open->close(Animation::none);
    }
}
