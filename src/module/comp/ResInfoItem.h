#pragma once

#include "core/view/View.h"

/// A resource's picture with a short amount.
class ResInfoItem : public View
{
public:
    ResInfoItem(std::string resName, engine::Color color);

    void setValue(int value);

protected:
    void initUI() override;

private:
    std::string pictureName;
    engine::Color textColor;
    TextField* amount = nullptr;
};
