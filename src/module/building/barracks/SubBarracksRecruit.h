#pragma once

#include "module/building/DetailView.h"
#include "module/sub/Requirement.h"

struct CSTRankInfo;
struct ConstructInfo;
struct Message;
class OrderTime;
class RequirementList;
class TextInput;
class ValueBar;

/// Where soldiers or fortifications of a kind are ordered. Cost and time follow the amount, and the largest
/// amount follows what the city has.
class SubBarracksRecruit : public DetailView
{
public:
    explicit SubBarracksRecruit(const ConstructInfo& shown);

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildStats();
    void buildAmount();
    void buildOrder();

    void refresh();
    void onSlid(Event& event);
    void onTyped(Event& event);
    void onOrdered(const Message& reply);
    void startOver();
    void choose(int amount);

    Requirements needsOf(int amount) const;
    int mostPossible() const;

    const ConstructInfo& unit;
    const CSTRankInfo& one; ///< What one of them costs and can do.
    TextInput* amountEntry = nullptr;
    ValueBar* slider = nullptr;
    TextField* ownedText = nullptr;
    OrderTime* time = nullptr;
    Button* recruitBtn = nullptr;
    RequirementList* needs = nullptr;
};
