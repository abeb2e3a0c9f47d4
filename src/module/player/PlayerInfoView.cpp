/*
 * Draws the lord's page from the shared PlayerInfo and keeps it current. initUI builds the page
 * and stores pointers to the parts that change later; the listeners then rewrite just those parts,
 * except that a changed payment total disposes the children and builds the page anew. Taps arrive
 * in onTriggered, which tells the fixed buttons by pointer and the city rows by the id in their
 * data, and passes the work on to PlayerInfoLogic, PropsView or, through events, to other screens.
 */
#include "module/player/PlayerInfoView.h"

#include "Assets.h"
#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/view/TextLook.h"
#include "display/RowList.h"
#include "module/comp/DragButton.h"
#include "module/comp/Panels.h"
#include "module/map/town/TownLogic.h"
#include "module/player/LordPortrait.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/player/VipBar.h"
#include "module/props/PropsView.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float panelLeft = 24;
constexpr float left = 48;
constexpr float rightColumn = 300;
constexpr float factsTop = 342;
constexpr float lineHeight = 40;
constexpr float plusLeft = 476; // Below the one of the VIP bar.
constexpr float listHeadTop = 510;
constexpr float rowHeight = 66;

const PlayerInfo& player()
{
    return PlayerInfoLogic::ins().playerInfo;
}

} // namespace

void PlayerInfoView::initUI()
{
    View::initUI();
    addPagePanel(*this, 152);
    // Must exist before buildCityList, whose fillCityList shows or hides it by the number of
    // cities.
    sketch = &addSketch(*this, 930, Sketch::harbour, 0.68F);
    buildPortrait();
    addChild<VipBar>().setPosition(left, 286);
    buildImage("comp_hr_item", panelLeft, 334);
    buildFacts();
    buildCityList();
}

void PlayerInfoView::addListeners()
{
    View::addListeners();
    addListener(LogicEventType::PLAYER_REFRESH_CITY_INFO, this, &PlayerInfoView::onCitiesChanged);
    addListener(LogicEventType::PLAYER_DETAIL_INFO, this, &PlayerInfoView::showStrength);
    addListener(PlugEventType::PAYNUMCHANGE, this, &PlayerInfoView::rebuild);
}

void PlayerInfoView::buildPortrait()
{
    portrait = &buildDragButton({.up = lordPortrait(player().sex != 0, player().headid),
                                 .x = left,
                                 .y = 180,
                                 .name = "button_portrait"});
    buildImage("comp_item_bg", left - 5, 175);
    buildImage("trea_hero_setting", left + 64, 244);

    buildFact("0115011", player().nickName, {165, 184, 325, 32}, 20);
    const CityInfo* const city = TownLogic::ins().cityInfo();
    // Without city info the line has a label but no name, until onCitiesChanged finds the current
    // city.
    cityText = &buildFact("0115002", city ? city->cityname : "", {165, 224, 325, 32}, 20);
}

void PlayerInfoView::buildFacts()
{
    float y = factsTop;
    // The explicit std::string gives the first pair the same type as the others, which a braced
    // list needs. The last row starts at 342 + 3 * 40 = 462 and ends at 494, above the list head
    // at 510.
    for (const auto& [labelId, value] :
         {std::pair("0115005", std::string(GameDefine::NATION[player().nationID])),
          std::pair("0115006", orDash(player().familyName)),
          std::pair("0115007", NumUtil::withCommas(player().point)),
          std::pair("0115008", std::to_string(player().rank))})
    {
        buildFact(labelId, value, {left, y, rightColumn - left - 10, 32});
        y += lineHeight;
    }
    constexpr float rightWidth = plusLeft - rightColumn - 10;
    // Both lines are made empty and filled by showStrength, so that the first drawing and later
    // updates share one format. They must exist before that call.
    attackText = &buildFact("0115004", "", {rightColumn, factsTop, rightWidth, 32});
    defenceText = &buildFact("0115003", "", {rightColumn, factsTop + lineHeight, rightWidth, 32});
    showStrength();
    if (player().nationID != 0)
    {
        constexpr Point arms{66, 77};
        // The right edge falls at 476 + 44 = 520, whatever the width of the arms.
        buildImage("comp_arms_" + std::to_string(player().nationID), plusLeft + 44 - arms.x,
                   factsTop + 2 * lineHeight, arms.x, arms.y);
    }
    attackBtn = &buildButton(
        {.picture = "comp_button_plus", .x = plusLeft, .y = factsTop - 6, .name = "button_attack"});
    defenceBtn = &buildButton({.picture = "comp_button_plus",
                               .x = plusLeft,
                               .y = factsTop + lineHeight - 6,
                               .name = "button_defence"});
}

