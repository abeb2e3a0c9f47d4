#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the mailbox, single mails and reports, and the sheet for a new mail.
class MailPlug : public Plug, public Singleton<MailPlug>
{
public:
    void listen() override;
};
