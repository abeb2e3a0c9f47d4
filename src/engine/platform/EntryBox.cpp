#include "engine/platform/EntryBox.h"

#include "engine/clock/FrameClock.h"

#include <algorithm>

namespace engine
{

namespace
{
constexpr float margin = 8;
constexpr double glideSeconds = 0.6;
constexpr float glideShare = 0.25F; // Of the way that the text would go in a second.
constexpr float reach = 10;
} // namespace

EntryBox::EntryBox(const TextEntrySettings& entry)
    : settings(entry), padding{margin, entry.wordWrap || entry.severalLines ? margin : 0}
{
}

void EntryBox::onMade()
{
    const Rect& area = settings.area;
    setName("textEntry");
    setPosition(area.x, area.y);
    setClip(Rect{0, 0, area.width, area.height});
    field = &addChild<EntryField>(area.width - 2 * padding.x, area.height - 2 * padding.y, settings);
    field->setPosition(padding.x, padding.y);
}

void EntryBox::show(const TypedText& typed)
{
    stop();
    field->show(typed);
    const Rect& caret = field->caret();
    const auto follow = [](float now, float from, float to, float size, float space)
    { return std::max(space - from, std::min(now, size - space - to)); };
    place(follow(field->x(), caret.x, caret.right(), settings.area.width, padding.x),
          follow(field->y(), caret.y, caret.bottom(), settings.area.height, padding.y));
}

/// How far up and left the field may go.
Point EntryBox::lowest() const
{
    const Rect text = field->textBounds();
    const Rect& caret = field->caret(); // It may stand behind the last blank.
    return {std::min(padding.x, settings.area.width - padding.x - std::max(text.right(), caret.right())),
            std::min(padding.y, settings.area.height - padding.y - text.bottom())};
}

void EntryBox::place(float x, float y)
{
    const Point end = lowest();
    field->setPosition(std::clamp(x, end.x, padding.x), std::clamp(y, end.y, padding.y));
}

void EntryBox::scroll(float way)
{
    place(field->x(), field->y() + way);
}

void EntryBox::glide(float pointsPerSecond)
{
    const float target = std::clamp(field->y() + pointsPerSecond * glideShare, lowest().y, padding.y);
    FrameClock::ins().tween(*field, glideSeconds, Easing::easeOut).moveToY(target);
}

void EntryBox::stop()
{
    FrameClock::ins().removeTweens(*field);
}

Rect EntryBox::caretOnStage() const
{
    return field->matrixTo(nullptr).bounds(field->caret());
}

std::size_t EntryBox::gapAt(Point finger) const
{
    const Point inside = toLocal(finger);
    return letters().nearestGap({std::clamp(inside.x, -reach, settings.area.width + reach) - field->x(),
                                 std::clamp(inside.y, -reach, settings.area.height + reach) - field->y()});
}

} // namespace engine
