#pragma once

#include "art/tool/AtlasTable.h"

namespace art
{

/// All pictures of an atlas side by side with their names, on a ground that shows what is
/// transparent.
class ContactSheet
{
public:
    void add(const Order& order, const Canvas& picture);
    void write(const std::string& file) const;

private:
    struct Entry
    {
        std::string name;
        Canvas picture;
    };
    std::vector<Entry> entries;
};

} // namespace art
