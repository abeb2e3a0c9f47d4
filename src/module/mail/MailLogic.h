#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

/// Keeps the lists of the mailbox.
class MailLogic : public Logic, public Singleton<MailLogic>
{
public:
    void listen() override;
};
