#pragma once

#include "basedata/PlayerInfo.h"
#include "module/market/buyAndSell/TradeForm.h"

class DropDown;
class GoodsChoice;
class NumberChoice;

/// The form that plans a transport.
class AutoTpCreate : public TradeForm
{
public:
    static constexpr std::string_view backButton = "button_transport_back";

    /// The next moment at which the clock (UTC) shows that time, by a clock that shows `now`; all in seconds.
    static std::int64_t nextDeparture(std::int64_t now, int hour, int minute);

protected:
    void initUI() override;
    void submit() override;

private:
    DropDown& buildCityField(std::string_view captionId, float x);
    DropDown& buildTimeField(int count, std::string_view unit, float x);

    /// What is missing, or null.
    const char* findMistake() const;

    std::vector<SimpleCity> cities; ///< As they are offered, whatever happens to them meanwhile.
    DropDown* from = nullptr;
    DropDown* to = nullptr;
    GoodsChoice* goods = nullptr;
    NumberChoice* days = nullptr;
    DropDown* hour = nullptr;
    DropDown* minute = nullptr;
};
