/*
 * Puts the board and its head bar together and opens what they ask for by event: the bookmarks,
 * the search, or a popup that suits the chosen cell. The popup becomes a child of this view, while
 * the two dialogs are merely shown.
 */
#include "module/map/field/FieldView.h"

#include "conf/PlugEventType.h"
#include "module/map/field/Board.h"
#include "module/map/field/FieldHeadBar.h"
#include "module/map/field/bookmarks/Favorites.h"
#include "module/map/field/search/SearchField.h"
#include "module/map/field/select/SelectCity.h"
#include "module/map/field/select/SelectNone.h"
#include "module/map/field/select/SelectNpc.h"
#include "module/player/PlayerInfoLogic.h"

#include <utility>

namespace
{

std::shared_ptr<SelectView> makePopup(const FolderPictures& pictures, const GridInfo& grid)
{
    switch (grid.type)
    {
    case GridInfo::wildLand:
        return engine::make<SelectNone>(pictures, grid);
    case GridInfo::camp:
        return engine::make<SelectNpc>(pictures, grid);
    case GridInfo::city:
        // The owner's id decides between the popup for the player's own city and the one for
        // anybody else's.
        if (grid.ower == static_cast<int>(PlayerInfoLogic::ins().playerInfo.id))
        {
            return engine::make<SelectSelf>(pictures, grid);
        }
        return engine::make<SelectOther>(pictures, grid);
    default:
        // For a type that isn't known here; onSelect() then opens nothing.
        return nullptr;
    }
}

} // namespace

FieldView::FieldView(FolderPictures atlas) : pictures(std::move(atlas))
{
}

void FieldView::initUI()
{
    // The board comes first, so that the bar's strip and coordinates, which reach below the bar,
    // are drawn over the land.
    addChild<Board>(pictures).setY(FieldHeadBar::height);
    addChild<FieldHeadBar>(pictures);
}

void FieldView::addListeners()
{
    View::addListeners();
    addListener(PlugEventType::MAP_FIELD_OPEN_FAVORITE, this, &FieldView::onOpenBookmarks);
    addListener(PlugEventType::MAP_FIELD_OPEN_SEARCH, this, &FieldView::onOpenSearch);
    addListener(PlugEventType::MAP_FIELD_OPEN_SELECT_VIEW, this, &FieldView::onSelect);
}

void FieldView::onOpenBookmarks()
{
    engine::make<Favorites>(pictures)->show();
}

void FieldView::onOpenSearch()
{
    engine::make<SearchField>(pictures)->show();
}

void FieldView::onSelect(const GridInfo& grid)
{
    if (const std::shared_ptr<SelectView> popup = makePopup(pictures, grid))
    {
        addChild(popup);
        popup->show();
    }
}
