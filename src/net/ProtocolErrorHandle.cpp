#include "net/ProtocolErrorHandle.h"

#include "core/notice/GameEvent.h"
#include "core/notice/PublicNotifier.h"
#include "net/ErrorTexts.h"
#include "net/LinkView.h"
#include "net/protocol/Message.h"

ProtocolErrorHandle::ProtocolErrorHandle()
{
    PublicNotifier::ins().addObserver(GameEvent::ProtocolError, this, &ProtocolErrorHandle::onProtocolError);
}

void ProtocolErrorHandle::onProtocolError(const Message& refusal)
{
    constexpr std::uint32_t cityMissing = 1003000; // The one refusal that needs no words.
    const std::uint32_t reason = refusal.resultCode();
    if (reason != cityMissing)
    {
        LinkView::ins().showMessage(ErrorTexts::ins().find(reason));
    }
}
