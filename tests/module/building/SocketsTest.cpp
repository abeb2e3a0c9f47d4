/*
 * Opens the drilling view on a piece with nothing but default fields and checks that a tap on
 * socket_1 brings up no button_ok.
 */
#include "StageTest.h"
#include "module/building/blackSmith/DrillAndInlayView.h"
#include "module/equipment/EquipmentLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/protocol/Record.h"

TEST_F(StageTest, aSocketThatAPieceDoesNotHaveIsNoButton)
{
    const Record piece = Record::defaults("Weapon");
    EquipmentLogic::ins().equipmentArr = {std::make_shared<const Weapon>(piece)};
    PlayerInfoLogic::ins().playerInfo.point = 2000;
    stage->addChild<DrillAndInlayView>();
    tap(find("socket_1"));
    EXPECT_FALSE(stage->findByName("button_ok"));
}
