#include "art/paint/Figures.h"
#include "art/tool/AtlasTable.h"
#include "art/tool/AtlasWriter.h"
#include "art/tool/Packing.h"

#include <gmock/gmock.h>
#include <unistd.h>

#include <fstream>

using namespace art;
using testing::HasSubstr;

namespace
{

/// A table's file, which goes when the table has been read.
struct TableFile
{
    explicit TableFile(const std::string& text) { std::ofstream(path) << text; }
    ~TableFile() { std::filesystem::remove(path); }
    TableFile(const TableFile&) = delete;
    TableFile& operator=(const TableFile&) = delete;

    // Other tests write theirs at the same time.
    const std::filesystem::path path =
        std::filesystem::path(testing::TempDir()) / (std::to_string(getpid()) + "_atlas_table_test.tsv");
};

/// A square that takes a step to the right in each frame.
const Recipe step("step",
                  [](const Order& order)
                  {
                      Canvas canvas = order.canvas();
                      canvas.paint(colours::white, shapes::cut({2.0 + 5 * order.frame, 3, 4, 4}, 0));
                      return canvas;
                  });

/// A white house, 4 points wide, with a shadow to its right.
const Recipe house("house",
                   [](const Order& order)
                   {
                       Canvas canvas = order.canvas();
                       canvas.paint(colours::black, cv::Mat1f(canvas.pixels.size(), 0.5F));
                       canvas.paint(colours::white, shapes::cut({0, 0, 4, 4}, 0));
                       return canvas;
                   });

/// An application folder that has nothing but the pictures of one table.
class AtlasWriterTest : public testing::Test
{
protected:
    AtlasWriterTest()
    {
        std::filesystem::create_directories(folder / "art/paint");
        std::filesystem::create_directories(folder / "art/recipes");
    }

    ~AtlasWriterTest() override { std::filesystem::remove_all(folder); }

    /// False when everything was there already.
    bool write(const std::string& tableText, const std::string& tableName = "pictures")
    {
        const std::filesystem::path file = folder / (tableName + ".tsv");
        std::ofstream(file) << tableText;
        const AtlasTable table(file);
        PictureCache cache(folder / "pictures", folder / "art");
        std::vector<std::string> keys;
        std::ranges::transform(table.orders, std::back_inserter(keys),
                               [&cache](const Order& order) { return cache.prepare(order); });
        return AtlasWriter(table, cache, folder).write(keys).isNew;
    }

    const std::filesystem::path folder =
        std::filesystem::path(testing::TempDir()) / (std::to_string(getpid()) + "_atlas_writer_test");
};

} // namespace

TEST(AtlasTable, readsClipsScalesAndQuotedWords)
{
    const AtlasTable table(TableFile("atlas asset/texture/birds scale=2\n"
                                     "# a comment\n"
                                     "wing_{09..11}\t40x20@1.5\tflap fast colour=red\n"
                                     "sign\t90x30\tlettering \"To the nest\"\n")
                               .path);

    EXPECT_EQ(table.name, "birds");
    EXPECT_EQ(table.folder, "asset/texture");
    ASSERT_EQ(table.orders.size(), 4U);
    const Order& last = table.orders[2];
    EXPECT_EQ(last.name, "wing_11");
    EXPECT_EQ(last.frame, 2);
    EXPECT_EQ(last.frames, 3);
    EXPECT_EQ(last.scale, 1.5);
    EXPECT_EQ(last.option("colour"), "red");
    EXPECT_EQ(table.orders[3].word(0), "To the nest");
    EXPECT_EQ(table.orders[3].scale, 2);
}

TEST(AtlasTable, saysWhichLineIsWrong)
{
    try
    {
        const AtlasTable table(TableFile("atlas asset/texture/birds\nwing 40x20 flap\n").path);
        FAIL() << "a line without tabs was accepted";
    }
    catch (const std::runtime_error& error)
    {
        EXPECT_THAT(error.what(), HasSubstr("atlas_table_test.tsv:2:"));
    }
}

TEST(AtlasTable, findsPicturesThatSlipIntoClips)
{
    const std::vector tables{
        AtlasTable(TableFile("atlas asset/texture/a\nFlag{01..02}\t9x9\tx\nFlagpole\t9x9\tx\n").path),
        AtlasTable(TableFile("atlas asset/other/b\nFlagship\t9x9\tx\n").path)};

    EXPECT_THAT(findIntruders(tables), testing::ElementsAre(HasSubstr("a/Flagpole")));
}

