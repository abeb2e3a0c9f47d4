#include "module/player/PlayerInfoView.h"

#include "Assets.h"
#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/view/TextLook.h"
#include "display/Slip.h"
#include "module/comp/DragButton.h"
#include "module/comp/Panels.h"
#include "module/map/town/TownLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/player/VipBar.h"
#include "module/props/PropsView.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr engine::Color textColor = 0x5E3E23;
constexpr float panelLeft = 24;
constexpr float panelTop = 152;
constexpr float panelBottom = 940;
constexpr float left = 48;
constexpr float rightColumn = 300;
constexpr float factsTop = 342;
constexpr float lineHeight = 40;
constexpr float plusLeft = 476; // Below the one of the VIP bar.
constexpr float listHeadTop = 510;
constexpr float rowHeight = 66;
constexpr int lastPortrait = 4;

const PlayerInfo& player()
{
    return PlayerInfoLogic::ins().playerInfo;
}

} // namespace

void PlayerInfoView::initUI()
{
    View::initUI();
    buildPanel();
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

void PlayerInfoView::buildPanel()
{
    const auto panel = makePagePanel("sub_building_infolist_up2", panelBottom - panelTop);
    panel->setPosition(panelLeft, panelTop);
    addChild(panel);
}

void PlayerInfoView::buildPortrait()
{
    const std::string sex = player().sex == 0 ? "pic_male_" : "pic_female_";
    const int number = std::clamp(player().headid, 0, lastPortrait) + 1;
    portrait = &buildDragButton(Assets::getTexture(sex + std::to_string(number)), {}, "", left, 180);
    portrait->setName("button_portrait");
    buildImage("comp_item_bg", left - 5, 175).setTouchable(false);
    buildImage("trea_hero_setting", left + 64, 244).setTouchable(false);

    buildLine(L("0115011") + player().nickName, 165, 184, 20);
    const CityInfo* const city = TownLogic::ins().cityInfo();
    cityText = &buildLine(L("0115002") + (city ? city->cityname : ""), 165, 224, 20);
}

void PlayerInfoView::buildFacts()
{
    float y = factsTop;
    for (const std::string& line :
         {L("0115005") + std::string(GameDefine::NATION[player().nationID]),
          L("0115006") + player().familyName, L("0115007") + std::to_string(player().point),
          L("0115008") + std::to_string(player().rank)})
    {
        buildLine(line, left, y);
        y += lineHeight;
    }
    attackText = &buildLine("", rightColumn, factsTop);
    defenceText = &buildLine("", rightColumn, factsTop + lineHeight);
    showStrength();
    attackBtn = &buildButton("comp_button_plus_up", "comp_button_plus_down", "", plusLeft, factsTop - 6);
    attackBtn->setName("button_attack");
    defenceBtn =
        &buildButton("comp_button_plus_up", "comp_button_plus_down", "", plusLeft, factsTop + lineHeight - 6);
    defenceBtn->setName("button_defence");
}

TextField& PlayerInfoView::buildLine(const std::string& text, float x, float y, float size)
{
    const float width = x < rightColumn && size < 20 ? rightColumn - x - 10 : 490 - x;
    TextField& line = buildText(text, {x, y, width, 32}, size, textColor);
    keepInOneLine(line);
    return line;
}

void PlayerInfoView::showStrength()
{
    attackText->setText(L("0115004") + std::to_string(player().fnum));
    defenceText->setText(L("0115003") + std::to_string(player().cnum));
}

void PlayerInfoView::buildCityList()
{
    if (!list)
    {
        buildImage("comp_table_head_bg", panelLeft, listHeadTop, 528);
        buildText(L("0115009"), {left, listHeadTop, 200, 44}, 19, 0xFFDE82);
        buildText(L("0115010"), {rightColumn, listHeadTop, 180, 44}, 19, 0xFFDE82);
    }
    else
    {
        list->dispose();
    }
    list = engine::make<Slip>(Slip::DIRECTION_VERTICAL,
                              Rect{0, 0, static_cast<float>(stageW), static_cast<float>(stageH) - 630});
    list->setY(listHeadTop + 48);
    addChild(list);
    float y = 0;
    for (const SimpleCity& city : player().cityArr)
    {
        const auto row = buildCityRow(city);
        row->setY(std::exchange(y, y + rowHeight));
        list->addItem(row);
    }
}

std::shared_ptr<Container> PlayerInfoView::buildCityRow(const SimpleCity& city)
{
    auto row = engine::make<Container>();
    DragButton& button =
        buildDragButton(engine::Texture::fromColor(530, rowHeight, 0),
                        Assets::getTexture("playerInfo_detail_down"), "", 23, 0, 18, 0, row.get());
    button.data = city.id;
    button.setName("city_" + std::to_string(city.id));
    TextField& name =
        buildText(city.name, {left, 0, 230, rowHeight}, 20, textColor, TextAlign::center, row.get());
    name.setAlign(engine::HorizontalAlign::left, engine::VerticalAlign::center);
    name.setTouchable(false);
    buildText(std::to_string(city.grid / 1000) + "," + std::to_string(city.grid % 1000),
              {rightColumn, 0, 180, rowHeight}, 20, textColor, TextAlign::center, row.get())
        .setTouchable(false);
    buildImage("comp_arrow_right_2s", 505, 15, -1, -1, row.get()).setTouchable(false);
    buildImage("comp_hr_item", panelLeft, rowHeight - 4, -1, -1, row.get()).setTouchable(false);
    return row;
}

void PlayerInfoView::rebuild()
{
    list = nullptr;
    disposeChildren();
    initUI();
}

void PlayerInfoView::onCitiesChanged()
{
    const auto& cities = player().cityArr;
    const auto current = std::ranges::find(cities, player().currentCityID, &SimpleCity::id);
    if (current != cities.end())
    {
        cityText->setText(L("0115002") + current->name);
    }
    buildCityList();
}

void PlayerInfoView::onTriggered(Event& event)
{
    const auto* const row = dynamic_cast<DragButton*>(event.target);
    if (event.target == portrait)
    {
        playTapSound();
        sendEvent(PlugEventType::OPEN_SUB_PLAYER_RENAME);
    }
    else if (event.target == attackBtn)
    {
        offerBoosters(PropsLogic::Type_AddWenTao);
    }
    else if (event.target == defenceBtn)
    {
        offerBoosters(PropsLogic::Type_AddWuLve);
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

void PlayerInfoView::switchCity(int cityId)
{
    playTapSound();
    PlayerInfoLogic::ins().switchCity(cityId);
    sendEvent(PlugEventType::OPEN_HOME);
}
