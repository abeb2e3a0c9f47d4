#pragma once

#include "core/view/View.h"
#include "module/alliance/AllianceMember.h"
#include "module/comp/ColumnRow.h"
#include "module/rank/FactList.h"
#include "net/protocol/Record.h"

#include <vector>

struct Message;

/// An alliance as others see it: its facts, its introduction and its officers. Players without one can apply.
class AllianceCard : public View
{
public:
    static constexpr float width = 480;

    AllianceCard(const Record& allianceinfo, const std::vector<AllianceMember>& members);

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void addFacts(std::vector<Fact> facts, int firstLine, float right);
    void buildIntroduction(float y);
    void buildOfficers(float y);
    void onApplied(const Message& reply);

    Record info;
    std::vector<AllianceMember> officers;
    std::vector<ColumnRow::Column> columns;
    Button* applyBtn = nullptr;
};
