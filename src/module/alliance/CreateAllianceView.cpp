#include "module/alliance/CreateAllianceView.h"

#include "engine/text/Letters.h"
#include "module/alliance/AllianceRankView.h"
#include "module/alliance/FoundingPage.h"

#include <algorithm>

CreateAllianceView::CreateAllianceView()
{
    title = L("0113001");
    tabs = {{L("0113012"), "tab_create"}, {L("0113006"), "tab_alliances"}};
}

std::shared_ptr<View> CreateAllianceView::makePage(int tab)
{
    if (tab == 0)
    {
        return engine::make<FoundingPage>();
    }
    const auto ranking = engine::make<AllianceRankView>();
    ranking->setY(pageTop - AllianceRankView::top);
    return ranking;
}

std::string CreateAllianceView::regularName(const std::string& name)
{
    static const std::string dottedCapital = "İ"; // Its small letter would be that of another one.
    std::string regular;
    bool isFirst = true;
    for (const std::string& letter : engine::splitLetters(name))
    {
        const bool isDotted = letter == dottedCapital || letter == "@"; // An old way to write it.
        regular += isDotted  ? dottedCapital
                   : isFirst ? engine::toUpperCase(engine::toLowerCase(letter))
                             : engine::toLowerCase(letter);
        isFirst = letter == "_";
    }
    return regular;
}
