#pragma once

#include "module/alliance/allianceControl/LetterPanel.h"

/// The alliances that want to be friends, and what the officers answer them.
class AllianceInvitationView : public LetterPanel
{
public:
    AllianceInvitationView();

protected:
    void initUI() override;
    void addListeners() override;
    void onButton(DisplayObject& button) override;
    void buildRow(std::size_t index, ColumnRow& row) override;

private:
    void onAnswered(const Message& reply);
};
