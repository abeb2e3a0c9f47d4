#include "module/sub/InformationBox.h"

#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "config/BuffKinds.h"
#include "config/BuildingDefine.h"
#include "core/layer/LayerType.h"
#include "core/view/Clips.h"
#include "core/view/Placing.h"
#include "core/view/TextLook.h"
#include "engine/text/Letters.h"
#include "model/ConstructInfo.h"
#include "module/building/BuildingLogic.h"
#include "module/building/Lots.h"
#include "module/comp/DragButton.h"
#include "module/comp/Panels.h"
#include "module/map/town/TownLogic.h"
#include "module/msgBox/MsgChooseBox.h"
#include "module/player/PlayerInfoLogic.h"
#include "module/sub/InfomationBoxLogic.h"
#include "module/sub/OrderTime.h"
#include "module/sub/RequirementList.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr float panelX = 24;
constexpr float left = 48;
constexpr float textX = 194;
constexpr float textWidth = 334;
constexpr float buttonsY = 800; ///< Wherever the panel begins: players know where to build.

int townLotOf(int building)
{
    const auto& lots = BuildingLogic::ins().townPosArr;
    const auto found = std::find(lots.rbegin(), lots.rend(), building);
    return found == lots.rend() ? 0 : static_cast<int>(lots.rend() - found) - 1;
}

} // namespace

InformationBox::InformationBox(int buildingId, int itsLot, bool isTask, float panelTop)
    : building(BuildingLogic::ins().getBuildingInfo(buildingId)), lot(itsLot), isGuided(isTask), top(panelTop)
{
}

bool InformationBox::isAtTop() const
{
    return !building->findLevel(level + 1);
}

bool InformationBox::canBeLowered() const
{
    const bool isField = building->id < BuildingDefine::MinID_Inner;
    return level > 1 || (isField && level == 1);
}

/// What is there, and what the next level needs.
void InformationBox::readCity()
{
    if (const int place = townLotOf(building->id)) // It may have been finished since a free lot was chosen.
    {
        lot = place;
    }
    level = BuildingLogic::ins().getBuildRank(building->id, lot);
    requirements = TownLogic::ins().requirements(building->id, lot);
    if (building->id == BuildingDefine::TrainingBattalion && !isAtTop())
    {
        requirements.insert(
            std::ranges::find_if(requirements,
                                 [](const Requirement& each) { return each.kind != Requirement::other; }),
            {Requirement::other, L("0132015"), level + 1, PlayerInfoLogic::ins().playerInfo.trow});
    }
}

void InformationBox::initUI()
{
    View::initUI();
    if (!building)
    {
        return;
    }
    readCity();
    addPagePanel(*this, top);
    if (requirements.empty())
    {
        addSketch(*this, buttonsY - 10, Sketch::harbour);
    }
    buildDescription();
    needs = &addChild<RequirementList>();
    needs->setPosition(panelX, top + 254);
    needs->fill(requirements);
    buildButtons();
}

void InformationBox::addListeners()
{
    View::addListeners();
    if (building)
    {
        addListener(LogicEventType::CITY_INFO, this, &InformationBox::refresh);
        addListener(LogicEventType::Q_CASH_INFO, this, &InformationBox::refresh);
    }
}

/// City or balance are new. The page is only built anew when it has something else to say: a finger may rest
/// on its buttons. While it leaves nobody wants to see what is missing for the next order.
void InformationBox::refresh()
{
    if (isLeaving())
    {
        return;
    }
    const int levelBefore = level;
    const bool wasReady = areMet(requirements);
    readCity();
    if (level == levelBefore && areMet(requirements) == wasReady)
    {
        needs->fill(requirements);
        return;
    }
    disposeChildren();
    button_buttonblue = nullptr;
    button_buttonred = nullptr;
    initUI();
}

void InformationBox::buildDescription()
{
    const float textTop = top + 24;
    Image& frame = buildImage("sub_building_frame", left, textTop);
    Image& picture = buildImage(std::to_string(building->id) + "s");
    centerOn(picture, frame);
    buildText({.text = building->info,
               .area = {textX, textTop, textWidth, frame.height()},
               .align = TextAlign::topLeft});

    const float factsTop = textTop + frame.height() + 12;
    TextField& next = buildText(
        {.text = L("0101019"), .area = {left, factsTop, frame.width(), 50}, .color = parchment::value});
    if (!isAtTop())
    {
        showFact(next, L("0101018") + "\n", std::to_string(level + 1));
    }
    buildEffect(factsTop);
}

