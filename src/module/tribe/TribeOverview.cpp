#include "module/tribe/TribeOverview.h"

#include "module/comp/Panels.h"
#include "module/sub/SubHead.h"
#include "module/tribe/TribeOffer.h"
#include "module/tribe/TribeTexts.h"

#include <algorithm>

namespace
{

constexpr float panelX = 24;
constexpr float panelWidth = 528;
constexpr float rowHeight = 210;

/// From the least to the best hero.
constexpr std::array offers{
    VerConfig::TribePrize{.level = "", .res = "5000 X 4", .coin = "70-320", .soldier = "20"},
    VerConfig::TribePrize{.level = "0-150", .res = "12000X4-82000X4", .coin = "40", .soldier = "20"},
    VerConfig::TribePrize{.level = "1-1000000", .res = "5000 X 4", .coin = "40", .soldier = "40-190"},
};

} // namespace

void TribeOverview::initUI()
{
    constexpr float top = SubHead::height + 12;
    constexpr float introHeight = 90;
    constexpr float introWidth = 480;
    View::initUI();
    addPagePanel(*this, top, top + introHeight + 3 * rowHeight + 20);
    buildText({.text = L("0137004"),
               .area = {(static_cast<float>(stageW) - introWidth) / 2, top + 8, introWidth, introHeight}});
    for (int tribe = 1; tribe <= static_cast<int>(offers.size()); ++tribe)
    {
        buildTribe(tribe, top + introHeight + 8 + rowHeight * static_cast<float>(tribe - 1));
    }
}

void TribeOverview::buildTribe(int tribe, float y)
{
    buildImage("comp_hr_item", panelX, y);
    constexpr engine::AlphaColor invisible = 0;
    Button& row = buildButton({.up = Texture::fromColor(panelWidth, rowHeight - 8, invisible),
                               .x = panelX,
                               .y = y + 4,
                               .name = "tribe_" + std::to_string(tribe)});
    buttons[tribe - 1] = &row;
    buildText({.text = L(tribeTexts[tribe - 1].name),
               .area = {24, 6, panelWidth - 48, 40},
               .size = 24,
               .color = parchment::title,
               .align = TextAlign::left,
               .parent = &row});
    VerConfig::TribePrize offer = offers[tribe - 1];
    const std::string grades = L("0137008");
    offer.level = tribe == 1 ? grades : offer.level;
    const auto card = engine::make<TribeOffer>(tribe, offer);
    card->setPosition(24, 54);
    row.addChild(card);
    Image& arrow = buildImage({.picture = "comp_arrow_right_2s", .x = panelWidth - 52, .parent = &row});
    arrow.setY((rowHeight - 8 - arrow.height()) / 2);
}

void TribeOverview::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    const auto tapped = std::ranges::find(buttons, event.target);
    dispatchEvent(UiEvent::change, engine::Payload(static_cast<int>(tapped - buttons.begin()) + 1));
}
