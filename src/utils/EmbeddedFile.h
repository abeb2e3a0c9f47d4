#pragma once

#include <cstddef>
#include <iterator>
#include <string_view>

/// A data file that is compiled into the program, so that it can't be missing.
struct EmbeddedFile
{
    std::string_view path; ///< Below data/, for instance "protocol/messages.txt".
    const char* begin;
    const char* end;

    std::string_view text() const { return {begin, static_cast<std::size_t>(end - begin)}; }

    /// The content of a file; asking for one that isn't embedded is our own mistake.
    static std::string_view read(std::string_view path);
};

extern const EmbeddedFile embeddedFiles[];
extern const std::size_t embeddedFileCount;
