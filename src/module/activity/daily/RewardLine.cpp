/*
 * Shows the prizes of one phase and, at the right end, either a text about its state or the button
 * to receive it. Each call of describe throws the old prizes away and builds new ones from the
 * info. A tap on the button only sends the request; what is shown changes with the next describe.
 */
#include "module/activity/daily/RewardLine.h"

#include "core/view/Placing.h"
#include "module/activity/ActivityLogic.h"
#include "utils/Tool.h"

void RewardLine::initUI()
{
    constexpr Point buttonSize{135, 69};
    constexpr float buttonX = width - buttonSize.x;
    View::initUI();
    label = &buildText({.text = L("0121002"),
                        .area = {0, 0, 1, height},
                        .size = 22,
                        .color = parchment::value,
                        .align = TextAlign::left});
    prizes = &addChild<Container>();
    prizes->setX(label->width() + 10);
    // Text and button share one place, from 476 - 135 = 341 on; describe leaves the text empty
    // when the button shows.
    state = &buildText({.area = {buttonX, 0, buttonSize.x, height}, .align = TextAlign::right});
    button = &buildButton({.picture = "comp_button_blue_135_69",
                           .caption = L("0121005"),
                           .x = buttonX,
                           .y = (height - buttonSize.y) / 2,
                           .name = "button_receive"});
}

void RewardLine::describe(const DailyActiveInfo& info, int phase)
{
    using Phase = DailyActiveInfo::Phase;
    prizes->disposeChildren();
    // A phase beyond the list of rewards shows no prizes, but its state is still given below.
    if (phase < static_cast<int>(info.rewards.size()))
    {
        for (float x = 0; const Record& prize : info.rewards.at(phase).getList("prizes"))
        {
            constexpr float gap = 10;
            auto& tile = prizes->addChild<Container>();
            Image& picture =
                buildImage({.picture = Tool::ins().getPicName(prize.getInt("type"), prize.getInt("id")),
                            .parent = &tile});
            const Image& frame = buildImage({.picture = "comp_item_bg", .parent = &tile});
            centerOn(picture, frame);
            // Scaled before it is measured: a tile of 100 takes 50, and the next one starts at 60.
            tile.setScale(0.5F);
            tile.setPosition(x, (height - tile.height()) / 2);
            x += tile.width() + gap;
        }
    }
    const Phase reached = info.state(phase);
    state->setText(reached == Phase::received    ? L("0121003")
                   : reached == Phase::unreached ? L("0121004")
                                                 : "");
    state->setColor(reached == Phase::received ? parchment::gain : parchment::label);
    button->setVisible(reached == Phase::ready);
}

void RewardLine::onTriggered(Event& event)
{
    event.stop();
    playTapSound();
    ActivityLogic::ins().reqDailyActiveReceive();
}
