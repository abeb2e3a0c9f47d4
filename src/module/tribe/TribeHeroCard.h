#pragma once

#include "core/view/View.h"
#include "module/hero/HeroBaseInfo.h"

/// What a tribe looks at: the hero's portrait, equipment and skills.
class TribeHeroCard : public View
{
public:
    /// Null: nobody is there.
    explicit TribeHeroCard(HeroPtr whom);

protected:
    void initUI() override;

private:
    void buildEquipment();
    void buildFacts();
    TextField& buildFact(std::size_t place, const std::string& value);
    void buildBonus(const TextField& attack);

    const HeroPtr hero;
};
