/*
 * Animates one unit of a battle: its strike, the effect it sends out, the harm it takes and its
 * end. The figures hang in roles within the unit, while the damage number and incoming effects
 * hang in foreground, a separate container that the owner puts before the units. showAttack and
 * showSkill run on the unit that strikes, showHarm on the one that is hit. initUI must come before
 * them, as it creates the clips and the damage text.
 */
#include "module/fight/unit/FightUnit.h"

#include "conf/SoundConfig.h"
#include "module/fight/Curves.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <array>
#include <numbers>

namespace
{

constexpr float figureRate = 12; ///< Frames a second.
constexpr float effectRate = 8;

// A unit takes its places from the front of the list, so a single figure stands in the middle.
// UnitLook may ask for nine at most, and for five of the effects below; the copying doesn't check
// this.
constexpr std::array figurePlaces{Point{0, 0},    Point{28, 13}, Point{-28, -13},
                                  Point{-28, 20}, Point{0, 33},  Point{-56, 7},
                                  Point{28, -20}, Point{56, -7}, Point{0, -33}};
constexpr std::array effectPlaces{Point{0, -30}, Point{20, 0}, Point{0, 30}, Point{10, -45}, Point{15, -40}};

constexpr Point tombPlace{-37, -59};
constexpr Point shakeWay{10, 5};
constexpr engine::Color damageColor = 0xFF3B25;
constexpr engine::Color damageRim = 0xFFE9C8;

void playOnce(const std::vector<MovieClip*>& clips)
{
    for (MovieClip* const clip : clips)
    {
        clip->stop();
        clip->play();
    }
}

void stop(const std::vector<MovieClip*>& clips)
{
    std::ranges::for_each(clips, &MovieClip::stop);
}

} // namespace

FightUnit::FightUnit(const engine::AssetManager& pictures, const UnitLook& look, bool isAttacker)
    : assets(pictures), kind(look), isInvader(isAttacker)
{
    setTouchable(false);
    // The foreground isn't a child of this view, so it has to be switched off separately.
    foreground->setTouchable(false);
}

void FightUnit::initUI()
{
    roles = &addChild<Container>();
    buildFigures();
    buildEffects();
    buildDamage();
}

std::vector<MovieClip*> FightUnit::buildClips(Container& layer, const std::string& prefix,
                                              float framesPerSecond, const std::vector<Point>& places)
{
    const std::vector<TexturePtr> frames = assets.textures(prefix);
    std::vector<MovieClip*> clips;
    for (const Point place : places)
    {
        auto& clip = layer.addChild<MovieClip>(frames, framesPerSecond);
        clip.setPosition(place.x, place.y);
        clip.stop();
        clips.push_back(&clip);
    }
    return clips;
}

void FightUnit::buildFigures()
{
    std::vector<Point> places(figurePlaces.begin(), figurePlaces.begin() + kind.figures);
    std::ranges::sort(places, {}, &Point::y); // Who stands nearer covers the others.
    figures = buildClips(*roles, kind.figurePrefix(isInvader), figureRate, places);
    const Point foot = isInvader ? kind.invaderFoot : kind.defenderFoot;
    for (MovieClip* const figure : figures)
    {
        // Puts the figure's foot, not the corner of its picture, on its place.
        figure->setPivot(foot.x, foot.y);
    }
    if (!figures.empty())
    {
        // The figures start together with the same frames and rate, so the end of the first one
        // stands for the whole group.
        figures.front()->addEventListener(UiEvent::complete, this, &FightUnit::onStruck);
    }
}

/// The pictures fly to the right. Those of the defenders are mirrored, but turned by the same angle: up for
/// one side is down for the other.
void FightUnit::buildEffects()
{
    std::vector<Point> places(effectPlaces.begin(), effectPlaces.begin() + kind.effects);
    for (Point& place : places)
    {
        // Mirrors the place too: {20, 0} becomes {-20, 0} for a defender.
        place.x *= isInvader ? 1.0F : -1.0F;
    }
    effects = buildClips(*skill, kind.effectPrefix(), effectRate, places);
    for (MovieClip* const effect : effects)
    {
        effect->setPivot(kind.effectPivot.x, kind.effectPivot.y);
        effect->setScale(isInvader ? 1.0F : -1.0F, 1);
        effect->setRotation(kind.effectDegrees * std::numbers::pi_v<float> / 180);
    }
    if (!effects.empty())
    {
        effects.front()->addEventListener(UiEvent::complete, this, &FightUnit::onEffectEnded);
    }
}

