#include "module/mail/ReadReport.h"

#include "Assets.h"
#include "conf/GameDefine.h"
#include "conf/LogicEventType.h"
#include "conf/PlugEventType.h"
#include "core/view/TextLook.h"
#include "module/comp/Panels.h"
#include "module/mail/BottomBar.h"
#include "module/mail/MailLogic.h"
#include "module/mail/ReportDetail.h"
#include "module/mail/ReportResBar.h"
#include "module/mail/WriteMail.h"
#include "utils/NumUtil.h"

#include <algorithm>
#include <array>

namespace
{

constexpr float pictureTop = 87;
constexpr float pictureHeight = 320;
constexpr float summaryHeight = 180;
constexpr float left = 48;
constexpr float lineWidth = 480;

struct Outcome
{
    std::string_view text;
    engine::Color color;
};

/// By MailLogic::Result.
constexpr std::array outcomes{Outcome{"0114061", 0xFFF10E}, Outcome{"0114062", 0xFF0000},
                              Outcome{"0114063", 0xFFFFFF}};

} // namespace

ReadReport::ReadReport()
{
    slideSeconds = 0.3;
}

void ReadReport::initUI()
{
    MailPaper::initUI();
    const float foot = static_cast<float>(stageH) - BottomBar::H;
    buildImage(Assets::getTexture("mail_report_bg"), 0, pictureTop);
    addPagePanel(*this, pictureTop + pictureHeight + 8, foot - summaryHeight - 28);
    buildFacts();
    buildSummary();
    buildFoot();
    buildHead();
}

void ReadReport::buildFoot()
{
    const float y = static_cast<float>(stageH) - BottomBar::H;
    buildImage(Assets::getTexture("mail_bottom_bar_bg"), 0, y, static_cast<float>(stageW));
    const auto build = [this, y](std::string caption, std::string name)
    {
        return &buildButton({.picture = "comp_button_blue_167_69",
                             .caption = std::move(caption),
                             .y = y + 13,
                             .name = std::move(name)});
    };
    replyBtn = build("Reply", "button_reply");
    deleteBtn = build("Delete", "button_delete_mail");
    replyBtn->setVisible(false);
    spread({replyBtn, deleteBtn});
}

void ReadReport::buildHead()
{
    nextBtn = &buildButton({.picture = "comp_button_down", .x = 492, .y = 9, .name = "button_next"});
    previousBtn = &buildButton({.picture = "comp_button_up", .x = 412, .y = 9, .name = "button_previous"});
    replayBtn = &buildButton({.up = Assets::getTexture("mail_button_video_up"),
                              .down = Assets::getTexture("mail_button_video_down"),
                              .x = static_cast<float>(stageW) - 110,
                              .y = pictureTop + pictureHeight - 92,
                              .name = "button_replay"});
    replayBtn->setVisible(false);
    outcomeText =
        &buildTitle({.area = {90, pictureTop + pictureHeight - 86, static_cast<float>(stageW) - 180, 60},
                     .size = 40,
                     .name = "report_outcome"});
}

void ReadReport::buildFacts()
{
    constexpr float lineHeight = 32;
    float y = pictureTop + pictureHeight + 22;
    const auto build = [&](float height)
    {
        TextField& line = buildText({.area = {left, y, lineWidth, height},
                                     .size = 22,
                                     .color = parchment::value,
                                     .align = TextAlign::left,
                                     .isOneLine = true});
        y += height;
        return &line;
    };
    fromText = build(lineHeight);
    toText = build(lineHeight);
    timeText = build(lineHeight);
    subjectText = build(52);
    resources = &addChild<ReportResBar>();
    resources->setPosition(left, y + 6);
}

