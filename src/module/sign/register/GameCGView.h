#pragma once

#include "core/view/View.h"

#include <functional>
#include <vector>

struct StoryLine;
struct StoryScene;

/// How a new lord's story begins: five scenes with their speakers, and a battle in between. It plays by
/// itself; from the second scene on it can be skipped.
class GameCGView : public View
{
public:
    void dispose() override;

protected:
    void initUI() override;
    void onRemoveFromStage() override;
    void onTriggered(Event& event) override;

private:
    enum Side
    {
        left,
        right
    };

    void startMusic();
    void onLoaded();
    void buildStage();
    void writeScript();

    /// Takes the next step, now or after a while.
    void next();
    void nextAfter(int milliseconds);

    void openScene(int number);
    void enter(const StoryLine& line, bool isFirst);
    void say(const StoryLine& line);
    void leave(const StoryLine& line, bool isLast);
    void closeScene(const StoryScene& scene);
    void showWar();
    void hideWar();
    void endWar();
    void finish();
    void skip();

    Image& portraitOf(const StoryLine& line) const;
    static float waitingX(Side side, const DisplayObject& object);

    engine::AssetManager pictures;
    std::vector<std::function<void()>> script;
    std::size_t step = 0;

    Image* leftPortrait = nullptr;
    Image* rightPortrait = nullptr;
    Image* lordPortrait = nullptr;
    Image* speechBox = nullptr;
    Image* nameTag = nullptr;
    TextField* speech = nullptr;
    TextField* speaker = nullptr;
    Image* scenePicture = nullptr;
    Button* skipBtn = nullptr;
    View* war = nullptr;
};
