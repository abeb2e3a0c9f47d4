#include "module/sub/InformationBoxPlug.h"

#include "conf/PlugEventType.h"
#include "module/map/common/MapView.h"
#include "module/sub/InformationBox.h"

void InformationBoxPlug::listen()
{
    addListener(PlugEventType::OPEN_SUB_INFOMATION_BOX_1, this, &InformationBoxPlug::onOpen);
    addListener(PlugEventType::OPEN_SUB_INFOMATION_BOX_3, this, &InformationBoxPlug::onOpen);
}

void InformationBoxPlug::onOpen(const LotChoice& choice)
{
    engine::make<InformationBoxView>(choice)->show();
}
