#pragma once

#include "core/view/View.h"

/// The player's own screen: a head with the way home, and the lord below it.
class NewPlayerView : public View
{
public:
    NewPlayerView();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    Button* homeBtn = nullptr;
};
