#pragma once

#include "engine/Lifetime.h"
#include "engine/display/Stage.h"
#include "engine/texture/Bitmap.h"

#include <filesystem>
#include <functional>
#include <memory>
#include <string>

struct SDL_Keysym;

namespace engine
{

struct ApplicationSettings
{
    std::string title;
    float stageWidth = 576;
    float stageHeight = 960;
    int windowWidth = 0; ///< Pixels; 0: the size of the stage.
    int windowHeight = 0;
    bool fullScreen = false;
    bool verticalSync = true;
};

/// The window with its stage, and the application's life: it starts, is put into the background, comes back.
/// Nothing is drawn in the background or while nothing changes.
class Application : public Tracked
{
public:
    explicit Application(const ApplicationSettings& settings);
    ~Application();
    Application(const Application&) = delete;
    Application& operator=(const Application&) = delete;

    /// The running application.
    static Application& ins();

    Stage& stage();

    /// Runs after the window is there and before the first frame; makes the root of the game.
    void onStarted(const Tracked& owner, std::function<void()> call);
    void onActivated(const Tracked& owner, std::function<void()> call);
    void onDeactivated(const Tracked& owner, std::function<void()> call);

    /// The hardware back key, or Escape. The platform's own reaction is suppressed.
    void onBackKey(const Tracked& owner, std::function<void()> call);

    void keepAwake(bool awake);

    /// Where on the stage somebody types: input methods show their suggestions beside it.
    void setTypingArea(const Rect& area);

    /// The frame clock and drawing run only in between.
    void startRendering();
    void stopRendering();

    /// Until quit() is called or the window is closed.
    void run();
    void quit();

    // For the tour and for tests, which drive the application themselves.

    /// One turn: input, timers and network, and a frame if one is needed. False after quit().
    bool turn();

    /// The same without drawing the frame, since nobody is looking.
    bool turnUnseen();
    void pressBackKey();
    void setActive(bool active);

    /// Builds a frame and sends it to the graphics card; presenting it makes it visible.
    void drawFrame();
    void presentFrame();

    /// What the player sees now, in pixels of the window.
    Bitmap screenshot();

    /// Draws any display object, on the stage or not, into a picture of its own.
    Bitmap draw(DisplayObject& object, float width, float height, float scale = 1);

    /// Throws the graphics context away and makes everything on it again, as phones do at any time.
    void loseContext();

private:
    struct Window;

    void rest();
    void handleInput();
    void onKey(const SDL_Keysym& key);
    void onWindow(int change);
    void advanceFrame();

    std::unique_ptr<Window> window;
};

} // namespace engine
