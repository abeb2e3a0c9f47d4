/*
 * Turns the payload of one frame into a message: the head first, then a body whose fields are read
 * in the order of the schema's layout. The entry points at the end put a FrameReader over the
 * payload, and a successful read shortens the rest that all its methods share, so the order of
 * reads decides what the bytes mean. The first read that fails stops those behind it. What was
 * read until then stays in the body, and the result is marked brokenOff.
 */
#include "net/protocol/FrameReader.h"

#include "net/protocol/Utf8.h"

#include <algorithm>
#include <string>
#include <utility>

namespace
{

/// No list of the game is nearly as long. Of one that claims to be, the rest is read over: each element may
/// become a row on the screen.
constexpr std::size_t longestList = 2000;

/// Adds an element to a list, if there is one.
template<class Element, class Read>
bool append(std::vector<Element>& list, std::optional<Read> element)
{
    if (!element)
    {
        return false;
    }
    // Numbers arrive as 64 bits and are narrowed to the element here. An unsigned 32-bit
    // 4294967295 becomes -1 in a list of int; its bits stay the same.
    list.push_back(static_cast<Element>(*std::move(element)));
    return true;
}

/// Takes fields off the front of a frame. Everything in here returns false, or nothing, where the frame ends
/// too early.
class FrameReader
{
public:
    explicit FrameReader(std::span<const std::uint8_t> payload) : rest(payload) {}

    std::optional<MessageHead> readHead();
    bool readRecord(Record& record);

    /// Reads the one field of a refusal.
    bool readRefusal(Record& body);

private:
    template<class Number>
    std::optional<std::int64_t> read();

    std::optional<std::int64_t> readNumber(FieldType type);
    std::optional<std::string> readText();
    bool readField(const FieldDefinition& field, Value& value);
    bool readList(const FieldDefinition& field, Value& value);

    template<class Element, class ReadElement>
    bool readElements(std::size_t count, std::size_t usualSize, Value& value, ReadElement readElement);

