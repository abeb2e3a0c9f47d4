#include "net/ErrorTexts.h"

#include "utils/EmbeddedTexts.h"

#include <charconv>

ErrorTexts::ErrorTexts()
{
    for (const auto& [code, text] : readEmbeddedTexts("texts/errors.tsv"))
    {
        std::int64_t number = 0; // One code is -1, which arrives with all 32 bits set.
        std::from_chars(code.data(), code.data() + code.size(), number);
        texts.insert_or_assign(static_cast<std::uint32_t>(number), text);
    }
}

std::string ErrorTexts::find(std::uint32_t code) const
{
    const auto stored = texts.find(code);
    if (stored == texts.end())
    {
        return std::to_string(code);
    }

    static const std::string placeholder = "{site}";
    std::string text = stored->second;
    const std::size_t found = text.find(placeholder);
    if (found != std::string::npos)
    {
        text.replace(found, placeholder.size(), officialSite);
    }
    return text;
}
