#pragma once

#include <pugixml.hpp>

#include <string>
#include <string_view>
#include <vector>

namespace ui
{

/// Texts by module and id, with numbered places for others: "param1 of param2".
class StringManager
{
public:
    /// The letters before the digit of a place.
    void setParam(std::string prefix) { param = std::move(prefix); }

    /// Adds the modules of a document, or the element itself when it holds none.
    void addMoudler(const pugi::xml_node& labels);

    /// Empty when the module lacks the id; a module that was never added is a mistake of ours and throws
    /// std::out_of_range.
    std::string getLabel(std::string_view module, std::string_view id,
                         const std::vector<std::string>& values = {}) const;

private:
    std::string fill(std::string_view text, const std::vector<std::string>& values) const;

    std::string param = "param";
    pugi::xml_document labelXML;
};

} // namespace ui
