#pragma once

#include "core/Singleton.h"
#include "net/requests/TableRequests.h"

/// Asks the game server for everything: one method for each request. Replies arrive on the event bus as
/// "server_event_" and the code. A request made without a connection is lost.
///
///     MessageSender::ins().GetMineCity(0);
///
/// Most methods are inherited from the table in data/protocol/requests.tsv. Here are those that choose their
/// code or work out what they send.
class MessageSender : public TableRequests, public Singleton<MessageSender>
{
public:
    /// Speeds up a task of a building queue (types 1, 2 and 1001) or of another queue.
    void SpeedUp(int type, int itemId, std::string_view taskId);

    /// Items 201 to 249 are sold one at a time.
    void BuyItem(int id, int count = 1, int tag = 0);

    /// Sends troops off. Type 6 attacks a stronghold.
    void GetCreatArmy(int grid, int type, const std::vector<int>& soldiers, const std::vector<int>& resources,
                      int speedRate, bool isUrgent, std::string_view cityName,
                      const std::vector<int>& heroIds);

    /// Asks for a ranking list; `rankType` is the code of its request.
    void GetUserRank(int rankType, int searchType, int key, std::string_view name, int page = 0, int tag = 0);

    /// Asks by code for a list that needs no further words.
    void getTaskList(int code, int tag = 0);

    /// The tower's ranking: `value` is a page or a name.
    void reqTowerRankInfo(int key, std::string_view value, int tag = 0);

    /// Fills up all four resources.
    void FullResource();

private:
    friend class Singleton<MessageSender>;
    MessageSender() = default;
};
