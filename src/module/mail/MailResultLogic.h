#pragma once

#include "core/Singleton.h"
#include "core/logic/Logic.h"
#include "module/fight/FightVO.h"
#include "module/mail/MailItem.h"

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

/// What became of one kind of soldiers.
struct ReportRow
{
    std::string name;
    int before;
    int dead;
    std::int64_t left;
    int revived;
};

/// What scouts have seen.
struct SpyReport
{
    struct Building
    {
        int id;
        int level;
    };

    std::vector<Building> buildings;
    std::vector<int> armies; ///< By kind, see MissionLogic.
    std::vector<int> forts;  ///< From construct 65 on.
    std::vector<int> techs;  ///< Levels, from construct 33 on.
};

/// What a mail tells.
struct Report
{
    /// By the names that the server gives them.
    enum Kind
    {
        none,
        CWhopRandom,       ///< A battle against a camp,
        CAttackParForMail, ///< against a lord's city.
        CConveyPara,       ///< A transport.
        CRedePara,         ///< Troops have moved to another city,
        CRelicPara,        ///< have come home,
        CUnitePara,        ///< stand beside another lord.
        CExploitPara,      ///< A new city.
        CSpyWarPara,
        CPlunderWarPa
    };

    bool isBattle() const { return kind == CWhopRandom || kind == CAttackParForMail; }

    /// Whether it has tables: of armies, of a scouted city, or of those who carried goods.
    bool hasDetails() const { return isBattle() || kind == CSpyWarPara || kind == CConveyPara; }

    MailItem mailiterm;
    std::string title;
    std::string content; ///< Of letters.

    Kind kind = none;
    std::string from; ///< The sides, with their places.
    std::string to;
    std::string otherLord; ///< Whom the player can answer; empty when nobody else was concerned.
    std::vector<PrizeVO> prizes;
    int iInvaderValue = 0; ///< The damage that each side has done.
    int iTargetValue = 0;
    std::optional<int> iWarResult; ///< A FightVO::Result.
    std::optional<int> attackerId; ///< Where somebody has won or lost.
    std::vector<ReportRow> attack;
    std::vector<ReportRow> defend;
    FightVO fight; ///< The battle itself.
    std::vector<int> atConvRes;
    std::vector<int> transported; ///< Soldiers by kind.
    int iSpySoldier = 0;
    int iLossSoldier = 0;
    std::optional<SpyReport> stSpyCity;
};

/// Reads the mails that the server writes in a notation of its own.
class MailResultLogic : public Logic, public Singleton<MailResultLogic>
{
public:
    Report GetMailContent(const MailInfo& mail) const;

private:
    std::string textOfBill(const std::string& content) const;
};
