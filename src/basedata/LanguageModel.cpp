/*
 * Finds a message by its key and puts the given values in place of its numbered placeholders,
 * working on a copy so that the stored text stays reusable.
 */
#include "basedata/LanguageModel.h"

std::string LanguageModel::fill(std::string_view msgID, std::initializer_list<std::string> values) const
{
    const ILang::LangMap& texts = *lanSource.getLangMap();
    const auto stored = texts.find(msgID);
    if (stored == texts.end())
    {
        return "";
    }

    std::string text = stored->second;
    int index = 0;
    for (const std::string& value : values)
    {
        // The index advances even when a placeholder is absent, so {1} belongs to the second
        // value: "{0} joined {1}" with Ann and Rome gives "Ann joined Rome".
        const std::string placeholder = "{" + std::to_string(index++) + "}";
        const std::size_t found = text.find(placeholder);
        if (found != std::string::npos)
        {
            text.replace(found, placeholder.size(), value);
        }
    }
    return text;
}
