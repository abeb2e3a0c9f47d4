/*
 * Runs pieces of news from right to left, with two text fields taking turns. The index in
 * PushMyInfoChangeLogic is both the next piece and the sign of a run: showMsg starts one only at
 * 0. bringNext then follows itself at the end of each tween until the last piece has left, and
 * finish puts the index back to 0.
 */
#include "module/chat/MarqueeView.h"

#include "core/layer/LayerType.h"
#include "module/push/PushMyInfoChangeLogic.h"

namespace
{

constexpr double secondsAcross = 7;
constexpr float barHeight = 30;
constexpr float barAlpha = 0.6F;
constexpr float textHeight = 35;

} // namespace

MarqueeView::MarqueeView()
{
    layerType = LayerType::POPUP;
    setTouchable(false);
}

void MarqueeView::build()
{
    const auto width = static_cast<float>(stageW);
    ticker = &addChild<Container>();
    ticker->addChild<Quad>(width, barHeight, engine::black).setAlpha(barAlpha);
    for (TextField*& field : fields)
    {
        field = &buildText({.area = {width, 0, width, textHeight},
                            .color = engine::white,
                            .align = TextAlign::topLeft,
                            .isOneLine = true,
                            .parent = ticker});
    }
}

void MarqueeView::showMsg()
{
    if (!ticker)
    {
        build();
    }
    show();
    const PushMyInfoChangeLogic& news = PushMyInfoChangeLogic::ins();
    // Above 0 a run is under way, and pieces must not change then, because bringNext reads it by
    // this index.
    if (news.index == 0)
    {
        pieces = news.msgList; // The next news will replace it.
        ticker->setVisible(true);
        bringNext();
    }
}

/// Each piece pushes out the one before, and nothing the last.
void MarqueeView::bringNext()
{
    const auto width = static_cast<float>(stageW);
    int& index = PushMyInfoChangeLogic::ins().index;
    const auto next = static_cast<std::size_t>(index);
    // With three pieces, field 0 brings piece 0, field 1 piece 1 and field 0 piece 2. At index 3
    // field 1 comes in empty while field 0 carries piece 2 out.
    TextField& coming = *fields.at(next % 2);
    TextField& leaving = *fields.at((next + 1) % 2);
    const bool hasMore = next < pieces.size();
    // Nothing is left to push out: there were no pieces, or the last one had no text.
    if (!hasMore && (next == 0 || leaving.text().empty()))
    {
        finish();
        return;
    }
    auto& clock = engine::FrameClock::ins();
    if (next > 0)
    {
        clock.tween(leaving, secondsAcross).moveToX(-width);
    }
    index += hasMore ? 1 : 0;
    coming.setText(hasMore ? pieces[next] : "");
    coming.setX(width);
    clock.tween(coming, secondsAcross)
        .moveToX(0)
        .then(*this, [this, hasMore] { hasMore ? bringNext() : finish(); });
}

/// The view itself stays on its layer.
void MarqueeView::finish()
{
    ticker->setVisible(false);
    PushMyInfoChangeLogic::ins().index = 0;
}
