#pragma once

#include "core/view/View.h"
#include "module/map/town/CityTask.h"
#include "module/props/PropsLogic.h"

class RowList;
class TownLogic;

/// The tasks of one building: what is in the works, and what waits for its turn. All of them can be hurried
/// or cancelled.
///
///     return engine::make<CoolDownView>(CoolDownView::barracks());
class CoolDownView : public View
{
public:
    /// In what the buildings differ.
    struct Kind
    {
        std::vector<CityTask> TownLogic::*tasks;
        std::string amount; ///< Before how many, or which level.
        std::string seconds;
        std::string waiting;
        std::string cancel;
        std::string speedUp;
        PropsLogic::Type items; ///< That speed it up.
    };

    static Kind barracks();
    static Kind wall();
    static Kind academy();

    explicit CoolDownView(Kind shown) : kind(std::move(shown)) {}

protected:
    void initUI() override;
    void addListeners() override;

private:
    void refresh();
    void addFreePlace();

    Kind kind;
    RowList* list = nullptr;
};
