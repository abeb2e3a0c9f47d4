#pragma once

#include "basedata/PlayerInfo.h"
#include "module/comp/PopupFrameView.h"

struct Message;
class DropDown;

/// Base of the dialogs that move one of the player's cities by an item: the choice of the city, and what
/// follows when it has moved.
class MoveCityBox : public PopupFrameView
{
protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

    /// Somebody has tapped OK.
    virtual void onConfirmed() = 0;

    /// The text between the choices and the OK button.
    void buildDescription(std::string_view textId, float top);
    TextField& buildLabel(std::string_view textId, float top);
    void move(int cell, int item);

    static constexpr float fieldX = 130; ///< On the panel.

private:
    void onOrderLost() { close(); }
    void onMoved(const Message& reply);

    std::vector<SimpleCity> cities; ///< As they are offered, whatever happens to them meanwhile.
    DropDown* cityChoice = nullptr;
    Button* okBtn = nullptr;
};
