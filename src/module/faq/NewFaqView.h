/*
 * Collects four entries, sends them as one report and returns to the option menu.
 */
#pragma once

#include "module/faq/FaqLogic.h"
#include "module/optioin/OptionBase.h"

class ReportField;

/// The bug report among the options.
class NewFaqView : public OptionBase
{
protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void send();
    void finish();

    // All four are null until initUI has built them, and send reads each one.
    ReportField* subject = nullptr;
    ReportField* time = nullptr;
    ReportField* details = nullptr;
    ReportField* email = nullptr;
};
