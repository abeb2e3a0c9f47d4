/*
 * Draws one sign at a time over the game. update() places hand, text, arrow and light, and lays a
 * button without a visible picture over the spot that leads on. follow() repeats the lighting on
 * each frame while a named control is followed, and blink() keeps the two frames fading by turns.
 * cover() looks at the views above this one.
 */
#include "module/guide/NewGuideView.h"

#include "core/view/Clips.h"
#include "module/comp/Scale9Image.h"
#include "module/guide/GuideSpeech.h"

#include <algorithm>
#include <numbers>
#include <utility>

namespace
{

/// Makes an object reach so far beyond all sides of an area.
void surround(DisplayObject& object, const Rect& area, float reach)
{
    // An area at 100, 100 of 50 by 50 with a reach of 55 becomes 45, 45 and 160 by 160.
    object.setPosition(area.x - reach, area.y - reach);
    object.setSize(area.width + 2 * reach, area.height + 2 * reach);
}

} // namespace

NewGuideView::NewGuideView()
{
    opening = noMovement;
    closing = noMovement;
}

void NewGuideView::initUI()
{
    constexpr Point arrowPlace{491, 205};
    PopupView::initUI();
    plain = &buildFrame("DirectionLight");
    plain->setName("guide_light");
    red = &buildFrame("DirectionLightRed");
    hand = &addClip(*this, "Direction1", 12);
    tip = &addChild<GuideSpeech>();
    arrow = &addClip(*tip, "Direction0", 6, arrowPlace);
    const TexturePtr unseen = Texture::fromColor(10, 10, 0);
    button = &buildButton({.up = unseen, .down = unseen, .name = "button_guide"});
}

Scale9Image& NewGuideView::buildFrame(std::string_view picture)
{
    auto& frame = addChild<Scale9Image>(Picture(picture), Rect{50, 55, 45, 45});
    frame.setScaleIfSmaller(false);
    return frame;
}

void NewGuideView::addListeners()
{
    PopupView::addListeners();
    listenToStage(UiEvent::enterFrame, this, &NewGuideView::follow);
}

void NewGuideView::initData()
{
    red->setAlpha(0);
    engine::FrameClock::ins().tween(*plain, 1).fadeTo(0).then(*this, [this] { blink(); });
}

void NewGuideView::blink()
{
    // The fades start after 0.1, 0.7, 1.3 and 1.9 seconds; the next round starts at 2.4, just when
    // the last fade ends.
    constexpr double pause = 0.1;
    constexpr double fading = 0.5;
    double start = 0;
    for (const auto& [frame, alpha] : {std::pair(plain, 1.0F), {plain, 0.2F}, {red, 1.0F}, {red, 0.2F}})
    {
        engine::FrameClock::ins().tween(*frame, fading).after(start + pause).fadeTo(alpha);
        start += pause + fading;
    }
    delayCall(start, [this] { blink(); });
}

void NewGuideView::update(const GuideSign& sign, bool awaitsTap)
{
    // Comes first, because parent() and stage() are needed below.
    show();
    if (!sign.isOnPopup)
    {
        parent()->setChildIndex(*this, 0); // Whatever wants an answer stays above.
    }
    DisplayObject* const control = sign.control.empty() ? nullptr : stage()->findByName(sign.control);
    // Held weakly: once the control is gone, follow() does nothing and the light stays where it
    // was.
    followed = control ? control->weak_from_this() : std::weak_ptr<DisplayObject>();

    hand->setVisible(sign.hand.has_value());
    if (sign.hand)
    {
        hand->setPosition(sign.hand->x, sign.hand->y);
        // Quarter turns in radians: left is 1 and gives 90 degrees, down is 4 and gives a full
        // turn, the picture as drawn.
        hand->setRotation(static_cast<float>(sign.handType) * std::numbers::pi_v<float> / 2);
    }
    tip->setVisible(!sign.tipStr.empty());
    tip->setY(sign.tipY);
    tip->say(L(sign.tipStr));
    arrow->setVisible(sign.isShowArrow);
    // The text's area is only the fallback; lightUp() must come later to move the button onto the
    // light.
    surround(*button, {0, sign.tipY, static_cast<float>(stageW), GuideSpeech::height}, 0);
    lightUp(sign.light);
    follow();
    button->setVisible(awaitsTap && (plain->isVisible() || tip->isVisible()));
}

void NewGuideView::lightUp(const std::optional<Rect>& area)
{
    constexpr float glow = 55;
    constexpr float finger = 20; // It need not hit exactly.
    plain->setVisible(area.has_value());
    red->setVisible(area.has_value());
    if (area)
    {
        surround(*plain, *area, glow);
        surround(*red, *area, glow);
        surround(*button, *area, finger);
    }
}

void NewGuideView::follow()
{
    if (const auto control = followed.lock())
    {
        lightUp(control->bounds(stage()));
    }
}

NewGuideView::Cover NewGuideView::cover() const
{
    Cover most = Cover::none;
    const Container& layer = *parent();
    for (std::size_t index = *layer.indexOf(*this) + 1; index < layer.childCount(); ++index)
    {
        const auto* const view = dynamic_cast<const View*>(&layer.childAt(index));
        if (view && view->isTouchable())
        {
            // Relies on the order of the enum: a dialog outweighs any number of passing views.
            most = std::max(most, view->goesByItself() ? Cover::passing : Cover::dialog);
        }
    }
    return most;
}
