#pragma once

#include "module/comp/SelectGroup.h"

#include <string>
#include <vector>

/// A line that begins with a radio button.
struct RadioLine
{
    std::string name;
    Rect area;
};

/// Makes a radio button for each line. All of a line can be tapped; its texts are the owner's.
SelectGroup& addRadios(Container& parent, const std::vector<RadioLine>& lines);

/// The same for a check box or a radio button that exists already.
void widen(SelectButton& choice, float width, float height);
