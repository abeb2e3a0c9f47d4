#pragma once

#include "core/view/View.h"

class SelectButton;
class TouchImage;

namespace mission
{

/// The items that help a march: one makes it faster, others raise the attack.
class MarchItems : public View
{
public:
    /// The War Ensign to take along; 0 without one.
    int speedItem() const;

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildEnsign();

    SelectButton* speed = nullptr;
    TouchImage* ensign = nullptr; ///< Stands beside the check box and does the same.
    Button* boostBtn = nullptr;
};

} // namespace mission
