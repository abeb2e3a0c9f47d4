/*
 * Plays the opening story as a list of small steps. Once the pictures are loaded, writeScript
 * turns the tables of scenes and lines into functions, and next runs them one by one. A step
 * starts its tweens or timers and lets the last of them call next, so the story moves on only when
 * a step has finished. Scenes, portraits and the speech box are shared by all steps, and each step
 * relies on where the one before has left them. The story ends through finish or, by the player's
 * hand, through skip; both dispose of the view.
 */
#include "module/sign/register/GameCGView.h"

#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "conf/SoundConfig.h"
#include "conf/SoundEventType.h"
#include "engine/platform/Timer.h"
#include "module/sign/SignGameLogic.h"
#include "module/sign/register/CgView.h"

#include <array>
#include <span>

enum class StorySpeaker
{
    councillor,
    king,
    lord
};

// These types stand outside the unnamed namespace because the view's methods take them as
// parameters.
struct StoryLine
{
    StorySpeaker speaker;
    std::string_view textId;
    double slideSeconds;
    int holdMilliseconds;
    int pauseMilliseconds = 0; ///< After the speaker has left.
};

// The number picks the picture and the special cases below; the order of play is that of the
// table. lines only points at its array, which has to live as long as the script.
struct StoryScene
{
    int number;
    std::span<const StoryLine> lines;
    bool leavesToTheLeft = false;
};

namespace
{

using enum StorySpeaker;

constexpr std::array peace{StoryLine{councillor, "0136006", 0.3, 3000},
                           StoryLine{king, "0136007", 0.3, 3000}};
constexpr std::array alarm{StoryLine{councillor, "0136008", 0.5, 3000},
                           StoryLine{king, "0136009", 0.3, 3000}};
constexpr std::array ruins{StoryLine{king, "0136010", 0.3, 4000}};
constexpr std::array oath{StoryLine{lord, "0136011", 0.3, 3000, 1000},
                          StoryLine{councillor, "0136012", 0.5, 3000}};
constexpr std::array banner{StoryLine{king, "0136013", 0.3, 5000}};

constexpr std::array scenes{StoryScene{1, peace}, StoryScene{2, alarm}, StoryScene{3, ruins},
                            StoryScene{4, oath, true}, StoryScene{5, banner}};

// These go by the numbers in the table. A scene added behind the fifth needs lastScene raised too,
// or the closing music still starts with scene 5.
constexpr int firstWithSkip = 2;
constexpr int firstAfterWar = 3;
constexpr int lastScene = 5;

constexpr double moveSeconds = 0.5;
constexpr int restMilliseconds = 1000;
constexpr int warMilliseconds = 4000;
constexpr double warFadeSeconds = 1;
constexpr float sceneY = 270;
constexpr float speechX = 38;

} // namespace

void GameCGView::initUI()
{
    View::initUI();
    // Comes before the loading, so the music already plays while the pictures are on their way.
    startMusic();
    pictures.enqueue("asset/story/");
    pictures.loadThen(*this, [this] { onLoaded(); });
}

/// Alone: the town's may have begun when the player came back to the game.
void GameCGView::startMusic()
{
    sendEvent(SoundEventType::STOP_ALL);
    sendEvent(SoundEventType::LOOP, SoundConfig::CG2);
}

/// Whatever ends the story ends its music.
void GameCGView::onRemoveFromStage()
{
    View::onRemoveFromStage();
    sendEvent(SoundEventType::STOP, SoundConfig::CG2);
}

void GameCGView::onLoaded()
{
    buildStage();
    writeScript();
    next();
}

void GameCGView::buildStage()
{
    const auto bottom = static_cast<float>(stageH);
    const auto build = [this, bottom](std::string_view name)
    {
        Image& image = buildImage(pictures.texture(name));
        // Everything starts just beyond the right edge with its foot on the lower edge of the
        // stage: on a stage 1000 high, a picture of 400 gets a y of 600.
        image.setPosition(static_cast<float>(stageW), bottom - image.height());
        return &image;
    };
    leftPortrait = build("Kennen");
    leftPortrait->setX(-leftPortrait->width());
    rightPortrait = build("Henry");
    lordPortrait = build("hero");
    speechBox = build("SpeakBG");
    // The box doesn't slide in like the rest. It stays in place and is faded in and out.
    speechBox->setX(0);
    speechBox->setAlpha(0);
    nameTag = build("NameBG");
    // Sets the tag astride the upper edge of the box: with the box at 800, a tag 60 high reaches
    // from 770 to 830. The speaker's name takes its y from here, so it is built afterwards.
    nameTag->setY(speechBox->y() - nameTag->height() / 2);
    speech = &buildText(
        {.area = {static_cast<float>(stageW), speechBox->y() + 10, 500, 170}, .color = engine::white});
    speaker =
        &buildText({.area = {static_cast<float>(stageW), nameTag->y(), 175, 59}, .color = engine::white});
}

