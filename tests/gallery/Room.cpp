/*
 * Gives each scene a background as large as the stage, captions above its widgets, and a finger
 * that presses a widget by name.
 */
#include "Room.h"

#include "engine/display/Stage.h"

void Room::initUI()
{
    View::initUI();
    buildImage("sub_bg", 0, 0, static_cast<float>(stageW), static_cast<float>(stageH)).setTouchable(true);
}

void Room::label(const std::string& text, float x, float y)
{
    buildText({.text = text, .area = {x, y, 1, 1}, .size = 16, .color = wood::label});
}

void press(engine::Stage& stage, std::string_view name)
{
    // An unknown name is passed over in silence.
    if (const DisplayObject* const widget = stage.findByName(name))
    {
        const Rect area = widget->bounds(&stage);
        stage.touch(1, TouchPhase::began, {area.x + area.width / 2, area.y + area.height / 2});
    }
}
