/*
 * Draws a prize tile in layers: ground and picture, the strip for the count, the frame, and the
 * number on top. Picture and count can each be left out, but the frame is there in any case and
 * gives the measures for the strip, the number and the pivot.
 */
#include "module/quests/PrizeBox.h"

#include <cmath>
#include <utility>

PrizeBox::PrizeBox(PrizeData prize) : data(std::move(prize))
{
}

void PrizeBox::initUI()
{
    constexpr float border = 6;
    constexpr float pictureSize = 90;
    constexpr float fromRight = 7;
    constexpr float fromBottom = 5;
    View::initUI();
    if (!data.picName.empty())
    {
        buildImage("comp_item_bg2"); // Coins and resources have no ground of their own.
        buildImage(data.picName, border, border, pictureSize, pictureSize);
    }
    // Built before the frame to lie beneath it, but placed after it, for its place depends on the
    // frame's height.
    Image* const strip = data.count != 0 ? &buildImage("comp_count_bg") : nullptr;
    Image& frame = buildImage("comp_item_bg");
    frame.setTouchable(true);
    if (strip)
    {
        strip->setPosition(border, frame.height() - border - strip->height());
        TextField& count = buildText(
            {.text = std::to_string(data.count), .area = {0, 0, 1, 1}, .size = 28, .color = engine::white});
        // Placed by its measured size, so the number keeps its right edge however many digits it
        // has.
        count.setPosition(frame.width() - fromRight - count.width(),
                          frame.height() - fromBottom - count.height());
    }
    setPivot(std::floor(frame.width() / 2), std::floor(frame.height() / 2));
}
