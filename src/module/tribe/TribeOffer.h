#pragma once

#include "config/VerConfig.h"
#include "core/view/View.h"

#include <string>

/// The picture of a tribe, and beside it whom it respects and what it pays.
class TribeOffer : public View
{
public:
    static constexpr float height = 130;

    /// `tribe`: counted from 1.
    TribeOffer(int tribe, const VerConfig::TribePrize& offer);

protected:
    void initUI() override;

private:
    const int tribe;
    const std::array<std::string, 4> values; ///< The requirement, coins, resources and soldiers.
};
