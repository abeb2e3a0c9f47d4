#pragma once

#include "net/protocol/Record.h"

#include <cstdint>

/// What travels in front of every message.
struct MessageHead
{
    int len = 16;
    int ver = 1;
    int id = 0; ///< The message code; a reply carries the code of its request.
    int type = 1;
    std::uint32_t act2 = 0;
    std::uint32_t act = 0; ///< A tag that the sender chooses.
};

/// One message between game and server.
struct Message
{
    static constexpr int ordinary = 1;
    static constexpr int refusal = 4; ///< The type of a reply that carries nothing but a result code.

    MessageHead head;
    Record body;

    /// Messages to be filled in. The body has no fields when the code has no such message.
    static Message request(int code, std::uint32_t act = 0);
    static Message reply(int code);
    static Message refuse(int code, std::uint32_t resultCode);

    /// Did the server do what we asked? Handlers of replies ask this before they believe the rest. It says no
    /// to a refusal, to a result code other than 0, and to a reply that broke off before its result.
    bool isSuccess() const;

    /// Did nothing happen at all? True for a refusal and for a reply that broke off before its result. This
    /// is the question of handlers that act whatever the result code says, as those of the server's own news.
    bool isRefused() const;

    /// The server's reason, for the texts of errors; 0 is success.
    std::uint32_t resultCode() const;

    // The fields of the body.
    bool has(std::string_view field) const { return body.has(field); }
    int getInt(std::string_view field, int absent = 0) const { return body.getInt(field, absent); }
    std::int64_t getNumber(std::string_view field) const { return body.getNumber(field); }
    const std::string& getText(std::string_view field) const { return body.getText(field); }
    const Record& getRecord(std::string_view field) const { return body.getRecord(field); }
    const std::vector<Record>& getList(std::string_view field) const { return body.getList(field); }
    const std::vector<int>& getInts(std::string_view field) const { return body.getInts(field); }
    const std::vector<std::string>& getTexts(std::string_view field) const { return body.getTexts(field); }
};
