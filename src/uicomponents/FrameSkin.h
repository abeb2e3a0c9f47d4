#pragma once

#include "engine/display/Container.h"

namespace ui
{

/// A skin with a look for each state: shows one of its frames, which may be any display objects. The frames
/// of a selected button begin with the fifth; where one is missing, its unselected twin or the first is
/// shown. An object with the name "focus" lies over them and marks who has the keyboard.
class FrameSkin : public engine::Container
{
public:
    void addFrame(std::shared_ptr<DisplayObject> frame);

    /// Counted from 1.
    void showFrame(int number);
    int frame() const { return shown; }

    void setWidth(float width) override;
    void setHeight(float height) override;
    engine::Rect ownBounds() const override;

private:
    std::vector<std::shared_ptr<DisplayObject>> frames;
    int shown = 1;
};

} // namespace ui
