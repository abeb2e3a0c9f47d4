#include "net/CMDObject.h"

#include "engine/platform/Log.h"
#include "net/LinkView.h"
#include "net/protocol/FrameReader.h"
#include "net/protocol/FrameWriter.h"

#include <algorithm>
#include <ranges>

bool CMDObject::encode(const Message& request, std::vector<std::uint8_t>& frame)
{
    if (!request.body.layout() || !writeFrame(request, frame))
    {
        engine::log::warning("request {} can't be written", request.head.id);
        return false;
    }
    engine::log::trace("request {}, {} bytes", request.head.id, frame.size());
    msgIdArr.try_emplace(request.head.id, 0);
    textLoading();
    return true;
}

std::optional<Message> CMDObject::decode(std::span<const std::uint8_t> payload)
{
    std::optional<ReadMessage> read = readReply(payload);
    if (!read)
    {
        return std::nullopt;
    }
    const int code = read->message.head.id;
    engine::log::trace("reply {}, {} bytes", code, payload.size());
    switch (read->reading)
    {
    case Reading::complete:
        break;
    case Reading::unknownCode:
        engine::log::trace("没有消息对应的结构！！！！");
        break;
    case Reading::brokenOff:
        engine::log::trace("Error:Decode Fail {}, {} bytes", code, payload.size());
        break;
    }
    if (msgIdArr.erase(code) > 0) // What nobody awaits leaves the cover to whoever needs it.
    {
        textLoading();
    }
    return std::move(read->message);
}

int CMDObject::countSecond()
{
    int longest = 0;
    for (auto& [code, seconds] : msgIdArr)
    {
        longest = std::max(longest, ++seconds);
    }
    return longest;
}

void CMDObject::losePending()
{
    const auto codes = std::views::keys(msgIdArr);
    lost.insert(codes.begin(), codes.end());
    msgIdArr.clear();
}

void CMDObject::textLoading() const
{
    if (msgIdArr.empty())
    {
        LinkView::ins().hideWaiting();
    }
    else
    {
        LinkView::ins().showWaiting("");
    }
}
