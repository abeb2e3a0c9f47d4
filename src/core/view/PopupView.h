#pragma once

#include "core/view/View.h"

/// How a popup looks at the far end of its way in or out, and how long the way takes.
struct Movement
{
    Point away;      ///< From its place.
    float scale = 0; ///< About the middle of the stage.
    float alpha = 0;
    double seconds = 0.18;
    Easing easing = Easing::linear;
};

/// For popups that are simply there, and gone.
inline constexpr Movement noMovement{.scale = 1, .alpha = 1, .seconds = 0};

enum class Animation
{
    full,
    none
};

/// Base of everything that opens above a screen and closes again. It takes every touch of the stage while it
/// is there, and answers none while it closes. Shown again meanwhile, it comes back. Shown again while it is
/// open, it may say something new, so a finger that is already on a button doesn't answer it.
///
/// It grows out of the middle of the stage and shrinks into it, unless its constructor asks for something
/// else:
///
///     FalconCard::FalconCard()
///     {
///         opening = {.away = {0, 960}, .scale = 1, .seconds = 0.5, .easing = Easing::easeOut};
///         closing = {.away = {0, 960}, .scale = 1, .seconds = 0.5, .easing = Easing::easeIn};
///     }
///
///     engine::make<FalconCard>()->show();
///
/// When it has closed it is disposed of; a SingleView only leaves its layer.
class PopupView : public View
{
public:
    /// Puts it onto its layer, or leaves it where its owner has added it if it has none.
    void show() override;
    void close() override { closeBy(closing); }
    void close(Animation animation) { closeBy(animation == Animation::full ? closing : noMovement); }

    DisplayObject* hitTest(Point local) override;

protected:
    PopupView();

    /// It has arrived at its place.
    virtual void onOpened() {}

    void onRemoveFromStage() override;

    bool isOnItsWay() const { return !isInPlace; }

    Movement opening;
    Movement closing;
    bool isModal = true;         ///< Otherwise what lies beside the popup can still be touched.
    DisplayObject* moved = this; ///< A part of it, if the rest stays where it is.

private:
    void closeBy(const Movement& movement);
    void arrive();
    Point farEndOf(const Movement& movement);

    Point place; ///< Where it stands when it doesn't move.
    bool isInPlace = true;
};
