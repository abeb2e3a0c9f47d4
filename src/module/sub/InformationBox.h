#pragma once

#include "core/view/View.h"
#include "module/map/common/MapView.h"
#include "module/sub/Requirement.h"
#include "module/sub/SubHead.h"

struct ConstructInfo;
class RequirementList;

/// What a building gives, what its next level needs, and the buttons to raise or lower it. It follows the
/// city. Building screens carry it on their first tab:
///
///     return engine::make<InformationBox>(BuildingDefine::Barracks, 0, isGuided, pageTop);
class InformationBox : public View
{
public:
    /// `lot` 0: wherever the building stands in the town. `panelTop`: on the stage.
    explicit InformationBox(int buildingId, int lot = 0, bool isTask = false,
                            float panelTop = SubHead::height + 12);

protected:
    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

private:
    void readCity();
    void refresh();
    void buildDescription();
    void buildEffect(float y);
    void buildButtons();
    Button& addAction(const std::string& picture, std::string_view captionId, float x);
    std::string_view raiseCaptionId() const;
    std::string effect() const;

    bool isAtTop() const;
    bool canBeLowered() const;
    int serverLot() const;

    void raise();
    void askToLower();
    void lower();
    void leave();

    const ConstructInfo* building;
    int lot;
    int level = 0;
    bool isGuided;
    float top;
    Requirements requirements;
    RequirementList* needs = nullptr;
    Button* button_buttonblue = nullptr; ///< Raises the building.
    Button* button_buttonred = nullptr;  ///< Lowers it.
};

/// The box on a screen of its own.
class InformationBoxView : public View
{
public:
    explicit InformationBoxView(LotChoice lot);

protected:
    void initUI() override;

private:
    LotChoice choice;
};
