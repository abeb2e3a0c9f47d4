#pragma once

#include "net/protocol/Box.h"
#include "net/protocol/Schema.h"

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

class Record;

/// What a field holds; nothing at all while it is absent.
using Value =
    std::variant<std::monostate, std::int64_t, Box<std::string>, Box<Record>, Box<std::vector<int>>,
                 Box<std::vector<std::int64_t>>, Box<std::vector<std::string>>, Box<std::vector<Record>>>;

/// Named values, as the server sends and expects them: which ones there are, its definition tells.
///
///     for (const Record& hero : reply.getList("heros"))
///         names.push_back(hero.getText("name"));
///
/// A field that did not arrive reads as 0, "" or an empty list; `has` tells it apart. So does one that only
/// other records have: an event may carry several messages. Asking for a name that no record knows, or for
/// another type, is our own mistake and throws std::logic_error.
class Record
{
public:
    /// Has no fields.
    Record() = default;
    explicit Record(const RecordDefinition& layout) : definition(&layout) {}

    /// A record of that name, for instance "buildinfo", whose fields are all absent: it can't be sent.
    explicit Record(std::string_view name);

    /// Everything present: version 1, zeros, empty texts and lists, and records made in the same way.
    static Record defaults(const RecordDefinition& layout);
    static Record defaults(std::string_view name);

    const RecordDefinition* layout() const { return definition; }
    bool has(std::string_view field) const;

    /// Any number of up to 32 bits. Unsigned ones above 2147483647 come out negative, see getNumber.
    int getInt(std::string_view field, int absent = 0) const;

    /// Any number, exact; the ids of mails need it.
    std::int64_t getNumber(std::string_view field, std::int64_t absent = 0) const;

    const std::string& getText(std::string_view field) const;
    const Record& getRecord(std::string_view field) const;

    const std::vector<Record>& getList(std::string_view field) const;
    const std::vector<int>& getInts(std::string_view field) const;
    const std::vector<std::int64_t>& getNumbers(std::string_view field) const; ///< Lists of 64-bit numbers.
    const std::vector<std::string>& getTexts(std::string_view field) const;

    /// Fills a field. A number becomes its digits where a text is expected.
    template<std::integral T>
    Record& set(std::string_view field, T value)
    {
        return setNumber(field, static_cast<std::int64_t>(value));
    }
    Record& set(std::string_view field, std::string_view value);
    Record& set(std::string_view field, Record value);
    Record& set(std::string_view field, std::vector<int> values);
    Record& set(std::string_view field, std::vector<std::int64_t> values);
    Record& set(std::string_view field, std::vector<std::string> values);
    Record& set(std::string_view field, std::vector<Record> values);

    /// The same by the field's place, for those who go through the whole definition.
    const Value& value(const FieldDefinition& field) const;
    Value& value(const FieldDefinition& field);

private:
    const FieldDefinition* findField(std::string_view name) const;
    const FieldDefinition& fieldNamed(std::string_view name) const;
    void requireLayout(std::string_view field, const Record& record) const;
    Record& setNumber(std::string_view field, std::int64_t value);

    template<class T>
    const T* read(std::string_view field) const;

    template<class T>
    Record& write(std::string_view field, T value);

    const RecordDefinition* definition = nullptr;
    std::vector<Value> values; // Stays empty until the first field is filled.
};
