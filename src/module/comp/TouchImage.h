#pragma once

#include "core/view/Display.h"

/// A picture that sends "triggered" when a finger leaves it near the place where it came down.
class TouchImage : public Image
{
public:
    static constexpr float OFFSET = 10;

    explicit TouchImage(TexturePtr texture);

protected:
    void onMade() override;

private:
    void onTouch(const engine::TouchEvent& event);

    Point start;
};
