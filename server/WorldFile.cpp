#include "server/WorldFile.h"

#include <nlohmann/json.hpp>

#include <fstream>
#include <stdexcept>

namespace practice
{

// A field that an older file lacks keeps its default.
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Account, id, name, salt, passwordHash, isGuest)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Task, id, kind, construct, goal, lot, startTime, endTime)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(March, id, target, troops, startTime, arrivalTime)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Building, id, level, lot)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Hero, id, configId, name, picture, level, experience, energy,
                                                grade, talent, leadership, attack, defense, speed,
                                                flexibility, cityId)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Equipment, id, configId, level, heroId)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(City, id, name, grid, buildings, techs, armies, forts, stock,
                                                stockTime, tasks, marches, buffs, innHeroes, innRefreshTime,
                                                defenceHero)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Mail, id, type, name, title, content, time, isRead)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Friend, name, isBlocked)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Lord, id, name, nation, sex, portrait, level, prestige, coins,
                                                premium, paidCents, tokens, attack, defense, registeredTime,
                                                guideSteps, items, materials, finishedQuests, heroes,
                                                equipment, cities, furnaceLayers, friends, mails)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(World, signingKey, accounts, lords, lastId)

void WorldFile::load(World& world) const
{
    if (!std::filesystem::exists(file))
    {
        return;
    }
    std::ifstream stream(file);
    try
    {
        nlohmann::json::parse(stream).get_to(world);
    }
    catch (const nlohmann::json::exception& trouble)
    {
        throw std::runtime_error(file.string() + ": " + trouble.what());
    }
}

void WorldFile::save(const World& world)
{
    using std::filesystem::perms;
    const std::string text = nlohmann::json(world).dump();
    if (text == written)
    {
        return;
    }
    const std::filesystem::path fresh = file.string() + ".new";
    std::ofstream stream(fresh);
    std::filesystem::permissions(fresh, perms::owner_read | perms::owner_write); // It holds the signing key.
    stream << text << std::flush;
    if (!stream)
    {
        throw std::runtime_error(fresh.string() + " can't be written");
    }
    stream.close();
    std::filesystem::rename(fresh, file);
    written = text;
}

} // namespace practice
