#pragma once

#include "module/comp/PopupFrameView.h"

struct MissionData;

namespace mission
{

/// Base of the wizard's steps. Closing one of them closes the wizard.
class BaseView : public PopupFrameView
{
public:
    /// Adds what was chosen here.
    virtual void getResult(MissionData&) const {}

protected:
    BaseView();

    /// The steps of a march share one frame: the title, a way back if there is one, and at the foot on the
    /// right the button that goes on.
    void buildStep(const std::string& title, bool hasWayBack);
    Button& buildOnward(std::string_view textId, const std::string& name);

    void onTriggered(Event& event) override;

    static constexpr float footHeight = 130;

private:
    Button* backBtn = nullptr;
};

} // namespace mission
