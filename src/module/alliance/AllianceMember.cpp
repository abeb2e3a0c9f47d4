#include "module/alliance/AllianceMember.h"

#include "utils/Split.h"

#include <charconv>

namespace
{

/// By their places in the text.
enum Field : std::size_t
{
    idField = 0,
    nameField = 1,
    prestigeField = 2,
    cardLevelField = 3,
    levelField = 4,
    roleField = 8,
    lastLoginField = 14
};

template<class Number>
void read(std::string_view text, Number& number)
{
    std::from_chars(text.data(), text.data() + text.size(), number);
}

} // namespace

AllianceMember::AllianceMember(std::string_view text)
{
    const std::vector<std::string_view> fields = split(text, '|');
    const auto field = [&fields](Field place) { return place < fields.size() ? fields[place] : ""; };
    read(field(idField), id);
    name = field(nameField);
    prestige = field(prestigeField);
    cardLevel = field(cardLevelField);
    level = field(levelField);
    read(field(roleField), role);
    read(field(lastLoginField), lastLogin);
}
