#pragma once

#include "core/view/View.h"
#include "module/fight/FightCourse.h"

class ProgressBar;

/// Tells about one side of a battle: a portrait, the name, how many soldiers are left, and a bar that shows
/// it at a glance.
class FightPanel : public View
{
public:
    static constexpr float width = 420;
    static constexpr float height = 99;

    FightPanel(const engine::AssetManager& pictures, std::string name, bool isInvader);

    void setPortrait(const TexturePtr& picture);

    /// Whether the side is in danger now.
    bool update(const FightCourse::Side& side);

protected:
    void initUI() override;

private:
    float mirrored(float x, float itsWidth) const { return isInvader ? x : width - x - itsWidth; }
    void buildLine(std::string_view icon, float y, TextField*& text);
    void buildBar();

    const engine::AssetManager& assets;
    std::string lordName;
    const bool isInvader;
    Image* portrait = nullptr;
    TextField* countText = nullptr;
    TextField* nameText = nullptr;
    ProgressBar* bar = nullptr;
};
