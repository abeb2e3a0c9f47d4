#pragma once

#include "core/view/View.h"
#include "module/map/field/mission/MissionLogic.h"

#include <array>
#include <vector>

class AmountItem;
class RowList;

/// Which kinds of troops may be sent.
using TroopKinds = std::array<bool, MissionLogic::armyKinds>;

/// All but Scouts and Militiamen, who stay out of battles.
inline constexpr TroopKinds fightingKinds{true, true, false, false, true, true, true,
                                          true, true, true,  true,  true, true};

/// The soldiers of the city on show, a row for each kind that it has, and below the list how many have been
/// chosen.
///
///     troops = &addChild<TroopList>(fightingKinds, "home_button_recruit_up", 500);
///     troops->setPosition(bg->x(), bg->y() + 80);
class TroopList : public View
{
public:
    static constexpr float footHeight = 130; ///< With the total; the button beside it is the owner's.

    /// `height`: of the list, with the rules above and below it.
    TroopList(const TroopKinds& kinds, Picture emblem, float height);

    /// Counts the soldiers of the city anew. The rows stay, with what is chosen and typed in them, as far as
    /// there are so many.
    void update();

    std::int64_t total() const;
    std::vector<int> soldiers() const; ///< A count for each kind, as requests want it.

protected:
    void initUI() override;

private:
    struct Row
    {
        int kind;
        AmountItem* item;
    };

    void countSoldiers();
    void addRow(std::size_t place, int kind, int soldiers);
    void onChange(Event& event);
    void showTotal();

    TroopKinds kinds;
    Picture emblem;
    float listHeight;
    std::vector<Row> rows;
    RowList* list = nullptr;
    Image* sketch = nullptr; ///< Fills the room below a short list.
    TextField* totalText = nullptr;
};
