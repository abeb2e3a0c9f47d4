#pragma once

#include "core/view/View.h"

/// A resource's picture with a short amount.
class ResInfoItem : public View
{
public:
    /// `numberWidth`: what the longest amounts shrink to.
    ResInfoItem(std::string resName, engine::Color color, float numberWidth = 58);

    void setValue(int value);

protected:
    void initUI() override;

private:
    std::string pictureName;
    engine::Color textColor;
    float room;
    TextField* amount = nullptr;
};
