#pragma once

#include "module/building/CoolDownView.h"

/// A task of a building. The one that is running counts down.
class CoolDownItem : public View
{
public:
    static constexpr float width = 528;
    static constexpr float height = 170;

    CoolDownItem(CityTask shown, const CoolDownView::Kind& itsKind, bool isFirst)
        : task(std::move(shown)), kind(itsKind), isRunning(isFirst)
    {
    }

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildTexts();
    void buildTime();

    CityTask task;
    const CoolDownView::Kind& kind;
    bool isRunning;
    Button* cancelBtn = nullptr;
};