/// Beside the next level, but it is what the present one gives.
void InformationBox::buildEffect(float y)
{
    const std::string text = effect();
    const bool isOneMore =
        level == 0 && BuildingLogic::ins().standsAnywhere(building->id); // Gives nothing yet.
    const bool tellsOfNext = text.starts_with("Next"); // As the embassy does before it stands.
    constexpr float labelHeight = 22;
    buildText({.text = text.empty() || isOneMore || tellsOfNext ? "" : L("0101062"),
               .area = {textX, y, textWidth, labelHeight},
               .size = 16,
               .color = parchment::label,
               .align = TextAlign::topLeft});
    buildText({.text = text,
               .area = {textX, y + labelHeight, textWidth, 52},
               .color = parchment::gain,
               .align = TextAlign::topLeft});
}

std::string InformationBox::effect() const
{
    const CSTRankInfo* const present = building->findLevel(level);
    const CityInfo* const city = TownLogic::ins().cityInfo();
    const bool isDoubled =
        building->id == BuildingDefine::Warehouse && city && city->hasBuff(BuffKind::doubleStores);
    return (present ? present->info : std::string()) + (isDoubled ? "*2" : "");
}

std::string_view InformationBox::raiseCaptionId() const
{
    if (level > 0)
    {
        return "0101012";
    }
    const bool hasOwnPlace = building->id == BuildingDefine::TownHall || building->id == BuildingDefine::Wall;
    return hasOwnPlace ? "0101022" : "0101023";
}

Button& InformationBox::addAction(const std::string& picture, std::string_view captionId, float x)
{
    Button& button = buildDragButton({.picture = picture, .caption = L(captionId), .y = buttonsY});
    button.setX(x - button.width() / 2);
    return button;
}

void InformationBox::buildButtons()
{
    const float middle = static_cast<float>(stageW) / 2;
    constexpr float half = 125;
    const bool isReady = areMet(requirements);
    const bool canBeRaised = isReady && !isAtTop();
    if (canBeRaised)
    {
        // The guide's light fits the one that stands alone.
        button_buttonblue = canBeLowered()
                                ? &addAction("comp_button_blue_230_69", raiseCaptionId(), middle + half)
                                : &addAction("comp_button_blue_167_69", raiseCaptionId(), middle);
        button_buttonblue->setName("button_upgrade");
        addChild<OrderTime>(building->findLevel(level + 1)->cdTime)
            .setPosition(button_buttonblue->x() + button_buttonblue->width() / 2, buttonsY + 72);
        if (isGuided)
        {
            MovieClip& arrow = addClip(*button_buttonblue, "Direction1", 12, {}, 0.6F);
            arrow.setPosition((button_buttonblue->width() - arrow.width()) / 2, -76);
        }
    }
    if (canBeLowered())
    {
        button_buttonred =
            &addAction("comp_button_red_230_69", "0101013", canBeRaised ? middle - half : middle);
        button_buttonred->setName("button_degrade");
    }
    if (!isReady)
    {
        const float noteY = button_buttonred ? buttonsY - 40 : buttonsY + 16;
        buildText({.text = L("0101014"), .area = {left, noteY, 480, 36}, .color = parchment::warning});
    }
}

void InformationBox::onTriggered(Event& event)
{
    if (event.target == button_buttonblue)
    {
        event.stop();
        raise();
    }
    else if (event.target == button_buttonred)
    {
        event.stop();
        askToLower();
    }
}

int InformationBox::serverLot() const
{
    return building->id == BuildingDefine::TownHall ? Lots::townHall
           : building->id == BuildingDefine::Wall   ? Lots::wall
                                                    : lot;
}

void InformationBox::raise()
{
    InfomationBoxLogic::ins().reqUpgradeBuilding(building->id, level + 1, building->type, serverLot());
    leave();
}

void InformationBox::askToLower()
{
    confirm(*this, L("0101020"), [this] { lower(); });
}

void InformationBox::lower()
{
    if (const CityInfo* const city = TownLogic::ins().cityInfo())
    {
        InfomationBoxLogic::ins().reqDegradeBuilding(static_cast<int>(city->cityid), building->id,
                                                     serverLot());
        leave();
    }
}

void InformationBox::leave()
{
    setLeaving(true);
    sendEvent(PlugEventType::OPEN_HOME);
}

InformationBoxView::InformationBoxView(LotChoice lot) : choice(std::move(lot))
{
    layerType = LayerType::SUB;
}

void InformationBoxView::initUI()
{
    View::initUI();
    addChild<SubHead>(engine::toUpperCase(BuildingLogic::ins().nameOf(choice.NameID)));
    addChild<InformationBox>(choice.NameID, choice.PosID, choice.isTask);
}
