/*
 * Keeps two logs for each alliance, the journal and the war log, and shows them to its members.
 * note and noteWar differ only in the log they choose: both stamp the entry, add it at the end and
 * drop the oldest lines beyond a hundred. The two handlers turn a log into records for the
 * caller's own alliance, or refuse if there is none.
 */
#include "server/features/alliances/Journal.h"

#include "server/features/alliances/Membership.h"

#include <algorithm>

namespace practice
{

namespace
{

void write(const World& world, std::vector<Entry>& log, Event event, Entry entry)
{
    constexpr std::size_t linesInLog = 100;
    // Code and time are set here, so whatever a caller puts into these two fields is lost.
    entry.code = static_cast<int>(event);
    entry.time = world.now;
    log.push_back(std::move(entry));
    // With 101 lines the first one goes. The minimum keeps the end of the range from falling
    // before begin() in shorter logs: with 40 lines it equals begin() and nothing is erased.
    log.erase(log.begin(), log.end() - static_cast<std::ptrdiff_t>(std::min(log.size(), linesInLog)));
}

/// The oldest first.
std::vector<Record> describe(const std::vector<Entry>& log)
{
    std::vector<Record> lines;
    for (const Entry& entry : log)
    {
        lines.push_back(Record::defaults("alliancelogs")
                            .set("targetid", entry.targetId)
                            .set("ver", entry.code) // The later of two fields with this name.
                            .set("time", entry.time)
                            .set("sourcename", entry.source)
                            .set("targetname", entry.target)
                            .set("info", entry.info));
    }
    return lines;
}

} // namespace

void note(const World& world, Alliance& alliance, Event event, Entry entry)
{
    write(world, alliance.journal, event, std::move(entry));
}

void noteWar(const World& world, Alliance& alliance, Event event, Entry entry)
{
    write(world, alliance.wars, event, std::move(entry));
}

void showJournal(Call& call)
{
    const Alliance& alliance = ownAlliance(call, Refusal::noAllianceWithJournal);
    call.reply.body.set("id", alliance.id).set("logs", describe(alliance.journal));
}

void showWarLog(Call& call)
{
    const Alliance& alliance = ownAlliance(call, Refusal::noAllianceWithWars);
    call.reply.body.set("id", alliance.id).set("logs", describe(alliance.wars));
}

} // namespace practice