// Each scene gives an opening, two steps a line and a closing: 6 steps for a scene of two lines, 4
// for one line. With three for the war and one for the end that makes 6 + 6 + 3 + 4 + 6 + 4 + 1 =
// 30. The steps keep references to scenes and lines, which works because the tables last as long
// as the program.
void GameCGView::writeScript()
{
    for (const StoryScene& scene : scenes)
    {
        // The war is no scene of its own; its steps go in just before the opening of scene 3.
        if (scene.number == firstAfterWar)
        {
            script.insert(script.end(), {[this] { showWar(); }, [this] { hideWar(); }, [this] { endWar(); }});
        }
        script.emplace_back([this, &scene] { openScene(scene.number); });
        for (const StoryLine& line : scene.lines)
        {
            // Found by address, not by content. In a scene with one line both are true, so the box
            // comes and goes with that line.
            const bool isFirst = &line == &scene.lines.front();
            const bool isLast = &line == &scene.lines.back();
            script.emplace_back([this, &line, isFirst] { enter(line, isFirst); });
            script.emplace_back([this, &line, isLast] { leave(line, isLast); });
        }
        script.emplace_back([this, &scene] { closeScene(scene); });
    }
    script.emplace_back([this] { finish(); });
}

// The counter moves on before the step runs, because a step may call next itself, as endWar does.
// Each step but the last has to lead to exactly one call: with none the story stands still, with
// two it runs ahead.
void GameCGView::next()
{
    script[step++]();
}

void GameCGView::nextAfter(int milliseconds)
{
    // Most lines have no pause after them, and then the next step starts at once, without a timer.
    if (milliseconds == 0)
    {
        next();
        return;
    }
    engine::Timer::once(*this, milliseconds, [this] { next(); });
}

// ---- Scenes

void GameCGView::openScene(int number)
{
    // The loop has to be silenced first, or it would play on under the closing music.
    if (number == lastScene)
    {
        sendEvent(SoundEventType::STOP_ALL);
        playSound(SoundConfig::CG3);
    }
    const auto open = engine::make<Image>(pictures.texture("Scene" + std::to_string(number)));
    scenePicture = open.get();
    addChildAt(open, 0); // Behind those who speak.
    scenePicture->setTouchable(false);
    // The picture starts without height and unfolds. easeOutBack carries it a little past its goal
    // before it settles.
    scenePicture->setScale(1, 0);
    scenePicture->setAlpha(0.2F);
    scenePicture->setY(static_cast<float>(stageH) / 2 - 30);
    // The first scene can't be skipped, as the button is built only here. Its x depends on its own
    // width and so is set afterwards.
    if (number == firstWithSkip)
    {
        skipBtn = &buildButton({.picture = "comp_button_server",
                                .caption = L("0136003"),
                                .y = 5,
                                .size = 20,
                                .name = "button_skip"});
        skipBtn->setX(static_cast<float>(stageW) - skipBtn->width() + 2);
        skipBtn->setAlpha(0);
        engine::FrameClock::ins().tween(*skipBtn, moveSeconds).fadeTo(1);
    }
    engine::FrameClock::ins()
        .tween(*scenePicture, moveSeconds, Easing::easeOutBack)
        .scaleTo(1, 1)
        .moveToY(sceneY)
        .fadeTo(1)
        .then(*this, [this] { nextAfter(restMilliseconds); });
}

// Pushes the picture out by one stage width: on a stage 640 wide it ends at x = 640, or at -640
// for the scene that leaves to the left.
void GameCGView::closeScene(const StoryScene& scene)
{
    const auto width = static_cast<float>(stageW);
    engine::FrameClock::ins()
        .tween(*scenePicture, moveSeconds)
        .moveToX(scene.leavesToTheLeft ? -width : width)
        .fadeTo(0.2F)
        .then(*this, [this] { nextAfter(restMilliseconds); });
}

// ---- Speakers

