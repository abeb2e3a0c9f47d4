/*
 * Puts the field map on a stage and plays both the player's fingers and the server. Dragging and
 * tapping make FieldLogic ask for a window of cells around a new middle, and currentGridId names
 * that middle at once, while the picture changes only when answer() delivers the window. Many
 * tests use this gap to let something else happen in between. Armies come from TownLogic's list
 * and are announced by a separate event. The tests at the end check popups, route clipping, window
 * corners and trophy names on their own.
 */
#include "StageTest.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/logic/LocalLogic.h"
#include "module/actionClip/LoadingMCWaiting.h"
#include "module/map/field/Board.h"
#include "module/map/field/FieldLogic.h"
#include "module/map/field/Grid.h"
#include "module/map/field/MarchRoute.h"
#include "module/map/field/select/SelectNone.h"
#include "module/map/field/select/SelectNpc.h"
#include "module/map/town/TownLogic.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

// Cell ids are the column times 1000 plus the row, so this is column 500, row 500.
constexpr int home = 500500;

/// The cells whose popups open.
struct Selection : engine::Tracked
{
    void onSelect(const GridInfo& grid) { cells.push_back(grid.id); }

    std::vector<int> cells;
};

/// The land around a city at (500,500), and a server that answers when the test says so.
class FieldTest : public StageTest
{
protected:
    // The order matters: the logics must listen before the city's place is announced, and the
    // textures must exist and the place be known before the board is built. The last step answers
    // the board's first request, so each test starts with home in the middle.
    FieldTest()
    {
        for (const char* const name :
             {"field_grid_blank", "field_grid_blank_1", "field_grid_blank_4", "field_grid_player_1",
              "field_grid_light", "field_grid_arrow", "field_line_arrow", "field_run_01", "field_fight_01"})
        {
            atlas->addTexture(name, Texture::fromColor(130, 88));
        }
        TownLogic::ins().listen();
        FieldLogic::ins().listen();
        Message city = Message::reply(1003);
        city.body.set("cityinfo", Record::defaults("cityinfo").set("gridid", home));
        Notifier::ins().sendEvent(ServerEventType::CITY_INFO, city);
        Notifier::ins().addListener(PlugEventType::MAP_FIELD_OPEN_SELECT_VIEW, &selection,
                                    &Selection::onSelect);
        stage->addChild<Board>(atlas);
        answer();
    }

    /// Brings the window that was asked for last.
    static void answer() { answer(FieldLogic::center2LeftTop(FieldLogic::ins().currentGridId)); }

    // Takes the window's first cell, so that a test can also deliver a window that is no longer
    // wanted. All cells are plain land with data 4, except home, which has type 1.
    static void answer(int first)
    {
        std::vector<Record> grids;
        for (int column = 0; column < FieldLogic::X_COUNT; ++column)
        {
            for (int row = 0; row < FieldLogic::Y_COUNT; ++row)
            {
                const int id = first + column * 1000 + row;
                grids.push_back(
                    Record("gridinfo").set("id", id).set("type", id == home ? 1 : 0).set("data", 4));
            }
        }
        Message window = Message::reply(1006);
        window.body.set("gridinfos", std::move(grids));
        Notifier::ins().sendEvent(ServerEventType::WORLD_MAP, window);
    }

    /// Where a cell lies on the screen.
    Point placeOf(int id) const { return find("grid_" + std::to_string(id)).toGlobal({}); }

    // The whole way is covered in a single move, so the map must follow the distance and not the
    // number of moves.
    void drag(Point from, Point way)
    {
        touch(TouchPhase::began, from);
        touch(TouchPhase::moved, from + way);
        touch(TouchPhase::ended, from + way);
    }

    std::shared_ptr<engine::AssetManager> atlas = std::make_shared<engine::AssetManager>();
    Selection selection;
};

// Despite its field name, the arrival time is a duration: a start at 990 with 12 seconds arrives
// at 1002.
March march(const std::string& id, int state, int target, int start, int seconds, int kind = 6)
{
    return March(Record("simplearmy")
                     .set("waterid", id)
                     .set("type", kind)
                     .set("state", state)
                     .set("targetgrid", target)
                     .set("starttime", start)
                     .set("arrivetime", seconds));
}

