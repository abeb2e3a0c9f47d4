#pragma once

#include "module/comp/PageSwitch.h"

/// A pager in one compact row.
class PageControl : public PageSwitch
{
public:
    PageControl();

    /// Fits the current page in and sends "change". Throws when there would be no page.
    void setTotalPage(int value);

protected:
    void initUI() override;
};
