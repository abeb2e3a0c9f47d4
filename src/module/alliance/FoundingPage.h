#pragma once

#include "core/view/View.h"
#include "module/mail/MailItem.h"

#include <vector>

class ColumnList;
class ColumnRow;
struct Message;

/// Where a lord founds an alliance or answers the invitations of others.
class FoundingPage : public View
{
protected:
    void initUI() override;
    void addListeners() override;
    void askServer() override;
    void onTriggered(Event& event) override;

private:
    /// An alliance invites by mail.
    struct Invitation
    {
        explicit Invitation(const Record& mailitem);

        MailItem mail;
        std::string alliance;
        int allianceId = 0;
    };

    void buildEntry();
    void buildHints();
    void buildRow(std::size_t index, ColumnRow& row);

    void found();
    void accept(const Invitation& invitation);
    void refuse(const Invitation& invitation);

    void onInvitations(const Message& reply);
    void onRefused(const Message& reply);
    void onFounded(const Message& reply);
    void onJoined(const Message& reply);
    void enter(const std::string& news);

    std::vector<Invitation> invitations;
    std::string accepted; ///< The alliance whose invitation was accepted last.
    ColumnList* list = nullptr;
    TextInput* input = nullptr;
    Button* createBtn = nullptr;
};
