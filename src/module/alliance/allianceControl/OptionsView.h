#pragma once

#include "module/comp/PopupFrameView.h"

/// What the officers of an alliance can do: the host all of it, vice hosts a part.
class OptionsView : public PopupFrameView
{
public:
    OptionsView();

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void choose(std::size_t option);
    void onDetails();

    const int role;
    const bool isHost;
    std::vector<Button*> buttons;
};
