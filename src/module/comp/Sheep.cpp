/*
 * Moves a figure along its way points. arrive() picks the clip for the direction, places it and
 * waits out the stay; move() then starts a tween, whose end leads through onMoveOver() to the next
 * arrive(). Apart from this, a timer can run the legs in bursts: rest() stops the clip and starts
 * the pause, startBurst() plays it, and onCycleEnd() counts the runs. Leaving the stage ends both,
 * and coming back begins at the first point.
 */
#include "module/comp/Sheep.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <utility>

namespace
{

constexpr int backToStart = 0;

// A 0 would count as up here, but arrive() deals with it before it asks for a clip.
bool goesUp(int direction)
{
    return direction <= 2;
}

bool isMirrored(int direction)
{
    return direction == 2 || direction == 3;
}

int milliseconds(double seconds)
{
    return static_cast<int>(std::lround(seconds * 1000));
}

} // namespace

// The prefix is looked up at each call, so the shared assets have to be loaded before the clip is
// built. Without a prefix or an asset manager the ready list is used.
std::vector<TexturePtr> ClipFrames::textures() const
{
    return prefix.empty() || !View::asset ? frames : View::asset->textures(prefix);
}

Sheep::Sheep(SheepSettings itsSettings) : settings(std::move(itsSettings))
{
    setTouchable(false);
}

void Sheep::initUI()
{
    View::initUI();
    leftUpMc = buildClip(settings.leftUpTex);
    rightDownMc = buildClip(settings.rightDownTex);
    // The timer exists only for figures that move in bursts; the other methods test it to tell the
    // two kinds apart.
    if (settings.playInterval > 0)
    {
        // The first burst comes after as many pauses as it has runs, each later one after a single pause.
        timer = std::make_unique<engine::Timer>(
            milliseconds(settings.playInterval * settings.playCount), [this] { startBurst(); }, 1);
    }
}

MovieClip* Sheep::buildClip(const ClipFrames& frames)
{
    if (!frames.isGiven())
    {
        // A missing clip does no harm until face() needs it for a direction, and throws there.
        return nullptr;
    }
    auto& clip = addChild<MovieClip>(frames.textures(), settings.fps);
    // With the pivot at the middle of the feet, a way point is where the figure stands, and
    // mirroring turns it on the spot.
    clip.setPivot(std::floor(clip.width() / 2), static_cast<float>(settings.sheepPivotY));
    clip.setScale(settings.scale);
    clip.setVisible(false);
    if (settings.playInterval > 0)
    {
        clip.stop();
        clip.addEventListener(UiEvent::complete, this, &Sheep::onCycleEnd);
    }
    return &clip;
}

void Sheep::onAddToStage()
{
    View::onAddToStage();
    currentIndex = 0;
    // initUI() must have run by now, as this shows one of its clips.
    arrive(0);
}

void Sheep::onRemoveFromStage()
{
    View::onRemoveFromStage();
    if (mc)
    {
        // The tween, the delayed start and the timer each call back into this object and would
        // keep it going off the stage.
        engine::FrameClock::ins().removeTweens(*mc);
    }
    if (start)
    {
        start->cancel();
    }
    if (timer)
    {
        timer->stop();
    }
}

void Sheep::arrive(std::size_t index)
{
    // An empty way throws here, so the settings need at least one point.
    const WayPoint& point = settings.way.at(index);
    if (point.direction == backToStart)
    {
        // Without this check a first point with direction 0 would make the method call itself
        // without end.
        if (index != 0)
        {
            arrive(0);
        }
        return;
    }

    // Has to come first: mc is null until a clip is chosen, and both rest() and the placing use
    // it.
    face(point.direction);
    if (timer)
    {
        rest();
    }
    mc->setPosition(point.position.x, point.position.y);
    if (point.stayLength > 0)
    {
        // The reference stays good during the wait because settings.way isn't changed after
        // construction.
        start = delayCall(point.stayLength, [this, &point] { move(point); });
    }
    else
    {
        move(point);
    }
}

void Sheep::face(int direction)
{
    MovieClip* const clip = goesUp(direction) ? leftUpMc : rightDownMc;
    if (!clip)
    {
        throw std::logic_error(goesUp(direction) ? "No leftUp-texture!" : "No rightDown-texture!");
    }
    if (mc)
    {
        mc->setVisible(false);
        // Without a timer the hidden clip may run on, since nobody counts its runs.
        if (timer)
        {
            mc->stop();
        }
    }
    mc = clip;
    mc->setVisible(true);
    // The up clip looks left and the down clip right, so 2 and 3 need a negative x scale.
    mc->setScale(isMirrored(direction) ? -settings.scale : settings.scale, settings.scale);
}

void Sheep::move(const WayPoint& from)
{
    // A figure with a single point or no speed stays where it is; this also keeps the speed from
    // being 0 in the division.
    if (settings.way.size() < 2 || settings.moveSpeed <= 0)
    {
        return;
    }
    const Point target = settings.way[(currentIndex + 1) % settings.way.size()].position;
    // 300 points at a speed of 50 take 6 seconds.
    const float seconds = from.position.distanceTo(target) / static_cast<float>(settings.moveSpeed);
    engine::FrameClock::ins()
        .tween(*mc, seconds)
        .moveTo(target.x, target.y)
        .then(*this, [this] { onMoveOver(); });
}

void Sheep::onMoveOver()
{
    currentIndex = (currentIndex + 1) % settings.way.size();
    arrive(currentIndex);
}

/// Stands still until the next burst.
void Sheep::rest()
{
    currentPlayTimes = 0;
    mc->stop();
    // A pause that is already running goes on, so reaching a new point doesn't put the next burst
    // off. With a playCount of 0 no burst ever starts.
    if (settings.playCount > 0 && !timer->isRunning())
    {
        timer->reset();
        timer->start();
    }
}

void Sheep::startBurst()
{
    timer->setInterval(milliseconds(settings.playInterval));
    mc->play();
}

void Sheep::onCycleEnd()
{
    // With a playCount of 3 the third end brings the rest. rest() also sets the count to 0 at each
    // way point, so a burst that is cut short there isn't carried over.
    if (++currentPlayTimes == settings.playCount)
    {
        rest();
    }
}
