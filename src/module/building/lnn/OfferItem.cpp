#include "module/building/lnn/OfferItem.h"

#include "conf/GameDefine.h"
#include "core/view/Placing.h"
#include "core/view/TextLook.h"
#include "module/building/lnn/LnnLogic.h"
#include "module/comp/DragButton.h"
#include "utils/NumUtil.h"

#include <utility>

namespace
{

constexpr float textX = 136;
constexpr float textWidth = 190;
constexpr float firstLine = 18;
constexpr float lineHeight = 26;

} // namespace

void OfferItem::initUI()
{
    View::initUI();
    row = &buildDragButton({.picture = "sub_button_information", .name = "offer_" + std::to_string(index)});
    Image& portrait = buildImage({.picture = "hero_" + std::to_string(hero.picid), .parent = row});
    centerOn(portrait, buildImage({.picture = "comp_item_bg", .x = 20, .y = 19, .parent = row}));
    buildSummary();
    buildStats();
    hireBtn = &buildDragButton({.picture = "comp_button_green_153_69",
                                .caption = "Recruit",
                                .x = 332,
                                .y = 35,
                                .isOrder = true,
                                .name = "hire_" + std::to_string(index)});
}

void OfferItem::buildSummary()
{
    summary = &row->addChild<Container>();
    summary->setName("summary");
    const auto write = [this](const std::string& text, float x, float y)
    {
        buildText({.text = text,
                   .area = {x, y, textX + textWidth - x, lineHeight},
                   .size = 18,
                   .align = TextAlign::left,
                   .isOneLine = true,
                   .parent = summary});
    };
    constexpr float coinWidth = 34;
    constexpr float nameY = 24;
    constexpr float gradeY = nameY + 32;
    constexpr float priceY = gradeY + 32;
    const std::string grade(GameDefine::IntelligenceName[hero.star]);
    write(hero.name + " LV" + std::to_string(hero.level), textX, nameY);
    write("Int." + grade + " " + std::to_string(std::int64_t{hero.gift} * 10), textX, gradeY);
    write(NumUtil::withCommas(price()), textX + coinWidth, priceY);
    buildImage({.picture = "comp_res_icon_coin_1s", .x = textX, .y = priceY - 1, .parent = summary});
}

void OfferItem::buildStats()
{
    stats = &row->addChild<Container>();
    stats->setVisible(false);
    float y = firstLine;
    for (const auto& [label, value] :
         {std::pair{"Attack: ", hero.nearattack}, std::pair{"Deffence: ", hero.neardef},
          std::pair{"Flexibility: ", hero.flex}, std::pair{"Speed: ", hero.speed}})
    {
        showFact(buildText({.area = {textX, y, textWidth, lineHeight},
                            .size = 18,
                            .color = parchment::value,
                            .align = TextAlign::left,
                            .parent = stats}),
                 label, std::to_string(value));
        y += lineHeight;
    }
}

/// In coins.
std::int64_t OfferItem::price() const
{
    return (std::int64_t{hero.star} - 1) * 2000 + std::int64_t{hero.level} * 500 + 100;
}

void OfferItem::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    summary->setVisible(!summary->isVisible());
    stats->setVisible(!summary->isVisible());
    if (event.target == hireBtn)
    {
        LnnLogic::ins().reqRecruitHero(index);
    }
}
