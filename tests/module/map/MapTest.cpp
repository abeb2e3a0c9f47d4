#include "RealTexts.h"
#include "StageTest.h"
#include "module/cdQueue/CDQueueView.h"
#include "module/map/common/MapEntry.h"
#include "module/map/town/TownLogic.h"
#include "utils/ResManager.h"

#include <array>
#include <vector>

namespace
{

class MapTest : public StageTest
{
};

CityTask task(const std::string& id, int seconds)
{
    return CityTask(Record("queueitem").set("id", id).set("buildingid", 15).set("needtime", seconds));
}

} // namespace

TEST_F(MapTest, aTapIsNoDrag)
{
    struct Case
    {
        std::vector<Point> way; ///< From where the finger comes down.
        bool isTap;
    };
    const auto entry = engine::make<MapEntry>(Texture::fromColor(100, 100), "");
    stage->addChild(entry);
    entry->addEventListener(UiEvent::triggered, &listener, &Listener::hear);
    const Point start{50, 50};
    for (const auto& [way, isTap] :
         {Case{{}, true}, Case{{{6, 0}, {6, 6}}, true}, Case{{{-11, 0}}, false}, Case{{{0, -11}}, false},
          Case{{{4, 0}, {8, 0}, {12, 0}}, false}, // Slowly.
          Case{{{30, 0}, {0, 0}}, false}})        // There and back.
    {
        touch(TouchPhase::began, start);
        Point place = start;
        for (const Point& step : way)
        {
            place = start + step;
            touch(TouchPhase::moved, place);
        }
        touch(TouchPhase::ended, place);
        EXPECT_EQ(listener.take(), isTap ? "triggered " : "") << way.size() << " moves to " << place.x;
    }
}

TEST_F(MapTest, onlyTheBuildingItselfTakesATap)
{
    struct Case
    {
        const char* name;
        engine::AlphaColor pixel;
        bool isHit;
    };
    constexpr std::array cases{Case{"black wall", 0xFF000000, true}, Case{"thin veil", 0x05FFF4D3, true},
                               Case{"nothing", 0, false}};
    engine::Bitmap mask(cases.size(), 1);
    for (std::size_t x = 0; x < cases.size(); ++x)
    {
        mask.setPixel(static_cast<int>(x), 0, cases[x].pixel);
    }
    engine::setAppFolder(engine::dataFolder());
    std::filesystem::create_directories(engine::appFolder() / "asset/load");
    ASSERT_TRUE(mask.writePng(engine::appFolder() / "asset/load/mask.png"));
    ResManager pictures;
    pictures.enqueue(std::array{"mask"});
    pictures.loadQueue([](double) {});

    const auto entry = engine::make<MapEntry>(Texture::fromColor(cases.size(), 1), "mask");
    stage->addChild(entry);
    entry->addEventListener(UiEvent::triggered, &listener, &Listener::hear);
    for (std::size_t x = 0; x < cases.size(); ++x)
    {
        tap({static_cast<float>(x) + 0.5F, 0.5F});
        EXPECT_EQ(listener.take(), cases[x].isHit ? "triggered " : "") << cases[x].name;
    }
    entry->addShield({2, 0, 1, 1});
    tap({2.5F, 0.5F});
    EXPECT_EQ(listener.take(), "triggered ") << "a shield over nothing";
}

TEST_F(MapTest, theQueueDropsTheTaskThatIsOver)
{
    std::vector<CityTask>& tasks = TownLogic::ins().buildingTask;
    tasks = {task("IT1", 30), task("IT2", 3)};
    const auto queue = engine::make<CDQueueView>();
    stage->addChild(queue);
    pass(2);
    EXPECT_EQ(tasks.size(), 2U);
    pass(2);
    ASSERT_EQ(tasks.size(), 1U);
    EXPECT_EQ(tasks.front().id, "IT1");
}

TEST_F(MapTest, noCountdownBeginsBelowZero)
{
    EXPECT_EQ(task("IT1", -286).needtime, 0);
}

TEST_F(MapTest, aTimeUsesTheUnitsThatItExceeds)
{
    loadRealTexts(PROJECT_FOLDER);
    EXPECT_EQ(timeformate(60), "60s");
    EXPECT_EQ(timeformate(3600), "60m 0s");
    EXPECT_EQ(timeformate(3700), "1h 1m 40s");
}
