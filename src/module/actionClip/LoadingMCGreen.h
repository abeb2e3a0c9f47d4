#pragma once

#include "core/view/View.h"

/// A small green spinner, the marker on countdown bars.
class LoadingMCGreen : public View
{
protected:
    void initUI() override;
};
