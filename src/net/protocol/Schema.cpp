/*
 * Parses two embedded texts into lookup tables, one of record layouts by name and one of messages
 * by code. The constructor works in stages, names of records, their fields, the bare refusal, then
 * the codes, since each stage looks up or points to results of earlier ones. Those pointers hold
 * because elements of std::map and std::deque stay in place as others are added, and because a
 * Schema can't be copied. Afterwards there are only const lookups, which answer an unknown code
 * with null, a default or its digits.
 */
#include "net/protocol/Schema.h"

#include "utils/EmbeddedFile.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <utility>

namespace
{

struct PrimitiveType
{
    std::string_view name;
    FieldType type;
};

constexpr std::array primitiveTypes{
    PrimitiveType{"char", FieldType::int8},   PrimitiveType{"uchar", FieldType::uint8},
    PrimitiveType{"short", FieldType::int16}, PrimitiveType{"ushort", FieldType::uint16},
    PrimitiveType{"int", FieldType::int32},   PrimitiveType{"uint", FieldType::uint32},
    PrimitiveType{"int64", FieldType::int64}, PrimitiveType{"uint64", FieldType::uint64},
    PrimitiveType{"string", FieldType::text},
};

/// Cuts the text up to the next separator off the front.
std::string_view takeUntil(std::string_view& text, char separator)
{
    // Without a separator find gives npos, which min turns into the whole rest. The second min
    // keeps remove_prefix within the text. "a b" cut at a space yields "a" and leaves "b"; the
    // next cut yields "b" and leaves nothing.
    const std::size_t end = std::min(text.find(separator), text.size());
    const std::string_view taken = text.substr(0, end);
    text.remove_prefix(std::min(end + 1, text.size()));
    return taken;
}

int toNumber(std::string_view digits)
{
    // Stays 0 when the text doesn't begin with a number or the number overflows an int; whatever
    // follows the digits is ignored.
    int number = 0;
    std::from_chars(digits.data(), digits.data() + digits.size(), number);
    return number;
}

/// The lines that are no remarks.
std::vector<std::string_view> linesOf(std::string_view text)
{
    // The lines are views into the text, which has to outlive them.
    std::vector<std::string_view> lines;
    while (!text.empty())
    {
        const std::string_view line = takeUntil(text, '\n');
        if (!line.empty() && line.front() != '#')
        {
            lines.push_back(line);
        }
    }
    return lines;
}

/// "1400,1413"; a dash is an empty list.
std::vector<std::string> readList(std::string_view text)
{
    std::vector<std::string> parts;
    // Tested again after each comma, so a trailing comma adds no empty part.
    while (!text.empty() && text != "-")
    {
        parts.emplace_back(takeUntil(text, ','));
    }
    return parts;
}

} // namespace

const FieldDefinition* RecordDefinition::find(std::string_view fieldName) const
{
    const auto field = std::ranges::find(fields, fieldName, &FieldDefinition::name);
    return field == fields.end() ? nullptr : &*field;
}

void RecordDefinition::add(FieldDefinition field)
{
    // A repeated name takes the slot of the first: fields a, b, a get the slots 0, 1, 0 and
    // slotCount ends at 2. Both entries stay in the list, as both travel. The pointer is used
    // before push_back, which may move the fields.
    const FieldDefinition* const earlier = find(field.name);
    field.slot = earlier ? earlier->slot : slotCount++;
    fields.push_back(std::move(field));
}

const Schema& Schema::ins()
{
    // Never deleted, so the definitions that records point to remain valid even while other static
    // objects are destroyed at exit.
    static const Schema* const schema =
        new Schema(EmbeddedFile::read("protocol/messages.txt"), EmbeddedFile::read("protocol/codes.tsv"));
    return *schema;
}

Schema::Schema(std::string_view layouts, std::string_view table)
{
    // Records name each other in any order, so all of them exist before the first field is read.
    const std::vector<std::string_view> recordLines = linesOf(layouts);
    // The view is taken by value: cutting the name off here leaves recordLines whole for
    // readFields, which cuts it off again.
    for (std::string_view line : recordLines)
    {
        const std::string name(takeUntil(line, ' '));
        records[name].name = name;
    }
    std::ranges::for_each(recordLines, [this](std::string_view line) { readFields(line); });

    // Needs the records to be known, to find the layout of the type, and has to precede readCode,
    // whose makeRefusal copies this field.
    bareRefusal.add(readField("result:result"));
    const std::vector<std::string_view> codeLines = linesOf(table);
    std::for_each(codeLines.begin() + 1, codeLines.end(), // After the names of the columns.
                  [this](std::string_view line) { readCode(line); });
}

