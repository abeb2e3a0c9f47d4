#include "module/home/MainBar.h"

#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "display/Slip.h"
#include "module/home/CountButton.h"
#include "module/home/MapSwitcher.h"
#include "module/mail/MailLogic.h"
#include "module/quests/QuestsLogic.h"

#include <array>
#include <cmath>
#include <string>

namespace
{

constexpr float barHeight = 88;
constexpr float switcherWidth = 95;
constexpr float buttonWidth = 73;

struct Feature
{
    std::string_view name;
    std::string_view captionId;
    std::string_view event;
};
constexpr std::array features{
    Feature{"force", "0101059", PlugEventType::OPEN_FORCE},
    Feature{"rank", "0101002", PlugEventType::OPEN_RANK},
    Feature{"hero", "0101003", PlugEventType::OPEN_SUB_HERO},
    Feature{"item", "0101004", PlugEventType::OPEN_SUB_ITEM},
    Feature{"quests", "0101005", PlugEventType::OPEN_SUB_QUESTS},
    Feature{"alliance", "0101006", PlugEventType::OPEN_ALLIANCE},
    Feature{"mail", "0101007", PlugEventType::OPEN_MAIL},
    Feature{"recruit", "0101001", PlugEventType::OPEN_RECRUIT},
    Feature{"option", "0101060", PlugEventType::OPEN_OPTION},
};

} // namespace

void MainBar::initUI()
{
    View::initUI();
    setY(static_cast<float>(stageH) - barHeight);
    buildImage("home_mainbar_bg", 0, 0, static_cast<float>(stageW));
    buildButtons();
    addChild<MapSwitcher>();
}

void MainBar::buildButtons()
{
    const float stripWidth = static_cast<float>(stageW) - switcherWidth;
    const float cell = std::floor((stripWidth - 20) / 5);
    strip = &addChild<Slip>(Slip::DIRECTION_HORIZONTAL, Rect{0, 0, stripWidth, barHeight});
    strip->setX(switcherWidth);
    const auto spacer = engine::make<Quad>(static_cast<float>(features.size()) * cell + 30, barHeight);
    spacer->setAlpha(0);
    strip->addItem(spacer);

    float x = (cell - buttonWidth) / 2 + 15;
    for (const Feature& feature : features)
    {
        const std::string picture = "home_button_" + std::string(feature.name);
        const auto button =
            engine::make<CountButton>(Picture(picture + "_up"), "", Picture(picture + "_down"));
        button->setName("button_" + std::string(feature.name));
        button->setPosition(x, 10);
        buildText({.text = L(feature.captionId),
                   .area = {0, 50, buttonWidth, 30},
                   .size = 16,
                   .color = wood::text,
                   .parent = button.get()})
            .setTouchable(true); // A finger on the word means the button, too.
        strip->addItem(button);
        questBtn = feature.event == PlugEventType::OPEN_SUB_QUESTS ? button.get() : questBtn;
        mailBtn = feature.event == PlugEventType::OPEN_MAIL ? button.get() : mailBtn;
        x += cell;
    }
}

void MainBar::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::TASK_NUM, this, &MainBar::onQuests);
    addListener(LogicEventType::MAIL_ALL_UNREAD, this, &MainBar::onMails);
    addListener(LogicEventType::GUIDE_BEGINS, this, &MainBar::onGuide);
}

void MainBar::initData()
{
    onQuests(QuestsLogic::ins()._finishCount);
}

void MainBar::askServer()
{
    MailLogic::ins().reqAllUnread();
}

void MainBar::onQuests(int finished)
{
    questBtn->setCount(finished);
}

void MainBar::onMails()
{
    mailBtn->setCount(MailLogic::ins().allUnread());
}

void MainBar::onGuide()
{
    strip->setContentPosition({});
}

void MainBar::onTriggered(Event& event)
{
    event.stop();
    for (const Feature& feature : features)
    {
        if (event.target->name() == "button_" + std::string(feature.name))
        {
            playTapSound();
            sendEvent(feature.event);
        }
    }
}
