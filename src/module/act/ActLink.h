#pragma once

#include "core/view/Display.h"

#include <string>

/// A text with an arrow that leads to another page.
class ActLink : public Button
{
public:
    /// `page`: which one it leads to.
    ActLink(std::string caption, std::size_t page);

    const std::size_t index;

protected:
    void onMade() override;
};
