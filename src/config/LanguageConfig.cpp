#include "config/LanguageConfig.h"

#include "utils/EmbeddedTexts.h"

std::string LanguageConfig::getLangByKey(std::string_view key)
{
    const auto text = lanMap.find(key);
    return text == lanMap.end() ? std::string() : text->second;
}

void LanguageConfig::addLang(std::string_view key, std::string_view text)
{
    lanMap.insert_or_assign(std::string(key), std::string(text));
}

void LanguageConfig::initConfig()
{
    for (const auto& [key, text] : readEmbeddedTexts("texts/keyed.tsv"))
    {
        addLang(key, text);
    }
}
