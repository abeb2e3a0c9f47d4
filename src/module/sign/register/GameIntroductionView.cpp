/*
 * Shows the introduction text rising through a clipped strip of the stage. The button then sends
 * the event that opens the portrait and name screen, and this screen clears itself.
 */
#include "module/sign/register/GameIntroductionView.h"

#include "conf/PlugEventType.h"

void GameIntroductionView::initUI()
{
    View::initUI();
    buildGround("reg_bg2");
    auto& window = addChild<Container>();
    // The strip covers y 200 to 500. The text starts at 400 and stops at 200.
    window.setClip(Rect{0, 200, static_cast<float>(stageW), 300});
    TextField& story = buildText({.text = L("0119039"),
                                  .area = {88, 400, 400, 300},
                                  .size = 25,
                                  .color = engine::white,
                                  .parent = &window});
    engine::FrameClock::ins().tween(story, 10).moveToY(200);
    createBtn = &buildCreateButton(L("0119038"), -52);
}

void GameIntroductionView::onTriggered(Event& event)
{
    if (event.target == createBtn)
    {
        sendEvent(PlugEventType::REG_NEW_USER);
        disposeChildren(); // Only the next screen's way in is to be seen.
    }
}
