#pragma once

#include "module/map/field/mission/BaseView.h"

#include <array>
#include <cstdint>

class AmountItem;

namespace mission
{

/// The step in which the player loads resources.
class Resource : public BaseView
{
public:
    void getResult(MissionData& data) const override;

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    std::int64_t total() const;
    void onChange(Event& event);

    std::array<AmountItem*, 4> rows{}; ///< Food, wood, iron, stone.
    TextField* totalText = nullptr;
    Button* nextBtn = nullptr;
};

} // namespace mission
