/*
 * Draws one activity as a row with its progress, its score and a way to the place where it is
 * done. The table entry is read while the row is built, so a changed count shows only in a new
 * row, which DailyActiveView makes at each refresh. A finished activity has its button disabled;
 * otherwise a tap looks up the id in ways, sends that event and then tells the popup to close.
 */
#include "module/activity/daily/DailyItem.h"

#include "Assets.h"
#include "conf/CommonEventType.h"
#include "conf/PlugEventType.h"
#include "module/comp/DragButton.h"
#include "module/comp/ProgressBar.h"
#include "module/msgBox/MsgTips.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <array>

namespace
{

constexpr float margin = 16;

/// Where an activity is done.
struct Way
{
    int activity;
    std::string_view event;
};

constexpr std::array ways{
    Way{2, PlugEventType::OPEN_MAP_FIELD},                // Invade
    Way{4, PlugEventType::OPEN_SUB_WORKSHOP_EQUIPMENTUP}, // Enhance Equipment
    Way{5, PlugEventType::OPEN_SUB_WORKSHOP_JEWER},       // Transmute Jewel
    Way{11, PlugEventType::OPEN_MAP_FIELD},               // Attack Wilderness I
    Way{13, PlugEventType::OPEN_MAP_FIELD},               // Conquer
    Way{15, PlugEventType::OPEN_SUB_HERO},                // Hero Training
    Way{16, PlugEventType::OPEN_SUB_QUESTS},              // Alliance Quest
};

} // namespace

void DailyItem::initUI()
{
    constexpr engine::AlphaColor pressed = 0x30A06A2C;
    View::initUI();
    // Covers the whole row and is built first, so that the texts and pictures lie over it.
    buildDragButton({.up = Texture::fromColor(width, height, 0),
                     .down = Texture::fromColor(width, height, pressed),
                     .name = "daily_" + std::to_string(data.id)})
        .setEnabled(!isDone());
    buildText({.text = data.name,
               .area = {margin, 12, 250, 30},
               .color = parchment::value,
               .align = TextAlign::left,
               .isOneLine = true});
    buildProgress();
    buildScore();
    buildWay();
    buildImage("popup_hr", margin, height - 3, width - 2 * margin);
}

void DailyItem::buildProgress()
{
    constexpr float y = 56;
    auto& bar = addChild<ProgressBar>(engine::make<Image>(Assets::getTexture("progressBar_green_bg")),
                                      engine::make<Image>(Assets::getTexture("progressBar_green_front")));
    bar.setPosition(margin, y);
    // The maximum of at least 1 avoids a division by zero. The cast keeps fractions: 3 of 5 gives
    // 0.6, not 0.
    bar.setRatio(static_cast<double>(data.count) / std::max(data.maxCount, 1));
    buildText({.text = NumUtil::outOf(data.count, data.maxCount),
               .area = {margin + bar.width() + 10, y - 6, 60, 30},
               .size = 18,
               .align = TextAlign::left});
}

void DailyItem::buildScore()
{
    constexpr Rect area{288, 14, 80, 68};
    Image& medal = buildImage(Assets::getTexture("dailyActive_phase_icon_finish"));
    medal.setScale(0.8F);
    medal.setAlpha(0.2F);
    medal.setPosition(area.x + (area.width - medal.width()) / 2, area.y + (area.height - medal.height()) / 2);
    TextField& score = buildText(
        {.text = "+" + std::to_string(data.score), .area = area, .size = 26, .color = parchment::warning});
    engine::TextStyle style = score.style();
    style.bold = true;
    score.setStyle(style);
}

void DailyItem::buildWay()
{
    constexpr float arrowX = width - margin - 28;
    // The arrow stands at 508 - 16 - 28 = 464 and the text starts at 364. Unfinished, it is 92
    // wide and ends at 456, 8 before the arrow; done, there is no arrow and a width of 128 takes
    // it to 492, the right margin.
    buildText({.text = L(isDone() ? "0121003" : "0121011"),
               .area = {arrowX - 100, 0, isDone() ? 128.0F : 92.0F, height},
               .color = isDone() ? parchment::gain : parchment::text,
               .align = TextAlign::right});
    if (!isDone())
    {
        buildImage("comp_arrow_right_2s", arrowX, (height - 36) / 2);
    }
}

void DailyItem::onTriggered(Event& event)
{
    event.stop();
    const auto* const way = std::ranges::find(ways, data.id, &Way::activity);
    if (way == ways.end())
    {
        // Without a known place the popup stays open, since the cancel below is not reached.
        MsgTips::ins().showMsgTips(L("0114111"));
        return;
    }
    playTapSound();
    sendEvent(way->event);
    dispatchEvent(CommonEventType::CANCEL, {}, true);
}
