#pragma once

#include "core/view/PopupView.h"

#include <memory>
#include <optional>

class GuideSpeech;
class Scale9Image;

/// Where the guide points, and what it says. Places are on the stage.
struct GuideSign
{
    /// Where the hand points to. Its own place is a corner of its picture, which turns about it.
    enum HandType
    {
        left = 1,
        up,
        right,
        down
    };

    std::optional<Rect> light;
    std::string_view control; ///< Or the name of a widget, which the light follows.
    std::optional<Point> hand;
    HandType handType = left;
    std::string_view tipStr; ///< The id of the text.
    float tipY = 500;
    bool isShowArrow = false; ///< Beside the text: there is more to come.
    bool isOnPopup = false;   ///< The light lies on a popup, and not on a screen.
};

/// Covers the game while a player is led through it: lights the place that they are to touch, points at it
/// and says why. A tap on the light, or on the text when nothing is lit, sends "triggered"; no other touch
/// leads anywhere.
class NewGuideView : public PopupView
{
public:
    NewGuideView();

    /// `awaitsTap`: otherwise the player can only watch. An empty sign is not to be seen, but covers the game
    /// all the same.
    void update(const GuideSign& sign, bool awaitsTap);

    enum class Cover
    {
        none,
        passing, ///< Goes by itself.
        dialog   ///< The player has to answer it first.
    };

    /// What lies above and takes the touches.
    Cover cover() const;

protected:
    void initUI() override;
    void addListeners() override;
    void initData() override;

private:
    Scale9Image& buildFrame(std::string_view picture);
    void lightUp(const std::optional<Rect>& area);
    void follow();
    void blink();

    Scale9Image* plain = nullptr; ///< The two frames shine by turns.
    Scale9Image* red = nullptr;
    MovieClip* hand = nullptr;
    GuideSpeech* tip = nullptr;
    MovieClip* arrow = nullptr;
    Button* button = nullptr; ///< Lies over whatever leads on.
    std::weak_ptr<DisplayObject> followed;
};
