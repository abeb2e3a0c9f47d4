#include "module/home/HomeView.h"

#include "Assets.h"
#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "conf/SoundConfig.h"
#include "conf/SoundEventType.h"
#include "core/layer/LayerType.h"
#include "module/activity/icon/ActivityIconPanelView.h"
#include "module/buffInfo/BuffInfoView.h"
#include "module/cdQueue/CDQueueView.h"
#include "module/chat/ChatBarView.h"
#include "module/home/HeadBar.h"
#include "module/home/MainBar.h"
#include "module/map/city/CityView.h"
#include "module/map/field/FieldView.h"
#include "module/map/town/TownView.h"
#include "module/quests/QuickTaskView.h"

#include <array>

namespace
{

constexpr float queueY = 610; ///< Its lowest row stands just above the chat strip …
constexpr float chatY = 810;  ///< … which stands on the main bar.

constexpr unsigned guidedOpenings = 20; // Of the quick tasks. Afterwards players know what to do.

} // namespace

HomeView::HomeView()
{
    layerType = LayerType::HOME;
}

void HomeView::initUI()
{
    View::initUI();
    mapCtn = &addChild<Container>();
    townAndCityCtn = &addChild<Container>();
    townAndCityCtn->addChild<HeadBar>();
    townAndCityCtn->addChild<ActivityIconPanelView>();
    const auto right = static_cast<float>(stageW) - 70;
    buffBtn = &buildButton({.picture = "comp_button_buff",
                            .x = right,
                            .y = 120,
                            .name = "button_buff",
                            .parent = townAndCityCtn});
    btnQues = &buildButton({.picture = "comp_button_questinfo",
                            .x = right,
                            .y = 195,
                            .name = "button_quest_info",
                            .parent = townAndCityCtn});
    btnQues->setPivot(btnQues->width() / 2, btnQues->height() / 2);
    btnQues->setPosition(right + btnQues->pivotX(), 195 + btnQues->pivotY());

    addChild<ChatBarView>().setY(chatY);
    addChild<MainBar>();
    addChild<CDQueueView>().setY(queueY);
    sendEvent(SoundEventType::LOOP, SoundConfig::FIELD);
}

void HomeView::addListeners()
{
    View::addListeners();
    addListener(PlugEventType::OPEN_MAP_TOWN, this, &HomeView::openTown);
    addListener(PlugEventType::OPEN_MAP_CITY, this, &HomeView::openCity);
    addListener(PlugEventType::OPEN_MAP_FIELD, this, &HomeView::openField);
}

void HomeView::onAddToStage()
{
    View::onAddToStage();
    pulse(true);
}

void HomeView::openTown()
{
    showMap(engine::make<TownView>());
}

void HomeView::openCity()
{
    showMap(engine::make<CityView>());
}

/// Whoever has opened another map meanwhile stays there.
void HomeView::openField()
{
    const auto show = [this, self = weak_from_this(), wanted = ++wantedMap](const FolderPictures& pictures)
    {
        if (!self.expired() && wanted == wantedMap)
        {
            showMap(engine::make<FieldView>(pictures));
            townAndCityCtn->setVisible(false);
        }
    };
    Assets::loadThen(Assets::field, show);
}

void HomeView::showMap(std::shared_ptr<View> map)
{
    ++wantedMap;
    townAndCityCtn->setVisible(true);
    mapCtn->disposeChildren();
    mapCtn->addChild(std::move(map));
}

/// Reminds the player of the quest that waits.
void HomeView::pulse(bool isFirst)
{
    struct Beat
    {
        float scale;
        double seconds;
        Easing easing;
    };
    const std::array beats{Beat{isFirst ? 1.35F : 1.5F, 0.1, Easing::linear},
                           Beat{0.9F, 0.1, Easing::easeInOutBack}, Beat{1.1F, 0.1, Easing::linear},
                           Beat{0.95F, 0.1, Easing::easeInOutBack}, Beat{1, 0.2, Easing::easeOutBack}};
    auto& clock = engine::FrameClock::ins();
    clock.removeTweens(*btnQues);
    double start = 0;
    for (const Beat& beat : beats)
    {
        clock.tween(*btnQues, beat.seconds, beat.easing).after(start).scaleTo(beat.scale);
        start += beat.seconds;
    }
    constexpr double rest = 0.6;
    delayCall(start + rest,
              [this]
              {
                  if (isOnStage())
                  {
                      pulse(false);
                  }
              });
}

void HomeView::onTriggered(Event& event)
{
    if (event.target == buffBtn || event.target == btnQues)
    {
        playTapSound();
    }
    if (event.target == buffBtn)
    {
        engine::make<BuffInfoView>()->show();
    }
    else if (event.target == btnQues && QuestsLogic::ins().newRoutineTask.empty())
    {
        sendEvent(PlugEventType::OPEN_SUB_QUESTS); // None is next, but there are others.
    }
    else if (event.target == btnQues)
    {
        engine::make<QuickTaskView>(GameDefine::openQTask++ < guidedOpenings)->show();
    }
}
