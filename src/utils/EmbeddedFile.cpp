/*
 * Finds a compiled-in file by comparing its exact path with each entry in turn, and throws
 * std::logic_error when none matches.
 */
#include "utils/EmbeddedFile.h"

#include <algorithm>
#include <stdexcept>
#include <string>

std::string_view EmbeddedFile::read(std::string_view path)
{
    const EmbeddedFile* const end = embeddedFiles + embeddedFileCount;
    const EmbeddedFile* const file = std::find_if(
        embeddedFiles, end, [path](const EmbeddedFile& candidate) { return candidate.path == path; });
    if (file == end)
    {
        throw std::logic_error("not embedded: " + std::string(path));
    }
    return file->text();
}
