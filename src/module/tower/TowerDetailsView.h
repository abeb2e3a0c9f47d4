#pragma once

#include "core/view/View.h"

struct Message;

/// What the lord has done in the tower so far, and the way in.
class TowerDetailsView : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;
    void onTriggered(Event& event) override;

private:
    void buildIntroduction();
    void buildRecord();
    void buildRewards();
    void onInfo(const Message& reply);

    TextField* attemptsText = nullptr;
    TextField* layerText = nullptr;
    TextField* rankText = nullptr;
    Button* rulesBtn = nullptr;
    Button* attackBtn = nullptr;
};
