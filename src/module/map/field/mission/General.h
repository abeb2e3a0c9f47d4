#pragma once

#include "Assets.h"
#include "module/map/field/mission/BaseView.h"

class HeroField;
class SelectButton;
class TouchImage;
struct Message;

namespace mission
{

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
    void buildSpeed(float y);
    void buildCityName(float y);
    void buildHeroes(float y);
    TextField& buildLine(const std::string& text, float x, float y, float width);
    void buildLabel(std::string_view textId, float y);
    void buildRule(float y);

    int speedItem() const;
    void march();
    void onMarch();
    void onCalculate(const Message& reply);
    void onNameTyped(Event& event);
    void onHeroChosen();

    FolderPictures pictures;
    TextField* foodText = nullptr;
    TextField* timeText = nullptr;
    Button* timeBtn = nullptr;
    Button* boostBtn = nullptr;
    Button* marchBtn = nullptr;
    SelectButton* speed = nullptr;
    TouchImage* ensign = nullptr; ///< Stands beside the check box and does the same.
    HeroField* heroes = nullptr;
    Image* portrait = nullptr;
    TouchImage* portraitFrame = nullptr; ///< A tap on it opens the drum of heroes.
    TextInput* cityName = nullptr;       ///< Only when a city is to be founded.
};

} // namespace mission
