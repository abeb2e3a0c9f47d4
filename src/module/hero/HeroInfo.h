#pragma once

#include "core/view/View.h"
#include "module/hero/HeroBaseInfo.h"

#include <cstdint>
#include <vector>

struct Message;
class HeroTrainView;
class PlaceRow;

/// The first page of the hero screen: what a hero can do, with what equipment adds, and what they learn.
class HeroInfo : public View
{
public:
    explicit HeroInfo(float panelTop) : top(panelTop) {}

    // What the guide does for the player: the first choice, and the tap on the train button.
    void chooseTraining();
    void train();

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void buildHead();
    void buildSkills();
    TextField& buildFact(std::string_view labelId, const Rect& area, const std::string& name);
    Button& buildPlus(float y, const std::string& name);

    void takeHeroes();
    void choose(int index);
    void clear();
    void showSkills(const HeroBaseInfo& hero);
    void showSkill(std::size_t index, const std::string& value, std::int64_t bonus);
    void showTalent(int gift);
    int lineToMark(const HeroBaseInfo& next) const;

    void onOrder(const Message& reply);
    void onTalentChanged(const Message& reply);
    void onFed(const Message& reply);

    float top;
    std::vector<HeroPtr> heroes;
    HeroPtr chosen; ///< Null while there is none.
    PlaceRow* row = nullptr;
    Container* portrait = nullptr;
    Container* trainingGround = nullptr;
    HeroTrainView* training = nullptr;
    TextField* nameText = nullptr;
    TextField* talentText = nullptr;
    TextField* cityText = nullptr;
    std::vector<TextField*> skillTexts; ///< Like the table of skills.
    std::vector<TextField*> bonusTexts;
    Button* talentBtn = nullptr;
    Button* energyBtn = nullptr;
    Button* experienceBtn = nullptr;
    Button* detailsBtn = nullptr;
};
