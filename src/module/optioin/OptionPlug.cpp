#include "module/optioin/OptionPlug.h"

#include "conf/PlugEventType.h"
#include "module/optioin/OptionView.h"

void OptionPlug::listen()
{
    addListener(PlugEventType::OPEN_OPTION, this, &OptionPlug::onOpen);
}

void OptionPlug::onOpen()
{
    const auto view = engine::make<OptionView>();
    view->show();
    view->setSubView(OptionPage::menu);
}
