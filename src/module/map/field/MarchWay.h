#pragma once

#include "Assets.h"
#include "core/view/View.h"
#include "engine/platform/Timer.h"

#include <map>
#include <string>

class MarchWayItem;

/// Draws the marches of the current city over the land. Armies go on once a second, by the server's clock.
class MarchWay : public View
{
public:
    explicit MarchWay(FolderPictures atlas);

    /// There is another window on show.
    void layOut();

protected:
    void initUI() override;
    void addListeners() override;
    void onRemoveFromStage() override;

private:
    void onMarches();
    void onSecond();

    FolderPictures pictures;
    Container* lines = nullptr;
    Container* armies = nullptr;                ///< Above all lines.
    std::map<std::string, MarchWayItem*> items; ///< By the marches' ids.
    engine::Timer timer{1000, [this] { onSecond(); }};
};
