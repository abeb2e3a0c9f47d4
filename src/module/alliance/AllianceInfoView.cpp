#include "module/alliance/AllianceInfoView.h"

#include "Assets.h"
#include "core/view/TextLook.h"
#include "module/alliance/AllianceLogic.h"
#include "module/alliance/PagePlace.h"
#include "module/alliance/RelationsView.h"
#include "module/alliance/TextFrame.h"
#include "module/alliance/infoView.h"
#include "module/comp/Panels.h"
#include "module/props/PropsView.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "utils/NumUtil.h"

namespace
{

constexpr float left = 48;
constexpr float right = 528;
constexpr float rightColumn = 306;
constexpr float factsTop = alliancePageTop + 14;
constexpr float lineHeight = 36;
constexpr float boxHeight = 106;

/// In tenths of a percent, and the last one as it is.
int bonus(const std::vector<Record>& adds, std::size_t index)
{
    return index < adds.size() ? adds[index].getInt("value") : 0;
}

std::string percent(int tenths)
{
    return engine::log::text(tenths / 10.0) + "%";
}

} // namespace

void AllianceInfoView::initUI()
{
    View::initUI();
    addPagePanel(*this, alliancePageTop);
    buildFacts();
    buildTexts();
    constexpr float buttonWidth = 247;
    relationsBtn = &buildButton({.picture = "comp_button_blue_247_69",
                                 .caption = L("0113109"),
                                 .x = (static_cast<float>(stageW) - buttonWidth) / 2,
                                 .y = 842,
                                 .size = 18,
                                 .name = "button_relations"});
}

void AllianceInfoView::buildFacts()
{
    const auto place = [](float x, int line) {
        return Point{x, factsTop + static_cast<float>(line) * lineHeight};
    };
    nameText = &buildFact("0113110", "", place(left, 0));
    nameText->setName("fact_name");
    hostText = &buildFact("0113111", "xxxxxxxxxx.xxx", place(rightColumn, 0));
    memberText = &buildFact("0113112", "", place(left, 1));
    rankText = &buildFact("0113113", "", place(rightColumn, 1));
    pointText = &buildFact("0113114", "10000000/10000000", place(left, 2));
    levelText = &buildFact("0113115", "", place(left, 3));
    plusBtn = &buildButton({.picture = "comp_button_plus", .y = place(0, 2).y - 6, .name = "button_points"});
    placePlus();
    constexpr Point arms{90, 105};
    buildImage("comp_arms_alliance", right - arms.x, place(0, 1).y, arms.x, arms.y);
}

/// Right behind the points.
void AllianceInfoView::placePlus()
{
    const Rect points = pointText->textBounds();
    plusBtn->setX(left + points.x + points.width + 6);
}

TextField& AllianceInfoView::buildFact(std::string_view captionId, std::string value, Point place)
{
    const float end = place.x == left ? rightColumn - 10 : right;
    TextField& line = buildText({.area = {place.x, place.y, end - place.x, 32},
                                 .color = parchment::value,
                                 .align = TextAlign::left,
                                 .isOneLine = true});
    showFact(line, L(captionId), std::move(value));
    return line;
}

void AllianceInfoView::buildTexts()
{
    constexpr float boxWidth = 424; // Room for a button beside it.
    constexpr float distance = 150;
    float y = factsTop + 4 * lineHeight + 10;
    buildImage("comp_hr_item", 24, y - 6, 528);
    const auto buildDetailButton = [this](float boxY, std::string name) -> Button&
    {
        return buildButton({.up = Assets::getTexture("alliance_button_detail_up"),
                            .down = Assets::getTexture("alliance_button_detail_down"),
                            .x = right - 50,
                            .y = boxY + 28 + (boxHeight - 50) / 2,
                            .name = std::move(name)});
    };
    introduction = &buildBox("0113116", y, boxWidth, "0113116");
    introductionBtn = &buildDetailButton(y, "button_introduction");
    y += distance;
    announcement = &buildBox("0113117", y, boxWidth, "0113117");
    announcementBtn = &buildDetailButton(y, "button_announcement");
    y += distance;
    bonuses = &buildBox("0113119", y, right - left, "0113118");
    bonuses->setName("bonuses");
    buildText({.text = L("0113120"),
               .area = {right - 240, y, 240, 28},
               .size = 18,
               .color = parchment::label,
               .align = TextAlign::right});
}

