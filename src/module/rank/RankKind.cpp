/*
 * Holds the table of rankings from which the list and the screen learn the request code, the
 * fields of an entry and the text ids. It is built at the first call of all() and is const from
 * then on, so pointers that find and findOrder take from it stay valid while the screens use them.
 * An unknown code or order gives null, and callers must be ready for that or pass a known one.
 */
#include "module/rank/RankKind.h"

#include "net/ProtocolCode.h"

#include <algorithm>

namespace
{

// The views refer to the caller's characters, so pass literals, as all() does.
RankKind rankingOfLords(int code, std::string_view name, std::string_view tabId, std::string_view headingId,
                        std::string_view field)
{
    return {.code = code,
            .name = name,
            .tabId = tabId,
            .headingId = "0109018",
            .upperField = "familyname",
            .lowerField = "name",
            .lordField = "id",
            .placeField = "seq",
            .isAboutLords = true,
            .orders = {{0, headingId, field}}};
}

// The pointer leads into the vector itself, so a temporary must not be passed.
template<class T, class Key, class Field>
const T* findBy(const std::vector<T>& all, const Key& key, Field field)
{
    const auto found = std::ranges::find(all, key, field);
    return found == all.end() ? nullptr : &*found;
}

} // namespace

const RankOrder* RankKind::findOrder(int type) const
{
    return findBy(orders, type, &RankOrder::type);
}

const std::vector<RankKind>& RankKind::all()
{
    // RankView takes the index of a tab as an index into this vector, so the order here is that of
    // the tabs. Each kind needs an order of type 0, because a change of tab sets that one.
    static const std::vector<RankKind> kinds{
        rankingOfLords(ProtocolCode::GetRankByShengWang, "prestige", "0109002", "0109002", "point"),
        rankingOfLords(ProtocolCode::GetRankByFaZhan, "population", "0109003", "0109003", "people"),
        rankingOfLords(ProtocolCode::GetRankByCoin, "wealth", "0109004", "0109021", "coin"),
        rankingOfLords(ProtocolCode::GetRankByWuLve, "attack", "0109005", "0109005", "point"),
        rankingOfLords(ProtocolCode::GetRankByWenTao, "defence", "0109006", "0109006", "point"),
        {.code = ProtocolCode::GetAllianceList,
         .name = "alliance",
         .tabId = "0109007",
         .headingId = "0109018",
         .upperField = "name",
         .lowerField = "mastername",
         .lordField = "masterid",
         .placeField = "index",
         .isAboutLords = false,
         .orders = {{0, "0109022", "level"}}},
        {.code = ProtocolCode::GetHeroRank,
         .name = "hero",
         .tabId = "0109008",
         .headingId = "0109019",
         .upperField = "heroname",
         .lowerField = "username",
         .lordField = "userid",
         .placeField = "seq",
         .isAboutLords = false,
         .orders = {{1, "0109012", "attack"},
                    {2, "0109013", "defense"},
                    {3, "0109014", "agility"},
                    {0, "0109015", "level"}}},
        {.code = ProtocolCode::GetEquipmentRank,
         .name = "equipment",
         .tabId = "0109009",
         .headingId = "0109020",
         .upperField = "equipmentname",
         .lowerField = "username",
         .lordField = "userid",
         .placeField = "seq",
         .isAboutLords = false,
         .orders = {{0, "0109012", "attack"}, {1, "0109013", "defense"}, {2, "0109016", "speed"}}}};
    return kinds;
}

const RankKind* RankKind::find(int code)
{
    return findBy(all(), code, &RankKind::code);
}
