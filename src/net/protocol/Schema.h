#pragma once

#include <cstddef>
#include <cstdint>
#include <deque>
#include <map>
#include <optional>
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

/// Knows the layout of everything that game and server say to each other, and which record belongs to which
/// message code.
class Schema
{
public:
    /// The layouts that the game speaks, from data/protocol/messages.txt.
    static const Schema& ins();

    /// Each line describes a record ("mail ver:short ids:int[]") or gives a code its request and reply.
    explicit Schema(std::string_view text);
    Schema(const Schema&) = delete;
    Schema& operator=(const Schema&) = delete;

    /// Null when there is none.
    const RecordDefinition* find(std::string_view recordName) const;
    const RecordDefinition* request(int code) const;
    const RecordDefinition* reply(int code) const;

    /// What the reply becomes when the server refuses: the same fields, of which only `result` is present.
    const RecordDefinition& refusal(int code) const;

    /// Every code that is a request, a reply or both, in ascending order.
    std::vector<int> codes() const;

private:
    struct Exchange
    {
        const RecordDefinition* request = nullptr;
        const RecordDefinition* reply = nullptr;
        const RecordDefinition* refusal = nullptr;
    };

    void readFields(std::string_view line);
    void readExchange(std::string_view line);
    FieldDefinition readField(std::string_view text) const;
    const RecordDefinition& makeRefusal(const RecordDefinition* reply);

    std::map<std::string, RecordDefinition, std::less<>> records;
    std::map<int, Exchange> exchanges;
    std::deque<RecordDefinition> refusals; // Never moves what it holds.
    RecordDefinition bareRefusal;
};
