#pragma once

#include "engine/display/Container.h"
#include "engine/display/Image.h"
#include "engine/display/TextField.h"
#include "engine/display/Touch.h"

namespace engine
{

/// Sends the bubbling "triggered" when a touch begins and ends on it. The press is given up when the finger
/// leaves it or when it is disabled meanwhile.
class Button : public Container
{
public:
    /// Without a picture for the pressed state the button shrinks a little instead.
    explicit Button(TexturePtr up, std::string caption = "", TexturePtr downPicture = nullptr);

    void setCaption(std::string caption);
    void setCaptionStyle(TextStyle style);

    /// The caption itself, for what the button doesn't offer.
    TextField& captionField() { return *label; }

    void setUpState(TexturePtr texture);
    void setDownState(TexturePtr texture);

    bool isEnabled() const { return enabled; }
    virtual void setEnabled(bool isEnabledNow);
    void setDisabledAlpha(float alpha);
    bool isDown() const { return down; }

    /// An order costs, takes or sends something for each tap. The second tap of two in a row isn't meant.
    void setOrder(bool isOrderNow) { isOrder = isOrderNow; }

protected:
    void onStageChanged(bool isOnStage) override;

private:
    void onTouch(const TouchEvent& event);
    void showEnabled();
    void fitCaption();
    void showState(bool pressed);

    TexturePtr upState;
    TexturePtr downState;
    std::shared_ptr<Container> content;
    std::shared_ptr<Image> background;
    std::shared_ptr<TextField> label;
    float disabledAlpha = 0.7F;
    bool enabled = true;
    bool isOrder = false;
    bool down = false;
};

} // namespace engine
