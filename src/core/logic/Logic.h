#pragma once

#include "core/notice/Dispatcher.h"
#include "core/notice/IListen.h"

#include <string>
#include <string_view>

/// Base of feature logic: hears the server, keeps the feature's state and announces what changed. Screens
/// read the state then; only what ends with a screen, such as an order and its outcome, the screen may settle
/// with the server itself. A feature looks after itself, and no other one knows of it:
///
///     class FalconLogic : public Logic, public Singleton<FalconLogic>
///     {
///     public:
///         void listen() override;
///         void forget() override;
///         void reqFalcons() { MessageSender::ins().GetFalcons(); }
///         void feed(int falconId) { MessageSender::ins().FeedFalcon(falconId); }
///
///         std::vector<Falcon> falcons;
///
///     private:
///         void onFalcons(const Message& reply);
///     };
///
///     void FalconLogic::listen()
///     {
///         addListener(LogicEventType::PLAYER_BELONGINGS, this, &FalconLogic::reqFalcons);
///         addListener(ServerEventType::FALCONS, this, &FalconLogic::onFalcons);
///     }
///
///     void FalconLogic::forget()
///     {
///         falcons.clear();
///     }
///
///     void FalconLogic::onFalcons(const Message& reply)
///     {
///         if (reply.isSuccess())
///         {
///             const std::vector<Record>& list = reply.getList("falcons");
///             falcons.assign(list.begin(), list.end());
///             sendEvent(LogicEventType::FALCONS);
///         }
///     }
///
/// Enter it in conf/LogicList.cpp, which calls listen() and forget().
class Logic : public Dispatcher, public IListen
{
public:
    void listen() override {}

    /// Another account signs in: drops everything that belongs to the player.
    virtual void forget() {}

protected:
    ~Logic() = default;

    /// Lets the screens hear an answer as the server has sent it, unless it refuses.
    template<class Reply>
    void passOn(const Reply& reply, std::string_view event)
    {
        if (reply.isSuccess())
        {
            sendEvent(event, reply);
        }
    }

    /// An interface text exactly as stored, with its placeholders; empty when there is none.
    std::string L(std::string_view id) const;
};
