#pragma once

#include <string>
#include <string_view>
#include <vector>

/// Names by number, read from the keyed texts when somebody first asks. The server may send a number that
/// nobody has named yet: it reads as the empty text.
class NameList
{
public:
    using Texts = std::vector<std::string>;

    constexpr explicit NameList(Texts (*textReader)()) : readTexts(textReader) {}

    std::string_view operator[](int number) const
    {
        return number >= 0 && number < size() ? std::string_view(names()[number]) : std::string_view();
    }

    int size() const { return static_cast<int>(names().size()); }

private:
    const Texts& names() const
    {
        if (texts.empty())
        {
            texts = readTexts();
        }
        return texts;
    }

    Texts (*readTexts)();
    mutable Texts texts;
};
