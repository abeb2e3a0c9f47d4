#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/chat/ChatLine.h"

struct Message;

/// Keeps what was said since the game began, as far as there is room, and sends what the player says.
class ChatLogic : public Logic, public Singleton<ChatLogic>
{
public:
    static constexpr std::size_t MSG_LEN = 20; ///< Lines of a channel, and conversations.

    /// For getMsg: what was said last in all channels but GM.
    static constexpr int NEWEST = 9;

    /// To whom a line goes, as the server numbers them.
    enum Audience
    {
        TO_WORLD = 1,
        TO_LORD = 6,
        TO_ALLIANCE = 7
    };

    void listen() override;
    void forget() override;

    /// Nothing is kept: the server sends public lines back, and private ones are for addMsg.
    void reqSendChatMsg(int type, const std::string& msg, const std::string& recvName);

    /// The lines of a channel, the oldest first. Private ones are in the conversations.
    const std::vector<ChatLine>& getMsg(int type) const;
    void addMsg(int type, const ChatLine& item);

    /// The oldest first. Each keeps its place until all are cleared.
    const std::vector<Conversation>& conversations() const { return privateMsgs; }

    /// Begins a conversation if there is none with that lord.
    std::size_t getIndexByName(const std::string& name);
    int getPrivateConvationNum() const { return static_cast<int>(privateMsgs.size()); }
    void clearPrivate();

private:
    void onMessage(const Message& push);
    void addPrivate(const ChatLine& item);

    std::vector<ChatLine> worldMsgs;
    std::vector<ChatLine> allianceMsgs;
    std::vector<ChatLine> gmMsgs;
    std::vector<ChatLine> newestMsgs;
    std::vector<Conversation> privateMsgs;
};
