#pragma once

#include "core/view/View.h"

/// A label, a field for a name and the button that adds it. The button's taps bubble to the owner.
class NameEntry : public View
{
public:
    static constexpr float height = 78; ///< Of the parchment above a list, where it stands.
    static constexpr float margin = 16;

    /// `entryName` also names the button: "add_" and the same.
    NameEntry(std::string fieldLabel, std::string entryName);

    TextInput& input() { return *field; }
    bool isButton(const DisplayObject& object) const { return &object == addBtn; }

protected:
    void initUI() override;

private:
    std::string label;
    std::string name;
    TextInput* field = nullptr;
    Button* addBtn = nullptr;
};
