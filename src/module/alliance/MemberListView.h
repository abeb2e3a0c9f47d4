#pragma once

#include "core/view/View.h"
#include "module/alliance/AllianceMember.h"

#include <cstdint>
#include <string>
#include <vector>

class ColumnList;
class ColumnRow;
struct Message;

/// The members of the player's alliance. Officers can dismiss them, and who owns a sceptre can take the place
/// of an officer who stays away.
class MemberListView : public View
{
public:
    /// "just now", "3h ago", "2d ago" or "long ago".
    static std::string timeChange(std::int64_t lastLogin, std::int64_t now);

protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;
    void onTriggered(Event& event) override;

private:
    /// What the buttons of a row do.
    enum class Order
    {
        openCard,
        dismiss,
        replace
    };
    struct RowOrder
    {
        Order order;
        AllianceMember member;
    };

    void buildRow(const AllianceMember& member, ColumnRow& row);
    void onMembers(const Message& reply);
    void onDismissed(const Message& reply);
    void askToDismiss(const AllianceMember& member);
    void askToReplace(const AllianceMember& member);

    std::vector<AllianceMember> currArr;
    int playerPos = 0; ///< The player's role, as this list tells it.
    ColumnList* list = nullptr;
};