// Replaces the whole list, so an army that is left out counts as gone.
void showMarches(std::vector<March> marches)
{
    TownLogic::ins().armyArr = std::move(marches);
    Notifier::ins().sendEvent(LogicEventType::FIELD_SIMPLE_ARMY);
}

} // namespace

TEST_F(FieldTest, theLandStaysUnderTheFinger)
{
    EXPECT_EQ(placeOf(home), Point(223, 354));
    // The map follows the finger by exactly (-200, -160), from (223, 354) to (23, 194), and
    // lifting the finger asks for the window around 502502.
    drag({300, 500}, {-200, -160});
    EXPECT_EQ(placeOf(home), Point(23, 194));
    EXPECT_EQ(FieldLogic::ins().currentGridId, 502502);
    touch(TouchPhase::began, {300, 500}); // The player goes on before the answer comes.
    touch(TouchPhase::moved, {330, 500});
    // The new window has another middle, yet the cells must not jump under the finger. The second
    // drag is 30 to the right, so home goes from 23 to 53, before and after the answer alike.
    answer();
    EXPECT_EQ(placeOf(home), Point(53, 194));
    touch(TouchPhase::moved, {340, 510});
    EXPECT_EQ(placeOf(home), Point(63, 204));
    touch(TouchPhase::ended, {340, 510});
    // A touch that has moved is a drag and must not open a popup where it ends.
    EXPECT_THAT(selection.cells, IsEmpty());
}

TEST_F(FieldTest, theLandIsAskedForWhileAnotherFingerIsDown)
{
    touch(TouchPhase::began, {300, 500});
    touch(TouchPhase::moved, {100, 340});
    touch(TouchPhase::began, {400, 500}, 2);
    // The finger that dragged is lifted while the second one still rests. The request must not
    // wait for that one.
    touch(TouchPhase::ended, {100, 340});
    EXPECT_EQ(FieldLogic::ins().currentGridId, 502502);
    touch(TouchPhase::ended, {400, 500}, 2);
}

TEST_F(FieldTest, theWayHomeIsFreeWhenAnArmyArrives)
{
    showMarches({march("1", 1, home, 0, 60)});
    FieldLogic::ins().reqFieldInfo(100100, true);
    answer();
    FieldLogic::ins().reqFieldInfo(home, true);
    // The army's arrival changes the land as well, but refreshing it must not take the place of
    // the way home, which is still unanswered.
    showMarches({});
    answer();
    EXPECT_EQ(placeOf(home), Point(223, 354));
}

TEST_F(FieldTest, theWorldHasAnEnd)
{
    FieldLogic::ins().reqFieldInfo(1500, true);
    answer();
    EXPECT_EQ(placeOf(1500), Point(223, 354));
    // Cell 1500 is in column 1, at the edge of the world. Dragging to the right would lead past
    // it, so the middle stays and the map slides back within the 0.3 seconds.
    drag({100, 500}, {400, 0});
    EXPECT_EQ(FieldLogic::ins().currentGridId, 1500);
    answer();
    pass(0.3);
    EXPECT_EQ(placeOf(1500), Point(223, 354));
    showMarches({march("1", 1, 2500, 0, 60)});
    tap(find("grid_2500"));
    answer();
    // The popup has moved the map, so the cell is not at its usual place. A refresh after the
    // army's arrival must not move it back.
    const Point below = placeOf(2500);
    showMarches({});
    answer();
    pass(0.3);
    EXPECT_EQ(placeOf(2500), below) << "an army has arrived, and the popup is still there";
}

TEST_F(FieldTest, aCityThatMovesTakesTheMapAlong)
{
    Message moved = Message::reply(ProtocolCode::UseMoveCityItem);
    moved.body.set("cityinfo", Record::defaults("cityinfo").set("gridid", 300200));
    Notifier::ins().sendEvent(ServerEventType::CITYMOVIE, moved);
    answer();
    EXPECT_EQ(placeOf(300200), Point(223, 354));
}

