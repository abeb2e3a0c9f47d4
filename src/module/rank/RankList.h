#pragma once

#include "core/view/View.h"
#include "module/rank/RankPages.h"

#include <array>
#include <string>

class ColumnList;
class ColumnRow;
struct RankKind;

/// A page of a ranking: the place, the names, and what they are ranked by. A tap on a row opens the card of
/// its lord.
class RankList : public View
{
public:
    struct Look
    {
        std::array<std::string_view, 3> headingIds;
        float top;
        float height; ///< Of the rows in view.
    };

    RankList(RankPage shown, const Look& wanted);

    /// If the same page has come again: it stays where the player has scrolled to.
    bool update(const RankPage& next);

    /// Scrolls to whom the player has looked for, by name or by place.
    void reveal(const std::string& sought);

protected:
    void initUI() override;
    void onTriggered(Event& event) override;

private:
    void buildRow(const Record& entry, ColumnRow& row) const;

    RankPage page;
    Look look;
    const RankKind& kind;
    ColumnList* list = nullptr;
};