void FightUnit::buildDamage()
{
    constexpr Point size{200, 40};
    damage = &buildText({.area = {0, 0, size.x, size.y},
                         .size = 30,
                         .color = damageColor,
                         .isOneLine = true,
                         .parent = foreground.get()});
    damage->setGlow(engine::Glow{.color = damageRim, .blur = 2, .strength = 2});
    // With the pivot in the middle the number grows evenly to both sides.
    damage->setPivot(size.x / 2, size.y / 2);
    damage->setVisible(false);
}

void FightUnit::showAttack()
{
    playOnce(figures);
    playSound(kind.sound());
}

void FightUnit::onStruck()
{
    stop(figures);
}

void FightUnit::showSkill(FightUnit& target)
{
    // Fortifications have no effects, so nothing flies from them.
    if (!effects.empty())
    {
        // The striker's own container moves to the target's foreground for as long as the effect
        // plays.
        target.front()->addChildAt(skill, 0); // Below the damage.
        playOnce(effects);
    }
}

void FightUnit::onEffectEnded()
{
    stop(effects);
    // The shared pointer keeps the container and its clips alive for the next strike.
    skill->removeFromParent();
}

void FightUnit::showHarm(int harm, int lastCount)
{
    constexpr double seconds = 2;
    constexpr float above = -50;
    constexpr float highest = -150;
    auto& clock = engine::FrameClock::ins();
    // An earlier number may still be rising; its tween would go on changing the values that are
    // reset below.
    clock.removeTweens(*damage);
    damage->setText(harm > 0 ? "-" + NumUtil::withCommas(harm) : L("0150087"));
    damage->setVisible(true);
    damage->setAlpha(1);
    damage->setScale(1);
    damage->setPosition(0, above);
    clock.tween(*damage, seconds, Easing::easeOut)
        .moveToY(highest)
        .scaleTo(3)
        .fadeTo(0)
        .onUpdate(*this, [this] { keepDamageOnStage(); });
    shake();
    // A unit that falls has its own sound in vanish, so the sound of harm is left to survivors.
    if (lastCount <= 0)
    {
        vanish();
    }
    else if (harm > 0)
    {
        playSound(SoundConfig::FIGHT_HARM);
    }
}

/// Beside the edge of the stage a number that grows would lose its first digits.
void FightUnit::keepDamageOnStage()
{
    const auto width = static_cast<float>(stageW);
    // Capping the width at that of the stage keeps the lower bound of the clamp from passing the
    // upper one. On a stage of 640, a text 100 wide at scale 3 has a half of 150; with the unit at
    // 60, the number moves to 150, which is x = 90 within the foreground.
    const float half = std::min(damage->textBounds().width * damage->scaleX(), width) / 2;
    const float middle = foreground->toGlobal({}).x;
    damage->setX(std::clamp(middle, half, width - half) - middle);
}

void FightUnit::shake()
{
    constexpr double seconds = 0.1;
    constexpr int times = 5;
    auto& clock = engine::FrameClock::ins();
    // This may cut off an earlier shake halfway; the last tween below brings the figures back in
    // either case.
    clock.removeTweens(*roles);
    clock.tween(*roles, seconds)
        .change(0, 1,
                [this](float time)
                {
                    const float done = exponentialInOut(time);
                    roles->setPosition(shakeWay.x * done, shakeWay.y * done);
                    roles->setAlpha(1 - done);
                })
        .after(seconds)
        .repeat(times);
    // The five shakes start after 0.1 seconds and take 0.1 each, so they are over at 0.6 = 0.1 *
    // (5 + 1). Then the figures return to their place and become opaque again.
    clock.tween(*roles, seconds).moveTo(0, 0).fadeTo(1).after(seconds * (times + 1));
}

/// The dead leave a tomb, unless they were of wood.
void FightUnit::vanish()
{
    // A unit that is already gone can be hit again, but gets no second sound or tomb.
    if (!roles->isVisible())
    {
        return;
    }
    roles->setVisible(false);
    playSound(SoundConfig::FIGHT_DEAD);
    if (!kind.isFort())
    {
        const auto tomb = engine::make<Image>(assets.texture("tomb"));
        tomb->setPosition(tombPlace.x, tombPlace.y);
        addChildAt(tomb, 0);
    }
}
