/*
 * Looks up texts in a map that is filled from the "uiText" document on demand: a look-up that
 * meets an empty map loads first.
 */
#include "model/lang/UITextConf.h"

#include "config/BuildingDefine.h"
#include "utils/XmlManager.h"

#include <pugixml.hpp>

std::string UITextConf::getLangByKey(std::string_view key)
{
    if (lanMap.empty())
    {
        load();
    }
    const auto text = lanMap.find(key);
    return text == lanMap.end() ? std::string() : text->second;
}

void UITextConf::addLang(std::string_view key, std::string_view text)
{
    lanMap.insert_or_assign(std::string(key), std::string(text));
}

void UITextConf::load()
{
    const pugi::xml_document* document = XmlManager::getXml("uiText");
    if (!document)
    {
        return; // The next look-up tries again.
    }
    for (const pugi::xml_node item : document->document_element().children())
    {
        // The attributes count by position, not by name: first the id, then the text. A repeated
        // id keeps the later text.
        const pugi::xml_attribute id = item.first_attribute();
        addLang(id.value(), id.next_attribute().value());
    }
    if (!lanMap.empty())
    {
        BuildingDefine::setBuildNameEn();
    }
}
