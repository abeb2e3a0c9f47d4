#pragma once

#include "module/comp/PopupFrameView.h"
#include "net/protocol/Record.h"

struct Message;

/// The card of a lord, made from a successful answer to GetPlayerInfo. It leads to a letter and to the lord's
/// alliance; in the chat to a private talk, or the lord can be reported.
///
///     engine::make<RankTipsView>(reply)->show();
///
/// A screen whose rows lead to cards only adds a CardOpener.
class RankTipsView : public PopupFrameView
{
public:
    enum class Mode
    {
        ranking, ///< Anywhere but in the chat.
        chat
    };

    static constexpr std::string_view CLOSED = "closeView"; ///< Tells the event bus that a card has closed.

    explicit RankTipsView(const Message& reply, Mode wanted = Mode::ranking);

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;
    void onClosed() override;

private:
    void buildPerson();
    void buildStanding();
    void buildActions();
    Button* buildAction(int place, std::string_view captionId, std::string name);

    void lookAtAlliance();
    void giveUpLooking();
    void onAlliance(const Message& reply);
    void onMembers(const Message& reply);
    void onReported(const Message& reply);

    Mode mode;
    Record lord;
    Record alliance;             ///< Without fields until the server has answered.
    bool awaitsAlliance = false; ///< The card is out of sight until its alliance is known.

    TextField* title = nullptr;
    Container* page = nullptr; ///< All below the title.

    // Null where the card doesn't offer it.
    Button* mailBtn = nullptr;
    Button* allianceBtn = nullptr;
    Button* chatBtn = nullptr;
    Button* reportBtn = nullptr;
};
