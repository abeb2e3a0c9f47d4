#pragma once

#include "module/alliance/LogView.h"

/// What has happened in the player's alliance.
class JournalView : public LogView
{
public:
    JournalView();

protected:
    void addListeners() override;
    void askServer() override;
    void buildRow(const Record& log, ColumnRow& row) override;
};
