#pragma once

#include "module/comp/Scale9Image.h"

/// The thin bar that shows which part of a list is seen. It shrinks while the content is beyond an edge.
class SlipBar : public Scale9Image
{
public:
    SlipBar(bool isVertical, float thickness);

    /// Along the bar: the sizes of view and content, how far it is scrolled, and where the end is.
    void update(float viewSize, float contentSize, float offset, float endLimit);

    /// While the list rests the bar is out of sight.
    void show(bool isMoving);

private:
    void refresh() { setVisible(isMoving && isNeeded); }

    bool vertical;
    float thickness;
    bool isMoving = true;
    bool isNeeded = false;
};
