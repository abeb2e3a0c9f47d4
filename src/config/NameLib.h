#pragma once

#include <string>
#include <vector>

/// Proposes names to lords who have none yet.
class NameLib
{
public:
    static const std::vector<std::string>& nameArr();

    /// A given name and a number, such as "Aaron417": never longer than the 14 characters of a lord's name.
    static std::string getName();
};
