#pragma once

#include "core/view/View.h"
#include "module/fight/FightCourse.h"

#include <array>
#include <map>

class FightUnit;

/// The battlefield with both armies on it.
class FightField : public View
{
public:
    FightField(const FightCourse& course, const engine::AssetManager& pictures);

    /// Somebody strikes; what it does is shown a little later.
    void showAttack(const FightCourse::Blow& blow);
    void showHit(const FightCourse::Blow& blow);

protected:
    void initUI() override;

private:
    using Units = std::map<int, FightUnit*>;

    template<std::size_t Count>
    void setOut(const std::vector<FightCourse::Unit>& units, bool isInvader,
                const std::array<int, Count>& places);
    Units& unitsOf(bool isInvader) { return isInvader ? invaders : defenders; }

    /// Null when nobody can be seen who has that id.
    FightUnit* find(bool isInvader, int id);

    const FightCourse& course;
    const engine::AssetManager& assets;
    Container* ground = nullptr;
    Container* air = nullptr; ///< Before everybody: what flies, and how much it hurt.
    Units invaders;
    Units defenders;
};
