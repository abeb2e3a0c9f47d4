#pragma once

#include "module/alliance/allianceControl/LetterPanel.h"

class NameEntry;

/// Where officers invite lords by name, and take invitations back.
class InviteView : public LetterPanel
{
public:
    InviteView();

protected:
    void initUI() override;
    void addListeners() override;
    void onButton(DisplayObject& button) override;
    void buildRow(std::size_t index, ColumnRow& row) override;

private:
    void invite();
    void onChanged(const Message& reply);

    NameEntry* entry = nullptr;
};
