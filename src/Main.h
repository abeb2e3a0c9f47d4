#pragma once

#include "Game.h"
#include "engine/platform/Application.h"

#include <memory>

/// The game on its application: starts it, and lets it rest while the application is in the background.
class Main : public engine::Tracked
{
public:
    explicit Main(engine::Application& application);
    ~Main();
    Main(const Main&) = delete;
    Main& operator=(const Main&) = delete;

private:
    void onRootCreated();
    void onActivate();
    void onDeactivate();
    void onBackKey();

    engine::Application& app;
    std::shared_ptr<Game> game;
    bool _isFirst = true; ///< Until the application has come to the front for the first time.
};
