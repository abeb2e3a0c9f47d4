#include "module/map/field/MarchWayItem.h"

#include "core/logic/LocalLogic.h"
#include "module/map/field/FieldLogic.h"
#include "module/map/field/MarchRoute.h"
#include "module/map/town/TownLogic.h"
#include "utils/Tool.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace
{

constexpr Point cellSize{FieldLogic::GRID_W, FieldLogic::GRID_H};

constexpr int returning = 5; ///< The state of a march that goes home.

/// The middle of a cell, in points of the window.
Point placeOf(int gridId, const Rect& window)
{
    const Point cell = FieldLogic::globall2Local(Tool::ins().toPoint(gridId), window);
    return {(cell.x + 0.5F) * cellSize.x, (cell.y + 0.5F) * cellSize.y};
}

} // namespace

MarchWayItem::MarchWayItem(FolderPictures atlas, Container& layerOfArmies)
    : pictures(std::move(atlas)), armies(&layerOfArmies)
{
}

void MarchWayItem::initUI()
{
    line = &buildImage(pictures->texture("field_line_arrow"));
    line->setPivot(0, line->height() / 2);
    fight = &addChild<MovieClip>(pictures->textures("field_fight_"));
    fight->setName("clip_fight");
    fight->setPivot(fight->width() / 2, fight->height() / 2);
    run = &armies->addChild<MovieClip>(pictures->textures("field_run_"));
    run->setName("clip_run");
    run->setPivot(run->width() / 2, run->height() * 0.9F); // The figure's feet.
    setMode(HIDE_ALL);
}

void MarchWayItem::update(const March& news)
{
    march = news;
    arrival = LocalLogic::ins().deadlineAt(std::int64_t{news.starttime} + news.arrivetime);
    if (question)
    {
        question->cancel();
    }
    isFighting = isFighting && news.state != returning;
    if (isFighting) // Until the server says that the army is on its way back.
    {
        askAgain(1);
    }
    layOut();
}

void MarchWayItem::layOut()
{
    const std::optional<Way> current = way();
    const bool isSeen = current && drawLine(*current);
    setMode(isSeen ? placeArmy(*current) : HIDE_ALL);
}

std::optional<MarchWayItem::Way> MarchWayItem::way() const
{
    const Rect window = FieldLogic::ins().getRect();
    const CityInfo* const city = TownLogic::ins().cityInfo();
    const bool isHome = march && march->state == returning && arrival.secondsLeft() == 0;
    if (!march || !city || window.isEmpty() || isHome || (!march->isOutbound() && march->state != returning))
    {
        return std::nullopt;
    }
    Way result{placeOf(static_cast<int>(city->gridid), window), placeOf(march->targetgrid, window)};
    if (march->state == returning)
    {
        std::swap(result.start, result.end);
    }
    return result;
}

/// Draws the line a little beyond the window, for the land can be dragged. It begins with a whole arrow
/// counted from the army's start, so that no arrow moves when another window comes. False when the way
/// doesn't cross the window.
bool MarchWayItem::drawLine(const Way& way)
{
    const Rect window{0, 0, FieldLogic::X_COUNT * cellSize.x, FieldLogic::Y_COUNT * cellSize.y};
    const auto margin = static_cast<float>(stageH);
    const auto stretch = stretchInside(
        way.start, way.end, {-margin, -margin, window.width + 2 * margin, window.height + 2 * margin});
    if (!stretch || !stretchInside(way.start, way.end, window))
    {
        return false;
    }
    const Point whole = way.end - way.start;
    const double length = std::max(1.0, lengthOf(whole));
    const double arrow = std::max(1.0F, line->texture() ? line->texture()->width() : 1);
    const double from = std::floor(stretch->from / arrow) * arrow;
    const auto arrows = static_cast<float>((stretch->to - from) / arrow);
    line->setTiling(arrows, 1);
    line->setScale(arrows, 1);
    line->setRotation(std::atan2(whole.y, whole.x));
    line->setPosition(way.start.x + static_cast<float>(whole.x * from / length),
                      way.start.y + static_cast<float>(whole.y * from / length));
    return true;
}

MarchWayItem::Mode MarchWayItem::placeArmy(const Way& way)
{
    fight->setPosition(way.end.x, way.end.y);
    if (isFighting)
    {
        return FIGHT;
    }
    const Point whole = way.end - way.start;
    if (march->arrivetime <= 0 || whole == Point())
    {
        return LINE;
    }
    const float rest = static_cast<float>(arrival.secondsLeft()) / static_cast<float>(march->arrivetime);
    const float part = 1 - std::min(rest, 1.0F);
    run->setPosition(way.start.x + whole.x * part, way.start.y + whole.y * part);
    run->setScale(whole.x > 0 ? 1 : -1, 1);
    const bool isInside = run->x() > 0 && run->x() < FieldLogic::X_COUNT * cellSize.x && run->y() > 0 &&
                          run->y() < FieldLogic::Y_COUNT * cellSize.y;
    return isInside ? RUN : LINE;
}

void MarchWayItem::setMode(Mode mode)
{
    line->setVisible(mode != HIDE_ALL);
    const auto play = [](MovieClip& clip, bool isShown)
    {
        if (clip.isVisible() != isShown)
        {
            clip.setVisible(isShown);
            isShown ? clip.play() : clip.stop();
        }
    };
    play(*run, mode == RUN);
    play(*fight, mode == FIGHT);
}

void MarchWayItem::onRunTimer()
{
    if (!march || isFighting)
    {
        return;
    }
    if (run->isVisible() && march->isOutbound() && arrival.secondsLeft() == 0)
    {
        constexpr double longEnough = 5;
        isFighting = true;
        askAgain(longEnough);
    }
    layOut();
}

void MarchWayItem::askAgain(double seconds)
{
    question = delayCall(seconds, [] { TownLogic::ins().reqGetArmy(); });
}

void MarchWayItem::leave()
{
    run->removeFromParent();
    removeFromParent();
}
