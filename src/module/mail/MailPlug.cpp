#include "module/mail/MailPlug.h"

#include "Assets.h"
#include "conf/PlugEventType.h"
#include "module/mail/MailView.h"

void MailPlug::listen()
{
    addListener(PlugEventType::OPEN_MAIL, this, &MailPlug::onOpen);
}

void MailPlug::onOpen()
{
    Assets::open<MailView>(Assets::mail);
}
