#pragma once

#include "core/view/Display.h"

#include <string_view>

/// The button of a gift for playing. It glows while the gift waits.
class ActivityIcon : public Button
{
public:
    explicit ActivityIcon(std::string_view picture);

    void setLight(bool isShown);

protected:
    void onMade() override;
    void onStageChanged(bool isOnStage) override;

private:
    MovieClip* light = nullptr;
};
