#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

/// Opens the mailbox.
class MailPlug : public Plug, public Singleton<MailPlug>
{
public:
    void listen() override;

private:
    void onOpen();
};
