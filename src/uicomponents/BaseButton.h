#pragma once

#include "engine/platform/Timer.h"
#include "uicomponents/AbstractButton.h"

namespace ui
{

/// A button with a skin for each state and something on it. With auto-repeat it sends "press" again and again
/// while it is held.
class BaseButton : public AbstractButton
{
public:
    BaseButton();

    bool autoRepeat = false;

    const std::shared_ptr<DisplayObject>& target() const { return content; }
    void setTarget(std::shared_ptr<DisplayObject> target);

protected:
    void drawBackground() override;
    void drawLayout() override;
    void startPress() override;
    void endPress() override;

private:
    void onTick();

    std::shared_ptr<DisplayObject> content;
    engine::Timer pressTimer;
};

} // namespace ui