TEST_F(FieldTest, aTapOpensItsCellOnce)
{
    tap(find("grid_501500"));
    const int first = FieldLogic::center2LeftTop(501500);
    FieldLogic::ins().reqFieldInfo(502500, true, true); // A second tap, on another cell.
    // The window of the first tap arrives after the second tap. It is out of date and must not
    // open a popup.
    answer(first);
    EXPECT_THAT(selection.cells, IsEmpty());
    answer();
    // A further window for the same cell is a mere refresh, so the popup must not open twice.
    answer();
    EXPECT_THAT(selection.cells, ElementsAre(502500));
    // A cell with a popup lies 90 lower than a cell that is only centred, at 444 instead of 354.
    EXPECT_EQ(placeOf(502500), Point(223, 444)) << "below the popup";
}

TEST_F(FieldTest, aRefusalChangesNothing)
{
    FieldLogic& field = FieldLogic::ins();
    for (const auto& [event, code] : {std::pair(ServerEventType::WORLD_MAP, 1006),
                                      {ServerEventType::MAP_SEARCH, 1008},
                                      {ServerEventType::GET_GRIDS_BY_LEVEL, 1060},
                                      {ServerEventType::OPERATE_FAVORITE, 1009}})
    {
        // Set anew in each round, so that each refusal is tried on a list that it could empty.
        field.favorites = {{home, "Home"}};
        field.reqFieldInfo(home);
        Notifier::ins().sendEvent(event, Message::refuse(code, 1001001));
        // The window has 13 by 13 cells, and a refusal must leave all 169 of them.
        EXPECT_EQ(field.gridInfos.size(), 169U) << code;
        EXPECT_EQ(field.currentGridId, home) << code;
        EXPECT_EQ(field.favorites.size(), 1U) << code;
    }
}

TEST_F(FieldTest, whatNobodyKnowsIsMeadow)
{
    const auto grid = engine::make<Grid>(atlas);
    // Fills the same cell again and again and returns the picture at its bottom, so a picture left
    // from the call before would be noticed.
    const auto picture = [&grid](int type, int data)
    {
        grid->setData(GridInfo(Record("gridinfo").set("id", 1).set("type", type).set("data", data)));
        return dynamic_cast<Image&>(grid->childAt(0)).texture();
    };
    EXPECT_EQ(picture(GridInfo::wildLand, 4), atlas->texture("field_grid_blank_4"));
    // Land with unknown data, a type without data and an unknown type all fall back to the same
    // meadow instead of a missing texture.
    for (const auto& [type, data] : {std::pair(0, 99), {2, 0}, {7, 4}})
    {
        EXPECT_EQ(picture(type, data), atlas->texture("field_grid_blank_1")) << type;
    }
}

TEST_F(FieldTest, armiesFightAtTheirTargetUntilTheyTurn)
{
    LocalLogic::ins().serverTime = 1000;
    // Army A arrives at 990 + 12 = 1002, two seconds from now, and B only at 1990. The guards are
    // of kind 4 and get no clip, so three marches show two runners.
    showMarches({march("A", 1, 503500, 990, 12), march("B", 1, 500502, 990, 1000),
                 march("guards", 1, 500503, 990, 1000, 4)});
    // Counts the visible objects of this name in the whole tree, since a search by name could not
    // tell one clip from two.
    const auto seen = [this](std::string_view name)
    {
        int count = 0;
        const std::function<void(Container&)> visit = [&](Container& container)
        {
            for (std::size_t index = 0; index < container.childCount(); ++index)
            {
                DisplayObject& child = container.childAt(index);
                count += child.name() == name && child.isVisible() ? 1 : 0;
                if (auto* const inner = dynamic_cast<Container*>(&child))
                {
                    visit(*inner);
                }
            }
        };
        visit(*stage);
        return count;
    };
    EXPECT_EQ(seen("clip_run"), 2);
    pass(2.5);
    EXPECT_EQ(seen("clip_run"), 1);
    EXPECT_EQ(seen("clip_fight"), 1);
    // The same armies in another order: the fight belongs to A by its id, not by its place in the
    // list.
    showMarches({march("B", 1, 500502, 990, 1000), march("A", 1, 503500, 990, 12)});
    EXPECT_EQ(seen("clip_fight"), 1);
    // The clip is 130 by 88, so (65, 44) is its centre, and it must lie on the centre of A's
    // target cell.
    const Point place = find("clip_fight").toGlobal({65, 44});
    EXPECT_EQ(place, placeOf(503500) + Point(65, 44));
    // Another state with a new start means that A is on the move again, so its fight ends and it
    // runs. B is no longer listed and loses its clip.
    showMarches({march("A", 5, 503500, 1002, 12)});
    EXPECT_EQ(seen("clip_fight"), 0);
    EXPECT_EQ(seen("clip_run"), 1);
}

