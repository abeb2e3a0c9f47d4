#include "module/map/field/mission/BaseView.h"

#include "conf/PlugEventType.h"
#include "module/comp/Scale9Image.h"

namespace mission
{

BaseView::BaseView()
{
    layerType.clear(); // The wizard is on a layer.
    bgH = static_cast<float>(stageH) - 60;
}

void BaseView::buildStep(const std::string& title, bool hasWayBack)
{
    buildHead(title);
    if (hasWayBack)
    {
        backBtn = &buildButton(
            {.picture = "comp_button_back", .x = bg->x() + 12, .y = bg->y() + 12, .name = "button_back"});
    }
}

Button& BaseView::buildOnward(std::string_view textId, const std::string& name)
{
    constexpr float buttonWidth = 153;
    constexpr float buttonHeight = 69;
    return buildButton({.picture = "comp_button_blue_153_69",
                        .caption = L(textId),
                        .x = bg->x() + bg->width() - 24 - buttonWidth,
                        .y = bg->y() + bgH - footHeight / 2 - buttonHeight / 2 - 10,
                        .name = name});
}

void BaseView::onTriggered(Event& event)
{
    if (event.target == closeBtn)
    {
        playTapSound();
        sendEvent(PlugEventType::MAP_FIELD_MISSION_CANCEL);
    }
    else if (event.target == backBtn)
    {
        playTapSound();
        sendEvent(PlugEventType::MAP_FIELD_MISSION_BACK);
    }
}

} // namespace mission
