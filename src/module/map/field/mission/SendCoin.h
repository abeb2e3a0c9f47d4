#pragma once

#include "module/map/field/mission/BaseView.h"

namespace mission
{

/// Sends coins to the lord of the city.
class SendCoin : public BaseView
{
public:
    SendCoin();

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    TextInput* amount = nullptr;
    Button* sendBtn = nullptr;
    Button* cancelBtn = nullptr;
};

} // namespace mission
