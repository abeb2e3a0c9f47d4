#pragma once

#include "core/view/View.h"

#include <string>
#include <string_view>
#include <vector>

/// A label with what it says of somebody.
struct Fact
{
    std::string_view labelId;
    std::string value;
};

/// Facts, one below the other.
class FactList : public View
{
public:
    struct Look
    {
        Point line; ///< The size of one.
        float size; ///< Of the letters.
        bool isRuled = false;
    };

    FactList(std::vector<Fact> shown, const Look& wanted) : facts(std::move(shown)), look(wanted) {}

protected:
    void initUI() override;

private:
    std::vector<Fact> facts;
    Look look;
};