    std::span<const std::uint8_t> rest;
};

// Reads the highest byte first and leaves the rest untouched when it is too short. The cast to
// Number gives the sign: FF FE collects as 65534, which is -2 for a 16-bit signed field and stays
// 65534 for an unsigned one.
template<class Number>
std::optional<std::int64_t> FrameReader::read()
{
    if (rest.size() < sizeof(Number))
    {
        return std::nullopt;
    }
    std::uint64_t bits = 0;
    for (const std::uint8_t byte : rest.first(sizeof(Number)))
    {
        bits = bits << 8 | byte;
    }
    rest = rest.subspan(sizeof(Number));
    return static_cast<std::int64_t>(static_cast<Number>(bits));
}

std::optional<MessageHead> FrameReader::readHead()
{
    // Four fields of two bytes and two of four. Checked once for all of them, because the reads
    // below are dereferenced without a look.
    if (rest.size() < 16)
    {
        return std::nullopt;
    }
    MessageHead head;
    head.len = static_cast<int>(*read<std::int16_t>());
    head.ver = static_cast<int>(*read<std::int16_t>());
    head.id = static_cast<int>(*read<std::int16_t>());
    head.type = static_cast<int>(*read<std::int16_t>());
    // On the wire act2 comes before act.
    head.act2 = static_cast<std::uint32_t>(*read<std::uint32_t>());
    head.act = static_cast<std::uint32_t>(*read<std::uint32_t>());
    return head;
}

std::optional<std::int64_t> FrameReader::readNumber(FieldType type)
{
    switch (type)
    {
    case FieldType::int8:
        return read<std::int8_t>();
    case FieldType::uint8:
        return read<std::uint8_t>();
    case FieldType::int16:
        return read<std::int16_t>();
    case FieldType::uint16:
        return read<std::uint16_t>();
    case FieldType::int32:
        return read<std::int32_t>();
    case FieldType::uint32:
        return read<std::uint32_t>();
    case FieldType::int64:
    case FieldType::uint64:
        // Both kinds share the signed type, so an unsigned value above the signed maximum comes
        // out negative, with its bits kept.
        return read<std::int64_t>();
    case FieldType::text:
    case FieldType::record:
    case FieldType::unknown:
        return std::nullopt;
    }
    return std::nullopt;
}

// The length counts the bytes of the text without its own two: 00 02 68 69 gives "hi". The rest
// moves on by the bytes received, not by the size of the repaired text, or the next field would
// start in the wrong place.
std::optional<std::string> FrameReader::readText()
{
    const std::optional<std::int64_t> length = read<std::uint16_t>();
    if (!length || rest.size() < static_cast<std::size_t>(*length))
    {
        return std::nullopt;
    }
    const auto bytes = rest.first(static_cast<std::size_t>(*length));
    rest = rest.subspan(bytes.size());
    return repairUtf8({reinterpret_cast<const char*>(bytes.data()), bytes.size()});
}

// The record must have a layout. Fields behind the first one that fails are not tried, since
// nobody knows where they would begin.
bool FrameReader::readRecord(Record& record)
{
    const std::optional<std::int64_t> length = read<std::uint16_t>();
    if (!length)
    {
        return false;
    }
    if (*length == 0)
    {
        return true; // A record without fields; otherwise the length says nothing that the fields don't.
    }
    return std::ranges::all_of(record.layout()->fields, [this, &record](const FieldDefinition& field)
                               { return readField(field, record.value(field)); });
}

// In a refusal the field follows the head directly, without the record length that readRecord
// expects. The layout of the body must name "result".
bool FrameReader::readRefusal(Record& body)
{
    const FieldDefinition& result = *body.layout()->find("result");
    return readField(result, body.value(result));
}

bool FrameReader::readField(const FieldDefinition& field, Value& value)
{
    if (field.isList)
    {
        return readList(field, value);
    }
    if (field.type == FieldType::record)
    {
        Record record(*field.record);
        const bool isComplete = readRecord(record);
        // Stored before the outcome is looked at, so that the fields in front of a break survive.
        // A broken text or number leaves its value as it was.
        value = Box(std::move(record));
        return isComplete;
    }
    if (field.type == FieldType::text)
    {
        std::optional<std::string> text = readText();
        if (!text)
        {
            return false;
        }
        value = Box(*std::move(text));
        return true;
    }
    const std::optional<std::int64_t> number = readNumber(field.type);
    if (number)
    {
        value = *number;
    }
    return number.has_value();
}

bool FrameReader::readList(const FieldDefinition& field, Value& value)
{
    const std::optional<std::int64_t> received = read<std::int32_t>();
    if (!received)
    {
        return false;
    }
    // The count is signed on the wire. A negative one, such as -1, gives an empty list that counts
    // as complete.
    const std::size_t count = *received > 0 ? static_cast<std::size_t>(*received) : 0;

    switch (field.type)
    {
    case FieldType::text:
        return readElements<std::string>(
            count, 2, value, [this](std::vector<std::string>& texts) { return append(texts, readText()); });
    case FieldType::record:
        // The size is only an estimate for reserving: two bytes of length and at least one for a
        // field. A record sent with length 0 is shorter.
        return readElements<Record>(count, 2 + field.record->fields.size(), value,
                                    [this, &field](std::vector<Record>& records)
                                    { return readRecord(records.emplace_back(*field.record)); });
    case FieldType::int64:
    case FieldType::uint64:
        return readElements<std::int64_t>(count, 8, value,
                                          [this](std::vector<std::int64_t>& numbers)
                                          { return append(numbers, read<std::int64_t>()); });
    // Elements of an unknown type have no known size and can't be stepped over. Only an empty list
    // lets the fields behind it be read.
    case FieldType::unknown:
        value = Box<std::vector<Record>>();
        return count == 0;
    case FieldType::int8:
    case FieldType::uint8:
    case FieldType::int16:
    case FieldType::uint16:
    case FieldType::int32:
    case FieldType::uint32:
        // Numbers of up to 32 bits share a list of int, whatever their width on the wire. One byte
        // is the smallest of them.
        return readElements<int>(count, 1, value,
                                 [this, &field](std::vector<int>& numbers)
                                 { return append(numbers, readNumber(field.type)); });
    }
    return false;
}

// Reserves no more than the remaining bytes make likely: a claimed million of 8-byte numbers with
// 100 bytes left reserves 12. The loop ends early on such a claim, because an element either uses
// up at least one byte or fails.
template<class Element, class ReadElement>
bool FrameReader::readElements(std::size_t count, std::size_t usualSize, Value& value,
                               ReadElement readElement)
{
    std::vector<Element> elements;
    // A broken frame may claim any count.
    elements.reserve(std::min({count, rest.size() / usualSize, longestList}));
    bool isComplete = true;
    for (std::size_t element = 0; isComplete && element < count; ++element)
    {
        isComplete = readElement(elements);
        // Elements beyond the limit are still read, so that the rest stands at the field behind
        // the list, and are then dropped: the 2001st is added and cut off again at once.
        elements.resize(std::min(elements.size(), longestList));
    }
    // A list that breaks off keeps the elements it has, the last record perhaps only half filled.
    value = Box(std::move(elements));
    return isComplete;
}

ReadMessage finish(const MessageHead& head, Record body, bool isComplete)
{
    return {{.head = head, .body = std::move(body)}, isComplete ? Reading::complete : Reading::brokenOff};
}

// Without a layout the bytes behind the head are left unread and the head alone is handed on. It
// returns a message in either case; only a broken head makes the callers return nothing.
std::optional<ReadMessage> readOrdinary(FrameReader& reader, const MessageHead& head,
                                        const RecordDefinition* layout)
{
    if (!layout)
    {
        return ReadMessage{{.head = head, .body = {}}, Reading::unknownCode};
    }
    Record body(*layout);
    const bool isComplete = reader.readRecord(body);
    return finish(head, std::move(body), isComplete);
}

} // namespace

std::optional<ReadMessage> readReply(std::span<const std::uint8_t> payload)
{
    FrameReader reader(payload);
    const std::optional<MessageHead> head = reader.readHead();
    if (!head)
    {
        return std::nullopt;
    }
    // The type is looked at before the code, because a refusal has a layout of its own and is read
    // without a record length.
    if (head->type == Message::refusal)
    {
        Record body(Schema::ins().refusal(head->id));
        const bool isComplete = reader.readRefusal(body);
        return finish(*head, std::move(body), isComplete);
    }
    return readOrdinary(reader, *head, Schema::ins().reply(head->id));
}

std::optional<ReadMessage> readRequest(std::span<const std::uint8_t> payload)
{
    FrameReader reader(payload);
    const std::optional<MessageHead> head = reader.readHead();
    return head ? readOrdinary(reader, *head, Schema::ins().request(head->id)) : std::nullopt;
}
