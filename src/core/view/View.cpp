#include "core/view/View.h"

#include "conf/SoundConfig.h"
#include "conf/SoundEventType.h"
#include "model/lang/UITextConf.h"

#include <cassert>
#include <stdexcept>

namespace
{

/// Buttons that are held down don't answer when the finger is lifted.
void giveUpPresses(const Container& container)
{
    for (std::size_t index = 0; index < container.childCount(); ++index)
    {
        DisplayObject& child = container.childAt(index);
        if (auto* const button = dynamic_cast<Button*>(&child); button && button->isDown())
        {
            button->Button::setEnabled(button->isEnabled());
        }
        if (const auto* const inner = dynamic_cast<const Container*>(&child))
        {
            giveUpPresses(*inner);
        }
    }
}

} // namespace

Picture::Picture(std::string_view name) : texture(View::asset ? View::asset->texture(name) : nullptr)
{
}

void View::onMade()
{
    initUI();
    isMade = true;
}

void View::onStageChanged(bool isNowOnStage)
{
    assert(isMade && "views are made with engine::make or addChild");
    if (isNowOnStage)
    {
        onAddToStage();
    }
    else
    {
        onRemoveFromStage();
    }
}

void View::initUI()
{
    flattenCtn = engine::make<Container>();
    flattenCtn->setTouchable(false);
    addChild(flattenCtn);
}

void View::addListeners()
{
    addEventListener(UiEvent::triggered, this, &View::onTriggered);
}

void View::removeListeners()
{
    removeEventListener(UiEvent::triggered, this, &View::onTriggered);
}

void View::onAddToStage()
{
    addListeners();
    initData();
    askServer();
    if (flattenCtn)
    {
        flattenCtn->flatten();
    }
}

void View::onRemoveFromStage()
{
    removeListeners();
    leaving = false;
    Notifier::ins().removeOwner(*this); // Screens forget some, and would then act without being seen.
    if (const auto stageBefore = heardStage.lock())
    {
        stageBefore->removeEventListeners(*this);
    }
}

void View::show()
{
    if (layerType.empty())
    {
        throw std::logic_error("`layerType`不能为空");
    }
    sendEvent(layerType, std::static_pointer_cast<View>(shared_from_this()));
}

void View::setLeaving(bool isNowLeaving)
{
    leaving = isNowLeaving;
    giveUpPresses(*this); // A finger that is already down meant what was there before.
}

DisplayObject* View::hitTest(Point local)
{
    DisplayObject* const hit = Container::hitTest(local);
    return hit && leaving ? this : hit;
}

std::shared_ptr<engine::DelayedCall> View::delayCall(double seconds, std::function<void()> call)
{
    return engine::FrameClock::ins().delayCall(*this, seconds, std::move(call));
}

void View::playTapSound()
{
    playSound(SoundConfig::TAP);
}

void View::playSound(std::string_view name)
{
    sendEvent(SoundEventType::PLAY, name);
}

std::string View::interfaceText(std::string_view id)
{
    return UITextConf::ins().getLangByKey(id);
}

std::string View::fill(std::string text, std::initializer_list<std::string> values)
{
    int index = 0;
    for (const std::string& value : values)
    {
        const std::string placeholder = "{" + std::to_string(index++) + "}";
        for (std::size_t found = text.find(placeholder); found != std::string::npos;
             found = text.find(placeholder, found + value.size()))
        {
            text.replace(found, placeholder.size(), value);
        }
    }
    return text;
}
