/*
 * Opens the options on either of two events, at the menu or at the page for linking. Who isn't a
 * guest gets the menu both times, since the linking page would have no form.
 */
#include "module/optioin/OptionPlug.h"

#include "conf/PlugEventType.h"
#include "module/optioin/OptionView.h"
#include "module/sign/SignPlug.h"

void OptionPlug::listen()
{
    addListener(PlugEventType::OPEN_OPTION, this, &OptionPlug::onOpen);
    addListener(PlugEventType::OPEN_OPTION_LINK_ACCOUNT, this, &OptionPlug::onOpenLinkAccount);
}

void OptionPlug::onOpen()
{
    open(OptionPage::menu);
}

void OptionPlug::onOpenLinkAccount()
{
    open(SignPlug::ins().isSysID == 1 ? OptionPage::linkAccount : OptionPage::menu);
}

void OptionPlug::open(OptionPage page)
{
    const auto view = engine::make<OptionView>();
    // Comes before setSubView(), whose event is heard only after initUI() has added the listener.
    view->show();
    view->setSubView(page);
}
