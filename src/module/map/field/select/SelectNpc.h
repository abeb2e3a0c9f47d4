#pragma once

#include "module/map/field/select/SelectView.h"

/// A camp, with what may be won there.
class SelectNpc : public SelectView
{
public:
    using SelectView::SelectView;

    /// The trophies of a camp: `kinds` has a bit for each. Empty when there is nothing to name.
    static std::string getPrize(int kinds, int level);

protected:
    void initUI() override;
    std::string title() const override;

private:
    std::string requirements() const;
};
