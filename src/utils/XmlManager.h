#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace pugi
{
class xml_document;
}

/// Loads the text files of one language while the game starts, and keeps them for the whole run.
class XmlManager
{
public:
    /// Hears the share of the files that have been tried, 1 after the last.
    using ProgressHandler = std::function<void(double ratio)>;

    void setLang(std::string_view folder) { lang = folder; }

    template<class Names>
    void enqueue(const Names& names)
    {
        fileNames.assign(names.begin(), names.end());
    }

    /// A file that can't be read is left out, and loading goes on.
    void loadQueue(const ProgressHandler& onProgress) const;

    /// Null, with a trace, when no such file was loaded.
    static const pugi::xml_document* getXml(std::string_view name);

private:
    void load(const std::string& name) const;

    std::string lang;
    std::vector<std::string> fileNames;
};
