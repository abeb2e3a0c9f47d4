/*
 * Fills a page with the city's title, four figures and a row for each entry of resKinds. The
 * button in a row carries a pointer to its entry, and a tap on it opens a ResBuyView for that
 * resource. refresh() rewrites only the four figures, as each ResItem listens for the city by
 * itself. askServer() requests the offer that ResBuyView later reads from ResLogic.
 */
#include "module/res/ResView.h"

#include "conf/LogicEventType.h"
#include "config/BuildingDefine.h"
#include "core/layer/LayerType.h"
#include "core/view/TextLook.h"
#include "model/ConstructInfo.h"
#include "module/building/BuildingLogic.h"
#include "module/comp/DragButton.h"
#include "module/comp/Panels.h"
#include "module/map/town/TownLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/res/ResBuyView.h"
#include "module/res/ResItem.h"
#include "module/res/ResLogic.h"
#include "module/sub/SubHead.h"
#include "utils/NumUtil.h"
#include "utils/Tool.h"

#include <algorithm>

namespace
{

constexpr float figuresY = SubHead::height + 8;
constexpr float figuresHeight = 84;
// Each block starts from the end of the one above, so a change of the figures' height moves the
// rows and placeOfRow() along.
constexpr float rowsY = figuresY + figuresHeight + 8;
constexpr float rowHeight = ResItem::height;
constexpr float panelX = 24;

std::string cityTitle()
{
    const PlayerInfo& player = PlayerInfoLogic::ins().playerInfo;
    const auto city = std::ranges::find(player.cityArr, player.currentCityID, &SimpleCity::id);
    // The title stays empty while the player's list doesn't contain the current city.
    return city == player.cityArr.end() ? "" : city->name + "\n" + Tool::ins().gridId2String(city->grid);
}

/// How much of each resource no raider finds.
int protectedAmount()
{
    const ConstructInfo* const store = BuildingLogic::ins().getBuildingInfo(BuildingDefine::SecretWarehouse);
    // Without the building, or without an entry for its rank, nothing is protected and the result
    // is 0.
    const CSTRankInfo* const level = store ? store->findLevel(store->rank) : nullptr;
    return level ? level->proVal : 0;
}

} // namespace

ResView::ResView()
{
    layerType = LayerType::SUB;
}

Point ResView::placeOfRow(std::size_t row)
{
    // The half leads to the middle of the row: with rows of 148, row 1 gives 1.5 * 148 = 222 below
    // rowsY.
    return {500, rowsY + (static_cast<float>(row) + 0.5F) * rowHeight};
}

void ResView::initUI()
{
    View::initUI();
    addChild<SubHead>(cityTitle());
    buildFigures();
    buildRows();
    // Writes into the figures, so it has to come after buildFigures().
    refresh();
}

void ResView::buildFigures()
{
    addPagePanel(*this, figuresY, figuresY + figuresHeight);
    constexpr float lineHeight = 30;
    // From left to right, then down. refresh() fills the fields by index, so the places have to
    // match its values in number and order.
    for (const Point place : {Point{48, 12}, {300, 12}, {48, 12 + lineHeight}, {300, 12 + lineHeight}})
    {
        figures.push_back(&buildText({.area = {place.x, figuresY + place.y, 230, lineHeight},
                                      .color = parchment::value,
                                      .align = TextAlign::left}));
    }
}

void ResView::buildRows()
{
    // Five rows of 148 and 8 more make 748, which leaves 4 above the first row and 4 below the
    // last.
    addPagePanel(*this, rowsY, rowsY + static_cast<float>(resKinds.size()) * rowHeight + 8);
    float y = rowsY + 4;
    // By reference, since the address is kept in the button and compared below. A copy would be
    // gone after its turn of the loop, and ResBuyView couldn't work out the row from it.
    for (const ResKind& kind : resKinds)
    {
        addChild<ResItem>(kind, ResItem::net).setPosition(panelX, y);
        buildDragButton({.picture = "comp_button_green_138_69",
                         .caption = L("0116014"),
                         .x = panelX + 368,
                         .y = y + 50,
                         .name = "buy_" + std::string(kind.nameId)},
                        &kind);
        y += rowHeight;
        // No line follows the last row. For the others y has already moved on, so the line lies 4
        // above the next row.
        if (&kind != &resKinds.back())
        {
            buildImage("comp_hr_item", panelX, y - 4);
        }
    }
}

void ResView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::CITY_INFO, this, &ResView::refresh);
}

/// The prices of what it sells.
void ResView::askServer()
{
    ResLogic::ins().reqGetBuyResItem();
}

void ResView::refresh()
{
    const CityInfo* const known = TownLogic::ins().cityInfo();
    const CityInfo city = known ? *known : CityInfo();
    const std::array<std::pair<std::string_view, std::int64_t>, 4> values{{{"0116001", city.people},
                                                                           {"0116002", city.peoplemax},
                                                                           {"0116003", city.peopleCanUse},
                                                                           {"0116004", protectedAmount()}}};
    for (std::size_t index = 0; index < values.size(); ++index)
    {
        const auto& [label, value] = values[index];
        showFact(*figures[index], L(label), NumUtil::roundUpToK(value));
    }
}

void ResView::onTriggered(Event& event)
{
    // Events from anything but a DragButton are ignored.
    if (const auto* const button = dynamic_cast<const DragButton*>(event.target))
    {
        playTapSound();
        // The cast has to name exactly the type that buildRows() stored, const included, or it
        // throws std::bad_any_cast.
        engine::make<ResBuyView>(*std::any_cast<const ResKind*>(button->data))->show();
    }
}
