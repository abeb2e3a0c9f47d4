#include "StageTest.h"
#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "module/fight/FightCourse.h"
#include "module/fight/FightLogic.h"
#include "module/fight/FightView.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"

#include <gmock/gmock.h>

#include <limits>

using testing::ElementsAre;
using testing::Field;

namespace
{

constexpr int attackerActs = 2;

WarStep step(int actor, int target, int before, int harm, int dead, int flag = attackerActs)
{
    WarStep step;
    step.iASoldierID = actor;
    step.iDSoldierID = target;
    step.iDSoliderNum = before;
    step.iHarmValue = harm;
    step.iDeadNum = dead;
    step.flag = flag;
    return step;
}

std::vector<int> idsOf(const std::vector<FightCourse::Unit>& units)
{
    std::vector<int> ids;
    std::ranges::transform(units, std::back_inserter(ids), &FightCourse::Unit::id);
    return ids;
}

} // namespace

TEST(FightCourse, everybodyStandsWhereTheRecordSaysSo)
{
    FightVO battle{.type = FightVO::city,
                   .aSoldierInit = {5, 0, 0, 0, 7},
                   .dSoldierInit = {0, 2, 3},
                   .fort = {4, 0, 0, 0, 1, -8}};
    const FightCourse siege(battle);
    EXPECT_THAT(idsOf(siege.side(true).troops), ElementsAre(97, 101));
    EXPECT_THAT(idsOf(siege.side(false).troops), ElementsAre(98, 99));
    EXPECT_THAT(idsOf(siege.side(false).forts), ElementsAre(65, 69));
    EXPECT_EQ(siege.side(false).start, 10);

    battle.type = FightVO::tower;
    EXPECT_THAT(idsOf(FightCourse(battle).side(false).troops), ElementsAre(102, 103)) << "savages";
}

TEST(FightCourse, stepsTakeFromTheSideThatIsHit)
{
    struct Case
    {
        const char* name;
        WarStep step;
        bool isInvaders;
        int target;
        int invaders; ///< Left.
        int defenders;
    };
    for (const Case& c : {Case{"the attacker strikes", step(101, 130, 10, 50, 3), true, 102, 20, 7},
                          Case{"with flag 3, too", step(101, 102, 10, 50, 3, 3), true, 102, 20, 7},
                          Case{"the defender strikes", step(130, 101, 20, 50, 4, 0), false, 101, 16, 10},
                          Case{"flag 4 is the defender's", step(130, 101, 20, 50, 4, 4), false, 101, 16, 10},
                          Case{"somebody unseen is hit", step(101, 77, 99, 50, 5), true, 77, 20, 5},
                          Case{"more than there are", step(101, 102, 10, 50, 500), true, 102, 20, 0},
                          Case{"the dead don't rise", step(101, 102, 10, 50, -5), true, 102, 20, 10}})
    {
        SCOPED_TRACE(c.name);
        FightCourse course({.aSoldierInit = {0, 0, 0, 0, 20},
                            .dSoldierInit = {0, 10},
                            .steps = {step(101, -1, 0, 0, 0), c.step}});
        const auto blow = course.next();
        ASSERT_TRUE(blow);
        EXPECT_EQ(blow->isInvaders, c.isInvaders);
        EXPECT_EQ(blow->target, c.target);
        course.bury(*blow);
        EXPECT_EQ(course.side(true).left, c.invaders);
        EXPECT_EQ(course.side(false).left, c.defenders);
        EXPECT_FALSE(course.next());
    }
    EXPECT_EQ(FightCourse({}).side(true).strength(), 0);
}

TEST(FightCourse, endsWhenASideHasNobodyLeft)
{
    constexpr int least = std::numeric_limits<int>::min();
    FightCourse course(
        {.type = FightVO::city,
         .aSoldierInit = {0, 0, 0, 0, 20},
         .dSoldierInit = {10},
         .fort = {1},
         .steps = {step(101, 97, 10, 50, 10), step(101, 65, least, 50, 1), step(101, 97, 10, 50, 10)}});
    course.bury(course.next().value());
    const auto last = course.next();
    ASSERT_TRUE(last) << "a trap still stands";
    EXPECT_LT(last->lastCount, 0);
    course.bury(*last);
    EXPECT_FALSE(course.next());
}

TEST(FightLogic, tellsHowABattleEndedForMe)
{
    constexpr int me = 7;
    PlayerInfoLogic::ins().playerInfo.id = me;
    struct Case
    {
        const char* name;
        FightVO battle;
        bool isInvader;
        FightLogic::MyResult result;
    };
    for (const Case& c :
         {Case{"won", {.type = FightVO::force, .aId = me}, true, FightLogic::won},
          Case{"lost", {.type = FightVO::tower, .aId = me, .result = 1}, true, FightLogic::lost},
          Case{"draw", {.type = FightVO::city, .aId = me, .result = 2}, true, FightLogic::draw},
          Case{"my city fell", {.type = FightVO::city, .aId = 9, .dId = me}, false, FightLogic::lost},
          Case{"my city stands",
               {.type = FightVO::city, .aId = 9, .dId = me, .result = 1},
               false,
               FightLogic::won},
          Case{"unknown", {.type = FightVO::camp, .aId = me, .result = 9}, true, FightLogic::won}})
    {
        SCOPED_TRACE(c.name);
        EXPECT_EQ(FightLogic::ins().invaderIsMe(c.battle), c.isInvader);
        EXPECT_EQ(FightLogic::ins().getMyResult(c.battle), c.result);
    }
    EXPECT_EQ(FightLogic::ins().getOtherPlayerId({.type = FightVO::city, .aId = me, .dId = 9}), 9);
    EXPECT_EQ(FightLogic::ins().getOtherPlayerId({.type = FightVO::city, .aId = 9, .dId = me}), 9);
    EXPECT_THROW(FightLogic::ins().getOtherPlayerId({}), std::invalid_argument);
}

