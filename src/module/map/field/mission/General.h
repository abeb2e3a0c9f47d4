#pragma once

#include "Assets.h"
#include "module/map/field/mission/BaseView.h"

struct Message;

namespace mission
{

class MarchHero;
class MarchItems;

/// The last step of every march: who leads it, how fast it is, and off it goes.
class General : public BaseView
{
public:
    explicit General(FolderPictures atlas);

    void getResult(MissionData& data) const override;

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildTarget(float y);
    void buildEstimate(float y);
    void buildCityName(float y);
    TextField& buildEstimateLine(std::string_view labelId, const std::string& value, float y);

    void march();
    void onMarch();
    void cancel();
    void onCalculate(const Message& reply);
    void onNameTyped(Event& event);

    FolderPictures pictures;
    TextField* foodText = nullptr;
    TextField* timeText = nullptr;
    Button* timeBtn = nullptr;
    Button* marchBtn = nullptr;
    MarchHero* hero = nullptr;
    MarchItems* items = nullptr;
    TextInput* cityName = nullptr; ///< Only when a city is to be founded.
};

} // namespace mission
