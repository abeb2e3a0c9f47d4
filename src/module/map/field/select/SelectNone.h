#pragma once

#include "module/map/field/select/SelectView.h"

/// Wild land, where a city can be founded.
class SelectNone : public SelectView
{
public:
    using SelectView::SelectView;

protected:
    void initUI() override;
    std::string title() const override;
};
