#pragma once

#include "core/view/View.h"

/// Asks for a new name of the current city. The screen around it stays usable.
class PlayerRename : public View
{
public:
    PlayerRename();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void rename();

    Button* closeBtn = nullptr;
    Button* okBtn = nullptr;
    TextInput* input = nullptr;
};
