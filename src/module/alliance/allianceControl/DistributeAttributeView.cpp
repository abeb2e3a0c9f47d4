#include "module/alliance/allianceControl/DistributeAttributeView.h"

#include "Assets.h"
#include "core/view/TextLook.h"
#include "module/alliance/AllianceLogic.h"
#include "module/comp/Panels.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"

namespace
{

constexpr float rowHeight = 136;
constexpr float rowsTop = 4;

} // namespace

DistributeAttributeView::DistributeAttributeView() : SidePanel("0113143")
{
}

void DistributeAttributeView::initUI()
{
    SidePanel::initUI();
    addPagePanel(*this, pageTop);
    addSketch(*this, 928, Sketch::bridge);
    buildAttribute(attack, pageTop + rowsTop);
    buildAttribute(defence, pageTop + rowsTop + rowHeight);
    freeText = &buildText({.area = {left + 10, pageTop + rowsTop + 2 * rowHeight + 4, width - 20, 56},
                           .size = 24,
                           .color = parchment::value,
                           .name = "free_points"});
    okBtn = &buildButton({.picture = "comp_button_blue_247_69",
                          .caption = L("0113136"),
                          .x = (static_cast<float>(stageW) - 247) / 2,
                          .y = pageTop + 342,
                          .isOrder = true,
                          .name = "button_ok"});
    flushData();
}

void DistributeAttributeView::buildAttribute(Attribute& attribute, float y)
{
    const std::string name(&attribute == &attack ? "attack" : "defence");
    const auto buildSymbol = [&](const std::string& kind, float x) -> Button&
    {
        const std::string picture = "alliance_button_" + kind;
        return buildButton({.up = Assets::getTexture(picture + "_up"),
                            .down = Assets::getTexture(picture + "_down"),
                            .x = x,
                            .y = y + (rowHeight - 50) / 2,
                            .name = name + "_" + kind});
    };
    constexpr float pictureSize = 90;
    constexpr float textLeft = left + 10 + pictureSize + 20;
    const float middle = y + rowHeight / 2;
    buildImage(Assets::getTexture("alliance_" + name), left + 10, middle - pictureSize / 2);
    buildImage("comp_item_bg", left + 4, middle - 51);
    buildText({.text = L(attribute.captionId),
               .area = {textLeft, middle - 36, 150, 36},
               .size = 24,
               .color = parchment::value,
               .align = TextAlign::left});
    attribute.bonusText = &buildText({.area = {textLeft, middle, 150, 32},
                                      .size = 22,
                                      .color = parchment::gain,
                                      .align = TextAlign::left,
                                      .name = name + "_bonus"});
    attribute.minusBtn = &buildSymbol("minus", left + 290);
    attribute.pointText = &buildText({.area = {left + 344, y, 80, rowHeight},
                                      .size = 26,
                                      .color = parchment::value,
                                      .name = name + "_points"});
    attribute.plusBtn = &buildSymbol("plus", left + 428);
    buildImage("comp_hr_item", left, y + rowHeight - 4, width);
}

void DistributeAttributeView::addListeners()
{
    SidePanel::addListeners();
    addListener(ServerEventType::GETALLIANCESKILLS, this, &DistributeAttributeView::showData);
}

void DistributeAttributeView::askServer()
{
    MessageSender::ins().GetAllianceSkills(AllianceLogic::ownId());
}

/// The profile below asks for the same, and a refusal changes nothing: what the host is about to add stays
/// until points have been spent.
void DistributeAttributeView::showData(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    const std::vector<Record>& adds = reply.getList("adds");
    const int attackPoints = !adds.empty() ? adds[0].getInt("point") : 0;
    const int defencePoints = adds.size() > 1 ? adds[1].getInt("point") : 0;
    const int freePoints = reply.getInt("freeskillpoint");
    if (attackPoints != attack.points || defencePoints != defence.points ||
        freePoints < attack.added + defence.added)
    {
        attack.added = defence.added = 0;
    }
    attack.points = attackPoints;
    defence.points = defencePoints;
    skillNum = freePoints - attack.added - defence.added;
    flushData();
}

void DistributeAttributeView::flushData()
{
    for (const Attribute* const each : {&attack, &defence})
    {
        const std::int64_t points = std::int64_t(each->points) + each->added;
        each->bonusText->setText(engine::log::text(points * each->percentOfPoint) + "%");
        each->pointText->setText(std::to_string(points));
    }
    showFact(*freeText, L("0113140"), std::to_string(skillNum));
}

void DistributeAttributeView::add(Attribute& attribute)
{
    if (skillNum > 0)
    {
        ++attribute.added;
        --skillNum;
    }
}

void DistributeAttributeView::takeBack(Attribute& attribute)
{
    if (attribute.added > 0)
    {
        --attribute.added;
        ++skillNum;
    }
}

/// The answer to the order itself reaches nobody.
void DistributeAttributeView::spend()
{
    if (attack.added + defence.added == 0)
    {
        return;
    }
    MessageSender::ins().UpdateAllianceSkillPoints(AllianceLogic::ownId(),
                                                   {attack.added, defence.added, skillNum});
    askServer();
}

void DistributeAttributeView::onButton(DisplayObject& button)
{
    if (&button == okBtn)
    {
        spend();
        return;
    }
    for (Attribute* const each : {&attack, &defence})
    {
        if (&button == each->plusBtn)
        {
            add(*each);
        }
        else if (&button == each->minusBtn)
        {
            takeBack(*each);
        }
    }
    flushData();
}
