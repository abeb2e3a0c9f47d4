#include "module/mail/ReportTables.h"

#include "Assets.h"
#include "basedata/LanguageModel.h"
#include "config/BuildingDefine.h"
#include "engine/text/TextLayout.h"
#include "model/ConstructInfo.h"
#include "module/building/BuildingLogic.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <array>

namespace
{

constexpr float rowHeight = 35;
constexpr float gap = 15;
constexpr float columnGap = 12; ///< Between large numbers; the columns themselves are close.
constexpr float right = 505;

constexpr std::array soldierColumns{15.F, 140.F, 234.F, 332.F, 424.F};
constexpr std::array scoutColumns{50.F, 410.F};

} // namespace

void ReportTable::addHeading(std::span<const float> columns, const std::vector<std::string>& words,
                             std::string_view emblem, float emblemX)
{
    constexpr float emblemSize = 26;
    buildImage(Assets::getTexture("mail_report_detail_title_bg"), 0, y, width);
    buildImage(Assets::getTexture(emblem), emblemX, y + (rowHeight - emblemSize) / 2);
    addWords(columns, words, wood::label);
}

ReportTable::Cells ReportTable::addRow(std::span<const float> columns, const std::vector<std::string>& words)
{
    constexpr float faintness = 0.4F;
    const Cells cells = addWords(columns, words, parchment::value);
    Image& rule =
        buildImage(Assets::getTexture("mail_hr_1s"), columns.front(), y - 2, right - columns.front());
    rule.setAlpha(faintness);
    return cells;
}

ReportTable::Cells ReportTable::addWords(std::span<const float> columns,
                                         const std::vector<std::string>& words, engine::Color color)
{
    Cells cells;
    for (std::size_t column = 0; column < words.size(); ++column)
    {
        const float end = column + 1 < columns.size() ? columns[column + 1] - columnGap : right;
        cells.push_back(&buildText({.text = words[column],
                                    .area = {columns[column], y, end - columns[column], rowHeight},
                                    .size = 22,
                                    .color = color,
                                    .align = TextAlign::left,
                                    .isOneLine = true}));
    }
    y += rowHeight;
    return cells;
}

void ReportTable::addSoldiersHeading()
{
    constexpr float behindTitle = 100;
    addHeading(soldierColumns, {L("0152019"), L("0152020"), L("0152021"), L("0152022"), L("0152023")},
               "mail_report_emblem_troops", behindTitle);
}

void ReportTable::addSoldiers(const ReportRow& row)
{
    const Cells cells =
        addRow(soldierColumns, {row.name, NumUtil::withCommas(row.before), NumUtil::withCommas(row.dead),
                                NumUtil::withCommas(row.left), NumUtil::withCommas(row.revived)});
    numbers.insert(numbers.end(), cells.begin() + 1, cells.end());
}

void ReportTable::levelNumbers()
{
    const auto sizeOf = [](const TextField* number) { return number->layout().size; };
    const auto smallest = std::ranges::min_element(numbers, {}, sizeOf);
    const float size = smallest == numbers.end() ? 0 : sizeOf(*smallest);
    for (TextField* const number : numbers)
    {
        number->setFontSize(size);
    }
}

// ---- Battles

DetailUnit::DetailUnit(const Report& shown) : report(shown)
{
}

void DetailUnit::initUI()
{
    const bool hasAttackerWon = report.iWarResult == FightVO::attackerWon;
    addSide("0114065", report.from, hasAttackerWon, report.attack);
    y += gap;
    addSide("0152016", report.to, !hasAttackerWon, report.defend);
    levelNumbers();
    flatten();
}

void DetailUnit::addSide(std::string_view headingId, const std::string& name, bool hasWon,
                         const std::vector<ReportRow>& rows)
{
    buildText(
        {.text = L(headingId), .area = {0, y, width, rowHeight}, .size = 26, .color = parchment::title});
    y += rowHeight;
    const std::string outcome = report.iWarResult ? "--" + L(hasWon ? "0152017" : "0152018") : "";
    buildText({.text = name + outcome, .area = {0, y, width, rowHeight}, .size = 22, .isOneLine = true});
    y += rowHeight;
    buildImage(Assets::getTexture("mail_hr_1s"), (width - 480) / 2, y);
    y += 6;
    addSoldiersHeading();
    for (const ReportRow& row : rows)
    {
        addSoldiers(row);
    }
    if (rows.empty())
    {
        addRow(soldierColumns, {"", "", L("0152024")});
    }
}

// ---- Scouts

DetailScout::DetailScout(const Report& report) : seen(report.stSpyCity.value_or(SpyReport()))
{
}

void DetailScout::initUI()
{
    addBuildings();
    addUnits("0152026", "mail_report_emblem_troops", seen.armies, BuildingDefine::MinID_Arms);
    addUnits("0152027", "mail_report_emblem_forts", seen.forts, BuildingDefine::MinID_ChengFang);
    addTechnologies();
    flatten();
}

void DetailScout::addTitle(std::string_view titleId, std::string_view emblem, bool isEmpty)
{
    constexpr float beforeTitle = 14;
    y += y == 0 ? 0 : gap;
    addHeading(scoutColumns, {L(titleId)}, emblem, beforeTitle);
    if (isEmpty)
    {
        addRow(scoutColumns, {L("0152024")});
    }
}

void DetailScout::addFact(int construct, const std::string& value)
{
    if (const ConstructInfo* const info = BuildingLogic::ins().getBuildingInfo(construct))
    {
        addRow(scoutColumns, {info->name, value});
    }
}

void DetailScout::addBuildings()
{
    constexpr int lastField = 4; // Farms and the like are many, and no secret.
    addTitle("0152025", "mail_report_emblem_buildings", seen.buildings.empty());
    for (const auto& [id, level] : seen.buildings)
    {
        if (id > lastField)
        {
            addFact(id, LanguageModel::ins().getNationMsg("2103016") + std::to_string(level));
        }
    }
}

void DetailScout::addUnits(std::string_view titleId, std::string_view emblem, const std::vector<int>& counts,
                           int firstConstruct)
{
    addTitle(titleId, emblem, counts.empty());
    for (std::size_t kind = 0; kind < counts.size(); ++kind)
    {
        addFact(firstConstruct + static_cast<int>(kind), NumUtil::withCommas(counts[kind]));
    }
}

void DetailScout::addTechnologies()
{
    constexpr int first = 33;
    constexpr int last = 49;
    addTitle("0152028", "mail_report_emblem_techs", seen.techs.empty());
    for (int index = 0; index < static_cast<int>(seen.techs.size()) && first + index <= last; ++index)
    {
        addFact(first + index,
                LanguageModel::ins().getNationMsg("2103016") + std::to_string(seen.techs[index]));
    }
}

// ---- Transports

DetailsTransport::DetailsTransport(const Report& shown) : report(shown)
{
}

void DetailsTransport::initUI()
{
    addSoldiersHeading();
    for (std::size_t kind = 0; kind < report.transported.size(); ++kind)
    {
        const int soldier = BuildingDefine::MinID_Arms + static_cast<int>(kind);
        const int count = report.transported[kind];
        addSoldiers({BuildingLogic::ins().nameOf(soldier), count, 0, count, 0});
    }
    levelNumbers();
    flatten();
}
