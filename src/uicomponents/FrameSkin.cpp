/*
 * Keeps its frames as the lowest children and shows one of them, while a new size goes to all
 * children, so that hidden frames fit when their turn comes.
 */
#include "uicomponents/FrameSkin.h"

namespace ui
{

void FrameSkin::addFrame(std::shared_ptr<DisplayObject> frame)
{
    frame->setVisible(frames.empty());
    addChildAt(frame, frames.size());
    frames.push_back(std::move(frame));
}

void FrameSkin::showFrame(int number)
{
    constexpr int states = 4;
    shown = number;
    const int count = static_cast<int>(frames.size());
    const int twin = number > states ? number - states : number;
    // With five frames, 7 falls back to its twin 3; with two frames, 3 is missing too and 1 is
    // shown.
    const int visible = number <= count ? number : twin <= count ? twin : 1;
    for (int index = 0; index < count; ++index)
    {
        frames[index]->setVisible(index == visible - 1);
    }
}

void FrameSkin::setWidth(float width)
{
    for (std::size_t index = 0; index < childCount(); ++index)
    {
        childAt(index).setWidth(width);
    }
}

void FrameSkin::setHeight(float height)
{
    for (std::size_t index = 0; index < childCount(); ++index)
    {
        childAt(index).setHeight(height);
    }
}

engine::Rect FrameSkin::ownBounds() const
{
    return frames.empty() ? engine::Rect() : frames.front()->bounds(nullptr);
}

} // namespace ui
