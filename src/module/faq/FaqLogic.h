#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"

#include <functional>
#include <string>

/// What a player tells about something that doesn't work, in their own words.
struct BugReport
{
    std::string email;
    std::string detail;
    std::string title;
    std::string openTime; ///< When it happened.
};

/// Sends bug reports to the people who run the game.
class FaqLogic : public Logic, public Singleton<FaqLogic>
{
public:
    /// The form that the player has filled in.
    struct Form
    {
        const engine::Tracked& view;
        std::function<void()> close; ///< When it has done its work, unless it is gone by then.
        std::string unreadable;      ///< What the player reads when nobody can read the answer.
    };

    /// The player hears of the answer, even if the form has been closed meanwhile.
    void reqReport(const BugReport& report, const Form& form);

private:
    /// Tells the player what the answer means, and whether the form has done its work.
    bool tell(const std::string& answer, const std::string& unreadable) const;
};
