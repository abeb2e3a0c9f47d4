#pragma once

#include "core/view/View.h"

/// How far the player has come on the way to the next VIP level, and the ways to learn more and to pay.
class VipBar : public View
{
public:
    struct Progress
    {
        int level;
        float width; ///< Of the bar's filling, in points.
    };

    static Progress progress(int paidCents);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;
};
