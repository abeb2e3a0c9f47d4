/*
 * Shows a column of texts that a finger drags behind a framed window to choose one. The column's y
 * is the state of the drag: onTouch moves it, nearestRow turns it into a row, and setSelectIndex
 * snaps it there and reports the choice. Row k is chosen when the column stands at -42 * k.
 */
#include "module/comp/DragSelect.h"

#include "core/view/TouchBlocker.h"

#include <algorithm>
#include <utility>

namespace
{

// The top of the middle row is the picker's origin.
constexpr int rowHeight = 42;
constexpr int windowHeight = 207;
// In whole numbers (207 - 42) / 2 is 82, so the window reaches from -82 to 125 around the chosen
// row at 0 to 42.
constexpr int aboveOrigin = (windowHeight - rowHeight) / 2;
constexpr float border = 2;
constexpr float endWidth = 20;

constexpr float textSize = 18;

} // namespace

DragSelect::DragSelect(std::vector<std::string> argArr, float w) : entries(std::move(argArr)), pickerWidth(w)
{
}

void DragSelect::initUI()
{
    View::initUI();
    buildPictures("comp_scroll_bg_");
    // The pictures and the rows are made untouchable, which leaves this area to take the finger.
    addChild<TouchBlocker>(pickerWidth, static_cast<float>(windowHeight)).setY(-aboveOrigin);
    buildRows();
    buildPictures("comp_scroll_cover_");
}

void DragSelect::buildPictures(const std::string& kind)
{
    auto& pictures = addChild<Container>();
    pictures.setTouchable(false);
    buildImage({.picture = kind + "left_20_207", .y = -aboveOrigin, .parent = &pictures});

    const TexturePtr middle = Picture(kind + "mid_16_207");
    const float end = pickerWidth - endWidth;
    // The last tile is cut to fit. With tiles 16 wide and a picker of 100, they start at 20, 36,
    // 52 and 68, the last only 12 wide. Without a picture the loop doesn't run.
    for (float x = endWidth; middle && x < end; x += middle->width())
    {
        const float width = std::min(middle->width(), end - x);
        buildImage({.picture = Texture::region(middle, {0, 0, width, middle->height()}),
                    .x = x,
                    .y = -aboveOrigin,
                    .parent = &pictures});
    }

    buildImage({.picture = kind + "right_20_207", .x = end, .y = -aboveOrigin, .parent = &pictures});
    pictures.flatten();
}

void DragSelect::buildRows()
{
    auto& window = addChild<Container>();
    window.setTouchable(false);
    window.setClip(Rect{0, border - aboveOrigin, pickerWidth, windowHeight - 2 * border});

    column = &window.addChild<Container>();
    for (int row = 0; const std::string& entry : entries)
    {
        buildText({.text = entry,
                   .area = {0, static_cast<float>(row++ * rowHeight), pickerWidth, rowHeight},
                   .size = textSize,
                   .parent = column});
    }
    column->flatten();
}

void DragSelect::addListeners()
{
    View::addListeners();
    addEventListener(UiEvent::touch, this, &DragSelect::onTouch);
}

void DragSelect::removeListeners()
{
    View::removeListeners();
    removeEventListener(UiEvent::touch, this, &DragSelect::onTouch);
}

void DragSelect::setSelectIndex(int value)
{
    // For an empty list the inner max keeps the upper bound at 0, as clamp needs bounds in order.
    index = std::clamp(value, 0, std::max(length() - 1, 0));
    column->setY(static_cast<float>(-rowHeight * index));
    // Sent on each call, even if the index is the same as before.
    dispatchEvent(UiEvent::change, engine::Payload(index), true);
}

void DragSelect::onTouch(const TouchEvent& event)
{
    const Touch* const touch = dragger.follow(event);
    if (!touch)
    {
        return;
    }
    if (touch->phase == TouchPhase::began)
    {
        fingerStart = static_cast<int>(touch->position.y);
        columnStart = static_cast<int>(column->y());
    }
    else if (touch->phase == TouchPhase::moved)
    {
        // Reckoned from where the drag began, so roundings don't add up. The column may be pulled
        // past its ends until the finger lifts.
        column->setY(static_cast<float>(columnStart) + touch->position.y - static_cast<float>(fingerStart));
    }
    else if (touch->phase == TouchPhase::ended)
    {
        setSelectIndex(nearestRow());
    }
}

int DragSelect::nearestRow() const
{
    // Rounds to the nearest row: 62 scrolled gives 83 / 42 = 1, and 63 gives 2. A column pulled
    // below its start counts as 0; one pulled too far up is limited by setSelectIndex.
    const int scrolled = std::max(-static_cast<int>(column->y()), 0);
    return (scrolled + rowHeight / 2) / rowHeight;
}