namespace
{

class FightViewTest : public StageTest
{
protected:
    FightViewTest()
    {
        addPicture("comp_button_blue_167_69_up", 167, 69);
        battlefield->addTexture("skip_up", Texture::fromColor(110, 60));
    }

    void open(const FightVO& battle) { engine::make<FightView>(battle, battlefield)->show(); }

    std::shared_ptr<engine::AssetManager> battlefield = std::make_shared<engine::AssetManager>();

    bool isShown(std::string_view text) const
    {
        return hasInside<TextField>(*stage, [text](const TextField& field) { return field.text() == text; });
    }

    bool isShown(const TexturePtr& picture) const
    {
        return hasInside<Image>(*stage, [&](const Image& image) { return image.texture() == picture; });
    }

private:
    template<class T, class Condition>
    static bool hasInside(const Container& place, const Condition& isIt)
    {
        for (std::size_t index = 0; index < place.childCount(); ++index)
        {
            const auto* const object = dynamic_cast<const T*>(&place.childAt(index));
            const auto* const inner = dynamic_cast<const Container*>(&place.childAt(index));
            if ((object && isIt(*object)) || (inner && hasInside<T>(*inner, isIt)))
            {
                return true;
            }
        }
        return false;
    }
};

} // namespace

TEST_F(FightViewTest, playsAStepEveryTwoSeconds)
{
    open({.aSoldierInit = {0, 0, 0, 0, 20},
          .dSoldierInit = {9, 10},
          .steps = {step(101, -1, 0, 0, 0), step(101, 130, 10, 50, 4), step(130, 101, 20, 0, 0, 0)},
          .skipEnable = 0});
    EXPECT_EQ(stage->findByName("skipBtn"), nullptr);
    pass(1.5 + 0.9);
    EXPECT_TRUE(isShown("19/19"));
    pass(0.2);
    EXPECT_TRUE(isShown("15/19"));
    EXPECT_TRUE(isShown("-50"));
    pass(2.7);
    EXPECT_EQ(stage->findByName("closeBtn"), nullptr);
    pass(1);
    tap(find("closeBtn"));
    EXPECT_EQ(stage->findByName("closeBtn"), nullptr);
}

TEST_F(FightViewTest, canBeSkippedFromItsOpeningOn)
{
    open({.steps = {step(101, 102, 1, 1, 1)}, .skipEnable = 1});
    pass(0.3);
    tap(Point{50, 30});
    tap(Point{50, 30});
    find("closeBtn").setName("first");
    EXPECT_EQ(stage->findByName("closeBtn"), nullptr) << "a second result";
    find("first").setName("closeBtn");
    pass(5);
    tap(find("closeBtn"));
    EXPECT_EQ(stage->findByName("skipBtn"), nullptr);
}

TEST_F(FightViewTest, everyLordHasAPortrait)
{
    const TexturePtr first = Texture::fromColor(90, 90);
    const TexturePtr last = Texture::fromColor(90, 90);
    battlefield->addTexture("player_male_1", first);
    battlefield->addTexture("player_female_5", last);
    PlayerInfoLogic::ins().playerInfo.headid = 7;
    PlayerInfoLogic::ins().playerInfo.sex = 1;
    open({.type = FightVO::city});
    EXPECT_TRUE(isShown(last));

    Message other = Message::reply(1965);
    other.body.set("headId", -3);
    Notifier::ins().sendEvent(LogicEventType::PLAYER_SEX_AND_HEAD, other);
    EXPECT_TRUE(isShown(first));
}

TEST_F(FightViewTest, theResultGradesAndPays)
{
    struct Case
    {
        const char* grade;
        int before;
        int dead;
    };
    for (const Case& c : {Case{"sss", 1000, 0}, Case{"ss", 1000, 25}, Case{"c", 10, 3}, Case{"e", 1000, 700},
                          Case{"e", 0, 0}})
    {
        SCOPED_TRACE(c.grade + std::to_string(c.before));
        const TexturePtr grade = Texture::fromColor(120, 70);
        battlefield->addTexture("result_level_" + std::string(c.grade), grade);
        open({.aSoldierInit = {c.before},
              .aSoldierDead = {c.dead},
              .award = {PrizeVO(15, GameDefine::AwardType_Resource, 1234, ""),
                        PrizeVO(110, GameDefine::AwardType_Equipment, 77, "")}});
        pass(3);
        EXPECT_TRUE(isShown(grade));
        EXPECT_TRUE(isShown("1,234"));
        EXPECT_FALSE(isShown("77")) << "equipment comes one by one";
        tap(find("closeBtn"));
    }
    open({.result = FightVO::defenderWon, .award = {PrizeVO(15, GameDefine::AwardType_Resource, 1234, "")}});
    pass(3);
    EXPECT_FALSE(isShown("1,234")) << "not for whoever lost";
}
