#pragma once

#include "module/sub/TabScreen.h"

/// The chat: with the world, with the alliance, and with single lords.
class ChatView : public TabScreen
{
public:
    ChatView();

protected:
    void addListeners() override;
    std::shared_ptr<View> makePage(int tab) override;

private:
    void onPrivate(const std::string& name);
};
