#pragma once

#include "module/act/EventView.h"

/// The event for alliance points: its rankings, and a page with the prizes of each.
class AlliancePointView : public EventView
{
public:
    AlliancePointView();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;
    void onClosed() override;

private:
    template<class Page, class... Arguments>
    void buildPage(const Arguments&... arguments);

    Container* page = nullptr;
    bool leadsToQuests = false;
};
