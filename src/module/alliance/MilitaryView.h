#pragma once

#include "module/alliance/LogView.h"

/// The wars of the player's alliance.
class MilitaryView : public LogView
{
public:
    MilitaryView();

protected:
    void addListeners() override;
    void askServer() override;
    void buildRow(const Record& log, ColumnRow& row) override;
};
