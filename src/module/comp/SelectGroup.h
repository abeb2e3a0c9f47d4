#pragma once

#include "module/comp/SelectButton.h"

#include <functional>
#include <vector>

enum class Announce
{
    yes,
    no
};

/// Tabs or radio buttons, of which one is selected, or none. It takes the buttons over as its children and
/// sends the bubbling "change" with the new index.
///
///     auto& tabs = addChild<SelectGroup>(SelectGroup::Tabs{recruitTab, queueTab});
class SelectGroup : public Container
{
public:
    using Tabs = std::vector<std::reference_wrapper<SelectButton>>;

    explicit SelectGroup(Tabs tabList);

    /// -1: none.
    int selectIndex() const { return index; }
    void setSelectIndex(int value) { setIndex(value, Announce::yes); }

    /// Selects a button; the index that is selected already and those that don't exist are ignored.
    void setIndex(int value, Announce dispatchEvent);

protected:
    void onMade() override;

private:
    void onTabTouched(Event& event);

    Tabs tabs;
    int index = -1;
};
