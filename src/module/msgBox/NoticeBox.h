#pragma once

#include "core/view/SingleView.h"
#include "module/msgBox/BoxView.h"

#include <string>

/// What the sign-in service wants every player to read before the game.
class NoticeBox : public SingleView<NoticeBox, BoxView>
{
public:
    /// `type`: 2 can be closed, 3 stays, 4 stays and leads to the address `ext`.
    void showMsg(const std::string& msg, unsigned type, const std::string& ext);

protected:
    void onTriggered(Event& event) override;

private:
    void build();

    TextField* message = nullptr;
    Button* button = nullptr;
    unsigned noticeType = 0;
    std::string address;
};
