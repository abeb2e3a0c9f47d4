#include "model/lang/UITextConf.h"

std::string UITextConf::getLangByKey(std::string_view key)
{
    const auto text = lanMap.find(key);
    return text == lanMap.end() ? std::string() : text->second;
}

void UITextConf::addLang(std::string_view key, std::string_view text)
{
    lanMap.insert_or_assign(std::string(key), std::string(text));
}
