#pragma once

#include "module/map/field/mission/BaseView.h"

struct GridInfo;

namespace mission
{

/// Keeps the cell under a name.
class AddBookmark : public BaseView
{
public:
    AddBookmark();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    std::string proposeName(const GridInfo& grid) const;

    TextInput* name = nullptr;
    Button* yesBtn = nullptr;
    Button* noBtn = nullptr;
};

} // namespace mission
