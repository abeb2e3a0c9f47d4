#include "module/map/field/bookmarks/Favorites.h"

#include "conf/LogicEventType.h"
#include "module/comp/PageControl.h"
#include "module/comp/Scale9Image.h"
#include "module/map/field/FieldLogic.h"
#include "module/map/field/bookmarks/FavoriteItem.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float columnsHeight = 35;
constexpr Point mapButton{105, 36}; ///< The popup comes out of the button that opens it.
constexpr double seconds = 0.5;

} // namespace

Favorites::Favorites(FolderPictures atlas) : pictures(std::move(atlas))
{
    bgH = 800;
    bgY = 120;
    const Point away{mapButton.x - static_cast<float>(stageW) / 2,
                     mapButton.y - static_cast<float>(stageH) / 2};
    opening = {.away = away, .seconds = seconds, .easing = Easing::easeOutBack};
    closing = {.away = away, .seconds = seconds, .easing = Easing::easeInBack};
}

void Favorites::initUI()
{
    PopupFrameView::initUI();
    buildHead(L("0150008"));
    const float top = bg->y() + headHeight;
    buildColumns(top);
    rows = &addChild<Container>();
    rows->setPosition(bg->x() + (bg->width() - FavoriteItem::width) / 2, top + columnsHeight);

    constexpr float aboveBottom = 30;
    constexpr float rightOfMiddle = 10;
    pager = &addChild<PageControl>();
    pager->setPosition((static_cast<float>(stageW) - pager->width()) / 2 + rightOfMiddle,
                       bg->y() + bgH - aboveBottom - pager->height());
}

void Favorites::buildColumns(float y)
{
    buildImage("comp_table_head_bg", bg->x() + 6, y, bg->width() - 12, columnsHeight);
    const auto buildHeading = [&](std::string_view textId, float x)
    {
        buildText({.text = L(textId),
                   .area = {bg->x() + (bg->width() - FavoriteItem::width) / 2 + x, y, 180, columnsHeight},
                   .size = 18,
                   .color = wood::label,
                   .align = TextAlign::left});
    };
    buildHeading("0150009", FavoriteItem::nameX);
    buildHeading("0150010", FavoriteItem::placeX);
}

void Favorites::addListeners()
{
    PopupFrameView::addListeners();
    addListener(LogicEventType::OPERATE_FAVORITE, this, &Favorites::onFavorites);
    pager->addEventListener(UiEvent::change, this, &Favorites::onPage);
}

void Favorites::initData()
{
    showPage(0); // Lines, until the places are there.
}

/// Places are changed by their numbers, which may have moved unseen.
void Favorites::askServer()
{
    FieldLogic::ins().reqFavorite();
}

void Favorites::onFavorites()
{
    const int count = static_cast<int>(FieldLogic::ins().favorites.size());
    pager->setTotalPage(std::max(1, (count + PAGE_NUM - 1) / PAGE_NUM)); // Sends "change".
}

void Favorites::onPage(Event& event)
{
    event.stop();
    showPage(pager->currentPage());
}

void Favorites::showPage(int page)
{
    rows->disposeChildren();
    const std::vector<Bookmark>& places = FieldLogic::ins().favorites;
    for (int row = 0; row < PAGE_NUM; ++row)
    {
        const int index = page * PAGE_NUM + row;
        const bool isFilled = index < static_cast<int>(places.size());
        rows->addChild<FavoriteItem>(pictures, isFilled ? places[index] : Bookmark(), index, *this)
            .setY(static_cast<float>(row) * FavoriteItem::rowHeight);
    }
}
