#pragma once

#include "core/view/View.h"

/// What a new lord sees after founding the city: a horse in the dark, the story, two closing lines, and then
/// the game.
class NewGuidCGView : public View
{
public:
    NewGuidCGView();

protected:
    void initUI() override;
    void addListeners() override;

private:
    void startStory();
    void writeClosingLines();
    void writeLine(std::string_view textId, Rect area, double delaySeconds);
    void enterGame();
};
