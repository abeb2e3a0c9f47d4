/*
 * Describes a camp: what can be won, what an attack requires, and a button to attack. For camps,
 * `grid.nationid` is read as the level and `grid.coin` as a set of bits for the trophies.
 * getPrize() turns these into text and, being static, also works without a popup; requirements()
 * adds a limit on soldiers for high levels.
 */
#include "module/map/field/select/SelectNpc.h"

#include "basedata/LanguageModel.h"
#include "conf/GameDefine.h"
#include "config/VerConfig.h"
#include "module/map/field/FieldLogic.h"
#include "utils/NumUtil.h"

#include <array>
#include <cstdint>
#include <span>

namespace
{

// Entry 0 of the table of limits belongs to this level.
constexpr int firstLimitedLevel = 11;

struct Trophy
{
    // A single bit, tested against the camp's set, so the values must not overlap.
    int bit;
    std::string_view name;                          ///< Of a keyed text.
    std::span<const std::string_view> amounts = {}; ///< By level; those without come at the end of the list.
};

// Named because getPrize() adds a grade to this trophy alone.
constexpr int material = 64;
constexpr std::array trophies{
    Trophy{1, "0101005", VerConfig::RoundCoin},
    Trophy{2, "0103030", VerConfig::RoundRes},
    Trophy{4, "0805005"},
    Trophy{8, "0101007"},
    Trophy{material, "0808020"},
};

void append(std::string& list, std::string_view separator, const std::string& entry)
{
    // A separator goes only between two texts that aren't empty, so a list never begins or ends
    // with one.
    if (!list.empty() && !entry.empty())
    {
        list += separator;
    }
    list += entry;
}

/// How good the best forging material is.
std::string gradeOfMaterial(int level)
{
    constexpr int epic = 4;
    constexpr int legendary = 5;
    constexpr int super = 6;
    // Levels 11 and 12 give 4, level 15 gives 6, and every other level gives 5, not just 13 and
    // 14.
    const int grade = level == 11 || level == 12 ? epic : level == 15 ? super : legendary;
    return "(" + std::string(GameDefine::EquipmentStatus[grade]) + ")";
}

} // namespace

void SelectNpc::initUI()
{
    SelectView::initUI();
    const std::string prize = getPrize(grid.coin, grid.nationid);
    // Stands in when no known bit is set and the prize comes out empty.
    const std::string none = LanguageModel::ins().getNationMsg("0103037");
    buildStory({{.text = L("0150031") + ":\n", .color = parchment::label},
                {.text = (prize.empty() ? none : prize) + "\n\n", .color = parchment::value},
                {.text = L("0150032") + ":\n", .color = parchment::label},
                {.text = requirements(), .color = parchment::value}});
    buildMission("0150030", MissionLogic::MISSION_MAP_FIELD_ATTACK, lower, 1);
}

std::string SelectNpc::title() const
{
    return "Lv." + std::to_string(grid.nationid) + " " + FieldLogic::ins().npcNameByLevel(grid.nationid) +
           place();
}

std::string SelectNpc::requirements() const
{
    std::string text = L("0150033");
    // Widened before the subtraction, so that it cannot overflow. Level 10 gives -1 and no limit,
    // level 11 reads entry 0, and levels past the end of the table add nothing.
    const std::int64_t limited = std::int64_t{grid.nationid} - firstLimitedLevel;
    if (limited >= 0 && limited < static_cast<int>(GameDefine::MaxSoldiersLimited.size()))
    {
        const LanguageModel& texts = LanguageModel::ins();
        text += "\n" + texts.getNationMsg("0808052") + "\n" +
                texts.getNationMsg("0808063", NumUtil::withCommas(GameDefine::MaxSoldiersLimited[limited]));
    }
    return text;
}

std::string SelectNpc::getPrize(int kinds, int level)
{
    // Two lists keep trophies with amounts in front, whatever the order of the table. Kinds 69 = 1
    // + 4 + 64 at level 12 give the first name with its amount, a comma, then the other two names
    // with a space between them and the grade last.
    std::string withAmounts;
    std::string others;
    for (const Trophy& trophy : trophies)
    {
        if ((kinds & trophy.bit) == 0)
        {
            continue;
        }
        const std::string name = LanguageModel::ins().getNationMsg(trophy.name);
        // Level 0 stands for no particular level: the names then go without amounts into the
        // second list.
        if (!trophy.amounts.empty() && level != 0)
        {
            // A level outside the table still names the trophy, just without an amount.
            const bool isKnown = level > 0 && level < static_cast<int>(trophy.amounts.size());
            append(withAmounts, ", ", name + std::string(isKnown ? trophy.amounts[level] : ""));
        }
        else
        {
            append(others, " ", name + (trophy.bit == material ? " " + gradeOfMaterial(level) : ""));
        }
    }
    append(withAmounts, ", ", others);
    return withAmounts;
}