TextField& AllianceInfoView::buildBox(std::string_view captionId, float y, float width,
                                      std::string_view textId)
{
    buildText({.text = L(captionId),
               .area = {left, y, 240, 28},
               .color = parchment::value,
               .align = TextAlign::left});
    auto& box = addChild<TextFrame>(Point{width, boxHeight});
    box.setPosition(left, y + 28);
    box.text().setText(L(textId));
    return box.text();
}

void AllianceInfoView::addListeners()
{
    View::addListeners();
    addListener(ServerEventType::GETALLIANCEINFO, this, &AllianceInfoView::onInfo);
    addListener(ServerEventType::GETALLIANCESKILLS, this, &AllianceInfoView::onSkills);
    addListener(ServerEventType::GETALLIANCEDESC, this, &AllianceInfoView::onTexts);
    addListener(ServerEventType::USE_ITEM_SUCCESS, this, &AllianceInfoView::onPointsGiven);
    addListener(ServerEventType::USE_ALLINCE_SUCCESS, this, &AllianceInfoView::onPointsGiven);
    addListener(AllianceLogic::CHANGED, this, &AllianceInfoView::askServer);
    addListener(AllianceLogic::SHOWBARVIEW, this, &AllianceInfoView::onShowBar);
}

void AllianceInfoView::askServer()
{
    AllianceLogic::ins().reqOwnInfo();
}

void AllianceInfoView::onInfo(const Message& reply)
{
    const Record& info = reply.getRecord("info");
    if (reply.isSuccess() && AllianceLogic::isOwn(info.getInt("id")))
    {
        allianceInfoObj = info;
        showProfile();
    }
}

void AllianceInfoView::onSkills(const Message& reply)
{
    if (reply.isSuccess())
    {
        allianceSkillObj = reply.body;
        showProfile();
    }
}

void AllianceInfoView::onTexts(const Message& reply)
{
    if (reply.isSuccess())
    {
        allianceDesc = reply.body;
        showProfile();
    }
}

void AllianceInfoView::onPointsGiven(const Message& reply)
{
    if (reply.isSuccess())
    {
        askServer();
    }
}

/// Once all three answers are there.
void AllianceInfoView::showProfile()
{
    if (isShowtips || !allianceInfoObj.layout() || !allianceSkillObj.layout() || !allianceDesc.layout())
    {
        return;
    }
    const Record& info = allianceInfoObj;
    showFact(*nameText, L("0113110"), info.getText("name"));
    showFact(*hostText, L("0113111"), info.getRecord("master").getText("name"));
    showFact(*memberText, L("0113112"), NumUtil::outOf(info.getInt("membernum"), info.getInt("maxmember")));
    showFact(*pointText, L("0113114"), NumUtil::outOf(info.getInt("score"), info.getInt("nextscore")));
    placePlus();
    showFact(*rankText, L("0113113"), std::to_string(info.getInt("rank")));
    showFact(*levelText, L("0113115"), std::to_string(info.getInt("level")));
    introduction->setText(info.getText("memo"));
    announcement->setText(allianceDesc.getText("info"));
    const std::vector<Record>& adds = allianceSkillObj.getList("adds");
    bonuses->setText(L("0113121") + percent(bonus(adds, 0)) + "\n" + L("0113122") + percent(bonus(adds, 1)) +
                     "\n" + L("0113123") + std::to_string(bonus(adds, 2)));
}

void AllianceInfoView::openRelations()
{
    isShowtips = true;
    sendEvent(AllianceLogic::HIDEBARVIEW);
    addChild<RelationsView>(allianceInfoObj).show();
}

/// Back from friends and enemies.
void AllianceInfoView::onShowBar()
{
    isShowtips = false;
}

void AllianceInfoView::onTriggered(Event& event)
{
    if (event.target == plusBtn)
    {
        playTapSound();
        PropsView::ins().setListByType(PropsLogic::Type_AddAliancePoint);
        PropsView::ins().show();
    }
    else if (event.target == introductionBtn)
    {
        playTapSound();
        addChild<infoView>(infoView::introduction).show();
    }
    else if (event.target == announcementBtn)
    {
        playTapSound();
        addChild<infoView>(infoView::announcement).show();
    }
    else if (event.target == relationsBtn)
    {
        playTapSound();
        openRelations();
    }
}
