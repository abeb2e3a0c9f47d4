#pragma once

#include "server/battle/Battle.h"
#include "server/world/Prize.h"
#include "server/world/World.h"

#include <nlohmann/json.hpp>

#include <string>
#include <vector>

/// What lords read about their armies: objects whose members have the names that the games know.
namespace practice::reports
{

/// Who sent an army, or to whom it went.
nlohmann::json side(const Lord& lord, const City& city);

nlohmann::json prizes(const std::vector<Prize>& prizes);

/// Both armies, blow by blow, with the damage that they did and who won. Savages have fewer kinds of
/// soldiers.
nlohmann::json battle(const battle::Outcome& outcome, bool isWild);

struct Report
{
    std::string_view kind;
    std::string other; ///< Whom the list names beside the title.
    std::string title;
    nlohmann::json content;
};

void send(World& world, Lord& reader, const Report& report);

} // namespace practice::reports
