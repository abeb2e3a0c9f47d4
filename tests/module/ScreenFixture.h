#pragma once

#include "StageTest.h"
#include "net/LinkFixture.h"

#include <string>
#include <tuple>

/// Screens with the test as their server, and a finger.
class ScreenFixture : public LinkFixture
{
protected:
    void SetUp() override
    {
        LinkFixture::SetUp();
        View::asset = &pictures;
        LayerManager::ins().init(*stage);
        for (const auto& [name, width, height] : {std::tuple("comp_button_blue_153_69_up", 153, 69),
                                                  {"comp_button_blue_167_69_up", 167, 69},
                                                  {"comp_button_blue_247_69_up", 247, 69},
                                                  {"comp_button_close_up", 60, 60},
                                                  {"comp_input_up_44_44", 44, 44},
                                                  {"comp_valuebar_bar", 300, 14},
                                                  {"comp_valuebar_plus_up", 42, 42},
                                                  {"comp_valuebar_minus_up", 42, 42},
                                                  {"comp_valuebar_pointer_up", 42, 42}})
        {
            addPicture(name, width, height);
        }
        server.send(Message::reply(ProtocolCode::UserLogin)); // Nobody may ask for anything before.
    }

    void TearDown() override
    {
        stage->disposeChildren();
        View::asset = nullptr;
    }

    void addPicture(const std::string& name, int width, int height)
    {
        pictures.addTexture(name, Texture::fromColor(static_cast<float>(width), static_cast<float>(height)));
    }

    /// Shows a screen and lets it arrive at its place.
    template<class T, class... Arguments>
    T& open(Arguments&&... arguments)
    {
        const auto view = engine::make<T>(std::forward<Arguments>(arguments)...);
        view->show();
        engine::FrameClock::ins().advance(1);
        return *view;
    }

    void tap(const std::string& name)
    {
        const DisplayObject& widget = *stage->findByName(name);
        const Rect area = widget.bounds(stage.get());
        const Point middle{area.x + area.width / 2, area.y + area.height / 2};
        stage->touch(1, TouchPhase::began, middle);
        stage->touch(1, TouchPhase::ended, middle);
    }

    std::string textOf(const std::string& name) const
    {
        return dynamic_cast<TextField&>(*stage->findByName(name)).text();
    }

    engine::AssetManager pictures;
    std::shared_ptr<engine::Stage> stage = engine::make<engine::Stage>(576.0F, 960.0F);
};
