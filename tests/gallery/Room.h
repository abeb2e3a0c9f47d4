#pragma once

#include "core/view/View.h"

#include <functional>
#include <string_view>
#include <vector>

/// The wall on which a scene hangs its widgets: a view that lends its builders.
class Room : public View
{
public:
    using View::buildButton;
    using View::buildDragButton;
    using View::buildImage;
    using View::buildInput;
    using View::buildSelectButton;
    using View::buildTabBar;
    using View::buildText;

    /// A small caption above a group of widgets.
    void label(const std::string& text, float x, float y);

protected:
    void initUI() override;
};

/// One picture of the gallery.
struct Scene
{
    std::string_view name;
    std::function<void(Room&)> build;

    /// What a finger does afterwards, once everything has come to rest.
    std::function<void(engine::Stage&, Room&)> touch = {};
};

std::vector<Scene> widgetScenes();
std::vector<Scene> boxScenes();
std::vector<Scene> kitScenes();

/// Puts a finger down on the middle of the widget with that name and leaves it there.
void press(engine::Stage& stage, std::string_view name);
