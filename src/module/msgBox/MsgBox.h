#pragma once

#include "core/view/SingleView.h"
#include "module/msgBox/BoxView.h"

#include <string>

/// A message with a button that closes it. There is one box: a new message replaces the old one.
class MsgBox : public SingleView<MsgBox, BoxView>
{
public:
    void showMsg(const std::string& msg);

protected:
    void onTriggered(Event& event) override;
    void onClosed() override;

private:
    void build();

    TextField* message = nullptr;
    Button* button = nullptr;
};
