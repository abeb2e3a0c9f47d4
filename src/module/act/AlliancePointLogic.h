#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "net/protocol/Record.h"

#include <vector>

struct Message;

/// Who has collected the most points, and what that brings.
struct PointRanking
{
    std::vector<Record> yesterdayRank; ///< Of "allianceRankItem", the best first.
    std::vector<Record> rank;

    // The prizes of the first three places.
    std::vector<Record> onePrize;
    std::vector<Record> twoPrize;
    std::vector<Record> threePrize;

    // Of the player's alliance; only the ranking of alliances has them.
    std::string aName;
    int aPoint = 0;
    int aRank = 0;

    PointRanking() = default;
    explicit PointRanking(const Message& reply);
};

/// Keeps the rankings of the event for alliance points: that of the alliances is asked for first, then that
/// of the lords.
class AlliancePointLogic : public Logic, public Singleton<AlliancePointLogic>
{
public:
    void listen() override;
    void forget() override;

    void getAllianceInfo();

    PointRanking allianceRankObj;
    PointRanking individualRankObj;

private:
    void getIndividualInfo(const Message& reply);
    void updata(const Message& reply);
};
