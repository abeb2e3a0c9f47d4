#pragma once

#include "core/view/View.h"

#include <string>
#include <vector>

/// Something that lies in a place of a PlaceRow.
struct Place
{
    bool operator==(const Place&) const = default;

    std::string picture; ///< One of the shared ones.
    std::string name;    ///< Of its button; no other thing has it.
    bool isGrey = false;
    std::string badge; ///< A picture on the upper left corner.
    std::string cover; ///< A picture over all of it, such as a lock.
};

/// Places between two arrows, for more things than there is room for. "change" tells the index of the thing
/// that was tapped; `choose` puts the light over it. What comes again keeps page and choice:
///
///     auto& birds = addChild<PlaceRow>();
///     birds.setY(842);
///     birds.fill(placesOf(falcons));
///     …
///     choose(birds.update(placesOf(falcons)));
class PlaceRow : public View
{
public:
    static constexpr std::string_view TURNED = "turned"; ///< Another page is shown.
    static constexpr float placeSize = 102;

    struct Shape
    {
        int columns = 4;
        int rows = 1; ///< Several are filled column by column.
        float pitch = 107;
        bool dimsTouched = false;
    };

    PlaceRow() = default;
    explicit PlaceRow(Shape itsShape) : shape(itsShape) {}

    /// Begins with the first page and without a light. An arrow that leads nowhere notices when it is tapped,
    /// unless both begin disabled.
    void fill(std::vector<Place> newThings, bool canTurn = true);

    /// The things may have changed. The page stays, or the last one takes its place. Returns where the chosen
    /// thing is now: 0 when it is gone.
    int update(std::vector<Place> newThings, bool canTurn = true);

    /// The player has given an order: the first page is shown, and the next update chooses the first thing.
    void startOver();

    /// Lights a thing, if its page is shown. The light goes when the page is turned.
    void choose(int index);

    int page() const { return shownPage; } ///< From 0.
    int pageCount() const;

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    int pageSize() const { return shape.columns * shape.rows; }
    Point placeOf(int index) const;
    Button& buildArrow(float x, const std::string& name);
    void turn(int direction);
    void layOut();
    void buildThing(int index);
    void onTouched(const TouchEvent& event);

    Shape shape;
    std::vector<Place> things;
    std::string chosen; ///< The name of the thing.
    int shownPage = 0;
    Container* content = nullptr;
    Image* light = nullptr;
    Container* badges = nullptr; ///< Above the light.
    Button* previous = nullptr;
    Button* next = nullptr;
};
