#pragma once

#include "uicomponents/BaseItem.h"

#include <string>
#include <vector>

/// The row of a technology in the account of a war.
class WarResultTechItem : public ui::BaseItem
{
public:
    /// What the technologies are called, by their numbers.
    static const std::vector<std::string>& names();
};
