#include "module/shopAndBackpack/GoodsView.h"

#include "display/RowList.h"
#include "module/comp/Panels.h"
#include "module/comp/SelectGroup.h"
#include "module/comp/TurnPageView.h"

#include <algorithm>

namespace
{

constexpr std::size_t pageSize = 9;
constexpr Rect view{3, 204, 570, 740};
constexpr float rowX = 9;
constexpr double rowSeconds = 0.01; ///< From one row to the next.
constexpr double pagerSeconds = 0.1;
constexpr double slideSeconds = 0.3;
constexpr float far = 640;

} // namespace

void GoodsView::initUI()
{
    View::initUI();
    std::vector<TabSettings::Tab> captions;
    for (const std::string_view id : captionIds)
    {
        captions.push_back({L(id), "goods_" + std::to_string(captions.size())});
    }
    auto& tabBar = buildTabBar({.up = "comp_button_tab_up_118_51",
                                .down = "comp_button_tab_down_118_51",
                                .tabs = std::move(captions),
                                .x = 13,
                                .y = 151,
                                .gap = -10,
                                .size = 17});
    brand = &buildImage("comp_brand_chest", (static_cast<float>(stageW) - 260) / 2);
    list = &addChild<RowList>(Point{view.width, view.height}, PackListView::H);
    list->setPosition(view.x, view.y);
    addListEnd(*this, view.bottom() - 3);
    tabBar.addEventListener(UiEvent::change, this, &GoodsView::onTabChosen);
    tabBar.setSelectIndex(0);
}

void GoodsView::onTabChosen(Event& event)
{
    event.stop(); // The screen around has tabs of its own.
    tab = static_cast<std::size_t>(event.get<double>().value_or(0));
    pages.restart(countPages());
    slideIn();
}

int GoodsView::countPages() const
{
    return static_cast<int>(std::max<std::size_t>((countEntries(tab) + pageSize - 1) / pageSize, 1));
}

std::size_t GoodsView::rowsOnPage() const
{
    const std::size_t first = static_cast<std::size_t>(pages.page - 1) * pageSize;
    return std::min(countEntries(tab) - std::min(first, countEntries(tab)), pageSize);
}

void GoodsView::slideIn()
{
    endSliding();
    list->clearRows();
    list->setContentPosition({});
    openEntries.clear();
    showBrand();
    if (rowsOnPage() > 0)
    {
        setTouchable(false);
        nextRow = delayCall(secondsBeforeRows, [this] { slideRowIn(0); });
    }
}

void GoodsView::slideRowIn(std::size_t index)
{
    if (index < rowsOnPage())
    {
        slideIn(addRow(index), rowSeconds);
        nextRow = delayCall(rowSeconds, [this, index] { slideRowIn(index + 1); });
        return;
    }
    endSliding();
    if (DisplayObject* const pager = addPager())
    {
        slideIn(*pager, pagerSeconds);
    }
}

void GoodsView::slideIn(DisplayObject& row, double afterSeconds)
{
    const float place = row.x();
    row.setX(place + far);
    row.setAlpha(0.3F);
    engine::FrameClock::ins().tween(row, slideSeconds).after(afterSeconds).moveToX(place).fadeTo(1);
}

void GoodsView::endSliding()
{
    if (nextRow)
    {
        nextRow->cancel();
        nextRow.reset();
    }
    setTouchable(true);
}

void GoodsView::refresh()
{
    endSliding();
    pages.update(countPages());
    list->clearRows();
    showBrand();
    for (std::size_t index = 0; index < rowsOnPage(); ++index)
    {
        addRow(index);
    }
    addPager();
}

void GoodsView::showBrand()
{
    const std::size_t rows = rowsOnPage() + (pages.lastPage > 1 ? 1 : 0); // The pager stands below.
    const float end = static_cast<float>(rows) * PackListView::H;
    brand->setVisible(end + brand->height() < view.height);
    brand->setY(view.y + (end + view.height - brand->height()) / 2);
}

DisplayObject& GoodsView::addRow(std::size_t index)
{
    const std::size_t first = static_cast<std::size_t>(pages.page - 1) * pageSize;
    auto& row = list->addRow<PackListView>(describe(tab, first + index), openEntries);
    row.setX(rowX);
    return row;
}

/// Only for lists that have more than one page.
DisplayObject* GoodsView::addPager()
{
    if (pages.lastPage == 1)
    {
        return nullptr;
    }
    auto& pager = list->addRow<TurnPageView>();
    pager.init(static_cast<unsigned>(pages.page), static_cast<unsigned>(pages.lastPage));
    pages.greetPager();
    return &pager;
}
