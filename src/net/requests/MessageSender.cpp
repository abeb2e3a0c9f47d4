/*
 * Builds the requests whose code or fields depend on the arguments, then passes them to the
 * inherited send or sendWhenSignedIn. The chosen code decides the layout of the body, and setting
 * a field that this layout lacks throws, so a change of code has to go together with the fields
 * set after it.
 */
#include "net/requests/MessageSender.h"

#include "net/ProtocolCode.h"

#include <charconv>

void MessageSender::SpeedUp(int type, int itemId, std::string_view taskId)
{
    // Everything below 3 counts, 0 and negative numbers included: 2 and 1001 go to
    // SpeedUpBuilding, 3 to SpeedUpCreating. For the latter taskId is not sent.
    const bool isBuildingQueue = type < 3 || type == 1001;
    Message request =
        newRequest(isBuildingQueue ? ProtocolCode::SpeedUpBuilding : ProtocolCode::SpeedUpCreating, 0);
    request.body.set("type", type).set("cityid", cityid()).set("id", itemId);
    if (isBuildingQueue)
    {
        request.body.set("autobuy", 1).set("usesend", 1).set("taskid", taskId);
    }
    sendWhenSignedIn(request);
}

void MessageSender::BuyItem(int id, int count, int tag)
{
    // Both bounds are exclusive: 201 and 249 go without a count, which is then ignored, while 200
    // and 250 carry one.
    const bool isSoldSingly = id > 200 && id < 250;
    Message request = newRequest(isSoldSingly ? ProtocolCode::BuyItemChannelTwo : ProtocolCode::BuyItem, tag);
    request.body.set("id", id);
    if (!isSoldSingly)
    {
        request.body.set("count", count);
    }
    send(request);
}

void MessageSender::GetCreatArmy(int grid, int type, const std::vector<int>& soldiers,
                                 const std::vector<int>& resources, int speedRate, bool isUrgent,
                                 std::string_view cityName, const std::vector<int>& heroIds)
{
    constexpr int strongholdAttack = 6;
    constexpr int urgentOrder = 20; // The item that it takes.

    // Only the code differs for a stronghold. Both layouts must have every field set below, and
    // the type doubles as the tag.
    Message request =
        newRequest(type == strongholdAttack ? ProtocolCode::AttackStrongHold : ProtocolCode::CreatArmy, type);
    request.body.set("cityid", cityid())
        .set("targetid", grid)
        .set("type", type)
        .set("soldierids", soldiers)
        .set("zbids", resources)
        .set("speedrate", speedRate)
        .set("itemid", isUrgent ? urgentOrder : 0)
        .set("sign", cityName)
        .set("hreoids", heroIds)
        .set("v", "")
        .set("c", "");
    sendWhenSignedIn(request);
}

void MessageSender::GetUserRank(int rankType, int searchType, int key, std::string_view name, int page,
                                int tag)
{
    Message request = newRequest(rankType, tag);
    const auto setIfAsked = [&body = request.body](std::string_view field, auto value)
    {
        // Some lists want fewer words.
        if (body.layout() && body.layout()->find(field))
        {
            body.set(field, value);
        }
    };
    setIfAsked("seq", page);
    setIfAsked("type", searchType);
    setIfAsked("key", key);
    setIfAsked("name", name);
    sendWhenSignedIn(request);
}

void MessageSender::getTaskList(int code, int tag)
{
    // A login is no plain list request, so its code is handed to TovLogin and the tag is dropped.
    if (code == ProtocolCode::UserLogin)
    {
        TovLogin();
        return;
    }
    sendWhenSignedIn(newRequest(code, tag));
}

void MessageSender::reqTowerRankInfo(int key, std::string_view value, int tag)
{
    int page = 0; // Stays 0 for a name.
    // Reads leading digits only: "12" gives page 12, and a name such as "7up" gives 7. The text
    // itself is sent as the name in either case.
    std::from_chars(value.data(), value.data() + value.size(), page);

    Message request = newRequest(ProtocolCode::GetTowerRankInfo, tag);
    request.body.set("key", key).set("pageOrPos", page).set("name", value);
    send(request);
}

void MessageSender::FullResource()
{
    // The field takes one number, so each resource needs a request of its own; four go out, all
    // with tag 1.
    for (const int resource : {1, 2, 4, 8})
    {
        Message request = newRequest(ProtocolCode::FullResource, 1);
        request.body.set("type", resource);
        sendWhenSignedIn(request);
    }
}
