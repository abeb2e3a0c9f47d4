#pragma once

#include "module/fight/SendTroopsView.h"

/// Sends a hero and soldiers against a stronghold.
class ForceTroopView : public SendTroopsView
{
public:
    explicit ForceTroopView(int level);

protected:
    void addListeners() override;
    void onStart() override;

private:
    void onAttacked() { close(); }

    const int levelId;
};
