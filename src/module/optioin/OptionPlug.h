/*
 * Declares the plug that waits for two events and makes a new OptionView for each.
 */
#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"
#include "module/optioin/OptionBase.h"

/// Opens the options.
class OptionPlug : public Plug, public Singleton<OptionPlug>
{
public:
    void listen() override;

private:
    void onOpen();
    void onOpenLinkAccount();
    static void open(OptionPage page);
};
