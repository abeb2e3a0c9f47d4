/*
 * Keeps named values in slots and checks every access by name against the record's definition.
 * Getters pass through findField and read and fall back to a default when the value is absent;
 * setters pass through the stricter fieldNamed and write. Both sides compare the wanted type with
 * what zeroOf builds, the one place that maps a field's type to an alternative of Value. A record
 * holds just a pointer to its definition, which therefore has to outlive it.
 */
#include "net/protocol/Record.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

namespace
{

// Handed out by reference for records that have no storage yet, so it has to outlive the call. It
// holds std::monostate, the variant's first alternative.
const Value absentValue;

[[noreturn]] void refuse(const RecordDefinition* record, std::string_view field, std::string_view trouble)
{
    throw std::logic_error((record ? "record " + record->name : std::string("a record without fields")) +
                           ": " + std::string(field) + " " + std::string(trouble));
}

/// An example of what the field holds, which tells its type.
Value zeroOf(const FieldDefinition& field)
{
    switch (field.type)
    {
    case FieldType::text:
        return field.isList ? Value(Box<std::vector<std::string>>()) : Value(Box<std::string>());
    case FieldType::record:
    case FieldType::unknown:
        return field.isList ? Value(Box<std::vector<Record>>()) : Value(Box<Record>());
    // A single number is stored as std::int64_t whatever its width. Lists differ: 64-bit types use
    // a vector of std::int64_t, narrower ones a vector of int, and write accepts no other.
    case FieldType::int64:
    case FieldType::uint64:
        return field.isList ? Value(Box<std::vector<std::int64_t>>()) : Value(std::int64_t(0));
    case FieldType::int8:
    case FieldType::uint8:
    case FieldType::int16:
    case FieldType::uint16:
    case FieldType::int32:
    case FieldType::uint32:
        return field.isList ? Value(Box<std::vector<int>>()) : Value(std::int64_t(0));
    }
    return {};
}

const RecordDefinition& definitionNamed(std::string_view name)
{
    const RecordDefinition* const definition = Schema::ins().find(name);
    return definition ? *definition : throw std::logic_error("no record is called " + std::string(name));
}

} // namespace

Record::Record(std::string_view name) : Record(definitionNamed(name))
{
}

// Recurses into single nested records, while lists start empty. A layout may thus contain itself
// through a list, but not as a single record, or this would never end.
Record Record::defaults(const RecordDefinition& layout)
{
    Record record(layout);
    for (const FieldDefinition& field : layout.fields)
    {
        const bool isNested = field.type == FieldType::record && !field.isList;
        record.value(field) = isNested ? Value(Box(defaults(*field.record))) : zeroOf(field);
    }
    // Asked first, because set throws when the layout lacks the field.
    if (layout.find("ver"))
    {
        record.set("ver", 1);
    }
    return record;
}

Record Record::defaults(std::string_view name)
{
    return defaults(definitionNamed(name));
}

// The slot is used as an index without a check, so the field must come from this record's own
// definition.
const Value& Record::value(const FieldDefinition& field) const
{
    return values.empty() ? absentValue : values[field.slot];
}

Value& Record::value(const FieldDefinition& field)
{
    // All slots are made at once, so later writes don't move the values. It needs a definition;
    // the setters make sure of one through fieldNamed.
    if (values.empty())
    {
        values.resize(definition->slotCount);
    }
    return values[field.slot];
}

/// Null when only other records have it, and in a record that did not arrive.
const FieldDefinition* Record::findField(std::string_view name) const
{
    const FieldDefinition* const field = definition ? definition->find(name) : nullptr;
    // Tells a name that belongs to other records (null) from one that is in no record (throws). A
    // misspelt name thus fails even on a record without a definition.
    if (!field && !Schema::ins().hasField(name))
    {
        refuse(definition, name, "is no field of any record");
    }
    return field;
}

// Setters use this instead of findField: a value can't be stored without a slot, so a name known
// only to other records throws too.
const FieldDefinition& Record::fieldNamed(std::string_view name) const
{
    const FieldDefinition* const field = findField(name);
    if (!field)
    {
        refuse(definition, name, "is no field of it");
    }
    return *field;
}

