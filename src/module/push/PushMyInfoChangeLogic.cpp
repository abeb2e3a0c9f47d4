/*
 * Turns three kinds of server pushes into actions. A change notice leads to requests that fetch
 * the changed data anew, news is cut into pieces for the marquee, and a block notice ends the game
 * with a message. The marquee shares msgList and index with this class: the list is rebuilt here,
 * while index decides whether the news behind it is kept for the next push.
 */
#include "module/push/PushMyInfoChangeLogic.h"

#include "conf/PlugEventType.h"
#include "module/msgBox/MsgBox.h"
#include "module/player/QCashLogic.h"
#include "net/ProtocolCode.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/TextUtil.h"

#include <algorithm>
#include <span>

namespace
{

constexpr std::size_t pieceLength = 54;
constexpr std::size_t mostRepeats = 20;  // Whoever announces more than that has mistyped.
constexpr std::size_t mostWaiting = 100; // Nobody will wait for what comes behind them.
constexpr std::size_t mostChanges = 100; // Each costs a request.

/// Asks again for what has changed.
void refresh(int type, int cityId)
{
    MessageSender& sender = MessageSender::ins();
    switch (type)
    {
    case 1:
    case 10:
    case 11:
        sender.GetMineInfo(cityId);
        break;
    case 2:
        sender.GetMineCity(cityId);
        break;
    case 3:
        sender.getTaskList(ProtocolCode::GetMaterial);
        break;
    case 4:
        sender.GetUserItems();
        break;
    case 5:
        sender.GetAllMineWeapons();
        break;
    case 6:
        sender.GetAllMineHero();
        break;
    case 9:
        QCashLogic::ins().reqQCash();
        break;
    default:
        break;
    }
}

std::string reasonOf(int blockType)
{
    switch (blockType)
    {
    case 0:
        return "Your account has been frozen.Contact customer service for assistance.";
    case 1:
        return "Your game gear has been shielding.Contact customer service for assistance.";
    default:
        return "";
    }
}

} // namespace

void PushMyInfoChangeLogic::listen()
{
    addListener(ServerEventType::AFTER_MY_INFO_CHANGED, this, &PushMyInfoChangeLogic::onChanged);
    addListener(ServerEventType::MARQUEE, this, &PushMyInfoChangeLogic::onNews);
    addListener(ServerEventType::TITLE, this, &PushMyInfoChangeLogic::onBlocked);
}

void PushMyInfoChangeLogic::onChanged(const Message& push)
{
    const std::vector<Record>& changes = push.getList("changeinfos");
    // The limit is also held to the size of the list, since first() must not be asked for more
    // than the span has.
    for (const Record& change : std::span(changes).first(std::min(changes.size(), mostChanges)))
    {
        refresh(change.getInt("type"), change.getInt("cityid"));
    }
}

void PushMyInfoChangeLogic::onNews(const Message& push)
{
    // A negative number becomes 0 before the cast, which would otherwise turn it into a huge
    // unsigned one.
    const auto repeats = static_cast<std::size_t>(std::max(0, push.getInt("index")));
    // The smallest limit wins: 50 repeats with 95 texts waiting add min(50, 20, 5) = 5. As this
    // keeps msgArr at 100 or fewer, the subtraction can't wrap around.
    msgArr.insert(msgArr.end(), std::min({repeats, mostRepeats, mostWaiting - msgArr.size()}),
                  push.getText("msg"));
    // Built anew from the whole of msgArr, so news kept from an earlier push is cut again along
    // with the latest.
    msgList.clear();
    for (const std::string& news : msgArr)
    {
        const std::vector<std::string> pieces = cutIntoPieces(news, pieceLength);
        msgList.insert(msgList.end(), pieces.begin(), pieces.end());
    }
    // Only a resting marquee lets the texts go; while it runs they stay and count towards
    // mostWaiting.
    if (index == 0)
    {
        msgArr.clear();
    }
    sendEvent(PlugEventType::MARGUEE);
}

void PushMyInfoChangeLogic::onBlocked(const Message& push)
{
    if (push.isRefused())
    {
        return; // Says nothing of the account.
    }
    sendEvent(PlugEventType::EXIT_GAME); // First, for it takes all dialogs away.
    MsgBox::ins().showMsg(reasonOf(push.getInt("type")));
}
