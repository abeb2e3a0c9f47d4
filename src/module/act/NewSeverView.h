#pragma once

#include "module/act/ActInfo.h"
#include "module/act/EventView.h"

/// The event for a new server: an overview of its parts, and the prizes of each.
class NewSeverView : public EventView
{
public:
    NewSeverView();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildOverview();
    void buildPrizes(std::size_t part);
    void addPart(std::size_t part, float top, bool hasPrizes);
    void slideIn();
    void returnToOverview();

    std::vector<ActInfo> parts; ///< As they were when the screen opened: a page may lead to any of them.
    bool isClose = true;        ///< The cross closes the screen. It leads back from the prizes.
    Container* page = nullptr;
};
