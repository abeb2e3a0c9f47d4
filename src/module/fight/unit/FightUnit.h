#pragma once

#include "core/view/View.h"
#include "module/fight/unit/UnitLook.h"

#include <vector>

/// One kind of troops or fortifications of one side: a group of figures that strike together. Its place is
/// where the middle figure stands.
class FightUnit : public View
{
public:
    FightUnit(const engine::AssetManager& pictures, const UnitLook& look, bool isInvader);

    /// What belongs before all units: the damage, and what flies at the unit. The owner adds it there, at the
    /// unit's place.
    const std::shared_ptr<Container>& front() const { return foreground; }

    void showAttack();
    void showSkill(FightUnit& target);

    /// `lastCount`: how many are left.
    void showHarm(int harm, int lastCount);

protected:
    void initUI() override;

private:
    std::vector<MovieClip*> buildClips(Container& layer, const std::string& prefix, float framesPerSecond,
                                       const std::vector<Point>& places);
    void buildFigures();
    void buildEffects();
    void buildDamage();
    void keepDamageOnStage();
    void shake();
    void vanish();
    void onStruck();
    void onEffectEnded();

    const engine::AssetManager& assets;
    const UnitLook& kind;
    const bool isInvader;
    Container* roles = nullptr;
    std::shared_ptr<Container> foreground = engine::make<Container>();
    std::shared_ptr<Container> skill = engine::make<Container>(); ///< Hangs on whoever is being hit.
    std::vector<MovieClip*> figures;
    std::vector<MovieClip*> effects;
    TextField* damage = nullptr;
};