Image& GameCGView::portraitOf(const StoryLine& line) const
{
    switch (line.speaker)
    {
    case councillor:
        return *leftPortrait;
    case king:
        return *rightPortrait;
    case lord:
        return *lordPortrait;
    }
    // None of the three speakers gets here; it gives the function a value on every path.
    return *leftPortrait;
}

// Where something stands when it is just out of sight: a tag 200 wide waits at -200 on the left,
// and at the stage's width on the right.
float GameCGView::waitingX(Side side, const DisplayObject& object)
{
    return side == left ? -object.width() : static_cast<float>(stageW);
}

void GameCGView::enter(const StoryLine& line, bool isFirst)
{
    const Side side = line.speaker == councillor ? left : right;
    speaker->setText(line.speaker == lord ? GameDefine::PlayerName
                                          : L(line.speaker == king ? "0136005" : "0136004"));
    // Can be changed already, as the text is still out of sight until say slides it in.
    speech->setText(L(line.textId));
    auto& clock = engine::FrameClock::ins();
    for (DisplayObject* const object : std::initializer_list<DisplayObject*>{nameTag, speaker})
    {
        // Tag and name serve all speakers and may have left on the other side, so they are moved
        // to this one before they slide in. Each portrait keeps to its own side and needs no such
        // move.
        object->setX(waitingX(side, *object));
        clock.tween(*object, moveSeconds)
            .moveToX(side == left ? 0 : static_cast<float>(stageW) - object->width());
    }
    if (isFirst)
    {
        clock.tween(*speechBox, moveSeconds).fadeTo(1);
    }
    Image& portrait = portraitOf(line);
    clock.tween(portrait, moveSeconds)
        .moveToX(side == left ? 0 : static_cast<float>(stageW) - portrait.width())
        .then(*this, [this, &line] { say(line); });
}

void GameCGView::say(const StoryLine& line)
{
    speech->setX(waitingX(line.speaker == councillor ? left : right, *speech));
    engine::FrameClock::ins()
        .tween(*speech, line.slideSeconds)
        .moveToX(speechX)
        .then(*this, [this, &line] { nextAfter(line.holdMilliseconds); });
}

void GameCGView::leave(const StoryLine& line, bool isLast)
{
    const Side side = line.speaker == councillor ? left : right;
    auto& clock = engine::FrameClock::ins();
    for (DisplayObject* const object : std::initializer_list<DisplayObject*>{nameTag, speaker, speech})
    {
        clock.tween(*object, moveSeconds).moveToX(waitingX(side, *object));
    }
    if (isLast)
    {
        clock.tween(*speechBox, moveSeconds).fadeTo(0);
    }
    Image& portrait = portraitOf(line);
    // The portrait takes as long as the others, so its end stands for all of them.
    clock.tween(portrait, moveSeconds)
        .moveToX(waitingX(side, portrait))
        .then(*this, [this, &line] { nextAfter(line.pauseMilliseconds); });
}

// ---- The battle

void GameCGView::showWar()
{
    war = &addChild<CgView>();
    war->setAlpha(0);
    sendEvent(SoundEventType::STOP_ALL);
    playSound(SoundConfig::CG);
    engine::FrameClock::ins().tween(*war, warFadeSeconds).fadeTo(1);
    // The wait runs alongside the fade: of the 4 seconds the first goes to fading in, and hideWar
    // adds one more.
    nextAfter(warMilliseconds);
}

void GameCGView::hideWar()
{
    engine::FrameClock::ins().tween(*war, warFadeSeconds).fadeTo(0).then(*this, [this] { next(); });
}

void GameCGView::endWar()
{
    // Disposed of only when fully faded out. The story's music starts anew here because showWar
    // has stopped it.
    war->dispose();
    war = nullptr;
    startMusic();
    next();
}

// ---- The end

void GameCGView::finish()
{
    dispose();
    sendEvent(SoundEventType::STOP_ALL);
    sendEvent(PlugEventType::CGHAND);
}

void GameCGView::onTriggered(Event& event)
{
    if (event.target == skipBtn)
    {
        event.stop();
        skip();
    }
}

void GameCGView::skip()
{
    dispose();
    SignGameLogic::ins().requestSignIn();
    // Silence first: in the other order it would stop the field music too.
    sendEvent(SoundEventType::STOP_ALL);
    sendEvent(SoundEventType::LOOP, SoundConfig::FIELD);
}

void GameCGView::dispose()
{
    View::dispose(); // Ends the script: its steps belong to this view.
    // Cleared last, when the view that shows these pictures has been taken down.
    pictures.clear();
}
