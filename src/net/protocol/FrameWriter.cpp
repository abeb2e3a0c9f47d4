/*
 * Writes a message into the caller's vector: the frame's length, the head, then the fields in the
 * order of the layout, as FrameReader expects them. The lengths of the frame and of records are
 * first written as two zero bytes, and closeLength fills them in once the end is known. A failure
 * is passed up through all callers, and what the vector holds then must not be sent.
 */
#include "net/protocol/FrameWriter.h"

#include <algorithm>
#include <cstddef>

namespace
{

constexpr std::size_t longest = 65535; ///< Of a frame, a record or a text.

/// Puts fields behind each other. Everything in here returns false when something is missing or too long.
class FrameWriter
{
public:
    // The vector is emptied at once, so its earlier content is gone even when writing fails.
    explicit FrameWriter(std::vector<std::uint8_t>& target) : frame(target) { frame.clear(); }

    bool writeMessage(const Message& message);

private:
    void writeHead(const MessageHead& head);
    bool writeBody(const Message& message);
    void writeNumber(std::int64_t number, std::size_t size);
    bool writeText(const std::string& text);
    bool writeRecord(const Record& record, const RecordDefinition& layout);
    bool writeField(const FieldDefinition& field, const Value& value);
    bool writeList(const FieldDefinition& field, const Value& value);

    template<class Element, class WriteElement>
    bool writeElements(const Value& value, WriteElement writeElement);

    /// Fills the length in front of what has been written since.
    bool closeLength(std::size_t begin);

    std::vector<std::uint8_t>& frame;
};

std::size_t sizeOf(FieldType type)
{
    switch (type)
    {
    case FieldType::int8:
    case FieldType::uint8:
        return 1;
    case FieldType::int16:
    case FieldType::uint16:
        return 2;
    case FieldType::int32:
    case FieldType::uint32:
        return 4;
    case FieldType::int64:
    case FieldType::uint64:
        return 8;
    case FieldType::text:
    case FieldType::record:
    case FieldType::unknown:
        return 0;
    }
    return 0;
}

// The frame's length includes its own two bytes, which FrameStream relies on. A message that is
// only a head takes 2 + 16 bytes and begins with 00 12.
bool FrameWriter::writeMessage(const Message& message)
{
    writeNumber(0, 2);
    writeHead(message.head);
    return writeBody(message) && closeLength(0);
}

bool FrameWriter::writeBody(const Message& message)
{
    const RecordDefinition* const layout = message.body.layout();
    if (!layout)
    {
        return true; // Some messages consist of their head.
    }
    // A refusal carries its one field without a record length around it, the way readRefusal takes
    // it.
    if (message.head.type == Message::refusal)
    {
        const FieldDefinition* const result = layout->find("result");
        return result && writeField(*result, message.body.value(*result));
    }
    return writeRecord(message.body, *layout);
}

void FrameWriter::writeHead(const MessageHead& head)
{
    // Sent as the head holds it; the length of the frame stands in front of the head and is worked
    // out separately.
    writeNumber(head.len, 2);
    writeNumber(head.ver, 2);
    writeNumber(head.id, 2);
    writeNumber(head.type, 2);
    writeNumber(head.act2, 4);
    writeNumber(head.act, 4);
}

// Sends the lowest bytes of the number, the highest of them first. -2 in two bytes is FF FE.
// Higher bits are dropped without notice: 65537 in two bytes becomes 00 01.
void FrameWriter::writeNumber(std::int64_t number, std::size_t size)
{
    const auto bits = static_cast<std::uint64_t>(number);
    for (std::size_t byte = size; byte > 0; --byte)
    {
        frame.push_back(static_cast<std::uint8_t>(bits >> 8 * (byte - 1)));
    }
}

// Needs the index of the two bytes kept free. An index stays right when the vector grows and
// moves, which a pointer would not. Beyond the limit the two bytes can't hold the length, hence
// the false.
bool FrameWriter::closeLength(std::size_t begin)
{
    const std::size_t length = frame.size() - begin;
    frame[begin] = static_cast<std::uint8_t>(length >> 8);
    frame[begin + 1] = static_cast<std::uint8_t>(length);
    return length <= longest;
}

// Unlike that of a record, this length leaves out its own two bytes.
bool FrameWriter::writeText(const std::string& text)
{
    writeNumber(static_cast<std::int64_t>(text.size()), 2);
    frame.insert(frame.end(), text.begin(), text.end());
    return text.size() <= longest;
}

// The length includes itself, so even a layout without fields gives 00 02 and never the 0 that
// readRecord takes for a record without fields.
bool FrameWriter::writeRecord(const Record& record, const RecordDefinition& layout)
{
    const std::size_t begin = frame.size();
    writeNumber(0, 2);
    return std::ranges::all_of(layout.fields, [this, &record](const FieldDefinition& field)
                               { return writeField(field, record.value(field)); }) &&
           closeLength(begin);
}

bool FrameWriter::writeField(const FieldDefinition& field, const Value& value)
{
    if (field.isList)
    {
        return writeList(field, value);
    }
    if (field.type == FieldType::text)
    {
        // Null when the value is absent or of another kind; both make the message fail.
        const auto* const text = std::get_if<Box<std::string>>(&value);
        return text && writeText(text->get());
    }
    if (field.type == FieldType::record)
    {
        const auto* const record = std::get_if<Box<Record>>(&value);
        return record && writeRecord(record->get(), *field.record);
    }
    const auto* const number = std::get_if<std::int64_t>(&value);
    writeNumber(number ? *number : 0, sizeOf(field.type));
    // An absent number has been written as zeros of its width by now. That passes for up to four
    // bytes, while an absent 64-bit number fails the message.
    return number || sizeOf(field.type) < 8;
}

bool FrameWriter::writeList(const FieldDefinition& field, const Value& value)
{
    switch (field.type)
    {
    case FieldType::text:
        return writeElements<std::string>(value, [this](const std::string& text) { return writeText(text); });
    case FieldType::record:
        return writeElements<Record>(value, [this, &field](const Record& record)
                                     { return writeRecord(record, *field.record); });
    case FieldType::unknown:
        // An empty list passes as a count of 0; the first element fails, as there is no layout to
        // write it by.
        return writeElements<Record>(value, [](const Record&) { return false; });
    case FieldType::int64:
    case FieldType::uint64:
        return writeElements<std::int64_t>(value,
                                           [this](std::int64_t number)
                                           {
                                               writeNumber(number, 8);
                                               return true;
                                           });
    case FieldType::int8:
    case FieldType::uint8:
    case FieldType::int16:
    case FieldType::uint16:
    case FieldType::int32:
    case FieldType::uint32:
        return writeElements<int>(value,
                                  [this, &field](int number)
                                  {
                                      // A negative int in an unsigned 32-bit list goes out with
                                      // the bits it came with: -1 is FF FF FF FF.
                                      writeNumber(number, sizeOf(field.type));
                                      return true;
                                  });
    }
    return false;
}

template<class Element, class WriteElement>
bool FrameWriter::writeElements(const Value& value, WriteElement writeElement)
{
    // The value must hold the very vector type that readList stores for this field. An absent list
    // fails, an empty one is sent as a count of 0.
    const auto* const list = std::get_if<Box<std::vector<Element>>>(&value);
    if (!list)
    {
        return false;
    }
    writeNumber(static_cast<std::int64_t>(list->get().size()), 4);
    return std::ranges::all_of(list->get(), writeElement);
}

} // namespace

bool writeFrame(const Message& message, std::vector<std::uint8_t>& frame)
{
    return FrameWriter(frame).writeMessage(message);
}
