#pragma once

#include "core/view/View.h"

/// The balance of Q-Cash in the head of a screen. A tap leads to where more can be bought.
class QCashButton : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onTriggered(Event& event) override;

private:
    void refresh();

    TextField* balance = nullptr;
};
