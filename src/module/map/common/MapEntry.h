#pragma once

#include "core/view/View.h"

#include <string>
#include <vector>

/// A building or another place on a map. A finger that touches its picture and hardly moves sends the
/// bubbling "triggered"; what the picture leaves free is no building, though the entry still takes the touch.
class MapEntry : public Container
{
public:
    /// How a tap is told from a drag: points from where the finger came down, in any direction.
    static constexpr float tapReach = 10;

    /// `mask`: the bitmap that tells where the building is; without one the whole rectangle counts.
    MapEntry(TexturePtr picture, std::string mask);

    int buildingID = 0; ///< 0 for an empty lot.
    int posID = 0;

    /// For a quest the player may tap anywhere on it.
    void setGuided(bool guided) { isGuided = guided; }
    bool guided() const { return isGuided; }

    /// Marks that it has been tapped.
    void setHighlight(engine::Color color, float alpha);
    void clearHighlight();

    /// What hangs there belongs to the building, also where its picture is empty.
    void addShield(const Rect& area) { shields.push_back(area); }

    /// Takes everything off that was put onto the picture.
    void clearDecoration();

protected:
    void onMade() override;

private:
    void onTouch(const TouchEvent& event);
    bool isHit(Point finger) const;

    std::shared_ptr<Image> background;
    std::string maskName;
    std::vector<Rect> shields;
    Point start;
    bool isTap = false;
    bool isGuided = false;
};