TEST(Recipe, keepsItsNameToItself)
{
    EXPECT_THROW(Recipe("step", step.paint), std::runtime_error);
    EXPECT_EQ(&Recipe::find("step"), &step);
}

TEST_F(AtlasWriterTest, keepsWhatOnlyMovesOnce)
{
    write("atlas nest/birds scale=1\nhop{1..3}\t20x10\tstep\n");

    std::ostringstream atlas;
    atlas << std::ifstream(folder / "nest/birds.xml").rdbuf();
    constexpr const char* place = R"( x="1" y="1" width="4" height="4" left=")";
    for (const char* const frame : {R"("hop1")", R"("hop2")", R"("hop3")"})
    {
        EXPECT_THAT(atlas.str(), HasSubstr(std::string(frame) + place));
    }
    EXPECT_THAT(atlas.str(), HasSubstr(R"(left="12" top="3")"));
}

TEST_F(AtlasWriterTest, leavesAloneWhatIsUpToDate)
{
    for (const bool isNew : {true, false})
    {
        EXPECT_EQ(write("atlas town/town\ninn\t8x4\thouse\n", "houses"), isNew);
        EXPECT_EQ(write("loose town\nbarn\t8x4\thouse\n", "barns"), isNew);
    }
}

TEST_F(AtlasWriterTest, bringsBackWhatWasDeleted)
{
    for (const char* const table : {"atlas town/town\ninn\t8x4\thouse\n", "loose town\ntown\t8x4\thouse\n"})
    {
        write(table);
        std::filesystem::remove(folder / "town/town.png");
        EXPECT_TRUE(write(table)) << table;
        EXPECT_TRUE(std::filesystem::exists(folder / "town/town.png")) << table;
    }
}

TEST_F(AtlasWriterTest, tapsFindNoShadow)
{
    write("loose town\ninn\t8x4@2\thouse\n");

    const cv::Mat1f plain = Canvas::read(folder / "town/inn.png").alpha();
    EXPECT_EQ(plain(2, 2), 1);
    EXPECT_EQ(plain(2, 6), 0);
    EXPECT_GT(Canvas::read(folder / "town/inn@2x.png").alpha()(4, 12), 0.4F);
}

TEST(Packing, neverLaysPicturesOverEachOther)
{
    FreeSpace space(256, 256);
    cv::RNG random(4);
    cv::Mat1b page = cv::Mat1b::zeros(256, 256);
    int placed = 0;
    for (int i = 0; i < 400; ++i)
    {
        const cv::Size size(random.uniform(1, 60), random.uniform(1, 40));
        if (const auto place = space.place(size))
        {
            const cv::Rect part(*place, size);
            ASSERT_EQ((part & cv::Rect(0, 0, 256, 256)), part);
            ASSERT_EQ(cv::countNonZero(page(part)), 0) << "picture " << i;
            page(part) = 1;
            ++placed;
        }
    }
    EXPECT_GT(cv::countNonZero(page), 256 * 256 * 8 / 10) << placed << " pictures waste too much of the page";
}

TEST(Packing, fillsGapsOnEarlierPages)
{
    const Arrangement arrangement = arrange({{60, 60}, {60, 60}, {60, 60}, {4, 100}}, 64, 128);

    std::vector<std::size_t> pages;
    std::ranges::transform(arrangement.places, std::back_inserter(pages), &Arrangement::Place::page);
    EXPECT_THAT(pages, testing::ElementsAre(0, 0, 1, 0));
    EXPECT_EQ(arrangement.area, 64 * 120 + 60 * 60);
}

TEST(Figures, fillsCourtsButNotTheOutside)
{
    Canvas ring(20, 20, 1);
    ring.paint(colours::white, shapes::circle({10, 10}, 8));
    ring.erase(ring.deeper(ring.measure(shapes::circle({10, 10}, 4)), 0));

    const Canvas filled = figures::withoutGaps(ring);

    EXPECT_EQ(filled.alpha()(10, 10), 1);
    EXPECT_EQ(filled.alpha()(0, 0), 0);
}
