#pragma once

#include "module/comp/PopupFrameView.h"

class TextInput;

/// Gives a hero another name, appoints them again, or lets them go. Nothing is asked: one tap is an order.
class HeroRename : public PopupFrameView
{
public:
    explicit HeroRename(int heroid);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildOrder(std::string_view noteId, engine::Color color, float y);

    int heroId;
    TextInput* input = nullptr;
    Button* renameBtn = nullptr;
    Button* appointBtn = nullptr;
    Button* dismissBtn = nullptr;
};
