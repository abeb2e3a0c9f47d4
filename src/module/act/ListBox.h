#pragma once

#include "core/view/View.h"

#include <array>
#include <string>

/// A line of a ranking: a name, its points and its place.
class ListBox : public View
{
public:
    static constexpr float height = 35;

    using Texts = std::array<std::string, 3>;

    explicit ListBox(Texts columnTexts, engine::Color textColor = parchment::value)
        : texts(std::move(columnTexts)), color(textColor)
    {
    }

protected:
    void initUI() override;

private:
    Texts texts;
    engine::Color color;
};
