/*
 * Joins the test server of LinkFixture with a stage, so that a test can open a screen, touch it
 * and answer its requests. SetUp has to run before a screen is made, because it registers pictures
 * and sends the login reply.
 */
#pragma once

#include "StageTest.h"
#include "net/LinkFixture.h"

#include <tuple>

/// Screens with the test as their server, and a finger.
class ScreenFixture : public LinkFixture, protected TestStage
{
protected:
    void SetUp() override
    {
        LinkFixture::SetUp();
        // The first entry is spelled as a tuple to fix the type of the list; the others are plain
        // braces and take it over.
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

    /// Shows a screen and lets it arrive at its place.
    template<class T, class... Arguments>
    T& open(Arguments&&... arguments)
    {
        // The caller gets a reference and no ownership, so it is good only as long as the screen
        // exists.
        const auto view = engine::make<T>(std::forward<Arguments>(arguments)...);
        view->show();
        engine::FrameClock::ins().advance(1);
        return *view;
    }
};
