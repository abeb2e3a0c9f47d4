/*
 * Runs the work from tables to finished atlases. paint() selects orders, lets the cache prepare
 * them in parallel and stores each key in `keys`; writeSheet() and deliver() build on those
 * results. Jobs point into `tables` and `keys`, so neither may change size after the constructor.
 * deliver() relies on an earlier paint() of everything, because it removes cached pictures that
 * were not prepared in this run.
 */
#include "art/tool/Studio.h"

#include "art/tool/AtlasWriter.h"
#include "art/tool/ContactSheet.h"
#include "art/tool/Fonts.h"

#include <algorithm>
#include <functional>
#include <iomanip>
#include <iostream>
#include <thread>

namespace art
{
namespace
{

/// Runs the tasks on all cores and returns how many of them failed.
int runAll(std::size_t count, const std::function<void(std::size_t)>& task)
{
    std::atomic<std::size_t> next = 0;
    std::atomic<int> failures = 0;
    std::mutex output;
    const auto work = [&]
    {
        // The atomic counter gives each index to exactly one worker, and a worker that finishes
        // early simply fetches more.
        for (std::size_t i = next++; i < count; i = next++)
        {
            // Caught for each task, so that one failure does not stop the rest. An exception that
            // left the thread would end the program.
            try
            {
                task(i);
            }
            catch (const std::exception& error)
            {
                ++failures;
                const std::scoped_lock lock(output);
                std::cerr << error.what() << '\n';
            }
        }
    };
    std::vector<std::jthread> workers;
    for (unsigned i = 0; i < std::max(1U, std::thread::hardware_concurrency()); ++i)
    {
        workers.emplace_back(work);
    }
    // Destroying a jthread joins it. This has to happen before `failures` is read for the return
    // value, or tasks could still be running.
    workers.clear();
    return failures;
}

std::vector<AtlasTable> readTables(const std::filesystem::path& folder)
{
    std::vector<AtlasTable> tables;
    for (const auto& entry : std::filesystem::directory_iterator(folder))
    {
        if (entry.path().extension() == ".tsv")
        {
            tables.emplace_back(entry.path());
        }
    }
    return tables;
}

double pixelsOf(const Order& order)
{
    // The scale applies to both sides: 100 by 50 at scale 2 is 200 by 100, or 20000 pixels.
    return order.width * order.height * order.scale * order.scale;
}

} // namespace

Studio::Studio(const std::filesystem::path& projectFolder)
    : application(projectFolder / "build/app"), tables(readTables(projectFolder / "art/atlases")),
      cache(projectFolder / "build/pictures", projectFolder / "art")
{
    // Collects all complaints before throwing, so that one run shows them together.
    std::string complaint;
    for (const std::string& intruder : findIntruders(tables))
    {
        complaint += intruder + '\n';
    }
    if (!complaint.empty())
    {
        throw std::runtime_error(complaint);
    }
    for (const AtlasTable& table : tables)
    {
        // Gives every order an empty key: keys[i][j] belongs to tables[i].orders[j].
        keys.emplace_back(table.orders.size());
    }
}

int Studio::paint(const std::regex& wanted)
{
    jobs.clear();
    for (std::size_t i = 0; i < tables.size(); ++i)
    {
        for (std::size_t j = 0; j < tables[i].orders.size(); ++j)
        {
            const Order& order = tables[i].orders[j];
            // A search, not a full match: "ui/but" also selects "ui/button".
            if (std::regex_search(tables[i].name + "/" + order.name, wanted))
            {
                jobs.push_back({&tables[i], &order, &keys[i][j]});
            }
        }
    }
    // The largest pictures first, so that no core waits for one of them at the end.
    std::vector<Job> bySize = jobs;
    // Only the copy is sorted; `jobs` keeps the order of the tables for the contact sheet.
    std::ranges::sort(bySize, std::greater(), [](const Job& job) { return pixelsOf(*job.order); });
    return runAll(bySize.size(), [&](std::size_t i) { paint(bySize[i]); });
}

void Studio::paint(const Job& job)
{
    try
    {
        *job.key = cache.prepare(*job.order);
    }
    catch (const std::exception& error)
    {
        // Adds which picture failed, as runAll() prints nothing but the message. The key is not
        // assigned in this case.
        throw std::runtime_error(job.table->name + "/" + job.order->name + ": " + error.what());
    }
}

void Studio::writeSheet(const std::string& file) const
{
    ContactSheet sheet;
    for (const Job& job : jobs)
    {
        if (!job.key->empty())
        {
            sheet.add(*job.order, cache.read(*job.key, job.order->scale));
        }
    }
    sheet.write(file);
}

int Studio::deliver()
{
    const int failures = writeAtlases();
    cache.removeUnused();
    installFonts(application / "asset/font");
    std::cout << jobs.size() << " pictures, " << cache.paintedCount() << " of them painted now\n";
    return failures;
}

int Studio::writeAtlases() const
{
    // Sized beforehand, so that each task writes only its own element and needs no lock. A failed
    // atlas keeps its default result.
    std::vector<AtlasWriter::Result> results(tables.size());
    const int failures = runAll(tables.size(), [&](std::size_t i)
                                { results[i] = AtlasWriter(tables[i], cache, application).write(keys[i]); });
    double shared = 0;
    std::cout << std::fixed << std::setprecision(1);
    for (std::size_t i = 0; i < tables.size(); ++i)
    {
        if (results[i].isNew)
        {
            std::cout << std::setw(6) << results[i].megabytes << " MB  " << tables[i].name << '\n';
        }
        // Counted even when the atlas is not new and therefore not listed above.
        shared += tables[i].folder.string().starts_with("asset/texture") ? results[i].megabytes : 0;
    }
    std::cout << std::setw(6) << shared << " MB  all below asset/texture/\n";
    return failures;
}

} // namespace art
