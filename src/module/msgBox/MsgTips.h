#pragma once

#include "core/view/SingleView.h"
#include "engine/platform/Timer.h"

#include <memory>
#include <string>

/// A strip with a short text that goes away by itself.
class MsgTips : public SingleView<MsgTips>
{
public:
    MsgTips();

    void showMsgTips(const std::string& msg, engine::Color color = engine::white);

    bool goesByItself() const override { return true; }

private:
    void build();
    void fade();

    Container* strip = nullptr;
    TextField* message = nullptr;
    engine::Timer wait;
};
