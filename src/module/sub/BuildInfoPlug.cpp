#include "module/sub/BuildInfoPlug.h"

#include "conf/PlugEventType.h"
#include "module/msgBox/MsgBox.h"
#include "module/sub/BuildInfoView.h"

void BuildInfoPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_BUILDING_INFO, this, &BuildInfoPlug::onOpen);
}

void BuildInfoPlug::onOpen(const LotChoice& choice)
{
    if (choice.ArrD.empty())
    {
        MsgBox::ins().showMsg("No building can be built");
        return;
    }
    engine::make<BuildInfoView>(choice)->show();
}
