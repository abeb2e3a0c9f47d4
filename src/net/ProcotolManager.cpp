#include "net/ProcotolManager.h"

#include "conf/PlugEventType.h"
#include "core/notice/GameEvent.h"
#include "core/notice/PublicNotifier.h"
#include "engine/platform/Log.h"
#include "engine/platform/MainLoop.h"
#include "model/lang/UITextConf.h"
#include "net/CMDObject.h"
#include "net/LinkView.h"
#include "net/ProtocolCode.h"
#include "net/RequestEvents.h"
#include "net/ServerEventType.h"
#include "net/protocol/Schema.h"
#include "net/requests/MessageSender.h"

#include <algorithm>
#include <string>

namespace
{

constexpr int retryMilliseconds = 3000;
const std::string connectingTip = "The game is connecting to the server";

constexpr std::uint32_t notLoggedIn = 1001001; ///< On this connection; a new one begins so.
constexpr std::uint32_t noLordYet = 1004;

/// One more dot for each attempt, up to three.
std::string tipOfAttempt(int attempt)
{
    std::string tip = connectingTip;
    for (int dot = 0; dot < attempt % 4; ++dot)
    {
        tip += " .";
    }
    return tip;
}

} // namespace

ProcotolManager::ProcotolManager()
    : retry(
          retryMilliseconds, [this] { reconnect(); }, 1)
{
    StringSocket::ins().setListener(*this);
}

void ProcotolManager::connect(const std::string& ip, std::uint16_t port)
{
    addListener(PlugEventType::EXIT_GAME, this, &ProcotolManager::disconnect);
    disconnect();
    host = ip;
    gamePort = port;
    lastAttempt = -retryMilliseconds; // If it is lost at once, the next one need not wait.
    attempts = 1;
    patience.start();
    LinkView::ins().showWaiting(connectingTip);
    StringSocket::ins().connect(host, gamePort);
}

void ProcotolManager::disconnect()
{
    retry.reset();
    patience.reset();
    StringSocket::ins().close();
    CMDObject::ins().losePending();
    CMDObject::ins().takeLost();
    reconNum = 0;
    standing = Standing::unannounced;
    awaitsLogin = false;
}

bool ProcotolManager::send(const Message& request)
{
    awaitsLogin = awaitsLogin || request.head.id == ProtocolCode::UserLogin;
    const bool isSent = StringSocket::ins().sendObjct(request);
    if (!isSent)
    {
        tellFailed(request);
    }
    return isSent;
}

/// The player can answer a question while the game connects and logs in again. If that gives an order, it
/// would vanish unnoticed.
void ProcotolManager::tellFailed(const Message& request)
{
    if (Schema::ins().isOrder(request.head.id))
    {
        LinkView::ins().showMessage(uiText("0100035"));
    }
}

void ProcotolManager::onConnected()
{
    reconNum = 0;
    LinkView::ins().hideWaiting();
    if (standing == Standing::unannounced)
    {
        standing = Standing::signingIn;
        sendEvent(ServerEventType::CONNECTED);
    }
    else if (awaitsLogin)
    {
        MessageSender::ins().TovLogin();
    }
    else if (standing == Standing::inside)
    {
        // The server refuses the first request and so has us log in: it must not be the player's next order.
        MessageSender::ins().GetMineCity(0);
    }
}

void ProcotolManager::onClosed()
{
    CMDObject::ins().losePending();
    if (!givesUp())
    {
        const bool wasJustMade = engine::MainLoop::ins().milliseconds() - lastAttempt < retryMilliseconds;
        wasJustMade ? retryLater(tipOfAttempt(reconNum)) : reconnect();
    }
}

void ProcotolManager::onFailed()
{
    CMDObject::ins().losePending();
    if (!givesUp())
    {
        retryLater(tipOfAttempt(reconNum) + "\nIOERROR");
    }
}

bool ProcotolManager::givesUp()
{
    constexpr int mostAttempts = 3;
    const bool isSigningIn = standing == Standing::unannounced || standing == Standing::signingIn;
    if (!isSigningIn || attempts < mostAttempts)
    {
        return false;
    }
    disconnect();
    LinkView::ins().hideWaiting();
    LinkView::ins().showMessage(uiText("0100035"));
    return true;
}

/// A server that keeps the player behind the cover for an answer is as good as gone, whatever else it says.
void ProcotolManager::onSecond()
{
    constexpr int longestWait = 30;
    if (LinkView::ins().isWaiting() && CMDObject::ins().countSecond() >= longestWait)
    {
        StringSocket::ins().close();
        onClosed();
    }
}

void ProcotolManager::retryLater(const std::string& tip)
{
    retry.reset();
    retry.start();
    LinkView::ins().showWaiting(tip);
}

void ProcotolManager::reconnect()
{
    ++attempts;
    ++reconNum;
    lastAttempt = engine::MainLoop::ins().milliseconds();
    LinkView::ins().showWaiting(tipOfAttempt(reconNum));
    StringSocket::ins().connect(host, gamePort);
}

void ProcotolManager::onMessage(const Message& message)
{
    const bool isRefusal = message.head.type == Message::refusal;
    if (message.head.id == ProtocolCode::UserLogin)
    {
        awaitsLogin = false;
        if (!isRefusal || message.resultCode() == noLordYet)
        {
            standing = Standing::inside;
        }
    }
    if (isRefusal)
    {
        onRefusal(message);
    }
    else
    {
        route(message);
        if (message.head.id == ProtocolCode::UserLogin)
        {
            tellLost();
        }
    }
}

void ProcotolManager::tellLost()
{
    const std::set<int> lost = CMDObject::ins().takeLost();
    for (const int code : lost)
    {
        sendEvent(lossOf(code));
    }
    if (std::ranges::any_of(lost, [](int code) { return Schema::ins().isOrder(code); }))
    {
        LinkView::ins().warn(uiText("0100041"));
    }
}

/// The notice brings all of the refusal: its head says which request it answers.
void ProcotolManager::onRefusal(const Message& message)
{
    const bool isLogin = message.head.id == ProtocolCode::UserLogin;
    const std::uint32_t reason = message.resultCode();
    if (reason == notLoggedIn && !isLogin)
    {
        if (!awaitsLogin)
        {
            MessageSender::ins().TovLogin();
        }
        tellFailed(message);
        route(message);
    }
    else if (reason == noLordYet)
    {
        route(message);
    }
    else
    {
        if (isLogin)
        {
            turnAway();
        }
        PublicNotifier::ins().sendEvent(GameEvent::ProtocolError, message);
        sendEvent(refusalOf(message.head.id), message);
    }
}

/// Nobody fights with the server for the place that they have lost.
void ProcotolManager::turnAway()
{
    if (standing == Standing::signingIn)
    {
        disconnect();
        LinkView::ins().hideWaiting();
    }
    else
    {
        standing = Standing::turnedAway;
    }
}

void ProcotolManager::route(const Message& message)
{
    const int code = message.head.id;
    const std::vector<int>& events = Schema::ins().eventsOf(code);
    if (events.empty())
    {
        engine::log::trace("nobody hears the reply {}", Schema::ins().nameOf(code));
    }
    for (const int eventCode : events)
    {
        sendEvent("server_event_" + std::to_string(eventCode), message);
    }
    if (message.isRefused())
    {
        return;
    }
    if (code == ProtocolCode::DegradeBuilding)
    {
        LinkView::ins().showMessage("Building level down!");
    }
    else if (code == ProtocolCode::LoadRenameing)
    {
        MessageSender::ins().GetUserItems(); // The new name used up an item.
    }
}
