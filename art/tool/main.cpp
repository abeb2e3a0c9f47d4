// Makes the pictures of the game from the tables in art/atlases/ and the recipes in
// art/recipes/, with all processor cores. See art/README.md.

#include "art/paint/Sources.h"
#include "art/tool/AtlasWriter.h"
#include "art/tool/ContactSheet.h"
#include "art/tool/FontSheet.h"

#include <algorithm>
#include <array>
#include <functional>
#include <iomanip>
#include <iostream>
#include <regex>
#include <thread>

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
        for (std::size_t i = next++; i < count; i = next++)
        {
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
    workers.clear();
    return failures;
}

std::vector<art::AtlasTable> readTables(const std::filesystem::path& folder)
{
    std::vector<art::AtlasTable> tables;
    for (const auto& entry : std::filesystem::directory_iterator(folder))
    {
        if (entry.path().extension() == ".tsv")
        {
            tables.emplace_back(entry.path());
        }
    }
    return tables;
}

/// Copies the interface fonts under the names by which the game finds them.
void installFonts(const std::filesystem::path& folder)
{
    struct Font
    {
        const char* name;
        const char* source;
    };
    // The game asks the fallback fonts in the order of their names.
    constexpr std::array fonts{
        Font{"Cabin-Bold.ttf", "cabin/700Bold/Cabin_700Bold.ttf"},
        Font{"Cinzel-Bold.ttf", "cinzel/800ExtraBold/Cinzel_800ExtraBold.ttf"},
        Font{"Fallback-10-Sans.ttf", "noto/NotoSans-Bold.ttf"},
        Font{"Fallback-20-Arabic.ttf", "noto/NotoSansArabic-Bold.ttf"},
        Font{"Fallback-21-Hebrew.ttf", "noto/NotoSansHebrew-Bold.ttf"},
        Font{"Fallback-22-Devanagari.ttf", "noto/NotoSansDevanagari-Bold.ttf"},
        Font{"Fallback-23-Bengali.ttf", "noto/NotoSansBengali-Bold.ttf"},
        Font{"Fallback-24-Tamil.ttf", "noto/NotoSansTamil-Bold.ttf"},
        Font{"Fallback-25-Thai.ttf", "noto/NotoSansThai-Bold.ttf"},
        Font{"Fallback-26-Armenian.ttf", "noto/NotoSansArmenian-Bold.ttf"},
        Font{"Fallback-27-Georgian.ttf", "noto/NotoSansGeorgian-Bold.ttf"},
        Font{"Fallback-40-Chinese.ttc", "noto-cjk/NotoSansCJK-Bold.ttc"},
        Font{"Fallback-50-Symbols.ttf", "noto/NotoSansSymbols-Bold.ttf"},
        Font{"Fallback-51-Symbols.ttf", "noto/NotoSansSymbols2-Regular.ttf"},
    };
    if (std::filesystem::exists(folder / fonts.back().name))
    {
        return;
    }
    std::filesystem::create_directories(folder);
    art::writeBitmapFont(folder);
    for (const Font& font : fonts)
    {
        std::filesystem::copy_file(art::sources::file(font.source), folder / font.name,
                                   std::filesystem::copy_options::overwrite_existing);
    }
}

struct Job
{
    const art::Order* order;
    std::string* key;
    const art::AtlasTable* table;
};

void writeSheet(const std::vector<Job>& jobs, const art::PictureCache& cache, const std::string& file)
{
    art::ContactSheet sheet;
    for (const Job& job : jobs)
    {
        if (!job.key->empty())
        {
            sheet.add(*job.order, cache.read(*job.key, job.order->scale));
        }
    }
    sheet.write(file);
}

/// Tells what each atlas weighs that was written anew, and all together that the game always holds.
int writeAtlases(const std::vector<art::AtlasTable>& tables,
                 const std::vector<std::vector<std::string>>& keys, const art::PictureCache& cache,
                 const std::filesystem::path& application)
{
    std::vector<art::AtlasWriter::Result> results(tables.size());
    const int failures =
        runAll(tables.size(), [&](std::size_t i)
               { results[i] = art::AtlasWriter(tables[i], cache, application).write(keys[i]); });
    double always = 0;
    std::cout << std::fixed << std::setprecision(1);
    for (std::size_t i = 0; i < tables.size(); ++i)
    {
        if (results[i].isNew)
        {
            std::cout << std::setw(6) << results[i].megabytes << " MB  " << tables[i].name << '\n';
        }
        always += tables[i].folder.string().starts_with("asset/texture") ? results[i].megabytes : 0;
    }
    std::cout << std::setw(6) << always << " MB  all below asset/texture/\n";
    return failures;
}

} // namespace

int main(int argumentCount, char** arguments)
{
    const std::vector<std::string> words(arguments + 1, arguments + argumentCount);
    if (words.size() != 1 && words.size() != 4)
    {
        std::cerr << "usage: art_tool PROJECT_FOLDER [sheet NAME_PATTERN FILE.png]\n"
                     "The pattern is a regular expression for ATLAS/PICTURE.\n";
        return 2;
    }
    const std::filesystem::path project(words[0]);
    const bool isSheet = words.size() == 4;
    const std::regex wanted(isSheet ? words[2] : ".*");
    cv::setNumThreads(1);
    art::sources::setFolder(project / "build/sources");

    try
    {
        const std::vector<art::AtlasTable> tables = readTables(project / "art/atlases");
        const std::vector<std::string> intruders = art::findIntruders(tables);
        for (const std::string& intruder : intruders)
        {
            std::cerr << intruder << '\n';
        }
        art::PictureCache cache(project / "build/pictures", project / "art");

        std::vector<std::vector<std::string>> keys;
        for (const art::AtlasTable& table : tables)
        {
            keys.emplace_back(table.orders.size());
        }
        std::vector<Job> jobs;
        for (std::size_t i = 0; i < tables.size(); ++i)
        {
            for (std::size_t j = 0; j < tables[i].orders.size(); ++j)
            {
                if (std::regex_search(tables[i].name + "/" + tables[i].orders[j].name, wanted))
                {
                    jobs.push_back({&tables[i].orders[j], &keys[i][j], &tables[i]});
                }
            }
        }
        // The largest pictures first, so that no core waits for one of them at the end.
        std::vector<Job> bySize = jobs;
        std::ranges::sort(
            bySize, std::greater(),
            [](const Job& job)
            { return job.order->width * job.order->height * job.order->scale * job.order->scale; });
        int failures = runAll(bySize.size(),
                              [&](std::size_t i)
                              {
                                  const Job& job = bySize[i];
                                  try
                                  {
                                      *job.key = cache.prepare(*job.order);
                                  }
                                  catch (const std::exception& error)
                                  {
                                      throw std::runtime_error(job.table->name + "/" + job.order->name +
                                                               ": " + error.what());
                                  }
                              });
        if (isSheet)
        {
            writeSheet(jobs, cache, words[3]);
            return failures > 0;
        }
        if (failures == 0)
        {
            failures = writeAtlases(tables, keys, cache, project / "build/app");
            cache.removeUnused();
            installFonts(project / "build/app/asset/font");
        }
        std::cout << jobs.size() << " pictures, " << cache.paintedCount() << " of them painted now\n";
        return failures > 0 || !intruders.empty();
    }
    catch (const std::exception& error)
    {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