void Schema::readFields(std::string_view line)
{
    // The iterator is used unchecked, because the constructor has already entered the name of
    // every line.
    RecordDefinition& record = records.find(takeUntil(line, ' '))->second;
    while (!line.empty())
    {
        FieldDefinition field = readField(takeUntil(line, ' '));
        fieldNames.insert(field.name);
        record.add(std::move(field));
    }
}

// Splits "ids:int[]" into the name "ids", the list mark and the type "int". Primitive types are
// tried before records. A type that is neither leaves the field unknown, with a null layout.
FieldDefinition Schema::readField(std::string_view text) const
{
    FieldDefinition field;
    field.name = takeUntil(text, ':');
    field.isList = text.ends_with("[]");
    text.remove_suffix(field.isList ? 2 : 0);

    const auto primitive = std::ranges::find(primitiveTypes, text, &PrimitiveType::name);
    if (primitive != primitiveTypes.end())
    {
        field.type = primitive->type;
    }
    else if (const RecordDefinition* const record = find(text))
    {
        field.type = FieldType::record;
        field.record = record;
    }
    return field;
}

void Schema::readCode(std::string_view line)
{
    // Every call cuts off one column, so the order of these statements is the order of the
    // columns. A request or reply that names no record becomes null.
    const int code = toNumber(takeUntil(line, '\t'));
    MessageCode& message = codes[code];
    message.code = code;
    message.request = find(takeUntil(line, '\t'));
    message.reply = find(takeUntil(line, '\t'));
    message.refusal = &makeRefusal(message.reply);
    message.names = readList(takeUntil(line, '\t'));
    message.eventNames = readList(takeUntil(line, '\t'));
    for (const std::string& event : readList(takeUntil(line, '\t')))
    {
        message.raises.push_back(toNumber(event));
    }
    // The last column is whatever is left of the line, so anything but exactly "yes" means no.
    message.isOrder = line == "yes";
}

const RecordDefinition& Schema::makeRefusal(const RecordDefinition* reply)
{
    if (!reply)
    {
        return bareRefusal;
    }
    // A reply that already has the field serves as its own refusal, which avoids a second
    // "result".
    if (reply->find("result"))
    {
        return *reply;
    }
    // Extends a copy, so that the ordinary reply keeps its layout. With three slots in the reply,
    // add gives "result" slot 3, whatever slot it had in bareRefusal.
    RecordDefinition& refusal = refusals.emplace_back(*reply);
    refusal.add(bareRefusal.fields.front());
    return refusal;
}

const RecordDefinition* Schema::find(std::string_view recordName) const
{
    const auto record = records.find(recordName);
    return record == records.end() ? nullptr : &record->second;
}

const RecordDefinition* Schema::request(int code) const
{
    const auto message = codes.find(code);
    return message == codes.end() ? nullptr : message->second.request;
}

const RecordDefinition* Schema::reply(int code) const
{
    const auto message = codes.find(code);
    return message == codes.end() ? nullptr : message->second.reply;
}

const RecordDefinition& Schema::refusal(int code) const
{
    const auto message = codes.find(code);
    // The pointer is never null here, as readCode sets it for every code that it enters.
    return message == codes.end() ? bareRefusal : *message->second.refusal;
}

const std::vector<int>& Schema::eventsOf(int code) const
{
    // Static because the caller receives a reference to it.
    static const std::vector<int> none;
    const auto message = codes.find(code);
    return message == codes.end() ? none : message->second.raises;
}

bool Schema::isOrder(int code) const
{
    const auto message = codes.find(code);
    return message != codes.end() && message->second.isOrder;
}

std::string Schema::nameOf(int code) const
{
    const auto message = codes.find(code);
    const bool hasName = message != codes.end() && !message->second.names.empty();
    // With several names, the first one in the table stands for the code.
    return hasName ? message->second.names.front() : std::to_string(code);
}
