#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/rank/RankPages.h"

struct Message;

/// Turns the pages of the list of all alliances.
class AllianceRankLogic : public Logic, public Singleton<AllianceRankLogic>
{
public:
    static constexpr std::string_view pagesName = "alliancerank";

    /// To the list: the page has come, a RankPage.
    static constexpr std::string_view RANKINFO_BACE = "alliancerank_rankinfo_bace";

    void listen() override;

    void reqFirstPage();
    void reqSamePage();

private:
    void onPage(const Message& reply);

    RankPages pages;

    friend class Singleton<AllianceRankLogic>;
    AllianceRankLogic();
};
