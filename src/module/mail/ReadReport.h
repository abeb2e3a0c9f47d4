#pragma once

#include "module/mail/MailPaper.h"
#include "module/mail/MailResultLogic.h"

#include <optional>

class ReportResBar;

/// What became of an army, a scout or a transport.
class ReadReport : public MailPaper
{
public:
    ReadReport();

protected:
    void initUI() override;
    void addListeners() override;
    void onButton(const DisplayObject& button) override;
    void onLeft() override;

private:
    void buildHead();
    void buildFacts();
    void buildSummary();
    void buildFoot();
    void onMail(const MailInfo& mail);
    void showOutcome();
    void showResources();
    std::string subject() const;

    std::optional<Report> data;
    Button* previousBtn = nullptr;
    Button* nextBtn = nullptr;
    Button* replayBtn = nullptr;
    Button* detailBtn = nullptr;
    Button* replyBtn = nullptr; ///< Camps have nobody who could read an answer.
    Button* deleteBtn = nullptr;
    TextField* fromText = nullptr;
    TextField* toText = nullptr;
    TextField* timeText = nullptr;
    TextField* subjectText = nullptr;
    TextField* outcomeText = nullptr;
    TextField* attackerText = nullptr;
    TextField* attackerDamage = nullptr;
    TextField* defenderText = nullptr;
    TextField* defenderDamage = nullptr;
    ReportResBar* resources = nullptr;
};
