/*
 * Cuts an embedded file into rows at the first tab of each line; the rows are views into the
 * file's own characters.
 */
#include "utils/EmbeddedTexts.h"

#include "utils/EmbeddedFile.h"

#include <algorithm>

std::vector<std::pair<std::string_view, std::string_view>> readEmbeddedTexts(std::string_view path)
{
    std::vector<std::pair<std::string_view, std::string_view>> rows;
    std::string_view rest = EmbeddedFile::read(path);
    while (!rest.empty())
    {
        const std::string_view line = rest.substr(0, rest.find('\n'));
        // The last line may lack its newline, so the step is capped.
        rest.remove_prefix(std::min(line.size() + 1, rest.size()));

        const std::size_t tab = line.find('\t');
        if (!line.starts_with('#') && tab != std::string_view::npos)
        {
            rows.emplace_back(line.substr(0, tab), line.substr(tab + 1));
        }
    }
    return rows;
}
