#include "module/comp/TimeBar.h"

#include "module/actionClip/LoadingMCGreen.h"

#include <algorithm>
#include <string>

namespace
{

constexpr Point barPlace{35, -5};
constexpr float emptyWidth = 15;
constexpr float growth = 350; // From the start to the end.
constexpr float clipHeight = 100;
constexpr float markerBehindEnd = 20;

/// "1h2m5s", always with all three.
std::string timeText(std::int64_t seconds)
{
    return std::to_string(seconds / 3600) + "h" + std::to_string(seconds % 3600 / 60) + "m" +
           std::to_string(seconds % 60) + "s";
}

} // namespace

TimeBar::TimeBar(std::int64_t tPassTime, std::int64_t tTotalTime, bool isClockwise)
    : end(tTotalTime - tPassTime), total(tTotalTime), grows(isClockwise), timer(1000, [this] { draw(); })
{
}

void TimeBar::initUI()
{
    View::initUI();
    buildImage("sub_process_bg", barPlace.x, barPlace.y);
    window = &addChild<Container>();
    window->setPosition(barPlace.x, barPlace.y);
    buildImage({.picture = "sub_process", .parent = window});

    marker = &addChild<LoadingMCGreen>();
    marker->setScale(0.8F);
    marker->setY(-15);

    remaining = &buildText({.area = {50, 0, 350, 30}, .color = engine::white});
    draw();
    timer.start();
}

void TimeBar::updateTime(std::int64_t tPassTime, std::int64_t tTotalTime)
{
    end = engine::Deadline(tTotalTime - tPassTime);
    total = tTotalTime;
}

void TimeBar::dispose()
{
    timer.stop();
    View::dispose();
}

void TimeBar::draw()
{
    // The game's clock may be a little behind the moment when it has begun.
    const std::int64_t left = std::min(end.secondsLeft(), total);
    const float done =
        total > 0 ? std::clamp(static_cast<float>(total - left) / static_cast<float>(total), 0.0F, 1.0F) : 1;
    const float width = emptyWidth + (grows ? done : 1 - done) * growth;
    window->setClip(Rect{0, 0, width, clipHeight});
    marker->setX(width - markerBehindEnd);
    remaining->setText(timeText(left));
}
