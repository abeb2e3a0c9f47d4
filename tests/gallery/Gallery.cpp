/*
 * Loads the pictures and texts, then shows the scenes one by one in a window or plays them into
 * PNG files. Every scene gets a new Room, and clear() takes it away again before the next one.
 */
#include "Gallery.h"

#include "conf/XmlConf.h"
#include "core/layer/LayerManager.h"
#include "engine/platform/MainLoop.h"

#include <algorithm>
#include <array>
#include <iostream>
#include <iterator>

Gallery::Gallery(engine::Application& application)
    : app(application), scenes(widgetScenes()), root(engine::make<Container>())
{
    for (std::vector<Scene>& more : std::array{boxScenes(), kitScenes()})
    {
        std::ranges::move(more, std::back_inserter(scenes));
    }
    app.stage().addChild(root);
    LayerManager::ins().init(*root);
    app.startRendering();
    load();
}

void Gallery::load()
{
    bool isLoaded = false;
    pictures.enqueue("asset/texture/");
    // The callback holds a reference to the local flag, so load() must not return before the ratio
    // is exactly 1. Turning the application keeps the loading going meanwhile.
    pictures.load(*this, [&isLoaded](double ratio) { isLoaded = ratio == 1; });
    while (!isLoaded)
    {
        app.turn();
    }
    // A plain pointer to a member: the gallery has to outlive every view that uses it.
    View::asset = &pictures;

    isLoaded = false;
    texts.setLang(XmlConf::URL_EN);
    texts.enqueue(XmlConf::FILE_NAMES);
    texts.loadQueue([&isLoaded](double ratio) { isLoaded = ratio == 1; });
    while (!isLoaded)
    {
        app.turn();
    }
}

void Gallery::open()
{
    app.onBackKey(*this, [this] { showNext(); });
    showNext();
    app.run();
}

void Gallery::showNext()
{
    clear();
    show(scenes[next]);
    next = (next + 1) % scenes.size();
}

void Gallery::save(const std::filesystem::path& folder, std::string_view prefix)
{
    constexpr double untilRest = 1.2;
    std::filesystem::create_directories(folder);
    // From here on play() moves the time by fixed steps, so that the pictures don't depend on how
    // fast the machine is.
    engine::MainLoop::ins().setSpeed(0);
    for (const Scene& scene : scenes)
    {
        if (scene.name.starts_with(prefix))
        {
            show(scene);
            play(untilRest);
            if (scene.touch)
            {
                scene.touch(app.stage(), *room);
                play(0.05);
            }
            const auto file = folder / (std::string(scene.name) + ".png");
            app.screenshot().writePng(file);
            std::cout << file.string() << '\n';
            // Lifts the finger a scene may have left down, far from any widget, so that it doesn't
            // reach into the next scene.
            app.stage().touch(1, TouchPhase::ended, {-100, -100});
            clear();
        }
    }
}

void Gallery::show(const Scene& scene)
{
    room = engine::make<Room>();
    Notifier::ins().sendEvent("layer_type_home", std::static_pointer_cast<View>(room));
    scene.build(*room);
}

void Gallery::clear()
{
    if (room)
    {
        room->dispose();
    }
    // Boxes are kept by their classes, everything else ends here.
    for (std::size_t layer = 0; layer < root->childCount(); ++layer)
    {
        // The cast to a reference throws if a child of the root is not a Container.
        dynamic_cast<Container&>(root->childAt(layer)).removeChildren();
    }
}

void Gallery::play(double seconds)
{
    constexpr int frame = 16;
    // Rounds up to whole frames: 1.2 seconds are 75 turns, 0.05 seconds are 4 turns or 64 ms.
    for (int passed = 0; passed < seconds * 1000; passed += frame)
    {
        engine::MainLoop::ins().skip(frame);
        app.turn();
    }
}