class SelectViewTest : public StageTest
{
};

TEST_F(SelectViewTest, onlyATouchBesideItClosesIt)
{
    const auto popup = engine::make<SelectNone>(std::make_shared<engine::AssetManager>(), GridInfo());
    stage->addChildAt(popup, 0); // Below all layers.
    popup->show();
    pass(1);
    // While the waiting sign is up, touches must not reach the popup's surroundings, so it stays
    // open. Once the sign is closed, a tap beside the popup makes it leave.
    LoadingMCWaiting::ins().init();
    tap(find("button_bookmark"));
    EXPECT_FALSE(popup->isLeaving()) << "an answer is still awaited";
    LoadingMCWaiting::ins().closeView();
    tap(Point{300, 900});
    EXPECT_TRUE(popup->isLeaving());
}

TEST(MarchRoute, crossesTheWindowOrNot)
{
    struct Case
    {
        const char* name;
        Point start;
        Point end;
        double length; ///< Inside the window; -1: none.
    };
    constexpr Rect window{0, 0, 100, 100};
    for (const Case& each :
         {Case{"inside", {10, 50}, {90, 50}, 80}, Case{"leaves", {50, 50}, {50, 900}, 50},
          Case{"neither end", {-500, 50}, {500, 50}, 100}, Case{"beside", {-500, 200}, {500, 200}, -1},
          Case{"ends before it", {-500, 50}, {-10, 50}, -1}, Case{"stays", {50, 50}, {50, 50}, 0}})
    {
        // No stretch and a stretch of length 0 are different results: a march beside the window
        // gives -1, one that stands still inside it gives 0. A route from -500 to 500 is cut to
        // the 100 that lie in the window.
        const auto stretch = stretchInside(each.start, each.end, window);
        EXPECT_NEAR(stretch ? stretch->to - stretch->from : -1, each.length, 0.01) << each.name;
    }
}

TEST(FieldLogic, windowsStayInTheWorld)
{
    // A window starts 6 cells before its middle in both directions, so 500500 gives 494494.
    // Columns and rows run from 1 to 999, and the window is pushed back inside: column 5 would
    // start at -1 and starts at 1, and column 995 would start at 989 but starts at 987, so that
    // its 13 columns end at 999.
    for (const auto& [middle, first] :
         {std::pair(500500, 494494), {5500, 1494}, {995003, 987001}, {3003, 1001}, {999999, 987987}})
    {
        EXPECT_EQ(FieldLogic::center2LeftTop(middle), first) << middle;
    }
}

TEST(SelectNpc, namesTheTrophies)
{
    // The first number is a sum of bits, one for each kind of trophy, and the names are joined
    // with commas. Bits that have no name add nothing, so 16 + 32 gives an empty text without a
    // stray comma.
    EXPECT_EQ(SelectNpc::getPrize(1 + 4 + 64, 2), "Coin(70~160), Gem Forging Material (Legendary)");
    EXPECT_EQ(SelectNpc::getPrize(2, 12), "Resource");
    EXPECT_EQ(SelectNpc::getPrize(16 + 32, 3), "");
}
