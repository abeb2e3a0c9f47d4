#include "engine/platform/Application.h"

#include "engine/Guarded.h"
#include "engine/OwnedCall.h"
#include "engine/clock/FrameClock.h"
#include "engine/platform/Audio.h"
#include "engine/platform/EntryKeys.h"
#include "engine/platform/Log.h"
#include "engine/platform/MainLoop.h"
#include "engine/platform/TextEntry.h"
#include "engine/render/Framebuffer.h"
#include "engine/render/Renderer.h"

#include <SDL.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <stdexcept>
#include <vector>

namespace engine
{

namespace
{
constexpr int longestWait = 10;      // Milliseconds; sockets are asked that often while nothing moves.
constexpr double longestFrame = 0.1; // After a hitch things go on instead of jumping.
constexpr AlphaColor background = 0xFF000000;

struct WalkingKey
{
    int code;
    Key meaning;
};

constexpr std::array walkingKeys{
    WalkingKey{SDLK_TAB, Key::tab},
    WalkingKey{SDLK_RETURN, Key::enter},
    WalkingKey{SDLK_KP_ENTER, Key::enter},
    WalkingKey{SDLK_SPACE, Key::space},
};

struct WindowDeleter
{
    void operator()(SDL_Window* window) const { SDL_DestroyWindow(window); }
};

void notify(const std::vector<OwnedCall>& listeners)
{
    const std::vector<OwnedCall> present = listeners; // Somebody who is called may add another one.
    for (const OwnedCall& listener : present)
    {
        callGuarded("a listener", listener);
    }
}

Application* running = nullptr;
} // namespace

struct Application::Window
{
    explicit Window(const ApplicationSettings& settings)
        : stage(make<Stage>(settings.stageWidth, settings.stageHeight)), verticalSync(settings.verticalSync)
    {
        SDL_SetHint(SDL_HINT_ORIENTATIONS, "Portrait"); // However the phone is held.
        SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
        SDL_SetHint(SDL_HINT_ANDROID_BLOCK_ON_PAUSE, "0"); // Timers run on in the background.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
        SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1"); // Otherwise long compositions come cut off.
        if (SDL_Init(SDL_INIT_VIDEO) != 0)
        {
            throw std::runtime_error(std::string("no display: ") + SDL_GetError());
        }
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
        const int width =
            settings.windowWidth > 0 ? settings.windowWidth : static_cast<int>(settings.stageWidth);
        const int height =
            settings.windowHeight > 0 ? settings.windowHeight : static_cast<int>(settings.stageHeight);
        const Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI |
                             (settings.fullScreen ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
        window.reset(SDL_CreateWindow(settings.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                      width, height, flags));
        if (!window)
        {
            throw std::runtime_error(std::string("no window: ") + SDL_GetError());
        }
        makeContext();
        renderer = std::make_unique<Renderer>();
    }

    ~Window()
    {
        stage->dispose();
        Audio::use(nullptr); // SDL closes the sound device, too.
        renderer.reset();
        SDL_GL_DeleteContext(context);
        window.reset();
        SDL_Quit();
    }

    void makeContext()
    {
        context = SDL_GL_CreateContext(window.get());
        if (!context)
        {
            throw std::runtime_error(std::string("no OpenGL ES 2: ") + SDL_GetError());
        }
        SDL_GL_SetSwapInterval(verticalSync ? 1 : 0);
    }

    Point pixelSize() const
    {
        int width = 0;
        int height = 0;
        SDL_GL_GetDrawableSize(window.get(), &width, &height);
        return {static_cast<float>(width), static_cast<float>(height)};
    }

    /// From the window's own coordinates, or from 0 to 1 for fingers.
    Point toStage(float x, float y, float width, float height) const
    {
        return {x / width * stage->stageWidth(), y / height * stage->stageHeight()};
    }

    Point fromMouse(int x, int y) const
    {
        int width = 1;
        int height = 1;
        SDL_GetWindowSize(window.get(), &width, &height);
        return toStage(static_cast<float>(x), static_cast<float>(y), static_cast<float>(width),
                       static_cast<float>(height));
    }

    void onHover(int x, int y) const { stage->hover(fromMouse(x, y)); }

    /// Keys that lead through a screen; while somebody types, all keys are the entry's own.
    void onWalkingKey(const SDL_KeyboardEvent& event) const
    {
        const auto row = std::ranges::find(walkingKeys, event.keysym.sym, &WalkingKey::code);
        if (row == walkingKeys.end() || TextEntry::ins().isOpen())
        {
            return;
        }
        const KeyEvent key{row->meaning, event.repeat != 0, (event.keysym.mod & KMOD_SHIFT) != 0};
        event.type == SDL_KEYDOWN ? stage->pressKey(key) : stage->releaseKey(key);
    }

    void onMouse(TouchPhase phase, int x, int y) const { stage->touch(Touch::mouse, phase, fromMouse(x, y)); }

    void onFinger(TouchPhase phase, const SDL_TouchFingerEvent& finger) const
    {
        stage->touch(static_cast<int>(finger.fingerId) + 1, phase, toStage(finger.x, finger.y, 1, 1));
    }

    void drawStage() const
    {
        const Point pixels = pixelSize();
        renderer->drawFrame(*stage, {stage->stageWidth(), stage->stageHeight()}, static_cast<int>(pixels.x),
                            static_cast<int>(pixels.y), background);
    }

    /// Showing a frame waits for the screen. Where it doesn't, or when there was nothing new to show, the
    /// frames would follow each other without a pause. Milliseconds.
    std::int64_t untilNextFrame() const
    {
        SDL_DisplayMode mode{};
        SDL_GetWindowDisplayMode(window.get(), &mode);
        const int interval = 800 / (mode.refresh_rate > 0 ? mode.refresh_rate : 60); // Never too late.
        return interval - static_cast<std::int64_t>(SDL_GetTicks64() - frameStart);
    }

    std::shared_ptr<Stage> stage;
    std::unique_ptr<SDL_Window, WindowDeleter> window;
    SDL_GLContext context = nullptr;
    std::unique_ptr<Renderer> renderer;
    bool verticalSync;

    std::vector<OwnedCall> started;
    std::vector<OwnedCall> activated;
    std::vector<OwnedCall> deactivated;
    std::vector<OwnedCall> backKey;

    bool hasStarted = false;
    bool isActive = false;
    bool isRendering = false;
    bool hasQuit = false;
    std::int64_t lastFrame = 0;
    std::uint64_t frameStart = 0; ///< In real time, of which the main loop knows nothing.
};

Application::Application(const ApplicationSettings& settings) : window(std::make_unique<Window>(settings))
{
    running = this;
}

Application::~Application()
{
    running = nullptr;
}

Application& Application::ins()
{
    if (!running)
    {
        throw std::logic_error("no application is running");
    }
    return *running;
}

Stage& Application::stage()
{
    return *window->stage;
}

void Application::onStarted(const Tracked& owner, std::function<void()> call)
{
    window->started.push_back({owner.lifetime(), std::move(call)});
}

void Application::onActivated(const Tracked& owner, std::function<void()> call)
{
    window->activated.push_back({owner.lifetime(), std::move(call)});
}

void Application::onDeactivated(const Tracked& owner, std::function<void()> call)
{
    window->deactivated.push_back({owner.lifetime(), std::move(call)});
}

void Application::onBackKey(const Tracked& owner, std::function<void()> call)
{
    window->backKey.push_back({owner.lifetime(), std::move(call)});
}

void Application::keepAwake(bool awake)
{
    awake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

void Application::setTypingArea(const Rect& area)
{
    int width = 0;
    int height = 0;
    SDL_GetWindowSize(window->window.get(), &width, &height);
    const float across = static_cast<float>(width) / stage().stageWidth();
    const float down = static_cast<float>(height) / stage().stageHeight();
    const SDL_Rect inWindow{static_cast<int>(area.x * across), static_cast<int>(area.y * down),
                            static_cast<int>(area.width * across), static_cast<int>(area.height * down)};
    SDL_SetTextInputRect(&inWindow);
}

void Application::startRendering()
{
    if (!window->isRendering)
    {
        window->isRendering = true;
        window->lastFrame = MainLoop::ins().milliseconds(); // The time away does not count.
        window->stage->requestFrame();
    }
}

void Application::stopRendering()
{
    window->isRendering = false;
}

void Application::run()
{
    while (turn())
    {
        rest();
    }
}

/// Sleeps until the next frame, timer, input or look at the sockets.
void Application::rest()
{
    const bool isMoving = window->isRendering && (window->stage->needsFrame() || !FrameClock::ins().isIdle());
    std::int64_t pause = isMoving ? window->untilNextFrame() : longestWait;
    if (const std::int64_t untilTimer = MainLoop::ins().untilNextTimer(); untilTimer >= 0)
    {
        pause = std::min(pause, untilTimer);
    }
    if (pause > 0)
    {
        SDL_WaitEventTimeout(nullptr, static_cast<int>(pause));
    }
}

void Application::quit()
{
    window->hasQuit = true;
}

bool Application::turn()
{
    const bool goesOn = turnUnseen();
    if (window->isRendering && window->stage->needsFrame())
    {
        drawFrame();
        presentFrame();
    }
    return goesOn;
}

bool Application::turnUnseen()
{
    if (!window->hasStarted)
    {
        window->hasStarted = true;
        notify(window->started);
        setActive(true);
    }
    handleInput();
    MainLoop::ins().turn();
    if (window->isRendering)
    {
        advanceFrame();
    }
    return !window->hasQuit;
}

void Application::handleInput()
{
    SDL_Event event;
    while (SDL_PollEvent(&event))
    {
        switch (event.type)
        {
        case SDL_QUIT:
            quit();
            break;
        case SDL_MOUSEBUTTONDOWN:
            window->onMouse(TouchPhase::began, event.button.x, event.button.y);
            break;
        case SDL_MOUSEMOTION:
            event.motion.state == 0 ? window->onHover(event.motion.x, event.motion.y)
                                    : window->onMouse(TouchPhase::moved, event.motion.x, event.motion.y);
            break;
        case SDL_MOUSEBUTTONUP:
            window->onMouse(TouchPhase::ended, event.button.x, event.button.y);
            break;
        case SDL_FINGERDOWN:
            window->onFinger(TouchPhase::began, event.tfinger);
            break;
        case SDL_FINGERMOTION:
            window->onFinger(TouchPhase::moved, event.tfinger);
            break;
        case SDL_FINGERUP:
            window->onFinger(TouchPhase::ended, event.tfinger);
            break;
        case SDL_TEXTINPUT:
            TextEntry::ins().type(event.text.text);
            break;
        case SDL_TEXTEDITING:
            TextEntry::ins().compose(event.edit.text);
            break;
        case SDL_TEXTEDITING_EXT:
            TextEntry::ins().compose(event.editExt.text);
            SDL_free(event.editExt.text);
            break;
        case SDL_MOUSEWHEEL:
            TextEntry::ins().scroll(event.wheel.preciseY);
            break;
        case SDL_KEYUP:
            window->onWalkingKey(event.key);
            break;
        case SDL_KEYDOWN:
            window->onWalkingKey(event.key);
            onKey(event.key.keysym);
            break;
        case SDL_APP_WILLENTERBACKGROUND:
            setActive(false);
            break;
        case SDL_APP_DIDENTERFOREGROUND:
            setActive(true);
            break;
        case SDL_RENDER_DEVICE_RESET:
            window->renderer->contextLost();
            window->stage->requestFrame();
            break;
        case SDL_WINDOWEVENT:
            onWindow(event.window.event);
            break;
        default:
            break;
        }
    }
}

void Application::onKey(const SDL_Keysym& key)
{
    if (key.sym == SDLK_AC_BACK || key.sym == SDLK_ESCAPE)
    {
        pressBackKey();
    }
    else
    {
        pressEntryKey(key);
    }
}

void Application::onWindow(int change)
{
    if (change == SDL_WINDOWEVENT_MINIMIZED)
    {
        setActive(false);
    }
    else if (change == SDL_WINDOWEVENT_RESTORED)
    {
        setActive(true);
    }
    else if (change == SDL_WINDOWEVENT_FOCUS_GAINED)
    {
        window->stage->dispatchEvent(UiEvent::activate); // At a desk other windows may have been in front.
    }
    window->stage->requestFrame();
}

void Application::advanceFrame()
{
    const std::int64_t now = MainLoop::ins().milliseconds();
    const double seconds = std::min(static_cast<double>(now - window->lastFrame) / 1000, longestFrame);
    window->lastFrame = now;
    window->frameStart = SDL_GetTicks64();
    window->stage->beginFrame(seconds);
    FrameClock::ins().advance(seconds);
}

void Application::drawFrame()
{
    window->stage->prepareFrame();
    window->stage->frameDrawn();
    window->drawStage();
}

void Application::presentFrame()
{
    SDL_GL_SwapWindow(window->window.get());
}

void Application::pressBackKey()
{
    notify(window->backKey);
}

void Application::setActive(bool active)
{
    if (window->isActive != active)
    {
        window->isActive = active;
        notify(active ? window->activated : window->deactivated);
        window->stage->dispatchEvent(active ? UiEvent::activate : UiEvent::deactivate);
    }
}

Bitmap Application::screenshot()
{
    window->drawStage();
    const Point size = window->pixelSize();
    return readPixels(static_cast<int>(size.x), static_cast<int>(size.y));
}

Bitmap Application::draw(DisplayObject& object, float width, float height, float scale)
{
    const int pixelWidth = std::max(1, static_cast<int>(std::lround(width * scale)));
    const int pixelHeight = std::max(1, static_cast<int>(std::lround(height * scale)));
    TextureStore picture(pixelWidth, pixelHeight);
    const Framebuffer target(picture);
    window->renderer->drawFrame(object, {width, height}, pixelWidth, pixelHeight, 0);
    return readPixels(pixelWidth, pixelHeight);
}

void Application::loseContext()
{
    SDL_GL_DeleteContext(window->context);
    window->makeContext();
    window->renderer->contextLost();
    window->stage->requestFrame();
}

} // namespace engine
