#include "utils/XmlManager.h"

#include "conf/XmlConf.h"
#include "engine/platform/Folders.h"
#include "engine/platform/Log.h"

#include <pugixml.hpp>

#include <map>

namespace
{

std::map<std::string, pugi::xml_document, std::less<>>& documents()
{
    static std::map<std::string, pugi::xml_document, std::less<>> loaded;
    return loaded;
}

} // namespace

void XmlManager::loadQueue(const ProgressHandler& onProgress) const
{
    const std::vector<std::string> names = fileNames; // The last report may end this loader.
    for (std::size_t index = 0; index < names.size(); ++index)
    {
        load(names[index]);
        onProgress(static_cast<double>(index + 1) / static_cast<double>(names.size()));
    }
}

void XmlManager::load(const std::string& name) const
{
    const std::string path = std::string(XmlConf::BASE_URL) + lang + name + std::string(XmlConf::SUFFIX);
    engine::log::trace("{}", path);

    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_file((engine::appFolder() / path).c_str());
    if (!result)
    {
        engine::log::warning("LOAD_ERROR: {} ({})", path, result.description());
        return;
    }
    documents().insert_or_assign(name, std::move(document));
    engine::log::trace("LOAD_COMPLETE: {}", path);
}

const pugi::xml_document* XmlManager::getXml(std::string_view name)
{
    const auto document = documents().find(name);
    if (document == documents().end())
    {
        engine::log::trace("cannot find file named {}", name);
        return nullptr;
    }
    return &document->second;
}