template<class T>
const T* Record::read(std::string_view field) const
{
    const FieldDefinition* const found = findField(field);
    if (!found)
    {
        return nullptr;
    }
    const Value& stored = value(*found);
    // The first test spares building an example when the value is there and fits. The second lets
    // an absent field of the right type through, and get_if then gives null. Asking an int32 field
    // for a text throws even while it is absent.
    if (!std::holds_alternative<T>(stored) && !std::holds_alternative<T>(zeroOf(*found)))
    {
        refuse(definition, field, "is of another type");
    }
    return std::get_if<T>(&stored);
}

template<class T>
Record& Record::write(std::string_view field, T content)
{
    const FieldDefinition& found = fieldNamed(field);
    // The alternative has to match exactly: a vector of int is refused by a list of int64, even
    // when it is empty.
    if (!std::holds_alternative<T>(zeroOf(found)))
    {
        refuse(definition, field, "is of another type");
    }
    value(found) = std::move(content);
    return *this;
}

void Record::requireLayout(std::string_view field, const Record& record) const
{
    // Layouts are compared by address, so an equal copy of a definition doesn't match, nor does a
    // record without a layout where the field has one.
    if (record.layout() != fieldNamed(field).record)
    {
        refuse(definition, field, "holds another record");
    }
}

bool Record::has(std::string_view field) const
{
    const FieldDefinition* const found = findField(field);
    return found && !std::holds_alternative<std::monostate>(value(*found));
}

int Record::getInt(std::string_view field, int absent) const
{
    // Keeps the low 32 bits: 4294967295 comes out as -1.
    return static_cast<int>(getNumber(field, absent));
}

std::int64_t Record::getNumber(std::string_view field, std::int64_t absent) const
{
    const std::int64_t* const number = read<std::int64_t>(field);
    return number ? *number : absent;
}

const std::string& Record::getText(std::string_view field) const
{
    const Box<std::string>* const text = read<Box<std::string>>(field);
    return text ? text->get() : Box<std::string>::empty();
}

const Record& Record::getRecord(std::string_view field) const
{
    const Box<Record>* const record = read<Box<Record>>(field);
    return record ? record->get() : Box<Record>::empty();
}

template<class T>
static const std::vector<T>& listIn(const Box<std::vector<T>>* list)
{
    return list ? list->get() : Box<std::vector<T>>::empty();
}

const std::vector<Record>& Record::getList(std::string_view field) const
{
    return listIn(read<Box<std::vector<Record>>>(field));
}

const std::vector<int>& Record::getInts(std::string_view field) const
{
    return listIn(read<Box<std::vector<int>>>(field));
}

const std::vector<std::int64_t>& Record::getNumbers(std::string_view field) const
{
    return listIn(read<Box<std::vector<std::int64_t>>>(field));
}

const std::vector<std::string>& Record::getTexts(std::string_view field) const
{
    return listIn(read<Box<std::vector<std::string>>>(field));
}

Record& Record::setNumber(std::string_view field, std::int64_t number)
{
    // Only a single text takes the digits, so 15 becomes "15"; a list of texts goes on to write,
    // which throws. The width of the field isn't checked here: 300 is stored in an int8 field as
    // it is.
    const FieldDefinition& found = fieldNamed(field);
    return found.type == FieldType::text && !found.isList ? set(field, std::to_string(number))
                                                          : write(field, number);
}

Record& Record::set(std::string_view field, std::string_view text)
{
    return write(field, Box(std::string(text)));
}

Record& Record::set(std::string_view field, Record record)
{
    // Has to run before the move, which may empty the record.
    requireLayout(field, record);
    return write(field, Box(std::move(record)));
}

Record& Record::set(std::string_view field, std::vector<int> numbers)
{
    return write(field, Box(std::move(numbers)));
}

Record& Record::set(std::string_view field, std::vector<std::int64_t> numbers)
{
    return write(field, Box(std::move(numbers)));
}

Record& Record::set(std::string_view field, std::vector<std::string> texts)
{
    return write(field, Box(std::move(texts)));
}

Record& Record::set(std::string_view field, std::vector<Record> records)
{
    // Every record is checked before anything is stored, so one wrong entry leaves the field as it
    // was. An empty list passes.
    std::ranges::for_each(records, [&](const Record& record) { requireLayout(field, record); });
    return write(field, Box(std::move(records)));
}
