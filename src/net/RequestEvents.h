#pragma once

#include <string>

/// On the event bus: the server has refused such a request, which a ProtocolCode names. Carries its Message.
/// A page whose own order is refused asks for its list again, for the row that was tapped may be gone:
///
///     addListener(refusalOf(ProtocolCode::BuyFalcon), this, &FalconView::askServer);
inline std::string refusalOf(int code)
{
    return "server_refusal_" + std::to_string(code);
}

/// On the event bus, after a login: a lost connection has taken the answer to such a request with it. The
/// server may have done what it was asked for, so nobody is offered the same order again:
///
///     addListener(lossOf(ProtocolCode::BuyFalcon), this, &BuyFalconView::startOver);
inline std::string lossOf(int code)
{
    return "server_loss_" + std::to_string(code);
}
