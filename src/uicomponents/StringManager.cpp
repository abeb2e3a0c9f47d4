/*
 * Collects label modules in one XML document and fills the numbered places in their texts.
 * getLabel() finds the module by name and the label by id, then passes its value to fill()
 * together with the caller's values.
 */
#include "uicomponents/StringManager.h"

#include <stdexcept>

namespace ui
{

void StringManager::addMoudler(const pugi::xml_node& labels)
{
    if (!labels.child("moduler"))
    {
        // Copies the nodes, so the caller's document need not outlive this call.
        labelXML.append_copy(labels);
    }
    for (const pugi::xml_node& module : labels.children("moduler"))
    {
        labelXML.append_copy(module);
    }
}

std::string StringManager::getLabel(std::string_view module, std::string_view id,
                                    const std::vector<std::string>& values) const
{
    // The first module of a name wins; adding another with the same name doesn't replace its
    // labels.
    const pugi::xml_node found = labelXML.find_child_by_attribute("name", std::string(module).c_str());
    if (!found)
    {
        throw std::out_of_range("no labels for " + std::string(module));
    }
    const pugi::xml_node label = found.find_child_by_attribute("label", "id", std::string(id).c_str());
    return fill(label.attribute("value").value(), values);
}

// With the prefix "param" and the one value "a", "param1 of param2" becomes "a of ". A place has
// one digit, so "param12" is place 1 followed by "2". Inserted values go to `result` and are not
// searched for places themselves.
std::string StringManager::fill(std::string_view text, const std::vector<std::string>& values) const
{
    std::string result;
    // An empty prefix would match without ever moving on, so the text then stays as it is.
    for (std::size_t found = text.find(param); found != std::string_view::npos && !param.empty();
         found = text.find(param, found))
    {
        const std::size_t digit = found + param.size();
        if (digit >= text.size() || text[digit] < '0' || text[digit] > '9')
        {
            found = digit; // Only a word that begins alike.
            continue;
        }
        const auto number = static_cast<std::size_t>(text[digit] - '0');
        result += text.substr(0, found);
        result += number > 0 && number <= values.size() ? values[number - 1] : "";
        text.remove_prefix(digit + 1);
        found = 0;
    }
    return result.append(text);
}

} // namespace ui