void ReadReport::buildSummary()
{
    constexpr float column = 208;
    const auto wide = static_cast<float>(stageW);
    const float top = static_cast<float>(stageH) - BottomBar::H - summaryHeight - 20;
    buildImage(Assets::getTexture("mail_report_summary_bg"), 0, top, wide);
    const auto build = [&](float x, float y, float size)
    {
        return &buildText(
            {.area = {x, top + y, column, 40}, .size = size, .color = parchment::value, .isOneLine = true});
    };
    constexpr float attackerX = 44;
    const float defenderX = wide - attackerX - column;
    attackerText = build(attackerX, 42, 18); // The longest names fit.
    defenderText = build(defenderX, 42, 18);
    attackerDamage = build(attackerX, 98, 20);
    defenderDamage = build(defenderX, 98, 20);
    detailBtn = &buildButton({.up = Assets::getTexture("mail_report_to_detail"),
                              .x = (wide - 64) / 2,
                              .y = top + (summaryHeight - 64) / 2,
                              .name = "button_detail"});
    detailBtn->setVisible(false);
}

void ReadReport::addListeners()
{
    MailPaper::addListeners();
    addListener(LogicEventType::MAIL_READ_MAIL, this, &ReadReport::onMail);
}

void ReadReport::onMail(const MailInfo& mail)
{
    data = MailResultLogic::ins().GetMailContent(mail);
    showFact(*fromText, L("0114055"), data->from);
    showFact(*toText, L("0114056"), data->to);
    showFact(*timeText, L("0114057"), NumUtil::second2Date(mail.mailitem.time));
    showFact(*subjectText, L("0114058"), subject());
    attackerText->setText(data->from);
    showFact(*attackerDamage, L("0114064"), NumUtil::withCommas(data->iInvaderValue));
    defenderText->setText(data->to);
    showFact(*defenderDamage, L("0114064"), NumUtil::withCommas(data->iTargetValue));
    replyBtn->setVisible(!data->otherLord.empty());
    spread({replyBtn, deleteBtn});
    showOutcome();
    showResources();
}

std::string ReadReport::subject() const
{
    return data->kind == Report::CSpyWarPara
               ? data->title + L("0114059") + NumUtil::withCommas(data->iSpySoldier) + L("0114060") +
                     NumUtil::withCommas(data->iLossSoldier)
               : data->title;
}

void ReadReport::showOutcome()
{
    const MailLogic::Result result = MailLogic::getMyResult(*data);
    outcomeText->setVisible(result != MailLogic::noOutcome);
    if (result != MailLogic::noOutcome)
    {
        const Outcome& outcome = outcomes[result];
        outcomeText->setText(L(outcome.text));
        engine::TextStyle style = outcomeText->style();
        style.color = outcome.color;
        outcomeText->setStyle(style);
    }
    replayBtn->setVisible(data->isBattle());
    detailBtn->setVisible(data->hasDetails() &&
                          (data->kind != Report::CSpyWarPara || result == MailLogic::won));
}

void ReadReport::showResources()
{
    if (data->kind == Report::CConveyPara)
    {
        resources->update(data->atConvRes);
        return;
    }
    const auto prize = std::ranges::find(data->prizes, int(GameDefine::AwardType_Resource), &PrizeVO::type);
    std::vector<int> values;
    if (prize != data->prizes.end())
    {
        for (const int bit : {GameDefine::AwardType_Resource_Food, GameDefine::AwardType_Resource_Wood,
                              GameDefine::AwardType_Resource_Iron, GameDefine::AwardType_Resource_Stone})
        {
            values.push_back((prize->id & bit) != 0 ? prize->count : 0);
        }
    }
    resources->update(values);
}

void ReadReport::onButton(const DisplayObject& button)
{
    if (&button == previousBtn)
    {
        MailLogic::ins().readPrevMail();
    }
    else if (&button == nextBtn)
    {
        MailLogic::ins().readNextMail();
    }
    else if (!data)
    {
        return;
    }
    else if (&button == replayBtn)
    {
        sendEvent(PlugEventType::OPEN_FIGHT, data->fight);
    }
    else if (&button == detailBtn)
    {
        engine::make<ReportDetail>(*data)->show();
    }
    else if (&button == replyBtn)
    {
        write({.to = data->otherLord, .subject = L("0114050") + data->title});
    }
    else if (&button == deleteBtn)
    {
        MailLogic::ins().reqDeleteMail({data->mailiterm.mailid});
        slideOut();
    }
}

void ReadReport::onLeft()
{
    MailLogic::ins().refreshList();
}
