#pragma once

#include "Assets.h"
#include "core/view/PopupView.h"
#include "module/map/field/CellPicture.h"
#include "module/map/field/GridInfo.h"
#include "module/map/field/mission/MissionLogic.h"

#include <string>
#include <vector>

/// Base of what slides down when the player taps a cell: what is known of it, and what can be done there. A
/// touch beside the panel closes it, and so does every button.
class SelectView : public PopupView
{
public:
    SelectView(FolderPictures atlas, GridInfo info);

protected:
    static constexpr float top = 90; ///< Of the panel.
    static constexpr float panelWidth = 560;
    static constexpr float margin = 28;
    static constexpr float textTop = 90; ///< Below the head, counted from the panel's top.
    static constexpr float textHeight = 192;
    static constexpr float textX = margin + CellPicture::width + 18;

    enum Row
    {
        upper,
        lower
    };

    void initUI() override;
    void addListeners() override;
    void onTriggered(Event& event) override;

    virtual std::string title() const = 0;

    /// "(12,34)".
    std::string place() const;

    /// The cell's picture stands on the left; there is room for texts from textX on.
    void buildPicture();

    /// What there is to tell, beside the picture.
    void buildStory(std::vector<engine::TextRun> text);

    /// Columns count from 0 to 2.
    void buildMission(std::string_view textId, MissionLogic::Kind mission, Row row, int column);
    Button& buildAction(std::string_view textId, const std::string& name, Row row, int column);

    FolderPictures pictures;
    GridInfo grid;
    Container* panel = nullptr;

private:
    struct Offer
    {
        const Button* button;
        MissionLogic::Kind mission;
    };

    void buildHead();
    void onTouchAnywhere(const TouchEvent& event);
    void openMission(MissionLogic::Kind mission);

    std::vector<Offer> offers;
};
