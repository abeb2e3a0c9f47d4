/*
 * Builds the lists that turn a number into a name. Each list is given a function that gathers its
 * texts: keyed fetches a run of consecutive keys, and join puts such runs and fixed words in a
 * row. A name's position is the number it stands for, so the order of the parts and the blank
 * entries matter.
 */
#include "conf/GameDefine.h"

#include "basedata/LanguageModel.h"

#include <iomanip>
#include <sstream>

namespace
{

using Texts = NameList::Texts;

/// The keyed texts of a key and those that follow it.
Texts keyed(const char* firstKey, int count = 1)
{
    Texts texts;
    // The number drops the key's leading zeros and the padding to seven digits restores them:
    // "0103015" with a count of 6 yields the keys 0103015 to 0103020.
    for (int key = std::stoi(firstKey); count > 0; ++key, --count)
    {
        std::ostringstream digits;
        digits << std::setw(7) << std::setfill('0') << key;
        // An unknown key adds an empty text and still takes its place, so later names don't shift.
        texts.push_back(LanguageModel::ins().getNationMsg(digits.str()));
    }
    return texts;
}

Texts join(std::initializer_list<Texts> parts)
{
    Texts all;
    for (const Texts& part : parts)
    {
        all.insert(all.end(), part.begin(), part.end());
    }
    return all;
}

/// A number that means none.
const char* const nameless = "";

} // namespace

// The blank fills index 0, so nation 1 gets key 2701001 and nation 7 gets 2701007.
const NameList GameDefine::NATION([] { return join({{nameless}, keyed("2701001", 7)}); });
const NameList GameDefine::OFFICE([] { return keyed("2701008", 21); });
const NameList GameDefine::IntelligenceName(
    [] { return Texts{nameless, "Junior", "Intermediate", "Senior", "Famous", "Legend", "Super"}; });
// Grades 1 to 4 take 2701101 to 2701104, 5 takes 2701099, 6 takes 0808050 and 7 is the fixed word.
const NameList GameDefine::EquipmentStatus(
    [] {
        return join({{nameless}, keyed("2701101", 4), keyed("2701099"), keyed("0808050"), {"Special"}});
    });
const NameList GameDefine::ATTACK_RANK([] { return keyed("2701029", 20); });
const NameList GameDefine::DEFENCE_RANK([] { return keyed("2701049", 21); });
const NameList GameDefine::Equipment([] { return keyed("2701070", 4); });
const NameList GameDefine::EquipmentPosition([] { return join({{nameless}, keyed("2701074", 7)}); });
const NameList GameDefine::EquipmentAddAttributeName(
    []
    {
        return join({{nameless},
                     keyed("2701084"),
                     keyed("0103004"),
                     keyed("0103045"),
                     keyed("0103096"),
                     keyed("2701081")});
    });
const NameList GameDefine::ArmyTypeName(
    [] {
        return join({keyed("0103015", 6), keyed("2701084"), keyed("2701082", 2)});
    });
// Differs from the army names from index 7 on: 6 and 7 take 2701084 and 2701085, 8 takes 2701082,
// and 9 takes 3812098.
const NameList GameDefine::MarchTypeNameArr(
    [] {
        return join({keyed("0103015", 6), keyed("2701084", 2), keyed("2701082"), keyed("3812098")});
    });
// The blank in the middle is HeroStatus_Null at 2; without it, states 3 and 4 would read the wrong
// names.
const NameList GameDefine::HeroStatus(
    [] {
        return join({keyed("2701086", 2), {nameless}, keyed("2701088", 2)});
    });
const NameList GameDefine::HeroTalent([] { return join({{nameless}, keyed("2701090", 5)}); });
// Kinds 1 to 10 come from the first run, 11 to 15 from 0808015 to 0808019.
const NameList GameDefine::MapEnemyPosName(
    [] {
        return join({{nameless}, keyed("2701105", 10), keyed("0808015", 5)});
    });
const NameList GameDefine::BuildingTypeName([] { return join({{nameless}, keyed("2701115", 4)}); });

std::string GameDefine::h()
{
    // One key yields exactly one entry, so front is valid even if the key is unknown; the unit is
    // then empty.
    return keyed("0101022").front();
}

std::string GameDefine::m()
{
    return keyed("0101023").front();
}

std::string GameDefine::s()
{
    return keyed("0101024").front();
}
