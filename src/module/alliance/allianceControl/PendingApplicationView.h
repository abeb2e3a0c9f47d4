#pragma once

#include "module/alliance/allianceControl/LetterPanel.h"

/// The lords who want to join, and what the officers answer them.
class PendingApplicationView : public LetterPanel
{
public:
    PendingApplicationView();

    /// "5/3" for the 5th of March in the device's time zone.
    static std::string timeToStr(std::int64_t second);

protected:
    void initUI() override;
    void addListeners() override;
    void onButton(DisplayObject& button) override;
    void buildRow(std::size_t index, ColumnRow& row) override;
    void onLetters(const Record& letters) override;

private:
    void onAnswered(const Message& reply);

    std::vector<int> currArr2; ///< The prestige of each.
};
