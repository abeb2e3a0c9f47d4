/*
 * Draws the dialog for a new name of the current city and checks the input before it is sent. The
 * button handler calls rename, which either asks for another name or hands this one to
 * PlayerInfoLogic. The view does not close itself: it sends CLOSE_SUB_PLAYER_RENAME, and
 * PlayerRenamePlug disposes it.
 */
#include "module/player/PlayerRename.h"

#include "conf/PlugEventType.h"
#include "core/layer/LayerType.h"
#include "module/comp/Panels.h"
#include "module/comp/TextInput.h"
#include "module/msgBox/MsgBox.h"
#include "module/player/PlayerInfoLogic.h"
#include "utils/TextUtil.h"

#include <string_view>

namespace
{

constexpr Rect panel{20, 270, 528, 240};
constexpr std::size_t longestName = 12;

} // namespace

PlayerRename::PlayerRename()
{
    // Set in the constructor because the plug calls show right after making the view.
    layerType = LayerType::POPUP;
}

void PlayerRename::initUI()
{
    View::initUI();
    const auto frame = makeDialogPanel(panel.width, panel.height);
    frame->setPosition(panel.x, panel.y);
    addChild(frame);

    closeBtn = &buildButton({.picture = "comp_button_close"});
    // Placed after building, because the button's own size is needed. Its centre lies 5 inside the
    // panel's corner, at x 543 and y 275.
    closeBtn->setPosition(panel.x + panel.width - 5 - closeBtn->width() / 2,
                          panel.y + 5 - closeBtn->height() / 2);
    closeBtn->setName("button_close");

    buildText({.text = L("0115016"),
               .area = {panel.x + 30, panel.y + 45, 440, 32},
               .size = 22,
               .align = TextAlign::left});
    const Image& ground = buildImage("comp_input_bg_320_44", panel.x + 30, panel.y + 95);
    input = &buildInput(
        {.size = 28, .color = parchment::text, .maxChars = 14, .hAlign = engine::HorizontalAlign::left},
        {.area = {ground.x() + 10, ground.y(), ground.width() - 20, ground.height()}, .name = "input_city"});
    okBtn = &buildButton({.picture = "comp_button_blue_153_69",
                          .caption = L("0115017"),
                          .x = ground.x() + ground.width() + 5,
                          .y = ground.y() - 12,
                          .size = 25,
                          .name = "button_ok"});
}

void PlayerRename::onTriggered(Event& event)
{
    if (event.target == okBtn)
    {
        playTapSound();
        rename();
    }
    else if (event.target == closeBtn)
    {
        playTapSound();
        sendEvent(PlugEventType::CLOSE_SUB_PLAYER_RENAME);
    }
}

void PlayerRename::rename()
{
    const std::string name = input->text();
    // The field takes up to 14 characters, but the limit here is 12 and counts the units of
    // lengthInUnits. A name above it clears the field and leaves the dialog open.
    if (lengthInUnits(name) > longestName)
    {
        MsgBox::ins().showMsg(L("0115018"));
        input->setText("");
        return;
    }
    PlayerInfoLogic::ins().reqPlayerRename(PlayerInfoLogic::ins().playerInfo.currentCityID,
                                           capitalized(name));
    sendEvent(PlugEventType::CLOSE_SUB_PLAYER_RENAME);
}
