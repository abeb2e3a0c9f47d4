#pragma once

#include "core/view/View.h"

class SelectGroup;

/// The workshop: four panels under tabs of their own, one at a time. It begins with the one that the smith's
/// screen was opened for.
class EquipmentView : public View
{
protected:
    void initUI() override;

private:
    void onTabChosen(Event& event);
    std::shared_ptr<View> makePanel(int tab) const;

    SelectGroup* tabs = nullptr;
    Container* content = nullptr;
};
