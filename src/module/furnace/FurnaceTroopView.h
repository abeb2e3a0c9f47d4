#pragma once

#include "module/fight/SendTroopsView.h"

/// Sends a hero and up to 500 soldiers into the furnace.
class FurnaceTroopView : public SendTroopsView
{
public:
    FurnaceTroopView();

protected:
    void addListeners() override;
    void onStart() override;

private:
    void onAttacked() { close(); }
};
