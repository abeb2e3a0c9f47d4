#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

struct QuestRef;

/// Accepts a quest or hands it in, for whoever asks for it by an event.
class SubQuestsPlug : public Plug, public Singleton<SubQuestsPlug>
{
public:
    void listen() override;

private:
    void onAccept(const QuestRef& quest);
    void onCommit(const QuestRef& quest);
};
