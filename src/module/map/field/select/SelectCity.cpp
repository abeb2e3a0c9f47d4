/*
 * Builds the popups for cities: six facts shared by both kinds, with different buttons for one's
 * own city and another lord's. SelectCity lays out the facts and asks the derived class for the
 * office. Each initUI() first lets the base build the panel, then adds facts and buttons to it.
 * Missions go through SelectView, while entering one's own city is handled in SelectSelf.
 */
#include "module/map/field/select/SelectCity.h"

#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "config/UserRank.h"
#include "core/view/TextLook.h"
#include "module/map/field/FieldLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "utils/NumUtil.h"

namespace
{

constexpr std::size_t rowsOfColumn = 3;

} // namespace

// The order decides the place: the first three fill the left column, the others the right one.
std::array<SelectCity::Fact, 6> SelectCity::facts() const
{
    return {Fact{"0150040", grid.owername},
            Fact{"0150041", office()},
            Fact{"0150042", NumUtil::withCommas(grid.coin)},
            Fact{"0150043", orDash(grid.family)},
            Fact{"0150044", FieldLogic::ins().getNationShortNameById(grid.nationid)},
            Fact{"0150045", NumUtil::withCommas(grid.people)}};
}

void SelectCity::buildFacts(float x, float rowHeight, std::string_view betweenLabelAndValue)
{
    // Shares what lies between x and the right margin. From x = 28 each column gets (560 - 28 -
    // 28) / 2 = 252.
    const float columnWidth = (panelWidth - margin - x) / 2;
    // The array that facts() returns is kept alive by the loop, so the references into it hold
    // until the end.
    for (std::size_t index = 0; const Fact& fact : facts())
    {
        // Fills downwards: index 4 gives column 4 / 3 = 1 and row 4 % 3 = 1, the middle of the
        // right column.
        const auto column = static_cast<float>(index / rowsOfColumn);
        const auto row = static_cast<float>(index % rowsOfColumn);
        TextField& line = buildText(
            {.area = {x + column * columnWidth, textTop + row * rowHeight, columnWidth - 8, rowHeight},
             .color = parchment::value,
             .align = TextAlign::left,
             .isOneLine = true,
             .parent = panel});
        showFact(line, L(fact.label) + std::string(betweenLabelAndValue), fact.value);
        ++index;
    }
}

std::string SelectCity::title() const
{
    return grid.name + place();
}

// ---- One's own

void SelectSelf::initUI()
{
    SelectCity::initUI();
    buildPicture();
    // Each fact gets 192 / 3 = 64, room for the value on a line below its label.
    buildFacts(textX, textHeight / 3, "\n");
    enterBtn = &buildAction("0150046", "button_enter", lower, 1);
    // Troops and goods can't be sent from a city to itself, so the current city offers just the
    // entry, in the middle.
    if (grid.data != PlayerInfoLogic::ins().playerInfo.currentCityID)
    {
        buildMission("0150047", MissionLogic::MISSION_MAP_FIELD_STATION, lower, 0);
        buildMission("0150036", MissionLogic::MISSION_MAP_FIELD_TRANSPORT, lower, 2);
    }
}

std::string SelectSelf::office() const
{
    // The level indexes the table directly and must lie within it.
    return std::string(GameDefine::OFFICE[PlayerInfoLogic::ins().playerInfo.level]);
}

void SelectSelf::onTriggered(Event& event)
{
    // This button has no mission and is not among the offers of the base, which would play the
    // sound and do nothing more.
    if (event.target == enterBtn)
    {
        event.stop();
        playTapSound();
        enter();
    }
    else
    {
        SelectCity::onTriggered(event);
    }
}

void SelectSelf::enter()
{
    // Read before closing, so that the switch does not depend on the closed popup's data.
    const int city = grid.data;
    close(Animation::none);
    // Must come before the event, so that the town opens with the new city as the current one.
    PlayerInfoLogic::ins().switchCity(city);
    sendEvent(PlugEventType::OPEN_MAP_TOWN);
}

// ---- Another lord's

void SelectOther::initUI()
{
    SelectCity::initUI();
    // Without a picture the facts start at the margin. Three rows of 36 end at 90 + 108 = 198,
    // just above the upper buttons at 212.
    buildFacts(margin, 36);
    buildMission("0150034", MissionLogic::MISSION_MAP_FIELD_INVADE, upper, 0);
    buildMission("0150035", MissionLogic::MISSION_MAP_FIELD_CONQUER, upper, 1);
    buildMission("0150036", MissionLogic::MISSION_MAP_FIELD_TRANSPORT, upper, 2);
    buildMission("0150037", MissionLogic::MISSION_MAP_FIELD_REINFORCE, lower, 0);
    buildMission("0150038", MissionLogic::MISSION_MAP_FIELD_SCOUT, lower, 1);
    buildMission("0150039", MissionLogic::MISSION_MAP_FIELD_SEND_COIN, lower, 2);
}

std::string SelectOther::office() const
{
    const UserRank::Title* const title = UserRank::findByPrestige(grid.point);
    // A prestige without a title leaves the value empty.
    return title ? title->name : "";
}
