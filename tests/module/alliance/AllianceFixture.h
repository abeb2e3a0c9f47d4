/*
 * Sets up a player who belongs to an alliance, and builds the server messages that alliance
 * screens live on. Tests pass these messages to answer(), which raises the matching event
 * directly, and then look at the stage; what the screens ask for still goes to the test server.
 * The logics listen and the login reply is sent before a test opens its first screen.
 */
#pragma once

#include "RealTexts.h"
#include "StageTest.h"
#include "module/alliance/AllianceLogic.h"
#include "module/alliance/AllianceRankLogic.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/LinkFixture.h"

#include <string>
#include <vector>

/// A member of alliance 12, with the test as its server.
class AllianceFixture : public LinkFixture, protected TestStage
{
protected:
    static constexpr int own = 12;
    static constexpr int other = 13;

    void SetUp() override
    {
        LinkFixture::SetUp();
        // The tests compare whole labels such as "Name: Oakshield", which need the real wording.
        loadRealTexts(PROJECT_FOLDER);
        AllianceLogic::ins().listen();
        AllianceRankLogic::ins().listen();
        server.send(Message::reply(ProtocolCode::UserLogin)); // Nobody may ask for anything before.
        // The same number that members() gives to the first name in its list, which makes that
        // member the player.
        player().id = 7;
        player().familyID = own;
        player().familyName = "Oakshield";
    }

    static PlayerInfo& player() { return PlayerInfoLogic::ins().playerInfo; }

    /// The server's answer, without its way through the connection.
    static void answer(const Message& reply)
    {
        // The event's name is built from the reply's id, as in server_event_1200. Tests check the
        // screen right after this call, without turning the connection.
        Notifier::ins().sendEvent("server_event_" + std::to_string(reply.head.id), reply);
    }

    /// The refusal that goes on to whoever has asked.
    static void refuse(int code) { answer(Message::refuse(code, 1001001)); }

    // False for a missing object as well as for a hidden one, so it can also check that a panel
    // has gone.
    bool isShown(std::string_view name) const
    {
        const DisplayObject* const object = stage->findByName(name);
        return object && object->isVisible();
    }

    static Record alliance(int id, const std::string& name)
    {
        return Record("alliance_info").set("id", id).set("name", name);
    }

    static Message info(int id, const std::string& name, const std::string& host = "Ulrich")
    {
        Record info("allianceinfo");
        info.set("id", id).set("name", name).set("memo", "Words of " + name);
        // The host's id follows from the alliance's, 1200 for alliance 12. The one friend is
        // Greyfen, whichever alliance is described, and there are no enemies.
        info.set("master", Record("alliancemaster").set("id", id * 100).set("name", host));
        info.set("friends", std::vector{alliance(other, "Greyfen")}).set("enemys", std::vector<Record>());
        Message reply = Message::reply(ProtocolCode::GetAllianceInfo);
        reply.body.set("info", info);
        return reply;
    }

    /// Ordinary members, but for those whose names begin with a V or an H.
    static Message members(int id, const std::vector<std::string>& names)
    {
        std::vector<std::string> records;
        for (const std::string& name : names)
        {
            const std::string role = name[0] == 'H' ? "9" : name[0] == 'V' ? "1" : "0";
            // Read before the record is added, so ids run 7, 8, 9 in the order of the names.
            const std::string userId = std::to_string(records.size() + 7);
            // The fields are told apart by position: Vera as first member gives
            // 7|Vera|900|3|3||||1||||||0, with the role in the ninth field. A bar too many or too
            // few would shift it.
            records.push_back(userId + "|" + name + "|900|3|3||||" + role + "||||||0");
        }
        Message reply = Message::reply(ProtocolCode::GetAllianceMembers);
        reply.body.set("id", id).set("usernames", records);
        return reply;
    }

    // Gives lord1, lord2 and so on. The small l makes them ordinary members in members().
    static std::vector<std::string> names(int count)
    {
        std::vector<std::string> lords;
        for (int number = 1; number <= count; ++number)
        {
            lords.push_back("lord" + std::to_string(number));
        }
        return lords;
    }
};
