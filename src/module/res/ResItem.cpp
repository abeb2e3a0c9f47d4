/*
 * Draws the picture, the name and the figures of one resource, and rewrites the figures whenever
 * the city or the balance is announced. initUI() creates the text fields empty and leaves it to
 * refresh() to fill them. Pointers to members in kind select the fields of the city's record, so
 * one path serves food, wood, iron and stone, while coins take their own.
 */
#include "module/res/ResItem.h"

#include "conf/LogicEventType.h"
#include "core/view/Placing.h"
#include "core/view/TextLook.h"
#include "module/map/town/TownLogic.h"
#include "module/player/QCashLogic.h"
#include "utils/NumUtil.h"

void ResItem::initUI()
{
    View::initUI();
    constexpr float textX = 140;
    constexpr float rightEdge = 506; // That of the button.
    constexpr float lineHeight = 26;
    Image& picture = buildImage(kind.picture);
    centerOn(picture, buildImage("comp_item_bg", 22, 22));
    buildText({.text = L(kind.nameId),
               .area = {textX, 10, 110, 30},
               .size = 22,
               .color = parchment::value,
               .align = TextAlign::left,
               .isOneLine = true});
    const auto buildLine = [this](float y, TextAlign align)
    {
        return &buildText({.area = {textX, y, rightEdge - textX, lineHeight},
                           .size = 18,
                           .color = parchment::value,
                           .align = align,
                           .isOneLine = true});
    };
    ownedText = buildLine(13, TextAlign::right);
    productionText = buildLine(48, TextAlign::left);
    upkeepText = buildLine(48 + lineHeight, TextAlign::left);
    capacityText = buildLine(48 + 2 * lineHeight, TextAlign::left);
    refresh();
}

void ResItem::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::CITY_INFO, this, &ResItem::refresh);
    addListener(LogicEventType::Q_CASH_INFO, this, &ResItem::refresh);
}

void ResItem::refresh()
{
    // Coins end here: their other pointers to members are null too and must not be applied to a
    // city. Their three lower lines stay empty.
    if (!kind.owned)
    {
        showFact(*ownedText, L("0116010"), NumUtil::withCommas(QCashLogic::ins().coin()));
        return;
    }
    const CityInfo* const known = TownLogic::ins().cityInfo();
    // A default record stands in until the city is known; CITY_INFO then brings the real figures.
    const CityInfo city = known ? *known : CityInfo();
    const std::int64_t upkeep = kind.upkeep ? city.*kind.upkeep : 0;
    // With a production of 500 and an upkeep of 620, net gives -120 and gross 500.
    const std::int64_t grown = city.*kind.production - (production == net ? upkeep : 0);
    showFact(*ownedText, L("0116010"), NumUtil::withCommas(city.*kind.owned));
    showFact(*productionText, L(production == net ? "0116020" : "0116011"),
             NumUtil::withCommas(grown) + "/hr");
    showFact(*upkeepText, L("0116012"), NumUtil::withCommas(upkeep) + "/hr");
    // Resources without an upkeep, and food that nobody eats, don't show the line.
    upkeepText->setVisible(upkeep > 0);
    showFact(*capacityText, L("0116013"), NumUtil::withCommas(city.*kind.capacity));
}
