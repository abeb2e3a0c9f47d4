#pragma once

#include "core/view/View.h"

/// A building site: fires of the smithy and a worker around a point.
std::shared_ptr<Container> makeBuildingSite(float x, float y);

/// The firework over a finished building. It plays its sound, and leaves when it is over.
class BuildingFinishFireMovie : public View
{
public:
    explicit BuildingFinishFireMovie(Point where) : place(where) {}

protected:
    void initUI() override;
    void onAddToStage() override;

private:
    void onStop();

    Point place;
    MovieClip* fire = nullptr;
};
