// Makes the pictures of the game from the tables in art/atlases/ and the recipes in
// art/recipes/. See art/README.md.

#include "art/paint/Sources.h"
#include "art/tool/Studio.h"

#include <malloc.h>

#include <climits>
#include <iostream>

namespace
{

/// Painting takes and gives back large pieces of memory all the time. When each goes back to the system, half
/// of the time goes with it.
void keepMemory()
{
    constexpr int largestPiece = 32 << 20;
    mallopt(M_MMAP_THRESHOLD, largestPiece);
    mallopt(M_TRIM_THRESHOLD, INT_MAX);
}

} // namespace

int main(int argumentCount, char** arguments)
{
    const std::vector<std::string> words(arguments + 1, arguments + argumentCount);
    const bool isSheet = words.size() == 4;
    if (words.size() != 1 && !isSheet)
    {
        std::cerr << "usage: art_tool PROJECT_FOLDER [sheet NAME_PATTERN FILE.png]\n"
                     "The pattern is a regular expression for ATLAS/PICTURE.\n";
        return 2;
    }
    keepMemory();
    try
    {
        const std::filesystem::path project(words[0]);
        cv::setNumThreads(1); // The pictures share the cores out among themselves.
        art::sources::setFolder(project / "build/sources");
        art::Studio studio(project);
        const int failures = studio.paint(std::regex(isSheet ? words[2] : ".*"));
        if (isSheet)
        {
            studio.writeSheet(words[3]);
            return failures > 0;
        }
        return failures > 0 || studio.deliver() > 0;
    }
    catch (const std::exception& error)
    {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
