#pragma once

#include "core/view/View.h"

/// Who the player is: portrait ring, level, name, title and VIP badge. Opens the player's screen.
class PlayerInfoButton : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;
    void onTriggered(Event& event) override;

private:
    void refresh();

    TextField* _lvText = nullptr;
    TextField* _nameText = nullptr;
    TextField* _titleText = nullptr;
    Image* _vipImg = nullptr;
};
