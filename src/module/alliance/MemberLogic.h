#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/alliance/AllianceMember.h"

#include <optional>
#include <vector>

struct Message;

/// Asks for the members of an alliance.
class MemberLogic : public Logic, public Singleton<MemberLogic>
{
public:
    void getMemberList(int allianceId);

    /// What the answer tells of the player's alliance; nothing when it is about another one, at whose card
    /// the player looks, or when the server refuses.
    static std::optional<std::vector<AllianceMember>> ownMembers(const Message& reply);
};
