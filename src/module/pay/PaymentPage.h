#pragma once

#include "core/Singleton.h"
#include "core/notice/Dispatcher.h"

struct QCashPack;

namespace engine
{
class Stage;
}

/// The page of the sign-in service where players pay. It doesn't tell the game how that went, so the game
/// asks the server as soon as the player comes back.
class PaymentPage : public Dispatcher, public Singleton<PaymentPage>
{
public:
    /// The stage tells when the player is back.
    void open(const QCashPack& pack, engine::Stage& stage);

private:
    void onReturn(engine::Event& event);
};
