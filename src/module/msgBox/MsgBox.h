#pragma once

#include "core/view/SingleView.h"
#include "module/msgBox/BoxView.h"

#include <deque>
#include <string>

/// A message with a button that closes it. There is one box: a new message replaces the old one. Only a
/// warning stays until the player has closed it.
class MsgBox : public SingleView<MsgBox, BoxView>
{
public:
    void showMsg(const std::string& msg);

    /// For what nobody may miss. The next warning follows it, and then the latest message.
    void warn(const std::string& msg);

protected:
    void onTriggered(Event& event) override;
    void onClosed() override;
    void onRemoveFromStage() override;

private:
    void build();
    void present();

    TextField* message = nullptr;
    Button* button = nullptr;

    // Not yet read. The first warning is on show, or the latest message if there is none.
    std::deque<std::string> warnings;
    std::string latest;
};
