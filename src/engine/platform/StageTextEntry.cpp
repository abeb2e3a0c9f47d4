#include "engine/platform/StageTextEntry.h"

#include "engine/display/Container.h"
#include "engine/display/Stage.h"
#include "engine/platform/Application.h"

#include <SDL_keyboard.h>

#include <algorithm>
#include <utility>

namespace engine
{

StageTextEntry::~StageTextEntry() = default;

void StageTextEntry::open(const Tracked& newOwner, const TextEntrySettings& newSettings, TextCallback changed,
                          TextCallback done)
{
    MemoryTextEntry::open(newOwner, newSettings, std::move(changed), std::move(done));
    settings = newSettings;
    const Rect& area = settings.area;

    box = make<Container>();
    box->setName("textEntry");
    box->setPosition(area.x, area.y);
    box->setClip(Rect{0, 0, area.width, area.height});
    box->addEventListener(UiEvent::touch, this, &StageTextEntry::onTouch);

    field = &box->addChild<TextField>(area.width, area.height, "", settings.style);
    field->setAlign(settings.align, settings.severalLines ? VerticalAlign::top : VerticalAlign::center);
    field->setWordWrap(settings.severalLines);
    field->setShrinkToFit(!settings.severalLines);

    Application::ins().stage().addChild(box);
    showText();
    SDL_StartTextInput();
}

void StageTextEntry::close()
{
    if (const auto closed = std::exchange(box, nullptr))
    {
        closed->dispose();
        SDL_StopTextInput();
    }
    MemoryTextEntry::close();
}

void StageTextEntry::setVisible(bool isShown)
{
    if (box)
    {
        box->setVisible(isShown);
    }
}

void StageTextEntry::press(EditKey key)
{
    MemoryTextEntry::press(key);
    if (key == EditKey::enter && !settings.severalLines && SDL_HasScreenKeyboardSupport())
    {
        SDL_StopTextInput();
    }
}

void StageTextEntry::showText()
{
    const Color color = settings.style.color;
    field->setRuns({{.text = typedText().shownBefore(), .color = color},
                    {.text = "|", .color = color},
                    {.text = typedText().shownAfter(), .color = color}});
    if (settings.severalLines)
    {
        // Long texts move up, so that the end stays in sight.
        const float overflow = field->textBounds().bottom() - settings.area.height;
        field->setY(-std::max(0.0F, overflow));
    }
}

void StageTextEntry::onTouch(const TouchEvent& event)
{
    if (event.on(*box, TouchPhase::began))
    {
        SDL_StartTextInput(); // Brings back the soft keyboard.
    }
}

} // namespace engine