// Returns the line so that callers can keep the ones whose value changes; showFact then writes
// label and value again together.
TextField& PlayerInfoView::buildFact(std::string_view labelId, const std::string& value, const Rect& area,
                                     float size)
{
    TextField& line = buildText(
        {.area = area, .size = size, .color = parchment::value, .align = TextAlign::left, .isOneLine = true});
    showFact(line, L(labelId), value);
    return line;
}

void PlayerInfoView::showStrength()
{
    showFact(*attackText, L("0115004"), NumUtil::withCommas(player().fnum));
    showFact(*defenceText, L("0115003"), NumUtil::withCommas(player().cnum));
}

void PlayerInfoView::buildCityList()
{
    buildImage("comp_table_head_bg", panelLeft, listHeadTop, 528);
    buildText({.text = L("0115009"),
               .area = {left, listHeadTop, 200, 44},
               .size = 18,
               .color = wood::label,
               .align = TextAlign::left});
    buildText({.text = L("0115010"),
               .area = {rightColumn, listHeadTop, 180, 44},
               .size = 18,
               .color = wood::label});
    list = &addChild<RowList>(Point{static_cast<float>(stageW), static_cast<float>(stageH) - 630}, rowHeight);
    list->setY(listHeadTop + 48);
    fillCityList();
}

// Drops all rows and makes them anew from cityArr, so cities that were added, lost or renamed need
// no matching. The sketch shows for up to two cities; with three it is hidden.
void PlayerInfoView::fillCityList()
{
    constexpr std::size_t shortList = 2;
    list->clearRows();
    sketch->setVisible(player().cityArr.size() <= shortList);
    for (const SimpleCity& city : player().cityArr)
    {
        addCity(city);
    }
}

void PlayerInfoView::addCity(const SimpleCity& city)
{
    auto& row = list->addRow<Container>();
    buildDragButton({.up = engine::Texture::fromColor(530, rowHeight, 0),
                     .down = Assets::getTexture("playerInfo_detail_down"),
                     .x = 23,
                     .name = "city_" + std::to_string(city.id),
                     .parent = &row},
                    city.id);
    buildText(
        {.text = city.name, .area = {left, 0, 230, rowHeight}, .align = TextAlign::left, .parent = &row});
    // The grid number packs two coordinates: 123045 gives "123,45", without leading zeros.
    buildText({.text = std::to_string(city.grid / 1000) + "," + std::to_string(city.grid % 1000),
               .area = {rightColumn, 0, 180, rowHeight},
               .parent = &row});
    buildImage({.picture = "comp_arrow_right_2s", .x = 505, .y = 15, .parent = &row});
    buildImage({.picture = "comp_hr_item", .x = panelLeft, .y = rowHeight - 4, .parent = &row});
}

// Disposing the children invalidates the stored pointers, so initUI must follow at once to set
// them again. The listeners belong to the view and are not added a second time.
void PlayerInfoView::rebuild()
{
    disposeChildren();
    initUI();
}

void PlayerInfoView::onCitiesChanged()
{
    const auto& cities = player().cityArr;
    const auto current = std::ranges::find(cities, player().currentCityID, &SimpleCity::id);
    // When the current city is not in the list, the old name stays.
    if (current != cities.end())
    {
        showFact(*cityText, L("0115002"), current->name);
    }
    fillCityList();
}

void PlayerInfoView::onTriggered(Event& event)
{
    // Null for a target that is no DragButton. any_cast on a pointer also gives null when the data
    // holds no int, so a tap on such a button has no effect.
    const auto* const row = dynamic_cast<DragButton*>(event.target);
    if (event.target == portrait)
    {
        playTapSound();
        sendEvent(PlugEventType::OPEN_SUB_PLAYER_RENAME);
    }
    else if (event.target == attackBtn)
    {
        offerBoosters(PropsLogic::Type_AddWuLve);
    }
    else if (event.target == defenceBtn)
    {
        offerBoosters(PropsLogic::Type_AddWenTao);
    }
    else if (const int* const city = row ? std::any_cast<int>(&row->data) : nullptr)
    {
        switchCity(*city);
    }
}

void PlayerInfoView::offerBoosters(int type)
{
    PropsView::ins().setListByType(type);
    PropsView::ins().show();
}

// OPEN_HOME follows at once; nothing here waits for the switch to be confirmed.
void PlayerInfoView::switchCity(int cityId)
{
    playTapSound();
    PlayerInfoLogic::ins().switchCity(cityId);
    sendEvent(PlugEventType::OPEN_HOME);
}
