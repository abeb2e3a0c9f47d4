#pragma once

#include "core/view/View.h"

class DragSelect;

/// A field that shows one of several entries. A touch opens a drum with all of them, and a touch beside it
/// closes it again. The bubbling "change" tells the index of the entry that is chosen.
class DropDown : public View
{
public:
    /// Without entries it shows `blankText` and never opens.
    DropDown(std::vector<std::string> choices, float fieldWidth, std::string blankText = "");

    int selectIndex() const { return index; }

    /// Without an event.
    void setSelectIndex(int value);

protected:
    void initUI() override;
    void addListeners() override;

private:
    void onTouchAnywhere(const TouchEvent& event);
    void onSettled(Event& event);
    void open(bool isOpen);

    std::vector<std::string> entries;
    float width;
    std::string blank;
    int index = 0;
    Container* field = nullptr;
    TextField* text = nullptr;
    DragSelect* drum = nullptr;
};
