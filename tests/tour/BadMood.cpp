#include "BadMood.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <iostream>
#include <iterator>
#include <limits>
#include <string>
#include <variant>
#include <vector>

namespace
{

/// Changes one value, whatever it is.
class Spoiler
{
public:
    explicit Spoiler(std::mt19937& luck) : random(luck) {}

    void operator()(std::monostate) const {}

    void operator()(std::int64_t& number)
    {
        const std::array<std::int64_t, 11> choices{0,
                                                   1,
                                                   -1,
                                                   number ^ 1,
                                                   ~number,
                                                   number % 1'000'000 * 1000,
                                                   10'000,
                                                   std::numeric_limits<std::int32_t>::max(),
                                                   std::numeric_limits<std::int32_t>::min(),
                                                   std::numeric_limits<std::int64_t>::max(),
                                                   std::numeric_limits<std::int64_t>::min()};
        number = choices.at(pick(choices.size()));
    }

    void operator()(int& number)
    {
        std::int64_t wide = number;
        (*this)(wide);
        number = static_cast<int>(wide);
    }

    void operator()(std::string& text)
    {
        const std::array<std::string, 8> choices{
            "", " ", "-1", "99999999999", std::string(3000, 'W'), text + text, "\n", "0,|;{\"type\":[[1]"};
        text = choices.at(pick(choices.size()));
    }

    void operator()(Record& record)
    {
        if (record.layout() && !record.layout()->fields.empty())
        {
            const auto& fields = record.layout()->fields;
            std::visit(*this, record.value(fields.at(pick(fields.size()))));
        }
    }

    template<class Content>
    void operator()(Box<Content>& box)
    {
        Content content = box.get();
        (*this)(content);
        box = Box<Content>(std::move(content));
    }

    template<class Element>
    void operator()(std::vector<Element>& list)
    {
        const std::size_t choice = pick(5);
        if (choice == 0)
        {
            list.clear();
        }
        else if (choice == 1)
        {
            const std::vector<Element> copy = list;
            list.insert(list.end(), copy.begin(), copy.end());
        }
        else if (!list.empty())
        {
            (*this)(list.at(pick(list.size())));
        }
    }

    std::size_t pick(std::size_t count)
    {
        return std::uniform_int_distribution<std::size_t>(0, count - 1)(random);
    }

private:
    std::mt19937& random;
};

} // namespace

std::optional<Message> BadMood::answer(const Message& message)
{
    constexpr std::size_t patience = 3; ///< Messages that go by, on average.
    constexpr std::size_t mostFields = 4;
    if (message.head.type != Message::refusal)
    {
        heard.insert_or_assign(message.head.id, message);
    }
    Spoiler spoil(random);
    if (heard.empty() || spoil.pick(patience) != 0)
    {
        return std::nullopt;
    }
    Message again = std::next(heard.begin(), static_cast<std::ptrdiff_t>(spoil.pick(heard.size())))->second;
    for (std::size_t changes = spoil.pick(mostFields) + 1; changes > 0; --changes)
    {
        spoil(again.body);
    }
    std::clog << "said in a bad mood: " << again.head.id << '\n';
    return again;
}
