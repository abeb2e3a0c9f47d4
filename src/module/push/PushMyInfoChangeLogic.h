#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <string>
#include <vector>

struct Message;

/// Hears what the server tells unasked: that something of the player's has changed, news for everybody, and
/// that an account is blocked.
class PushMyInfoChangeLogic : public Logic, public Singleton<PushMyInfoChangeLogic>
{
public:
    void listen() override;

    std::vector<std::string> msgList; ///< The news, cut into pieces that the marquee can show.
    int index = 0;                    ///< The marquee's place in its list; 0 while it rests.

private:
    void onChanged(const Message& push);
    void onNews(const Message& push);
    void onBlocked(const Message& push);

    std::vector<std::string> msgArr; ///< News that has not been cut yet.
};
