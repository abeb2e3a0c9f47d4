/*
 * Builds messages with the layout that the schema has for their code, and judges replies by their
 * type and their "result" record. A code without a layout gets an empty body.
 */
#include "net/protocol/Message.h"

#include <utility>

Message Message::request(int code, std::uint32_t act)
{
    Message message{.head = {.id = code, .act = act}, .body = {}};
    if (const RecordDefinition* const layout = Schema::ins().request(code))
    {
        message.body = Record(*layout);
        message.body.set("ver", 1);
    }
    return message;
}

Message Message::reply(int code)
{
    const RecordDefinition* const layout = Schema::ins().reply(code);
    return {.head = {.id = code}, .body = layout ? Record::defaults(*layout) : Record()};
}

Message Message::refuse(int code, std::uint32_t resultCode)
{
    Message message{.head = {.id = code, .type = refusal}, .body = Record(Schema::ins().refusal(code))};
    Record result = Record::defaults("result");
    result.set("id", resultCode);
    message.body.set("result", std::move(result));
    return message;
}

bool Message::isSuccess() const
{
    return !isRefused() && resultCode() == 0;
}

bool Message::isRefused() const
{
    // A result without its id counts as a refusal, so a reply that broke off before it isn't taken
    // for a success.
    const bool namesResult = body.layout() && body.layout()->find("result");
    return head.type == refusal || (namesResult && !body.getRecord("result").has("id"));
}

std::uint32_t Message::resultCode() const
{
    const bool namesResult = body.layout() && body.layout()->find("result");
    // Where the layout names no result the code is 0, and only the type can make it a refusal.
    return namesResult ? static_cast<std::uint32_t>(body.getRecord("result").getInt("id")) : 0;
}
