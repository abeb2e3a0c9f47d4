#pragma once

#include "core/view/View.h"

/// Who defends the city, and every kind of fortification.
class RecruitFort : public View
{
protected:
    void initUI() override;
};
