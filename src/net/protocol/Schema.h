#pragma once

#include <cstddef>
#include <cstdint>
#include <deque>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

enum class FieldType
{
    int8,
    uint8,
    int16,
    uint16,
    int32,
    uint32,
    int64,
    uint64,
    text,
    record,
    unknown ///< The type of one list, which nobody has ever defined; it can only be read while it is empty.
};

struct RecordDefinition;

struct FieldDefinition
{
    std::string name;
    FieldType type = FieldType::unknown;
    const RecordDefinition* record = nullptr; ///< Its layout, when the type is a record.
    bool isList = false;
    std::size_t slot =
        0; ///< Where a record keeps the value. Two fields of one name share it: the later wins.
};

/// The layout of one record: its fields in the order in which they travel.
struct RecordDefinition
{
    std::string name;
    std::vector<FieldDefinition> fields;
    std::size_t slotCount = 0;

    const FieldDefinition* find(std::string_view fieldName) const;
    void add(FieldDefinition field);
};

/// Everything about one message code, a row of data/protocol/codes.tsv.
struct MessageCode
{
    int code = 0;
    const RecordDefinition* request = nullptr; ///< Null when there is none; so is the reply.
    const RecordDefinition* reply = nullptr;
    const RecordDefinition* refusal = nullptr; ///< See Schema::refusal.
    std::vector<std::string> names;            ///< Of the code, in ProtocolCode.
    std::vector<std::string> eventNames;       ///< Of its event, in ServerEventType.
    std::vector<int> raises;                   ///< The codes of the events that its reply raises, in order.
    bool isOrder = false;                      ///< The player is told when it gets lost, or its answer.
};

/// Knows the layout of everything that game and server say to each other, and what belongs to which message
/// code.
class Schema
{
public:
    /// What the game speaks, from data/protocol/.
    static const Schema& ins();

    /// Each line of `layouts` describes a record ("mail ver:short ids:int[]"), each of `table` a message.
    Schema(std::string_view layouts, std::string_view table);
    Schema(const Schema&) = delete;
    Schema& operator=(const Schema&) = delete;

    /// Null when there is none.
    const RecordDefinition* find(std::string_view recordName) const;

    /// Whether any record has a field of that name.
    bool hasField(std::string_view name) const { return fieldNames.contains(name); }

    const RecordDefinition* request(int code) const;
    const RecordDefinition* reply(int code) const;

    /// What the reply becomes when the server refuses: the same fields, of which only `result` is present.
    const RecordDefinition& refusal(int code) const;

    /// The codes of the events that a reply raises; mostly its own, none for replies that nobody hears.
    const std::vector<int>& eventsOf(int code) const;

    bool isOrder(int code) const;

    /// "GetUserInfo" for people who read logs; its digits when the code has no name.
    std::string nameOf(int code) const;

    /// Every message in the order of the codes.
    const std::map<int, MessageCode>& messages() const { return codes; }

private:
    void readFields(std::string_view line);
    void readCode(std::string_view line);
    FieldDefinition readField(std::string_view text) const;
    const RecordDefinition& makeRefusal(const RecordDefinition* reply);

    std::map<std::string, RecordDefinition, std::less<>> records;
    std::set<std::string, std::less<>> fieldNames;
    std::map<int, MessageCode> codes;
    std::deque<RecordDefinition> refusals; // Never moves what it holds.
    RecordDefinition bareRefusal;
};
