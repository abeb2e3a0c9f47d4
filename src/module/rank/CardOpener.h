#pragma once

#include "module/rank/RankTipsView.h"

/// Shows the card of the lord for whom a screen has asked the server. The screen adds it once:
///
///     addChild<CardOpener>();
///
/// and asks when somebody taps a row:
///
///     MessageSender::ins().GetPlayerInfo(falconer.id, falconer.name);
class CardOpener : public View
{
public:
    explicit CardOpener(RankTipsView::Mode cardMode = RankTipsView::Mode::ranking) : mode(cardMode) {}

protected:
    void addListeners() override;

private:
    void onLord(const Message& reply);

    RankTipsView::Mode mode;
};
