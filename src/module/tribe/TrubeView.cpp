#include "module/tribe/TrubeView.h"

#include "conf/GameDefine.h"
#include "conf/PlugEventType.h"
#include "core/layer/LayerType.h"
#include "module/activity/award/AwardData.h"
#include "module/sub/SubHead.h"
#include "module/tribe/TribeCountdown.h"
#include "module/tribe/TribeOverview.h"
#include "module/tribe/TribePage.h"
#include "net/ServerEventType.h"
#include "net/protocol/Message.h"
#include "net/requests/MessageSender.h"
#include "utils/NumUtil.h"

#include <algorithm>

TrubeView::TrubeView()
{
    layerType = LayerType::SUB;
}

void TrubeView::initUI()
{
    View::initUI();
    head = &addChild<SubHead>(L("0137001"));
    // Round the same middle as the way home, whose picture is smaller.
    backBtn = &buildButton({.picture = "comp_button_back",
                            .x = GameDefine::HOME_X - 8,
                            .y = GameDefine::HOME_Y - 5,
                            .name = "button_back"});
    content = &addChild<Container>();
    countdown = &addChild<TribeCountdown>();
    countdown->setY(896);
    countdown->setTouchable(false);
}

void TrubeView::addListeners()
{
    View::addListeners();
    addListener(ServerEventType::TRUBE, this, &TrubeView::upData);
    countdown->addEventListener(UiEvent::change, this, &TrubeView::conquers);
}

void TrubeView::initData()
{
    initTrubeInfo();
}

void TrubeView::initTrubeInfo()
{
    countdown->stop();
    page = nullptr;
    const auto overview = engine::make<TribeOverview>();
    overview->addEventListener(UiEvent::change, this, &TrubeView::onShowInfo);
    slideIn(overview);
}

void TrubeView::askServer()
{
    constexpr int question = 4;
    MessageSender::ins().tribe(question, 0);
}

void TrubeView::trubeInfo()
{
    const auto newPage = engine::make<TribePage>(currindex);
    page = newPage.get();
    slideIn(newPage);
    conquers(); // The next second may be long in coming, or never come.
}

void TrubeView::slideIn(const std::shared_ptr<View>& newPage)
{
    constexpr double seconds = 0.2;
    head->showHome(!page);
    backBtn->setVisible(page != nullptr);
    content->disposeChildren();
    content->addChild(newPage);
    newPage->setX(static_cast<float>(stageW));
    newPage->setAlpha(0);
    engine::FrameClock::ins().tween(*newPage, seconds).moveToX(0).fadeTo(1);
}

void TrubeView::onShowInfo(int tribe)
{
    currindex = tribe;
    trubeInfo();
}

void TrubeView::upData(const Message& reply)
{
    if (!reply.isSuccess())
    {
        return;
    }
    constexpr unsigned tribes = 3;
    remaincount = NumUtil::fill(static_cast<std::uint32_t>(std::max(reply.getInt("remaincount"), 0)), tribes);
    countdown->start(reply.getInt("nexttime"));
    const std::vector<int>& won = reply.getInts("next");
    if (won.empty())
    {
        conquers();
        return;
    }
    if (page)
    {
        trubeInfo();
    }
    showPrizes(won);
}

void TrubeView::showPrizes(const std::vector<int>& won)
{
    const auto award = std::make_shared<AwardData>();
    award->title = "Award";
    for (std::size_t index = 0;
         const char* const picture : {"comp_res_icon_all_3s", "comp_res_icon_coin_3s", "soild_109"})
    {
        award->items.push_back({.picName = picture, .count = index < won.size() ? won[index] : 0});
        ++index;
    }
    sendEvent(PlugEventType::OPEN_ACTIVITY_AWARD, AwardDataPtr(award));
}

/// One tribe at a time, and each once a day.
void TrubeView::conquers()
{
    if (page)
    {
        const auto place = static_cast<std::size_t>(currindex - 1);
        const bool isOpen = place < remaincount.size() && remaincount[place] == '1';
        page->setConquerable(isOpen && countdown->isOver());
    }
}

void TrubeView::onTriggered(Event& event)
{
    if (event.target == backBtn)
    {
        event.stop();
        playTapSound();
        initTrubeInfo();
        askServer();
    }
}
