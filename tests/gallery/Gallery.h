#pragma once

#include "Room.h"
#include "engine/platform/Application.h"
#include "utils/XmlManager.h"

#include <filesystem>

/// Shows the game's widgets, one scene after another.
class Gallery : public engine::Tracked
{
public:
    explicit Gallery(engine::Application& application);

    /// In the window; the back key leads on.
    void open();

    /// Saves a picture of every scene whose name begins so.
    void save(const std::filesystem::path& folder, std::string_view prefix);

private:
    void load();
    void show(const Scene& scene);
    void clear();
    void showNext();
    void play(double seconds);

    engine::Application& app;
    std::vector<Scene> scenes;
    std::size_t next = 0;
    std::shared_ptr<Container> root;
    std::shared_ptr<Room> room;
    engine::AssetManager pictures;
    XmlManager texts;
};
