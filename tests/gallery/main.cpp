/*
 * Opens the gallery in a window, or saves its pictures when asked to.
 */
#include "Gallery.h"

#include <iostream>

namespace
{

constexpr std::string_view usage = "usage: gallery [--save FOLDER [SCENE]]\n"
                                   "Without --save the back key (Escape) leads to the next scene.\n";

} // namespace

int main(int count, char** words)
{
    // Without a folder, --save alone ends with the usage and code 2.
    const bool saves = count > 2 && std::string_view(words[1]) == "--save";
    if (count > 1 && !saves)
    {
        std::cerr << usage;
        return 2;
    }

    engine::Application application({.title = "Gallery", .verticalSync = !saves});
    Gallery gallery(application);
    if (saves)
    {
        // An empty prefix fits every scene, so all are saved.
        gallery.save(words[2], count > 3 ? words[3] : "");
    }
    else
    {
        gallery.open();
    }
    return 0;
}
