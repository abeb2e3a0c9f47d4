#include "core/layer/LayerManager.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/layer/LayerType.h"
#include "core/view/View.h"

#include <algorithm>
#include <optional>
#include <vector>

namespace
{

constexpr double slideInSeconds = 0.3;
constexpr double slideOutSeconds = 0.25;

using Views = std::vector<std::shared_ptr<View>>;

/// All that are on show: not those that leave, with whatever is in them.
void collectViews(const Container& from, Views& found)
{
    for (std::size_t index = 0; index < from.childCount(); ++index)
    {
        DisplayObject& child = from.childAt(index);
        const auto* const view = dynamic_cast<const View*>(&child);
        if (view && view->isLeaving())
        {
            continue;
        }
        if (view)
        {
            found.push_back(std::static_pointer_cast<View>(child.shared_from_this()));
        }
        if (const auto* const inner = dynamic_cast<const Container*>(&child))
        {
            collectViews(*inner, found);
        }
    }
}

bool isDialog(const DisplayObject& popup)
{
    const auto* const view = dynamic_cast<const View*>(&popup);
    return view && !view->goesByItself();
}

} // namespace

void LayerManager::init(Container& root)
{
    for (auto* layer : {&homeLayer, &subLayer, &popupLayer})
    {
        *layer = engine::make<Container>();
        root.addChild(*layer);
    }
    for (const std::string_view type : {LayerType::HOME, LayerType::SUB, LayerType::POPUP})
    {
        addListener(type, this, &LayerManager::onShow);
    }
    addListener(LayerType::LOG, this, &LayerManager::onLog);
    addListener(PlugEventType::EXIT_GAME, this, &LayerManager::onExitGame);
    addListener(LogicEventType::CONNECTED, this, &LayerManager::askForAll);
    addListener(LogicEventType::NEW_DAY, this, &LayerManager::askForAll);
}

bool LayerManager::hasDialogAbove(const DisplayObject& popup) const
{
    const std::optional<std::size_t> place = popupLayer->indexOf(popup);
    return place && hasDialogFrom(*place + 1);
}

bool LayerManager::hasDialogFrom(std::size_t index) const
{
    for (; index < popupLayer->childCount(); ++index)
    {
        if (isDialog(popupLayer->childAt(index)))
        {
            return true;
        }
    }
    return false;
}

void LayerManager::onShow(Event& event)
{
    const auto* view = event.get<std::shared_ptr<View>>();
    if (!view || !*view)
    {
        engine::log::trace("[Warning] 要显示的不是一个`View`对象");
        return;
    }

    if (event.type == LayerType::POPUP)
    {
        popupLayer->addChild(*view);
    }
    else if (event.type == LayerType::SUB)
    {
        homeLayer->setVisible(false);
        openSub(*view);
    }
    else
    {
        homeLayer->setVisible(true);
        closeSub();
        homeLayer->addChild(*view);
    }
    currentLayer = event.type;
}

void LayerManager::onLog(Event& event)
{
    if (!logLayer)
    {
        logLayer = engine::make<Container>();
        homeLayer->parent()->addChild(logLayer);
    }
    if (const auto* view = event.get<std::shared_ptr<View>>())
    {
        logLayer->addChild(*view);
    }
    else if (const auto* object = event.get<std::shared_ptr<DisplayObject>>())
    {
        logLayer->addChild(*object);
    }
}

/// Otherwise whoever plays next would answer what this player was asked, or pay for them. Dialogs don't
/// close, since some give their order then.
void LayerManager::onExitGame()
{
    std::vector<std::shared_ptr<DisplayObject>> dialogs;
    for (std::size_t index = 0; index < popupLayer->childCount(); ++index)
    {
        if (isDialog(popupLayer->childAt(index)))
        {
            dialogs.push_back(popupLayer->childAt(index).shared_from_this());
        }
    }
    std::ranges::for_each(dialogs, &DisplayObject::removeFromParent);
}

void LayerManager::askForAll()
{
    Views shown;
    collectViews(*homeLayer->parent(), shown);
    std::ranges::for_each(shown, &View::askServer);
}

void LayerManager::openSub(const std::shared_ptr<View>& view)
{
    const bool isHere = view->parent() == subLayer.get();
    if (isHere && view == subScreen.lock())
    {
        subLayer->addChild(view); // Only to the top: it is what the player sees already.
        return;
    }

    closeSub();
    auto& clock = engine::FrameClock::ins();
    if (isHere)
    {
        clock.removeTweens(*view); // It was on its way out and turns back from where it is.
        view->setLeaving(false);
        view->setAlpha(1);
    }
    else
    {
        view->setY(static_cast<float>(View::stageH));
    }
    clock.tween(*view, slideInSeconds, Easing::easeOut).moveToY(0);
    subLayer->addChild(view);
    subScreen = view;
}

void LayerManager::closeSub()
{
    const std::shared_ptr<View> view = subScreen.lock();
    subScreen.reset();
    if (!view || view->parent() != subLayer.get())
    {
        return; // It has closed by itself.
    }

    auto& clock = engine::FrameClock::ins();
    clock.removeTweens(*view); // It may still be sliding in.
    view->setLeaving(true);
    clock.tween(*view, slideOutSeconds, Easing::easeOut)
        .moveToY(static_cast<float>(View::stageH))
        .fadeTo(0.5F)
        .then(*view, [&screen = *view] { screen.dispose(); });
}
