#pragma once

#include "Assets.h"
#include "core/view/View.h"
#include "module/map/field/GridInfo.h"

class TouchImage;

/// A cell of the world map as the player sees it. A tap brings it into the middle and opens its popup.
class Grid : public View
{
public:
    explicit Grid(FolderPictures atlas);

    /// Cells that the server doesn't tell of are meadows.
    void setData(const GridInfo& info);
    const GridInfo& data() const { return grid; }

    /// What stands on such a cell.
    static engine::TexturePtr pictureOf(const GridInfo& info, const engine::AssetManager& pictures);

    /// Whether it is the highlighted cell.
    void setLight(bool isLit);

protected:
    void initUI() override;
    void onAddToStage() override;
    void onRemoveFromStage() override;
    void onTriggered(Event& event) override;

private:
    void showKingdom();
    void showNewPlayer();
    void pulse();

    FolderPictures pictures;
    GridInfo grid;
    TouchImage* background = nullptr;
    Image* flag = nullptr;
    TextField* kingdom = nullptr;
    Image* newPlayer = nullptr;
    Image* light = nullptr;
    Image* arrow = nullptr;
};
