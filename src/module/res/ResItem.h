#pragma once

#include "core/view/View.h"
#include "module/res/ResKind.h"

/// How much there is of a resource, and how fast it grows. It follows the city and the balance.
class ResItem : public View
{
public:
    static constexpr float height = 148;

    enum Production
    {
        net, ///< What the troops leave.
        gross
    };

    ResItem(const ResKind& resource, Production shownProduction) : kind(resource), production(shownProduction)
    {
    }

protected:
    void initUI() override;
    void addListeners() override;

private:
    void refresh();

    const ResKind& kind;
    Production production;
    TextField* ownedText = nullptr;
    TextField* productionText = nullptr;
    TextField* upkeepText = nullptr;
    TextField* capacityText = nullptr;
};
