#pragma once

#include "module/alliance/SidePanel.h"
#include "net/protocol/Record.h"

#include <vector>

class ColumnList;
class NameEntry;
struct Message;

/// Where officers make friends and enemies, and end both.
class DiplomacyView : public SidePanel
{
public:
    DiplomacyView();

protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;
    void onButton(DisplayObject& button) override;

private:
    /// Friends above, enemies below.
    struct Section
    {
        std::vector<Record> alliances;
        ColumnList* list = nullptr;
        NameEntry* entry = nullptr;
    };

    void buildSection(Section& section, std::string_view titleId, const std::string& name, float top);
    void onRelations(const Message& reply);
    void treatmentBack(const Message& reply);
    void onTreatment(int alliance);
    void onShowBox();
    void onCloseBox();
    static bool isNamed(const std::string& alliance);

    Section friends;
    Section enemies;
};
