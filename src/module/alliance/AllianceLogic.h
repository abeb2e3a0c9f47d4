#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <cstdint>
#include <string>

struct Message;

/// Orders and questions about alliances. Whether the player has one, and which role there, stands in the
/// player's record (`familyID`, `familyName`, `frank`), which the server fills again after each change.
class AllianceLogic : public Logic, public Singleton<AllianceLogic>
{
public:
    // Around the page of friends and enemies, which has the screen for itself.
    static constexpr std::string_view HIDEBARVIEW = "hidebarview";
    static constexpr std::string_view SHOWBARVIEW = "showbarview";

    /// The alliance's pages may be old: a panel above them has closed, or the player has another role.
    static constexpr std::string_view CHANGED = "alliancechanged";

    // From the options: an officer's panel is wanted.
    static constexpr std::string_view SHOWINVITE = "showinvite";
    static constexpr std::string_view SHOWPENDINGAPPLICATION = "showpendingapplication";
    static constexpr std::string_view SHOWINTRODUCE = "showintroduce";
    static constexpr std::string_view SHOWDIPLOMACY = "showdiplomacy";
    static constexpr std::string_view SHOWALLIANCEINVITATION = "showallianceinvitation";
    static constexpr std::string_view SHOWVICEHOST = "showvicehost";
    static constexpr std::string_view SHOWDISTRIBUTEATTRIBUTE = "showdistributeattribute";

    void listen() override;

    /// Asks for all that the profile shows. The server is used to this order.
    void allianceInfo(std::uint32_t id, const std::string& name);
    void reqOwnInfo(); ///< The same for the player's alliance.

    /// The player's alliance, as requests name it; 0 without one.
    static int ownId();

    /// An AllianceMember::Role.
    static int ownRole();

    /// Another screen may have asked for another alliance.
    static bool isOwn(int allianceId) { return allianceId == ownId(); }

    /// Joining, leaving and founding change the player's record.
    static void reqMembership();

    /// Uses up one of an item that brings the player's alliance points.
    static void giveItem(int itemID);

private:
    void onDissolved(const Message& reply);
};
