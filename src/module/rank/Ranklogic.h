#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/rank/RankPages.h"

struct Message;

/// Turns the pages of the rankings. LogicEventType::RANKINFO_BACE brings every RankPage that has come.
class Ranklogic : public Logic, public Singleton<Ranklogic>
{
public:
    static constexpr std::string_view pagesName = "rank";

    void listen() override;

    /// Asks for the page that holds a place, from 1. See RankKind for the codes of rankings and their orders.
    static void reqPage(int code, int order, int place);

private:
    void openHand(const Message& reply);
    void turnTo(int place) const;

    RankPage current; ///< Of type 0 until the first has come.
    RankPages pages{pagesName, [this](int place) { turnTo(place); }};
};
