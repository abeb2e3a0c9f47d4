#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/shopAndBackpack/PageSteps.h"
#include "net/protocol/Record.h"

#include <vector>

struct Message;

/// A page of the list of all alliances.
struct AlliancePage
{
    int currPage = 1; ///< From 1, like the number of pages.
    int topPage = 1;
    std::vector<Record> currArrByArr;
};

/// Turns the pages of the list of all alliances, which the server cuts into tens.
class AllianceRankLogic : public Logic, public Singleton<AllianceRankLogic>
{
public:
    // From the list: which page is wanted.
    static constexpr std::string_view HOMEPAGE = "alliancerank_homepage";
    static constexpr std::string_view PREVIOUSPAGE = "alliancerank_previouspage";
    static constexpr std::string_view NEXTPAGE = "alliancerank_nextpage";
    static constexpr std::string_view LASTPAGE = "alliancerank_lastpage";

    /// To the list: the page has come, an AlliancePage.
    static constexpr std::string_view RANKINFO_BACE = "alliancerank_rankinfo_bace";

    void listen() override;

    void reqFirstPage();
    void reqSamePage();

private:
    void onFirst() { pages.toFirst(); }
    void onPrevious() { pages.toPrevious(); }
    void onNext() { pages.toNext(); }
    void onLast() { pages.toLast(); }
    void onPage(const Message& reply);
    void request(int page);

    PageSteps pages{[this](int page) { request(page); }};
};
