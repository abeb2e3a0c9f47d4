#include "module/tribe/TribePage.h"

#include "Assets.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "config/VerConfig.h"
#include "module/comp/Panels.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/hero/HeroField.h"
#include "module/hero/HeroLogic.h"
#include "module/sub/SubHead.h"
#include "module/tribe/TribeHeroCard.h"
#include "module/tribe/TribeOffer.h"
#include "module/tribe/TribeTexts.h"
#include "module/vip/VipView.h"
#include "net/requests/MessageSender.h"

#include <utility>

namespace
{

enum Tribe
{
    mountain = 1,
    forest,
    steppe
};

constexpr float left = 48;
constexpr float right = 528;
constexpr float titleHeight = 60;
constexpr float tribeY = SubHead::height + 12;
constexpr float tribeHeight = 244;
constexpr float improveY = tribeY + tribeHeight + 8;
constexpr float heroY = improveY + 44 + 8;
constexpr float heroHeight = 398;
constexpr float conquerY = heroY + heroHeight + 10;

/// Of whichever city. The captured ones can't go anywhere.
std::vector<HeroPtr> heroesAtLarge()
{
    std::vector<HeroPtr> heroes = HeroLogic::ins().allHero;
    std::erase_if(heroes, [](const HeroPtr& hero) { return hero->isCaptured(); });
    return heroes;
}

int tierOf(const HeroBaseInfo& hero, int tribe)
{
    const std::int64_t attack = hero.nearattack + EquipmentLogic::ins().bonusOf(hero.heroid, "Attack");
    return VerConfig::tribeTier(tribe, tribe == mountain ? hero.grade
                                       : tribe == forest ? hero.level
                                                         : attack);
}

} // namespace

TribePage::TribePage(int which) : tribe(which)
{
}

void TribePage::initUI()
{
    View::initUI();
    buildPanel(L(tribeTexts[tribe - 1].title), tribeY, tribeHeight, TextAlign::left);
    tierPlace = &addChild<Container>();
    buildImprovement();
    buildPanel(L("0137018"), heroY, heroHeight, TextAlign::center);
    heroPlace = &addChild<Container>();
    heroPlace->setPosition(left, heroY + titleHeight);
    conquerBtn = &buildButton({.picture = "comp_button_blue_247_69",
                               .caption = L("0137003"),
                               .y = conquerY,
                               .isUsable = false,
                               .name = "button_conquer"});
    conquerBtn->setX((static_cast<float>(stageW) - conquerBtn->width()) / 2);
    buildHeroField();
    showHero();
}

void TribePage::buildPanel(const std::string& title, float y, float height, TextAlign align)
{
    constexpr float levelWidth = 74;
    const auto panel = makePagePanel("sub_building_infolist_up", height);
    panel->setPosition(24, y);
    addChild(panel);
    const float width = right - left - (align == TextAlign::left ? levelWidth : 0);
    buildText({.text = title,
               .area = {left, y, width, titleHeight},
               .size = 22,
               .color = parchment::title,
               .align = align,
               .isOneLine = true});
}

void TribePage::buildImprovement()
{
    improveBtn = &buildButton(
        {.picture = "comp_button_plus", .x = right - 44, .y = improveY, .name = "button_improve"});
    buildText({.text = L(tribeTexts[tribe - 1].improve),
               .area = {left, improveY, right - 44 - 12 - left, 44},
               .color = wood::text,
               .align = TextAlign::right});
}

/// Above everything, since the drum covers its neighbours.
void TribePage::buildHeroField()
{
    constexpr float width = 350;
    const float y = heroY + titleHeight;
    const float x = right - width;
    buildText({.text = L("0137019"),
               .area = {x, y - 4, width, 28},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::left});
    buildText({.text = L(tribeTexts[tribe - 1].hint),
               .area = {x, y + 70, width, 48},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::left});
    heroField = &addChild<HeroField>(L("0137020"), heroesAtLarge(), L("0137021"), width);
    heroField->setPosition(x, y + 24);
}

void TribePage::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::HERO_INFO_REFRESH, this, &TribePage::showHero);
    addListener(EquipmentLogic::EQUIPMENT_INFO_BACK, this, &TribePage::showHero);
    heroField->addEventListener(UiEvent::change, this, &TribePage::showHero);
}

void TribePage::setConquerable(bool canBeConquered)
{
    setUsable(*conquerBtn, canBeConquered);
}

void TribePage::showHero()
{
    const HeroPtr hero = HeroLogic::ins().find(heroField->heroId());
    showTier(hero ? tierOf(*hero, tribe) : 0);
    heroPlace->disposeChildren();
    heroPlace->addChild<TribeHeroCard>(hero);
}

void TribePage::showTier(int tier)
{
    constexpr int tiers = 6;
    constexpr float gaugeX = left + 150;
    constexpr float gaugeY = tribeY + titleHeight + TribeOffer::height + 10;
    constexpr float pitch = 34; // Of the sockets in the ground.
    tierPlace->disposeChildren();
    const auto& prizes = VerConfig::prizeArr[tribe - 1];
    tierPlace->addChild<TribeOffer>(tribe, prizes[tier]).setPosition(left, tribeY + titleHeight);
    buildText({.text = "LV." + std::to_string(tier + 1),
               .area = {right - 74, tribeY, 74, titleHeight},
               .size = 22,
               .color = parchment::title,
               .align = TextAlign::right,
               .name = "text_tier",
               .parent = tierPlace});

    const Image& ground =
        buildImage({.picture = Assets::getTexture("PointBg"), .x = gaugeX, .y = gaugeY, .parent = tierPlace});
    for (int place = 0; place < tiers; ++place)
    {
        const std::string_view picture = place < tier ? "PoitnAF" : place == tier ? "PointIng" : "PointBF";
        Image& marker = buildImage({.picture = Assets::getTexture(picture), .parent = tierPlace});
        const float middle = ground.width() / 2 + pitch * (static_cast<float>(place) - 2.5F);
        marker.setPosition(gaugeX + middle - marker.width() / 2,
                           gaugeY + (ground.height() - marker.height()) / 2);
    }
}

void TribePage::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    if (event.target == conquerBtn)
    {
        MessageSender::ins().tribe(tribe, heroField->heroId());
    }
    else if (event.target == improveBtn)
    {
        improve();
    }
}

void TribePage::improve()
{
    switch (tribe)
    {
    case mountain:
        openVip();
        break;
    case forest:
        sendEvent(PlugEventType::OPEN_SUB_HERO);
        break;
    default:
        sendEvent(PlugEventType::OPEN_SUB_WORKSHOP_EQUIPMENTUP);
    }
}

/// Its pictures take a moment, in which the player may tap again or leave.
void TribePage::openVip()
{
    if (std::exchange(isVipComing, true))
    {
        return;
    }
    Assets::loadThen(Assets::vip,
                     [page = weak_from_this(), this](const FolderPictures& pictures)
                     {
                         if (!page.expired())
                         {
                             isVipComing = false;
                             const auto vip = engine::make<VipView>();
                             vip->keep(pictures);
                             vip->show();
                         }
                     });
}
