#include "module/alliance/allianceControl/MsgRename.h"

#include "module/alliance/AllianceLogic.h"
#include "module/comp/TextInput.h"
#include "module/msgBox/MsgBox.h"
#include "net/requests/MessageSender.h"

MsgRename::MsgRename()
{
    opening = {.alpha = 0.3F};
    closing = {};
}

void MsgRename::build()
{
    constexpr float margin = 70;
    constexpr float entryY = 130;
    constexpr float entryWidth = 320;
    constexpr float entryX = (panelWidth - entryWidth) / 2;
    buildBox(304, 330);
    buildText({.text = L("0132009"), .area = {40, 40, panelWidth - 80, 80}, .size = 22, .parent = box});
    buildImage({.picture = "comp_input_bg_320_44", .x = entryX, .y = entryY, .parent = box});
    input = &buildInput(
        {.size = 22, .color = parchment::text, .maxChars = 20},
        {.area = {entryX + 10, entryY, entryWidth - 20, 44}, .name = "input_next_host", .parent = box});
    okBtn = &buildBoxButton("button_ok", 225, 20);
    okBtn->setX(margin);
    okBtn->setCaption(L("0132006"));
    cancelBtn = &buildBoxButton("button_cancel", 225, 20);
    cancelBtn->setX(panelWidth - cancelBtn->width() - margin);
    cancelBtn->setCaption(L("0132008"));
}

void MsgRename::showMsg()
{
    if (!box)
    {
        build();
    }
    input->setText("");
    show();
}

void MsgRename::onTriggered(Event& event)
{
    playTapSound();
    if (event.target == okBtn)
    {
        handOver();
    }
    else
    {
        close();
    }
}

void MsgRename::handOver()
{
    constexpr int byName = 0;
    if (input->text().empty())
    {
        MsgBox::ins().showMsg(L("0100014"));
        return;
    }
    MessageSender::ins().ChgAllianceMaster(AllianceLogic::ownId(), byName, input->text());
    close();
}
